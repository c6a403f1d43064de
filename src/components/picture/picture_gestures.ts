import { useEffect, useRef } from 'react';
import type { GestureResponderEvent, NativeTouchEvent } from 'react-native';
import { usePageMotion } from './page_motion';
import {
  doubleTapScale,
  type FingerPosition,
  followFingers,
  type Size,
  whole,
  within,
  type Zoom,
} from './zoom';

interface PictureGesturesOptions {
  images: string[];
  start: number;
  page: Size;
  onTap: () => void;
}

/** The start of a movement. It starts again when a finger is added or lifted. */
interface Hold {
  fingers: number;
  grip: FingerPosition;
  zoom: Zoom;
  pull: number;
}

const DOUBLE_TAP_TIME = 250;
const TAP_TIME = 500;
const TAP_SLOP = 8;
const FLICK_TIME = 300;
const FLICK_LENGTH = 30;

/** Turns and enlarges pictures with the fingers. `handlers` are the props of the view that takes the touches. */
export function usePictureGestures({ images, start, page, onTap }: PictureGesturesOptions) {
  const { current, position, animated, place, moveTo, finish } = usePageMotion(start, page);
  const sizes = useRef<{ [index: number]: Size }>({});
  const touch = useRef({ hold: null as Hold | null, began: 0, moved: false, fingers: 0 });
  const picture = () => sizes.current[position.current.index] ?? page;
  const hasPage = (turn: number) => images[position.current.index + turn] !== undefined;

  function hold(touches: NativeTouchEvent[]) {
    const { zoom, pull } = position.current;
    touch.current.hold = { fingers: touches.length, grip: gripOf(touches, page), zoom, pull };
    touch.current.fingers = Math.max(touch.current.fingers, touches.length);
  }

  function begin({ nativeEvent }: GestureResponderEvent) {
    finish();
    touch.current = { hold: null, began: Date.now(), moved: false, fingers: 0 };
    hold(nativeEvent.touches);
  }

  function move({ nativeEvent: { touches } }: GestureResponderEvent) {
    const from = touch.current.hold;
    if (!from || touches.length !== from.fingers) return hold(touches);
    const grip = gripOf(touches, page);
    const isSingle = touches.length === 1;
    touch.current.moved ||= Math.hypot(grip.x - from.grip.x, grip.y - from.grip.y) > TAP_SLOP;
    if (isSingle && !touch.current.moved) return;
    const wanted = followFingers(from.zoom, from.grip, grip, 2 * doubleTapScale(picture(), page));
    const zoom = within(wanted, picture(), page);
    // At the edge of the picture, the rest of the movement turns the page.
    const pull = from.pull + (isSingle ? wanted.x - zoom.x : 0);
    place(zoom, hasPage(-Math.sign(pull)) ? pull : pull / 3);
  }

  function end({ nativeEvent }: GestureResponderEvent) {
    const { began, moved, fingers } = touch.current;
    const time = Date.now() - began;
    if (!moved && fingers === 1) {
      if (time < TAP_TIME) tap(gripOf(nativeEvent.changedTouches, page));
      return;
    }
    const { zoom, pull } = position.current;
    const isFlick = time < FLICK_TIME && Math.abs(pull) > FLICK_LENGTH;
    turnPage(isFlick || Math.abs(pull) > page.width / 3 ? -Math.sign(pull) : 0, zoom);
  }

  /** Turns to the next (1) or previous (-1) page. Without one, the picture moves back to `zoom`. */
  function turnPage(turn: number, zoom = whole) {
    if (turn !== 0 && hasPage(turn)) moveTo(whole, turn);
    else moveTo(zoom);
  }

  const tap = useTaps(onTap, ({ x, y }) => {
    if (position.current.zoom.scale > 1) return moveTo(whole);
    const scale = doubleTapScale(picture(), page);
    moveTo(within({ scale, x: x * (1 - scale), y: y * (1 - scale) }, picture(), page));
  });

  const handlers = {
    onStartShouldSetResponder: () => true,
    onResponderTerminationRequest: () => false,
    onResponderGrant: begin,
    onResponderMove: move,
    onResponderRelease: end,
    onResponderTerminate: () => moveTo(position.current.zoom),
  };
  return { current, animated, sizes, turnPage, handlers };
}

/** Tells single taps from double taps. A single tap is reported once no second one can follow. */
function useTaps(onTap: () => void, onDoubleTap: (at: FingerPosition) => void) {
  const pending = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(pending.current), []);
  return (at: FingerPosition) => {
    const isSecond = pending.current !== undefined;
    clearTimeout(pending.current);
    pending.current = undefined;
    if (isSecond) return onDoubleTap(at);
    pending.current = setTimeout(() => {
      pending.current = undefined;
      onTap();
    }, DOUBLE_TAP_TIME);
  };
}

function gripOf(touches: NativeTouchEvent[], page: Size): FingerPosition {
  const [first, second = first] = touches;
  if (!first || !second) return { x: 0, y: 0, spread: 0 };
  return {
    x: (first.pageX + second.pageX - page.width) / 2,
    y: (first.pageY + second.pageY - page.height) / 2,
    spread: Math.hypot(first.pageX - second.pageX, first.pageY - second.pageY),
  };
}
