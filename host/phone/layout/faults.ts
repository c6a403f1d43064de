import type { Phone } from '../phone.ts';
import { inFront, nodesIn, textOf, type ViewNode } from '../view_tree.ts';
import { type Box, layOut } from './boxes.ts';

export interface LayoutFault {
  what: string;
  box: Box;
}

/** What rough measures may be wrong by, in points. */
const tolerance = 2;

const round = (...values: number[]) => values.map(Math.round).join(' x ');

/** What of a screen a phone cuts, covers or puts where nobody sees it, though a browser shows it. */
export function layoutFaults({ layout, views, screen }: Phone): LayoutFault[] {
  const seen = new Set([...nodesIn(inFront(views.slice(0, 1)))].map(({ tag }) => tag));
  const boxes = [...layout.values()].filter(({ node }) => seen.has(node.tag));
  const texts = boxes.filter((box) => box.text && textOf(box.node).trim() && !isHidden(box));
  return [
    ...texts.flatMap((box) => textFaults(box, screen.frame).map((what) => ({ box, what }))),
    ...overlaps(texts),
    ...differences([...layout.values()][0], screen.frame, seen),
  ];
}

function textFaults(box: Box, screen: { width: number; height: number }): string[] {
  const { node, inner, text } = box;
  if (!text || isInWheel(box)) return [];
  const said = `"${textOf(node).replace(/\s+/g, ' ').slice(0, 30)}"`;
  const { numberOfLines, adjustsFontSizeToFit } = node.props;
  const needed = Math.min(text.widestWord, text.width);
  if (inner.width + tolerance < needed && !adjustsFontSizeToFit) {
    return [`${said} has ${round(inner.width)} of the ${round(needed)} points that it needs`];
  }
  const faults: string[] = [];
  if (numberOfLines && text.lines > numberOfLines && !adjustsFontSizeToFit) {
    faults.push(`${said} is cut after line ${numberOfLines}, at ${round(inner.width)} points`);
  }
  if (inner.height + tolerance < text.height) {
    faults.push(`${said} is ${round(inner.height)} high and needs ${round(text.height)}`);
  }
  const shown = { ...box, width: Math.min(box.width, text.width), height: box.height };
  const cutting = ancestors(box).find(({ node: { props } }) => props.overflow);
  if (cutting?.node.props.overflow === 'hidden' && isBeyond(shown, cutting)) {
    faults.push(`${said} is cut by the edge of a box of ${round(cutting.width, cutting.height)}`);
  }
  if (!cutting && isBeyond(shown, { x: 0, y: 0, ...screen })) {
    faults.push(`${said} stands outside the screen, at ${round(box.x)}, ${round(box.y)}`);
  }
  return faults;
}

type Area = Pick<Box, 'x' | 'y' | 'width' | 'height'>;

const isBeyond = (one: Area, other: Area) =>
  one.x < other.x - tolerance ||
  one.y < other.y - tolerance ||
  one.x + one.width > other.x + other.width + tolerance ||
  one.y + one.height > other.y + other.height + tolerance;

function ancestors(box: Box): Box[] {
  return box.parent ? [box.parent, ...ancestors(box.parent)] : [];
}

const isHidden = (box: Box) =>
  [box, ...ancestors(box)].some(({ node }) => node.props.opacity === 0);

/** A wheel turns: it shows parts of what it holds. */
const isInWheel = (box: Box) =>
  ancestors(box).some(({ node }) => node.props.accessibilityRole === 'adjustable');

/** Texts that lie on one another. */
function overlaps(texts: Box[]): LayoutFault[] {
  return texts.flatMap((box, index) =>
    texts
      .slice(0, index)
      .filter((below) => sharedHeight(below, box) > tolerance * 2)
      .map((below) => ({
        box,
        what: `"${textOf(box.node)}" lies on "${textOf(below.node)}"`.slice(0, 80),
      })),
  );
}

function sharedHeight(one: Box, other: Box) {
  const right = (box: Box) => box.x + Math.min(box.width, box.text!.width);
  const width = Math.min(right(one), right(other)) - Math.max(one.x, other.x);
  const bottom = (box: Box) => box.y + Math.min(box.height, box.text!.height);
  const height = Math.min(bottom(one), bottom(other)) - Math.max(one.y, other.y);
  return width > tolerance ? height : 0;
}

/** Boxes that the preview shows elsewhere: there nobody sees what is wrong. */
function differences(
  top: Box | undefined,
  screen: { width: number; height: number },
  seen: ReadonlySet<number>,
): LayoutFault[] {
  if (!top) return [];
  const visit = (box: Box, other: Box): LayoutFault[] => {
    const { node, left, top: y, width, height } = box;
    const distance = Math.max(
      Math.abs(left - other.left),
      Math.abs(y - other.top),
      Math.abs(width - other.width),
      Math.abs(height - other.height),
    );
    if (distance <= tolerance) {
      return box.children.flatMap((child, index) => visit(child, other.children[index]!));
    }
    if (!seen.has(node.tag)) return [];
    const name = nameOf(node);
    const [here, there] = [box, other].map((each) =>
      [each.left, each.top, each.width, each.height].map(Math.round).join(' '),
    );
    return [{ box, what: `${name} stands at ${here} on a phone, at ${there} in the preview` }];
  };
  return visit(top, layOut([top.node], screen, 'css')[0]!);
}

const nameOf = (node: ViewNode) => {
  const text = node.props.accessibilityLabel || textOf(node);
  return text ? `The box of "${text.replace(/\s+/g, ' ').slice(0, 24)}"` : node.view;
};
