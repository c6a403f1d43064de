/*
 * Checks what screens show through `useLoaded` while their data is loaded, reloaded, replaced by
 * another screen's query or left to grow old. Scenes are drawn in a real store and router, and
 * most queries wait in `requests` until the test answers or fails them by index, which lets it
 * choose the order of the answers. Several screens often share one slice of the store, so the
 * tests tell apart what a screen remembers for itself from what the slice holds now. The clock
 * moves only when a test moves it.
 */
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { SimplePagedList } from '#components/list/SimplePagedList.tsx';
import { draw } from '#components/testing.tsx';
import { Text } from '#components/text/Text.tsx';
import { SceneRouter } from '#frame/SceneRouter.tsx';
import { clearList, leavePhoneForHours, moveClockByMinutes } from '#host/testing.tsx';
import type { Paging } from '#shell/common/page.ts';
import { useFormScene, useSceneReturn } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import { SceneStack } from '#shell/router/scene_stack.ts';
import { actionGroup, noFields } from './actions';
import { createMiniAppStore, type MiniAppStore } from './create_store';
import { useLoaded } from './hooks';
import { listener } from './listener';
import { loadsList, loadsRecord } from './loads';
import { trackProgress } from './slices';

/**
 * There is deliberately no `refreshSales` or `loadMoreSales` here: the `refresh` of a screen has
 * to manage with `loadSales` alone.
 */
const Sales = actionGroup({
  loadSales: (shop: string) => ({ shop }),
  loadSalesDone: (result: number) => ({ result }),
  loadSalesFail: (error: string) => ({ error }),
  closeDay: noFields,
  closeDayDone: noFields,
});
/**
 * In the order of the calls, so `requests[1]` is the second one sent, whichever is answered first.
 */
let requests: { shop: string; answer: (sales: number) => void; fail: () => void }[];
/**
 * The promise stays open until the test settles it. A failure rejects with a plain object, whose
 * `message` the screens show as `error`.
 */
const querySales = ({ shop }: { shop: string }) =>
  new Promise<number>((answer, fail) =>
    requests.push({ shop, answer, fail: () => fail({ message: '网络不给力' }) }),
  );
const sales = loadsRecord(
  Sales,
  'Sales',
  querySales,
  trackProgress({ CLOSE_DAY: ['closing', 'closed', 'closeError'] }),
);

// In the morning, so that a test that leaves the phone for hours doesn't reach the next day.
beforeEach(() => void vi.useFakeTimers({ toFake: ['Date'], now: new Date(2026, 4, 1, 8) }));
// Only `Date` is faked, so timeouts and the polling of `expect.poll` go on in real time.
afterEach(() => void vi.useRealTimers());

/**
 * Each call adds another tree to the page, and trees given the same store share its data. Tests
 * with two screens side by side rely on this.
 */
const show = (store: MiniAppStore, router: SceneStack) =>
  draw(
    <SafeAreaProvider>
      <Provider store={store}>
        <SceneRouter stack={router} />
      </Provider>
    </SafeAreaProvider>,
  );

/** Prepares a scene with the sales of one shop. The test answers the `requests` of the scene. */
function prepareShopScene() {
  // The indices that the tests use start at 0 only because the list is replaced here.
  requests = [];
  const store = createMiniAppStore(sales);
  const shopScene = scene({
    key: 'shop',
    screen: function Shop({ shop }: { shop: string }) {
      const { loading, loaded, error, result, closing, refresh } = useLoaded(sales, shop);
      // Joins all states into one text, so that one comparison covers them: a result of 10 with a
      // failed reload reads "东店：10网络不给力". `filter(Boolean)` would also drop a result of 0, so the
      // answers in the tests are other numbers.
      const texts = [loading && '加载中', loaded && result, error, closing && '，结账中'];
      return <Text onPress={refresh}>{`${shop}：${texts.filter(Boolean).join('')}`}</Text>;
    },
  });
  // Every call makes a router of its own but keeps the store, so two calls give two independent
  // screens on the same data.
  const open = (shop: string) => {
    const router = new SceneStack([{ ...shopScene, props: { shop } }]);
    show(store, router);
    return router;
  };
  return { store, shopScene, open };
}
/**
 * `exact` matters: otherwise "东店：10" would also be found in "东店：10网络不给力", and a leftover error
 * would go unnoticed.
 */
