import { GuideConstants } from '#features/guide_data/guide_constants.ts';

export type GuidePeriod = 'today' | 'yesterday' | 'this_month' | 'last_month';

/** The periods of the guide's figures. The back-end puts the `prefix` before the code of a figure: "SS_DD". */
export const guidePeriods: { value: GuidePeriod; label: string; prefix: string }[] = [
  { value: GuideConstants.DAY, label: '今日', prefix: 'SS' },
  { value: GuideConstants.YESTERDAY, label: '昨日', prefix: 'ZR' },
  { value: GuideConstants.CURRENT_MONTH, label: '本月', prefix: 'BY' },
  { value: GuideConstants.LAST_MONTH, label: '上月', prefix: 'SY' },
];
