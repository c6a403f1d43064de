/*
 * Feeds HTML to `html2json` and compares the blocks it returns. `outline` writes the blocks as one
 * short string, so a whole tree fits into a table row. Styles don't show in that string and have a
 * table of their own. The last test covers the short form, which the second argument asks for.
 */
import { expect, test } from 'vitest';
import { type HtmlBlock, html2json } from './html2json';

/** Writes blocks without their styles, and without empty texts: `p[text, strong[bold]]`. */
const outline = (blocks: HtmlBlock[]): string =>
  blocks
    .map(({ tag, content }) => {
      // The `content` of a picture is its address. This has to come before the next line, which
      // would return the address without brackets, as if it were a text.
      if (tag === 'img') return `<${content}>`;
      // An empty text becomes an empty string, which the filter drops. An element without content
      // would still show, as `p[]`, so the rows below also prove that empty paragraphs are gone.
      return typeof content === 'string' ? content : `${tag}[${outline(content)}]`;
    })
    .filter(Boolean)
    .join(', ');

const picture = 'https://a.test/1.jpg';

test.each([
  ['bold words stay in their paragraph', '<p>水温<strong>40℃</strong></p>', 'p[水温, strong[40℃]]'],
  ['empty paragraphs and texts outside elements are left out', 'text outside<br><p></p>', ''],
  ['pictures outside elements are left out', `<img src="${picture}">`, ''],
  [
    'of a paragraph that starts with a picture, only the picture stays',
    `<p><img src="${picture}">this text is lost</p>`,
    `<${picture}>`,
  ],
  [
    'a picture after a text stays in its paragraph',
    `<p>a<img src="${picture}"></p>`,
    `p[a, <${picture}>]`,
  ],
  ['a line break at the end of a paragraph adds no empty line', '<p>a<br>b<br></p>', 'p[a, \n, b]'],
  [
    'escaped characters are read, even if they were escaped twice',
    '<p>a&amp;lt;b &quot;&hellip;&#39;&nbsp;&lt;br/&gt;c</p>',
    'p[a<b "…\' \nc]',
  ],
  [
    'the XML declaration and the document type are left out',
    '<?xml version="1.0"?>\n<!DOCTYPE html>\n<h2>a</h2>',
    'h2[a]',
  ],
  [
    'line breaks between tags are left out',
    '<div>\n  <p>a</p>\n  <p>b</p>\n</div>',
    'div[p[a], p[b]]',
  ],
  ['missing start and end tags do no harm', '<p>a<b>b</p><p>c</i>d', 'p[a, b[b]], p[cd]'],
  [
    'scripts, comments and style sheets are left out',
    '<p>a<script>alert(1)</script><!-- c --></p><style>p{}</style>',
    'p[a]',
  ],
  [
    'a picture whose address is a script is left out',
    '<p><img src="javascript:alert(1)">a</p>',
    'p[a]',
  ],
  [
    'an embedded picture stays',
    '<p><img src="data:image/png;base64,iVBO">a</p>',
    '<data:image/png;base64,iVBO>',
  ],
  [
    'a picture address without a protocol gets "https:"',
    '<p><img src="//a.test/1.jpg?x=1&amp;y=2"></p>',
    '<https://a.test/1.jpg?x=1&y=2>',
  ],
])('%s', (_, html, blocks) => {
  expect(outline(html2json(html))).toBe(blocks);
});

test.each([
  ['font-size: 20px; color: #D02B1F ', '#D02B1F'],
  ['background-color: red', undefined],
])('only the colour is read from the style "%s"', (style, color) => {
  const [block] = html2json(`<div style="${style}">a</div>`);
  // Without a colour the style is an empty object, not undefined.
  expect(block!.style).toEqual(color ? { color } : {});
});

test('the short form has the first texts and all pictures that start a paragraph, but no headings', () => {
  // The first two texts together exceed 70 characters, so the texts after them are left out.
  const [a, b, c] = [50, 30, 10].map((length) => '长'.repeat(length));
  const html = `<p>${a}</p><h2>标题</h2><p>${b}<b>后</b></p><p>${c}</p><p><img src="${picture}"></p>`;
  // The second paragraph keeps all its 30 characters, though the sum is then 80. The bold 后 after
  // them gives way to `...`, and the picture is still found behind the omitted third text.
  expect(outline(html2json(html, true))).toBe(`p[${a}], p[${b}...], <${picture}>`);
});
