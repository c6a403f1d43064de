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

/** A category, or a brand. */
export const coded = record({ code: optionalText, name: text });
export type Coded = Answer<typeof coded>;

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

/** The limits of a quantity. */
export const limits = {
  is_limit_minimum_quantity: flag,
  /** A limited product is sold in multiples of this quantity. */
  minimum_quantity: figure,
  stock: figure,
};
export type Limits = Partial<Pick<EosProduct, keyof typeof limits>>;

const spec = record({
  id,
  name: text,
  options: required(rows(record({ id: required(id), name: text }))),
});
export type Spec = Answer<typeof spec>;

/** The id of something that is bought. A row without one stays, for its amount counts. */
export const boughtId = withDefault(id, '');

/** One combination of options that can be bought. */
const stock = record({
  id: boughtId,
  /** In fen. */
  price: figure,
  /** The option of each spec, in their order, with blanks between them. */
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
  /** Interest-free instalments. */
  period: withDefault(figure, 0),
  ...limits,
};
export const eosProduct = record(productFields);
export type EosProduct = Answer<typeof eosProduct>;
/** A product that can be bought: it has its stocks. */
export const wholeProduct = record({ ...productFields, stocks: required(rows(stock)) });

/** A line of the cart; amounts are in fen. */
const cartItem = record({
  id: boughtId,
  product_id: id,
  product_code: text,
  stock_id: id,
  product_name: text,
  spec_name: text,
  images: pictures,
  unit: optionalText,
  package_unit: optionalText,
  sale_price: figure,
  deal_price: figure,
  quantity: figure,
  deal_amount: figure,
  selected: flag,
  /** The line can't be ordered now. */
  forbidden: flag,
  noStock: flag,
  is_support_finance: flag,
  period: withDefault(figure, 0),
  ...limits,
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

export const partnerSetting = record({
  partner_code: text,
  proxy_enabled: flag,
  defer_enabled: flag,
});
export type PartnerSetting = Answer<typeof partnerSetting>;

export interface Cart {
  items: ShopCart[];
  /** Tell which distributors let goods of earlier orders be deferred. */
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
/** An announcement of a distributor, in the list and in full. */
export const listedPolicy = record({ id: required(id), ...bulletinFields });
export const policy = record({ ...bulletinFields, title: required(text) });
export type ListedPolicy = Answer<typeof listedPolicy>;
export type Policy = Answer<typeof policy>;
