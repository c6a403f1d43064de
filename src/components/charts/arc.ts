import { arc } from 'd3-shape';

interface Band {
  /** Radius of the middle of the band. */
  radius: number;
  /** Width of the band. */
  width: number;
  /** Degrees, clockwise from the top. */
  from: number;
  to: number;
}

/** The SVG path of a curved band with round ends. The point 0, 0 is the centre of the curve. */
export function bandPath({ radius, width, from, to }: Band): string {
  const path = arc().cornerRadius(width / 2);
  return path({
    innerRadius: radius - width / 2,
    outerRadius: radius + width / 2,
    startAngle: (from * Math.PI) / 180,
    endAngle: (to * Math.PI) / 180,
  })!;
}

/** The share of a value in `whole`, from 0 to 1. Without a value it is 0. */
export function shareOf(value: unknown, whole: number): number {
  const share = Number(value) / whole;
  return Number.isFinite(share) ? Math.min(Math.max(share, 0), 1) : 0;
}
