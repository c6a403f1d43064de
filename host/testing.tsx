import { afterEach, expect, onTestFinished, vi } from 'vitest';
import { page } from 'vitest/browser';
import { DOUBLE_PRESS } from '#shell/common/press_throttle.ts';
import { SceneStack } from '#shell/router/scene_stack.ts';
import { Toast } from '#shell/services/toast.ts';
import type { Area } from './backend/area.ts';
import {
  type Backend,
  type BackendAnswer,
  type BackendRequest,
  createBackend,
  type Network,
} from './backend/index.ts';
import { Alert, cancelAlert } from './browser/alert.tsx';
import { changeAppState } from './browser/app_state.ts';
import { appStack, closeMiniApp, installHostApp, openLink } from './browser/play_host.ts';
import { closeSheets } from './browser/sheets.tsx';
import type { HostApp, HostFunctions, PhonePlatform } from './modules/index.ts';

export interface HostSettings {
  platform?: PhonePlatform;
  hostApp?: HostApp;
  /** Key of the signed-in sample user. */
  user?: string;
  version?: string;
  network?: Network;
  /** Answers of the back-end, by method and path. Other requests get the sample answers. */
  answers?: Area;
  /** Functions of the host app, such as `scan`. Those that are missing do nothing, or wait for the user forever. */
  functions?: Partial<HostFunctions>;
}

/** Functions whose answer comes from the user. */
const userFunctions = ['scan', 'takePicture', 'getVideo', 'pay'];

/**
 * Simulates a host app for a test. Returns its back-end, and lists of all `requests` to the back-end and all `calls`
 * of the host app, such as `['jump', '/rn.html?app=…']`.
 */
export function playHost(settings: HostSettings = {}) {
  const { platform = 'android', hostApp = 'velora', version, network, answers } = settings;
  const user = settings.user ?? (hostApp === 'corvan' ? 'partner' : undefined);
  const backend = createBackend({ network, user, areas: answers && [answers] });
  const requests: BackendRequest[] = [];
  const calls: [name: string, ...values: unknown[]][] = [];
  const answerRequest = backend.request;
  backend.request = (request) => {
    requests.push(request);
    return answerRequest(request);
  };
  const hostFunctions: Partial<HostFunctions> = { back: closeMiniApp, ...settings.functions };
  const recordingFunctions = new Proxy(hostFunctions as HostFunctions, {
    get:
      (_, name: keyof HostFunctions) =>
      (...values: unknown[]) => {
        calls.push([name, ...values]);
        const run = hostFunctions[name] as ((...values: unknown[]) => unknown) | undefined;
        if (!run && userFunctions.includes(name)) return new Promise(() => {});
        return run?.(...values);
      },
  });
  installHostApp({
    launch: { platform, hostApp, user, version },
    backend,
    functions: recordingFunctions,
  });
  return { backend, requests, calls };
}

/** Empties a list of requests or calls, so that a test checks only those that follow. */
export function clearList(list: unknown[]) {
  list.length = 0;
}

/** The answer for a request that has timed out. */
export const timedOut: BackendAnswer = { status: 0, body: 'timeout' };
/** The answer for a request that wasn't sent, because the phone has no network. */
export const offline: BackendAnswer = { status: 0, body: 'offline' };

/**
 * Answers requests such as "PUT /memos/7.json" in place of the back-end, if they match the pattern. `forward()` passes
 * the request on to the back-end, and `forward(other)` another one in its place. With `times`, only that many requests
 * are intercepted. Returns a function that ends the interception.
 */
export function interceptRequests(
  backend: Backend,
  pattern: RegExp,
  answer: (
    forward: (request?: BackendRequest) => Promise<BackendAnswer>,
    request: BackendRequest,
  ) => Promise<BackendAnswer> | BackendAnswer,
  times = Infinity,
) {
  const send = backend.request;
  let remaining = times;
  backend.request = async (request) => {
    const isIntercepted = pattern.test(`${request.method} ${request.path}`) && remaining-- > 0;
    return isIntercepted ? answer((other = request) => send(other), request) : send(request);
  };
  return () => {
    backend.request = send;
  };
}

/** Changes the answers of the back-end: `changeAnswers(backend, /memos\.json/, ({ items }) => items.pop())`. */
export const changeAnswers = (backend: Backend, pattern: RegExp, change: (body: any) => unknown) =>
  interceptRequests(backend, pattern, async (forward) => {
    const answer = await forward();
    change(answer.body);
    return answer;
  });

/**
 * Lets the back-end carry out matching requests, but loses its answers: `loseAnswers(backend, /^PUT/)`. With `times`,
 * only that many answers are lost. After a call of the returned function, answers arrive again.
 */
export const loseAnswers = (backend: Backend, pattern: RegExp, times?: number) =>
  interceptRequests(backend, pattern, (forward) => forward().then(() => timedOut), times);

/** Holds matching requests back until the returned function is called. */
export function holdRequests(backend: Backend, pattern: RegExp) {
  const { promise, resolve } = Promise.withResolvers<void>();
  interceptRequests(backend, pattern, (forward) => promise.then(() => forward()));
  return resolve;
}

/** Opens another mini app in front of the current one. The returned function closes it, so that the user comes back. */
export const coverMiniApp = () => new SceneStack([]).putInFront();

