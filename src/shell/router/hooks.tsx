import { NavigationContext } from '@react-navigation/native';
import {
  createContext,
  type ReactNode,
  useCallback,
  useContext,
  useEffect,
  useLayoutEffect,
  useMemo,
  useRef,
  useSyncExternalStore,
} from 'react';
import { BackHandler as BackKey, Keyboard, StyleSheet, View } from 'react-native';
import { noop } from '../common/noop';
import { useLatestCallback } from '../common/use_latest_callback';
import type { LeaveQuestion, OpenScene } from './open_scene';
import type { Router, SceneBar } from './router';
import type { SceneStack } from './scene_stack';

export const RouterContext = createContext<SceneStack | null>(null);
export const SceneContext = createContext<OpenScene | null>(null);
/** False while another scene covers this one. */
export const SceneVisibleContext = createContext(true);

/** The router of the scene that the component belongs to. */
export function useRouter(): Router {
  const stack = useContext(RouterContext);
  const scene = useContext(SceneContext);
  if (!stack) throw new Error('useRouter: there is no scene router above this component');
  return useMemo(() => (scene ? stack.forScene(scene) : stack), [stack, scene]);
}

/** Returns a function that allows or forbids the swipe back, depending on the current state of the scene. */
function useUpdateSwipe() {
  const scene = useContext(SceneContext);
  const navigation = useContext(NavigationContext);
  return useCallback(
    () => navigation?.setOptions({ gestureEnabled: scene?.canSwipe() }),
    [scene, navigation],
  );
}

/** Asks a question before the scene of the component is left, unless `ask` is null. */
export function useLeaveQuestion(ask: LeaveQuestion | null) {
  const scene = useContext(SceneContext);
  const updateSwipe = useUpdateSwipe();
  useLayoutEffect(() => {
    if (!scene || !ask) return;
    scene.leaveQuestion = ask;
    updateSwipe();
    return () => {
      scene.leaveQuestion = undefined;
      updateSwipe();
    };
  }, [scene, updateSwipe, ask]);
}

/**
 * Marks the scene as a form. The data of a form isn't refreshed automatically, because the typed text belongs to the
 * data on screen.
 */
export function useFormScene(isForm = true) {
  const scene = useContext(SceneContext);
  useLayoutEffect(() => {
    if (scene && isForm) scene.isForm = true;
  }, [scene, isForm]);
}

/**
 * Blocks the scene of the component while `isOn`, for instance while a form is sent. The scene and its overlays then
 * ignore presses and input, and the user can't leave the scene.
 */
export function useBlockScene(isOn: boolean) {
  const scene = useContext(SceneContext);
  const updateSwipe = useUpdateSwipe();
  useLayoutEffect(() => {
    if (!isOn) return;
    Keyboard.dismiss();
    const unblock = scene?.block();
    updateSwipe();
    return () => {
      unblock?.();
      updateSwipe();
    };
  }, [scene, updateSwipe, isOn]);
}

/** Whether the scene of the component is blocked by `useBlockScene`. */
export function useIsBlocked(): boolean {
  const scene = useContext(SceneContext);
  return useSyncExternalStore(scene?.subscribe ?? neverNotify, () => !!scene?.isBlocked());
}
const neverNotify = () => noop;

/** A transparent layer that catches all presses while the scene is blocked. */
export function BlockedLayer() {
  // Phones skip views without content unless `collapsable` is false.
  return useIsBlocked() && <View collapsable={false} style={StyleSheet.absoluteFill} />;
}

/** Sets the title and the buttons of the scene that the component belongs to. */
export function useSceneBar(bar: SceneBar) {
  const scene = useContext(SceneContext);
  // Runs at each render, so that the buttons use the current state.
  useEffect(() => scene?.change({}, bar));
}

/**
 * Runs when the scene is visible again after it was covered by another scene, another mini app or a page of the
 * host app.
 */
export function useSceneReturn(run: () => void) {
  const stack = useContext(RouterContext);
  const isShown = useContext(SceneVisibleContext);
  const wasCovered = useRef(false);
  const runLatest = useLatestCallback(run);
  useEffect(() => {
    if (!isShown) {
      wasCovered.current = true;
      return;
    }
    if (wasCovered.current) runLatest();
    wasCovered.current = false;
    return stack?.onReturn(runLatest);
  }, [stack, isShown]);
}

/** Handles the phone's back key while the scene is visible and its mini app is in front. */
export function useBackKey(run: () => void, isOn = true) {
  const stack = useContext(RouterContext);
  const scene = useContext(SceneContext);
  const isShown = useContext(SceneVisibleContext);
  const runLatest = useLatestCallback(run);
  useEffect(() => {
    if (!isShown || !isOn) return;
    const subscription = BackKey.addEventListener('hardwareBackPress', () => {
      if (stack && !stack.isInFront()) return false;
      if (!scene?.isBlocked()) runLatest();
      return true;
    });
    return () => subscription.remove();
  }, [stack, scene, isShown, isOn]);
}

/** Passes the contexts of a scene on to elements that are drawn outside it, such as overlays. */
export function useSceneBridge(): (children: ReactNode) => ReactNode {
  const router = useContext(RouterContext);
  const scene = useContext(SceneContext);
  const isShown = useContext(SceneVisibleContext);
  const navigation = useContext(NavigationContext);
  return (children) => (
    <RouterContext value={router}>
      <NavigationContext value={navigation}>
        <SceneContext value={scene}>
          <SceneVisibleContext value={isShown}>{children}</SceneVisibleContext>
        </SceneContext>
      </NavigationContext>
    </RouterContext>
  );
}
