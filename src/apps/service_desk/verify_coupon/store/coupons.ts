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

/** What a customer shows: a coupon, or the proof of an order that waits to be picked up. */
export type CouponKind = 'coupon' | 'proof';

const orderItem = record({
  product: record({ name: text, images: rows(record({ image: text, url: text })) }),
  /** In yuan. */
  price: figure,
  num: figure,
});
const order = record({
  /** Only if this is "di", the proof can be verified by a scan. */
  scene: text,
  order_items: rows(orderItem),
});
const couponInfo = record({
  id,
  code: text,
  phone: optionalText,
  is_finished: flag,
  // Only coupons have these texts.
  name: text,
  use_norm: text,
  desc: text,
  /** The order of a proof. */
  order,
});
/** A coupon or proof that was found for a code. */
export type CouponInfo = Answer<typeof couponInfo>;

const verificationFields = {
  resource_type: text,
  /** The verified coupon or proof. */
  resource: record({
    code: text,
    definition: record({ name: text, use_norm: text }),
    member: record({ name: text, phone: text }),
    order_no: text,
  }),
  /** The shop. */
  in: record({ name: text }),
  /** The employee. */
  by: record({ name: text }),
  at: text,
};
const couponUse = record(verificationFields);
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

const multipleRetailer = (acrossRetailers: boolean) => (acrossRetailers ? '1' : undefined);

const queryCoupons = endpoint<Lookup>(null, 'GET /coupons/coupon_info.json', {
  query: (lookup) => ({
    code: lookup.code,
    type: lookup.kind,
    multiple_retailer: multipleRetailer(lookup.acrossRetailers),
  }),
}).answers(record({ error: flag, records: withDefault(rows(couponInfo), undefined) }));

const INVALID_CODE = { message: '券号无效' };
const LOST_ANSWER = { message: '没有收到结果，请核对后再试' };

async function findCoupons(lookup: Lookup): Promise<CouponInfo[]> {
  const { error, records } = await queryCoupons(lookup).catch((error) => {
    // After a lost answer the code may still be valid.
    throw asRequestError(error).isOutcomeUnknown ? LOST_ANSWER : INVALID_CODE;
  });
  if (error || !records) throw INVALID_CODE;
  if (!records.length) {
    throw { message: '查询不到信息,请检查手机号或者券号是否正确。' };
  }
  // Screens recognise a proof by its order, so a proof without one gets an empty order.
  return records.map((coupon) => ({
    ...coupon,
    order: lookup.kind === 'proof' ? (coupon.order ?? order.read({})) : undefined,
  }));
}

const queryRetailerShops = endpoint<Paging>(null, 'GET /shops/query_by_retailer.json', {
  query: ({ page, limit }) => ({ page, limit, without_closed: true }),
}).answers(page(shop));
const queryOwnShops = endpoint<Paging>(null, 'GET /shops.json', {
  query: ({ page, limit }) => ({ page, limit, without_virtual: true }),
}).answers(page(shop));

async function findShops(scope: { acrossRetailers: boolean }): Promise<Shop[]> {
  // With `acrossRetailers` nobody chooses a shop: the first of the user's own shops verifies the proof.
  const query = scope.acrossRetailers ? queryOwnShops : queryRetailerShops;
  return (await query({ page: 1, limit: 9999 })).records;
}

interface Verification extends Pick<CouponInfo, 'id' | 'code' | 'phone'> {
  kind: CouponKind;
  shop: Shop;
  acrossRetailers: boolean;
}

const putVerification = endpoint<Verification>(null, 'PUT /coupons/delete_coupon.json', {
  body: ({ id, kind, code, phone, shop, acrossRetailers }) => ({
    id,
    type: kind,
    code,
    phone,
    shop_id: shop.id,
    multiple_retailer: multipleRetailer(acrossRetailers),
  }),
});

const verificationAnswer = record({ ...verificationFields, error: flag, result: text });

async function sendVerification(verification: Verification): Promise<CouponUse | null> {
  // An empty answer is a success too. `answers` would take it for a failure.
  const answer = verificationAnswer.read(await putVerification(verification));
  if (answer?.error) throw { message: answer.result };
  // For a coupon the record in the answer is not used.
  return verification.kind === 'coupon' ? null : (answer ?? null);
}

const queryUses = endpoint<Paging & { kind: CouponKind; only_self: 0 | 1 }>(
  null,
  'GET /coupons/used_histories.json',
  { query: ({ page, limit, kind, only_self }) => ({ page, limit, type: kind, only_self }) },
).answers(page(couponUse));

export const foundCoupons = loadsRecord('FoundCoupons', findCoupons, { empty: [] });
export const verificationShops = loadsRecord('VerificationShops', findShops, { empty: [] });
export const couponUses = loadsList('CouponUses', queryUses, {
  pageSize: 10,
  idOf: ({ resource, at }) => resource && `${resource.code} ${at}`,
});

/** Verifies a coupon or proof. The screen shows a failure itself. */
export const verifyCoupon = saves('verifyCoupon', sendVerification, { isHandled: () => true });

export const couponsPart: StorePart = {
  parts: [foundCoupons, verificationShops, couponUses, verifyCoupon],
};