/** Opens a mini app with parameters, as a launch link does. */
export async function openMiniApp(key: string, params: Record<string, unknown> = {}) {
  const [{ MiniAppRegistry }] = await Promise.all([import('#registry.ts'), import('#index.ts')]);
  // Loads the mini app first. On a busy machine this may take longer than a test waits for a text.
  await MiniAppRegistry[key]?.();
  const query = Object.entries({ app: key, ...params }).map(([name, value]) => {
    const text = typeof value === 'object' ? JSON.stringify(value) : String(value);
    return `${name}=${encodeURIComponent(text)}`;
  });
  openLink(`/rn.html?${query.join('&')}`);
}

/**
 * Waits until the next press no longer counts as a double press. Playwright's clicks don't need this, because the test
 * clock jumps ahead for them.
 */
export const pauseBetweenPresses = () => new Promise((done) => setTimeout(done, DOUBLE_PRESS + 20));

/** Waits until an answer that has just arrived would be on the screen. For tests in which it must not appear there. */
export const waitForLateAnswer = () => new Promise((done) => setTimeout(done, 200));

// The helpers below are made with `defineHelper`, so that a failure points to the line of the test.

/** Presses a button. Options and tabs have other roles: `page.getByRole('radio', { name: '王海燕' }).click()`. */
export const press = vi.defineHelper(async (button: string | RegExp) => {
  const buttons = page.getByRole('button', { name: button, exact: true });
  if (buttons.elements().length > 1) {
    // A dialog lies above the buttons of the screen, one of which may have the same name.
    const dialogs = page.getByRole('alertdialog');
    const dialogButton = dialogs.getByRole('button', { name: button, exact: true });
    if (dialogButton.elements().length === 1) return dialogButton.click();
    // Otherwise the second button belongs to a scene that is closing.
    await expect.poll(() => buttons.elements()).toHaveLength(1);
  }
  await buttons.click();
});

/** Presses a button that is covered by an invisible layer. */
export const pressCovered = vi.defineHelper((button: string | RegExp) =>
  page.getByRole('button', { name: button, exact: true }).click({ force: true }),
);

/** The texts of all toasts since the last press. On a busy machine a toast may be gone before the test looks for it. */
const toasts = new Set<string>();
addEventListener('pointerdown', () => toasts.clear(), true);
new MutationObserver(() => {
  for (const { textContent } of document.querySelectorAll('[role=alert][aria-live]')) {
    toasts.add(textContent);
  }
}).observe(document, { subtree: true, childList: true, characterData: true });

/**
 * Waits until the text appears in a toast, or in exactly one place of the page, which may also be a covered scene. To
 * leave covered scenes out, find the text by its role: `page.getByRole('heading', { name: '备忘' })`. If the text
 * only appears after timers that `holdTimers` holds, pass the function that runs them.
 */
export const expectText = vi.defineHelper(async (text: string | RegExp, runTimers?: () => void) => {
  const hasText = (toast: string) =>
    text instanceof RegExp ? text.test(toast) : toast.includes(text);
  if ([...toasts].some(hasText)) return;
  const match = page.getByText(text);
  if (!runTimers) return expect.element(match).toBeVisible();
  return expect
    .poll(() => {
      runTimers();
      return match.query();
    })
    .toBeVisible();
});

/**
 * Holds all timers of this length for the rest of the test, such as the time between two status requests of a
 * payment. The returned function runs them. Timers that are still held at the end never run.
 */
export function holdTimers(length: number) {
  const [start, stop] = [setTimeout, clearTimeout];
  const heldTimers = new Map<number, () => void>();
  const runTimers = () => {
    for (const [id, callback] of [...heldTimers]) {
      clearTimeout(id);
      callback();
    }
  };
  vi.stubGlobal('setTimeout', (callback: (...rest: any) => void, time = 0, ...rest: any[]) => {
    if (time !== length) return start(callback, time, ...rest);
    // A timer that never ends provides the id.
    const id = start(() => {}, 2 ** 31 - 1) as unknown as number;
    heldTimers.set(id, () => callback(...rest));
    return id;
  });
  vi.stubGlobal('clearTimeout', (id: number) => {
    heldTimers.delete(id);
    stop(id);
  });
  onTestFinished(() => void vi.unstubAllGlobals());
  return runTimers;
}

/** Sets the clock forward by some minutes, or back by a negative number. Timers aren't affected. */
export function moveClockByMinutes(minutes: number) {
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + minutes * 60_000 });
  onTestFinished(() => void vi.useRealTimers());
}

/** Puts the phone away for some hours, with the mini app open. */
export function leavePhoneForHours(hours: number) {
  changeAppState('background');
  moveClockByMinutes(hours * 60);
  changeAppState('active');
}

/**
 * Presses a button in each dialog of the phone as soon as it opens. `choose` gets the texts of the buttons, and returns
 * the one to press, or undefined for the last one. Returns the messages of the dialogs.
 */
export function answerAlerts(choose: (buttons: (string | undefined)[]) => string | undefined) {
  const messages: string[] = [];
  const alert = vi.spyOn(Alert, 'alert').mockImplementation((_, message = '', buttons = []) => {
    messages.push(message);
    const chosen = choose(buttons.map(({ text }) => text));
    const button = buttons.find(({ text }) => text === chosen) ?? buttons.at(-1);
    button?.onPress?.();
  });
  onTestFinished(() => alert.mockRestore());
  return messages;
}

afterEach(async () => {
  changeAppState('active');
  while (appStack.length) closeMiniApp();
  const wait = (time?: number) => new Promise((done) => setTimeout(done, time));
  // On Android `Notification` opens its dialog again when the mini app closes.
  await wait();
  // The next dialog opens a moment after this one is answered.
  while (cancelAlert()) await wait(800);
  closeSheets();
  // Otherwise the next test would find the toast.
  Toast.hide();
  toasts.clear();
});
