import type { Spot } from '#features/share_tasks/records.ts';

interface Size {
  width: number;
  height: number;
}

/** The width in pixels for which posters are designed. */
const DESIGN_WIDTH = 750;
const CODE_WIDTH = 210;
/** Distance of the code from the lower edge. */
const CODE_MARGIN = 74;

/** The usual places on a background: the avatar at the top left, the code at the bottom left. */
export function posterLayout({ width, height }: Size): { staff_photo: Spot; applet_code: Spot } {
  const unit = width / DESIGN_WIDTH;
  return {
    staff_photo: { width: 80 * unit, left: 30 * unit, top: 30 * unit },
    applet_code: {
      width: CODE_WIDTH * unit,
      left: 30 * unit,
      top: height - (CODE_WIDTH + CODE_MARGIN) * unit,
    },
  };
}

/**
 * Moves the code up or down to `CODE_MARGIN` pixels from the lower edge. Unlike in `posterLayout`, this distance
 * doesn't grow with the picture.
 */
export const atBottomEdge = (code: Spot, height: number): Spot => ({
  ...code,
  top: Math.max(0, height - code.width - CODE_MARGIN),
});

export const scaleSpot = ({ width, left, top }: Spot, ratio: number): Spot => ({
  width: width * ratio,
  left: left * ratio,
  top: top * ratio,
});

const clamp = (value: number, min: number, max: number) => Math.max(min, Math.min(value, max));

/** Moves a spot within the picture, whose size is `area`. */
export const moveSpot = (spot: Spot, dx: number, dy: number, area: Size): Spot => ({
  ...spot,
  left: clamp(spot.left + dx, 0, area.width - spot.width),
  top: clamp(spot.top + dy, 0, area.height - spot.width),
});

export interface Corner {
  x: 'left' | 'right';
  y: 'top' | 'bottom';
}

const MIN_WIDTH = 50;

/** Resizes a spot by one of its corners. The opposite corner stays, and the spot stays within the picture. */
export function resizeSpot(spot: Spot, corner: Corner, dx: number, dy: number, area: Size): Spot {
  const isLeft = corner.x === 'left';
  const isTop = corner.y === 'top';
  const right = spot.left + spot.width;
  const bottom = spot.top + spot.width;
  // The spot is as high as wide, so only the larger of the two movements counts.
  const growth = Math.max(isLeft ? -dx : dx, isTop ? -dy : dy);
  const maxWidth = Math.min(
    isLeft ? right : area.width - spot.left,
    isTop ? bottom : area.height - spot.top,
  );
  // On a phone the avatar starts smaller than `MIN_WIDTH`.
  const minWidth = Math.min(MIN_WIDTH, spot.width);
  const width = clamp(spot.width + growth, minWidth, maxWidth);
  return {
    width,
    left: isLeft ? right - width : spot.left,
    top: isTop ? bottom - width : spot.top,
  };
}
