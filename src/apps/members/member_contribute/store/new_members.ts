import { withEditedProfiles } from '#features/member_profiles/edited_profiles.ts';
import { memberListFields } from '#features/member_profiles/member_records.ts';
import type { Paging } from '#shell/common/page.ts';
import { actionGroup, args, fields } from '#store/actions.ts';
import { type Answer, figure, type Id, record, rows, text, withDefault } from '#store/answer.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsList, loadsRecord } from '#store/loads.ts';

/** A new member. The guide gets a reward if the member buys for a certain amount before the deadline. */
const newMemberRow = record({
  ...memberListFields,
  related_deadline_date: text,
  /** The amount that is still missing, in yuan. */
  delta_amount: figure,
  /** The reward, in yuan. */
  settlement_value: figure,
  /** Only set once the deadline has passed without a reward. */
  expired_date: text,
});
export type NewMemberRow = Answer<typeof newMemberRow>;

const sumData = record({
  /** Number of new members who can still reach the amount before their deadline. */
  JXZ_NM: withDefault(figure, 0),
  /** Rewards of this month, in yuan. */
  BY_JLJ: withDefault(figure, 0),
  /** Rewards of last month, in yuan. */
  SY_JLJ: withDefault(figure, 0),
  /** Number of new members whose deadline passed in the last 30 days. */
  GQNT_NM: withDefault(figure, 0),
});
export type NewMemberSumData = Answer<typeof sumData>;

interface Guide {
  orgCode: string;
  userId: Id;
}

interface NewMembersQuery extends Guide {
  /** 0: can still earn the reward, 1: has earned it, 2: expired. */
  state: number;
  /** The back-end's code of a member range, such as 0 for all members. */
  rangeType: number;
}

interface NewMembersPage {
  records: NewMemberRow[];
  size: number;
  page: number;
}

const queryFields = ['orgCode', 'userId', 'state', 'rangeType'] as const;

const NewMembersAction = actionGroup({
  loadNewMembers: fields<NewMembersQuery>(...queryFields),
  loadNewMembersDone: fields<NewMembersPage>('records', 'size', 'page'),
  loadNewMembersFail: args('error'),
  loadMoreNewMembers: fields<NewMembersQuery & { page: number }>(...queryFields, 'page'),
  loadMoreNewMembersDone: fields<NewMembersPage>('records', 'size', 'page'),
  loadMoreNewMembersFail: args('error'),
  loadSumData: fields<Guide>('orgCode', 'userId'),
  loadSumDataDone: args('sumData'),
  loadSumDataFail: args('error'),
});

const findNewMembers = endpoint<NewMembersQuery & Paging>(
  null,
  'GET /api/dsi/org_code/{orgCode}/user/{userId}/objects',
  {
    query: ({ state, rangeType, limit, page }) => ({
      statement: 'snm_get_members',
      settlement_status: state,
      criteria_type: rangeType,
      size: limit,
      position: page,
    }),
  },
).answers(record({ items: rows(newMemberRow) }));

const findSumData = endpoint<Guide>(null, 'GET /api/dsi/org_code/{orgCode}/user/{userId}/object', {
  query: () => ({ statement: 'snm_get_guider_pannel_data' }),
}).answers(sumData);

export const newMembers = loadsList(NewMembersAction, 'NewMembers', findNewMembers, {
  keepOnLoad: true,
  done: ({ items }, { page, limit }) => ({ records: items, size: limit, page }),
  // The back-end sends no total. A full page may be followed by more rows. After a shorter one, a total of 0
  // stops further loading.
  read: ({ records, size }: NewMembersPage) => ({
    rows: records,
    total: records.length < size ? 0 : Number.POSITIVE_INFINITY,
  }),
  fail: ({ message }) => message || '截屏找技术支持',
  wrapReducer: withEditedProfiles,
});

export const newMemberTotals = loadsRecord(NewMembersAction, 'SumData', findSumData, {
  sliceName: 'newMemberTotals',
  field: 'sumData',
  empty: null,
  keepOnLoad: true,
});
