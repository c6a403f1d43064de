/*
 * Runs whole screens of the dashboards against a played host and checks what they show, request
 * and store. Nearly all tests go through `open`, which sets up the host's answers, creates a fresh
 * store with the shop data and draws a mini app with one scene; the last test draws a card alone.
 * The tests then act through roles and texts, or dispatch an action to change the store directly.
 * Since loading is asynchronous, a check that something is absent comes after a wait for something
 * that proves the screen has moved on.
 */
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { draw } from '#components/testing.tsx';
import { Text } from '#components/text/Text.tsx';
import { drawMiniApp } from '#frame/testing.tsx';
import { type Area, refuse } from '#host/backend/area.ts';
import { month } from '#host/backend/dates.ts';
import { expectText, playHost, press } from '#host/testing.tsx';
import type { Scene } from '#shell/router/router.ts';
import { createMiniAppStore } from '#store/create_store.ts';
import { shopDataPart } from '../shop_data/shop_data';
import { ShopDataActions } from '../shop_data/shop_data_actions';
import { FiguresCard } from './figures';
import { promotionScene } from './PromotionScreen';
import { districtDataScenes, shopDataScenes } from './scenes';

/** Opens a scene of a dashboard. `requestsTo` lists the requests whose path contains a text. */
function open(scene: Scene, answers?: Area) {
  // The answers have to be in place before the app is drawn, because screens may send requests as
  // soon as they open.
  const { requests } = playHost({ answers });
  const store = createMiniAppStore(shopDataPart);
  drawMiniApp(store, [scene]);
  // Filters the list anew at each call, so a test can poll it while requests arrive. The order is
  // kept: `[1]` is the second matching request and `at(-1)` the latest. Decoding lets a test write
  // the commas of a query as they are.
  const requestsTo = (path: string) =>
    requests.map((request) => decodeURIComponent(request.path)).filter((one) => one.includes(path));
  // With the store spread in, a test can take `dispatch` and `getState` from the same object.
  return { ...store, requestsTo };
}

const wait = (milliseconds: number) => new Promise((done) => setTimeout(done, milliseconds));

test('a late answer for one month is not shown under another month', async () => {
  open(districtDataScenes.shopEffort, {
    'GET /super_data/global/:month/shops_sales.json': async ({ params }) => {
      // The host answers for this month after 300 ms and for the last month at once, so an answer
      // requested first can arrive last.
      const isThisMonth = params.month === month();
      await wait(isThisMonth ? 300 : 0);
      return [{ shop_name: isThisMonth ? '本月店' : '上月店', total_sales: 5 }];
    },
  });
  await page.getByRole('tab', { name: '上月' }).click();
  await expectText('上月店');
  await page.getByRole('tab', { name: '本月' }).click();
  // The rows of the last month have to go even if the answer for this month is still on its way.
  await expect.element(page.getByText('上月店')).not.toBeInTheDocument();
  await page.getByRole('tab', { name: '上月' }).click();
  await expectText('上月店');
  // Longer than the 300 ms delay, so even an answer requested by the latest press on 本月 has
  // arrived. Without this wait the next check could pass just because the answer was still
  // missing.
  await wait(400);
  await expect.element(page.getByText('本月店')).not.toBeInTheDocument();
});

test('after a failure only the failed card is loaded again', async () => {
  // The answer reads this variable at each request, so changing it later lets the retry succeed
  // without a new host.
  let isDown = true;
  const { requestsTo } = open(districtDataScenes.shopEffort, {
    'GET /super_data/global/:month/shops_sales.json': () =>
      isDown ? refuse(500, '统计中') : [{ shop_name: '江南店', total_sales: 5 }],
  });
  await expectText(/^统计中/);
  // The day's button belongs to the figures from `daily_sales.json`, which don't fail here.
  // Waiting for it makes sure that they were loaded before the retry.
  const firstDay = page.getByRole('button', { name: /-01 / });
  await expect.element(firstDay).toBeInTheDocument();
  isDown = false;
  await press('重新加载');
  await expectText('江南店');
  // One request is the first load. A second one would mean that the retry also loaded the card
  // that had not failed.
  expect(requestsTo('daily_sales.json')).toHaveLength(1);
});

test('one press loads again both the settings and the sales after a failure', async () => {
  let isDown = true;
  // The outer call fixes the body, and the inner function looks at `isDown` when a request comes.
  // Both requests therefore fail and recover together.
  const answer = (body: object) => () => (isDown ? refuse(500, '统计中') : body);
  open(shopDataScenes.guiderPerformance, {
    'GET /velora_configs/find_org_config.json': answer({}),
    'GET /super_data/global/guides_sales.json': answer({
      items: [{ guider_name: '何嘉怡' }],
      total: 1,
    }),
  });
  await expectText(/^统计中/);
  isDown = false;
  await press('重新加载');
  await expectText('何嘉怡');
});

