import { GuideStoreActions } from '#features/guide_data/guide_actions.ts';
import { findOrder, order } from '#features/order_detail/order.ts';
import { Notification } from '#shell/services/notification.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { toPage } from '#store/page.ts';
import { requestWorker, requestWorkers } from '#store/requests.ts';
import { listSlice } from '#store/slices.ts';
import {
  type BenefitsOf,
  COUPON,
  CouponInfoAction,
  type CouponRecord,
  type CouponsOf,
  DistributionOrderAction,
  OrderAction,
  PlusBeanAction,
  ReferrerInfoAction,
  USED,
} from './benefit_actions';

const PAGE_SIZE = 20;

/** The records behind one benefit: a page of them, or without a page whatever there is. */
const benefitRecords = (benefit: string) =>
  endpoint<BenefitsOf & { page?: number }, { items: unknown[]; total?: number }>(
    null,
    `GET /plus_member/{scopeType}/${benefit}/{memberId}.json`,
    {
      query: ({ page }) => (page ? { 'page[index]': page, 'page[size]': PAGE_SIZE } : {}),
      needs: ['items'],
    },
  );

const findCoupons = benefitRecords('coupon_info');

async function loadCoupons({ couponType, couponState, ...of }: CouponsOf) {
  const { records } = toPage<CouponRecord>(await findCoupons(of));
  const type = couponType === COUPON ? '优惠券' : '兑换券';
  const state = couponState === USED ? 'used' : 'init';
  return records.filter((coupon) => coupon.coupon_type === type && coupon.state === state);
}

/** Group purchases that the member brought. */
export const distributionOrders = listSlice(DistributionOrderAction, 'DistributionOrder');
export const referrerInfo = listSlice(ReferrerInfoAction, 'ReferrerInfo');
export const plusBean = listSlice(PlusBeanAction, 'PlusBean');
export const couponInfo = listSlice(CouponInfoAction, 'Coupons');
/** Goods at special prices. */
export const orders = listSlice(OrderAction, 'Orders');

const tellFailure = () => Notification.alert({ message: '加载失败', okText: '确定' });

/** The lists behind the benefits of a PLUS member. */
export const benefitsPart: StorePart = {
  reducers: { distributionOrders, referrerInfo, plusBean, couponInfo, orders, order },
  listeners: [
    requestWorkers(DistributionOrderAction, 'DistributionOrder', {
      call: benefitRecords('group_info'),
      done: toPage,
    }),
    requestWorkers(ReferrerInfoAction, 'ReferrerInfo', {
      call: benefitRecords('referrer_info'),
      pageSize: PAGE_SIZE,
    }),
    requestWorkers(PlusBeanAction, 'PlusBean', {
      call: benefitRecords('bean_info'),
      pageSize: PAGE_SIZE,
    }),
    requestWorkers(CouponInfoAction, 'Coupons', { call: loadCoupons, done: toPage }),
    requestWorkers(OrderAction, 'Orders', {
      call: benefitRecords('buy_info'),
      pageSize: PAGE_SIZE,
      failed: tellFailure,
    }),
    requestWorker(GuideStoreActions.OrderAction, 'loadOrder', {
      call: findOrder,
      failed: tellFailure,
    }),
  ],
};
