import type { Open, Router, Scene, SceneBar, SceneProps } from './router';
import type { SceneStack } from './scene_stack';

/**
 * The router for the workers of a store. A mini app keeps its store when it is closed and opened again, so calls go to
 * the router that was attached last.
 */
export class StoreRouter implements Router {
  private stacks: SceneStack[] = [];

  /** Adds the router of an open mini app, until the returned function is called. */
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
  /**
   * The router of the visible scene. A worker asks for it before a request, because the user may have opened another
   * scene when the answer arrives.
   */
  forShownScene = (): Router => this.stacks.at(-1)?.forShownScene() ?? this;
  isShown = () => !!this.stacks.at(-1)?.isShown();
  backTo: Open = (scene: string | Scene, props?: SceneProps) =>
    this.stacks.at(-1)?.backTo(scene as Scene, props);
  replace: Open = (scene: string | Scene, props?: SceneProps) =>
    this.stacks.at(-1)?.replace(scene as Scene, props);
  refresh = (changes: SceneProps & SceneBar) => this.stacks.at(-1)?.refresh(changes);
}
