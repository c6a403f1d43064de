import {
  type Answer,
  figure,
  flag,
  id,
  optionalText,
  record,
  required,
  rows,
  text,
  withDefault,
} from '#store/answer.ts';

export const categoryOrBrand = record({ code: optionalText, name: text });
export type CategoryOrBrand = Answer<typeof categoryOrBrand>;

/** A distributor who supplies the shop. */
export const partner = record({
  code: optionalText,
  real_name: text,
  /** The names of the cities, with commas between them. */
  city_full_names: text,
});
export type Partner = Answer<typeof partner>;

export const pictures = rows(record({ image: text, url: text }));
export type Picture = Answer<typeof pictures>[0];

/** Says in which quantities a product can be ordered. */
export const quantityLimits = {
  is_limit_minimum_quantity: flag,
  /** With `is_limit_minimum_quantity`, the product is sold in multiples of this quantity. */
  minimum_quantity: figure,
  /** The available quantity. */
  stock: figure,
};
export type QuantityLimits = Partial<Pick<EosProduct, keyof typeof quantityLimits>>;

const spec = record({
  id,
  name: text,
  options: required(rows(record({ id: required(id), name: text }))),
});
export type Spec = Answer<typeof spec>;

/** An id, or "" if it is missing. A cart line without an id is kept, because its amount counts toward the total. */
export const idOrBlank = withDefault(id, '');

/** One combination of options that can be bought. */
const stock = record({
  id: idOrBlank,
  /** In fen. */
  price: figure,
  /** Ids of the options, one for each spec: "11 21". A single id can be a number. */
  option_ids: id,
  options: rows(record({ name: text })),
});
export type Stock = Answer<typeof stock>;

export const PricePolicies = {
  UNIFIED: 'unified',
  BRAND_GRADE: 'brand_grade',
  MIXED: 'mixed',
} as const;

/** Prices are in fen. */
const productFields = {
  id: required(id),
  code: text,
  name: text,
  partner,
  partner_code: text,
  price_policy: text,
  specs: rows(spec),
  stocks: rows(stock),
  min_price: figure,
  max_price: figure,
  images: pictures,
  unit: optionalText,
  package_unit: optionalText,
  serial_name: text,
  is_support_finance: flag,
  /** Number of interest-free instalments. */
  period: withDefault(figure, 0),
  ...quantityLimits,
};
export const eosProduct = record(productFields);
export type EosProduct = Answer<typeof eosProduct>;
/** A single product. An answer without its stocks is a failure. */
export const wholeProduct = record({ ...productFields, stocks: required(rows(stock)) });

/** A line of the cart; amounts are in fen. */
const cartItem = record({
  id: idOrBlank,
  product_id: id,
  product_code: text,
  stock_id: id,
  product_name: text,
  spec_name: text,
  images: pictures,
  unit: optionalText,
  package_unit: optionalText,
  sale_price: figure,
  /** Replaces `sale_price` in the amount of the line. */
  deal_price: figure,
  quantity: figure,
  /** The amount of the line. */
  deal_amount: figure,
  selected: flag,
  /** Whether the line can't be ordered now. */
  forbidden: flag,
  /** Whether nothing is in stock. The line can still be ordered unless it is `forbidden`. */
  noStock: flag,
  is_support_finance: flag,
  period: withDefault(figure, 0),
  ...quantityLimits,
});
export type CartItem = Answer<typeof cartItem>;

/** The part of the cart that belongs to one distributor. */
export const shopCart = record({
  partner_code: text,
  partner_name: text,
  selected: flag,
  forbidden: flag,
  items: rows(cartItem),
});
export type ShopCart = Answer<typeof shopCart>;

/** A distributor allows buyers to defer earlier loans only if both flags are set. */
export const partnerSetting = record({
  partner_code: text,
  proxy_enabled: flag,
  defer_enabled: flag,
});
export type PartnerSetting = Answer<typeof partnerSetting>;

export interface Cart {
  items: ShopCart[];
  /** One for each distributor. */
  settings: PartnerSetting[];
}

export const helpDocument = record({
  title: text,
  content: text,
  video: record({ source_url: optionalText, snapshot_url: text }),
});
export type HelpDocument = Answer<typeof helpDocument>;

const bulletinFields = {
  title: text,
  banner: record({ content_id: figure, color: text }),
  content: text,
  begin_date: text,
  end_date: text,
  state: text,
};
/** An announcement in a distributor's list. */
export const listedBulletin = record({ id: required(id), ...bulletinFields });
export type ListedBulletin = Answer<typeof listedBulletin>;
/** A single announcement. */
export const fullBulletin = record({ ...bulletinFields, title: required(text) });
export type Bulletin = Answer<typeof fullBulletin>;
