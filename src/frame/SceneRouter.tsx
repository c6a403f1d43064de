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
/** Turns off the links of the navigation library, which mini apps don't use. */
const noLinks = { options: undefined };

interface SceneRouterProps {
  stack: SceneStack;
  onFocus?: (scene: FocusedScene) => void;
}

/** Draws the scenes of a mini app above each other. */
export function SceneRouter({ stack, onFocus }: SceneRouterProps) {
  // The newest listener gets the back key first. Layout effects run before the effects of the screens, so that a screen
  // handles the key before the router does.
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
  const handleFocus = () => {
    stack.forgetClosedScenes();
    const scene = stack.focusedScene();
    if (scene) onFocus?.(scene);
  };
  return (
    <RouterContext value={stack}>
      <LinkingContext value={noLinks}>
        {/*
         * `NavigationContainer` would handle the back key of phones itself, and close even a scene that is sending a
         * request.
         */}
        <BaseNavigationContainer
          ref={stack.navigation}
          theme={DefaultTheme}
          onReady={() => {
            handleFocus();
            stack.runEarlyCalls();
          }}
          onStateChange={handleFocus}
        >
          <Stack.Navigator
            screenOptions={({ route }) => barOptions(stack.sceneOf(route), barHeight)}
          >
            <Stack.Screen name={ROUTE} component={SceneView} />
          </Stack.Navigator>
        </BaseNavigationContainer>
      </LinkingContext>
    </RouterContext>
  );
}

function SceneView({ route }: { route: { name: string; params?: object } }) {
  const router = useContext(RouterContext)!;
  // Kept in a state, because the router forgets a closed scene while its animation still runs.
  const [openScene] = useState(() => router.sceneOf(route));
  const props = useSyncExternalStore(openScene.subscribe, openScene.getProps);
  // `Theme` and `styles` use these insets while the screen is drawn.
  insets.update(useSafeAreaInsets());
  const isShown = useIsFocused();
  useLayoutEffect(() => {
    // The second press of a double press must not hit a button of the new scene.
    if (isShown) pausePresses();
  }, [isShown]);
  const { screen: Screen, title, props: fixedProps, hideNavBar, navBarStyle } = openScene.scene;
  const barStyle = StyleSheet.flatten([styles.navBarStyle, navBarStyle]);
  return (
    <SceneContext value={openScene}>
      <SceneVisibleContext value={isShown}>
        <StatusBarColor
          color={hideNavBar ? Theme.BACKGROUND_COLOR : String(barStyle.backgroundColor)}
        />
        <Screen title={title} {...fixedProps} {...props} />
        <BlockedLayer />
      </SceneVisibleContext>
    </SceneContext>
  );
}

function barOptions(openScene: OpenScene, height: number): StackNavigationOptions {
  const { scene } = openScene;
  const inScene = (part: ReactNode) => () => <SceneContext value={openScene}>{part}</SceneContext>;
  return {
    headerShown: !scene.hideNavBar,
    headerTitleAlign: 'center',
    // By default iOS reserves space for a text beside the back arrow, which narrows the title.
    headerBackButtonDisplayMode: 'minimal',
    headerShadowVisible: false,
    headerStyle: [
      styles.navBarStyle,
      { height },
      scene.navBarStyle,
    ] as StackNavigationOptions['headerStyle'],
    headerTitle: inScene(<BarTitle openScene={openScene} />),
    headerLeft: inScene(<BarButton openScene={openScene} side="left" />),
    headerRight: inScene(<BarButton openScene={openScene} side="right" />),
    gestureEnabled: scene.swipeBack !== false,
    ...(scene.fromBelow && { animation: 'slide_from_bottom', gestureDirection: 'vertical' }),
    ...(scene.withoutAnimation && { animation: 'none' }),
    cardStyle: local.card,
  };
}

/** Width that the navigator reserves for an icon at each end of the bar. */
const RESERVED_WIDTH = 48;

/** The title of a scene. A short title is centred on the bar, and a long one ends before the buttons at the right. */
function BarTitle({ openScene }: { openScene: OpenScene }) {
  const { buttonWidth } = useSyncExternalStore(openScene.subscribe, openScene.getState);
  const extraWidth = Math.max(0, buttonWidth - RESERVED_WIDTH);
  return (
    <View style={styles.layoutRow}>
      <View style={[local.leftSpace, { width: extraWidth }]} />
      {/* A long title is shortened in the middle, because its end may name the shop. */}
      <Text
        numberOfLines={1}
        ellipsizeMode="middle"
        accessibilityRole="header"
        style={[styles.navBarTitleStyle, local.title, openScene.scene.titleStyle]}
      >
        {openScene.title()}
      </Text>
      <View style={{ width: extraWidth }} />
    </View>
  );
}

function BarButton({ openScene, side }: { openScene: OpenScene; side: 'left' | 'right' }) {
  const { bar } = useSyncExternalStore(openScene.subscribe, openScene.getState);
  // Null stands for no button.
  const button = bar[side] !== undefined ? bar[side] : openScene.scene[side];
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
      onLayout={({ nativeEvent }) => openScene.setButtonWidth(nativeEvent.layout.width)}
    >
      {button}
      <BlockedLayer />
    </View>
  );
}

const local = StyleSheet.create({
  card: { flex: 1, backgroundColor: Theme.BACKGROUND_COLOR },
  title: { flexShrink: 1 },
  // Lets a long button text extend over the space that the navigator reserves for the title.
  right: { marginLeft: -200 },
  // Balances the buttons at the right, so that the title is centred. Shrinks to nothing before the title is shortened.
  leftSpace: { flexShrink: 1e6 },
});
