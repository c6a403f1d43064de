import { Utils } from '#shell/common/utils.ts';
import type { TargetKind } from './month_target';

/** A target above `highest` is refused with a message: the shop's name and `refusal`. */
export const targetKinds = {
  sales: {
    tab: '月销售目标',
    lastMonthHeading: '上月销售',
    lastYearHeading: '去年同月销售',
    highest: 10_000_000,
    refusal: '的销售指标值不能大于1000万，请重新输入',
  },
  new_customer: {
    tab: '月新客目标',
    lastMonthHeading: '上月新客',
    lastYearHeading: '去年同月新客',
    highest: 10_000,
    refusal: '的新客指标值不能大于一万，请重新输入',
  },
};

/** Sets the targets of all shops at once: to an earlier result, raised or lowered by `offset` percent. */
export interface QuickSetting {
  /** "monthly" takes the result of the previous month, "yearly" that of the same month last year. */
  default_type: 'monthly' | 'yearly';
  offset_type: 'more' | 'less';
  offset: string;
}

/** Rounds down: sales targets of 100 yuan or more to whole hundreds, targets for new customers to whole people. */
function roundTarget(kind: TargetKind, target: number): number {
  if (kind === 'new_customer') return Math.floor(target);
  return target >= 100 ? 100 * Math.floor(target / 100) : target;
}

export function quickTarget(
  kind: TargetKind,
  results: { last_month: number | null; last_year: number | null },
  { default_type, offset_type, offset }: QuickSetting,
): number {
  const result = default_type === 'monthly' ? results.last_month : results.last_year;
  // The user sees the results rounded down, and the target is calculated from what they see.
  const base = Math.floor(result ?? 0);
  const change = (base * Number(offset)) / 100;
  const target = offset_type === 'more' ? base + change : base - change;
  // Without `toFixed`, a computed 22.999999999999996 would be rounded down to 22.
  return roundTarget(kind, Utils.toFixed(target, 6));
}

/** Rounds a target for saving. An emptied sales target is saved as empty, an emptied target for new customers as 0. */
export const targetToSave = (kind: TargetKind, target: number | string) =>
  target === '' && kind === 'sales' ? '' : roundTarget(kind, Number(target));
