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

export const NO_ZOOM: Zoom = { scale: 1, x: 0, y: 0 };

/** Where one or two fingers touch the page. */
export interface FingerPosition {
  /** The point between the fingers, measured from the middle of the page. */
  x: number;
  y: number;
  /** The distance between the fingers, or 0 for one finger. */
  spread: number;
}

const clamp = (value: number, limit: number) => Math.min(limit, Math.max(-limit, value));

/** Size of the picture on its page at scale 1. */
function fittedSize(picture: Size, page: Size): Size {
  const scale = Math.min(page.width / picture.width, page.height / picture.height);
  return { width: picture.width * scale, height: picture.height * scale };
}

/** The scale after a double tap: 2, or more if a narrow picture needs it to fill the width of the page. */
export function doubleTapScale(picture: Size, page: Size): number {
  return Math.max(2, page.width / fittedSize(picture, page).width);
}

/** Limits the movement, so that no empty space shows beside an enlarged picture. */
export function limitMovement(zoom: Zoom, picture: Size, page: Size): Zoom {
  const { width, height } = fittedSize(picture, page);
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
  maxScale: number,
): Zoom {
  const isPinch = from.spread > 0 && to.spread > 0;
  const stretch = isPinch ? to.spread / from.spread : 1;
  const scale = Math.min(maxScale, Math.max(1, zoom.scale * stretch));
  const growth = scale / zoom.scale;
  return {
    scale,
    x: to.x - (from.x - zoom.x) * growth,
    y: to.y - (from.y - zoom.y) * growth,
  };
}
