/*
 * Exercises the simulated phone in a real browser: stacked mini apps, the back key, mouse drags
 * that act as a finger, and the options kept in the address. Small components are registered as
 * mini apps and report what happened to them through their text or through shared mocks. A test
 * that opens one first calls `playHost`, as the native modules that `jump` uses come from the
 * simulated host. The last test needs no page, since it only turns options into an address and
 * back.
 */
import { useEffect, useState } from 'react';
import {
  AppRegistry,
  BackHandler,
  FlatList,
  NativeModules,
  Pressable,
  ScrollView,
  Text,
} from 'react-native';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { openMiniApp, playHost } from '../testing.tsx';
import { pressBack } from './browser_history.ts';
import { addressOf, linkIn, readChoices } from './choices.ts';
import { swipeByMouse } from './mouse.ts';
import { openLink } from './play_host.ts';

/**
 * The arguments are a JSON array whose second element holds the path, the same shape as the
 * `[{},{}]` that `pageBack` gets below.
 */
const jump = (path: string) =>
  NativeModules.PluginManager.exec('Page', 'pageJump', JSON.stringify([{}, { path }]));

/** Counts its presses, to show whether its state was kept. With `handlesBackKey` the back key sets the count to 100. */
function Counter({ json_params }: { json_params: string }) {
  const [count, setCount] = useState(0);
  const { name, handlesBackKey } = JSON.parse(json_params);
  // The listener is removed with the component, so a closed counter can't swallow back presses
  // meant for the page under it.
  useEffect(() => {
    if (!handlesBackKey) return;
    const back = () => {
      setCount(100);
      // True marks the press as handled, which ends the search in `pressBackKey` before it asks
      // older listeners.
      return true;
    };
    const subscription = BackHandler.addEventListener('hardwareBackPress', back);
    return () => subscription.remove();
  }, [handlesBackKey]);
  return (
    <Pressable accessibilityRole="button" onPress={() => setCount(count + 1)}>
      <Text>{`${name} ${count}`}</Text>
    </Pressable>
  );
}

/**
 * `refresh` isn't cleared between tests. One test pulls the cards, and another that did so would
 * have to clear it for `toHaveBeenCalledOnce` to hold.
 */
const refresh = vi.fn();
const press = vi.fn();
beforeEach(() => void press.mockClear());

/**
 * A card is 400 high, so a pull from y 50 to y 350 begins and ends on the first one.
 */
function Cards() {
  return (
    <FlatList
      data={['大卡片', '小卡片']}
      refreshing={false}
      onRefresh={refresh}
      renderItem={({ item }) => (
        <Pressable accessibilityRole="button" onPress={press} style={{ height: 400 }}>
          <Text>{item}</Text>
        </Pressable>
      )}
    />
  );
}

/**
 * Each page is as wide as the window, so the second one has its left edge at 0 after exactly one
 * turn.
 */
const Pages = () => (
  <ScrollView horizontal pagingEnabled>
    {['第一页', '第二页', '第三页'].map((name) => (
      <Pressable key={name} onPress={press} style={{ width: innerWidth }}>
        <Text>{name}</Text>
      </Pressable>
    ))}
  </ScrollView>
);

beforeAll(() => {
  swipeByMouse();
  AppRegistry.registerComponent('Counter', () => Counter);
  AppRegistry.registerComponent('Pages', () => Pages);
  AppRegistry.registerComponent('Cards', () => Cards);
});

test('a covered mini app keeps its state', async () => {
  playHost({ functions: { jump: openLink } });
  await openMiniApp('Counter', { name: '甲&乙' });
  await page.getByRole('button', { name: '甲&乙 0' }).click();
  // The name is encoded because a `&` in it would otherwise begin a new parameter.
  await jump(`/rn.html?app=Counter&name=${encodeURIComponent('丙')}&handlesBackKey=1`);
  await expect.element(page.getByText('丙 0')).toBeVisible();
  await expect.element(page.getByText('甲&乙 1')).not.toBeVisible();

  // 丙 handles this press itself, so it jumps to 100 and stays open. It takes `pageBack` to close
  // it. 甲&乙 has no listener, so the last press closes that page.
  pressBack();
  await expect.element(page.getByText('丙 100')).toBeVisible();
  await NativeModules.PluginManager.exec('Page', 'pageBack', '[{},{}]');
  await expect.element(page.getByText('甲&乙 1')).toBeVisible();
  pressBack();
  await expect.element(page.getByText('甲&乙 1')).not.toBeInTheDocument();
});

test('an unknown key shows the fatal alert, which closes the empty page', async () => {
  playHost({ functions: { jump: openLink } });
  await openMiniApp('Counter', { name: '甲' });
  await jump('/rn.html?app=NoSuchApp');
  await expect.element(page.getByText('无法打开应用')).toBeVisible();
  await page.getByRole('button', { name: '知道了' }).click();
  await expect.element(page.getByText('甲 0')).toBeVisible();
});

test('a list can be pulled with the mouse, without pressing the card under it', async () => {
  playHost();
  await openMiniApp('Cards');
  const card = page.getByRole('button', { name: '大卡片' });
  // The control halves the way of the mouse: 300 pixels count as 150, well over the 60 that a
  // refresh needs.
  await userEvent.dragAndDrop(card, card, {
    sourcePosition: { x: 50, y: 50 },
    targetPosition: { x: 50, y: 350 },
  });
  await expect.poll(() => refresh).toHaveBeenCalledOnce();
  expect(press).not.toHaveBeenCalled();
  // A plain click still has to work, so the drag may suppress no more than its own click.
  await card.click();
  expect(press).toHaveBeenCalledOnce();
});

test('a short swipe with the mouse turns one page, without pressing it', async () => {
  playHost();
  await openMiniApp('Pages');
  const page1 = page.getByText('第一页');
  await userEvent.dragAndDrop(page1, page1, {
    sourcePosition: { x: 300, y: 10 },
    targetPosition: { x: 180, y: 10 },
    steps: 5,
  });
  const left = () => page.getByText('第二页').element().getBoundingClientRect().left;
  await expect.poll(left).toBe(0);
  expect(press).not.toHaveBeenCalled();
});

test("the options are part of the address, and aren't passed to the mini app", () => {
  // The partner's host has no user "guide", and there is no network "odd". Each gets its default.
  const choices = readChoices('?host=corvan&platform=ios&user=guide&network=odd&version=3.18.0');
  expect(choices).toEqual({
    host: 'corvan',
    platform: 'ios',
    user: 'partner',
    network: 'ok',
    version: '3.18.0',
  });
  const link = `/rn.html?app=Finance&name=${encodeURIComponent('甲&乙')}`;
  const address = new URL(addressOf(choices, link), location.origin);
  // Options and link share one query. Reading either back must give exactly what went in, without
  // parts of the other.
  expect(readChoices(address.search)).toEqual(choices);
  expect(linkIn(address)).toBe(link);
});
