import { put, select } from 'redux-saga/effects';
import type { Shop } from '#components/picker/ShopPickerModal.tsx';
import type { StaffRecord } from '#shell/launch.ts';
import { Toast } from '#shell/services/toast.ts';
import { type Id, id, needed, record } from '#store/answer.ts';
import { endpoint } from '#store/endpoint.ts';
import { isSame, merged } from '#store/old_merged.ts';
import { throwUnsent } from '#store/old_once.ts';
import type { Steps } from '#store/requests.ts';
import { saves } from '#store/saves.ts';
import { PlusMemberOpenAction } from './actions';
import type { plusMemberOpen } from './customer';
import { findByPhone } from './find_by_phone';
import { openOnce } from './open_once';
import type { PlusBuyPlan } from './plans';
import {
  type BabyDetails,
  babySexLabel,
  isOtherCustomer,
  isSamePerson,
  type MemberByPhone,
  type MemberUpgradeData,
  type OpenPlusRequest,
  type Referrer,
} from './records';
import type { PlusOpening } from './sent_orders';

/** What stands on the screen, and is sent. */
export interface Opening {
  customer: MemberByPhone;
  plan?: PlusBuyPlan;
  shop?: Shop | null;
  referrer?: Referrer | null;
}

const nameFault = ({ name }: BabyDetails) => (name ? null : '会员姓名未填，请先补全');

/** What else a customer of the shop can't be upgraded without. */
export const babyFault = ({ sex, birthday }: BabyDetails) =>
  sex ? !birthday && '宝宝生日/预产期' : '请填写宝宝性别';

/** Why PLUS can't be opened yet; null when everything is there. */
export function whatIsMissing({ customer, plan, shop, referrer }: Opening): string | null {
  const fault = nameFault(customer);
  if (fault) return fault;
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

const upgradeCard = endpoint<{ obj: object }>(null, 'POST /members/upgrade_member_card.json', {
  body: ['obj'],
}).answers(record({ tl_id: needed(id) }));

export interface Upgrade {
  member: MemberUpgradeData;
  /** The customer as the guide has seen him. */
  found: MemberByPhone;
}

const detailsOf = ({ name, sex, birthday }: BabyDetails) => ({ name, sex, birthday });
type Field = keyof BabyDetails;

/** A twin's birthday with the other one's sex would be nobody's. */
const wholes: Record<string, Field[]> = { 姓名: ['name'], 宝宝信息: ['sex', 'birthday'] };

/** What a colleague has corrected since stays. Where the guide has changed the same, he hears of it first. */
function withCorrections({ member, found }: Upgrade, now: MemberByPhone): MemberUpgradeData {
  const details = Object.entries(wholes).map(([name, fields]) => {
    const of = (record: BabyDetails): Partial<BabyDetails> =>
      Object.fromEntries(fields.map((field) => [field, record[field]]));
    try {
      return merged(of(found), of(member), of(now), { wholes: [fields] });
    } catch {
      const read = (record: BabyDetails) =>
        fields
          .map((field) => (field === 'sex' ? babySexLabel(record.sex) : record[field]) || '暂无')
          .join('、');
      const own = fields.filter((field) => !isSame(found[field], member[field]));
      const next = { ...now, ...Object.fromEntries(own.map((field) => [field, member[field]])) };
      throw {
        message: `${name}刚刚被他人改为${read(now)}，没有升级。再次提交将改为${read(next)}`,
        theirs: of(now),
      };
    }
  });
  const corrected: MemberUpgradeData = Object.assign({ ...member }, ...details);
  const fault = nameFault(corrected) || babyFault(corrected);
  if (fault) throw { message: `会员信息刚刚被他人修改，没有升级：\n${fault}`, isOutdated: true };
  return corrected;
}

/** A colleague may have upgraded the customer meanwhile: what he has entered stays. */
async function upgrade(wanted: Upgrade): Promise<{ tl_id: Id }> {
  const { member } = wanted;
  const now = await findByPhone(member).catch(throwUnsent);
  if (isOtherCustomer(wanted.found, now)) {
    throw { message: '该手机号的会员刚刚有变动，没有升级，请核对后再操作' };
  }
  if (now.channel === 'offline') return upgradeCard({ obj: withCorrections(wanted, now) });
  if (isSame(detailsOf(now), detailsOf(member)) && now.tl_id != null) return { tl_id: now.tl_id };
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
  *failed({ theirs }, { member }): Steps {
    if (theirs) yield put(PlusMemberOpenAction.readMemberInfo(theirs));
    yield* searchAgain(member.phone);
  },
});

export const openPlus = saves('openPlus', (opening: PlusOpening) => openOnce(opening), {
  running: '正在开通...',
  failure: '开通失败',
  *after(_, { phone }): Steps {
    // Before the toast: the form must not stand there any longer.
    yield* searchAgain(phone);
    Toast.success('开通成功', 1);
  },
  *failed({ isOutdated }, { phone }): Steps {
    if (isOutdated) yield put(PlusMemberOpenAction.loadPlusMemberConfigs());
    yield* searchAgain(phone);
  },
});
