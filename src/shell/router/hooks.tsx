import { NavigationContext } from '@react-navigation/native';
import {
  createContext,
  type ReactNode,
  useContext,
  useEffect,
  useLayoutEffect,
  useMemo,
  useRef,
} from 'react';
import { BackHandler as BackKey } from 'react-native';
import type { OpenScene, Router, SceneBar, SceneStack } from './router';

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

/** Nobody leaves the scene that the component belongs to while this is on. */
export function useHold(isOn: boolean) {
  const scene = useContext(SceneContext);
  const navigation = useContext(NavigationContext);
  useLayoutEffect(() => {
    if (!scene || !isOn) return;
    const hold = {};
    const allowSwipe = () => {
      const gestureEnabled = !scene.holds.size && scene.scene.swipeBack !== false;
      navigation?.setOptions({ gestureEnabled });
    };
    scene.holds.add(hold);
    allowSwipe();
    return () => {
      scene.holds.delete(hold);
      allowSwipe();
    };
  }, [scene, navigation, isOn]);
}

/** Sets the title and the buttons of the scene that the component belongs to, anew at each draw. */
export function useSceneBar(bar: SceneBar) {
  const scene = useContext(SceneContext);
  // Without dependencies: a button that kept an earlier draw's values would save an old text.
  useEffect(() => scene?.change({}, bar));
}

/**
 * Runs when the scene that the component belongs to shows again, after another, or another mini app, lay
 * over it.
 */
export function useSceneReturn(run: () => void) {
  const stack = useContext(RouterContext);
  const isShown = useContext(ShownContext);
  const wasCovered = useRef(false);
  const latest = useRef(run);
  latest.current = run;
  useEffect(() => {
    if (isShown && wasCovered.current) latest.current();
    wasCovered.current = !isShown;
    return isShown ? stack?.onReturn(() => latest.current()) : undefined;
  }, [stack, isShown]);
}

/** Takes the phone's back key while the scene that the component belongs to shows, and its mini app is in front. */
export function useBackKey(run: () => void, isOn = true) {
  const stack = useContext(RouterContext);
  const isShown = useContext(ShownContext);
  const latest = useRef(run);
  latest.current = run;
  useEffect(() => {
    if (!isShown || !isOn) return;
    const subscription = BackKey.addEventListener('hardwareBackPress', () => {
      if (stack && !stack.isInFront()) return false;
      latest.current();
      return true;
    });
    return () => subscription.remove();
  }, [stack, isShown, isOn]);
}

/** Hands the router on to what is drawn outside its scene, such as overlays. */
export function useSceneBridge(): (children: ReactNode) => ReactNode {
  const router = useContext(RouterContext);
  const scene = useContext(SceneContext);
  return (children) => (
    <RouterContext value={router}>
      <SceneContext value={scene}>{children}</SceneContext>
    </RouterContext>
  );
}
