import type { QuantityLimits } from '../product_records';

export interface Steps {
  min?: number;
  /** 0 for no limit. */
  max?: number;
  /** Only multiples of the step can be ordered. */
  step?: number;
  /** The quantity that the keypad adds as a pack. */
  packSize?: number;
}

const DEFAULT_PACK_SIZE = 6;

export function stepsOf({
  is_limit_minimum_quantity,
  minimum_quantity,
  stock,
}: QuantityLimits): Steps {
  const minimum = (is_limit_minimum_quantity && minimum_quantity) || undefined;
  return {
    min: minimum ?? 1,
    step: minimum ?? 1,
    packSize: minimum ?? DEFAULT_PACK_SIZE,
    max: stock ?? 0,
  };
}

/** Keeps a quantity within its limits, and then rounds it up to whole steps, even if that exceeds the maximum. */
export function validQuantity(entered: number, { min, max, step = 1 }: Steps): number {
  let quantity = Number.isFinite(entered) ? entered : 0;
  if (min) quantity = Math.max(min, quantity);
  if (max) quantity = Math.min(max, quantity);
  return Math.ceil(quantity / step) * step;
}
