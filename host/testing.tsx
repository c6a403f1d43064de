import { afterEach, expect, onTestFinished, vi } from 'vitest';
import { page } from 'vitest/browser';
import { DOUBLE_PRESS } from '#shell/common/press_throttle.ts';
import { Toast } from '#shell/services/toast.ts';
import type { Area } from './backend/area.ts';
import {
  type Backend,
  type BackendAnswer,
  type BackendRequest,
  createBackend,
  type Network,
} from './backend/index.ts';
import { Alert, readAlert } from './browser/alert.tsx';
import { changeAppState } from './browser/app_state.ts';
import {
  closeMiniApp,
  openApps,
  openMiniApp as openLink,
  playHostApp,
} from './browser/play_host.ts';
import { closeSheets } from './browser/sheets.tsx';
import type { HostApp, HostScreen, PhonePlatform } from './modules/index.ts';

interface Play {
  platform?: PhonePlatform;
  hostApp?: HostApp;
  /** Key of the signed-in sample user. */
  user?: string;
  version?: string;
  network?: Network;
  /** Answers of the back-end, by method and path. Other requests get the sample answers. */
  answers?: Area;
  /** The actions of the user. Calls that need a user wait forever if their function is missing. */
  screen?: Partial<HostScreen>;
}

const needsPerson = ['scan', 'takePicture', 'getVideo', 'pay'];

/**
 * Simulates a host app for a test. `requests` and `calls` list all requests to the back-end and all calls of the
 * host, such as `['jump', '/rn.html?app=…']`.
 */
export function playHost(play: Play = {}) {
  const { platform = 'android', hostApp = 'velora', version, answers, screen } = play;
  const user = play.user ?? (hostApp === 'corvan' ? 'partner' : undefined);
  const backend = createBackend({ network: play.network, user, areas: answers && [answers] });
  const requests: BackendRequest[] = [];
  const calls: [ability: string, ...values: unknown[]][] = [];
  const answerRequest = backend.request;
  backend.request = (request) => {
    requests.push(request);
    return answerRequest(request);
  };
  const abilities: Partial<HostScreen> = { back: closeMiniApp, ...screen };
  const recorded = new Proxy(abilities as HostScreen, {
    get:
      (_, name: keyof HostScreen) =>
      (...values: unknown[]) => {
        calls.push([name, ...values]);
        const ability = abilities[name] as ((...values: unknown[]) => unknown) | undefined;
        if (!ability && needsPerson.includes(name)) return new Promise(() => {});
        return ability?.(...values);
      },
  });
  playHostApp({ launch: { platform, hostApp, user, version }, backend, screen: recorded });
  return { backend, requests, calls };
}

/** The answer for a request that has timed out. */
export const timedOut: BackendAnswer = { status: 0, body: 'timeout' };
/** The answer for a request without network, which was never sent. */
export const offline: BackendAnswer = { status: 0, body: 'offline' };

/**
 * Answers matching requests ("PUT /memos/7.json") in place of the back-end, or only the first `times`. `ask` passes
 * the request on to the back-end, or another one in its place. The returned function ends it.
 */
export function interceptRequests(
  backend: Backend,
  pattern: RegExp,
  answer: (
    ask: (instead?: BackendRequest) => Promise<BackendAnswer>,
    wanted: BackendRequest,
  ) => Promise<BackendAnswer> | BackendAnswer,
  times = Infinity,
) {
  const { request } = backend;
  let remaining = times;
  backend.request = async (wanted) =>
    pattern.test(`${wanted.method} ${wanted.path}`) && remaining-- > 0
      ? answer((instead = wanted) => request(instead), wanted)
      : request(wanted);
  return () => {
    backend.request = request;
  };
}

/** Changes the answers of the back-end: `changeAnswers(backend, /memos\.json/, ({ items }) => items.pop())`. */
export const changeAnswers = (backend: Backend, pattern: RegExp, change: (body: any) => unknown) =>
  interceptRequests(backend, pattern, async (ask) => {
    const answer = await ask();
    change(answer.body);
    return answer;
  });

/**
 * Loses the answers to matching requests, although the back-end carries them out: `loseAnswers(backend, /^PUT/)`.
 * With `times` only the first ones are lost. The returned function ends it.
 */
export const loseAnswers = (backend: Backend, unheard: RegExp, times?: number) =>
  interceptRequests(backend, unheard, (ask) => ask().then(() => timedOut), times);

/**
 * Loses all answers from the first matching request on, so that a check after it fails too. The returned function
 * ends it.
 */
