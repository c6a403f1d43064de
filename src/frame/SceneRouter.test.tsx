/*
 * Draws real scenes in a browser and checks what a user would see or press. All but the last test
 * draw with `drawScenes`, act on the router or the page, and then wait for text, because
 * navigation and layout settle later. The last test builds its own `SceneStack`, since it has to
 * supply the insets around `SceneRouter`. The id in an order's text shows which call opened it.
 */
import { useEffect, useState } from 'react';
import { Pressable, View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { expect, test, vi } from 'vitest';
import { type Locator, page } from 'vitest/browser';
import { Overlay } from '#components/overlay/Overlay.tsx';
import { draw, drawScenes } from '#components/testing.tsx';
import { Text } from '#components/text/Text.tsx';
import { pressBackKey } from '#host/browser/react_native.ts';
import { pauseBetweenPresses } from '#host/testing.tsx';
import { Theme } from '#shell/common/theme.ts';
import { useBackKey, useBlockScene, useRouter, useSceneBar } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import { SceneStack } from '#shell/router/scene_stack.ts';
import { BackHandler } from '#shell/services/device.ts';
import { SceneRouter } from './SceneRouter';

const Press = ({ name, onPress }: { name: string; onPress: () => void }) => (
  <Pressable accessibilityRole="button" onPress={onPress}>
    <Text>{name}</Text>
  </Pressable>
);
/**
 * `expect.element` retries until the text is visible, so this also serves to wait until a scene
 * has arrived.
 */
const expectText = (text: string) => expect.element(page.getByText(text)).toBeVisible();
const Order = ({ id }: { id: number }) => <Text>{`订单${id}`}</Text>;
const order = { key: 'order', title: '订单', screen: Order };

test('the first screen can set its title and open another scene while it mounts', async () => {
  const router = drawScenes([
    {
      key: 'home',
      screen: function Home() {
        const { open, refresh } = useRouter();
        // Effects of a screen run before those of the container around it, so these calls can come
        // before `onReady`, where `SceneRouter` calls `runEarlyCalls`. Their order counts: the
        // title has to land on home, not on the order opened next.
        useEffect(() => {
          refresh({ title: '陈国栋的账单' });
          open('order', { id: 7 });
        }, []);
        return null;
      },
    },
    order,
  ]);
  await expectText('订单7');
  router.back();
  await expectText('陈国栋的账单');
});

test('the caller can set the title of a scene, and its screen gets the title as a prop', async () => {
  const Titled = ({ title }: { title: string }) => <Text>{`页面：${title}`}</Text>;
  const router = drawScenes([{ key: 'home', title: '首页', screen: Titled }]);
  await expectText('页面：首页');
  // `SceneView` spreads the caller's props after the scene's own title, so this title replaces 首页.
  // The heading role finds the text in the bar, and the prefix 页面： finds the screen's copy.
  router.open('home', { title: '安朵商贸 铺货详情' });
  await expect.element(page.getByRole('heading', { name: '安朵商贸 铺货详情' })).toBeVisible();
  await expectText('页面：安朵商贸 铺货详情');
  router.refresh({ title: '已签收' });
  await expect.element(page.getByRole('heading', { name: '已签收' })).toBeVisible();
  await expectText('页面：已签收');
});

test('a short title is centred, and a long one ends before the buttons', async () => {
  // The navigator reserves 48 of these 96, so `BarTitle` adds 96 - 48 = 48 on both sides of the
  // title. The space at the left keeps a short title centred and shrinks to nothing for a long
  // one.
  const right = <View accessibilityLabel="按钮" style={{ width: 96, height: 40 }} />;
  const router = drawScenes([{ key: 'home', title: '首页', screen: () => null, right }]);
  const edges = async (place: Locator) => {
    await expect.element(place).toBeVisible();
    return place.element().getBoundingClientRect();
  };
  const title = page.getByRole('heading');
  const short = await edges(title);
  expect((short.left + short.right) / 2).toBeCloseTo(window.innerWidth / 2, 0);
  router.refresh({ title: '游泳馆预约-滨江龙湖天街旗舰店'.repeat(3) });
  const button = await edges(page.getByLabelText('按钮'));
  // Measures the title anew at each try, because the refreshed title may not be laid out yet.
  await expect.poll(async () => (await edges(title)).right).toBeCloseTo(button.left, 0);
});

test('a button in the bar uses the current state of the screen', async () => {
  const saved = vi.fn();
  drawScenes([
    {
      key: 'note',
      screen: function Note() {
        const [text, setText] = useState('');
        // Each drawing makes a new button whose `onPress` holds the current `text`. If the bar
        // kept the first one, 保存 would pass on the text from before 写 was pressed.
        useSceneBar({ right: <Press name="保存" onPress={() => saved(text)} /> });
        return <Press name="写" onPress={() => setText('补货')} />;
      },
    },
  ]);
  await page.getByRole('button', { name: '写' }).click();
  await page.getByRole('button', { name: '保存' }).click();
  expect(saved).toHaveBeenCalledWith('补货');
});

test('an unknown key is logged, and a scene outside the list can be opened', async () => {
  const logged = vi.spyOn(console, 'error').mockImplementation(() => {});
  const router = drawScenes([{ key: 'home', screen: () => <Text>首页</Text> }]);
  await expectText('首页');
  router.open('order', { id: 7 });
  await expect.poll(() => logged.mock.lastCall).toEqual([expect.stringContaining('order')]);
  await expectText('首页');
  // Hands over the scene itself, so it needs no entry in the list. The last call of this test sits
  // in a function that never runs, because only the type checker has to see it.
  router.open(scene(order), { id: 7 });
  await expectText('订单7');
  // @ts-expect-error the screen needs the order's id
  void (() => router.open(scene(order)));
});

test('the mini app opens with the scene marked as `initial`', async () => {
  drawScenes([
    { key: 'home', screen: () => <Text>首页</Text> },
    { ...order, initial: true, props: { id: 8 } },
  ]);
  // The marked scene is second in the list, so its place can't be the reason that it opens. The id
  // comes from the scene's own `props`, as no call to `open` supplies one.
  await expectText('订单8');
});

test('a screen handles the back key only while it is shown', async () => {
  const exitApp = vi.spyOn(BackHandler, 'exitApp').mockImplementation(() => {});
  const handleBackKey = vi.fn();
  const router = drawScenes([
    {
      key: 'home',
      screen: function Home() {
        useBackKey(handleBackKey);
        return <Text>首页</Text>;
      },
    },
    order,
  ]);
  await expectText('首页');
  // Until the screen is ready to handle the back key, each press calls `exitApp`.
  await expect
    .poll(() => {
      // Presses again at each try and stops at the first press that reaches the screen, so the
      // count is exactly 1 from here on.
      pressBackKey();
      return handleBackKey.mock.calls;
    })
    .toHaveLength(1);
  // Forgets the presses that came too early, so that the last check counts only those made after
  // this point.
  exitApp.mockClear();
  router.open('order', { id: 9 });
  await expectText('订单9');
  pressBackKey();
  await expectText('首页');
  expect(handleBackKey).toHaveBeenCalledOnce();
  expect(exitApp).not.toHaveBeenCalled();
});

test('an overlay is hidden and shown with its scene, and keeps its state', async () => {
  function Home() {
    const [isOpen, setOpen] = useState(false);
    const [count, setCount] = useState(0);
    useEffect(() => {
      // Like an answer that arrives late.
      setTimeout(() => setOpen(true), 400);
    }, []);
    return (
      <Overlay visible={isOpen} duration={10}>
        <Press name={`提现${count}`} onPress={() => setCount(count + 1)} />
      </Overlay>
    );
  }
  const router = drawScenes([{ key: 'home', screen: Home }, order]);
  // Covers home before its 400 ms are over, so the overlay opens while its scene is already
  // hidden.
  router.open('order', { id: 3 });
  await expectText('订单3');
  // Waits until the overlay exists. Otherwise the next check could be about an overlay that hasn't
  // opened yet.
  await expect.element(page.getByText('提现0')).toBeInTheDocument();
  await expect.element(page.getByText('提现0')).not.toBeVisible();
  await expect.element(page.getByRole('heading', { name: '订单' })).toBeVisible();
  router.back();
  // The click works only if the overlay is visible again. It raises the count from 0 to 1, and 提现1
  // below shows that the state outlives another change of scene.
  await page.getByRole('button', { name: '提现0' }).click();
  router.open('order', { id: 4 });
  await expectText('订单4');
  await expect.element(page.getByText('提现1')).not.toBeVisible();
});

test('a double press on the back button goes back once', async () => {
  const exitApp = vi.spyOn(BackHandler, 'exitApp').mockImplementation(() => {});
  drawScenes([{ key: 'home', title: '首页', screen: () => null }]);
  await expectText('首页');
  // `SceneView` pauses presses when a scene appears, so a click right away might not count as the
  // first press.
  await pauseBetweenPresses();
  const button = page.getByRole('button', { name: '返回' }).element() as HTMLElement;
  // Stops the clock, because a slow machine may take longer between the presses than a finger.
  const clock = vi.spyOn(performance, 'now').mockReturnValue(performance.now());
  button.click();
  button.click();
  clock.mockRestore();
  expect(exitApp).toHaveBeenCalledOnce();
});

test("a scene can't be left while it sends a request", async () => {
  // `Form` replaces this function each time it is drawn, which lets the test end the request from
  // outside.
  let end = () => {};
  const router = drawScenes([
    { key: 'home', screen: () => <Text>首页</Text> },
    {
      key: 'form',
      screen: function Form() {
        const [isSending, setSending] = useState(true);
        end = () => setSending(false);
        useBlockScene(isSending);
        return <Text>{isSending ? '提交中' : '已提交'}</Text>;
      },
    },
  ]);
  await expectText('首页');
  router.open('form');
  await expectText('提交中');
  // This press must do nothing. If it closed the form, 已提交 would never appear.
  pressBackKey();
  end();
  await expectText('已提交');
  pressBackKey();
  await expectText('首页');
});

test("title bars fit the height of the phone's status bar", async () => {
  const Home = () => <Text>{`bar ${Theme.NAV_BAR_HEIGHT - Theme.NAV_BAR_CONTENT_HEIGHT}`}</Text>;
  const scenes = [{ key: 'home', screen: Home }];
  // Made once, outside `withStatusBar`, so that both drawings show the same stack and only the
  // insets differ.
  const stack = new SceneStack(scenes);
  const withStatusBar = (height: number) => (
    <SafeAreaInsetsContext value={{ top: height, bottom: 0, left: 0, right: 0 }}>
      <SceneRouter stack={stack} />
    </SafeAreaInsetsContext>
  );
  const { redraw } = draw(withStatusBar(31));
  await expectText('bar 31');
  // `SceneView` updates the insets while it is drawn, so the height that `Home` works out must
  // fall from 31 to 0 without opening the scene again.
  redraw(withStatusBar(0));
  await expectText('bar 0');
});
