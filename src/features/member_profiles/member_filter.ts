import dayjs from 'dayjs';
import { slice } from '#store/slices.ts';
import { MemberAction } from './member_actions';

/** A range without a start or an end is open on that side. */
export interface Range {
  start?: number | null;
  end?: number | null;
}

export interface MemberFilters {
  /** The chosen tag codes of each tag group. */
  tags: Record<string, string[]>;
  /** Months from today until the birthday. */
  birthday: Range;
  /** Days of the year as 100 × month + day: 315 is March 15. */
  birthday_md: Range;
}

export interface MemberFilter {
  /** What was typed into the member search. */
  q: string;
  filters: MemberFilters;
  /** The names of the filters in use: "birthday", "birthday_md" and the codes of tag groups. */
  filterKeys: string[];
}

/** For each tag group by its code: which of its tags are chosen. */
export type TagSelection = Record<string, Record<string, boolean>>;

interface Selected extends Omit<MemberFilters, 'tags'> {
  tags: TagSelection;
}

const isSet = (end?: number | null): end is number => end != null;
const isUsed = ({ start, end }: Range) => isSet(start) || isSet(end);

/** The typed search text, and the choices of the filter screen once there are any. */
export interface ChosenFilter {
  q: string;
  filters?: Selected;
}

/** Makes a filter from the choices of the filter screen. */
export function filterOf(q: string, { tags, birthday, birthday_md }: Selected): MemberFilter {
  const chosen = Object.entries(tags).map(
    ([group, codes]) => [group, Object.keys(codes).filter((code) => codes[code])] as const,
  );
  return {
    q,
    filters: {
      tags: Object.fromEntries(chosen),
      birthday: { ...birthday },
      birthday_md: { ...birthday_md },
    },
    filterKeys: [
      ...(isUsed(birthday) ? ['birthday'] : []),
      ...(isUsed(birthday_md) ? ['birthday_md'] : []),
      ...chosen.filter(([, codes]) => codes.length > 0).map(([group]) => group),
    ],
  };
}

/** Makes the query parameters for a filtered list of members. */
export function memberSearchParams(filter?: Partial<MemberFilter>): Record<string, string> {
  if (!filter) return {};
  const { q = '', filterKeys = [], filters } = filter;
  const { tags = {}, birthday = {}, birthday_md: days = {} } = filters ?? {};
  const chosen = Object.entries(tags).filter(([, codes]) => codes.length > 0);
  const inMonths = (months?: number | null) =>
    isSet(months) ? dayjs().add(months, 'month').format('YYYY-MM-DD') : '';
  return {
    q,
    keys: filterKeys.join(','),
    ...Object.fromEntries(chosen.map(([group, codes]) => [group, codes.join(',')])),
    ...(isSet(days.start) && { birthday_md: `${days.start}~${days.end ?? ''}` }),
    ...(isSet(birthday.start) && {
      birthday: `${inMonths(birthday.start)}~${inMonths(birthday.end)}`,
    }),
  };
}

const unfiltered: MemberFilter = {
  q: '',
  filters: { tags: {}, birthday: {}, birthday_md: {} },
  filterKeys: [],
};

export const memberFilter = slice(MemberAction, unfiltered, {
  SET_MEMBER_FILTERS: (_, { memberFilter: { q, filters } }) =>
    filters ? filterOf(q, filters) : { q },
  RESET_MEMBER_FILTERS: () => unfiltered,
});
