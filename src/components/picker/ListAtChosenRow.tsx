import { useRef } from 'react';
import type { FlatListProps } from 'react-native';
import { FlatList } from '../list/ScrollView';

interface ListAtChosenRowProps<Row> extends Omit<FlatListProps<Row>, 'onLayout' | 'onScroll'> {
  /** -1 if no row is chosen. */
  chosenIndex: number;
  rowHeight: number;
  /** Scroll position to open at, in place of the chosen row. */
  startOffset?: number;
  /** Called with the new scroll position. */
  onOffsetChange?: (offset: number) => void;
}

/** A list that opens with the chosen row in view, and up to three rows above it. All rows have the same height. */
export function ListAtChosenRow<Row>({
  chosenIndex,
  rowHeight,
  startOffset = Math.max(0, chosenIndex - 3) * rowHeight,
  onOffsetChange,
  ...listProps
}: ListAtChosenRowProps<Row>) {
  const list = useRef<FlatList<Row>>(null);
  const lastOffset = useRef(startOffset);
  return (
    <FlatList
      {...listProps}
      ref={list}
      getItemLayout={(_, index) => ({ index, length: rowHeight, offset: index * rowHeight })}
      // A list can't scroll before it has a height.
      onLayout={() => {
        list.current?.scrollToOffset({ offset: lastOffset.current, animated: false });
        // Reported here too, because a list that opens at the top sends no scroll event.
        onOffsetChange?.(lastOffset.current);
      }}
      onScroll={({ nativeEvent }) => {
        lastOffset.current = nativeEvent.contentOffset.y;
        onOffsetChange?.(lastOffset.current);
      }}
    />
  );
}
