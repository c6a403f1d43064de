import type { Open, Router, Scene, SceneBar, SceneProps } from './router';
import type { SceneStack } from './scene_stack';

/**
 * The router for the workers of a store. A store may be used by several root components one after the other, so
 * calls go to the router of the one opened last.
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
  /**
   * The router for the current scene. A worker keeps it for a later answer, when the user may have opened another
   * scene.
   */
  forShownScene = (): Router => this.stacks.at(-1)?.forShownScene() ?? this;
  isShown = () => !!this.stacks.at(-1)?.isShown();
  backTo: Open = (scene: string | Scene, props?: SceneProps) =>
    this.stacks.at(-1)?.backTo(scene as Scene, props);
  replace: Open = (scene: string | Scene, props?: SceneProps) =>
    this.stacks.at(-1)?.replace(scene as Scene, props);
  refresh = (changes: SceneProps & SceneBar) => this.stacks.at(-1)?.refresh(changes);
}
