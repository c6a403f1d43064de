import { useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { Animated } from 'react-native';
import { Theme } from '#shell/common/theme.ts';
import { NO_ZOOM, type Size, type Zoom } from './zoom';

/** Where the pictures are, or are moving to. */
interface Position {
  /** Index of the picture in the middle. */
  index: number;
  zoom: Zoom;
  /** How far a finger has pulled the row to the right, in points. Negative to the left. */
  pull: number;
}

/** Moves a row of pictures, each on a page of its own. `currentIndex` changes when a movement ends. */
export function usePageMotion(start: number, pageSize: Size) {
  const [currentIndex, setCurrentIndex] = useState(start);
  const position = useRef<Position>({ index: start, zoom: NO_ZOOM, pull: 0 });
  const [animated] = useState(() => ({
    shift: new Animated.Value(0),
    scale: new Animated.Value(1),
    x: new Animated.Value(0),
    y: new Animated.Value(0),
  }));
  /** Returns each animated value with the number that it has at a position. */
  const valuesAt = ({ index, zoom, pull }: Position): [Animated.Value, number][] => [
    [animated.shift, pull - index * pageSize.width],
    [animated.scale, zoom.scale],
    [animated.x, zoom.x],
    [animated.y, zoom.y],
  ];

  /** Moves the pictures without an animation. */
  function place(zoom: Zoom, pull: number) {
    position.current = { index: position.current.index, zoom, pull };
    for (const [animatedValue, value] of valuesAt(position.current)) animatedValue.setValue(value);
  }

  /** Moves the pictures with an animation. `pages` is 1 to turn to the next page, and -1 for the previous one. */
  function moveTo(zoom: Zoom, pages = 0) {
    const index = position.current.index + pages;
    position.current = { index, zoom, pull: 0 };
    const movements = valuesAt(position.current).map(([animatedValue, toValue]) =>
      Animated.timing(animatedValue, {
        toValue,
        duration: 220,
        easing: Theme.EASING_OUT,
        useNativeDriver: true,
      }),
    );
    Animated.parallel(movements).start(({ finished }) => finished && setCurrentIndex(index));
  }

  /** Ends a running animation at its target. */
  function finishAnimation() {
    place(position.current.zoom, 0);
    setCurrentIndex(position.current.index);
  }

  // Places the pictures at the start, and again when the phone is turned, as the pages then get another width.
  // `_pageWidth` is there only because lint allows no dependency that the effect doesn't use.
  const fitToPage = useEffectEvent((_pageWidth: number) => place(NO_ZOOM, 0));
  useLayoutEffect(() => fitToPage(pageSize.width), [pageSize.width]);
  return { currentIndex, position, animated, place, moveTo, finishAnimation };
}
