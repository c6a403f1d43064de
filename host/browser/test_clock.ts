/**
 * A fast clock for the mini apps under test. Time flies while a test waits, but not faster than the page can draw.
 * After a press it stops until the test goes on. Vitest and its browser use the real clock.
 */

interface Wait {
  due: number;
  work(): void;
  /** Interval of a repeated timer. */
  every?: number;
}

const real = {
  clearTimeout: clearTimeout.bind(window),
  requestAnimationFrame: requestAnimationFrame.bind(window),
};
/** Milliseconds that pass on the test clock for each frame of the page. */
const PACES = { waiting: 80, pressing: 16, pressed: 0 };
/** Milliseconds for each animation frame, as on a slow phone. */
const FRAME = 40;
/** Time that a person looks before the next press, so that animations have finished. */
const GLANCE = 400;

let now = performance.now();
let pace = PACES.waiting;
let lastId = 1e9;
const waits = new Map<number, Wait>();

function wait(work: () => void, time: number, every?: number) {
  waits.set(++lastId, { due: now + Math.max(1, Number(time) || 0), work, every });
  return lastId;
}

function stop(id: number) {
  if (!waits.delete(id)) real.clearTimeout(id);
}

function nextWait(until: number) {
  let next: [number, Wait] | undefined;
  for (const one of waits) {
    if (one[1].due <= until && (!next || one[1].due < next[1].due)) next = one;
  }
  return next;
}

/** Lets pending answers and renders of React run first. */
const othersWork = () =>
  new Promise<void>((done) => {
    const { port1, port2 } = new MessageChannel();
    port1.onmessage = () => {
      port1.close();
      done();
    };
    port2.postMessage(null);
  });

async function passNow(time: number) {
  const until = now + time;
  for (let next = nextWait(until); next; next = nextWait(until)) {
    const [id, { due, work, every }] = next;
    now = Math.max(now, due);
    if (every === undefined) waits.delete(id);
    else waits.set(id, { work, every, due: now + Math.max(4, every) });
    try {
      work();
    } catch (error) {
      reportError(error);
    }
    // All timers of one moment run before anything else.
    if (!nextWait(now)) await othersWork();
  }
  now = until;
}

let passed = Promise.resolve();
const pass = (time: number) => (passed = passed.then(() => passNow(time)));

/** Waits for the next frame, in which views are measured and become visible. */
const drawn = () => new Promise((done) => real.requestAnimationFrame(done));

async function run() {
  for (;;) {
    await drawn();
    if (pace) await pass(pace);
  }
}

type Work = (...values: any[]) => void;

export function startTestClock() {
  Object.assign(globalThis, {
    setTimeout: (work: Work, time = 0, ...values: unknown[]) => wait(() => work(...values), time),
    setInterval: (work: Work, time = 0, ...values: unknown[]) =>
      wait(() => work(...values), time, Number(time) || 0),
    clearTimeout: stop,
    clearInterval: stop,
    requestAnimationFrame: (work: Work) => wait(() => work(now), FRAME - (now % FRAME)),
    cancelAnimationFrame: stop,
  });
  performance.now = () => now;
  run();

  // Playwright presses a button as soon as it appears, but a person sees it first. The second click of a double
  // click follows at once.
  document.addEventListener(
    'mousedown',
    ({ isTrusted, detail }) => {
      if (isTrusted && detail === 1) now += GLANCE;
    },
    true,
  );
  // On the document: presses that Playwright will repeat don't reach it.
  document.addEventListener(
    'pointerup',
    ({ isTrusted }) => {
      if (isTrusted) pace = PACES.pressed;
    },
    true,
  );
  const { commands } = (window as any).__vitest_browser_runner__;
  const send = commands.triggerCommand.bind(commands);
  commands.triggerCommand = async (...command: unknown[]) => {
    await pass(GLANCE);
    // Slows the clock down while a busy machine delivers the press.
    pace = PACES.pressing;
    try {
      return await send(...command);
    } finally {
      pace = PACES.waiting;
    }
  };
}
