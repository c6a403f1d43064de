import type { ViewNode } from '../view_tree.ts';
import type { Box } from './boxes.ts';

export type Area = Pick<Box, 'x' | 'y' | 'width' | 'height'>;

/** What rough measures may be wrong by, in points. */
export const tolerance = 2;

export function ancestors(box: Box): Box[] {
  return box.parent ? [box.parent, ...ancestors(box.parent)] : [];
}

/** What stands beyond it isn't seen. */
export const isClipping = ({ view, props }: ViewNode) =>
  /ScrollView/.test(view) || props.overflow === 'hidden';

export function shared(one: Area, other: Area): Area {
  const x = Math.max(one.x, other.x);
  const y = Math.max(one.y, other.y);
  return {
    x,
    y,
    width: Math.max(0, Math.min(one.x + one.width, other.x + other.width) - x),
    height: Math.max(0, Math.min(one.y + one.height, other.y + other.height) - y),
  };
}

/** Where a text's writing stands in its box. */
export function writtenArea({ x, y, text, inner, node }: Box): Area {
  const width = Math.min(inner.width, text?.width ?? Infinity);
  const height = Math.min(inner.height, text?.height ?? Infinity);
  const spare = inner.width - width;
  const start = { center: spare / 2, right: spare }[node.props.textAlign as string] ?? 0;
  return { x: x + inner.left + start, y: y + inner.top, width, height };
}
