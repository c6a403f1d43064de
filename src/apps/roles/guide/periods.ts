import { GuideConstants } from '#features/guide_data/guide_constants.ts';
import { datesOf } from '#features/member_profiles/member_list.ts';

export type GuidePeriod = 'today' | 'yesterday' | 'this_month' | 'last_month';

/** The periods of the guide's figures, and the prefix under which a record holds each. */
export const guidePeriods: { value: GuidePeriod; label: string; prefix: string }[] = [
  { value: GuideConstants.DAY, label: '今日', prefix: 'SS' },
  { value: GuideConstants.YESTERDAY, label: '昨日', prefix: 'ZR' },
  { value: GuideConstants.CURRENT_MONTH, label: '本月', prefix: 'BY' },
  { value: GuideConstants.LAST_MONTH, label: '上月', prefix: 'SY' },
];

/** The days of a period, as orders are asked for. Without them they would be those of all time. */
export function daysOf(period?: string) {
  const days = datesOf(period);
  if (!('start_date' in days)) throw new TypeError(`"${period}" is no period`);
  return days;
}
