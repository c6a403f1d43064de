import type { Open, Router, Scene, SceneBar, SceneProps } from './router';
import type { SceneStack } from './scene_stack';

/**
 * The router as the workers of a store know it. A store outlives the roots that show it, so calls go
 * to the one opened last.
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
  /** The router of the present scene, for an answer that comes later: the user may be elsewhere by then. */
  here = (): Router => this.stacks.at(-1)?.here() ?? this;
  isHere = () => !!this.stacks.at(-1)?.isHere();
  backTo: Open = (scene: string | Scene, props?: SceneProps) =>
    this.stacks.at(-1)?.backTo(scene as Scene, props);
  replace: Open = (scene: string | Scene, props?: SceneProps) =>
    this.stacks.at(-1)?.replace(scene as Scene, props);
  refresh = (changes: SceneProps & SceneBar) => this.stacks.at(-1)?.refresh(changes);
}
