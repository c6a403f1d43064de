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
import { requestWorker } from '#store/requests.ts';
import { PlusScopeTypes } from '../records';
import { pageFailure } from '../store/plus_member_lists';
import {
  type BenefitsOf,
  beanRecord,
  COUPON,
  type CouponsOf,
  cashback,
  couponRecord,
  specialPurchase,
  USED,
} from './benefit_records';

/** Makes the request for the records of one benefit: for one page, or without a page for all. */
const benefitRecords = <Row>(benefit: string, row: Shape<Row>) =>
  endpoint<BenefitsOf & Partial<Paging>>(
    null,
    `GET /plus_member/{scopeType}/${benefit}/{memberId}.json`,
    { query: ({ page, limit }) => (page ? { 'page[index]': page, 'page[size]': limit } : {}) },
  ).answers(page(row));

const findGroupOrders = benefitRecords('group_info', groupOrder);
const findCoupons = benefitRecords('coupon_info', couponRecord);

async function couponsOf({ couponType, couponState, ...of }: CouponsOf) {
  const { records } = await findCoupons(of);
  const type = couponType === COUPON ? '优惠券' : '兑换券';
  const state = couponState === USED ? 'used' : 'init';
  return records.filter((coupon) => coupon.coupon_type === type && coupon.state === state);
}

/** Group purchases that earned the member a reward. The first page is requested without a number. */
export const distributionOrders = loadsList(
  'DistributionOrders',
  ({ page, limit, ...of }: BenefitsOf & Paging) =>
    findGroupOrders(page > 1 ? { ...of, page, limit } : of),
);
export const referrerInfo = loadsList('ReferrerInfo', benefitRecords('referrer_info', cashback), {
  fail: pageFailure,
});
export const plusBean = loadsList('PlusBean', benefitRecords('bean_info', beanRecord), {
  fail: pageFailure,
});
export const couponInfo = loadsList(
  'CouponInfo',
  ({ page, limit, ...of }: CouponsOf & Partial<Paging>) => couponsOf(of),
);

export const CouponDetailAction = actionGroup({
  loadCouponDetail: allFields(),
  loadCouponDetailDone: args<[result: unknown]>('result'),
  loadCouponDetailFail: failure,
});
export const couponDetail = recordSlice(CouponDetailAction, 'CouponDetail', { empty: [] });

const findPurchases = benefitRecords('buy_info', specialPurchase);
/** Goods that were bought at PLUS prices. */
export const orders = loadsList('Orders', findPurchases, { onFailure: alertLoadFailed });
/** Goods that were bought at PLUS prices, for a member whose PLUS is in force. */
export const plusProduct = loadsList(
  'PlusProduct',
  ({ memberId, page, limit }: Pick<BenefitsOf, 'memberId'> & Paging) =>
    findPurchases({ memberId, scopeType: PlusScopeTypes.MEMBER_INFO, page, limit }),
  { fail: pageFailure },
);

/** Finds an order and leaves out each 0, so that the order shows the next figure of the same kind. */
async function findOrderWithoutZeros(query: { url: string }): Promise<OrderRecord> {
  const found = JSON.stringify(await findOrder(query));
  return JSON.parse(found, (_, value) => (value === 0 ? undefined : value));
}

/** The lists behind the benefits of a PLUS member. */
export const benefitsPart: StorePart = {
  parts: [distributionOrders, referrerInfo, plusBean, couponInfo, orders, plusProduct],
  reducers: { ...order.reducers, couponDetail },
  listeners: [
    requestWorker(OneOrderAction, 'loadOrder', {
      call: findOrderWithoutZeros,
      onFailure: alertLoadFailed,
    }),
  ],
};