const expectText = (text: string) =>
  expect.element(page.getByText(text, { exact: true })).toBeVisible();

test('a refresh loads the data again if this mini app has no listener for `refreshSales`', async () => {
  // This listener belongs to another mini app, so it isn't in the store below.
  const { refreshSales } = actionGroup({ refreshSales: () => ({}) });
  listener(refreshSales, function* () {});
  const { open } = prepareShopScene();
  open('东店');
  await expect.poll(() => requests.length).toBe(1);
  requests[0]!.answer(10);
  await expectText('东店：10');
  await page.getByText('东店：10').click();
  // Had the press sent the foreign `refreshSales`, nothing in this store would have answered it
  // and the count would stay at 1.
  await expect.poll(() => requests.length).toBe(2);
});

test('without a query nothing is loaded, not even by a refresh', async () => {
  const { store } = prepareShopScene();
  const screen = () => <Text onPress={useLoaded(sales, null).refresh}>请选择门店</Text>;
  show(store, new SceneStack([scene({ key: 'sales', screen })]));
  // The press calls `refresh`, which has to do nothing while the query is null.
  await page.getByText('请选择门店').click();
  expect(requests).toHaveLength(0);
});

test('figures are shown only for the shop that they belong to', async () => {
  const { open, shopScene } = prepareShopScene();
  const router = open('东店');
  await expectText('东店：加载中');
  router.refresh({ shop: '西店' });
  await expect.poll(() => requests.length).toBe(2);
  // Answered in reverse: the 10 for 东店 arrives last, and must not replace the 20 of the shop now
  // shown.
  requests[1]!.answer(20);
  requests[0]!.answer(10);
  await expectText('西店：20');

  router.open(shopScene, { shop: '南店' });
  await expectText('南店：加载中');
  requests[2]!.answer(30);
  await expectText('南店：30');
  // The slice now holds the 30 of 南店, so the 20 that shows at once is what the first screen
  // remembered. It is then loaded again, as the fourth request.
  router.back();
  await expectText('西店：20');
  await expect.poll(() => requests[3]?.shop).toBe('西店');
  requests[3]!.answer(21);
  await expectText('西店：21');
});

test('figures stay while they are loaded again, also after a failure', async () => {
  const { open, store } = prepareShopScene();
  open('东店');
  await expect.poll(() => requests.length).toBe(1);
  requests[0]!.answer(10);
  await expectText('东店：10');
  store.dispatch(Sales.loadSales('东店'));
  // The second request is still open here, so the 10 is the earlier figure and no "加载中" replaces
  // it.
  await expectText('东店：10');
  requests[1]!.fail();
  await expectText('东店：10网络不给力');
});

test('a screen that shows its earlier figures again shows the current progress of a save', async () => {
  const { open, store, shopScene } = prepareShopScene();
  const router = open('东店');
  await expect.poll(() => requests.length).toBe(1);
  requests[0]!.answer(10);
  await expectText('东店：10');
  store.dispatch(Sales.closeDay());
  store.dispatch(Sales.loadSales('东店'));
  requests[1]!.fail();
  // The failed reload and the running save show together: `error` and `closing` are separate
  // fields, and neither clears the other.
  await expectText('东店：10网络不给力，结账中');
  store.dispatch(Sales.closeDayDone());
  await expectText('东店：10网络不给力');

  router.open(shopScene, { shop: '西店' });
  await expect.poll(() => requests.length).toBe(3);
  store.dispatch(Sales.closeDay());
  await expectText('西店：加载中，结账中');
  requests[2]!.answer(20);
  await expectText('西店：20，结账中');
  // The slice was last filled with the 20 of 西店. The screen below has to combine its own earlier
  // 10 with the `closing` of the slice, which changed while it was covered.
  router.back();
  await expect.poll(() => requests.length).toBe(4);
  requests[3]!.fail();
  await expectText('东店：10网络不给力，结账中');
});

