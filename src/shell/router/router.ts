import type { ComponentType, ReactNode } from 'react';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';

/**
 * A screen with its title bar. The module of the screen exports the scene, and other screens open it:
 *
 *     export const orderScene = scene({ key: 'order', title: '订单', screen: OrderScreen });
 *     router.open(orderScene, { id });
 *
 * Only the first scene, and those that are opened by their key, have to be in the `scenes` of the mini app.
 */
export interface Scene<Props = unknown> {
  key: string;
  // biome-ignore lint/suspicious/noExplicitAny: each screen has properties of its own, which `scene` checks
  screen: ComponentType<any>;
  /** The screen also gets the title as a prop. A `title` among the props of `router.open` replaces it. */
  title?: string;
  /** Props that the screen always gets. */
  props?: Partial<Props>;
  /** Whether the mini app opens with this scene. By default it opens with the first one. */
  initial?: boolean;
  hideNavBar?: boolean;
  navBarStyle?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  /** Replaces the back button. Null for none. */
  left?: ReactNode;
  right?: ReactNode;
  fromBelow?: boolean;
  withoutAnimation?: boolean;
  /** Whether the scene can be left by a swipe. True by default. */
  swipeBack?: boolean;
}

/**
 * Defines a scene, and infers from its screen which props `router.open` requires. A scene that sets them itself
 * requires none: `const firstOrderScene: Scene<Partial<OrderProps>> = { key, screen, props: { id: 1 } }`.
 */
export const scene = <Props>(
  options: Scene<Props> & { screen: ComponentType<Props> },
): Scene<Props> => options;

/**
 * Options for a scene that slides in from below, and draws its own title bar: `scene({ key, screen, ...fromBelow })`.
 */
export const fromBelow = { hideNavBar: true, fromBelow: true, swipeBack: false } as const;

/** The title bar of an open scene. Its fields replace those of the `Scene`. */
export type SceneBar = Pick<Scene, 'title' | 'left' | 'right'>;
export type SceneProps = { title?: string; [name: string]: unknown };

/**
 * Opens a scene, or the scene with a key. Where importing the scene would make a circular import, import only its type,
 * so that the props are checked: `router.open<typeof orderScene>('order', { id })`.
 */
export interface Open {
  <Props>(scene: Scene<Props>, ...props: PropsToOpen<Props>): void;
  <S extends { key: string } = never>(key: string, ...props: PropsToOpenByKey<S>): void;
}
type PropsToOpenByKey<S> = [S] extends [never]
  ? [props?: SceneProps]
  : S extends Scene<infer Props>
    ? PropsToOpen<Props>
    : never;
/** The props argument. It is optional if the screen needs no props. */
type PropsToOpen<Props> =
  Partial<Props> extends Props
    ? [props?: Props & { title?: string }]
    : [props: Props & { title?: string }];

/** The scene that is visible now, with its props. */
export type FocusedScene = SceneProps & { sceneKey: string };

export interface Router {
  /** Opens a scene above the current one. */
  open: Open;
  /**
   * Goes back one scene. From the first scene it closes the mini app. Does nothing while the scene of this router is
   * covered or closed.
   */
  back(): void;
  /** Closes the scene of this router, even if others cover it, without asking about unsaved text. */
  close(): void;
  /** Asks about unsaved text, and then calls `go` to leave the scene. */
  leave(go: () => void): void;
  /**
   * Whether the scene of this router is visible. Check it before opening something after an answer:
   * `onSuccess: (link, _, router) => router.isShown() && Page.jump(link)`.
   */
  isShown(): boolean;
  /** Goes back to the last scene with the same key. If none is open, replaces the current scene. */
  backTo: Open;
  /** Closes all open scenes, not only the current one, and opens another. */
  replace: Open;
  /**
   * Changes the props, the title or the buttons of the visible scene. A screen that may be covered sets its own title
   * with `useSceneBar`.
   */
  refresh(changes: SceneProps & SceneBar): void;
}
