/*
 * Mounts a mini app with two scenes in the browser and checks it from outside, by pressing buttons
 * and reading texts. `open` puts a mini app above those already open and pushes its closing
 * function on `closeFunctions`, from which `closeTop` takes the newest. All tests share one
 * `Root`, which keeps the stores of closed mini apps, so a count can go on from one test into the
 * next if the user stays the same. `focusedScenes` is not emptied between tests either, so the
 * first test, which expects a count of 0 and an exact list, depends on its place.
 */
import { useState } from 'react';
import { createRoot } from 'react-dom/client';
import { useDispatch, useSelector } from 'react-redux';
import { afterEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { Button } from '#components/buttons/Button.tsx';
import { Text } from '#components/text/Text.tsx';
import { pressBackKey } from '#host/browser/react_native.ts';
import { Context } from '#shell/context.ts';
import { useLaunch } from '#shell/launch.ts';
import { isOwnAddress } from '#shell/own_address.ts';
import { useBackKey, useRouter, useSceneBar } from '#shell/router/hooks.tsx';
import { Content } from '#shell/services/content.ts';
import { BackHandler } from '#shell/services/device.ts';
import { type AnyAction, actionGroup } from '#store/actions.ts';
import { storeContext } from '#store/context.ts';
import { listener } from '#store/listener.ts';
import { miniApp } from './mini_app';
import { routes } from './routes';

/** The listener for this action opens a scene. */
const { openByListener } = actionGroup({ openByListener: () => ({}) });

/**
 * One mock for every mounted `Question`, so its calls add up over the whole file; a second test
 * that counts them would have to clear it first.
 */
const answerBackKey = vi.fn();
function Question() {
  useBackKey(answerBackKey);
  return <Text>在问</Text>;
}

function Home() {
  const router = useRouter();
  const dispatch = useDispatch();
  const count = useSelector((state: any) => state.count);
  const { params } = useLaunch();
  // `Question` is mounted by this state, not with the scene, so its back key handler is added
  // late, even after another mini app has opened.
  const [isAsking, setAsking] = useState(false);
  // Leaves a test the time to open another mini app first.
  const askLater = () => setTimeout(() => setAsking(true), 500);
  // As in most screens, `onDone` is a new function for each press. A double press opens one scene all the same.
  const openDetail = () => router.open('detail', { id: 1, onDone: () => {} });
  return (
    <>
      {isAsking && <Question />}
      <Button text="稍后问" onPress={askLater} />
      <Text>{`第${count}次，${params.source}`}</Text>
      <Button text="打开" onPress={openDetail} />
      <Button text="代开" onPress={() => dispatch(openByListener())} />
    </>
  );
}

/**
 * `router.refresh({ note: '急' })` changes just the given parameter: number 1 stays on the screen
 * while the note goes from 无 to 急.
 */
function Detail({ id, note = '无' }: { id: number; note?: string }) {
  const { org } = useLaunch().staff;
  const router = useRouter();
  const dispatch = useDispatch();
  const [title, setTitle] = useState('详情');
  // Runs again on each render, so that the button 改名 changes the heading as soon as `title` is
  // set.
  useSceneBar({ title });
  return (
    <>
      <Text>{`编号${id}，备注${note}，${org.name}`}</Text>
      <Button text="改名" onPress={() => setTitle('新名')} />
      <Button text="备注" onPress={() => router.refresh({ note: '急' })} />
      <Button text="计数" onPress={() => dispatch({ type: 'COUNT' })} />
      <Button text="再开" onPress={() => router.open('detail', { id: id + 1 })} />
      <Button text="回首页" onPress={() => router.backTo('home')} />
    </>
  );
}

/** The keys of the scenes that were in the slice `routes`, one after the other. */
const focusedScenes: string[] = [];
/**
 * Created once for the file. A `Root` for each test would start without kept stores and so hide
 * what the tests on users and states look at.
 */
const Root = miniApp({
  reducers: {
    count: (state = 0, action: AnyAction) => (action.type === 'COUNT' ? state + 1 : state),
    // Takes the place of the built-in `routes` reducer, because `miniApp` spreads the given
    // reducers after its own. It has to call that reducer itself to keep the slice working.
    routes: (state, action) => {
      const next = routes(state, action);
      const { sceneKey } = next.scene;
      // `routes` returns the same object for actions other than `FOCUS_SCENE`, so a count or a
      // refresh adds no entry here.
      if (next !== state && sceneKey) focusedScenes.push(sceneKey);
      return next;
    },
  },
  listeners: [
    listener(openByListener, function* () {
      // Asks for the router when the action arrives, not when the listener is set up, since
      // another mini app may be in front by then.
      const router = yield* storeContext('router');
      router.open('detail', { id: 9 });
    }),
  ],
  scenes: [
    { key: 'home', title: '首页', screen: Home },
    { key: 'detail', title: '详情', screen: Detail },
  ],
});

/** One for each open mini app. The last one closes the mini app in front. */
const closeFunctions: (() => void)[] = [];
/**
 * Does nothing if no mini app is open, so a test may close its own before `afterEach` runs.
 */
const closeTop = () => closeFunctions.pop()?.();
afterEach(() => {
  while (closeFunctions.length) closeTop();
  vi.restoreAllMocks();
});

interface Opening {
  appType?: string;
  /** Another user than before starts with a new state. */
  user?: object;
  /**
   * If left out, `JSON.stringify` drops it and the organisation has no code at all.
   */
  orgCode?: string;
}

function open({ appType = 'velora', user = {}, orgCode }: Opening = {}) {
  const container = document.body.appendChild(document.createElement('div'));
  // Each container fills the window, and a later one lies above the earlier ones in the document's
  // order, just as a newly opened mini app covers the one before.
  container.style.cssText = 'position: fixed; inset: 0; display: flex; background: white';
  const root = createRoot(container);
  root.render(
    <Root
      appType={appType}
      main_host="https://main.test"
      content_host="https://content"
      _sharedMemo={JSON.stringify({ info: { user, org: { name: '母婴总店', code: orgCode } } })}
      json_params={JSON.stringify({ source: '工作台' })}
    />,
  );
  // Unmounting runs the layout effect's cleanup in `MiniApp`, which gives the store back at once,
  // so an opening on the very next line can already take it.
  closeFunctions.push(() => {
    root.unmount();
    container.remove();
  });
}

const press = (name: string) => page.getByRole('button', { name }).click();
const expectText = (text: string) => expect.element(page.getByText(text)).toBeVisible();

test('scenes open above each other, and a covered scene shows the current state', async () => {
  open();
  await expectText('第0次，工作台');
  await press('打开');
  await expectText('编号1，备注无，母婴总店');
  await press('计数');
  await press('备注');
  await expectText('编号1，备注急，母婴总店');
  await press('改名');
  await expect.element(page.getByRole('heading', { name: '新名' })).toBeVisible();
  await press('再开');
  await expectText('编号2，备注无，母婴总店');
  await press('回首页');
  await expectText('第1次，工作台');
  // `detail` stands twice for the numbers 1 and 2. Going from number 2 to `home` adds one entry,
  // so the covered number 1 does not get the focus on the way.
  expect(focusedScenes).toEqual(['home', 'detail', 'detail', 'home']);
});

test('a double press opens one scene, and going back from the home scene closes the mini app', async () => {
  // Replaced by an empty function, so that leaving the home scene is counted but the mini app
  // stays mounted; `afterEach` restores it.
  const exitApp = vi.spyOn(BackHandler, 'exitApp').mockImplementation(() => {});
  open();
  await page.getByRole('button', { name: '打开' }).dblClick();
  await expectText('编号1，备注无，母婴总店');
  // A single step back must reach the home scene. With two scenes from the double press, 工作台 would
  // still be covered.
  await press('返回');
  await expectText('工作台');
  expect(exitApp).not.toHaveBeenCalled();
  await press('返回');
  expect(exitApp).toHaveBeenCalledOnce();
});

test('every mini app knows the servers of the launch', async () => {
  open();
  await expectText('工作台');
  expect(isOwnAddress('https://main.test/stock')).toBe(true);
  expect(Content.getContentUrl('a1')).toBe('https://content/content_node/contents/a1/access');
});

test('requests use the organisation of the user who signed in last', async () => {
  // The second round would still give `/HB/eos/cart` if the code of the first launch were kept.
  for (const orgCode of ['HB', 'HB2']) {
    open({ orgCode });
    await expectText('工作台');
    expect(Context.formatUrl('/:orgCode/eos/cart')).toBe(`/${orgCode}/eos/cart`);
    closeTop();
  }
});

test('listeners use the router of the open mini app', async () => {
  open();
  await press('代开');
  await expectText('编号9，备注无，母婴总店');
});

test('a mini app opened twice has two routers, and listeners use the one in front', async () => {
  open();
  await expectText('工作台');
  open();
  // Both home scenes have this button. The last one in the document belongs to the mini app in
  // front.
  await page.getByRole('button', { name: '代开' }).last().click();
  await expectText('编号9，备注无，母婴总店');
  closeTop();
  await expect.element(page.getByText('编号9')).not.toBeInTheDocument();
  await press('代开');
  await expectText('编号9，备注无，母婴总店');
});

test('a mini app opened twice has two states, and the next opening continues with the state that was closed last', async () => {
  const counts = () =>
    page
      .getByText(/第\d+次/)
      .elements()
      .map((element) => element.textContent!.slice(0, 3));
  const countOnce = async () => {
    await page.getByRole('button', { name: '打开' }).last().click();
    await press('计数');
    await press('回首页');
  };
  open({ user: { id: 5 } });
  await expectText('第0次');
  open({ user: { id: 5 } });
  await expect.poll(counts).toEqual(['第0次', '第0次']);
  await countOnce();
  await expect.poll(counts).toEqual(['第0次', '第1次']);
  // Puts the store with count 1 among the unused ones. The next opening takes it from there, while
  // the mini app still open keeps its own store with 0.
  closeTop();
  await expect.poll(counts).toEqual(['第0次']);
  open({ user: { id: 5 } });
  await expect.poll(counts).toEqual(['第0次', '第1次']);
});

test('only the mini app in front handles the back key', async () => {
  const exitApp = vi.spyOn(BackHandler, 'exitApp').mockImplementation(() => {});
  open();
  await press('稍后问');
  open();
  // The covered mini app has added its listener last, so Android would call that listener first.
  await expect.element(page.getByText('在问')).toBeInTheDocument();
  pressBackKey();
  expect(exitApp).toHaveBeenCalledOnce();
  expect(answerBackKey).not.toHaveBeenCalled();
  closeTop();
  pressBackKey();
  expect(answerBackKey).toHaveBeenCalledOnce();
});

test.each([
  ['velora', { id: 1 }, { id: 2 }],
  ['corvan', { partner_id: 7, employee_id: 1 }, { partner_id: 7, employee_id: 2 }],
])('on %s the state of another user of the phone is not shown', async (appType, one, other) => {
  // Each round counts once before it closes. The second opening therefore shows 1, and the other
  // user gets 0 instead of 2. For corvan both users share `partner_id`, so `employee_id` has to
  // tell them apart.
  for (const [user, count] of [
    [one, '第0次'],
    [one, '第1次'],
    [other, '第0次'],
  ] as const) {
    open({ appType, user });
    await expectText(`${count}，工作台`);
    await press('打开');
    await press('计数');
    closeTop();
  }
});
