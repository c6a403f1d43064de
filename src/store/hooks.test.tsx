import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { draw } from '#components/testing.tsx';
import { Text } from '#components/text/Text.tsx';
import { SceneRouter } from '#frame/SceneRouter.tsx';
import { SceneStack, scene } from '#shell/router/router.ts';
import { actionGroup, none } from './actions';
import { createMiniAppStore } from './create_store';
import { useLoaded } from './hooks';
import { loadsRecord } from './loads';
import { listener } from './requests';
import { attempts } from './slices';

const Sales = actionGroup({
  loadSales: (shop: string) => ({ shop }),
  loadSalesDone: (result: number) => ({ result }),
  loadSalesFail: (error: string) => ({ error }),
  closeDay: none,
  closeDayDone: none,
});
let asked: { shop: string; answer: (sales: number) => void; fail: () => void }[];
const sales = loadsRecord(
  Sales,
  'Sales',
  ({ shop }) =>
    new Promise<number>((answer, fail) =>
      asked.push({ shop, answer, fail: () => fail({ message: '网络不给力' }) }),
    ),
  attempts({ CLOSE_DAY: ['closing', 'closed', 'closeError'] }),
);

/** Screens that show one shop's sales each; the test answers their requests. */
function shops() {
  asked = [];
  const store = createMiniAppStore(sales);
  const shopScene = scene({
    key: 'shop',
    screen: function Shop({ shop }: { shop: string }) {
      const { loading, loaded, error, result, closing, refresh } = useLoaded(sales, shop);
      return (
        <Text
          onPress={refresh}
        >{`${shop}：${loaded ? result : loading ? '加载中' : ''}${error ?? ''}${closing ? '，结账中' : ''}`}</Text>
      );
    },
  });
  const open = (shop: string) => {
    const router = new SceneStack([{ ...shopScene, props: { shop } }]);
    draw(
      <SafeAreaProvider>
        <Provider store={store}>
          <SceneRouter stack={router} />
        </Provider>
      </SafeAreaProvider>,
    );
    return router;
  };
  return { store, shopScene, open };
}
const seen = (text: string) => expect.element(page.getByText(text, { exact: true })).toBeVisible();

test('what another mini app calls the same is not asked of this one', async () => {
  const { refreshSales } = actionGroup({ refreshSales: () => ({}) });
  listener(refreshSales, function* () {});
  const { open } = shops();
  open('东店');
  await expect.poll(() => asked.length).toBe(1);
  asked[0]!.answer(10);
  await seen('东店：10');
  await page.getByText('东店：10').click();
  await expect.poll(() => asked.length).toBe(2);
});

test('figures stand only under the shop that they belong to', async () => {
  const { open, shopScene } = shops();
  const router = open('东店');
  await seen('东店：加载中');
  router.refresh({ shop: '西店' });
  await expect.poll(() => asked.length).toBe(2);
  asked[1]!.answer(20);
  asked[0]!.answer(10);
  await seen('西店：20');

  router.open(shopScene, { shop: '南店' });
  await seen('南店：加载中');
  asked[2]!.answer(30);
  await seen('南店：30');
  router.back();
  await seen('西店：20');
  await expect.poll(() => asked[3]?.shop).toBe('西店');
  asked[3]!.answer(21);
  await seen('西店：21');
});

test('what is read stays while it is asked for again, also when that fails', async () => {
  const { open, store } = shops();
  open('东店');
  await expect.poll(() => asked.length).toBe(1);
  asked[0]!.answer(10);
  await seen('东店：10');
  store.dispatch(Sales.loadSales('东店'));
  await seen('东店：10');
  asked[1]!.fail();
  await seen('东店：10网络不给力');
});

test('how something goes shows as it is now, beside figures that could not be loaded anew', async () => {
  const { open, store, shopScene } = shops();
  const router = open('东店');
  await expect.poll(() => asked.length).toBe(1);
  asked[0]!.answer(10);
  await seen('东店：10');
  store.dispatch(Sales.closeDay());
  store.dispatch(Sales.loadSales('东店'));
  asked[1]!.fail();
  await seen('东店：10网络不给力，结账中');
  store.dispatch(Sales.closeDayDone());
  await seen('东店：10网络不给力');

  router.open(shopScene, { shop: '西店' });
  await expect.poll(() => asked.length).toBe(3);
  store.dispatch(Sales.closeDay());
  await seen('西店：加载中，结账中');
  asked[2]!.answer(20);
  await seen('西店：20，结账中');
  router.back();
  await expect.poll(() => asked.length).toBe(4);
  asked[3]!.fail();
  await seen('东店：10网络不给力，结账中');
});

test('a screen that opens again does not begin with the figures of the last time', async () => {
  const { open, store } = shops();
  store.dispatch(Sales.loadSales('东店'));
  asked[0]!.answer(10);
  await expect.poll(() => store.getState().sales.loaded).toBe(true);
  open('东店');
  await seen('东店：加载中');
});
