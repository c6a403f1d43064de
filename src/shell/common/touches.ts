import { DOUBLE_PRESS, SURPRISE } from './press_throttle';
import { Screen } from './screen';

let answeredAt = Number.NEGATIVE_INFINITY;

/** One of Android's own dialogs is gone, and nobody knows where it was pressed. */
export function dialogAnswered() {
  answeredAt = performance.now();
}

interface Spot {
  pageX: number;
  pageY: number;
}

/** Its buttons lie below the middle and towards the right: elsewhere a quick touch is meant. */
const liesUnderAnswers = ({ pageX, pageY }: Spot) =>
  pageX > Screen.width / 4 && pageY > Screen.height / 2;

let cameUpAt = Number.NEGATIVE_INFINITY;

/** Something else lies under the finger now: another scene, a sheet, or what they lay on. */
export function viewChanges() {
  cameUpAt = performance.now();
}

/** Whether it came up so shortly ago that nobody has seen it yet. */
export const isUnseen = () => performance.now() - cameUpAt < SURPRISE;

/** Who presses within so many milliseconds hasn't seen what came up meanwhile. By then a scene stands still. */
export const UNSEEN = 300;

/** Whether the last touch fell on what had just been drawn there, and can't be meant for it. */
export const isTooSoonFor = (drawnAt: number) =>
  series.at > drawnAt && series.at - drawnAt < UNSEEN;

/** Touches of one spot that follow one another too fast for anybody to see what they have changed. */
interface Series extends Spot {
  since: number;
  /** The last touch, and the time before it. */
  at: number;
  gap: number;
  /** What they are meant for. */
  target?: object;
}
let series: Series = { pageX: 0, pageY: 0, since: cameUpAt, at: cameUpAt, gap: 0 };

export const lastTouch = () => series.at;

/** By then everybody sees what has come up: who taps on is impatient with it. */
const SEEN = 1200;

/** How far apart the touches of one series may lie. */
const FINGER = 30;
/** Nobody waits longer for what he has pressed, and presses it again. */
const PATIENCE = 10_000;

/** Hears of each touch of a mini app, before what is touched does. */
export function noteTouch({ pageX, pageY }: Spot) {
  const at = performance.now();
  const gap = at - Math.max(series.at, cameUpAt);
  const spot = { pageX, pageY };
  const isThere = Math.hypot(pageX - series.pageX, pageY - series.pageY) < FINGER;
  if (at - answeredAt < DOUBLE_PRESS && liesUnderAnswers(spot)) {
    series = { ...spot, since: answeredAt, at, gap: 0, target: dialogAnswered };
  } else if (isThere && gap < SURPRISE && at - series.at < PATIENCE) {
    series = { ...series, at, gap };
  } else series = { ...spot, since: at, at, gap: Number.POSITIVE_INFINITY };
}

/** For what stands where something else will come up: who touches that is impatient, and means nothing that comes up there. */
export const awaits = {
  onTouchStart: () => {
    series.target ??= awaits;
  },
};

/**
 * Whether the touch was meant for this. Who taps on and on is still at what he has touched first: he doesn't mean what came up
 * under his finger since, nor the next row where one was taken away.
 */
export function isMeantFor(target: object, { pageX }: Spot, drawnAt = cameUpAt): boolean {
  // A keyboard and a screen reader press without touching.
  if (!pageX) return true;
  const { target: first, at, gap, since } = series;
  // Where he touched nothing that can be pressed, it may have been a button that is busy, or he scrolls.
  const changedAt = first ? Math.max(cameUpAt, drawnAt) : cameUpAt;
  const isNew = changedAt >= since && at - changedAt < SEEN;
  const isStray = first !== target && gap < (isNew ? SURPRISE : first ? DOUBLE_PRESS : 0);
  if (!isStray) series.target = target;
  return !isStray;
}

let typedAt = series.at;
let isTypedInVain = false;

/**
 * A dialog came up under typing fingers, and took a digit. Until it has been read no key types: an amount that lacks some
 * digits looks like one.
 */
export function typesInVain(isInVain: boolean) {
  isTypedInVain = isInVain;
}

/** The same for a key: digits follow one another that fast, and only who has touched a button before may still be at that. */
export function isTyped(keys: object, touch: Spot, drawnAt?: number): boolean {
  if (isTypedInVain) return false;
  series.target ??= keys;
  const isKeys = isMeantFor(keys, touch, drawnAt);
  if (isKeys) typedAt = series.at;
  return isKeys;
}

/** Who types presses again within so many milliseconds. */
export const TYPING = 1000;

/** How long it may take until he who types an amount has ended. Whoever has touched something else since no longer types. */
export const typesOnFor = () =>
  typedAt === series.at ? Math.max(0, typedAt + TYPING - performance.now()) : 0;
