/*
 * Tests the benefit lists in a browser against a simulated back-end. The screen tests draw one
 * scene through `open`, with a member's record as its parameter, and check the requests or the
 * text on the page. `openGroupOrder` goes one step further, from a group purchase to its order.
 * The last two tests draw nothing: one compares answers of the back-end with each other, the other
 * dispatches actions to a store.
 */
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { drawMiniApp } from '#frame/testing.tsx';
import { type Area, type Handler, refuse } from '#host/backend/area.ts';
import { plusCards } from '#host/backend/plus.ts';
import { expectText, playHost, press, waitForLateAnswer } from '#host/testing.tsx';
import type { Scene } from '#shell/router/router.ts';
import { createMiniAppStore } from '#store/create_store.ts';
import { type BenefitListProps, unsubscribeRecord } from '../records';
import { benefitsPart, CouponDetailAction, plusProduct } from './benefits';
import { couponListScene } from './CouponListScreen';
import { distributionDetailScene } from './DistributionDetailScreen';
import { plusBeanListScene } from './PlusBeanListScreen';
import { plusOrderListScene } from './PlusOrderListScreen';
import { referrerInfoScene } from './ReferrerInfoScreen';
import { voucherListScene } from './VoucherListScreen';

/**
 * The host is set up before the app is drawn, so that the first request of the screen already
 * meets the given `answers`.
 */
function open(list: Scene<BenefitListProps>, params: BenefitListProps['params'], answers?: Area) {
  const host = playHost({ answers });
  drawMiniApp(createMiniAppStore(benefitsPart), [{ ...list, props: { params } }]);
  return host;
}

/**
 * Cuts off the query, so that paging doesn't matter to the tests: `/a/7.json?page[index]=1`
 * becomes `/a/7.json`.
 */
const requestedPaths = ({ requests }: ReturnType<typeof playHost>) =>
  requests.map(({ path }) => path.split('?')[0]);

// Coupons and vouchers both expect `coupon_info`, because one request brings both and
// `findCouponsOfType` separates them afterwards.
test.each([
  [distributionDetailScene, 'group_info'],
  [referrerInfoScene, 'referrer_info'],
  [plusBeanListScene, 'bean_info'],
  [couponListScene, 'coupon_info'],
  [voucherListScene, 'coupon_info'],
  [plusOrderListScene, 'buy_info'],
] as const)('$key requests the benefits of a cancelled membership', async (list, benefit) => {
  // Only an id is given, yet the path must contain `member_unsubscribe`. This relies on `read`
  // adding the key `coupon_info`, by which `isCancelled` tells the records apart.
  const host = open(list, { member: unsubscribeRecord.read({ id: 80900 })! });
  await expect
    .poll(() => requestedPaths(host))
    .toEqual([`/plus_member/member_unsubscribe/${benefit}/80900.json`]);
});

test('the orders of a current membership are not requested as those of a cancelled one', async () => {
  // Both kinds of memberships have `buy_info`, so it doesn't tell them apart.
  const host = open(plusOrderListScene, { member: { id: 7, buy_info: { buy_amount: 1 } } });
  await expect
    .poll(() => requestedPaths(host))
    .toEqual(['/plus_member/member_info/buy_info/7.json']);
});

// The first request, for the used coupons, stays open until the second tab has shown its rows.
// Only then is it answered, so the answers arrive in the reverse order of the requests.
test('a late answer for the used coupons does not replace those that were taken back', async () => {
  // Makes six records, two types in three states each. Both requests get the same six, since the
  // choice is made after loading: for the second tab only `优惠券 init` may remain.
  const items = ['优惠券', '兑换券'].flatMap((coupon_type) =>
    ['used', 'init', 'expired'].map((state) => ({
      coupon_type,
      state,
      coupon_name: `${coupon_type} ${state}`,
      money: '10',
    })),
  );
  const lateAnswer = Promise.withResolvers<object>();
  // `shift` hands these out in the order of the requests: the open promise to the first tab, the
  // finished answer to the second.
  const answers = [lateAnswer.promise, { items }];
  open(
    couponListScene,
    { member: unsubscribeRecord.read({ id: 7, coupon_info: { used: 1, unused: 4 } })! },
    { 'GET /plus_member/:scope/coupon_info/:id.json': () => answers.shift() },
  );
  await page.getByRole('tab', { name: '已收回（4）' }).click();
  await expectText('优惠券 init');
  await expectText('￥10.00');
  lateAnswer.resolve({ items });
  // Without this wait the names could be checked before the late answer has arrived, and the test
  // would pass without proving anything.
  await waitForLateAnswer();
  const names = page.getByText(/^(优惠券|兑换券) /).elements();
  expect(names.map((name) => name.textContent)).toEqual(['优惠券 init']);
  await expect.element(page.getByText('使用时间')).not.toBeInTheDocument();
});

