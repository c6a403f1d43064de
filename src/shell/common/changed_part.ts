/** A text in three: the beginning and the end that it has in common with an earlier one, and between them what is new. */
export function changedPart(
  now: string,
  before: string,
): [head: string, part: string, tail: string] {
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
  // Emojis may have their first half in common, or the second.
  if (/[\ud800-\udbff]$/.test(now.slice(0, start))) start--;
  if (/^[\udc00-\udfff]/.test(now.slice(end))) end++;
  return [now.slice(0, start), now.slice(start, end), now.slice(end)];
}
