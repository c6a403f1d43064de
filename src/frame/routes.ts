import type { FocusedScene } from '#shell/router/router.ts';

/** Sent each time a scene gains focus. */
export const FOCUS_SCENE = 'FOCUS_SCENE';

interface Routes {
  scene: Partial<FocusedScene>;
}

/** Remembers the scene that last gained focus. */
export function routes(
  state: Routes = { scene: {} },
  action: { type: string; scene?: FocusedScene },
): Routes {
  if (action.type !== FOCUS_SCENE) return state;
  console.log(`${action.type} ${action.scene?.sceneKey}`);
  return { ...state, scene: action.scene ?? {} };
}
