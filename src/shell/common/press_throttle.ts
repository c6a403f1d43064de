import { useRef } from 'react';

/** Presses that follow one another within so many milliseconds are one that was made twice. */
export const DOUBLE_PRESS = 300;

/**
 * Whoever is about to press can't stop any more: as a dialog comes up, he would agree to what he hasn't read, and as it is
 * taken back, press what lies under it.
 */
export const SURPRISE = 600;

let openedAt = Number.NEGATIVE_INFINITY;

/** Another page is on its way: who presses the same button now has pressed twice. */
export function pageOpens() {
  openedAt = performance.now();
}

/** Whether a page was opened since then, so shortly ago that nobody has seen it yet. */
export const hasJustOpened = (since: number) =>
  openedAt >= since && performance.now() - openedAt < DOUBLE_PRESS;

let answeredAt = Number.NEGATIVE_INFINITY;

/** One of the phone's own dialogs is gone, and nobody knows where it was pressed. */
export function dialogAnswered() {
  answeredAt = performance.now();
}

/** Whether that was so shortly ago that a press now is the second one, on what lay under the dialog. */
export const hasJustAnswered = () => performance.now() - answeredAt < DOUBLE_PRESS;

export interface Spot {
  pageX: number;
  pageY: number;
}
let pressed: (Spot & { at: number; by: object }) | undefined;
export const lastPress = () => pressed;

/** Systems wait as long for the second of a double press. A person takes longer to see what came up, and to press it. */
const SLOWEST_DOUBLE_PRESS = 500;
/** How far apart the two may lie. */
const FINGER = 30;

/** Whether a press there is the second one of a double press. */
const isSecondPress = (first: typeof pressed, { pageX, pageY }: Spot, longest: number) =>
  !!first &&
  performance.now() - first.at < longest &&
  Math.hypot(pageX - first.pageX, pageY - first.pageY) < FINGER;

/** Nobody has read a list so soon and chosen what lies right under his finger: he goes on pressing what opened it. */
export const UNREAD = 1000;

/**
 * Tells which presses on something that has just come up were meant for the button that has brought it up: those on the same
 * spot, however many, until another one is touched.
 */
export function followOpener(longest = SLOWEST_DOUBLE_PRESS) {
  let opener = pressed;
  return (spot: Spot) => {
    if (!isSecondPress(opener, spot, longest)) opener = undefined;
    return !!opener;
  };
}

/**
 * Notes what is pressed, and where: what that brings up may lie under the finger. False where it is the second one of a
 * double press, and hits what the first has moved there, as the next row where one was taken away, or what a dialog lay on.
 */
export function notePress(by: object, { pageX, pageY }: Spot): boolean {
  if (pageX && hasJustAnswered()) return false;
  const first = pressed;
  // A keyboard presses nowhere.
  const isMeant =
    !pageX || by === first?.by || !isSecondPress(first, { pageX, pageY }, DOUBLE_PRESS);
  pressed = { pageX, pageY, at: performance.now(), by: isMeant ? by : first!.by };
  return isMeant;
}

/**
 * Keeps a double press from doing something twice: a press passes when none came before, or at least
 * `throttle` milliseconds after the last one that passed. It holds for the whole life of a button.
 */
export function usePressThrottle(throttle = 0) {
  const last = useRef<number | null>(null);
  return {
    last,
    passes(): boolean {
      // Somebody may set the phone's clock back; this one only runs on.
      const now = performance.now();
      if (last.current !== null && now - last.current < throttle) return false;
      last.current = now;
      return true;
    },
  };
}
