import type { Scene, SceneBar, SceneProps } from './router';

/** Asks whether to leave with unsaved changes. Resolves with true to leave. */
export type LeaveQuestion = () => Promise<boolean>;

/** An open scene, with its current props and title bar. */
export class OpenScene {
  private listeners = new Set<() => void>();
  private state: { props: SceneProps; bar: SceneBar; right: number };
  /** Asked before the scene is left with unsaved changes. */
  question?: LeaveQuestion;
  /** A form isn't refreshed automatically, because the typed text belongs to the data on screen. */
  isForm = false;
  private blocks = new Set<object>();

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

  /** The props alone, so that the screen isn't drawn again when only its title bar changes. */
  props = () => this.state.props;

  /** Blocks leaving and presses until the returned function is called. */
  block() {
    const block = {};
    this.blocks.add(block);
    this.notifyListeners();
    return () => {
      this.blocks.delete(block);
      this.notifyListeners();
    };
  }

  isBlocked = () => this.blocks.size > 0;

  /** A swipe can't ask a question, so it is off while there is one. */
  canSwipe = () => !this.isBlocked() && !this.question && this.scene.swipeBack !== false;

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

  /** Stores the width of the buttons at the right end of the bar, so that the title keeps clear of them. */
  measure(right: number) {
    if (right !== this.state.right) this.set({ right });
  }

  private set(changes: Partial<typeof this.state>) {
    this.state = { ...this.state, ...changes };
    this.notifyListeners();
  }

  private notifyListeners() {
    for (const listener of this.listeners) listener();
  }
}
