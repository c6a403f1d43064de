import type { Box } from './boxes.ts';
import {
  type Area,
  ancestors,
  backgroundOpacity,
  isClipping,
  scrolledContent,
  tolerance,
} from './places.ts';

type Axis = 'x' | 'y';
const axes = ['x', 'y'] as const;
const sizeOf = { x: 'width', y: 'height' } as const;

/** Whether an area reaches out of another one. */
const isBeyond = (inner: Area, outer: Area, axis: Axis) =>
  inner[axis] < outer[axis] - tolerance ||
  inner[axis] + inner[sizeOf[axis]] > outer[axis] + outer[sizeOf[axis]] + tolerance;

/** The direction in which a view scrolls. On iOS only its content shows it: a single row scrolls sideways. */
const scrollAxis = (box: Box): Axis => {
  const style = scrolledContent(box)?.node.props;
  const isSingleRow = style?.flexDirection === 'row' && !style.flexWrap;
  return isSingleRow || /Horizontal/.test(box.node.view) ? 'x' : 'y';
};

/**
 * Finds out what cuts off a part of an area: the screen, or a box that hides what lies outside. A part that the user
 * can move into view isn't cut off.
 */
export function cuttingEdge(area: Area, box: Box, screen: Area): 'screen' | 'box' | undefined {
  /** The directions in which the area can't be scrolled. */
  let fixedAxes: readonly Axis[] = axes;
  for (const ancestor of ancestors(box)) {
    if (isAdjustable(ancestor)) return undefined;
    if (!isClipping(ancestor.node)) continue;
    if (isCollapsed(ancestor)) return undefined;
    if (/ScrollView/.test(ancestor.node.view)) {
      fixedAxes = fixedAxes.filter((axis) => axis !== scrollAxis(ancestor));
    }
    if (fixedAxes.some((axis) => isBeyond(area, ancestor, axis))) return 'box';
  }
  return fixedAxes.some((axis) => isBeyond(area, screen, axis)) ? 'screen' : undefined;
}

/** Whether the user can move the content by other means than scrolling, as in wheels and pictures. */
const isAdjustable = ({ node }: Box) => node.props.accessibilityRole === 'adjustable';

/** Whether a button beside the view expands it. */
const isCollapsed = ({ parent }: Box) =>
  !!parent?.children.some(({ node }) => node.props.accessibilityState?.expanded === false);

/** Whether a view has a background or a frame. */
const isDrawn = ({ node }: Box) => backgroundOpacity(node) > 0 || node.props.borderWidth > 0;

/** Whether an area reaches out of the background or frame on which it is drawn. */
export function hangsOut(area: Area, box: Box) {
  const hasMovableContent = (view: Box) => /ScrollView/.test(view.node.view) || isAdjustable(view);
  const surface = [box, ...ancestors(box)].find((view) => hasMovableContent(view) || isDrawn(view));
  if (!surface || hasMovableContent(surface)) return false;
  return axes.some((axis) => isBeyond(area, surface, axis));
}