test('a list is loaded again with all pages that were read, after another scene has searched it', async () => {
  // Every page is full and the total is 99, so there is always a next page in this test. Page 2
  // with a limit of 20 gives the ids 20 to 39.
  const staffs = loadsList('Staffs', async ({ page, limit }: { word: string } & Paging) => ({
    records: Array.from({ length: limit }, (_, index) => ({ id: (page - 1) * limit + index })),
    total: 99,
  }));
  const listScene = scene({
    key: 'staffs',
    screen: function Staffs({ word }: { word: string }) {
      const { records, loadMore } = useLoaded(staffs, { word });
      return <Text onPress={loadMore}>{`${word}：${records.length}`}</Text>;
    },
  });
  const router = new SceneStack([{ ...listScene, props: { word: '全部' } }]);
  const store = createMiniAppStore(staffs);
  show(store, router);
  await expectText('全部：20');
  await page.getByText('全部：20').click();
  await expectText('全部：40');
  router.open(listScene, { word: '王' });
  await expectText('王：20');
  router.back();
  // The search for 王 read one page into the same slice. After the return it has to count two pages
  // again, with their 2 × 20 = 40 rows.
  await expect.poll(() => store.getState().staffs).toMatchObject({ loaded: true, page: 2 });
  await expectText('全部：40');
});

test('a retry after a lost connection loads all pages that were read', async () => {
  const limits: number[] = [];
  let isDown = false;
  const staffs = loadsList(
    'Staffs',
    async ({ page, limit }: { word: string } & Paging) => {
      // Thrown before `limits` is written, so the list holds only requests that were answered.
      if (isDown) throw { message: '网络不给力' };
      limits.push(limit);
      const records = Array.from({ length: limit }, (_, index) => ({
        id: (page - 1) * limit + index,
      }));
      // Five rows exist, with the ids 0 to 4. In pages of two they take three requests, and a
      // limit of 6 gets them all at once.
      return { records: records.filter(({ id }) => id < 5), total: 5 };
    },
    { pageSize: 2 },
  );
  const listScene = scene({
    key: 'staffs',
    screen: ({ word }: { word: string }) => (
      <SimplePagedList
        store={useLoaded(staffs, { word })}
        itemView={({ item }) => <Text>{`${word}${item.id}`}</Text>}
      />
    ),
  });
  const router = new SceneStack([{ ...listScene, props: { word: '全部' } }]);
  show(createMiniAppStore(staffs), router);
  // Row 4 is alone on the third page, so seeing it proves that the list has read all pages,
  // without a press from the test.
  await expectText('全部4');
  router.open(listScene, { word: '王' });
  await expectText('王4');
  isDown = true;
  router.back();
  const retry = page.getByText('加载失败，点击重新加载');
  await retry.click();
  // The connection is still down, so this retry fails too. The number of pages to load has to
  // survive a second failure.
  await expect.element(retry).toBeVisible();
  isDown = false;
  // Forgets the requests of the two visits, so that only those of the successful retry are
  // compared below.
  clearList(limits);
  await retry.click();
  await expect.element(retry).not.toBeInTheDocument();
  await expectText('全部4');
  // One request for three pages of two rows.
  expect(limits).toEqual([6]);
});

test('a screen does not start with figures that were loaded before it opened', async () => {
  const { open, store } = prepareShopScene();
  store.dispatch(Sales.loadSales('东店'));
  requests[0]!.answer(10);
  // Makes sure that the 10 is in the store before the screen opens; otherwise "加载中" would prove
  // nothing.
  await expect.poll(() => store.getState().sales.loaded).toBe(true);
  open('东店');
  await expectText('东店：加载中');
});

test('figures that stay `loaded` show at once on another screen, for the same query and day only', async () => {
  requests = [];
  // With `keepOnLoad` a new screen may start with what the slice holds, unlike the `sales` of the
  // other tests.
  const kept = loadsRecord('Kept', querySales, { keepOnLoad: true });
  const store = createMiniAppStore(kept);
  const open = (shop: string) => {
    const screen = () => {
      const { loading, refreshing, loaded, error, result } = useLoaded(kept, { shop });
      const texts = [loading && '加载中', loaded && result, refreshing && '，刷新中', error];
      return <Text>{`${shop}：${texts.filter(Boolean).join('')}`}</Text>;
    };
    const router = new SceneStack([scene({ key: 'kept', screen })]);
    return show(store, router);
  };
  open('东店');
  await expect.poll(() => requests.length).toBe(1);
  requests[0]!.answer(10);
  await expectText('东店：10');
  open('东店');
  // Both screens read the same slice, so the older one also shows that it is refreshing.
  await expect.poll(() => page.getByText('东店：10，刷新中').elements()).toHaveLength(2);
  requests[1]!.fail();
  await expect.poll(() => page.getByText('东店：10网络不给力').elements()).toHaveLength(2);
  open('西店');
  await expectText('西店：加载中');
  requests[2]!.answer(20);
  await expectText('西店：20');
  // A full day, so the hour is the same and only the date differs. That is enough to make the 20
  // of 西店 outdated, on the screen already open too.
  moveClockByMinutes(24 * 60);
  open('西店');
  // A locator searches anew at each use, so the same one serves again after the night below.
  const loading = page.getByText('西店：加载中');
  await expect.poll(() => loading.elements()).toHaveLength(2);
  requests[3]!.answer(21);
  await expect.poll(() => page.getByText('西店：21').elements()).toHaveLength(2);
  // On the next morning, screens that stayed open don't show them either.
  leavePhoneForHours(24);
  await expect.poll(() => loading.elements()).toHaveLength(2);
});

