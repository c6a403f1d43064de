export interface Size {
  width: number;
  height: number;
}

/** How a picture lies on its page: scaled around the middle, then moved by x and y. */
export interface Zoom {
  scale: number;
  x: number;
  y: number;
}

export const whole: Zoom = { scale: 1, x: 0, y: 0 };

/** The middle of the fingers, measured from the middle of the page, and the distance between them. */
export interface FingerPosition {
  x: number;
  y: number;
  spread: number;
}

const clamp = (value: number, limit: number) => Math.min(limit, Math.max(-limit, value));

/** Size of the picture on its page at scale 1. */
function fitted(picture: Size, page: Size): Size {
  const scale = Math.min(page.width / picture.width, page.height / picture.height);
  return { width: picture.width * scale, height: picture.height * scale };
}

/** The scale after a double tap. A narrow picture, such as a long screenshot, fills the width. */
export function doubleTapScale(picture: Size, page: Size): number {
  return Math.max(2, page.width / fitted(picture, page).width);
}

/** Limits the movement, so that no empty space shows beside an enlarged picture. */
export function within(zoom: Zoom, picture: Size, page: Size): Zoom {
  const { width, height } = fitted(picture, page);
  return {
    scale: zoom.scale,
    x: clamp(zoom.x, Math.max(0, (width * zoom.scale - page.width) / 2)),
    y: clamp(zoom.y, Math.max(0, (height * zoom.scale - page.height) / 2)),
  };
}

/** Moves and scales a picture so that the same part of it stays under the fingers. */
export function followFingers(
  zoom: Zoom,
  from: FingerPosition,
  to: FingerPosition,
  largest: number,
): Zoom {
  const stretch = from.spread > 0 && to.spread > 0 ? to.spread / from.spread : 1;
  const scale = Math.min(largest, Math.max(1, zoom.scale * stretch));
  const growth = scale / zoom.scale;
  return {
    scale,
    x: to.x - (from.x - zoom.x) * growth,
    y: to.y - (from.y - zoom.y) * growth,
  };
}
