import {
  CommonActions,
  createNavigationContainerRef,
  type ParamListBase,
  StackActions,
} from '@react-navigation/native';
import type { ComponentType, ReactNode } from 'react';
import { AppState, Platform, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { DOUBLE_PRESS } from '../common/press_throttle';
import { sameButCallbacks } from '../common/same_content';
import { BackHandler } from '../services/device';
import { Page } from '../services/page';

/**
 * A screen under the key by which links and the back-end name it. A screen's module offers its row
 * (`export const orderScene = scene({ key: 'order', screen: OrderScreen })`), and whoever opens it hands
 * the row over: it needs no place in the mini app's table.
 */
export interface Scene<Props = unknown> {
  key: string;
  // biome-ignore lint/suspicious/noExplicitAny: each screen has properties of its own, which `scene` checks
  screen: ComponentType<any>;
  /** The screen gets it too; a `title` among the properties that open the scene wins. */
  title?: string;
  /** Properties that the screen always gets. */
  props?: Partial<Props>;
  /** The mini app opens with this scene; without a marked one, with the first. */
  initial?: boolean;
  hideNavBar?: boolean;
  navBarStyle?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  /** In place of the back button; null for none. */
  left?: ReactNode;
  right?: ReactNode;
  fromBelow?: boolean;
  /** It stands there at once. */
  still?: boolean;
  /** On unless set to false. */
  swipeBack?: boolean;
}

/**
 * Gives a row that knows the properties of its screen. Where the mini app gives some of them to every
 * screen, the row names the others itself: `const articleScene: Scene<{ id: number }> = { … }`.
 */
export const scene = <Props>(row: Scene<Props> & { screen: ComponentType<Props> }): Scene<Props> =>
  row;

/** For a scene that comes up over the others, with a bar of its own: `scene({ key, screen, ...fromBelow })`. */
export const fromBelow = { hideNavBar: true, fromBelow: true, swipeBack: false } as const;

/** What a scene's bar shows; a field that is set wins over the scene's table row. */
export type SceneBar = Pick<Scene, 'title' | 'left' | 'right'>;
type SceneProps = { title?: string; [name: string]: unknown };

/**
 * Opens a scene: by its row, with the properties that the screen asks for, or by its key. Where the row can't be
 * imported, for that screen leads back here, its type can: `router.open<typeof orderScene>('order', { id })`.
 */
interface Open {
  <Props>(scene: Scene<Props>, ...props: Given<Props>): void;
  <Row extends { key: string } = never>(key: string, ...props: GivenBy<Row>): void;
}
type GivenBy<Row> = [Row] extends [never]
  ? [props?: SceneProps]
  : Row extends Scene<infer Props>
    ? Given<Props>
    : never;
type Given<Props> =
  Partial<Props> extends Props
    ? [props?: Props & { title?: string }]
    : [props: Props & { title?: string }];

/** The record that a focus action carries. */
export type FocusedScene = SceneProps & { sceneKey: string };

export interface Router {
  /** Opens a scene above the present one. */
  open: Open;
  /**
   * Goes back one scene; from the first it leaves the mini app. A screen's own router only leaves that screen: while
   * it is covered, or gone, nothing happens.
   */
  back(): void;
  /** Takes a screen's own scene away, also from under others, without asking about unsaved text. */
  close(): void;
  /** For another way out of the scene: asks about unsaved text first. */
  leave(go: () => void): void;
  /**
   * Whether the scene of this router still lies in front. A worker asks it before it opens anything after an answer:
   * `after: (link, _, router) => router.isHere() && Page.jump(link)`.
   */
  isHere(): boolean;
  /** Goes back to the nearest scene of this key, or opens it in place of the present one. */
  backTo: Open;
  /** Puts a scene in place of the whole stack. */
  replace: Open;
  /**
   * Gives the shown scene further properties, another title or other buttons. A screen that may be
   * covered by then titles itself with `useSceneBar`.
   */
  refresh(changes: SceneProps & SceneBar): void;
}

/** Whether somebody leaves what isn't saved. */
export type LeaveQuestion = (subjects: string[]) => Promise<boolean>;

/** A scene that is open: what it was opened with and what its bar shows by now. */
export class OpenScene {
  private listeners = new Set<() => void>();
  private state: { props: SceneProps; bar: SceneBar; right: number };
  /** While there are any, nobody leaves it: what it sends may come back refused. */
  readonly holds = new Set<object>();
  /** What is typed in it and not saved, by subject, with the question that is asked before it is left. */
  readonly unsaved = new Map<string, LeaveQuestion>();
  /** What the user types or chooses in it rests on what he has seen there: nothing of that is loaded anew by itself. */
  isForm = false;
  /** The sheets that are open over it. */
  readonly sheets = new Set<object>();
  private rests = new Set<object>();

  constructor(
    readonly scene: Scene,
    props: SceneProps,
  ) {
    this.state = { props, bar: {}, right: 0 };
  }

  subscribe = (listener: () => void) => {
    this.listeners.add(listener);
    return () => void this.listeners.delete(listener);
  };

  read = () => this.state;

  /** The screen draws again only for these, not for its bar. */
  props = () => this.state.props;

  /** Nobody changes what it shows until the function that this gives is called. */
  rest() {
    const rest = {};
    this.rests.add(rest);
    this.tell();
    return () => {
      this.rests.delete(rest);
      this.tell();
    };
  }

  isResting = () => this.rests.size > 0;

  /** By a swipe nobody is asked or held. */
  canSwipe = () => !this.holds.size && !this.unsaved.size && this.scene.swipeBack !== false;

  title(): string | undefined {
    const { props, bar } = this.state;
    return bar.title ?? props.title ?? this.scene.title;
  }

  change(props: SceneProps, bar: SceneBar) {
    const isSame = Object.keys(props).length === 0;
    this.set({
      props: isSame ? this.state.props : { ...this.state.props, ...props },
      bar: { ...this.state.bar, ...bar },
    });
  }

  /** So wide are the buttons at the bar's right end: the title keeps clear of them. */
  measure(right: number) {
    if (right !== this.state.right) this.set({ right });
  }

  private set(changes: Partial<typeof this.state>) {
    this.state = { ...this.state, ...changes };
    this.tell();
  }

  private tell() {
    for (const listener of this.listeners) listener();
  }
}

/** The navigator knows one route; what a scene shows stands in its `OpenScene`. */
export const ROUTE = 'scene';
type Route = { name: string; params?: object };

/** The open mini apps, the one in front last. */
const inFront: SceneStack[] = [];

let seenAt = 0;
/** For whoever sees a mini app: a page of the host app that lay over it tells nothing when it closes. */
export function noteReturn() {
  if (!Page.hasOpened(seenAt)) return;
  seenAt = performance.now();
  inFront.at(-1)?.comeBack();
}
// On Android the program rests under such a page. On iOS only a touch tells.
AppState.addEventListener('change', (state) => {
  if (Platform.OS === 'android' && state === 'active') noteReturn();
});

/** The router of one opened mini app. */
export class SceneStack implements Router {
  readonly navigation = createNavigationContainerRef<ParamListBase>();
  private opened = new Map<string, OpenScene>();
  private count = 0;
  private early: (() => void)[] = [];
  private leftAt = Number.NEGATIVE_INFINITY;
  private returns = new Set<() => void>();

  constructor(private scenes: Scene[]) {}

  // Bound, since screens hand them on: `onPress={router.back}`.

  open: Open = (scene: string | Scene, props: SceneProps = {}) => {
    this.whenDrawn(() => {
      const top = this.top();
      const row = this.row(scene);
      // A double press opens one scene.
      if (!row || (top?.scene.key === row.key && sameButCallbacks(top.read().props, props))) return;
      this.navigation.dispatch(StackActions.push(ROUTE, this.prepare(row, props)));
    });
  };

  back = () => {
    this.whenDrawn(() => {
      // A double press leaves one scene.
      if (this.top()?.holds.size || performance.now() - this.leftAt < DOUBLE_PRESS) return;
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
    if (scene?.holds.size) return;
    const [ask] = scene?.unsaved.values() ?? [];
    if (ask && !(await ask([...scene!.unsaved.keys()]))) return;
    scene?.unsaved.clear();
    go();
  };

  close = () => this.back();

  /** The router of one scene, which is the only one that it leaves. */
  of(scene: OpenScene): Router {
    const isOnTop = () => this.top() === scene && this.isInFront();
    const { open, leave, backTo, replace, refresh } = this;
    return {
      ...{ open, leave, backTo, replace, refresh },
      isHere: isOnTop,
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

  /** The router of the scene that shows at this moment. */
  here(): Router {
    const top = this.top();
    return top ? this.of(top) : this;
  }

  isHere = () => this.isInFront();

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

  /** The mini app lies over those that are open, until the function that this gives closes it. */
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

  /** Whether no other mini app lies over this one. */
  isInFront = () => !inFront.includes(this) || inFront.at(-1) === this;

  /** Runs whenever a mini app or a page of the host app that lay over this one has closed. */
  onReturn = (listener: () => void) => {
    this.returns.add(listener);
    return () => void this.returns.delete(listener);
  };

  /** The first scene stands: what its screen asked for while it was mounted happens now. */
  drawn() {
    for (const run of this.early.splice(0)) run();
  }

  /** The open scene that a route of the navigator shows. */
  find(route: Route): OpenScene {
    const id = idOf(route);
    const known = this.opened.get(id);
    if (known) return known;
    const first = this.scenes.find((scene) => scene.initial) ?? this.scenes[0]!;
    const open = new OpenScene(first, {});
    this.opened.set(id, open);
    return open;
  }

  /** Forgets the scenes that were left. */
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

/** The first scene has none. */
const idOf = ({ params }: Route): string => (params as { id?: string } | undefined)?.id ?? '';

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

  open: Open = (scene: string | Scene, props?: SceneProps) =>
    this.stacks.at(-1)?.open(scene as Scene, props);
  back = () => this.stacks.at(-1)?.back();
  close = () => this.stacks.at(-1)?.close();
  leave = (go: () => void) => void this.stacks.at(-1)?.leave(go);
  /** For an answer that comes later: the user may be elsewhere by then. */
  here = (): Router => this.stacks.at(-1)?.here() ?? this;
  isHere = () => !!this.stacks.at(-1)?.isHere();
  backTo: Open = (scene: string | Scene, props?: SceneProps) =>
    this.stacks.at(-1)?.backTo(scene as Scene, props);
  replace: Open = (scene: string | Scene, props?: SceneProps) =>
    this.stacks.at(-1)?.replace(scene as Scene, props);
  refresh = (changes: SceneProps & SceneBar) => this.stacks.at(-1)?.refresh(changes);
}

function definedOnly<T extends object>(record: T): Partial<T> {
  return Object.fromEntries(
    Object.entries(record).filter(([, value]) => value !== undefined),
  ) as Partial<T>;
}
