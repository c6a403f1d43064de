import { groupOrder } from '#features/order_detail/GroupOrderCard.tsx';
import {
  findOrder,
  OneOrderAction,
  type OrderRecord,
  order,
} from '#features/order_detail/order.ts';
import type { Paging } from '#shell/common/page.ts';
import { alertLoadFailed } from '#shell/services/alert_load_failed.ts';
import { actionGroup, allFields, args, failure } from '#store/actions.ts';
import { page, type Shape } from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { recordSlice } from '#store/loaded_slices.ts';
import { loadsList } from '#store/loads.ts';
import { requestListener } from '#store/requests.ts';
import { PlusScopeTypes } from '../records';
import { pageFailure } from '../store/plus_member_lists';
import {
  type BenefitQuery,
  beanRecord,
  COUPON,
  type CouponQuery,
  cashback,
  couponRecord,
  specialPurchase,
  USED,
} from './benefit_records';

/** Declares the request for the records of one benefit. Without `page` the back-end sends all records. */
const benefitEndpoint = <Row>(benefit: string, row: Shape<Row>) =>
  endpoint<BenefitQuery & Partial<Paging>>(
    null,
    `GET /plus_member/{scopeType}/${benefit}/{memberId}.json`,
    { query: ({ page, limit }) => (page ? { 'page[index]': page, 'page[size]': limit } : {}) },
  ).answers(page(row));

const findGroupOrders = benefitEndpoint('group_info', groupOrder);
const findCoupons = benefitEndpoint('coupon_info', couponRecord);

/** Loads all coupons and vouchers of the member, and picks those of the chosen type and state. */
async function findCouponsOfType({ couponType, couponState, ...membership }: CouponQuery) {
  const { records } = await findCoupons(membership);
  const type = couponType === COUPON ? '优惠券' : '兑换券';
  const state = couponState === USED ? 'used' : 'init';
  return records.filter((coupon) => coupon.coupon_type === type && coupon.state === state);
}

/**
 * Group purchases that earned the member a reward. The first request asks for all of them. More are requested only if
 * the answer holds fewer than its `total`.
 */
export const distributionOrders = loadsList(
  'DistributionOrders',
  ({ page, limit, ...membership }: BenefitQuery & Paging) =>
    findGroupOrders(page > 1 ? { ...membership, page, limit } : membership),
);
export const referrerInfo = loadsList('ReferrerInfo', benefitEndpoint('referrer_info', cashback), {
  fail: pageFailure,
});
export const plusBean = loadsList('PlusBean', benefitEndpoint('bean_info', beanRecord), {
  fail: pageFailure,
});
export const couponInfo = loadsList(
  'CouponInfo',
  ({ page, limit, ...query }: CouponQuery & Partial<Paging>) => findCouponsOfType(query),
);

/** The details of a coupon. Unused at present: no screen shows them. */
export const CouponDetailAction = actionGroup({
  loadCouponDetail: allFields(),
  loadCouponDetailDone: args<[result: unknown]>('result'),
  loadCouponDetailFail: failure,
});
export const couponDetail = recordSlice(CouponDetailAction, 'CouponDetail', { empty: [] });

const findPurchases = benefitEndpoint('buy_info', specialPurchase);
/** Goods that were bought at PLUS prices. */
export const orders = loadsList('Orders', findPurchases, { onFailure: alertLoadFailed });
/** The same for a member whose PLUS is in force. Unused at present: the screen shows `orders`. */
export const plusProduct = loadsList(
  'PlusProduct',
  ({ memberId, page, limit }: Pick<BenefitQuery, 'memberId'> & Paging) =>
    findPurchases({ memberId, scopeType: PlusScopeTypes.MEMBER_INFO, page, limit }),
  { fail: pageFailure },
);

/** Loads an order without the figures that are 0, so that the screen shows `quantity` if `product_count` is 0. */
async function findOrderWithoutZeros(query: { url: string }): Promise<OrderRecord> {
  const json = JSON.stringify(await findOrder(query));
  return JSON.parse(json, (_, value) => (value === 0 ? undefined : value));
}

/** The lists behind the benefits of a PLUS member. */
export const benefitsPart: StorePart = {
  parts: [distributionOrders, referrerInfo, plusBean, couponInfo, orders, plusProduct],
  reducers: { ...order.reducers, couponDetail },
  listeners: [
    requestListener(OneOrderAction, 'loadOrder', {
      call: findOrderWithoutZeros,
      onFailure: alertLoadFailed,
    }),
  ],
};
