import { decodeHTMLStrict } from 'entities/decode';
import { parseDocument } from 'htmlparser2';
import type { TextStyle } from 'react-native';

export interface HtmlBlock {
  /** "img", "normal" for plain text, or the name of the element; absent where a short form ends. */
  tag?: string;
  /** A picture's address, the text, or the blocks inside the element. */
  content: string | HtmlBlock[];
  style?: TextStyle;
  /** For screens that number the pictures they show. */
  imageIndex?: number;
}

/** What is read of the parser's nodes: texts have `data`, elements the rest. */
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
/** Whether an element stands in a line of text; others start a line of their own. */
export const isInline = (tag = 'normal') => inline.includes(tag);

const bold: TextStyle = { fontWeight: '600' };
const heading: TextStyle = {
  color: '#24282E',
  fontSize: 16,
  // Not a fixed height: a long heading takes two lines.
  minHeight: 20,
  marginTop: 24,
  fontWeight: '400',
};
const looks = new Map<string | undefined, TextStyle>([
  ['p', { color: '#24282E', fontSize: 14, lineHeight: 24, marginTop: 12, fontWeight: '400' }],
  ['strong', bold],
  ['b', bold],
  ['h1', heading],
  ['h2', heading],
]);

const SHORT_LENGTH = 70;

/**
 * Turns an HTML text into blocks that screens draw with native views. The short form keeps the
 * pictures and the paragraphs' first 70 characters or so.
 */
export function html2json(html?: string | null, short = false): HtmlBlock[] {
  let length = 0;

  function convert(node: HtmlNode): HtmlBlock {
    if (short && length > SHORT_LENGTH) return { content: '' };
    const style = styleOf(node);
    if (node.name === 'img') return { tag: 'img', style, content: addressOf(node) };
    const inner = readable(node);
    if (inner.length > 0) return { tag: node.name, style, content: inner.map(convert) };
    const text = textOf(node);
    length += text.length;
    const isCut = short && length > SHORT_LENGTH;
    return { tag: 'normal', style, content: isCut ? `${text}...` : text };
  }

  return readable(parseDocument(html ?? '') as HtmlNode).flatMap((node): HtmlBlock[] => {
    const [first] = readable(node);
    if (!first) return [];
    if (first.name === 'img') return [{ tag: 'img', content: addressOf(first) }];
    if (short && (node.name !== 'p' || length > SHORT_LENGTH)) return [];
    return [convert(node)];
  });
}

/** The children that a reader sees: no scripts, no comments, no line breaks between tags. */
function readable({ children = [] }: HtmlNode): HtmlNode[] {
  return children.filter((node) => {
    if (node.type === 'text') return !/^[ \t\r]*\n[ \t\r\n]*$/.test(node.data!);
    return node.type === 'tag' && node.name !== 'head' && (node.name !== 'img' || addressOf(node));
  });
}

/** Empty where there is no picture that we may show. */
function addressOf({ attribs }: HtmlNode): string {
  const address = (attribs?.src ?? '').trim().replace(/^\/\//, 'https://');
  return /^(https?:\/\/|data:image\/)/i.test(address) ? address : '';
}

function styleOf({ name, attribs }: HtmlNode): TextStyle {
  const style = { ...looks.get(name) };
  for (const declaration of (attribs?.style ?? '').split(';')) {
    const [property = '', value] = declaration.split(':');
    if (value && property.trim().toLowerCase() === 'color') style.color = value.trim();
  }
  return style;
}

/** Many articles were escaped twice: what the parser has read may hold entities and tags again. */
function textOf(node: HtmlNode): string {
  if (node.name === 'br') return endsBlock(node) ? '' : '\n';
  return decodeHTMLStrict(node.data ?? '')
    .replaceAll('\u00a0', ' ')
    .replaceAll('<b>', '')
    .replace(/<\/?br *\/?>/g, '\n');
}

/** A line break there would draw an empty line more. */
function endsBlock({ next, parent }: HtmlNode): boolean {
  if (next) return false;
  return !parent || !isInline(parent.name) || endsBlock(parent);
}
