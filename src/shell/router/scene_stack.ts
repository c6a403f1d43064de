import {
  CommonActions,
  createNavigationContainerRef,
  type ParamListBase,
  StackActions,
} from '@react-navigation/native';
import { AppState, Platform } from 'react-native';
import { isEqualIgnoringFunctions } from '../common/is_equal';
import { DOUBLE_PRESS } from '../common/press_throttle';
import { BackHandler } from '../services/device';
import { Page } from '../services/page';
import { OpenScene } from './open_scene';
import type { FocusedScene, Open, Router, Scene, SceneBar, SceneProps } from './router';

/** All routes have this name. The id of a route tells which scene it shows. */
export const ROUTE = 'scene';
type Route = { name: string; params?: object };

/** The open mini apps. The last one covers the others. */
const openMiniApps: SceneStack[] = [];

/** Time at which a mini app was last known to be visible. */
let lastInFrontAt = 0;
/**
 * Tells the mini app in front if the user has returned from a page of the host app. The host sends no event when a page
 * closes, so this is called when the user touches the mini app.
 */
export function detectReturn() {
  if (!Page.hasOpened(lastInFrontAt)) return;
  lastInFrontAt = performance.now();
  openMiniApps.at(-1)?.notifyReturn();
}
// Android needs no touch: the program pauses while a page of the host is open, and becomes active when the page closes.
AppState.addEventListener('change', (state) => {
  if (Platform.OS === 'android' && state === 'active') detectReturn();
});

/** The router of an open mini app. */
export class SceneStack implements Router {
  readonly navigation = createNavigationContainerRef<ParamListBase>();
  /** The open scenes, by the ids of their routes. */
  private openScenes = new Map<string, OpenScene>();
  private lastId = 0;
  /** Calls that were made before the navigator was ready. */
  private earlyCalls: (() => void)[] = [];
  private lastBackAt = Number.NEGATIVE_INFINITY;
  private returnListeners = new Set<() => void>();

  constructor(private scenes: Scene[]) {}

  // Arrow functions, so that screens can pass them on: `onPress={router.back}`.

  open: Open = (sceneOrKey: string | Scene, props: SceneProps = {}) => {
    this.whenReady(() => {
      const scene = this.findScene(sceneOrKey);
      const top = this.topScene();
      // A double press opens one scene.
      const isAlreadyOpen =
        top?.scene.key === scene?.key && isEqualIgnoringFunctions(top?.getProps(), props);
      if (!scene || isAlreadyOpen) return;
      this.navigation.dispatch(StackActions.push(ROUTE, this.addScene(scene, props)));
    });
  };

  back = () => {
    this.whenReady(() => {
      const isDoublePress = performance.now() - this.lastBackAt < DOUBLE_PRESS;
      if (isDoublePress || this.topScene()?.isBlocked()) return;
      this.lastBackAt = performance.now();
      void this.leave(this.goBack);
    });
  };

  private goBack = () => {
    if (this.navigation.canGoBack()) this.navigation.dispatch(CommonActions.goBack());
    else BackHandler.exitApp();
  };

  leave = async (go: () => void) => {
    const scene = this.topScene();
    if (scene?.isBlocked()) return;
    if (scene?.leaveQuestion) {
      if (!(await scene.leaveQuestion())) return;
      // `go` may call `back`, which would ask again.
      scene.leaveQuestion = undefined;
    }
    go();
  };

  /** This router has no scene of its own, so it goes back from the visible one. */
  close = () => this.back();

  /** The router for the screen of a scene. Its `back` and `close` only affect that scene. */
  forScene(scene: OpenScene): Router {
    const isShown = () => this.topScene() === scene && this.isInFront();
    const { open, leave, backTo, replace, refresh } = this;
    return {
      open,
      leave,
      backTo,
      replace,
      refresh,
      isShown,
      back: () => this.whenReady(() => isShown() && this.back()),
      close: () => this.whenReady(() => (isShown() ? this.goBack() : this.remove(scene))),
    };
  }

  /** Removes a scene that is covered by others. */
  private remove(scene: OpenScene) {
    const routes = this.routes();
    const others = routes.filter((route) => this.sceneOf(route) !== scene);
    if (others.length === routes.length) return;
    this.navigation.dispatch(CommonActions.reset({ index: others.length - 1, routes: others }));
  }

  /** The router for the scene that is visible now. */
  forShownScene(): Router {
    const top = this.topScene();
    return top ? this.forScene(top) : this;
  }

  isShown = () => this.isInFront();

