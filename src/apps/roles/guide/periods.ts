import { GuideConstants } from '../../../guide/guide_constants';

export type GuidePeriod = 'today' | 'yesterday' | 'this_month' | 'last_month';

/** The periods of the guide's figures. Records of figures hold each under its prefix: "SS_DD". */
export const guidePeriods: { value: GuidePeriod; label: string; prefix: string }[] = [
  { value: GuideConstants.DAY, label: '今日', prefix: 'SS' },
  { value: GuideConstants.YESTERDAY, label: '昨日', prefix: 'ZR' },
  { value: GuideConstants.CURRENT_MONTH, label: '本月', prefix: 'BY' },
  { value: GuideConstants.LAST_MONTH, label: '上月', prefix: 'SY' },
];

/** Figures of all periods by name. */
export type PeriodFigures = Record<string, number | string | undefined>;

/** One figure of a period. What the record lacks counts as none. */
export function periodFigure(figures: PeriodFigures | null, period: GuidePeriod, key: string) {
  const { prefix } = guidePeriods.find(({ value }) => value === period)!;
  return Number(figures?.[`${prefix}_${key}`]) || 0;
}