test('the shop whose stock is shown becomes the current shop of the dashboard', async () => {
  const { requestsTo, getState } = open(districtDataScenes.stockSale);
  // Returns a function, because `expect.poll` has to count the elements again at each attempt.
  const benchmarkCount = (whose: string) => () => page.getByText(`${whose}标杆`).elements().length;
  await expect.poll(benchmarkCount('行业')).toBe(4);
  // The pattern asks for at least two district codes at the end of the path: `district=1,2` fits,
  // `district=1` does not.
  expect(requestsTo('stock_sales')).toEqual([
    expect.stringMatching(/global.*district=\d+(,\d+)+$/),
  ]);
  await page.getByRole('tab', { name: '门店级' }).click();
  await expect.poll(benchmarkCount('企业')).toBe(4);
  // Index 1 is the second request, sent for the single shop after the tab changed.
  expect(requestsTo('stock_sales')[1]).toBe('/super_data/shops/S001/stock_sales.json');
  await press('退货率，查看清单');
  await expectText('门店级退货排名');
  await expect
    .poll(() => requestsTo('return_backs'))
    .toEqual([expect.stringContaining('/shops/S001/')]);
  // Checks the store as well, since the requests alone would not show that the choice holds for
  // the whole dashboard.
  expect(getState().scopes.currentShop.code).toBe('S001');
});

test('a missing stock figure does not move the others', async () => {
  open(shopDataScenes.stockSale, {
    'GET /super_data/shops/:shop/stock_sales.json': () => [null, { rate: 0.5, topn: [null] }],
  });
  // Goes from each benchmark label up to its parent, so that a rate is compared together with the
  // card in which it stands.
  const cards = () =>
    page
      .getByText(/标杆/)
      .elements()
      .map(({ parentElement }) => parentElement!.textContent);
  // The answer is a list by position. Its second entry, 0.5, has to stay in the second card as
  // 50.00%, while the null before it and the two absent entries after it give `-%`.
  await expect
    .poll(cards)
    .toEqual(['-%', '50.00%', '-%', '-%'].map((rate) => expect.stringContaining(rate)));
});

test('without categories the list is empty instead of loading forever', async () => {
  open(shopDataScenes.hotSales, {
    // A category without a code can't be queried.
    'GET /super_data/global/standard_categories.json': () => [{ id: 1 }],
  });
  // Waiting for the empty text first gives the next check its meaning, as the loading text could
  // also be absent before loading starts.
  await expectText('暂无数据');
  await expect.element(page.getByText('加载中')).not.toBeInTheDocument();
});

test('the list behind a stock figure starts with the first category', async () => {
  const { requestsTo, dispatch } = open(shopDataScenes.stockSale, {
    'GET /super_data/global/standard_categories.json': () => [
      { code: 'A01', name: '奶粉' },
      { code: 'A02', name: '纸尿裤' },
    ],
    'GET /super_data/shops/:shop/stock_sales.json': () => [
      null,
      { rate: 0.5, topn: [{ name: '纸尿裤', rate: 0.5 }] },
    ],
  });
  // The test requests the categories itself, before it opens the list that needs their codes.
  dispatch(ShopDataActions.CategoryAction.loadCategories());
  await expectText('50.00%');
  await press('热销品待补货，查看清单');
  // The only top entry is named 纸尿裤, like category A02, yet the single request has to be for A01,
  // the first category.
  await expect
    .poll(() => requestsTo('hot_replenishes'))
    .toEqual([expect.stringContaining('/A01/')]);
});

test("a list that a routine task opens shows the task's shop, and doesn't load the user's shops", async () => {
  // Copies the scene and its props and replaces only the `params`, so the shared scene object
  // stays unchanged for other tests.
  const { requestsTo } = open({
    ...shopDataScenes.hotReplenishes,
    props: {
      ...shopDataScenes.hotReplenishes.props,
      params: { shop: { code: 'S002', nickname: '文新店' } },
    },
  });
  await expect
    .poll(() => requestsTo('hot_replenishes'))
    .toEqual(['/super_data/shops/S002/A01/hot_replenishes.json?limit=50']);
  // Checked after the list was requested, because an empty result at the very start would prove
  // nothing.
  expect(requestsTo('/shops.json')).toEqual([]);
});

test('the choice of a guide ends when the shop changes', async () => {
  const { requestsTo, dispatch, getState } = open(shopDataScenes.memberManagement);
  // Takes the part after the question mark of the latest request, so each poll looks at the
  // current query.
  const query = () => requestsTo('customer_management').at(-1)!.split('?')[1];
  await expectText('所有导购');
  await press('下一个');
  await expect.poll(query).toMatch(/^guider_ids=\d+&/);
  await page.getByRole('tab', { name: '上月' }).click();
  // A change of the month keeps the guide; only a change of the shop ends the choice.
  await expect.poll(query).toMatch(/^guider_ids=\d+&/);
  // Skips the first shop and takes the second.
  const [, other] = getState().scopes.shops;
  dispatch(ShopDataActions.ScopeAction.setCurrentShop(other));
  await expectText('所有导购');
  // Compares the whole query, so a `guider_ids` left over from the former shop would fail the
  // test.
  await expect.poll(query).toBe(`shop_codes=${other.code}`);
  // The entry for all guides is the start of the list, so there is no step back from it.
  await expect.element(page.getByRole('button', { name: '上一个' })).toBeDisabled();
});

