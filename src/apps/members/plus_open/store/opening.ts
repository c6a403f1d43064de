import { put } from 'redux-saga/effects';
import type { Shop } from '#components/picker/ShopPickerModal.tsx';
import type { StaffRecord } from '#shell/launch.ts';
import { Toast } from '#shell/services/toast.ts';
import { id, isSameId, record, required } from '#store/answer.ts';
import { endpoint } from '#store/endpoint.ts';
import type { SagaSteps } from '#store/listener.ts';
import { saves } from '#store/saves.ts';
import { PlusMemberOpenAction } from './actions';
import type { PlusBuyPlan } from './plans';
import type { MemberByPhone, MemberUpgradeData, OpenPlusRequest, Referrer } from './records';

/** The customer, and the choices so far. */
export interface Opening {
  customer: MemberByPhone;
  plan?: PlusBuyPlan;
  shop?: Shop | null;
  referrer?: Referrer | null;
}

/** Whether all choices are made. Customers can't refer themselves. */
export const canOpen = ({ customer, plan, shop, referrer }: Opening) =>
  !!customer.name &&
  !!plan &&
  shop?.id != null &&
  referrer?.tl_id != null &&
  !isSameId(referrer.tl_id, customer.tl_id);

/** Returns the notice about the first detail that an offline customer lacks for the upgrade. */
export function missingDetail({ channel, sex, birthday }: MemberByPhone): string | undefined {
  if (channel !== 'offline') return undefined;
  if (!sex) return '请填写宝宝性别';
  return birthday ? undefined : '宝宝生日/预产期';
}

export const upgradeParams = ({
  name,
  sex,
  birthday,
  phone,
  member_no,
}: MemberByPhone): MemberUpgradeData => ({ name, sex, birthday, phone, member_no });

/** Makes the request from an opening for which `canOpen` is true. */
export const openParams = (
  { customer, plan, shop, referrer }: Opening,
  { id, org }: StaffRecord,
): OpenPlusRequest => ({
  tl_id: customer.tl_id,
  order_no: `velora_free_open_${id}_${org.code}_${Date.now()}`,
  total: 0,
  referee: referrer!.tl_id,
  shop: shop!.id,
  options: { config_id: plan!.config_id, buy_plan_id: plan!.id },
});

const upgradeCard = endpoint<{ obj: MemberUpgradeData }>(
  null,
  'POST /members/upgrade_member_card.json',
  { body: ['obj'] },
).answers(record({ tl_id: required(id) }));

/** Upgrades an offline customer to a member of the online mall. */
export const updateMember = saves('updateMember', upgradeCard, {
  running: '正在升级...',
  success: '升级成功',
  failure: '开通失败',
});

// `phone` isn't sent. The search after the request needs it.
const openOrRenew = endpoint<{ plus: OpenPlusRequest; phone: string }>(
  null,
  'POST /plus_member/member_info/open_or_renew.json',
  { body: ['plus'] },
);

/** Opens PLUS, and then searches for the customer again. After a lost answer, that shows whether PLUS was opened. */
export const openPlus = saves('openPlus', openOrRenew, {
  running: '正在开通...',
  failure: '开通失败',
  *onSuccess(_, { phone }): SagaSteps {
    // Searches before the toast, so that the form is gone when the toast shows.
    yield put(PlusMemberOpenAction.searchPlusMember(phone));
    Toast.info('开通成功', 1);
  },
  *onFailure(_, { phone }): SagaSteps {
    yield put(PlusMemberOpenAction.searchPlusMember(phone));
  },
});
