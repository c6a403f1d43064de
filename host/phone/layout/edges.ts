import type { Box } from './boxes.ts';
import { type Area, ancestors, isClipping, tolerance } from './places.ts';

type Axis = 'x' | 'y';
const axes = ['x', 'y'] as const;
const sizeOf = { x: 'width', y: 'height' } as const;

const isBeyond = (one: Area, other: Area, axis: Axis) =>
  one[axis] < other[axis] - tolerance ||
  one[axis] + one[sizeOf[axis]] > other[axis] + other[sizeOf[axis]] + tolerance;

const scrollAxis = ({ node, children }: Box): Axis => {
  const content = children.at(-1)?.node.props;
  const isRow = content?.flexDirection === 'row' && !content.flexWrap;
  return isRow || /Horizontal/.test(node.view) ? 'x' : 'y';
};

/** Finds the edge that cuts an area off: that of the screen or of a box, if the rest can't be scrolled into view. */
export function edgeBefore(area: Area, box: Box, screen: Area): 'screen' | 'box' | undefined {
  let fixed: readonly Axis[] = axes;
  for (const above of ancestors(box)) {
    if (isTurned(above)) return undefined;
    if (!isClipping(above.node)) continue;
    if (isFolded(above)) return undefined;
    if (/ScrollView/.test(above.node.view)) {
      fixed = fixed.filter((axis) => axis !== scrollAxis(above));
    }
    if (fixed.some((axis) => isBeyond(area, above, axis))) return 'box';
  }
  return fixed.some((axis) => isBeyond(area, screen, axis)) ? 'screen' : undefined;
}

/** Whether the user can move the rest into view, as in wheels and pictures. */
const isTurned = ({ node }: Box) => node.props.accessibilityRole === 'adjustable';

/** Whether a button beside the view shows the rest. */
const isFolded = ({ parent }: Box) =>
  !!parent?.children.some(({ node }) => node.props.accessibilityState?.expanded === false);

const isDrawn = ({ node: { props } }: Box) =>
  (props.backgroundColor ?? 0) >>> 24 > 0 || props.borderWidth > 0;

/** Whether an area is larger than the background or frame on which it is drawn. */
export function hangsOut(area: Area, box: Box) {
  const grounds = [box, ...ancestors(box)];
  const isMoved = (above: Box) => /ScrollView/.test(above.node.view) || isTurned(above);
  const ground = grounds.find((above) => isMoved(above) || isDrawn(above));
  return !!ground && !isMoved(ground) && axes.some((axis) => isBeyond(area, ground, axis));
}