test('rewards have a plus, penalties a minus, and texts stay as they are', async () => {
  // 120 gives +120元, 0 gives 无, -50 keeps its minus and 待定 is shown unchanged. For the undefined
  // reward only its row is expected.
  const rewards = [120, 0, -50, '待定', undefined];
  open(shopDataScenes.appraisals, {
    'GET /super_data/global/guider_check_communication.json': () =>
      rewards.map((reward, index) => ({ user_no: `G${index}`, reward })),
  });
  // G4 is the number of the last of the five rows, so the list is drawn before the rewards are
  // looked for.
  await expectText('G4');
  for (const text of ['+120元', '无', '-50元', '待定']) await expectText(text);
});

test('activities that failed to load can be loaded again in their picker', async () => {
  let isDown = true;
  open(shopDataScenes.productSharingTaskAssessment, {
    'GET /api/group_buying/product_sharing_task_publishings': () =>
      isDown ? refuse(500, '统计中') : [{ id: 7, name: '海报打卡' }],
  });
  await expectText('打卡达标率');
  await page.getByRole('button', { name: '选择活动' }).click();
  isDown = false;
  await press('加载失败，点击重新加载');
  await page.getByRole('radio', { name: '海报打卡' }).click();
  // The button that was named 选择活动 now bears the name of the chosen activity.
  await expect.element(page.getByRole('button', { name: '海报打卡' })).toBeVisible();
});

test('the choice of an activity ends when the month changes', async () => {
  const { requestsTo, dispatch, getState } = open(shopDataScenes.productSharingTaskAssessment);
  // The question mark in the text limits the matches to requests that carry a query.
  const query = () => requestsTo('assessments?').at(-1);
  await expect.poll(query).toMatch(`month=${month(0, '-')}-01`);
  // Takes the second activity, which has to be loaded by now.
  const [, activity] = getState().productSharingTasks.records;
  dispatch(ShopDataActions.ProductSharingTasksAction.setCurrentTask(activity));
  await expect.poll(query).toMatch(`publishing_id=${activity.id}`);
  await page.getByRole('tab', { name: '上月' }).click();
  await expect.poll(query).toMatch(`month=${month(-1, '-')}-01`);
  // The poll before has already seen the request for the last month, so this looks at that query
  // and not at an older one.
  expect(query()).not.toMatch('publishing_id');
});

test('an unfolded table of a promotion stays unfolded when the tab changes', async () => {
  // The plan comes from the `params` of the scene, so they are filled in on a copy.
  const scene = { ...promotionScene, props: { ...promotionScene.props, params: { planId: 1 } } };
  open(scene, {
    'GET /promotion_bops/summary_plan_statistics.json': () => ({
      conclusions: null,
      shops_summary: [1, 2, 3, 4, 5].map((number) => ({ shop_name: `${number}号店` })),
    }),
    'GET /promotion_bops/activity_type_statistics.json': () => ({ activity_statistics: null }),
  });
  // Five shops are one more than the table shows while folded: the fourth is visible and the fifth
  // is not.
  await expectText('4号店');
  await expect.element(page.getByText('5号店')).not.toBeInTheDocument();
  await press('查看更多');
  await expectText('5号店');
  await page.getByRole('tab', { name: '单品活动' }).click();
  // The null statistics of the second tab give this text, which proves that the tab has changed
  // before the test goes back.
  await expectText('暂无数据');
  await page.getByRole('tab', { name: '整体' }).click();
  await expectText('5号店');
});

test.each([
  ['loadMore', 'the next page'],
  ['refresh', 'everything'],
])('after a failed %s the retry button of a card loads %s', async (failed, expected) => {
  // Each loader writes down its name, so the final comparison shows both which one ran and that it
  // ran once.
  const loads: string[] = [];
  const figures = {
    loading: false,
    loaded: true,
    refreshing: false,
    error: '网络异常',
    failed,
    reload: () => loads.push('everything'),
    loadMore: () => loads.push('the next page'),
  };
  draw(
    <FiguresCard figures={figures} title="导购销售业绩">
      <Text>林晓彤</Text>
    </FiguresCard>,
  );
  await page.getByRole('button', { name: '加载失败，点击重新加载' }).click();
  expect(loads).toEqual([expected]);
  // The content stays visible beside the error, because the figures were loaded before the request
  // failed.
  await expect.element(page.getByText('林晓彤')).toBeVisible();
});
