import { Utils } from '#shell/common/utils.ts';
import type { TargetKind } from './month_target';

/** How all targets are set at once: from what the shops reached before, by so many per cent. */
export interface QuickSetting {
  default_type: 'monthly' | 'yearly';
  offset_type: 'more' | 'less';
  offset: string;
}

/** Sales targets go by hundreds, those for new customers by heads. */
export function wholeTarget(kind: TargetKind, target: number): number {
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
  // Rounding down must not take a whole off 23, which arithmetic makes 22.999999999999996.
  return wholeTarget(kind, Utils.toFixed(target, 6));
}
