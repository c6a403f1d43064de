import dayjs from 'dayjs';
import { slice } from '#store/slices.ts';
import { MemberAction } from './member_actions';

/** The limits of a filter. The filter screen asks for the other limit if only one is chosen. */
export interface Range {
  start?: number | null;
  end?: number | null;
}

interface FilterValues {
  /** The codes of the chosen tags, by their `groupCode`. */
  tags: Record<string, string[]>;
  /** The baby's age in months. Negative before the birth. */
  birthday: Range;
  /** Days of the year as 100 × month + day: 315 is March 15. */
  birthday_md: Range;
}

export interface MemberFilter {
  /** What was typed into the member search. */
  q: string;
  filters: FilterValues;
  /** The names of the filters in use: "birthday", "birthday_md" and each `groupCode` with a chosen tag. */
  filterKeys: string[];
}

/** Whether each tag is chosen, by its `groupCode` and its `code`. */
export type TagSelection = Record<string, Record<string, boolean>>;

/** The choices of the filter screen, with a checkbox for each tag. */
interface FilterChoices extends Omit<FilterValues, 'tags'> {
  tags: TagSelection;
}

const isSet = (limit?: number | null): limit is number => limit != null;
const isUsed = ({ start, end }: Range) => isSet(start) || isSet(end);

/** The typed search text, and the choices of the filter screen once the user has made any. */
export interface MemberSearchInput {
  q: string;
  filters?: FilterChoices;
}

/** Makes a filter from the choices of the filter screen. */
export function filterOf(q: string, { tags, birthday, birthday_md }: FilterChoices): MemberFilter {
  const chosenTags: FilterValues['tags'] = {};
  const filterKeys: string[] = [];
  if (isUsed(birthday)) filterKeys.push('birthday');
  if (isUsed(birthday_md)) filterKeys.push('birthday_md');
  for (const [group, isChosen] of Object.entries(tags)) {
    const chosen = Object.keys(isChosen).filter((code) => isChosen[code]);
    chosenTags[group] = chosen;
    if (chosen.length > 0) filterKeys.push(group);
  }
  return { q, filters: { tags: chosenTags, birthday, birthday_md }, filterKeys };
}

/** Makes the query parameters for a filtered list of members. */
export function memberSearchParams(filter?: Partial<MemberFilter>): Record<string, string> {
  if (!filter) return {};
  const { q = '', filterKeys = [], filters } = filter;
  const { tags = {}, birthday = {}, birthday_md: days = {} } = filters ?? {};
  // The back-end expects today plus the age, not the date of birth.
  const dayInMonths = (months?: number | null) =>
    isSet(months) ? dayjs().add(months, 'month').format('YYYY-MM-DD') : '';

  const params: Record<string, string> = { q, keys: filterKeys.join(',') };
  for (const [group, codes] of Object.entries(tags)) {
    if (codes.length > 0) params[group] = codes.join(',');
  }
  if (isSet(days.start)) params.birthday_md = `${days.start}~${days.end ?? ''}`;
  if (isSet(birthday.start)) {
    params.birthday = `${dayInMonths(birthday.start)}~${dayInMonths(birthday.end)}`;
  }
  return params;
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
