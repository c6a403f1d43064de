import {
  BaseNavigationContainer,
  DefaultTheme,
  LinkingContext,
  useIsFocused,
} from '@react-navigation/native';
import { createStackNavigator, type StackNavigationOptions } from '@react-navigation/stack';
import { type ReactNode, useContext, useLayoutEffect, useState, useSyncExternalStore } from 'react';
import { BackHandler as BackKey, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { BackButton } from '#components/bars/BackButton.tsx';
import { StatusBarColor } from '#components/layout/StatusBarColor.tsx';
import { Text } from '#components/text/Text.tsx';
import { insets } from '#shell/common/insets.ts';
import { pausePresses } from '#shell/common/press_throttle.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import {
  BlockedLayer,
  RouterContext,
  SceneContext,
  SceneVisibleContext,
} from '#shell/router/hooks.tsx';
import type { OpenScene } from '#shell/router/open_scene.ts';
import type { FocusedScene } from '#shell/router/router.ts';
import { ROUTE, type SceneStack } from '#shell/router/scene_stack.ts';

const Stack = createStackNavigator();
const noLinks = { options: undefined };

interface SceneRouterProps {
  stack: SceneStack;
  onFocus?: (scene: FocusedScene) => void;
}

/** Draws the scenes of a mini app above each other. */
export function SceneRouter({ stack, onFocus }: SceneRouterProps) {
  // A layout effect runs before the effects of the screens. Their listeners are then newer, and Android asks the
  // newest first.
  useLayoutEffect(() => {
    const subscription = BackKey.addEventListener('hardwareBackPress', () => {
      if (!stack.isInFront()) return false;
      stack.back();
      return true;
    });
    return () => subscription.remove();
  }, [stack]);

  const { top } = useSafeAreaInsets();
  const barHeight = top + Theme.NAV_BAR_CONTENT_HEIGHT;
  const focus = () => {
    stack.prune();
    const scene = stack.focused();
    if (scene) onFocus?.(scene);
  };
  return (
    <RouterContext value={stack}>
      <LinkingContext value={noLinks}>
        {/*
         * Not `NavigationContainer`: on phones it would handle the back key first, and leave scenes that are
         * sending a request.
         */}
        <BaseNavigationContainer
          ref={stack.navigation}
          theme={DefaultTheme}
          onReady={() => {
            focus();
            stack.drawn();
          }}
          onStateChange={focus}
        >
          <Stack.Navigator screenOptions={({ route }) => barOptions(stack.find(route), barHeight)}>
            <Stack.Screen name={ROUTE} component={SceneView} />
          </Stack.Navigator>
        </BaseNavigationContainer>
      </LinkingContext>
    </RouterContext>
  );
}

function SceneView({ route }: { route: { name: string; params?: object } }) {
  const router = useContext(RouterContext)!;
  // The scene is kept, because the router forgets it while it is still moving out.
  const [open] = useState(() => router.find(route));
  const props = useSyncExternalStore(open.subscribe, open.props);
  // `Theme` and `styles` use these insets while the screen is drawn.
  insets.follow(useSafeAreaInsets());
  const isShown = useIsFocused();
  useLayoutEffect(() => {
    if (isShown) pausePresses();
  }, [isShown]);
  const { screen: Screen, title, props: always, hideNavBar, navBarStyle } = open.scene;
  const bar = StyleSheet.flatten([styles.navBarStyle, navBarStyle]);
  return (
    <SceneContext value={open}>
      <SceneVisibleContext value={isShown}>
        <StatusBarColor color={hideNavBar ? Theme.BACKGROUND_COLOR : String(bar.backgroundColor)} />
        <Screen title={title} {...always} {...props} />
        <BlockedLayer />
      </SceneVisibleContext>
    </SceneContext>
  );
}

function barOptions(open: OpenScene, height: number): StackNavigationOptions {
  const { scene } = open;
  const inScene = (part: ReactNode) => () => <SceneContext value={open}>{part}</SceneContext>;
  return {
    headerShown: !scene.hideNavBar,
    headerTitleAlign: 'center',
    // By default iOS keeps room for a text beside the arrow, on both sides of the title.
    headerBackButtonDisplayMode: 'minimal',
    headerShadowVisible: false,
    headerStyle: [
      styles.navBarStyle,
      { height },
      scene.navBarStyle,
    ] as StackNavigationOptions['headerStyle'],
    headerTitle: inScene(<BarTitle open={open} />),
    headerLeft: inScene(<BarButton open={open} side="left" />),
    headerRight: inScene(<BarButton open={open} side="right" />),
    gestureEnabled: scene.swipeBack !== false,
    ...(scene.fromBelow && { animation: 'slide_from_bottom', gestureDirection: 'vertical' }),
    ...(scene.withoutAnimation && { animation: 'none' }),
    cardStyle: local.card,
  };
}

/** The navigator leaves room for one icon of this width at both ends. */
const ICON = 48;

/** The title of a scene. It is centred, but keeps clear of the buttons at the right end. */
function BarTitle({ open }: { open: OpenScene }) {
  const { right } = useSyncExternalStore(open.subscribe, open.read);
  const width = Math.max(0, right - ICON);
  return (
    <View style={styles.layoutRow}>
      <View style={[local.spare, { width }]} />
      {/* Cut in the middle, because the end of a title may name the shop. */}
      <Text
        numberOfLines={1}
        ellipsizeMode="middle"
        accessibilityRole="header"
        style={[styles.navBarTitleStyle, local.title, open.scene.titleStyle]}
      >
        {open.title()}
      </Text>
      <View style={{ width }} />
    </View>
  );
}

function BarButton({ open, side }: { open: OpenScene; side: 'left' | 'right' }) {
  const { bar } = useSyncExternalStore(open.subscribe, open.read);
  const button = bar[side] !== undefined ? bar[side] : open.scene[side];
  // The default back button checks by itself whether the scene is blocked.
  if (side === 'left' && button === undefined) return <BackButton />;
  if (side === 'left') {
    return (
      <>
        {button}
        <BlockedLayer />
      </>
    );
  }
  return (
    <View
      style={local.right}
      onLayout={({ nativeEvent }) => open.measure(nativeEvent.layout.width)}
    >
      {button}
      <BlockedLayer />
    </View>
  );
}

const local = StyleSheet.create({
  card: { flex: 1, backgroundColor: Theme.BACKGROUND_COLOR },
  title: { flexShrink: 1 },
  // The title keeps clear of it: beside a short one too it must not break into lines.
  right: { marginLeft: -200 },
  // Gives way before the title is cut, by however little.
  spare: { flexShrink: 1e6 },
});
