/** Matches code units that belong to the character before them: the second half of an emoji, a skin tone, a joiner. */
const JOINED = /^(?:[\udc00-\udfff]|\ufe0f|\u20e3|\u200d|\ud83c[\udffb-\udfff])/;

/** Cuts a text that is too long, without breaking an emoji. */
export function cutText(text: string, maxLength: number) {
  if (text.length <= maxLength) return text;
  let end = maxLength;
  // A joiner (U+200D) also binds the character after it.
  while (JOINED.test(text.slice(end, end + 2)) || text[end - 1] === '\u200d') end--;
  return text.slice(0, end);
}
