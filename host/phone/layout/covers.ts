import type { Box } from './boxes.ts';
import {
  type Area,
  ancestors,
  backgroundOpacity,
  intersection,
  isClipping,
  tolerance,
  writtenArea,
} from './places.ts';

/** Finds texts that are covered by another text. Each pair starts with the lower one. */
export function coveredTexts(texts: Box[]): [Box, Box][] {
  const areas = texts.map(visibleArea);
  return texts.flatMap((later, laterIndex) =>
    texts
      .slice(0, laterIndex)
      .filter((_, earlierIndex) => overlap(areas[earlierIndex]!, areas[laterIndex]!))
      .map((earlier) => inOrder(earlier, later))
      .filter(([lower, upper]) => !mayCover(lower, upper)),
  );
}

/** The area of a text, without what its ancestors hide. */
const visibleArea = (box: Box) =>
  ancestors(box)
    .filter((ancestor) => isClipping(ancestor.node))
    .reduce<Area>(intersection, writtenArea(box));

function overlap(one: Area, other: Area) {
  const { width, height } = intersection(one, other);
  // A third of a line may overlap, because there is space above and below the characters.
  return width > tolerance && height > Math.min(one.height, other.height) / 3;
}

/** For each of two views, the view itself and those of its ancestors that don't contain the other view. */
function branches(one: Box, other: Box): [Box[], Box[]] {
  const path = [one, ...ancestors(one)];
  const otherPath = [other, ...ancestors(other)];
  const common = path.find((box) => otherPath.includes(box))!;
  return [path.slice(0, path.indexOf(common)), otherPath.slice(0, otherPath.indexOf(common))];
}

/** Sorts two views, the lower one first. Later views are on top, unless `zIndex` says otherwise. */
function inOrder(earlier: Box, later: Box): [Box, Box] {
  // `zIndex` only orders views with the same parent, which are the last ones of the branches.
  const [earlierZIndex, laterZIndex] = branches(earlier, later).map(
    (branch) => branch.at(-1)?.node.props.zIndex ?? 0,
  );
  return earlierZIndex > laterZIndex ? [later, earlier] : [earlier, later];
}

/** Whether a text may cover another one: in a toast, which disappears, or in a bar that lies over a scrolling list. */
function mayCover(lower: Box, upper: Box) {
  const [lowerBranch, upperBranch] = branches(lower, upper);
  const isToast = upperBranch.some(({ node }) => node.props.accessibilityRole === 'alert');
  const canScroll = lowerBranch.some(({ node }) => /ScrollView/.test(node.view));
  const isOpaque = upperBranch.some(({ node }) => backgroundOpacity(node) > 127);
  return isToast || (canScroll && isOpaque);
}
