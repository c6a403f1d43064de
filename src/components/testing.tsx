import { createRef, type ReactNode, type RefObject } from 'react';
import { createRoot } from 'react-dom/client';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { expect, onTestFinished, vi } from 'vitest';
import { SceneRouter } from '#frame/SceneRouter.tsx';
import type { Scene } from '#shell/router/router.ts';
import { SceneStack } from '#shell/router/scene_stack.ts';
import { OverlayHost } from './overlay/OverlayHost';

/** Draws an element as in a mini app, over the whole test window, until the test ends. */
export function draw(element: ReactNode) {
  // biome-ignore lint/style/noRestrictedGlobals: tests run in the browser
  const container = document.body.appendChild(document.createElement('div'));
  container.style.cssText = 'position: fixed; inset: 0; display: flex';
  const root = createRoot(container);
  onTestFinished(() => {
    root.unmount();
    container.remove();
  });
  const redraw = (next: ReactNode) => root.render(<OverlayHost>{next}</OverlayHost>);
  redraw(element);
  return { redraw };
}

/** Draws a component that is controlled through its `ref`, and returns the value of the `ref`. */
export async function drawForRef<Handle>(
  element: (ref: RefObject<Handle | null>) => ReactNode,
): Promise<Handle> {
  const ref = createRef<Handle>();
  draw(element(ref));
  await expect.poll(() => ref.current).not.toBeNull();
  return ref.current!;
}

/** Draws scenes as in a mini app, starting with the first one, and returns their router. */
export function drawScenes(scenes: Scene[]) {
  const router = new SceneStack(scenes);
  draw(
    <SafeAreaProvider>
      <SceneRouter stack={router} />
    </SafeAreaProvider>,
  );
  return router;
}

/**
 * Presses a point with the mouse while `performance.now()` returns `time`, so that the time between two presses doesn't
 * depend on the machine.
 */
export function pressAt(clientX: number, clientY: number, time: number) {
  const clock = vi.spyOn(performance, 'now').mockReturnValue(time);
  // biome-ignore lint/style/noRestrictedGlobals: tests run in the browser
  const target = document.elementFromPoint(clientX, clientY)!;
  const point = { bubbles: true, clientX, clientY };
  target.dispatchEvent(new PointerEvent('pointerdown', { ...point, pointerType: 'mouse' }));
  target.dispatchEvent(new MouseEvent('click', point));
  clock.mockRestore();
}

/** Touches a point, without lifting the finger. */
export function touchAt(pageX: number, pageY: number) {
  // biome-ignore lint/style/noRestrictedGlobals: tests run in the browser
  const target = document.elementFromPoint(pageX, pageY)!;
  const touch = new Touch({ identifier: 1, target, pageX, pageY });
  const touches = { touches: [touch], changedTouches: [touch] };
  target.dispatchEvent(new TouchEvent('touchstart', { bubbles: true, ...touches }));
}
