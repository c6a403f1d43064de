import type { Limits } from '../product_records';

export interface Steps {
  min?: number;
  max?: number;
  step?: number;
  packSize?: number;
}

const USUAL_PACK = 6;

/** The minimum, step and pack size of a product. */
export function stepsOf(goods: Limits): Steps {
  const multiple = (goods.is_limit_minimum_quantity && goods.minimum_quantity) || 0;
  const step = multiple || 1;
  return {
    min: step,
    step,
    packSize: multiple || USUAL_PACK,
    max: goods.stock ?? 0,
  };
}

/** The nearest quantity that can be ordered: whole packs, even beyond the upper bound. A bound of 0 counts as none. */
export function validQuantity(wanted: number, { min, max, step = 1 }: Steps): number {
  let quantity = Number.isFinite(wanted) ? wanted : 0;
  if (min) quantity = Math.max(min, quantity);
  if (max) quantity = Math.min(max, quantity);
  return Math.ceil(quantity / step) * step;
}
