import { put, select } from 'redux-saga/effects';
import type { Shop } from '#components/picker/ShopPickerModal.tsx';
import { Toast } from '#components/popups/Toast.tsx';
import type { StaffRecord } from '#shell/launch.ts';
import { endpoint } from '#store/endpoint.ts';
import { saves } from '#store/loads.ts';
import { unsent } from '#store/once.ts';
import type { Steps } from '#store/requests.ts';
import { PlusMemberOpenAction } from './actions';
import type { plusMemberOpen } from './customer';
import { findByPhone } from './find_by_phone';
import { openOnce, type PlusOpening } from './open_once';
import type { PlusBuyPlan } from './plans';
import {
  isSamePerson,
  type MemberByPhone,
  type MemberUpgradeData,
  type OpenPlusRequest,
  type Referrer,
} from './records';

/** What stands on the screen, and is sent. */
export interface Opening {
  customer: MemberByPhone;
  plan?: PlusBuyPlan;
  shop?: Shop | null;
  referrer?: Referrer | null;
}

/** Why PLUS can't be opened yet; null when everything is there. */
export function whatIsMissing({ customer, plan, shop, referrer }: Opening): string | null {
  if (!customer.name) return '会员姓名未填，请先补全';
  if (!plan) return '请选择套餐';
  if (shop?.id == null) return '请选择推荐门店';
  if (!referrer) return '请选择推荐人';
  if (referrer.tl_id == null) return '推荐人还不是会员，请重新选择';
  if (isSamePerson(referrer, customer)) return '推荐人不能是会员本人';
  return null;
}

/** The order for an opening that lacks nothing. */
export function openParams(
  { customer, plan, shop, referrer }: Opening,
  { id, org }: StaffRecord,
): OpenPlusRequest {
  return {
    tl_id: customer.tl_id,
    order_no: `velora_free_open_${id}_${org.code}_${Date.now()}`,
    total: 0,
    referee: referrer!.tl_id,
    shop: shop!.id,
    options: { config_id: plan!.config_id, buy_plan_id: plan!.id },
  };
}

const upgradeCard = endpoint<{ obj: object }, { tl_id: string | number }>(
  null,
  'POST /members/upgrade_member_card.json',
  { body: ['obj'], needs: ['tl_id'] },
);

/** A colleague may have upgraded the customer meanwhile: what he has entered stays. */
async function upgrade(member: MemberUpgradeData): Promise<{ tl_id: string | number }> {
  const now = await findByPhone(member).catch((cause) => {
    throw unsent(cause);
  });
  if (now.channel === 'offline') return upgradeCard({ obj: member });
  const isSame = (['name', 'sex', 'birthday'] as const).every(
    (field) => String(now[field] ?? '') === String(member[field] ?? ''),
  );
  if (isSame && now.tl_id != null) return { tl_id: now.tl_id };
  throw { message: '该会员已经升级，请核对会员信息后再代开' };
}

/** However it ended, the back-end says where the customer stands now. */
function* searchAgain(phone: string): Steps {
  const shown: ReturnType<typeof plusMemberOpen> = yield select((state) => state.plusMemberOpen);
  if (shown.phone === phone) yield put(PlusMemberOpenAction.searchPlusMember(phone));
}

/** Makes the customer a member of the mall. */
export const updateMember = saves('updateMember', upgrade, {
  running: '正在升级...',
  success: '升级成功',
  failure: '开通失败',
  failed: (_, { phone }) => searchAgain(phone),
});

export const openPlus = saves('openPlus', (opening: PlusOpening) => openOnce(opening), {
  running: '正在开通...',
  failure: '开通失败',
  *after(_, { phone }): Steps {
    // Before the toast: the form must not stand there any longer.
    yield* searchAgain(phone);
    Toast.success('开通成功', 1);
  },
  failed: (_, { phone }) => searchAgain(phone),
});
