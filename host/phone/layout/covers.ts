import type { Box } from './boxes.ts';
import { type Area, ancestors, isClipping, shared, tolerance, writtenArea } from './places.ts';

/** Texts on which another text lies: first the one below. */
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

/** What is seen of a text's writing. */
const seenArea = (box: Box) =>
  ancestors(box)
    .filter((above) => isClipping(above.node))
    .reduce<Area>(shared, writtenArea(box));

function touches(one: Area, other: Area) {
  const { width, height } = shared(one, other);
  // Lines stand close to one another, with room above and below their characters.
  return width > tolerance && height > Math.min(one.height, other.height) / 3;
}

/** From the view that holds both to each of them. */
function branches(one: Box, other: Box) {
  const above = [one, ...ancestors(one)];
  const otherAbove = [other, ...ancestors(other)];
  const holder = above.find((box) => otherAbove.includes(box));
  return [above, otherAbove].map((boxes) => boxes.slice(0, boxes.indexOf(holder!)));
}

/** The lower one first: of two views the later lies on top, unless they say otherwise. */
function inOrder(earlier: Box, later: Box): [Box, Box] {
  const [first, second] = branches(earlier, later).map(
    (branch) => branch.at(-1)?.node.props.zIndex ?? 0,
  );
  return first > second ? [later, earlier] : [earlier, later];
}

/**
 * A toast lies on anything for a while, a bar or a button on what scrolls below it: there the text can be
 * scrolled away.
 */
function isMeant(lower: Box, upper: Box) {
  const [below, above] = branches(lower, upper);
  if (above!.some(({ node }) => node.props.accessibilityRole === 'alert')) return true;
  const scrolls = below!.some(({ node }) => /ScrollView/.test(node.view));
  const isOpaque = above!.some(({ node }) => (node.props.backgroundColor ?? 0) >>> 24 > 127);
  return scrolls && isOpaque;
}
