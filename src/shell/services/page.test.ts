/*
 * Checks which plugin calls `Page` makes on each platform and how it reports failures, with a
 * simulated host. The spies on `Notification` and `Toast` write to one list, `steps`, so that the
 * order of toasts and alerts can be compared. Plugin calls are made synchronously and can be
 * compared at once, but their outcome arrives later and has to be polled for.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { Notification } from './notification';
import { Page } from './page';
import { simulateModules, simulatePlugins } from './testing';
import { Toast } from './toast';

const steps: string[] = [];
const alert = vi.spyOn(Notification, 'alert').mockImplementation(async () => {
  steps.push('alert');
  return true;
});
vi.spyOn(Toast, 'loading').mockImplementation(() => steps.push('loading'));
vi.spyOn(Toast, 'hide').mockImplementation(() => steps.push('hide'));
vi.spyOn(console, 'warn').mockImplementation(() => {});

beforeEach(() => {
  // Empties the list in place, because the spies keep pushing to this same array.
  steps.length = 0;
});

/**
 * The text works on both platforms: iOS rejects with it unchanged, while Android opens it as an
 * envelope and rejects with `no`.
 */
const fail = () => {
  throw new Error('{"message":"no"}');
};

test('each platform opens and closes pages by its own plugin', () => {
  const androidCalls = simulatePlugins('android');
  Page.jump('/rn.html?app=A');
  Page.back();
  expect(androidCalls).toEqual([
    ['Page', 'pageJump', [{}, { url: '/rn.html?app=A', path: '/rn.html?app=A' }]],
    ['Page', 'pageBack', [{}, {}]],
  ]);

  const iosCalls = simulatePlugins('ios');
  Page.jump('/rn.html?app=B');
  Page.back();
  expect(iosCalls).toEqual([
    ['ApplicationStack', 'pageJump', ['web', { path: '/rn.html?app=B' }]],
    ['ApplicationStack', 'pageBack', []],
  ]);
});

test('the callback of a jump runs when the page is open', async () => {
  let open = () => {};
  // The host's promise stays pending until the test calls `open`, which stands for the moment the
  // page has opened.
  simulatePlugins('android', () => new Promise<void>((resolve) => (open = resolve)));
  const callback = vi.fn();
  Page.jump('/a', callback);
  await Promise.resolve();
  expect(callback).not.toHaveBeenCalled();
  open();
  await expect.poll(() => callback).toHaveBeenCalledOnce();
});

test.each(['android', 'ios'] as const)("a page that can't open is reported on %s", async (os) => {
  simulatePlugins(os, fail);
  const callback = vi.fn();
  Page.jump('/a', callback);
  await expect.poll(() => steps).toEqual(['alert']);
  // The alert has a fixed text, so the host's own message doesn't reach the user.
  expect(alert).toHaveBeenLastCalledWith({ message: '打开失败', okText: '确定' });
  expect(callback).not.toHaveBeenCalled();
});

test('on Android the first actsAsRoot is removed from an action', () => {
  // Both addresses contain the parameter, to show that only the first match in the JSON text is
  // cut. `url` is written before `next`, so `/a?x=1&actsAsRoot=true` becomes `/a?x=1` and `next`
  // stays whole.
  const action = { url: '/a?x=1&actsAsRoot=true', next: '/b?y=1&actsAsRoot=true' };
  const androidCalls = simulatePlugins('android');
  Page.processAction(action);
  expect(androidCalls).toEqual([['Page', 'processAction', [{ ...action, url: '/a?x=1' }]]]);

  const iosCalls = simulatePlugins('ios');
  Page.processAction(action);
  expect(iosCalls).toEqual([['ApplicationStack', 'processAction', [action]]]);
});

/**
 * `JSON.stringify` throws on this record, so the action fails before it reaches the host.
 */
const circular: { self?: object } = {};
circular.self = circular;

test.each([
  ['a success', {}, () => simulatePlugins('android'), ['loading', 'hide']],
  // The answer isn't read, so an unreadable one counts as a success.
  ['an unreadable answer', {}, () => simulatePlugins('android', () => '<'), ['loading', 'hide']],
  ['a failure', {}, () => simulatePlugins('ios', fail), ['loading', 'hide', 'alert']],
  ['an old host', {}, () => simulateModules('android', {}), ['loading', 'hide', 'alert']],
  ['a circular action', circular, () => simulatePlugins('ios'), ['loading', 'hide', 'alert']],
])(
  'the loading toast of an action is hidden after %s',
  async (_, action, simulateHost, expected) => {
    // The host is set up here and not in the table, since each simulation replaces the platform
    // and the last row would otherwise decide it for all.
    simulateHost();
    Page.processAction(action);
    expect(steps).toEqual(['loading']);
    // In the failing cases the alert comes after `hide`, because the failure is reported only once
    // the toast's wrapper has rejected.
    await expect.poll(() => steps).toEqual(expected);
  },
);
