import type { Scene, SceneBar, SceneProps } from './router';

/** Gives whether the user leaves what isn't saved. */
export type LeaveQuestion = () => Promise<boolean>;

/** A scene that is open: what it was opened with and what its bar shows by now. */
export class OpenScene {
  private listeners = new Set<() => void>();
  private state: { props: SceneProps; bar: SceneBar; right: number };
  /** Asks before what was typed in it is left unsaved. */
  question?: LeaveQuestion;
  /** A form loads nothing anew by itself: what is typed there rests on what it shows. */
  isForm = false;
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

  /** Until the function that this gives is called, nobody leaves it or presses anything in it. */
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

  /** A swipe asks nobody. */
  canSwipe = () => !this.isResting() && !this.question && this.scene.swipeBack !== false;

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

  /** Notes how wide the buttons at the bar's right end are: the title keeps clear of them. */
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
