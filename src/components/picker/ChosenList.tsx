import { useRef } from 'react';
import type { FlatListProps } from 'react-native';
import { FlatList } from '../list/ScrollView';

interface ChosenListProps<Row> extends Omit<FlatListProps<Row>, 'onLayout' | 'onScroll'> {
  /** Index of the chosen row, or -1. */
  chosen: number;
  rowHeight: number;
  /** Where the list starts instead, for instance at the last position reported by `onMove`. */
  offset?: number;
  onMove?: (offset: number) => void;
}

/** A list with rows of one height. It opens with the chosen row in view, and some rows above it. */
export function ChosenList<Row>({
  chosen,
  rowHeight,
  offset = Math.max(0, chosen - 3) * rowHeight,
  onMove,
  ...list
}: ChosenListProps<Row>) {
  const rows = useRef<FlatList<Row>>(null);
  const lastOffset = useRef(offset);
  const remember = (now: number) => {
    lastOffset.current = now;
    onMove?.(now);
  };
  return (
    <FlatList
      {...list}
      ref={rows}
      getItemLayout={(_, index) => ({ index, length: rowHeight, offset: index * rowHeight })}
      // Scrolling works only once the list has a height.
      onLayout={() => {
        remember(lastOffset.current);
        rows.current?.scrollToOffset({ offset: lastOffset.current, animated: false });
      }}
      onScroll={({ nativeEvent }) => remember(nativeEvent.contentOffset.y)}
    />
  );
}
