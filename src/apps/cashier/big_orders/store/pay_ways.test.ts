import { expect, test } from 'vitest';
import { byBuyersCode, collectionOf } from './pay_ways';

const order = {
  product: {
    ...{ product_code: 'HD1', product_name: '奶粉', description: '' },
    price: 321600,
    stages: [12],
  },
  stage: 12,
  member: { member_mobile: '13800000001', member_name: '陈雨欣' },
  coupon: null,
  orderTotal: null,
  formerTotal: null,
};

test.each(['instalmentPay', 'uniPay'] as const)(
  'another code of the buyer is charged as a WeChat payment, also after %s',
  (scene) => {
    const collection = collectionOf(scene, order, { id: 1, code: 'S001', name: '' }, 'hebei001');
    expect(byBuyersCode(collection)).toMatchObject({
      scene: 'wechatPay',
      amount: 321600,
      order: { payment_type: 'wechat_pay', stage: 0, product_code: 'HD1' },
    });
  },
);
