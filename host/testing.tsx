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
  /** Key of a sample user. */
  user?: string;
  version?: string;
  network?: Network;
  /** Answers of the back-end, by method and path; other requests get the sample ones. */
  answers?: Area;
  /** What a person does in front of the host; an ability that needs a person waits without. */
  screen?: Partial<HostScreen>;
}

const needsPerson = ['scan', 'takePicture', 'getVideo', 'pay'];

/**
 * Plays a host app for the test. `requests` and `calls` tell, in order, what the mini apps asked
 * of the back-end and of the host, such as `['jump', '/rn.html?app=…']`.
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

/** What a mini app gets where nobody has answered in time. */
export const lost: BackendAnswer = { status: 0, body: 'timeout' };
/** The same where the phone got no connection, and so has sent nothing. */
export const offline: BackendAnswer = { status: 0, body: 'offline' };

/**
 * Stands before the back-end: what it gives for such a request ("PUT /memos/7.json"), or only for the first `times`, is
 * the answer. `ask` hands the request on, or another in its place. What it gives back takes it away again.
 */
export function answerWith(
  backend: Backend,
  pattern: RegExp,
  answer: (
    ask: (instead?: BackendRequest) => Promise<BackendAnswer>,
    wanted: BackendRequest,
  ) => Promise<BackendAnswer> | BackendAnswer,
  times = Infinity,
) {
  const { request } = backend;
  let left = times;
  backend.request = async (wanted) =>
    pattern.test(`${wanted.method} ${wanted.path}`) && left-- > 0
      ? answer((instead = wanted) => request(instead), wanted)
      : request(wanted);
  return () => {
    backend.request = request;
  };
}

/** The back-end answers something else: `changeAnswers(backend, /memos\.json/, ({ items }) => items.pop())`. */
export const changeAnswers = (backend: Backend, pattern: RegExp, change: (body: any) => unknown) =>
  answerWith(backend, pattern, async (ask) => {
    const answer = await ask();
    change(answer.body);
    return answer;
  });

/**
 * The back-end does what these requests ask, but nobody hears of it: `loseAnswers(backend, /^PUT/)`, or only the first
 * `times`. What it gives back ends it.
 */
export const loseAnswers = (backend: Backend, unheard: RegExp, times?: number) =>
  answerWith(backend, unheard, (ask) => ask().then(() => lost), times);

/**
 * From the first such request on nobody hears of anything, so that a look-up after it fails too. What it gives back ends
 * it.
 */
export function loseContact(backend: Backend, last: RegExp) {
  let isLost = false;
  return answerWith(backend, /^/, async (ask, { method, path }) => {
    const answer = await ask();
    isLost ||= last.test(`${method} ${path}`);
    return isLost ? lost : answer;
  });
}

/** Such requests reach the back-end only once what this gives back is called. */
export function holdRequests(backend: Backend, held: RegExp) {
  const { promise, resolve } = Promise.withResolvers<void>();
  answerWith(backend, held, (ask) => promise.then(() => ask()));
  return resolve;
}

/** Opens a mini app as a launch link with these parameters does. */
export async function openMiniApp(key: string, params: Record<string, unknown> = {}) {
  const [{ MiniAppRegistry }] = await Promise.all([import('#registry.ts'), import('#index.ts')]);
  // A busy machine takes its time, which is no fault of the mini app.
  await MiniAppRegistry[key]?.();
  const query = Object.entries({ app: key, ...params }).map(([name, value]) => {
    const text = typeof value === 'object' ? JSON.stringify(value) : String(value);
    return `${name}=${encodeURIComponent(text)}`;
  });
  openLink(`/rn.html?${query.join('&')}`);
}

// As helpers, so that a failure names the line of the test.
/** Waits a moment, until a double press is over. `press` and Playwright's own clicks do so by themselves. */
export const glance = () => new Promise((done) => setTimeout(done, DOUBLE_PRESS + 20));

/** Presses a button. Choices and tabs have roles of their own: `page.getByRole('radio', { name: '王海燕' }).click()`. */
export const press = vi.defineHelper(async (button: string | RegExp) => {
  const place = page.getByRole('button', { name: button, exact: true });
  if (place.elements().length > 1) {
    // A question covers the screen, which may have the same button.
    const answer = page.getByRole('alertdialog').getByRole('button', { name: button, exact: true });
    if (answer.elements().length === 1) return answer.click();
    // The scene that moves out may have one too.
    await expect.poll(() => place.elements()).toHaveLength(1);
  }
  await place.click();
});

/** Presses where the button stands, though something lies over it that the user doesn't see. */
export const pressInVain = vi.defineHelper((button: string | RegExp) =>
  page.getByRole('button', { name: button, exact: true }).click({ force: true }),
);

/** The texts of toasts since the last press: a busy machine may look for a toast when it has gone. */
const toasts = new Set<string>();
addEventListener('pointerdown', () => toasts.clear(), true);
new MutationObserver(() => {
  for (const { textContent } of document.querySelectorAll('[role=alert][aria-live]')) {
    toasts.add(textContent);
  }
}).observe(document, { subtree: true, childList: true, characterData: true });

/**
 * Waits until a toast has said it, or exactly one text with it shows. Those of covered scenes count as well: what stands
 * twice is asked for by its role, `page.getByRole('heading', { name: '备忘' })`. What comes after a held wait takes what
 * ends it.
 */
export const seen = vi.defineHelper(async (text: string | RegExp, endWaits?: () => void) => {
  const says = (toast: string) =>
    text instanceof RegExp ? text.test(toast) : toast.includes(text);
  if (!endWaits && [...toasts].some(says)) return;
  const place = page.getByText(text);
  if (!endWaits) return expect.element(place).toBeVisible();
  return expect
    .poll(() => {
      endWaits();
      return place.query();
    })
    .toBeVisible();
});

/**
 * Holds the product's waits of this length, as between two questions about a payment, for the rest of the test: nothing
 * comes of itself while it presses. What is returned ends them; what it leaves never ends, and reaches no other test.
 */
export function holdWaits(length: number) {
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

/** The clock goes on by so many hours, or back; timers run as they did. */
export function passHours(hours: number) {
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + hours * 3600 * 1000 });
  onTestFinished(() => void vi.useRealTimers());
}

/** The phone is put away for so many hours, with the mini app open. */
export function putAway(hours: number) {
  changeAppState('background');
  passHours(hours);
  changeAppState('active');
}

/** Answers the phone's dialogs with the chosen button or with their last one. Gives what they say. */
export function answerAlerts(choose: (texts: (string | undefined)[]) => string | undefined) {
  const told: string[] = [];
  const alert = vi.spyOn(Alert, 'alert').mockImplementation((_, message = '', buttons = []) => {
    told.push(message);
    const answer = choose(buttons.map(({ text }) => text));
    const button = buttons.find(({ text }) => text === answer) ?? buttons.at(-1);
    button?.onPress?.();
  });
  onTestFinished(() => alert.mockRestore());
  return told;
}

afterEach(async () => {
  changeAppState('active');
  while (openApps.length) closeMiniApp();
  // A dialog that went with its mini app comes again, and the next one a moment after it has gone.
  const rest = (time?: number) => new Promise((done) => setTimeout(done, time));
  await rest();
  while (readAlert()) await rest(800);
  closeSheets();
  // The next test would take the toast for its own.
  Toast.hide();
  toasts.clear();
});
