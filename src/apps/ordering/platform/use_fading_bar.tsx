import { useMemo, useRef } from 'react';
import { type ScrollViewProps, StyleSheet } from 'react-native';
import { NavBar, type NavBarRef } from '#components/bars/NavBar.tsx';

const local = StyleSheet.create({ bar: { position: 'absolute', top: 0, left: 0, right: 0 } });

const FADE_DISTANCE = 44;

/**
 * Returns a title bar that lies over the page, and fades in as the page is scrolled. The page's `ScrollView` takes
 * `scrollProps`.
 */
export function useFadingBar(title: string) {
  const bar = useRef<NavBarRef>(null);
  const scrollProps = useMemo(
    (): ScrollViewProps => ({
      scrollEventThrottle: 16,
      onScroll({ nativeEvent }) {
        const opacity = nativeEvent.contentOffset.y / FADE_DISTANCE;
        bar.current?.setOpacity(Math.min(1, Math.max(0, opacity)));
      },
    }),
    [],
  );
  return {
    bar: <NavBar ref={bar} immersive border={false} title={title} style={local.bar} />,
    scrollProps,
  };
}
