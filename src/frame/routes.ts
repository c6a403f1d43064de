import type { FocusedScene } from '#shell/router/router.ts';

/** Dispatched each time a scene gets the focus. */
export const FOCUS_SCENE = 'FOCUS_SCENE';

interface Routes {
  scene: Partial<FocusedScene>;
}

/** The slice with the visible scene. */
export function routes(
  state: Routes = { scene: {} },
  action: { type: string; scene?: FocusedScene },
): Routes {
  if (action.type !== FOCUS_SCENE) return state;
  console.log(`${action.type} ${action.scene?.sceneKey}`);
  return { ...state, scene: action.scene ?? {} };
}
