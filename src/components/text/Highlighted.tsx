import { Theme } from '#shell/common/theme.ts';
import { Text } from './Text';

/** A text with the searched part in colour. */
export function Highlighted({ title, text }: { title?: string | null; text: string }) {
  if (!title) return null;
  const start = title.toLowerCase().indexOf(text.toLowerCase());
  if (start < 0 || !text) return title;
  const end = start + text.length;
  return (
    <>
      {title.slice(0, start)}
      <Text style={highlight}>{title.slice(start, end)}</Text>
      {title.slice(end)}
    </>
  );
}

const highlight = { color: Theme.CORVAN_PRIMARY_COLOR };
