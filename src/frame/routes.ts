import type { FocusedScene } from '#shell/router/router.ts';

/** Dispatched each time a scene gets the focus. */
export const FOCUS_SCENE = 'FOCUS_SCENE';

interface FocusState {
  scene: Partial<FocusedScene>;
}

/** The reducer of the slice `routes`, which holds the scene that has the focus. */
export function routes(
  state: FocusState = { scene: {} },
  action: { type: string; scene?: FocusedScene },
): FocusState {
  if (action.type !== FOCUS_SCENE) return state;
  console.log(`${action.type} ${action.scene?.sceneKey}`);
  return { scene: action.scene ?? {} };
}
