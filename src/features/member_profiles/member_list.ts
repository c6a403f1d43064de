import dayjs from 'dayjs';
import { emptyIfMissing } from '#shell/common/page.ts';
import { alertLoadFailed } from '#shell/services/alert_load_failed.ts';
import {
  type Answer,
  figure,
  optionalText,
  or,
  record,
  rows,
  type Shape,
  text,
  unwrapped,
} from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint, endpointAt } from '#store/endpoint.ts';
import { loadsList, loadsRecord } from '#store/loads.ts';
import { GuideConstants } from '../guide_data/guide_constants';
import { type ListUser, MemberAction, TagAction } from './member_actions';
import { memberFilter } from './member_filter';
import { type MemberListRow, memberListRow } from './member_records';
import { withSavedRows } from './saved_rows';

/** The lists behind the guide's figures, by name. Other lists are loaded by their path. */
export const memberListKinds = [
  'registed_online',
  'bind_online',
  'all',
  'registed',
  'tag_member',
  'plus',
  'shopping',
  'visited_members',
] as const;

const memberListUrl = (url: string) =>
  url.startsWith('/') ? url : `/api/rodoz_areru/members/${encodeURIComponent(url)}`;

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

/** Whether the list has five rows on a page, as visitors and searches do. */
const isShort = (url: string) => url === 'visited_members' || url.includes('members_with_tags');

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

const listed = or(rows(memberListRow), undefined);
const memberAnswer = record({ item: listed, items: listed, total: figure });
const foundMembers: Shape<FoundMembers> = {
  ...memberAnswer,
  read(answer) {
    const { items, item = items, total } = memberAnswer.read(emptyIfMissing(answer)) ?? {};
    return item && { records: item, total };
  },
};

const findMembers = endpointAt(({ url }: ListRequest & { size: number }) => memberListUrl(url), {
  query: ({ params, user, page = 1, size }) => ({
    ...params,
    ...datesOf(params.dateType),
    ...(size === 5 ? { page, limit: size } : { 'page[index]': page, 'page[size]': size }),
    org_code: user?.org.code,
    user_id: user?.id,
  }),
}).answers(unwrapped(foundMembers));

async function loadPage(request: ListRequest, areShort?: boolean): Promise<MemberPage> {
  const size = areShort || isShort(request.url) ? 5 : 20;
  if (request.resetParams) return { records: [], size };
  return { ...(await findMembers({ ...request, size })), size };
}

/** With `areShort` every list has five rows on a page. */
const memberList = (areShort?: boolean) =>
  loadsList(MemberAction, 'Members', (query: ListRequest) => loadPage(query, areShort), {
    clearedBy: MemberAction.clearMembers,
    done: (page) => page,
    read: ({ result: { records, total, size } }: { result: MemberPage }) => ({
      rows: records,
      // Without a total, the first page that isn't full is the last.
      total: total ?? (records.length < size ? 0 : Number.POSITIVE_INFINITY),
    }),
    around: (reducer) => {
      const list = withSavedRows(reducer);
      return (state, action) =>
        list(state, action.resetParams ? MemberAction.clearMembers() : action);
    },
  });

/** The open list of members. */
export const members = {
  ...memberList(),
  load: ({ url, params, user }: ListRequest) => MemberAction.loadMembers(url, params, user),
};

export interface MemberTag {
  /** The sub-group of the tag. The filter keeps the choice under this code. */
  groupCode: string;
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
  /** "merged" if the tags of each sub-group are yes and no. The filter offers only the yes. */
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

/** Puts the tags of a group into one list, as the filter screen shows them. */
const tagCard = ({ items, ...group }: Answer<typeof tagGroup>) => ({
  ...group,
  items: items
    .flatMap(({ code: groupCode, name: groupName, color, labels }) =>
      labels
        .flatMap((label) => Object.entries<string>(label))
        .map(([code, name]) => ({
          groupCode,
          groupName,
          groupColor: group.color,
          color,
          code,
          name,
        })),
    )
    .filter(({ code }) => group.type !== 'merged' || code === '1'),
});

/** The tag groups of the filter screen. */
export const tags = loadsRecord(TagAction, 'Tags', async () => (await findTags({})).map(tagCard), {
  field: 'groups',
  empty: [],
  failed: alertLoadFailed,
});

export const membersPart: StorePart = { parts: [members, tags], reducers: { memberFilter } };

/** The members and tags for mini apps whose lists have five rows on a page. */
export const shortMembersPart: StorePart = {
  parts: [memberList(true), tags],
  reducers: { memberFilter },
};
