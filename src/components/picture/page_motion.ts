import { useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { Animated } from 'react-native';
import { Theme } from '#shell/common/theme.ts';
import { type Size, whole, type Zoom } from './zoom';

/** Where the pictures are, or are moving to. */
interface Position {
  /** Index of the picture in the middle. */
  index: number;
  zoom: Zoom;
  /** How far the pictures are pulled aside, to turn the page. */
  pull: number;
}

/** Moves a row of pictures, each on a page of its own. `current` is the picture in the middle. */
export function usePageMotion(start: number, page: Size) {
  const [current, setCurrent] = useState(start);
  const position = useRef<Position>({ index: start, zoom: whole, pull: 0 });
  const [animated] = useState(() => ({
    shift: new Animated.Value(0),
    scale: new Animated.Value(1),
    x: new Animated.Value(0),
    y: new Animated.Value(0),
  }));
  const valuesOf = ({ index, zoom, pull }: Position) =>
    Object.entries({ ...zoom, shift: pull - index * page.width }) as [
      keyof typeof animated,
      number,
    ][];

  /** Moves the pictures at once. */
  function place(zoom: Zoom, pull: number) {
    position.current = { index: position.current.index, zoom, pull };
    for (const [name, value] of valuesOf(position.current)) animated[name].setValue(value);
  }

  /** Moves the pictures with an animation, and turns some pages. */
  function moveTo(zoom: Zoom, pages = 0) {
    const index = position.current.index + pages;
    position.current = { index, zoom, pull: 0 };
    const movements = valuesOf(position.current).map(([name, toValue]) =>
      Animated.timing(animated[name], {
        toValue,
        duration: 220,
        easing: Theme.EASING_OUT,
        useNativeDriver: true,
      }),
    );
    Animated.parallel(movements).start(({ finished }) => finished && setCurrent(index));
  }

  /** Ends a running animation at its target. */
  function finish() {
    place(position.current.zoom, 0);
    setCurrent(position.current.index);
  }

  const refit = useEffectEvent((_pageWidth: number) => place(whole, 0));
  useLayoutEffect(() => refit(page.width), [page.width]);
  return { current, position, animated, place, moveTo, finish };
}
