export interface Size {
  width: number;
  height: number;
}

/** How a picture lies on its page: enlarged around the middle, then moved. */
export interface Zoom {
  scale: number;
  x: number;
  y: number;
}

export const whole: Zoom = { scale: 1, x: 0, y: 0 };

/** Where the fingers are, from the middle of the page, and how far apart. */
export interface Grip {
  x: number;
  y: number;
  spread: number;
}

const clamp = (value: number, limit: number) => Math.min(limit, Math.max(-limit, value));

/** The picture on the page at scale 1. */
function fitted(picture: Size, page: Size): Size {
  const scale = Math.min(page.width / picture.width, page.height / picture.height);
  return { width: picture.width * scale, height: picture.height * scale };
}

/** Where a double tap zooms to: a narrow strip, such as a long screenshot, fills the width. */
export function closeUp(picture: Size, page: Size): number {
  return Math.max(2, page.width / fitted(picture, page).width);
}

/** Keeps the picture's edges outside the page's. */
export function within(zoom: Zoom, picture: Size, page: Size): Zoom {
  const { width, height } = fitted(picture, page);
  return {
    scale: zoom.scale,
    x: clamp(zoom.x, Math.max(0, (width * zoom.scale - page.width) / 2)),
    y: clamp(zoom.y, Math.max(0, (height * zoom.scale - page.height) / 2)),
  };
}

/** What the fingers held stays under them. */
export function dragged(zoom: Zoom, from: Grip, to: Grip, largest: number): Zoom {
  const stretch = from.spread > 0 && to.spread > 0 ? to.spread / from.spread : 1;
  const scale = Math.min(largest, Math.max(1, zoom.scale * stretch));
  const growth = scale / zoom.scale;
  return {
    scale,
    x: to.x - (from.x - zoom.x) * growth,
    y: to.y - (from.y - zoom.y) * growth,
  };
}
