import {
  CommonActions,
  createNavigationContainerRef,
  type ParamListBase,
  StackActions,
} from '@react-navigation/native';
import type { ComponentType, ReactNode } from 'react';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { sameContent } from '../common/same_content';
import { BackHandler } from '../services/device';

/** One row of a mini app's table of scenes. */
export interface Scene {
  key: string;
  screen: ComponentType<any>;
  /** The screen gets it too; a `title` among the properties that open the scene wins. */
  title?: string;
  /** Properties that the screen always gets. */
  props?: object;
  /** The mini app opens with this scene; without a marked one, with the first. */
  initial?: boolean;
  hideNavBar?: boolean;
  navBarStyle?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  /** In place of the back button; null for none. */
  left?: ReactNode;
  right?: ReactNode;
  fromBelow?: boolean;
  /** On unless set to false. */
  swipeBack?: boolean;
}

/** What a scene's bar shows; a field that is set wins over the scene's table row. */
export type SceneBar = Pick<Scene, 'title' | 'left' | 'right'>;
type SceneProps = Record<string, any>;

/** The record that a focus action carries. */
export type FocusedScene = SceneProps & { sceneKey: string; title?: string };

export interface Router {
  /** Opens a scene above the present one. */
  open(key: string, props?: SceneProps): void;
  /** Goes back one scene; from the first it leaves the mini app. */
  back(): void;
  /** Goes back to the nearest scene of this key, or opens it in place of the present one. */
  backTo(key: string, props?: SceneProps): void;
  /** Puts a scene in place of the whole stack. */
  replace(key: string, props?: SceneProps): void;
  /**
   * Gives the shown scene further properties, another title or other buttons. A screen that may be
   * covered by then titles itself with `useSceneBar`.
   */
  refresh(changes: SceneProps & SceneBar): void;
}

/** A scene that is open: what it was opened with and what its bar shows by now. */
export class OpenScene {
  private listeners = new Set<() => void>();
  private state: { props: SceneProps; bar: SceneBar };

  constructor(
    readonly scene: Scene,
    props: SceneProps,
  ) {
    this.state = { props, bar: {} };
  }

  subscribe = (listener: () => void) => {
    this.listeners.add(listener);
    return () => void this.listeners.delete(listener);
  };

  read = () => this.state;

  title(): string | undefined {
    const { props, bar } = this.state;
    return bar.title ?? props.title ?? this.scene.title;
  }

  change(props: SceneProps, bar: SceneBar) {
    this.state = {
      props: { ...this.state.props, ...props },
      bar: { ...this.state.bar, ...bar },
    };
    for (const listener of this.listeners) listener();
  }
}

/** The router of one opened mini app. */
export class SceneStack implements Router {
  readonly navigation = createNavigationContainerRef<ParamListBase>();
  private opened = new Map<string, OpenScene>();
  private count = 0;
  private early: (() => void)[] = [];

  constructor(private scenes: Scene[]) {}

  /** The scene that the mini app opens with. */
  get initial(): string {
    return (this.scenes.find((scene) => scene.initial) ?? this.scenes[0]!).key;
  }

  // Bound, since screens hand them on: `onPress={router.back}`.

  open = (key: string, props: SceneProps = {}) => {
    this.whenDrawn(() => {
      const top = this.top();
      // A double press opens one scene.
      if (top?.scene.key === key && sameProps(top.read().props, props)) return;
      this.navigation.dispatch(StackActions.push(key, this.prepare(key, props)));
    });
  };

  back = () => {
    this.whenDrawn(() => {
      if (this.navigation.canGoBack()) this.navigation.goBack();
      else BackHandler.exitApp();
    });
  };

  backTo = (key: string, props: SceneProps = {}) => {
    this.whenDrawn(() => {
      const routes = this.routes();
      const index = routes.findLastIndex((route) => route.name === key);
      if (index < 0) {
        this.navigation.dispatch(StackActions.replace(key, this.prepare(key, props)));
        return;
      }
      this.find(routes[index]!).change(props, {});
      const above = routes.length - 1 - index;
      if (above) this.navigation.dispatch(StackActions.pop(above));
    });
  };

  replace = (key: string, props: SceneProps = {}) => {
    this.whenDrawn(() => {
      const routes = [{ name: key, params: this.prepare(key, props) }];
      this.navigation.dispatch(CommonActions.reset({ index: 0, routes }));
    });
  };

  refresh = ({ left, right, ...props }: SceneProps & SceneBar) => {
    const bar = definedOnly({ title: props.title, left, right });
    this.whenDrawn(() => this.top()?.change(props, bar));
  };

  /** The first scene stands: what its screen asked for while it was mounted happens now. */
  drawn() {
    for (const run of this.early.splice(0)) run();
  }

  /** The open scene that a route of the navigator shows. */
  find(route: { key?: string; name: string; params?: object }): OpenScene {
    const id = (route.params as { id?: string })?.id ?? 'first';
    const known = this.opened.get(id);
    if (known) return known;
    const open = new OpenScene(this.row(route.name), {});
    this.opened.set(id, open);
    return open;
  }

  /** Forgets the scenes that were left. */
  prune() {
    const ids = new Set(this.routes().map((route) => (route.params as any)?.id ?? 'first'));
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

  private routes() {
    return this.navigation.isReady() ? (this.navigation.getRootState()?.routes ?? []) : [];
  }

  private row(key: string): Scene {
    const scene = this.scenes.find((row) => row.key === key);
    if (!scene) throw new Error(`This mini app has no scene "${key}"`);
    return scene;
  }

  private prepare(key: string, props: SceneProps) {
    const id = String(++this.count);
    this.opened.set(id, new OpenScene(this.row(key), props));
    return { id };
  }

  private whenDrawn(run: () => void) {
    if (this.navigation.isReady()) run();
    else this.early.push(run);
  }
}

/**
 * The router as the workers of a store know it. A store outlives the roots that show it, so calls go
 * to the one opened last.
 */
export class StoreRouter implements Router {
  private stacks: SceneStack[] = [];

  attach(stack: SceneStack) {
    this.stacks.push(stack);
    return () => {
      this.stacks = this.stacks.filter((other) => other !== stack);
    };
  }

  open = (key: string, props?: SceneProps) => this.stacks.at(-1)?.open(key, props);
  back = () => this.stacks.at(-1)?.back();
  backTo = (key: string, props?: SceneProps) => this.stacks.at(-1)?.backTo(key, props);
  replace = (key: string, props?: SceneProps) => this.stacks.at(-1)?.replace(key, props);
  refresh = (changes: SceneProps & SceneBar) => this.stacks.at(-1)?.refresh(changes);
}

function definedOnly<T extends object>(record: T): Partial<T> {
  return Object.fromEntries(
    Object.entries(record).filter(([, value]) => value !== undefined),
  ) as Partial<T>;
}

/** Functions count as equal: a screen makes them anew each time it draws. */
const sameProps = (a: SceneProps, b: SceneProps) =>
  sameContent(a, b, (one, other) => typeof one === 'function' && typeof other === 'function');
