/**
 * The clock of the mini apps under test, which nobody waits for: time flies while a test waits, in its order and no
 * faster than the page keeps up with, and stands still from a press until the test goes on. Vitest and its browser keep
 * the real one.
 */

interface Wait {
  due: number;
  work(): void;
  /** Of one that comes again and again. */
  every?: number;
}

const real = {
  clearTimeout: clearTimeout.bind(window),
  requestAnimationFrame: requestAnimationFrame.bind(window),
};
/** Milliseconds that go by while the page is drawn once. */
const PACES = { waiting: 80, pressing: 16, pressed: 0 };
/** A slow phone draws few pictures. */
const FRAME = 40;
/** A person looks before going on, until what moves has come to rest. */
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

/** Answers that have come, and what React is to draw, have their turn. */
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
    // What is due at one moment happens before anything else does.
    if (!nextWait(now)) await othersWork();
  }
  now = until;
}

let passed = Promise.resolve();
const pass = (time: number) => (passed = passed.then(() => passNow(time)));

/** Views are measured, and those that come into sight told, while the page is drawn. */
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

  // Playwright presses a button as soon as it comes up; a person sees it first. The second press of a double one follows at
  // once.
  document.addEventListener(
    'mousedown',
    ({ isTrusted, detail }) => {
      if (isTrusted && detail === 1) now += GLANCE;
    },
    true,
  );
  // At the document, which a press never reaches that Playwright is to try again.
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
    // The page has nothing to do while a busy machine brings the press.
    pace = PACES.pressing;
    try {
      return await send(...command);
    } finally {
      pace = PACES.waiting;
    }
  };
}
