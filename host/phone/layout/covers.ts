import type { Box } from './boxes.ts';
import { type Area, ancestors, isClipping, shared, tolerance, writtenArea } from './places.ts';

/** Finds texts that are covered by another text. Each pair starts with the lower one. */
export function coveredTexts(texts: Box[]): [Box, Box][] {
  const areas = texts.map(seenArea);
  return texts.flatMap((one, index) =>
    texts
      .slice(0, index)
      .filter((_, earlier) => touches(areas[earlier]!, areas[index]!))
      .map((other) => inOrder(other, one))
      .filter(([lower, upper]) => !isMeant(lower, upper)),
  );
}

/** The visible area of a text. */
const seenArea = (box: Box) =>
  ancestors(box)
    .filter((above) => isClipping(above.node))
    .reduce<Area>(shared, writtenArea(box));

function touches(one: Area, other: Area) {
  const { width, height } = shared(one, other);
  // Lines may touch, because there is space above and below their characters.
  return width > tolerance && height > Math.min(one.height, other.height) / 3;
}

/** The ancestors of two views below the one that contains both. */
function branches(one: Box, other: Box) {
  const above = [one, ...ancestors(one)];
  const otherAbove = [other, ...ancestors(other)];
  const holder = above.find((box) => otherAbove.includes(box));
  return [above, otherAbove].map((boxes) => boxes.slice(0, boxes.indexOf(holder!)));
}

/** Sorts two views, the lower one first. Later views are on top, unless `zIndex` says otherwise. */
function inOrder(earlier: Box, later: Box): [Box, Box] {
  const [first, second] = branches(earlier, later).map(
    (branch) => branch.at(-1)?.node.props.zIndex ?? 0,
  );
  return first > second ? [later, earlier] : [earlier, later];
}

/**
 * Whether a text may be covered: by a toast, which disappears, or by a bar or button above a scrolling view, where
 * the text can be scrolled away.
 */
function isMeant(lower: Box, upper: Box) {
  const [below, above] = branches(lower, upper);
  if (above!.some(({ node }) => node.props.accessibilityRole === 'alert')) return true;
  const scrolls = below!.some(({ node }) => /ScrollView/.test(node.view));
  const isOpaque = above!.some(({ node }) => (node.props.backgroundColor ?? 0) >>> 24 > 127);
  return scrolls && isOpaque;
}
