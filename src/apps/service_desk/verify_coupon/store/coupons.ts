import type { Paging } from '#shell/common/page.ts';
import { asRequestError } from '#shell/services/http.ts';
import {
  type Answer,
  figure,
  flag,
  id,
  optionalText,
  page,
  record,
  required,
  rows,
  text,
  withDefault,
} from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsList, loadsRecord } from '#store/loads.ts';
import { saves } from '#store/saves.ts';

/** A proof belongs to an order that the customer picks up. */
export type CouponKind = 'coupon' | 'proof';

/** The price is in yuan. */
const orderItem = record({
  product: record({ name: text, images: rows(record({ image: text, url: text })) }),
  price: figure,
  num: figure,
});
const order = record({ scene: text, order_items: rows(orderItem) });
const couponInfo = record({
  id,
  code: text,
  phone: optionalText,
  is_finished: flag,
  /** Of a coupon. */
  name: text,
  use_norm: text,
  desc: text,
  /** Of a proof. */
  order,
});
/** A coupon or proof that was found for a code. */
export type CouponInfo = Answer<typeof couponInfo>;

const useFields = {
  resource_type: text,
  resource: record({
    code: text,
    definition: record({ name: text, use_norm: text }),
    member: record({ name: text, phone: text }),
    order_no: text,
  }),
  in: record({ name: text }),
  by: record({ name: text }),
  at: text,
};
const couponUse = record(useFields);
/** The record of a verification. */
export type CouponUse = Answer<typeof couponUse>;

const shop = record({ id: required(id), name: text });
export type Shop = Answer<typeof shop>;

interface Lookup {
  code: string;
  kind: CouponKind;
  acrossRetailers: boolean;
  /** Counts the lookups, so that the same code can be looked up again. */
  attempt: number;
}

const acrossRetailers = (is: boolean) => (is ? '1' : undefined);

const queryCoupons = endpoint<Lookup>(null, 'GET /coupons/coupon_info.json', {
  query: (lookup) => ({
    code: lookup.code,
    type: lookup.kind,
    multiple_retailer: acrossRetailers(lookup.acrossRetailers),
  }),
}).answers(record({ error: flag, records: withDefault(rows(couponInfo), undefined) }));

const invalid = { message: '券号无效' };

async function findCoupons(lookup: Lookup): Promise<CouponInfo[]> {
  const { error, records } = await queryCoupons(lookup).catch((error) => {
    // Without an answer the code may still be good.
    throw asRequestError(error).isUnknown ? error : invalid;
  });
  if (error || !records) throw invalid;
  if (!records.length) {
    throw { message: '查询不到信息,请检查手机号或者券号是否正确。' };
  }
  // A proof without its order gets an empty one, which can't be handed out.
  return records.map((coupon) => ({
    ...coupon,
    order: lookup.kind === 'proof' ? (coupon.order ?? order.read({})) : undefined,
  }));
}

const queryShops = endpoint<Paging>(null, 'GET /shops/query_by_retailer.json', {
  query: ({ page, limit }) => ({ page, limit, without_closed: true }),
}).answers(page(shop));
const queryOwnShops = endpoint<Paging>(null, 'GET /shops.json', {
  query: ({ page, limit }) => ({ page, limit, without_virtual: true }),
}).answers(page(shop));

async function findShops(scope: { acrossRetailers: boolean }): Promise<Shop[]> {
  const query = scope.acrossRetailers ? queryOwnShops : queryShops;
  return (await query({ page: 1, limit: 9999 })).records;
}

interface Verification extends Pick<CouponInfo, 'id' | 'code' | 'phone'> {
  type: CouponKind;
  shop: Shop;
  acrossRetailers: boolean;
}

const putVerification = endpoint<Verification>(null, 'PUT /coupons/delete_coupon.json', {
  body: ({ id, type, code, phone, shop, ...more }: Verification) => ({
    id,
    type,
    code,
    phone,
    shop_id: shop.id,
    multiple_retailer: acrossRetailers(more.acrossRetailers),
  }),
});

const verified = record({ ...useFields, error: flag, result: text });

async function sendVerification(verification: Verification): Promise<CouponUse | null> {
  const answer = verified.read(await putVerification(verification));
  if (answer?.error) throw { message: answer.result };
  // Only a proof is answered with the record of its use.
  return verification.type === 'coupon' ? null : (answer ?? null);
}

const queryUses = endpoint<Paging & { type: CouponKind; only_self: 0 | 1 }>(
  null,
  'GET /coupons/used_histories.json',
  { query: ['page', 'limit', 'type', 'only_self'] },
).answers(page(couponUse));

export const foundCoupons = loadsRecord('FoundCoupons', findCoupons, { empty: [] });
export const verifyShops = loadsRecord('VerifyShops', findShops, { empty: [] });
export const couponUses = loadsList('CouponUses', queryUses, {
  pageSize: 10,
  idOf: ({ resource, at }) => resource && `${resource.code} ${at}`,
});

// The screen shows the failure itself.
export const verifyCoupon = saves('verifyCoupon', sendVerification, { isHandled: () => true });

export const couponsPart: StorePart = {
  parts: [foundCoupons, verifyShops, couponUses, verifyCoupon],
};
