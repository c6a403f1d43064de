import type { Phone } from '../phone.ts';
import { textOf, type ViewNode } from '../view_tree.ts';
import { type Box, layOut } from './boxes.ts';
import { coveredTexts } from './covers.ts';
import { cuttingEdge, hangsOut } from './edges.ts';
import { type Area, ancestors, tolerance, writtenArea } from './places.ts';
import { measureText, type TextSize } from './text_size.ts';

export interface LayoutFault {
  message: string;
  box: Box;
}

/** Finds parts of a screen that a phone cuts off, covers or misplaces, although a browser may show them. */
export function layoutFaults(phone: Phone): LayoutFault[] {
  const screen = phone.screen.frame;
  const visibleTags = new Set(phone.visibleViews.map(({ tag }) => tag));
  const boxes = [...phone.layout.values()];
  const visible = boxes.filter((box) => visibleTags.has(box.node.tag) && !isTransparent(box));
  const texts = visible.filter((box) => box.text && textOf(box.node).trim());
  const faults = [
    ...texts.flatMap((box) => textFaults(box, screen).map((message) => ({ box, message }))),
    ...visible
      .filter(isControl)
      .flatMap((box) => controlFaults(box, screen).map((message) => ({ box, message }))),
    ...coveredTexts(texts).map(([lower, upper]) => ({
      box: lower,
      message: `${quote(upper.node)} lies on ${quote(lower.node)}`,
    })),
  ];
  // A faulty text may also move the views around it, which aren't reported again.
  const faultyBoxes = new Set(faults.flatMap(({ box }) => [box, ...ancestors(box)]));
  const [outermost] = boxes;
  const moved = previewDifferences(outermost, screen).filter(
    ({ box }) =>
      visibleTags.has(box.node.tag) && !faultyBoxes.has(box) && !faultyBoxes.has(box.parent!),
  );
  return [...faults, ...moved].map(({ box, message }) => {
    const sourceLines = phone.drawnBy(box.node).filter((line) => !line.includes(textComponent));
    return { box, message: [message, ...sourceLines.slice(0, 3)].join('\n    ') };
  });
}

/** Draws all texts, so its source lines don't tell where a fault is. */
const textComponent = 'src/components/text/Text.tsx';

const quote = (node: ViewNode) => `"${textOf(node).replace(/\s+/g, ' ').slice(0, 30)}"`;

const isTransparent = (box: Box) =>
  [box, ...ancestors(box)].some(({ node }) => node.props.opacity === 0);

/** A text up to this many font sizes wide has to be visible in full. A longer one may end in "…". */
const shortTextWidth = 10;
/** At least this many font sizes of a longer text have to be visible. */
const minVisibleWidth = 6;
/** Texts that are shrunk further, to fit into their box, are unreadable. */
const minTextScale = 0.6;
/** Width and height that a button or an input needs at least, in points. */
const minControlSize = 8;
const round = Math.round;

/** Whether a view is an input or an icon button. Other buttons are checked by their texts. */
const isControl = ({ node }: Box) =>
  /TextInput/.test(node.view) ||
  (node.props.accessibilityLabel && node.props.onResponderRelease && !textOf(node).trim());

function textFaults(box: Box, screen: Area): string[] {
  const { node, inner, text } = box;
  if (!text) return [];
  const name = quote(node);
  const { adjustsFontSizeToFit } = node.props;
  const minScale = adjustsFontSizeToFit ? minTextScale : 1;
  if (inner.width + tolerance < text.widestWord * minScale) {
    const [room, needed] = [inner.width, text.widestWord].map(round);
    return [`${name} has ${room} of the ${needed} points that it needs`];
  }
  if (isCutShort(box, text)) return [`${name} is cut: it has ${round(inner.width)} points`];
  if (!adjustsFontSizeToFit && inner.height + tolerance < text.height) {
    const [room, needed] = [inner.height, text.height].map(round);
    return [`${name} is ${room} points high and needs ${needed}`];
  }
  return edgeFaults(name, writtenArea(box), box, screen);
}

/** Whether `numberOfLines` hides so much of a text that it can't be understood. */
function isCutShort({ node, inner }: Box, { lines }: TextSize): boolean {
  const { numberOfLines, adjustsFontSizeToFit, fontSize = 14 } = node.props;
  if (!numberOfLines || lines <= numberOfLines) return false;
  const wholeWidth = measureText(node).width;
  const visibleWidth = inner.width * numberOfLines;
  if (adjustsFontSizeToFit) return visibleWidth < wholeWidth * minTextScale;
  return wholeWidth <= shortTextWidth * fontSize || visibleWidth <= minVisibleWidth * fontSize;
}

/** Finds an area that lies beyond the edges of its box or of the screen. */
function edgeFaults(name: string, area: Area, box: Box, screen: Area): string[] {
  const edge = cuttingEdge(area, box, screen);
  if (edge === 'box') return [`${name} is cut by the edge of its box`];
  if (edge) return [`${name} stands outside the screen, at ${round(area.x)}, ${round(area.y)}`];
  return hangsOut(area, box) ? [`${name} hangs out of its box`] : [];
}

/** Finds buttons and inputs that can't be pressed. */
function controlFaults(box: Box, screen: Area): string[] {
  const { node, width, height } = box;
  const name = `"${node.props.accessibilityLabel || node.props.placeholder || node.view}"`;
  if (Math.min(width, height) < minControlSize) {
    return [`${name} is ${round(width)} x ${round(height)} points large`];
  }
  return edgeFaults(name, box, box, screen);
}

/** Finds boxes that the preview draws in another place than a phone does. */
function previewDifferences(outermost: Box | undefined, screen: Area): LayoutFault[] {
  if (!outermost) return [];
  const [preview] = layOut([outermost.node], screen, { rules: 'css' });
  return differences(outermost, preview!);
}

function differences(box: Box, previewBox: Box): LayoutFault[] {
  const innerDifferences = box.children.flatMap((child, index) =>
    differences(child, previewBox.children[index]!),
  );
  // The innermost difference usually causes the others.
  if (innerDifferences.length || !differ(box, previewBox)) return innerDifferences;
  const [place, previewPlace] = [box, previewBox].map(({ left, top, width, height }) =>
    [left, top, width, height].map(round).join(' '),
  );
  const name = textOf(box.node).trim() ? quote(box.node) : box.node.view;
  return [{ box, message: `${name} stands at ${place}, in the preview at ${previewPlace}` }];
}

const differ = (box: Box, previewBox: Box) =>
  (['left', 'top', 'width', 'height'] as const).some(
    (side) => Math.abs(box[side] - previewBox[side]) > tolerance,
  );
