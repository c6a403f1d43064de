import type { ViewNode } from '../view_tree.ts';

/** Estimated size of a text at a given width. */
export interface TextSize {
  /** Width of the widest line. */
  width: number;
  /** Height of the visible lines. */
  height: number;
  /** Number of all lines, including those beyond `numberOfLines`. */
  lines: number;
  /** Indexes of the words that start a new line for want of room. */
  wraps: Set<number>;
  /** Width of the widest part that can't be broken: a Chinese character, a number, or a word. */
  widestWord: number;
}

interface Word {
  text: string;
  width: number;
  height: number;
}

const defaultFontSize = 14;
/** Default line height, in font sizes. */
export const defaultLineHeight = 1.3;

/** Widths of characters, in font sizes. */
const widths: [RegExp, number][] = [
  [/[\u2e80-\uffef\u2014\u2026]|[\u{1f000}-\u{3ffff}]/u, 1],
  [/[0-9]/, 0.56],
  [/@/, 1.02],
  [/[%MWmw]/, 0.85],
  [/[A-Z¥+<>=~]/, 0.65],
  [/[a-z?_$#*-]/, 0.53],
];
/** Width of all other characters, such as "i" and ".". */
const narrowWidth = 0.28;
const characterWidth = (character: string) =>
  widths.find(([characters]) => characters.test(character))?.[1] ?? narrowWidth;

/** Matches the parts that can't be broken. Web addresses break after a slash or dash, dates and amounts don't. */
const wordPattern = /\n|[^\S\n]+|[\u2e80-\uffef]|(?:[^\s\u2e80-\uffef/-]|[/-](?=\d))+[/-]*|[/-]+/gu;

export const splitWords = (text: unknown): string[] => String(text ?? '').match(wordPattern) ?? [];

/** Measures the words of a text. Texts inside it inherit its font. */
function wordsIn({ view, props, children }: ViewNode, inherited: ViewNode['props'] = {}): Word[] {
  const font = {
    fontSize: props.fontSize ?? inherited.fontSize,
    lineHeight: props.lineHeight ?? inherited.lineHeight,
    letterSpacing: props.letterSpacing ?? inherited.letterSpacing,
  };
  if (view === 'RCTRawText') {
    const { fontSize = defaultFontSize, letterSpacing = 0 } = font;
    const height = font.lineHeight || fontSize * defaultLineHeight;
    return splitWords(props.text).map((text) => {
      let width = 0;
      for (const character of text) width += characterWidth(character) * fontSize + letterSpacing;
      return { text, width, height };
    });
  }
  if (/Text$/.test(view)) return children.flatMap((child) => wordsIn(child, font));
  // A picture inside the text.
  return [{ text: view, width: props.width ?? 0, height: props.height ?? 0 }];
}

const measuredWords = new WeakMap<ViewNode, Word[]>();

/** Estimates the size of a text, and where its lines break in the given width. */
export function measureText(node: ViewNode, room = Infinity): TextSize {
  const words = measuredWords.get(node) ?? wordsIn(node);
  measuredWords.set(node, words);
  const maxLines = node.props.numberOfLines || Infinity;
  const size: TextSize = { width: 0, height: 0, lines: 0, wraps: new Set(), widestWord: 0 };
  let line = { width: 0, height: 0 };
  const endLine = () => {
    size.lines++;
    size.width = Math.max(size.width, line.width);
    if (size.lines <= maxLines) size.height += line.height;
    line = { width: 0, height: 0 };
  };
  for (const [index, { text, width, height }] of words.entries()) {
    const isBlank = !text.trim();
    if (!isBlank) size.widestWord = Math.max(size.widestWord, width);
    // Yoga rounds the width of a box, so it may be a little too narrow for its text.
    if (!isBlank && line.width && line.width + width > room + 0.5) {
      size.wraps.add(index);
      endLine();
    }
    line.height = Math.max(line.height, height);
    if (text === '\n') endLine();
    else line.width += width;
  }
  endLine();
  return size;
}
