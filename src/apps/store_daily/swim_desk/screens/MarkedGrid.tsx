/*
 * Lays out entries in equal columns that wrap, with a text and a mark in each cell. The caller
 * supplies small functions that read the key, the text and the mark from an entry, so the same
 * grid serves pool sessions and weekdays. It keeps no state: a press is reported through onPress,
 * and the ticks come back in through isTicked.
 */
import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';

interface MarkedGridProps<Entry> {
  entries: Entry[];
  keyOf: (entry: Entry) => string | number;
  textOf: (entry: Entry) => string;
  mark: (entry: Entry) => ReactNode;
  /** By default 4, or 3 on narrow phones. */
  columns?: number;
  /** Turns the entries into checkboxes. */
  isTicked?: (entry: Entry) => boolean;
  /**
   * Without this handler the cells are disabled, which makes the grid a plain display.
   */
  onPress?: (entry: Entry) => void;
}

/** A grid of times or days, each with a mark. */
export function MarkedGrid<Entry>({
  entries,
  keyOf,
  textOf,
  mark,
  columns,
  isTicked,
  onPress,
}: MarkedGridProps<Entry>) {
  const { width } = useWindowDimensions();
  // The width of a cell is rounded down to a whole percent, so a row never exceeds 100%: 3 columns
  // give 33% each, 4 give 25%.
  const columnCount = columns ?? (width >= 375 ? 4 : 3);
  return (
    <View style={local.grid}>
      {entries.map((entry) => (
        <Touchable
          key={keyOf(entry)}
          disabled={!onPress}
          onPress={() => onPress?.(entry)}
          {...(isTicked && {
            accessibilityRole: 'checkbox',
            accessibilityLabel: textOf(entry),
            accessibilityState: { checked: isTicked(entry) },
          })}
          style={[local.entry, { width: `${Math.floor(100 / columnCount)}%` }]}
        >
          <Text style={local.text}>{textOf(entry)}</Text>
          {mark(entry)}
        </Touchable>
      ))}
    </View>
  );
}

const local = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  entry: { ...styles.layoutRow, alignItems: 'center', gap: 4, minHeight: 40 },
  text: { fontSize: 14, color: Theme.TEXT_COLOR },
});