  backTo: Open = (sceneOrKey: string | Scene, props: SceneProps = {}) => {
    this.whenReady(() => {
      const key = typeof sceneOrKey === 'string' ? sceneOrKey : sceneOrKey.key;
      const openScenes = this.routes().map((route) => this.sceneOf(route));
      const index = openScenes.findLastIndex(({ scene }) => scene.key === key);
      if (index < 0) {
        const scene = this.findScene(sceneOrKey);
        if (scene) {
          this.navigation.dispatch(StackActions.replace(ROUTE, this.addScene(scene, props)));
        }
        return;
      }
      openScenes[index]!.change(props, {});
      const countAbove = openScenes.length - 1 - index;
      if (countAbove) this.navigation.dispatch(StackActions.pop(countAbove));
    });
  };

  /** Closes all open scenes, and opens another one. */
  replace: Open = (sceneOrKey: string | Scene, props: SceneProps = {}) => {
    this.whenReady(() => {
      const scene = this.findScene(sceneOrKey);
      if (!scene) return;
      const routes = [{ name: ROUTE, params: this.addScene(scene, props) }];
      this.navigation.dispatch(CommonActions.reset({ index: 0, routes }));
    });
  };

  refresh = ({ left, right, ...props }: SceneProps & SceneBar) => {
    const bar = withoutUndefined({ title: props.title, left, right });
    this.whenReady(() => this.topScene()?.change(props, bar));
  };

  /** Puts the mini app in front of all open ones. The returned function is called when it closes. */
  putInFront() {
    openMiniApps.push(this);
    lastInFrontAt = performance.now();
    return () => {
      const wasInFront = openMiniApps.at(-1) === this;
      openMiniApps.splice(openMiniApps.indexOf(this), 1);
      if (wasInFront) openMiniApps.at(-1)?.notifyReturn();
    };
  }

  /** Whether no other mini app covers this one. A mini app that is still opening isn't in the list yet. */
  isInFront = () => !openMiniApps.includes(this) || openMiniApps.at(-1) === this;

  /** Calls back when the user returns from another mini app or from a page of the host. */
  onReturn = (listener: () => void) => {
    this.returnListeners.add(listener);
    return () => void this.returnListeners.delete(listener);
  };

  notifyReturn() {
    for (const listener of this.returnListeners) listener();
  }

  /** The open scene of a route. The navigator opens the first route itself, so its scene is created here. */
  sceneOf(route: Route): OpenScene {
    const id = idOf(route);
    const existing = this.openScenes.get(id);
    if (existing) return existing;
    const first = this.scenes.find((scene) => scene.initial) ?? this.scenes[0]!;
    const openScene = new OpenScene(first, {});
    this.openScenes.set(id, openScene);
    return openScene;
  }

  forgetClosedScenes() {
    const ids = new Set(this.routes().map(idOf));
    for (const id of this.openScenes.keys()) if (!ids.has(id)) this.openScenes.delete(id);
  }

  topScene(): OpenScene | undefined {
    const route = this.routes().at(-1);
    return route && this.sceneOf(route);
  }

  focusedScene(): FocusedScene | undefined {
    const top = this.topScene();
    if (!top) return undefined;
    return { ...top.getProps(), title: top.title(), sceneKey: top.scene.key };
  }

  private routes(): Route[] {
    return this.navigation.isReady() ? (this.navigation.getRootState()?.routes ?? []) : [];
  }

  private findScene(sceneOrKey: string | Scene): Scene | undefined {
    if (typeof sceneOrKey !== 'string') return sceneOrKey;
    const openScenes = [...this.openScenes.values()].map(({ scene }) => scene);
    const scene = [...this.scenes, ...openScenes].find(({ key }) => key === sceneOrKey);
    if (!scene) console.error(`This mini app has no scene "${sceneOrKey}"`);
    return scene;
  }

  /** Stores a scene, and returns the parameters for its route. */
  private addScene(scene: Scene, props: SceneProps) {
    const id = String(++this.lastId);
    this.openScenes.set(id, new OpenScene(scene, props));
    return { id };
  }

  /** Runs a call as soon as the navigator is ready. Screens may already make calls while they mount. */
  private whenReady(run: () => void) {
    if (this.navigation.isReady()) run();
    else this.earlyCalls.push(run);
  }

  /** Called when the navigator is ready. */
  runEarlyCalls() {
    for (const run of this.earlyCalls.splice(0)) run();
  }
}

/** The id of a route. Empty for the first scene. */
const idOf = ({ params }: Route): string => (params as { id?: string } | undefined)?.id ?? '';

function withoutUndefined<T extends object>(record: T): Partial<T> {
  return Object.fromEntries(
    Object.entries(record).filter(([, value]) => value !== undefined),
  ) as Partial<T>;
}
