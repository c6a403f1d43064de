import { Theme } from '#shell/common/theme.ts';
import { Text } from './Text';

/** A text with the first match of a search keyword in colour. */
export function Highlighted({ text, keyword }: { text?: string | null; keyword: string }) {
  if (!text) return null;
  const start = text.toLowerCase().indexOf(keyword.toLowerCase());
  if (start < 0 || !keyword) return text;
  const end = start + keyword.length;
  return (
    <>
      {text.slice(0, start)}
      <Text style={highlight}>{text.slice(start, end)}</Text>
      {text.slice(end)}
    </>
  );
}

const highlight = { color: Theme.CORVAN_PRIMARY_COLOR };