export function loseAnswersFrom(backend: Backend, last: RegExp) {
  let isLost = false;
  return interceptRequests(backend, /^/, async (ask, { method, path }) => {
    const answer = await ask();
    isLost ||= last.test(`${method} ${path}`);
    return isLost ? timedOut : answer;
  });
}

/** Holds matching requests back until the returned function is called. */
export function holdRequests(backend: Backend, held: RegExp) {
  const { promise, resolve } = Promise.withResolvers<void>();
  interceptRequests(backend, held, (ask) => promise.then(() => ask()));
  return resolve;
}

/** Opens a mini app with parameters, as a launch link does. */
export async function openMiniApp(key: string, params: Record<string, unknown> = {}) {
  const [{ MiniAppRegistry }] = await Promise.all([import('#registry.ts'), import('#index.ts')]);
  // Loads the mini app first, so that a busy machine doesn't cause a time-out.
  await MiniAppRegistry[key]?.();
  const query = Object.entries({ app: key, ...params }).map(([name, value]) => {
    const text = typeof value === 'object' ? JSON.stringify(value) : String(value);
    return `${name}=${encodeURIComponent(text)}`;
  });
  openLink(`/rn.html?${query.join('&')}`);
}

// `defineHelper` lets a failure point to the line of the test.
/** Waits until the next press no longer counts as a double press. `press` and clicks of Playwright do so themselves. */
export const waitForDoublePress = () => new Promise((done) => setTimeout(done, DOUBLE_PRESS + 20));

/** Presses a button. Options and tabs have other roles: `page.getByRole('radio', { name: '王海燕' }).click()`. */
export const press = vi.defineHelper(async (button: string | RegExp) => {
  const buttons = page.getByRole('button', { name: button, exact: true });
  if (buttons.elements().length > 1) {
    // A question covers the screen, which may have a button with the same name.
    const answer = page.getByRole('alertdialog').getByRole('button', { name: button, exact: true });
    if (answer.elements().length === 1) return answer.click();
    // The scene that is closing may have one too.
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
 * Waits until a toast with the text has appeared, or exactly one visible text contains it. Texts of covered scenes
 * count too; find those by their role: `page.getByRole('heading', { name: '备忘' })`. For a text that appears after
 * `holdTimers`, pass the function that ends the waits.
 */
export const expectText = vi.defineHelper(async (text: string | RegExp, endWaits?: () => void) => {
  const says = (toast: string) =>
    text instanceof RegExp ? text.test(toast) : toast.includes(text);
  if (!endWaits && [...toasts].some(says)) return;
  const match = page.getByText(text);
  if (!endWaits) return expect.element(match).toBeVisible();
  return expect
    .poll(() => {
      endWaits();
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
  const held = new Map<number, () => void>();
  const end = () => {
    for (const [wait, work] of [...held]) {
      clearTimeout(wait);
      work();
    }
  };
  vi.stubGlobal('setTimeout', (work: (...rest: unknown[]) => void, time = 0, ...rest: []) => {
    if (time !== length) return start(work, time, ...rest);
    const wait = start(() => {}, 2 ** 31 - 1) as unknown as number;
    held.set(wait, () => work(...rest));
    return wait;
  });
  vi.stubGlobal('clearTimeout', (wait: number) => {
    held.delete(wait);
    stop(wait);
  });
  onTestFinished(() => void vi.unstubAllGlobals());
  return end;
}

/** Sets the clock forward by some hours, or back. Timers aren't affected. */
export function moveClock(hours: number) {
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + hours * 3600 * 1000 });
  onTestFinished(() => void vi.useRealTimers());
}

/** Puts the phone away for some hours, with the mini app open. */
export function leavePhone(hours: number) {
  changeAppState('background');
  moveClock(hours);
  changeAppState('active');
}

/** Answers the phone's dialogs with the chosen button, or with the last one. Returns the texts of the dialogs. */
export function answerAlerts(choose: (texts: (string | undefined)[]) => string | undefined) {
  const messages: string[] = [];
  const alert = vi.spyOn(Alert, 'alert').mockImplementation((_, message = '', buttons = []) => {
    messages.push(message);
    const answer = choose(buttons.map(({ text }) => text));
    const button = buttons.find(({ text }) => text === answer) ?? buttons.at(-1);
    button?.onPress?.();
  });
  onTestFinished(() => alert.mockRestore());
  return messages;
}

afterEach(async () => {
  changeAppState('active');
  while (openApps.length) closeMiniApp();
  // A dialog that was closed with its mini app is opened again, and the next one follows a moment after it.
  const rest = (time?: number) => new Promise((done) => setTimeout(done, time));
  await rest();
  while (readAlert()) await rest(800);
  closeSheets();
  // The next test would find the toast.
  Toast.hide();
  toasts.clear();
});
