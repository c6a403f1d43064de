/**
 * Compares a text with an earlier one. Returns the beginning and the end that both share, and the new part between
 * them.
 */
export function diffText(now: string, before: string): [head: string, part: string, tail: string] {
  const most = Math.min(now.length, before.length);
  let start = 0;
  while (start < most && now[start] === before[start]) start++;
  let end = now.length;
  while (
    end > start &&
    now.length - end < most - start &&
    now[end - 1] === before.at(end - 1 - now.length)
  )
    end--;
  // Two emojis may share only one of their two code units. They are kept whole.
  if (/[\ud800-\udbff]$/.test(now.slice(0, start))) start--;
  if (/^[\udc00-\udfff]/.test(now.slice(end))) end++;
  return [now.slice(0, start), now.slice(start, end), now.slice(end)];
}
