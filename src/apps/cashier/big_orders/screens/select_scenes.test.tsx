/*
 * Checks in a browser that both select scenes list their entries with formatted prices, and that
 * `required` removes the entry without a code. Each case runs with a fresh store and a host that
 * answers from the fixtures.
 */
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { drawMiniApp } from '#frame/testing.tsx';
import type { Area } from '#host/backend/area.ts';
import { expectText, playHost } from '#host/testing.tsx';
import { createMiniAppStore } from '#store/create_store.ts';
import { PayAction } from '../store/actions';
import { formDataPart, products } from '../store/form_data';
import { pay } from '../store/pay';
import { couponSelectScene, productSelectScene } from './select_scenes';

/**
 * The price is in fen, so 321600 must appear as ￥3,216.00. The coupon's value below is in yuan, so
 * 30 appears as ￥30.00.
 */
const product = { product_name: '奶粉', product_code: 'HD1', price: 321600, stages: ['3', '12'] };
const coupon = {
  name: '老客券',
  code: 'A',
  coupon_definition: { discount: { content_value: 30 }, desc: '' },
};
/**
 * The second product has an empty code. The coupon answer has no such entry, so "不使用券" has to come
 * from the app itself.
 */
const answers: Area = {
  'GET /api/velora/customer_retain/instalment_products.json': () => [
    product,
    { ...product, product_name: '尿裤', product_code: '' },
  ],
  'GET /api/quenta/global/coupons/find_by_phone.json': () => [coupon],
};

test.each([
  [productSelectScene, false, '奶粉', '￥3,216.00', '尿裤'],
  [productSelectScene, true, '奶粉', '￥3,216.00', '尿裤'],
  [couponSelectScene, false, '老客券', '￥30.00', '不使用券'],
  [couponSelectScene, true, '老客券', '￥30.00', '不使用券'],
])(
  '$key leaves out the entry without a code only if `required` is set',
  async (scene, required, name, price, entryWithoutCode) => {
    playHost({ answers });
    const store = createMiniAppStore({ reducers: { pay }, parts: [formDataPart] });
    // The product scene only reads its slice, so the test loads it. Coupons are looked up by
    // phone, hence the member's number below.
    store.dispatch(products.load({}));
    store.dispatch(PayAction.changeMemberInfo({ member_mobile: '13800000001' }));
    drawMiniApp(store, [{ ...scene, props: { params: { required } } }]);
    await expectText(name);
    await expect.element(page.getByText(price).first()).toBeVisible();
    // `elements()` doesn't wait. The awaited checks above make sure that the list is drawn, or a
    // count of 0 would prove nothing.
    expect(page.getByText(entryWithoutCode).elements()).toHaveLength(required ? 0 : 1);
  },
);
