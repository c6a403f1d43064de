import type { ComponentType, ReactNode } from 'react';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';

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
  /** Opens without a movement. */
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
export type SceneProps = { title?: string; [name: string]: unknown };

/**
 * Opens a scene: by its row, with the properties that the screen asks for, or by its key. Where the row can't be
 * imported, for that screen leads back here, its type can: `router.open<typeof orderScene>('order', { id })`.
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
  /** Asks about unsaved text, then takes another way out of the scene. */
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
