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
import { useSteady } from '../common/use_steady';
import type { LeaveQuestion, OpenScene } from './open_scene';
import type { Router, SceneBar } from './router';
import type { SceneStack } from './scene_stack';

export const RouterContext = createContext<SceneStack | null>(null);
export const SceneContext = createContext<OpenScene | null>(null);
/** Off while another scene lies over this one. */
export const ShownContext = createContext(true);

/** The router of the scene that the component belongs to. */
export function useRouter(): Router {
  const stack = useContext(RouterContext);
  const scene = useContext(SceneContext);
  if (!stack) throw new Error('useRouter: there is no scene router above this component');
  return useMemo(() => (scene ? stack.of(scene) : stack), [stack, scene]);
}

function useSwipe() {
  const scene = useContext(SceneContext);
  const navigation = useContext(NavigationContext);
  return useCallback(
    () => navigation?.setOptions({ gestureEnabled: scene?.canSwipe() }),
    [scene, navigation],
  );
}

/** Asks whoever leaves the scene of the component, while there is a question. */
export function useLeaveQuestion(ask: LeaveQuestion | null) {
  const scene = useContext(SceneContext);
  const allowSwipe = useSwipe();
  useLayoutEffect(() => {
    if (!scene || !ask) return;
    scene.question = ask;
    allowSwipe();
    return () => {
      scene.question = undefined;
      allowSwipe();
    };
  }, [scene, allowSwipe, ask]);
}

/** Makes the scene a form: it loads nothing anew by itself, for what is typed there rests on what it shows. */
export function useAsForm(isForm = true) {
  const scene = useContext(SceneContext);
  useLayoutEffect(() => {
    if (scene && isForm) scene.isForm = true;
  }, [scene, isForm]);
}

/**
 * While this is on, nobody leaves the scene of the component, and nothing in it or in its overlays can be pressed, typed or
 * picked: what it shows is being sent.
 */
export function useRest(isOn: boolean) {
  const scene = useContext(SceneContext);
  const allowSwipe = useSwipe();
  useLayoutEffect(() => {
    if (!isOn) return;
    Keyboard.dismiss();
    const wake = scene?.rest();
    allowSwipe();
    return () => {
      wake?.();
      allowSwipe();
    };
  }, [scene, allowSwipe, isOn]);
}

/** Whether the scene that the component belongs to rests. */
export function useIsResting(): boolean {
  const scene = useContext(SceneContext);
  return useSyncExternalStore(scene?.subscribe ?? nothingChanges, () => !!scene?.isResting());
}
const nothingChanges = () => noop;

/** Lies over what can be pressed in a scene while it rests. The buttons look as ever. */
export function RestGuard() {
  // Phones leave out views that draw nothing, unless they are told not to.
  return useIsResting() && <View collapsable={false} style={StyleSheet.absoluteFill} />;
}

/** Sets the title and the buttons of the scene that the component belongs to, anew at each draw. */
export function useSceneBar(bar: SceneBar) {
  const scene = useContext(SceneContext);
  // Without dependencies: a button that kept an earlier draw's values would save an old text.
  useEffect(() => scene?.change({}, bar));
}

/**
 * Runs when the scene that the component belongs to shows again, after another, another mini app or a page of the host
 * app lay over it.
 */
export function useSceneReturn(run: () => void) {
  const stack = useContext(RouterContext);
  const isShown = useContext(ShownContext);
  const wasCovered = useRef(false);
  const runLatest = useSteady(run);
  useEffect(() => {
    if (isShown && wasCovered.current) runLatest();
    wasCovered.current = !isShown;
    return isShown ? stack?.onReturn(runLatest) : undefined;
  }, [stack, isShown]);
}

/** Takes the phone's back key while the scene that the component belongs to shows, and its mini app is in front. */
export function useBackKey(run: () => void, isOn = true) {
  const stack = useContext(RouterContext);
  const scene = useContext(SceneContext);
  const isShown = useContext(ShownContext);
  const runLatest = useSteady(run);
  useEffect(() => {
    if (!isShown || !isOn) return;
    const subscription = BackKey.addEventListener('hardwareBackPress', () => {
      if (stack && !stack.isInFront()) return false;
      if (!scene?.isResting()) runLatest();
      return true;
    });
    return () => subscription.remove();
  }, [stack, scene, isShown, isOn]);
}

/** Hands the scene on to what is drawn outside it, such as overlays. */
export function useSceneBridge(): (children: ReactNode) => ReactNode {
  const router = useContext(RouterContext);
  const scene = useContext(SceneContext);
  const isShown = useContext(ShownContext);
  const navigation = useContext(NavigationContext);
  return (children) => (
    <RouterContext value={router}>
      <NavigationContext value={navigation}>
        <SceneContext value={scene}>
          <ShownContext value={isShown}>{children}</ShownContext>
        </SceneContext>
      </NavigationContext>
    </RouterContext>
  );
}
