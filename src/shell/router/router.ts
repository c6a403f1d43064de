import type { ComponentType, ReactNode } from 'react';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';

/**
 * A screen with the key that links and the back-end use for it. The module of the screen exports it (`export const
 * orderScene = scene({ key: 'order', screen: OrderScreen })`), and other screens open it with
 * `router.open(orderScene, { id })`. It doesn't have to be in the scenes of the mini app.
 */
export interface Scene<Props = unknown> {
  key: string;
  // biome-ignore lint/suspicious/noExplicitAny: each screen has properties of its own, which `scene` checks
  screen: ComponentType<any>;
  /** The title. The screen gets it as a prop too. A `title` given when the scene is opened replaces it. */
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
  /** Opens without an animation. */
  withoutAnimation?: boolean;
  /** Whether the scene can be left by a swipe. True by default. */
  swipeBack?: boolean;
}

/**
 * Defines a scene, and infers the props of its screen. If the mini app passes some of them to every screen, write
 * the others as a type: `const articleScene: Scene<{ id: number }> = { … }`.
 */
export const scene = <Props>(row: Scene<Props> & { screen: ComponentType<Props> }): Scene<Props> =>
  row;

/** For a scene that comes from below, with a title bar of its own: `scene({ key, screen, ...fromBelow })`. */
export const fromBelow = { hideNavBar: true, fromBelow: true, swipeBack: false } as const;

/** The title bar of an open scene. Its fields replace those of the `Scene`. */
export type SceneBar = Pick<Scene, 'title' | 'left' | 'right'>;
export type SceneProps = { title?: string; [name: string]: unknown };

/**
 * Opens a scene with the props of its screen, or by its key. If importing the scene would be circular, its type is
 * enough: `router.open<typeof orderScene>('order', { id })`.
 */
export interface Open {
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

/** The props of a scene in the action that is dispatched when it gets the focus. */
export type FocusedScene = SceneProps & { sceneKey: string };

export interface Router {
  /** Opens a scene above the current one. */
  open: Open;
  /**
   * Goes back one scene; from the first it leaves the mini app. A screen's own router only leaves that screen: while
   * it is covered, or gone, nothing happens.
   */
  back(): void;
  /** Takes a screen's own scene away, also from under others, without asking about unsaved text. */
  close(): void;
  /** Asks about unsaved text, then takes another way out of the scene. */
  leave(go: () => void): void;
  /**
   * Whether the scene of this router still lies in front. A worker asks it before it opens anything after an answer:
   * `after: (link, _, router) => router.isHere() && Page.jump(link)`.
   */
  isShown(): boolean;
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