test('other data stays overnight while it is loaded again, as it may fill a form', async () => {
  const { open } = prepareShopScene();
  open('东店');
  await expect.poll(() => requests.length).toBe(1);
  requests[0]!.answer(10);
  await expectText('东店：10');
  leavePhoneForHours(24);
  await expect.poll(() => requests.length).toBe(2);
  // The second request is unanswered, so this is yesterday's 10. With `keepOnLoad`, as in the test
  // above, it would have given way to "加载中".
  await expectText('东店：10');
});

test('after a long absence one request reloads the figures of two screens, which stay meanwhile', async () => {
  const { store, open } = prepareShopScene();
  open('东店');
  open('东店');
  await expect.poll(() => requests.length).toBe(2);
  // Only the newer request is answered; the first stays open to the end, and both screens still
  // get the 10.
  requests[1]!.answer(10);
  await expect.poll(() => store.getState().sales.loaded).toBe(true);
  // Six minutes are too short an absence for a reload, an hour is long enough.
  leavePhoneForHours(0.1);
  expect(requests).toHaveLength(2);
  leavePhoneForHours(1);
  expect(requests).toHaveLength(3);
  const both = page.getByText('东店：10', { exact: true });
  await expect.poll(() => both.elements()).toHaveLength(2);
  requests[2]!.fail();
  await expect.poll(() => page.getByText('东店：10网络不给力').elements()).toHaveLength(2);
  // The failure before must not keep the next absence from loading again.
  leavePhoneForHours(1);
  requests[3]!.answer(11);
  await expect.poll(() => page.getByText('东店：11', { exact: true }).elements()).toHaveLength(2);
  // Two for the openings and one for each of the two long absences.
  expect(requests).toHaveLength(4);
});

// The number is the expected total, with the first load included: 2 means one reload on return, 1
// means none.
test.each<[string, number, { reloadsItself?: boolean; isForm?: boolean; hasEffects?: boolean }]>([
  ['data that the screen reloads itself', 2, { reloadsItself: true }],
  ['the data of a form', 1, { isForm: true }],
  ['data whose load also changes something else', 1, { hasEffects: true }],
])(
  'after a long time under another scene, %s was loaded %i times in total',
  async (_, count, { reloadsItself, isForm = false, hasEffects }) => {
    const { store } = prepareShopScene();
    const router = new SceneStack([
      scene({
        key: 'sales',
        screen: function Figures() {
          // The copy adds `hasEffects` for this screen alone and still uses the slice that the
          // store was made with.
          const { result, reload } = useLoaded({ ...sales, hasEffects }, '东店');
          useSceneReturn(() => reloadsItself && reload());
          useFormScene(isForm);
          return <Text>{`东店：${result}`}</Text>;
        },
      }),
    ]);
    show(store, router);
    await expect.poll(() => requests.length).toBe(1);
    requests[0]!.answer(10);
    await expectText('东店：10');
    router.open(scene({ key: 'other', screen: () => <Text>说明</Text> }));
    await expectText('说明');
    leavePhoneForHours(1);
    // An hour passes while the scene is covered, and a covered scene doesn't load.
    expect(requests).toHaveLength(1);
    router.back();
    await expectText('东店：10');
    // Waits until the other scene has gone, so that a reload started by the return is counted. In
    // the first row a total of 3 would mean that the screen's own reload was doubled.
    await expect.poll(() => page.getByText('说明').elements()).toEqual([]);
    expect(requests).toHaveLength(count);
  },
);
