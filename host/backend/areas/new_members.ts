import type {
  NewMemberRow,
  NewMemberSumData,
} from '#apps/members/member_contribute/store/new_members.ts';
import type { Area, Call } from '../area.ts';
import { checkOrg, paged, refuse } from '../area.ts';
import { sumOf } from '../arithmetic.ts';
import { addDays, day, month } from '../dates.ts';
import { memberRow } from '../member_profiles.ts';
import { ownMembers, standingOf } from '../members.ts';

/** A guide is rewarded for a new member who spends this amount (in fen) within this number of days. */
const GOAL = 100000;
const DAYS = 90;
/** The reward in fen. */
const REWARD = 2000;

/** A new member, and how far they are from the goal. */
interface Contribution {
  state: 'ongoing' | 'finished' | 'expired';
  row: Partial<NewMemberRow>;
  /** Date on which the goal was reached. */
  finishedOn?: string;
}

function contributions(call: Call): Contribution[] {
  return ownMembers(call).flatMap((member): Contribution[] => {
    const deadline = addDays(member.joined, DAYS);
    // The newest purchases come first.
    const { bought, spent } = standingOf(call.db, member);
    const spentUntil = (index: number) => sumOf(bought.slice(index), ({ total }) => total);
    const purchaseAtGoal = bought.findLast((_, index) => spentUntil(index) >= GOAL);
    const finishedOn = purchaseAtGoal?.time.slice(0, 10);
    const row: Contribution['row'] = {
      ...memberRow(call.db, member),
      baby_birthday: member.baby.birthday,
      related_deadline_date: deadline,
    };
    if (finishedOn && finishedOn <= deadline) {
      // Only rewards of this and the last month are listed.
      if (finishedOn < `${month(-1, '-')}-01`) return [];
      return [{ state: 'finished', finishedOn, row: { ...row, settlement_value: REWARD / 100 } }];
    }
    if (deadline >= day()) {
      return [{ state: 'ongoing', row: { ...row, delta_amount: (GOAL - spent) / 100 } }];
    }
    if (deadline < day(-30)) return [];
    return [{ state: 'expired', row: { ...row, expired_date: deadline } }];
  });
}

const states = ['ongoing', 'finished', 'expired'];

/** The filters that the app offers: all, little missing, no purchase for ten days, ten days left. */
const filters: ((row: Partial<NewMemberRow>) => boolean)[] = [
  () => true,
  ({ delta_amount = 0 }) => delta_amount <= 300,
  ({ last_shopping_time = '' }) => last_shopping_time < day(-10),
  ({ related_deadline_date = '' }) => related_deadline_date <= day(10),
];

function checkOwner({ params, user, db }: Call) {
  checkOrg(params.org, db);
  if (params.user !== String(user.staff.id)) refuse(403, '只能查看自己的新客');
}

/** New members, and the rewards of their guides. */
export const newMembers: Area = {
  'GET /api/dsi/org_code/:org/user/:user/objects': (call) => {
    checkOwner(call);
    const { statement, settlement_status, criteria_type, position, size } = call.query;
    if (statement !== 'snm_get_members') refuse(404, '没有这个统计');
    const state = states[Number(settlement_status)] ?? refuse(422, '结算状态不正确');
    const matches = filters[Number(criteria_type)] ?? refuse(422, '会员范围不正确');
    const rows = contributions(call).filter((one) => one.state === state && matches(one.row));
    const { items } = paged(rows, { page: position ?? '1', size: size ?? '' });
    return { items: items.map(({ row }) => row) };
  },

  'GET /api/dsi/org_code/:org/user/:user/object': (call): NewMemberSumData => {
    checkOwner(call);
    if (call.query.statement !== 'snm_get_guider_pannel_data') refuse(404, '没有这个统计');
    const all = contributions(call);
    const count = (state: string) => all.filter((one) => one.state === state).length;
    const earned = (yearMonth: string) =>
      all.filter(({ finishedOn }) => finishedOn?.startsWith(yearMonth)).length * (REWARD / 100);
    return {
      JXZ_NM: count('ongoing'),
      BY_JLJ: earned(month(0, '-')),
      SY_JLJ: earned(month(-1, '-')),
      GQNT_NM: count('expired'),
    };
  },
};
