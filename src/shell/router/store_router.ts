import type { Open, Router, Scene, SceneBar, SceneProps } from './router';
import type { SceneStack } from './scene_stack';

/**
 * The router for the background workers of a Redux store. The store outlives its mini app, which attaches a new
 * `SceneStack` each time it opens. Calls go to the newest one.
 */
export class StoreRouter implements Router {
  private stacks: SceneStack[] = [];

  /** Adds the scenes of a mini app that opens. The returned function removes them. */
  attach(stack: SceneStack) {
    this.stacks.push(stack);
    return () => {
      this.stacks = this.stacks.filter((other) => other !== stack);
    };
  }

  private get newest() {
    return this.stacks.at(-1);
  }

  open: Open = (scene: string | Scene, props?: SceneProps) =>
    this.newest?.open(scene as Scene, props);
  back = () => this.newest?.back();
  close = () => this.newest?.close();
  leave = (go: () => void) => void this.newest?.leave(go);
  /**
   * The router of the visible scene. A worker asks for it before a request, because the user may have opened another
   * scene when the answer arrives.
   */
  forShownScene = (): Router => this.newest?.forShownScene() ?? this;
  isShown = () => !!this.newest?.isShown();
  backTo: Open = (scene: string | Scene, props?: SceneProps) =>
    this.newest?.backTo(scene as Scene, props);
  replace: Open = (scene: string | Scene, props?: SceneProps) =>
    this.newest?.replace(scene as Scene, props);
  refresh = (changes: SceneProps & SceneBar) => this.newest?.refresh(changes);
}
