import { decodeHTMLStrict } from 'entities/decode';
import { parseDocument } from 'htmlparser2';
import type { TextStyle } from 'react-native';

export interface HtmlBlock {
  /**
   * "img", "normal" for plain text, or the name of the element. Undefined for a block that a shortened text leaves out.
   */
  tag?: string;
  /** The address of a picture, a text, or the blocks inside the element. */
  content: string | HtmlBlock[];
  style?: TextStyle;
  /** Index of a picture in the viewer, set by `withImages`. Pictures inside another block can't be opened. */
  imageIndex?: number;
}

/** A node of the HTML parser. Texts have `data`, elements have `name`, `attribs` and `children`. */
interface HtmlNode {
  type: string;
  data?: string;
  name?: string;
  attribs?: Record<string, string>;
  children?: HtmlNode[];
  next?: HtmlNode | null;
  parent?: HtmlNode | null;
}

const inline = 'a b code del em font i label mark normal s small span strong sub sup u'.split(' ');
/** Whether an element belongs to a line of text. */
export const isInline = (tag = 'normal') => inline.includes(tag);

const bold: TextStyle = { fontWeight: '600' };
const heading: TextStyle = {
  color: '#24282E',
  fontSize: 16,
  // A minimum, because a long heading takes two lines.
  minHeight: 20,
  marginTop: 24,
  fontWeight: '400',
};
const elementStyles = new Map<string | undefined, TextStyle>([
  ['p', { color: '#24282E', fontSize: 14, lineHeight: 24, marginTop: 12, fontWeight: '400' }],
  ['strong', bold],
  ['b', bold],
  ['h1', heading],
  ['h2', heading],
]);

/** Number of characters after which the short form gets no more text. */
const SHORT_LENGTH = 70;

/**
 * Turns HTML into blocks that can be drawn with native views. Once the short form has more than 70 characters, only
 * pictures that start a paragraph are added.
 */
export function html2json(html?: string | null, short = false): HtmlBlock[] {
  let length = 0;
  const isLongEnough = () => short && length > SHORT_LENGTH;

  function convert(node: HtmlNode): HtmlBlock {
    if (isLongEnough()) return { content: '' };
    const style = styleOf(node);
    if (node.name === 'img') return { tag: 'img', style, content: addressOf(node) };
    const children = visibleChildren(node);
    if (children.length > 0) return { tag: node.name, style, content: children.map(convert) };
    const text = textOf(node);
    length += text.length;
    return { tag: 'normal', style, content: isLongEnough() ? `${text}...` : text };
  }

  return visibleChildren(parseDocument(html ?? '') as HtmlNode).flatMap((node): HtmlBlock[] => {
    const [first] = visibleChildren(node);
    // A text or picture outside an element isn't shown.
    if (!first) return [];
    // Of an element that starts with a picture, only the picture is shown.
    if (first.name === 'img') return [{ tag: 'img', content: addressOf(first) }];
    if (isLongEnough() || (short && node.name !== 'p')) return [];
    return [convert(node)];
  });
}

/** Leaves out scripts, comments, line breaks between tags, and pictures without a valid address. */
function visibleChildren({ children = [] }: HtmlNode): HtmlNode[] {
  return children.filter((node) => {
    if (node.type === 'text') return !/^[ \t\r]*\n[ \t\r\n]*$/.test(node.data!);
    return node.type === 'tag' && node.name !== 'head' && (node.name !== 'img' || addressOf(node));
  });
}

/** The address of a picture. Empty if it isn't a web address or an embedded picture. */
function addressOf({ attribs }: HtmlNode): string {
  const address = (attribs?.src ?? '').trim().replace(/^\/\//, 'https://');
  return /^(https?:\/\/|data:image\/)/i.test(address) ? address : '';
}

/** The style of an element. Of its `style` attribute only the text colour is used. */
function styleOf({ name, attribs }: HtmlNode): TextStyle {
  const style = { ...elementStyles.get(name) };
  for (const declaration of (attribs?.style ?? '').split(';')) {
    const [property = '', value] = declaration.split(':');
    if (value && property.trim().toLowerCase() === 'color') style.color = value.trim();
  }
  return style;
}

/**
 * Reads the text of a node. Many articles were escaped twice, so that the parsed text still has entities and tags. Of
 * these tags, `<br>` becomes a line break, `<b>` is removed, and others stay.
 */
function textOf(node: HtmlNode): string {
  if (node.name === 'br') return endsBlock(node) ? '' : '\n';
  return decodeHTMLStrict(node.data ?? '')
    .replaceAll('\u00a0', ' ')
    .replaceAll('<b>', '')
    .replace(/<\/?br *\/?>/g, '\n');
}

/** Whether a node is the last one of its paragraph, where a line break would add an empty line. */
function endsBlock({ next, parent }: HtmlNode): boolean {
  if (next) return false;
  return !parent || !isInline(parent.name) || endsBlock(parent);
}
