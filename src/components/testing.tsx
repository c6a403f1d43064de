import type { ReactNode } from 'react';
import { createRoot } from 'react-dom/client';
import { onTestFinished } from 'vitest';
import { OverlayHost } from './overlay/OverlayHost';

/** Draws an element as a mini app does, over the whole test window, until the test ends. */
export function draw(element: ReactNode) {
  // biome-ignore lint/style/noRestrictedGlobals: tests run in the browser
  const place = document.body.appendChild(document.createElement('div'));
  place.style.cssText = 'position: fixed; inset: 0; display: flex';
  const root = createRoot(place);
  onTestFinished(() => {
    root.unmount();
    place.remove();
  });
  const redraw = (next: ReactNode) => root.render(<OverlayHost>{next}</OverlayHost>);
  redraw(element);
  return { redraw };
}
