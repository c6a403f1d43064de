import { Utils } from '#shell/common/utils.ts';
import type { TargetKind } from './month_target';

export const targetKinds = {
  sales: {
    tab: '月销售目标',
    lastMonth: '上月销售',
    lastYear: '去年同月销售',
    highest: 10_000_000,
    refusal: '的销售指标值不能大于1000万，请重新输入',
  },
  new_customer: {
    tab: '月新客目标',
    lastMonth: '上月新客',
    lastYear: '去年同月新客',
    highest: 10_000,
    refusal: '的新客指标值不能大于一万，请重新输入',
  },
};

/** Sets all targets at once: earlier results, raised or lowered by a percentage. */
export interface QuickSetting {
  default_type: 'monthly' | 'yearly';
  offset_type: 'more' | 'less';
  offset: string;
}

/** Rounds down: sales targets to hundreds, the others to whole customers. */
function wholeTarget(kind: TargetKind, target: number): number {
  if (kind === 'new_customer') return Math.floor(target);
  return target >= 100 ? 100 * Math.floor(target / 100) : target;
}

export function quickTarget(
  kind: TargetKind,
  reached: { last_month: number | null; last_year: number | null },
  { default_type, offset_type, offset }: QuickSetting,
): number {
  const base = (default_type === 'monthly' ? reached.last_month : reached.last_year) ?? 0;
  const change = (Math.floor(base) * Number(offset)) / 100;
  const target = Math.floor(base) + (offset_type === 'more' ? change : -change);
  // Rounds 22.999999999999996 to 23 first, so that it doesn't become 22.
  return wholeTarget(kind, Utils.toFixed(target, 6));
}

/** An emptied sales target stays empty. */
export const savedTarget = (kind: TargetKind, target: number | string) =>
  target === '' && kind === 'sales' ? '' : wholeTarget(kind, Number(target));