/** Opens the order of a group purchase, which the back-end answers with `answerOrder`. */
async function openGroupOrder(answerOrder: Handler) {
  open(
    distributionDetailScene,
    { member: { id: 7 } },
    {
      'GET /plus_member/:scope/group_info/:id.json': () => ({
        items: [{ id: 'a/b', member_no: '1' }],
      }),
      'GET /api/group_statistics/group_orders/:id.json': answerOrder,
    },
  );
  await press('订单信息');
}

test('an order that failed to load can be loaded again', async () => {
  // A flag decides instead of a list of answers, so each request fails until the test clears it,
  // however many are sent.
  let fails = true;
  await openGroupOrder(({ params }) => {
    if (fails) refuse(500, '服务器忙');
    // In place of a count of 0, the quantity is shown.
    const counts = { product_count: 0, quantity: 3 };
    return { data: { order_no: params.id, ...counts, order_items: [{ name: '米粉' }] } };
  });
  await expectText('加载失败');
  await press('确定');
  fails = false;
  await press('重新加载');
  // The order number is the id that the back-end read from the path, so the slash in `a/b` must
  // survive the way into the path and out again.
  await expectText('订单号: a/b');
  await expectText('共3件商品');
  await expectText('米粉');
});

test('an order without a number shows a dash', async () => {
  await openGroupOrder(() => ({ data: { order_items: [{ name: '米粉' }] } }));
  await expectText('米粉');
  await expectText('订单号: -');
});

test('the sample lists add up to the sums of the summary', async () => {
  const { backend } = playHost();
  const { db } = backend;
  // Asks for up to 99 rows, so that a sum doesn't cover just a short first page.
  const read = async (path: string) =>
    (await backend.request({ method: 'GET', path: `/plus_member/${path}?page[size]=99` }))
      .body as any;
  // Rounds to hundredths, because adding decimal fractions leaves a remainder: 0.1 + 0.2 gives
  // 0.30000000000000004, which becomes 0.3 here.
  const sum = (rows: any[], field: string) =>
    Math.round(rows.reduce((total, row) => total + row[field], 0) * 100) / 100;
  for (const { id } of plusCards(db).slice(0, 20)) {
    const member = await read(`member_info/${id}.json`);
    const list = async (benefit: string) => (await read(`member_info/${benefit}/${id}.json`)).items;
    const goods = await list('buy_info');
    const groups = await list('group_info');
    const beans = await list('bean_info');
    // Spent beans have negative amounts, so plain adding gives the beans that are left.
    expect(member).toMatchObject({
      plus_bean_unused_sum: sum(beans, 'amount'),
      buy_info: {
        buy_amount: sum(goods, 'product_count'),
        cheap_price_sum: sum(goods, 'cheap_price'),
      },
    });
    // The list holds the rewards of both fields, so only their sum can match it.
    expect(member.group_sum + member.plus_group_unused_sum).toBe(sum(groups, 'reward'));
  }
});

test('the slices that no screen uses can be loaded', async () => {
  const { requests } = playHost({
    answers: {
      'GET /plus_member/member_info/buy_info/:id.json': ({ query }) =>
        query['page[index]'] === '1' ? { items: [{ id: 1 }], total: 2 } : refuse(500, ''),
    },
  });
  const store = createMiniAppStore(benefitsPart);
  const detail = () => store.getState().couponDetail;
  expect(detail()).toMatchObject({ result: [], loaded: false });
  // `benefitsPart` has no listener for these actions, so the test plays the request itself: start,
  // failure, then success. The failure ends `loading` but leaves `loaded` false, and the success
  // clears the error.
  store.dispatch(CouponDetailAction.loadCouponDetail());
  store.dispatch(CouponDetailAction.loadCouponDetailFail('已作废'));
  expect(detail()).toMatchObject({ loading: false, loaded: false, error: '已作废' });
  store.dispatch(CouponDetailAction.loadCouponDetailDone([{ id: 1 }]));
  expect(detail()).toMatchObject({ loaded: true, error: null, result: [{ id: 1 }] });

  const list = () => store.getState().plusProduct;
  store.dispatch(plusProduct.load({ memberId: 7 }));
  await expect.poll(() => list().records).toMatchObject([{ id: 1 }]);
  // The first answer has one row of a `total` of 2, so a second page is due. That page is refused,
  // and the error must show in the list.
  store.dispatch(plusProduct.actions.loadMorePlusProduct({ memberId: 7 }, 2));
  await expect.poll(() => list().error).toBe('请截屏反馈岚拓工作人员');
  // Neither call gives a page size, and both requests carry 20. Decoding the paths lets the
  // brackets be compared as plain text.
  expect(requests.map(({ path }) => decodeURIComponent(path))).toEqual(
    [1, 2].map(
      (index) => `/plus_member/member_info/buy_info/7.json?page[index]=${index}&page[size]=20`,
    ),
  );
});
