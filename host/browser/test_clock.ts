/**
 * A fast clock for the mini apps under test. It runs as fast as the page can draw while a test waits, and stops between
 * a press and the next step of the test. Vitest and its browser use the real clock.
 */

interface Timer {
  due: number;
  run(): void;
  /** Milliseconds between the runs of a repeated timer. */
  interval?: number;
}

const real = {
  clearTimeout: clearTimeout.bind(window),
  requestAnimationFrame: requestAnimationFrame.bind(window),
};
/** Milliseconds that pass on the test clock with each frame that the page draws. */
const PACES = { waiting: 80, pressing: 16, pressed: 0 };
/** Milliseconds between two animation frames of a mini app, as on a slow phone. */
const FRAME = 40;
/** Milliseconds that a person needs before the next press. Animations end in this time. */
const REACTION_TIME = 400;

let now = performance.now();
let pace = PACES.waiting;
/** Ids start high, so that they differ from those of real timers. */
let lastId = 1e9;
const timers = new Map<number, Timer>();

function start(run: () => void, time: number, interval?: number) {
  timers.set(++lastId, { due: now + Math.max(1, Number(time) || 0), run, interval });
  return lastId;
}

function stop(id: number) {
  if (!timers.delete(id)) real.clearTimeout(id);
}

/** The timer that ends first, if that is before the given time. */
function nextTimer(until: number) {
  let next: [id: number, timer: Timer] | undefined;
  for (const entry of timers) {
    const { due } = entry[1];
    if (due <= until && (!next || due < next[1].due)) next = entry;
  }
  return next;
}

/** Waits until pending answers have arrived and React has rendered. */
const waitForPendingWork = () =>
  new Promise<void>((done) => {
    const { port1, port2 } = new MessageChannel();
    port1.onmessage = () => {
      port1.close();
      done();
    };
    port2.postMessage(null);
  });

/** Sets the clock forward, and runs the timers that end in this time. */
async function advance(time: number) {
  const until = now + time;
  for (let next = nextTimer(until); next; next = nextTimer(until)) {
    const [id, { due, run, interval }] = next;
    now = Math.max(now, due);
    if (interval === undefined) timers.delete(id);
    else timers.set(id, { run, interval, due: now + Math.max(4, interval) });
    try {
      run();
    } catch (error) {
      reportError(error);
    }
    // Answers and renders follow when all timers of the same moment have run.
    if (!nextTimer(now)) await waitForPendingWork();
  }
  now = Math.max(now, until);
}

let lastAdvance = Promise.resolve();
/** Sets the clock forward after all earlier calls have done so. */
const queueAdvance = (time: number) => (lastAdvance = lastAdvance.then(() => advance(time)));

/** Waits for the next frame, in which views are measured and become visible. */
const nextFrame = () => new Promise((done) => real.requestAnimationFrame(done));

async function runClock() {
  for (;;) {
    await nextFrame();
    if (pace) await queueAdvance(pace);
  }
}

type Callback = (...values: any[]) => void;

export function startTestClock() {
  Object.assign(globalThis, {
    setTimeout: (callback: Callback, time = 0, ...values: unknown[]) =>
      start(() => callback(...values), time),
    setInterval: (callback: Callback, time = 0, ...values: unknown[]) =>
      start(() => callback(...values), time, Number(time) || 0),
    clearTimeout: stop,
    clearInterval: stop,
    requestAnimationFrame: (callback: Callback) =>
      start(() => callback(now), FRAME - (now % FRAME)),
    cancelAnimationFrame: stop,
  });
  performance.now = () => now;
  runClock();

  // Playwright presses a button as soon as it appears. The mini app would take this for the second press of a double
  // press, and ignore it. So the clock first goes forward by the time that a person needs; timers run after the press.
  // A real double click stays fast: its second click has the `detail` 2.
  document.addEventListener(
    'mousedown',
    ({ isTrusted, detail }) => {
      if (isTrusted && detail === 1) now += REACTION_TIME;
    },
    true,
  );
  // Only a press that hits its button gets here. Playwright stops the events of a press that misses, and presses again.
  document.addEventListener(
    'pointerup',
    ({ isTrusted }) => {
      if (isTrusted) pace = PACES.pressed;
    },
    true,
  );
  // Vitest sends a command for each press and each typed text of a test. Animations end before it is sent.
  const { commands } = (window as any).__vitest_browser_runner__;
  const send = commands.triggerCommand.bind(commands);
  commands.triggerCommand = async (...command: unknown[]) => {
    await queueAdvance(REACTION_TIME);
    // Slows the clock down while a busy machine delivers the press.
    pace = PACES.pressing;
    try {
      return await send(...command);
    } finally {
      pace = PACES.waiting;
    }
  };
}
