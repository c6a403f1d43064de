import type { Spot } from '#features/share_tasks/records.ts';

interface Size {
  width: number;
  height: number;
}

/** The width in pixels for which posters are designed. */
const DESIGN_WIDTH = 750;

/** The places on a new background: the avatar at the top left, the code at the bottom left. */
export function posterLayout({ width, height }: Size): { staff_photo: Spot; applet_code: Spot } {
  const unit = width / DESIGN_WIDTH;
  return {
    staff_photo: { width: 80 * unit, left: 30 * unit, top: 30 * unit },
    applet_code: { width: 210 * unit, left: 30 * unit, top: height - 284 * unit },
  };
}

/** Puts the code at its fixed distance from the lower edge. Its size and its left side stay. */
export const aboveEdge = (code: Spot, height: number): Spot => ({
  ...code,
  top: Math.max(0, height - code.width - 74),
});

export const scaled = ({ width, left, top }: Spot, ratio: number): Spot => ({
  width: width * ratio,
  left: left * ratio,
  top: top * ratio,
});

const clamp = (value: number, least: number, most: number) =>
  Math.max(least, Math.min(value, Math.max(least, most)));

/** Moves a spot, but not beyond the picture. */
export const movedBy = (spot: Spot, x: number, y: number, area: Size): Spot => ({
  ...spot,
  left: clamp(spot.left + x, 0, area.width - spot.width),
  top: clamp(spot.top + y, 0, area.height - spot.width),
});

export interface Corner {
  x: 'left' | 'right';
  y: 'top' | 'bottom';
}

const SMALLEST = 50;

/** Resizes a spot by one of its corners. The opposite corner stays, and the spot stays within the picture. */
export function pulledBy(spot: Spot, corner: Corner, x: number, y: number, area: Size): Spot {
  const right = spot.left + spot.width;
  const bottom = spot.top + spot.width;
  const growth = Math.max(corner.x === 'left' ? -x : x, corner.y === 'top' ? -y : y);
  const room = Math.min(
    corner.x === 'left' ? right : area.width - spot.left,
    corner.y === 'top' ? bottom : area.height - spot.top,
  );
  const width = clamp(spot.width + growth, Math.min(SMALLEST, spot.width), room);
  return {
    width,
    left: corner.x === 'left' ? right - width : spot.left,
    top: corner.y === 'top' ? bottom - width : spot.top,
  };
}
