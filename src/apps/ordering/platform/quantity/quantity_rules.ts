import type { QuantityLimits } from '../product_records';

interface QuantityRules {
  /** The smallest quantity. Only its multiples can be ordered. */
  step: number;
  /** The stock. 0 sets no limit. */
  max: number;
  /** The quantity that the keypad adds as a pack. */
  packSize: number;
}

const DEFAULT_PACK_SIZE = 6;

export function quantityRules({
  is_limit_minimum_quantity,
  minimum_quantity,
  stock,
}: QuantityLimits): QuantityRules {
  const minimum = is_limit_minimum_quantity && minimum_quantity;
  return { step: minimum || 1, max: stock ?? 0, packSize: minimum || DEFAULT_PACK_SIZE };
}

/** Keeps a quantity within its limits, and then rounds it up to whole steps, even if that exceeds the maximum. */
export function validQuantity(
  entered: number,
  { step, max }: Pick<QuantityRules, 'step' | 'max'>,
): number {
  let quantity = Number.isFinite(entered) ? Math.max(step, entered) : step;
  if (max) quantity = Math.min(max, quantity);
  return Math.ceil(quantity / step) * step;
}
