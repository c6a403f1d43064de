import type { Phone } from '../phone.ts';
import { inFront, nodesIn, textOf, type ViewNode } from '../view_tree.ts';
import { type Box, layOut } from './boxes.ts';
import { coveredTexts } from './covers.ts';
import { edgeBefore, hangsOut } from './edges.ts';
import { type Area, ancestors, tolerance, writtenArea } from './places.ts';
import { measureText } from './text_size.ts';

export interface LayoutFault {
  what: string;
  box: Box;
}

/** Finds parts of a screen that a phone cuts off, covers or misplaces, although a browser may show them. */
export function layoutFaults(phone: Phone): LayoutFault[] {
  const { layout, views, screen } = phone;
  const seen = new Set([...nodesIn(inFront(views.slice(0, 1)))].map(({ tag }) => tag));
  const shown = [...layout.values()].filter((box) => seen.has(box.node.tag) && !isFaded(box));
  const texts = shown.filter((box) => box.text && textOf(box.node).trim());
  const controls = shown.filter(isControl);
  const faults = [
    ...texts.flatMap((box) => textFaults(box, screen.frame).map((what) => ({ box, what }))),
    ...controls.flatMap((box) => controlFaults(box, screen.frame).map((what) => ({ box, what }))),
    ...coveredTexts(texts).map(([box, other]) => ({
      box,
      what: `${quote(other.node)} lies on ${quote(box.node)}`,
    })),
  ];
  // Views around a faulty text may only be moved by it.
  const holders = new Set(faults.flatMap(({ box }) => [box, ...ancestors(box)]));
  const [top] = layout.values();
  const other = top && layOut([top.node], screen.frame, { rules: 'css' })[0]!;
  const elsewhere = (other ? differences(top, other) : []).filter(
    ({ box }) => seen.has(box.node.tag) && !holders.has(box) && !holders.has(box.parent!),
  );
  return [...faults, ...elsewhere].map(({ box, what }) => {
    const places = phone.drawnBy(box.node).filter((place) => !place.includes(textComponent));
    return { box, what: [what, ...places.slice(0, 3)].join('\n    ') };
  });
}

const textComponent = 'src/components/text/Text.tsx';

const quote = (node: ViewNode) => `"${textOf(node).replace(/\s+/g, ' ').slice(0, 30)}"`;

const isFaded = (box: Box) => [box, ...ancestors(box)].some(({ node }) => node.props.opacity === 0);

/** Texts up to this width, in font sizes, must not end in "…". Of longer ones this much has to be visible. */
const shortText = 10;
const leastSeen = 6;
/** Smaller texts are unreadable, if they are shrunk to fit. */
const smallestScale = 0.6;
const leastPressed = 8;
const round = Math.round;

/** Whether a view is an input, or a button without a text. */
const isControl = ({ node }: Box) =>
  /TextInput/.test(node.view) ||
  (node.props.accessibilityLabel && node.props.onResponderRelease && !textOf(node).trim());

function textFaults(box: Box, screen: Area): string[] {
  const { node, inner, text } = box;
  if (!text) return [];
  const said = quote(node);
  const { numberOfLines, adjustsFontSizeToFit, fontSize = 14 } = node.props;
  const scale = adjustsFontSizeToFit ? smallestScale : 1;
  if (inner.width + tolerance < text.widestWord * scale) {
    const [room, needed] = [inner.width, text.widestWord].map(round);
    return [`${said} has ${room} of the ${needed} points that it needs`];
  }
  if (numberOfLines && text.lines > numberOfLines) {
    const whole = measureText(node).width;
    const room = inner.width * numberOfLines;
    const mayBeCut = whole > shortText * fontSize && room > leastSeen * fontSize;
    if (adjustsFontSizeToFit ? room < whole * scale : !mayBeCut) {
      return [`${said} is cut: it has ${round(inner.width)} points`];
    }
  }
  if (!adjustsFontSizeToFit && inner.height + tolerance < text.height) {
    const [room, needed] = [inner.height, text.height].map(round);
    return [`${said} is ${room} points high and needs ${needed}`];
  }
  return placeFaults(said, writtenArea(box), box, screen);
}

function placeFaults(said: string, area: Area, box: Box, screen: Area): string[] {
  const edge = edgeBefore(area, box, screen);
  if (edge === 'box') return [`${said} is cut by the edge of its box`];
  if (edge) return [`${said} stands outside the screen, at ${round(area.x)}, ${round(area.y)}`];
  return hangsOut(area, box) ? [`${said} hangs out of its box`] : [];
}

/** Finds buttons and inputs that can't be pressed. */
function controlFaults(box: Box, screen: Area): string[] {
  const { node, width, height } = box;
  const said = `"${node.props.accessibilityLabel || node.props.placeholder || node.view}"`;
  if (Math.min(width, height) < leastPressed) {
    return [`${said} is ${round(width)} x ${round(height)} points large`];
  }
  return placeFaults(said, box, box, screen);
}

/** Finds boxes that the preview draws in another place, so that a fault on the phone would stay unseen. */
function differences(box: Box, other: Box): LayoutFault[] {
  const within = box.children.flatMap((child, index) => differences(child, other.children[index]!));
  // The innermost difference usually causes the others.
  if (within.length || !differ(box, other)) return within;
  const [here, there] = [box, other].map(({ left, top, width, height }) =>
    [left, top, width, height].map(Math.round).join(' '),
  );
  const name = textOf(box.node).trim() ? quote(box.node) : box.node.view;
  return [{ box, what: `${name} stands at ${here}, in the preview at ${there}` }];
}

const differ = (box: Box, other: Box) =>
  (['left', 'top', 'width', 'height'] as const).some(
    (side) => Math.abs(box[side] - other[side]) > tolerance,
  );
