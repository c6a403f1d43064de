import type { ViewNode } from '../view_tree.ts';
import type { Box } from './boxes.ts';

export type Area = Pick<Box, 'x' | 'y' | 'width' | 'height'>;

/** Possible error of estimated sizes, in points. */
export const tolerance = 2;

/** The boxes around a box, from the inside out. */
export function ancestors(box: Box): Box[] {
  return box.parent ? [box.parent, ...ancestors(box.parent)] : [];
}

/** Whether a view hides content outside its edges. */
export const isClipping = ({ view, props }: ViewNode) =>
  /ScrollView/.test(view) || props.overflow === 'hidden';

/** The content of a scrolling view. It is the last child, as on iOS a refresh control may come first. */
export const scrolledContent = ({ children }: Box): Box | undefined => children.at(-1);

/**
 * The opacity of a view's background, from 0 to 255. A phone gets a colour as a number that starts with the opacity.
 */
export const backgroundOpacity = ({ props }: ViewNode) => (props.backgroundColor ?? 0) >>> 24;

/** The area that two areas share. If they share none, its width or height is 0. */
export function intersection(one: Area, other: Area): Area {
  const x = Math.max(one.x, other.x);
  const y = Math.max(one.y, other.y);
  return {
    x,
    y,
    width: Math.max(0, Math.min(one.x + one.width, other.x + other.width) - x),
    height: Math.max(0, Math.min(one.y + one.height, other.y + other.height) - y),
  };
}

/** The area in which the characters of a text are drawn. */
export function writtenArea({ x, y, text, inner, node }: Box): Area {
  const width = Math.min(inner.width, text?.width ?? Infinity);
  const height = Math.min(inner.height, text?.height ?? Infinity);
  const freeWidth = inner.width - width;
  const indent = { center: freeWidth / 2, right: freeWidth }[node.props.textAlign as string] ?? 0;
  return { x: x + inner.left + indent, y: y + inner.top, width, height };
}
