/*
 * Draws the rows of a store slice in a `FlatList` and leaves the loading, empty and error views to
 * `StoreState`. Pulling down calls `onRefresh`, and nearing the end calls `onLoadMore`; the
 * answers come back through the store. The list keeps no rows of its own.
 */
import { memo, type ReactElement, type Ref, useImperativeHandle, useRef } from 'react';
import { FlatList, type FlatListProps } from 'react-native';
import { type CollectionDataViewProps, readRows, readStore, StoreState } from './DataView';
import { LoadMore, type LoadMoreProps } from './LoadMore';

export interface ListRef {
  /** Jumps to the first row. */
  scrollToTop(): void;
}

export interface ListProps<Row = any>
  extends Omit<CollectionDataViewProps, 'isEmptyFn' | 'children'>,
    Pick<LoadMoreProps, 'loadingMoreText' | 'noMoreText'> {
  ref?: Ref<ListRef>;
  /**
   * Should be the same function from one drawing to the next: rows are memoised on it, so an
   * inline function draws them all anew.
   */
  renderItem: (row: { item: Row; index: number }) => ReactElement | null;
  /** Asked for the next page when the end comes near. */
  onLoadMore?: () => void;
  listHeaderComponent?: FlatListProps<Row>['ListHeaderComponent'];
}

/** A list of the store that comes page by page, with pull-to-refresh. */
export function List<Row = any>({
  ref,
  renderItem,
  onLoadMore,
  loadingMoreText,
  noMoreText,
  listHeaderComponent,
  ...props
}: ListProps<Row>) {
  const list = useRef<FlatList<Row>>(null);
  // The row list exists only while `StoreState` draws its children, so a jump before that does
  // nothing.
  useImperativeHandle(ref, () => ({
    scrollToTop: () => list.current?.scrollToOffset({ offset: 0, animated: false }),
  }));
  const { total = 0, refreshing, loadingMore } = readStore(props);
  const rows: Row[] = readRows(props);
  // 20 rows of a total of 45 leave more to load. A store without a total counts as complete, so it
  // is never asked for another page.
  const isComplete = rows.length >= total;
  return (
    <StoreState {...props} isEmpty={rows.length === 0}>
      <FlatList
        ref={list}
        data={rows}
        renderItem={({ item, index }) => <ListRow {...{ item, index, renderItem }} />}
        keyExtractor={byPosition}
        style={props.style}
        showsVerticalScrollIndicator={false}
        refreshing={!!refreshing}
        onRefresh={props.onRefresh}
        onEndReachedThreshold={0.5}
        onEndReached={() => {
          // The end can be reached again while a request is under way; without these checks the
          // same page could be asked for twice, or land in a list being refreshed.
          if (!isComplete && !refreshing && !loadingMore) onLoadMore?.();
        }}
        ListHeaderComponent={listHeaderComponent}
        ListFooterComponent={
          onLoadMore && !refreshing ? (
            <LoadMore
              loadingMoreText={loadingMoreText}
              noMoreText={noMoreText}
              isLoadAll={isComplete}
            />
          ) : null
        }
      />
    </StoreState>
  );
}

/** The runtime's list draws all its rows anew whenever it adds some; these stay as they are. */
const ListRow = memo(
  ({ renderItem, ...row }: { item: any; index: number } & Pick<ListProps, 'renderItem'>) =>
    renderItem(row),
);

/**
 * Rows needn't have an id, but a key belongs to a place: after a row is inserted at the top, each
 * key stands for another record.
 */
const byPosition = (_: unknown, index: number) => String(index);
