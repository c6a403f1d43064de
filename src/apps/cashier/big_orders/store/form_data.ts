import { put, select } from 'redux-saga/effects';
import { QuentaApiPath } from '#shell/common/api_paths.ts';
import { ERROR_WITHOUT_MESSAGE } from '#shell/failure_text.ts';
import { allowEmpty, record, required, rows, text } from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { useLoaded, useSlice } from '#store/hooks.ts';
import type { SagaSteps } from '#store/listener.ts';
import { loadsRecord } from '#store/loads.ts';
import { CouponAction, ProductAction } from './actions';
import { type PayState, pay } from './pay';
import { productByCodePart } from './product_by_code';
import { type InstalmentProduct, instalmentProduct, memberCoupon } from './records';

const queryProducts = endpoint(
  null,
  'GET /api/velora/customer_retain/instalment_products.json',
).answers(allowEmpty(rows(instalmentProduct), []));

/**
 * Loads the products that can be sold. A product without a price is left out. If a product has no `stages`, the whole
 * load fails.
 */
const findProducts = async (query: object) =>
  (await queryProducts(query)).flatMap((product): InstalmentProduct[] => {
    const { price, stages } = product;
    if (!stages) throw ERROR_WITHOUT_MESSAGE;
    if (price === undefined) return [];
    return [{ ...product, price, stages: stages.sort((one, other) => other - one) }];
  });

/** The products of the form. Each load selects the first product. */
export const products = loadsRecord('Products', findProducts, {
  empty: [],
  hasEffects: true,
  *onSuccess([first]): SagaSteps {
    if (first) yield put(ProductAction.selectProduct(first));
  },
});

const queryCoupons = endpoint<{ phone: string; product_code: string }>(
  QuentaApiPath,
  'GET /global/coupons/find_by_phone.json',
  { query: ['phone', 'product_code'] },
).answers(allowEmpty(rows(memberCoupon), []));
const noCoupon = memberCoupon.read({ name: '不使用券' })!;

/** Loads the buyer's coupons for the product. If there are any, the entry for no coupon comes first. */
async function findCoupons(query: { phone: string; product_code: string }) {
  const buyerCoupons = await queryCoupons(query);
  return buyerCoupons.length ? [noCoupon, ...buyerCoupons] : [];
}

/**
 * The choices of coupons. After a load the buyer's first coupon is selected, or an empty one if the buyer has none. A
 * choice that staff have already made stays.
 */
export const coupons = loadsRecord('Coupons', findCoupons, {
  empty: [],
  *onSuccess([_noCoupon, firstCoupon], { phone, product_code }): SagaSteps {
    const { member, product, coupon }: PayState = yield select(({ pay }) => pay);
    const isSameOrder = member.member_mobile === phone && product?.product_code === product_code;
    if (isSameOrder && !coupon) yield put(CouponAction.selectCoupon(firstCoupon ?? {}));
  },
});

/** Loads the buyer's coupons as soon as the mobile number is complete. */
export function useCoupons() {
  const { member, product } = useSlice({ pay });
  const { member_mobile: phone } = member;
  return useLoaded(
    coupons,
    phone.length === 11 && product && { phone, product_code: product.product_code },
  );
}

const makeQRCode = endpoint<{ orgCode: string }>(
  null,
  'POST /api/pb/api/weapp/qrcodes/generate.json',
  {
    body: ({ orgCode }) => ({
      weapp_params: { state: 'ticket' },
      org_code: orgCode,
      path: 'pages/card-bag/index',
    }),
  },
).answers(record({ content_id: required(text) }));

/** The QR code that opens the WeChat mini program where members see their rewards. */
export const weappQRCode = loadsRecord('WeappQRCode', makeQRCode, { hasEffects: true });

export const formDataPart: StorePart = {
  parts: [products, coupons, weappQRCode, productByCodePart],
};
