import dayjs from 'dayjs';
import { Formatter } from '#shell/common/formatter.ts';
import { noop } from '#shell/common/noop.ts';
import type { Paging } from '#shell/common/page.ts';
import { presentOwner, presentRetailer } from '#shell/present_launch.ts';
import { asRequestError } from '#shell/services/http.ts';
import {
  type Answer,
  figure,
  flag,
  id,
  ifTold,
  needed,
  or,
  page,
  record,
  rows,
  text,
} from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { journal } from '#store/journal.ts';
import { loadsList, loadsRecord } from '#store/loads.ts';
import { CLOCKS, ifSoon, LONGEST_BOOKING, once } from '#store/old_once.ts';
import { readPages } from '#store/read_pages.ts';
import { saves } from '#store/saves.ts';

/** A proof stands for an order that the customer picks up. */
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
  phone: ifTold,
  is_finished: flag,
  /** Of a coupon. */
  name: text,
  use_norm: text,
  desc: text,
  /** Of a proof. */
  order,
});
/** What was found for a code. */
export interface CouponInfo extends Answer<typeof couponInfo> {
  /** When it was sent from here, where nobody knows yet what became of that. */
  unsettledSince?: number;
  /** When this user has used it up on this phone: the program may have ended before he read that. */
  usedAt?: number;
}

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
/** Who verified what, and where. */
export type CouponUse = Answer<typeof couponUse>;

const shop = record({ id: needed(id), name: text });
export type Shop = Answer<typeof shop>;

interface Lookup {
  code: string;
  kind: CouponKind;
  acrossRetailers: boolean;
  /** Counts the lookups: the same code can be asked for again. */
  attempt: number;
}

const acrossRetailers = (is: boolean) => (is ? '1' : undefined);

const queryCoupons = endpoint<Lookup>(null, 'GET /coupons/coupon_info.json', {
  query: (lookup) => ({
    code: lookup.code,
    type: lookup.kind,
    multiple_retailer: acrossRetailers(lookup.acrossRetailers),
  }),
}).answers(record({ error: flag, records: or(rows(couponInfo), undefined) }));

const invalid = { message: '券号无效' };

async function findCoupons(lookup: Lookup): Promise<CouponInfo[]> {
  const { error, records } = await queryCoupons(lookup).catch((error) => {
    // Without an answer nobody knows whether the code is good.
    throw asRequestError(error).isUnknown ? error : invalid;
  });
  if (error || !records) throw invalid;
  if (!records.length) {
    throw { message: '查询不到信息,请检查手机号或者券号是否正确。' };
  }
  const open = await verifications[lookup.kind].listOpen().catch(() => []);
  // Of a proof without its order nobody knows whether it is for the desk.
  return Promise.all(
    records.map(async (coupon) => ({
      ...coupon,
      unsettledSince: open.find(({ request }) => request.code === coupon.code)?.at,
      usedAt: (
        await used()
          .find(keyOf({ ...coupon, type: lookup.kind }))
          .catch(noop)
      )?.at,
      order: lookup.kind === 'proof' ? (coupon.order ?? order.read({})) : undefined,
    })),
  );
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

/** Each retailer counts its own. */
const keyOf = ({ type, id, code }: Pick<Verification, 'type' | 'id' | 'code'>) => [type, id, code];
/** What this user has used up on this phone. */
const used = () => journal<{ at: number }>('used-coupon', presentOwner(), LONGEST_BOOKING);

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
  // Only a proof is answered with the record of its use; without it nobody knows whether it was used.
  if (verification.type === 'coupon') return null;
  if (!answer?.resource) throw { message: '', isUnknown: true };
  return answer;
}

const queryUses = endpoint<Paging & { type: CouponKind; only_self: 0 | 1 }>(
  null,
  'GET /coupons/used_histories.json',
  { query: ['page', 'limit', 'type', 'only_self'] },
).answers(page(couponUse));

interface Uses extends Pick<Verification, 'type' | 'code'> {
  /** Of everybody, as far back as this time; otherwise the user's own. */
  since?: number;
}
async function usesOf({ type, code, since }: Uses) {
  const uses =
    since === undefined
      ? (await queryUses({ type, only_self: 1, page: 1, limit: 50 })).records
      : // A chain uses up hundreds a day.
        await readPages((paging) => queryUses({ type, only_self: 0, ...paging }), {
          limit: 200,
          isEnough: ({ at }) => !(dayjs(at).valueOf() >= since),
        });
  return uses.filter(({ resource }) => resource?.code === code);
}

const describe = ({ resource, in: shop, by, at }: CouponUse) =>
  [resource?.code, Formatter.formatDateTime(at), shop?.name, by?.name].filter(Boolean).join(' ');

/** It can't be taken back, and what was used before is no success of now. */
const verifiesOnce = (name: string, isGoodAgain = false) =>
  once({
    name,
    send: sendVerification,
    keep: ({ type, code, shop }) => ({ type, code, shop: shop.name, by: presentOwner() }),
    before: (verification) => ifSoon(usesOf(verification).then((uses) => uses.map(({ at }) => at))),
    async find({ request, before, at }, isHis) {
      const isOwn = !request.by || request.by === presentOwner();
      const since = at - CLOCKS;
      for (const use of await usesOf(isOwn ? request : { ...request, since })) {
        const isEarlier = (!isOwn || !before) && dayjs(use.at).valueOf() < since;
        if (isEarlier || before?.includes(use.at)) continue;
        // A shop's people may share an account, and a customer may show a coupon at two desks.
        const isCertain = isOwn && use.in?.name === request.shop;
        if (isCertain || (await isHis(use.at, describe(use)))) return use;
      }
      return undefined;
    },
    keyOf,
    // The result tells in which shop.
    arrived: (use) => use,
    // Some coupons are good several times: the next visit's use is another.
    nameOf: isGoodAgain ? (use: CouponUse | null) => (use ? describe(use) : '') : undefined,
    subjectOf: ({ id, code }) => [id, code],
    // Who takes over the phone would use it up a second time.
    ownerOf: isGoodAgain ? presentRetailer : presentOwner,
    // A second use of what is good once is refused: no customer has to wait until the first can't arrive any more.
    patience: isGoodAgain ? undefined : 0,
  });
/** Apart, since the history shows one kind. */
const verifications = {
  coupon: verifiesOnce('coupon_verification', true),
  proof: verifiesOnce('proof_verification'),
};

export const foundCoupons = loadsRecord('FoundCoupons', findCoupons, { empty: [] });
export const verifyShops = loadsRecord('VerifyShops', findShops, { empty: [] });
export const couponUses = loadsList('CouponUses', queryUses, {
  pageSize: 10,
  idOf: ({ resource, at }) => resource && `${resource.code} ${at}`,
  after: (_, { type }) => void verifications[type].settle(),
});

async function verifyNoted(verification: Verification, opening?: string) {
  const use = await verifications[verification.type](verification, opening);
  await used().hold(keyOf(verification), { at: dayjs(use?.at || Date.now()).valueOf() });
  return use;
}

// The desk tells a refusal with the result.
export const verifyCoupon = saves('verifyCoupon', verifyNoted, { refused: () => true });

export const couponsPart: StorePart = {
  parts: [foundCoupons, verifyShops, couponUses, verifyCoupon],
};
