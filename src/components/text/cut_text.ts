/** What belongs to the character before it: its second half, a skin tone, a joiner. */
const JOINED = /^(?:[\udc00-\udfff]|\ufe0f|\u20e3|\u200d|\ud83c[\udffb-\udfff])/;

/** The beginning of a text that is too long; no emoji is left in halves. */
export function cutText(text: string, longest: number) {
  if (text.length <= longest) return text;
  let end = longest;
  while (JOINED.test(text.slice(end, end + 2)) || text[end - 1] === '\u200d') end--;
  return text.slice(0, end);
}
