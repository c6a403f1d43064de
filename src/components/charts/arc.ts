import { arc } from 'd3-shape';

interface Arc {
  /** Radius of the middle of the band. */
  radius: number;
  /** Width of the band. */
  width: number;
  /** Degrees, clockwise from the top. */
  from: number;
  to: number;
}

/** The outline of a band with round ends around the point 0, 0. */
export function bandPath({ radius, width, from, to }: Arc): string {
  const path = arc().cornerRadius(width / 2);
  return path({
    innerRadius: radius - width / 2,
    outerRadius: radius + width / 2,
    startAngle: (from * Math.PI) / 180,
    endAngle: (to * Math.PI) / 180,
  })!;
}

/** The value as a share of `whole`, from 0 to 1. 0 if one of them is missing. */
export function shareOf(value: unknown, whole: number): number {
  const share = Number(value) / whole;
  return Number.isFinite(share) ? Math.min(Math.max(share, 0), 1) : 0;
}
