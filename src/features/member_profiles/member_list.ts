import dayjs from 'dayjs';
import { emptyIfMissing } from '#shell/common/page.ts';
import { alertLoadFailed } from '#shell/services/alert_load_failed.ts';
import {
  type Answer,
  figure,
  optionalText,
  record,
  rows,
  type Shape,
  text,
  unwrapped,
  withDefault,
} from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint, endpointAt } from '#store/endpoint.ts';
import { loadsList, loadsRecord } from '#store/loads.ts';
import { wholeAnswer } from '#store/requests.ts';
import { GuideConstants } from '../guide_data/guide_constants';
import { withEditedProfiles } from './edited_profiles';
import { type ListUser, MemberAction, TagAction } from './member_actions';
import { memberFilter } from './member_filter';
import { type MemberListRow, memberListRow } from './member_records';

/** The names of the member lists behind the guide's figures. Other lists are loaded by their path. */
export type MemberListKind =
  | 'registed_online'
  | 'bind_online'
  | 'all'
  | 'registed'
  | 'tag_member'
  | 'plus'
  | 'shopping'
  | 'visited_members';

const memberListUrl = (nameOrPath: string) =>
  nameOrPath.startsWith('/')
    ? nameOrPath
    : `/api/rodoz_areru/members/${encodeURIComponent(nameOrPath)}`;

/** The first and the last day of a period, as query parameters. */
export function datesOf(period?: string) {
  const today = dayjs();
  const days = (first: dayjs.Dayjs, last = first) => ({
    start_date: first.format('YYYYMMDD'),
    end_date: last.format('YYYYMMDD'),
  });
  const month = (day: dayjs.Dayjs) => days(day.startOf('month'), day.endOf('month'));
  if (period === GuideConstants.DAY) return days(today);
  if (period === GuideConstants.YESTERDAY) return days(today.subtract(1, 'day'));
  if (period === GuideConstants.CURRENT_MONTH) return month(today);
  if (period === GuideConstants.LAST_MONTH) return month(today.subtract(1, 'month'));
  return {};
}

const PAGE_SIZE = 20;
const SHORT_PAGE_SIZE = 5;

/** Whether the pages of a list are short. The lists of visitors and of search results have short pages. */
const hasShortPages = (nameOrPath: string) =>
  nameOrPath === 'visited_members' || nameOrPath.includes('members_with_tags');

interface ListRequest {
  url: string;
  params: { dateType?: string };
  user?: ListUser;
  page?: number;
  /** Empties the list without a request. */
  resetParams?: boolean;
}

interface FoundMembers {
  records: MemberListRow[];
  total?: number;
}
interface MemberPage extends FoundMembers {
  /** The number of rows on a full page. */
  size: number;
}

const memberRows = withDefault(rows(memberListRow), undefined);
/** The back-end names the rows `item` or `items`. The field that is missing becomes undefined, not an empty list. */
const memberAnswer = record({ item: memberRows, items: memberRows, total: figure });
const foundMembers: Shape<FoundMembers> = {
  ...memberAnswer,
  read(answer) {
    const { item, items, total } = memberAnswer.read(emptyIfMissing(answer)) ?? {};
    const records = item ?? items;
    return records && { records, total };
  },
};

const findMembers = endpointAt(({ url }: ListRequest & { size: number }) => memberListUrl(url), {
  query: ({ params, user, page = 1, size }) => ({
    ...params,
    ...datesOf(params.dateType),
    // The lists with short pages have other names for these parameters.
    ...(size === SHORT_PAGE_SIZE
      ? { page, limit: size }
      : { 'page[index]': page, 'page[size]': size }),
    org_code: user?.org.code,
    user_id: user?.id,
  }),
}).answers(unwrapped(foundMembers));

async function loadPage(request: ListRequest, alwaysShortPages: boolean): Promise<MemberPage> {
  const size = alwaysShortPages || hasShortPages(request.url) ? SHORT_PAGE_SIZE : PAGE_SIZE;
  if (request.resetParams) return { records: [], size };
  return { ...(await findMembers({ ...request, size })), size };
}

const memberList = ({ alwaysShortPages }: { alwaysShortPages: boolean }) =>
  loadsList(MemberAction, 'Members', (query: ListRequest) => loadPage(query, alwaysShortPages), {
    clearedBy: MemberAction.clearMembers,
    done: wholeAnswer,
    read({ result: { records, total, size } }: { result: MemberPage }) {
      // Some answers have no total. The list then goes on until a page isn't full, and a total of 0 ends it.
      const isLastPage = records.length < size;
      return { rows: records, total: total ?? (isLastPage ? 0 : Number.POSITIVE_INFINITY) };
    },
    wrapReducer: (reducer) => {
      const reduceList = withEditedProfiles(reducer);
      // With `resetParams`, `loadPage` sends no request, and the list becomes as it was before it was first loaded.
      return (state, action) =>
        reduceList(state, action.resetParams ? MemberAction.clearMembers() : action);
    },
  });

/** The member list on the screen. */
export const members = {
  ...memberList({ alwaysShortPages: false }),
  load: ({ url, params, user }: ListRequest) => MemberAction.loadMembers(url, params, user),
};

export interface MemberTag {
  /** The code of the tag's sub-group. The filter keeps the choice under this code. */
  groupCode: string;
  /** The name of the sub-group. */
  groupName: string;
  /** The colour of the group. */
  groupColor?: string;
  /** The colour of the sub-group. */
  color?: string;
  code: string;
  name: string;
}

const tagGroup = record({
  name: text,
  color: optionalText,
  /** "merged" if each sub-group has the tags yes ("1") and no ("0"). The filter offers only the yes. */
  type: text,
  items: rows(
    record({
      code: text,
      name: text,
      color: optionalText,
      /** Records with the code of a tag as the key, and its name as the value. */
      labels: rows(record({})),
    }),
  ),
});

const findTags = endpoint(null, 'GET /members/load_tags.json').answers(rows(tagGroup));

/** Puts the tags of all sub-groups into one list, as the filter screen shows them. */
function withFlatTags({ items: subGroups, ...group }: Answer<typeof tagGroup>) {
  const tags = subGroups.flatMap((subGroup) => {
    const labels = subGroup.labels.flatMap((label) => Object.entries<string>(label));
    return labels.map(([code, name]) => ({
      groupCode: subGroup.code,
      groupName: subGroup.name,
      groupColor: group.color,
      color: subGroup.color,
      code,
      name,
    }));
  });
  return {
    ...group,
    items: group.type === 'merged' ? tags.filter(({ code }) => code === '1') : tags,
  };
}

/** The tag groups of the filter screen. */
export const tags = loadsRecord(
  TagAction,
  'Tags',
  async () => (await findTags({})).map(withFlatTags),
  {
    field: 'groups',
    empty: [],
    onFailure: alertLoadFailed,
  },
);

export const membersPart: StorePart = { parts: [members, tags], reducers: { memberFilter } };

/** The members and tags for mini apps in which every list has short pages. */
export const shortPageMembersPart: StorePart = {
  parts: [memberList({ alwaysShortPages: true }), tags],
  reducers: { memberFilter },
};
