import { GuideConstants } from '#features/guide_data/guide_constants.ts';
import { datesOf } from '#features/member_profiles/member_list.ts';

export type GuidePeriod = 'today' | 'yesterday' | 'this_month' | 'last_month';

/** The periods of the guide's figures, with the prefix that a record uses for each. */
export const guidePeriods: { value: GuidePeriod; label: string; prefix: string }[] = [
  { value: GuideConstants.DAY, label: '今日', prefix: 'SS' },
  { value: GuideConstants.YESTERDAY, label: '昨日', prefix: 'ZR' },
  { value: GuideConstants.CURRENT_MONTH, label: '本月', prefix: 'BY' },
  { value: GuideConstants.LAST_MONTH, label: '上月', prefix: 'SY' },
];

/** The first and last day of a period, for queries of orders. */
export function daysOf(period?: string) {
  const days = datesOf(period);
  if (!('start_date' in days)) throw new TypeError(`"${period}" is no period`);
  return days;
}
