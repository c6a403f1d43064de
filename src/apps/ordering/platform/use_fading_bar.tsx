import { useMemo, useRef } from 'react';
import { type ScrollViewProps, StyleSheet } from 'react-native';
import { NavBar, type NavBarRef } from '#components/bars/NavBar.tsx';

const local = StyleSheet.create({ bar: { position: 'absolute', top: 0, left: 0, right: 0 } });

/** A title bar over the page. It fades in while a `ScrollView` with the properties `scrolling` moves. */
export function useFadingBar(title: string) {
  const bar = useRef<NavBarRef>(null);
  const scrolling = useMemo(
    (): ScrollViewProps => ({
      scrollEventThrottle: 16,
      onScroll({ nativeEvent }) {
        bar.current?.setOpacity(Math.min(1, Math.max(0, nativeEvent.contentOffset.y / 44)));
      },
    }),
    [],
  );
  return {
    bar: <NavBar ref={bar} immersive border={false} title={title} style={local.bar} />,
    scrolling,
  };
}
