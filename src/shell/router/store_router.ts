import type { Open, Router, Scene, SceneBar, SceneProps } from './router';
import type { SceneStack } from './scene_stack';

/**
 * The router for the workers of a store. The store stays when its mini app is closed. Each time the mini app opens, it
 * attaches its new router, and calls go to the newest one.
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
