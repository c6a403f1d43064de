import type { Scene, SceneBar, SceneProps } from './router';

/** Asks whether to leave with unsaved changes. Resolves with true to leave. */
export type LeaveQuestion = () => Promise<boolean>;

/** An open scene, with its current props and title bar. */
export class OpenScene {
  private listeners = new Set<() => void>();
  private state: { props: SceneProps; bar: SceneBar; buttonWidth: number };
  leaveQuestion?: LeaveQuestion;
  /** Returning to a form doesn't refresh its data, because the user's changes are based on the shown data. */
  isForm = false;
  /** The requests and other work that block the scene now. */
  private blocks = new Set<object>();

  constructor(
    readonly scene: Scene,
    props: SceneProps,
  ) {
    this.state = { props, bar: {}, buttonWidth: 0 };
  }

  subscribe = (listener: () => void) => {
    this.listeners.add(listener);
    return () => void this.listeners.delete(listener);
  };

  getState = () => this.state;

  /** The props alone, so that the screen isn't drawn again when only its title bar changes. */
  getProps = () => this.state.props;

  /** Ignores presses and attempts to leave, until the returned function is called. */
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

  /** Whether a swipe leaves the scene. With a `leaveQuestion` it doesn't, because a swipe can't wait for the answer. */
  canSwipe = () => !this.isBlocked() && !this.leaveQuestion && this.scene.swipeBack !== false;

  title(): string | undefined {
    const { props, bar } = this.state;
    return bar.title ?? props.title ?? this.scene.title;
  }

  /** Changes some of the props, and some fields of the title bar. */
  change(props: SceneProps, bar: SceneBar) {
    // Without new props, `props` stays the same object, so that the screen isn't drawn again.
    const hasNewProps = Object.keys(props).length > 0;
    this.set({
      props: hasNewProps ? { ...this.state.props, ...props } : this.state.props,
      bar: { ...this.state.bar, ...bar },
    });
  }

  /** Stores the width of the buttons at the right end of the bar, so that the title keeps clear of them. */
  setButtonWidth(buttonWidth: number) {
    if (buttonWidth !== this.state.buttonWidth) this.set({ buttonWidth });
  }

  private set(changes: Partial<typeof this.state>) {
    this.state = { ...this.state, ...changes };
    this.notifyListeners();
  }

  private notifyListeners() {
    for (const listener of this.listeners) listener();
  }
}
