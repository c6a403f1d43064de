/**
 * Compares a text with its earlier version. Returns the common beginning, the part that is new, and the common end:
 * `diffText('abXYc', 'abc')` is `['ab', 'XY', 'c']`.
 */
export function diffText(
  text: string,
  earlier: string,
): [head: string, changed: string, tail: string] {
  const shorter = Math.min(text.length, earlier.length);
  let start = 0;
  while (start < shorter && text[start] === earlier[start]) start++;
  let tailLength = 0;
  while (
    tailLength < shorter - start &&
    text[text.length - 1 - tailLength] === earlier[earlier.length - 1 - tailLength]
  )
    tailLength++;
  let end = text.length - tailLength;
  // An emoji has two code units. If the texts share only one of them, the whole emoji counts as changed.
  if (/[\ud800-\udbff]$/.test(text.slice(0, start))) start--;
  if (/^[\udc00-\udfff]/.test(text.slice(end))) end++;
  return [text.slice(0, start), text.slice(start, end), text.slice(end)];
}
