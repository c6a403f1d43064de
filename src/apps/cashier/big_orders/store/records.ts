import {
  type Answer,
  blankIfMissing,
  figure,
  record,
  rows,
  text,
  withDefault,
} from '#store/answer.ts';

/** The product of a sales activity, which can be paid by instalments. */
export const instalmentProduct = record({
  /** The activity code that staff scan. */
  product_code: text,
  product_name: text,
  /** In fen. */
  price: figure,
  /** The numbers of instalments that are offered. If one product lacks them, the whole list fails to load. */
  stages: withDefault(rows(figure), undefined),
  description: text,
});
/** A product that can be sold: it has a price and its numbers of instalments. */
export type InstalmentProduct = Answer<typeof instalmentProduct> & {
  price: number;
  /** The highest number of instalments comes first. */
  stages: number[];
};

const discount = record({
  /** The amount in yuan. */
  content_value: figure,
});
const couponDefinition = record({ discount: blankIfMissing(discount), desc: text });
export const memberCoupon = record({
  name: text,
  /** Empty for the entry "no coupon". */
  code: text,
  coupon_definition: blankIfMissing(couponDefinition),
});
export type MemberCoupon = Answer<typeof memberCoupon>;
