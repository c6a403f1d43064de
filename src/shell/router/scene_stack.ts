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

/** The only route of the navigator. The content of a scene is kept in its `OpenScene`. */
export const ROUTE = 'scene';
type Route = { name: string; params?: object };

/** The open mini apps. The last one is in front. */
const inFront: SceneStack[] = [];

let seenAt = 0;
/**
 * Tells the mini app in front that the user is back from a page of the host app. The host sends no event when a
 * page closes.
 */
export function detectReturn() {
  if (!Page.hasOpened(seenAt)) return;
  seenAt = performance.now();
  inFront.at(-1)?.comeBack();
}
// On Android the program pauses under a page of the host. On iOS a touch is the only sign.
AppState.addEventListener('change', (state) => {
  if (Platform.OS === 'android' && state === 'active') detectReturn();
});

/** The router of an open mini app. */
export class SceneStack implements Router {
  readonly navigation = createNavigationContainerRef<ParamListBase>();
  private opened = new Map<string, OpenScene>();
  private count = 0;
  private early: (() => void)[] = [];
  private leftAt = Number.NEGATIVE_INFINITY;
  private returns = new Set<() => void>();

  constructor(private scenes: Scene[]) {}

  // Arrow functions, so that screens can pass them on: `onPress={router.back}`.

  open: Open = (scene: string | Scene, props: SceneProps = {}) => {
    this.whenDrawn(() => {
      const top = this.top();
      const row = this.row(scene);
      // A double press opens one scene.
      if (!row || (top?.scene.key === row.key && isEqualIgnoringFunctions(top.read().props, props)))
        return;
      this.navigation.dispatch(StackActions.push(ROUTE, this.prepare(row, props)));
    });
  };

  back = () => {
    this.whenDrawn(() => {
      // A double press closes one scene.
      if (this.top()?.isBlocked() || performance.now() - this.leftAt < DOUBLE_PRESS) return;
      this.leftAt = performance.now();
      void this.leave(this.goBack);
    });
  };

  private goBack = () => {
    if (this.navigation.canGoBack()) this.navigation.dispatch(CommonActions.goBack());
    else BackHandler.exitApp();
  };

  leave = async (go: () => void) => {
    const scene = this.top();
    if (scene?.isBlocked()) return;
    if (scene?.question) {
      if (!(await scene.question())) return;
      scene.question = undefined;
    }
    go();
  };

  close = () => this.back();

  /** The router for one scene. It can only close that scene. */
  forScene(scene: OpenScene): Router {
    const isOnTop = () => this.top() === scene && this.isInFront();
    const { open, leave, backTo, replace, refresh } = this;
    return {
      ...{ open, leave, backTo, replace, refresh },
      isShown: isOnTop,
      back: () => this.whenDrawn(() => isOnTop() && this.back()),
      close: () =>
        this.whenDrawn(() => {
          if (isOnTop()) return this.goBack();
          const routes = this.routes();
          const others = routes.filter((route) => this.find(route) !== scene);
          if (others.length < routes.length) {
            this.navigation.dispatch(
              CommonActions.reset({ index: others.length - 1, routes: others }),
            );
          }
        }),
    };
  }

  /** The router for the scene that is visible now. */
  forShownScene(): Router {
    const top = this.top();
    return top ? this.forScene(top) : this;
  }

  isShown = () => this.isInFront();

  backTo: Open = (scene: string | Scene, props: SceneProps = {}) => {
    this.whenDrawn(() => {
      const key = typeof scene === 'string' ? scene : scene.key;
      const open = this.routes().map((route) => this.find(route));
      const index = open.findLastIndex((one) => one.scene.key === key);
      if (index < 0) {
        const row = this.row(scene);
        if (row) this.navigation.dispatch(StackActions.replace(ROUTE, this.prepare(row, props)));
        return;
      }
      open[index]!.change(props, {});
      const above = open.length - 1 - index;
      if (above) this.navigation.dispatch(StackActions.pop(above));
    });
  };

  replace: Open = (scene: string | Scene, props: SceneProps = {}) => {
    this.whenDrawn(() => {
      const row = this.row(scene);
      if (!row) return;
      const routes = [{ name: ROUTE, params: this.prepare(row, props) }];
      this.navigation.dispatch(CommonActions.reset({ index: 0, routes }));
    });
  };

  refresh = ({ left, right, ...props }: SceneProps & SceneBar) => {
    const bar = definedOnly({ title: props.title, left, right });
    this.whenDrawn(() => this.top()?.change(props, bar));
  };

  /** Puts the mini app in front of the open ones, until the returned function is called. */
  show() {
    inFront.push(this);
    seenAt = performance.now();
    return () => {
      const wasInFront = inFront.at(-1) === this;
      inFront.splice(inFront.indexOf(this), 1);
      if (wasInFront) inFront.at(-1)?.comeBack();
    };
  }

  comeBack() {
    for (const listener of this.returns) listener();
  }

  /** Whether the mini app isn't covered by another one. */
  isInFront = () => !inFront.includes(this) || inFront.at(-1) === this;

  /** Runs when a mini app or a page of the host that covered this one has closed. */
  onReturn = (listener: () => void) => {
    this.returns.add(listener);
    return () => void this.returns.delete(listener);
  };

  /** Called when the first scene is drawn. Runs the calls that its screen made while it was mounting. */
  drawn() {
    for (const run of this.early.splice(0)) run();
  }

  /** The open scene of a route. */
  find(route: Route): OpenScene {
    const id = idOf(route);
    const existing = this.opened.get(id);
    if (existing) return existing;
    const first = this.scenes.find((scene) => scene.initial) ?? this.scenes[0]!;
    const open = new OpenScene(first, {});
    this.opened.set(id, open);
    return open;
  }

  /** Forgets the scenes that were closed. */
  prune() {
    const ids = new Set(this.routes().map(idOf));
    for (const id of this.opened.keys()) if (!ids.has(id)) this.opened.delete(id);
  }

  top(): OpenScene | undefined {
    const route = this.routes().at(-1);
    return route && this.find(route);
  }

  focused(): FocusedScene | undefined {
    const top = this.top();
    if (!top) return undefined;
    return { ...top.read().props, title: top.title(), sceneKey: top.scene.key };
  }

  private routes(): Route[] {
    return this.navigation.isReady() ? (this.navigation.getRootState()?.routes ?? []) : [];
  }

  private row(scene: string | Scene): Scene | undefined {
    if (typeof scene !== 'string') return scene;
    const open = [...this.opened.values()].map((one) => one.scene);
    const row = [...this.scenes, ...open].find(({ key }) => key === scene);
    if (!row) console.error(`This mini app has no scene "${scene}"`);
    return row;
  }

  private prepare(row: Scene, props: SceneProps) {
    const id = String(++this.count);
    this.opened.set(id, new OpenScene(row, props));
    return { id };
  }

  private whenDrawn(run: () => void) {
    if (this.navigation.isReady()) run();
    else this.early.push(run);
  }
}

/** The id of a route. Empty for the first scene. */
const idOf = ({ params }: Route): string => (params as { id?: string } | undefined)?.id ?? '';

function definedOnly<T extends object>(record: T): Partial<T> {
  return Object.fromEntries(
    Object.entries(record).filter(([, value]) => value !== undefined),
  ) as Partial<T>;
}
