import { useEffect, useRef } from 'react';
import type { GestureResponderEvent, NativeTouchEvent } from 'react-native';
import { usePageMotion } from './page_motion';
import {
  doubleTapScale,
  type FingerPosition,
  followFingers,
  limitMovement,
  NO_ZOOM,
  type Size,
  type Zoom,
} from './zoom';

interface PictureGesturesOptions {
  images: string[];
  start: number;
  pageSize: Size;
  onTap: () => void;
}

/** Where the fingers and the picture were when a movement started. Adding or lifting a finger starts a new movement. */
interface Origin {
  fingerCount: number;
  fingers: FingerPosition;
  zoom: Zoom;
  pull: number;
}

interface Touch {
  startedAt: number;
  hasMoved: boolean;
  /** The largest number of fingers so far. */
  maxFingerCount: number;
  origin: Origin | null;
}

const newTouch = (): Touch => ({
  startedAt: Date.now(),
  hasMoved: false,
  maxFingerCount: 0,
  origin: null,
});

// Times in milliseconds, distances in points.
const DOUBLE_TAP_TIME = 250;
const TAP_TIME = 500;
const TAP_TOLERANCE = 8;
const FLICK_TIME = 300;
const FLICK_LENGTH = 30;

/** Turns pages and enlarges pictures with the fingers. `handlers` are the props of the view that takes the touches. */
export function usePictureGestures({ images, start, pageSize, onTap }: PictureGesturesOptions) {
  const { currentIndex, position, animated, place, moveTo, finishAnimation } = usePageMotion(
    start,
    pageSize,
  );
  const sizes = useRef<{ [index: number]: Size }>({});
  const touch = useRef(newTouch());
  const pictureSize = () => sizes.current[position.current.index] ?? pageSize;
  const hasPage = (turn: number) => images[position.current.index + turn] !== undefined;

  function startMove(touches: NativeTouchEvent[]) {
    const { zoom, pull } = position.current;
    const fingers = fingerPosition(touches, pageSize);
    touch.current.origin = { fingerCount: touches.length, fingers, zoom, pull };
    touch.current.maxFingerCount = Math.max(touch.current.maxFingerCount, touches.length);
  }

  function startTouch({ nativeEvent }: GestureResponderEvent) {
    finishAnimation();
    touch.current = newTouch();
    startMove(nativeEvent.touches);
  }

  function move({ nativeEvent: { touches } }: GestureResponderEvent) {
    const { origin } = touch.current;
    if (!origin || touches.length !== origin.fingerCount) return startMove(touches);
    const fingers = fingerPosition(touches, pageSize);
    const distance = Math.hypot(fingers.x - origin.fingers.x, fingers.y - origin.fingers.y);
    touch.current.hasMoved ||= distance > TAP_TOLERANCE;
    const isSingle = touches.length === 1;
    if (isSingle && !touch.current.hasMoved) return;

    const maxScale = 2 * doubleTapScale(pictureSize(), pageSize);
    const wantedZoom = followFingers(origin.zoom, origin.fingers, fingers, maxScale);
    const zoom = limitMovement(wantedZoom, pictureSize(), pageSize);
    // At the edge of the picture, the rest of the movement pulls the next page into view.
    const pull = origin.pull + (isSingle ? wantedZoom.x - zoom.x : 0);
    // Before the first and after the last page, the picture resists the pull.
    place(zoom, hasPage(-Math.sign(pull)) ? pull : pull / 3);
  }

  function endTouch({ nativeEvent }: GestureResponderEvent) {
    const { startedAt, hasMoved, maxFingerCount } = touch.current;
    const time = Date.now() - startedAt;
    if (!hasMoved && maxFingerCount === 1) {
      if (time < TAP_TIME) tap(fingerPosition(nativeEvent.changedTouches, pageSize));
      return;
    }
    const { zoom, pull } = position.current;
    const isFlick = time < FLICK_TIME && Math.abs(pull) > FLICK_LENGTH;
    const isFarPull = Math.abs(pull) > pageSize.width / 3;
    turnPage(isFlick || isFarPull ? -Math.sign(pull) : 0, zoom);
  }

  /** Turns to the next (1) or previous (-1) page. With 0, or without such a page, the current one stays, at `zoom`. */
  function turnPage(turn: number, zoom = NO_ZOOM) {
    if (turn !== 0 && hasPage(turn)) moveTo(NO_ZOOM, turn);
    else moveTo(zoom);
  }

  const tap = useTaps(onTap, ({ x, y }) => {
    if (position.current.zoom.scale > 1) return moveTo(NO_ZOOM);
    const scale = doubleTapScale(pictureSize(), pageSize);
    // Keeps the tapped part of the picture under the finger.
    const zoom = { scale, x: x * (1 - scale), y: y * (1 - scale) };
    moveTo(limitMovement(zoom, pictureSize(), pageSize));
  });

  const handlers = {
    onStartShouldSetResponder: () => true,
    onResponderTerminationRequest: () => false,
    onResponderGrant: startTouch,
    onResponderMove: move,
    onResponderRelease: endTouch,
    onResponderTerminate: () => moveTo(position.current.zoom),
  };
  return { currentIndex, animated, sizes, turnPage, handlers };
}

/** Tells single taps from double taps. A single tap is reported late, because a second one could follow. */
function useTaps(onTap: () => void, onDoubleTap: (at: FingerPosition) => void) {
  const singleTapTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(singleTapTimer.current), []);
  return (at: FingerPosition) => {
    const isSecond = singleTapTimer.current !== undefined;
    clearTimeout(singleTapTimer.current);
    singleTapTimer.current = undefined;
    if (isSecond) return onDoubleTap(at);
    singleTapTimer.current = setTimeout(() => {
      singleTapTimer.current = undefined;
      onTap();
    }, DOUBLE_TAP_TIME);
  };
}

function fingerPosition(touches: NativeTouchEvent[], pageSize: Size): FingerPosition {
  const [first, second = first] = touches;
  if (!first || !second) return { x: 0, y: 0, spread: 0 };
  return {
    x: (first.pageX + second.pageX) / 2 - pageSize.width / 2,
    y: (first.pageY + second.pageY) / 2 - pageSize.height / 2,
    spread: Math.hypot(first.pageX - second.pageX, first.pageY - second.pageY),
  };
}
