import { type Answer, figure, or, orBlank, record, rows, text } from '#store/answer.ts';

/** What an activity sells. */
export const instalmentProduct = record({
  /** The code of the activity, which staff scan. */
  product_code: text,
  product_name: text,
  /** In fen. */
  price: figure,
  /** Numbers of instalments. */
  stages: or(rows(figure), undefined),
  description: text,
});
/** With the most instalments first. */
export type InstalmentProduct = Answer<typeof instalmentProduct> & {
  price: number;
  stages: number[];
};

const discount = record({ /** In yuan. */ content_value: figure });
const definition = record({ discount: orBlank(discount), desc: text });
export const memberCoupon = record({
  name: text,
  /** Empty for the choice of no coupon. */
  code: text,
  coupon_definition: orBlank(definition),
});
export type MemberCoupon = Answer<typeof memberCoupon>;
