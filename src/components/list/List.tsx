import { type Ref, useImperativeHandle, useRef } from 'react';
import type { FlatListProps } from 'react-native';
import { type CollectionDataViewProps, readRows, readStore, StoreState } from '../loading/DataView';
import { LoadMore, type LoadMoreProps } from './LoadMore';
import { type DrawRow, PagedList, type PagedRows } from './PagedList';
import type { FlatList } from './ScrollView';

export interface ListRef {
  /** Jumps to the first row. */
  scrollToTop(): void;
}

export interface ListProps<Row>
  extends Omit<CollectionDataViewProps, 'isEmptyFn' | 'children'>,
    Pick<LoadMoreProps, 'loadingMoreText' | 'noMoreText'> {
  ref?: Ref<ListRef>;
  /** Rows are drawn again when their data or this function change: hand over the same one each time. */
  renderItem: DrawRow<Row>;
  /** Asked for the next page when the end comes near. */
  onLoadMore?: () => void;
  listHeaderComponent?: FlatListProps<Row>['ListHeaderComponent'];
}

/** A list of the store that comes page by page, with the kit's views of how its loading stands. */
export function List<Row>({
  ref,
  renderItem,
  onLoadMore,
  loadingMoreText,
  noMoreText,
  listHeaderComponent,
  ...props
}: ListProps<Row>) {
  const list = useRef<FlatList<Row>>(null);
  useImperativeHandle(ref, () => ({
    scrollToTop: () => list.current?.scrollToOffset({ offset: 0, animated: false }),
  }));
  const records = readRows(props) as Row[];
  const { total = 0, ...state } = readStore(props);
  const store = { ...state, records, total } as PagedRows<Row>;
  return (
    <StoreState {...props} isEmpty={!records.length} hasRows={!!records.length}>
      <PagedList
        ref={list}
        store={store}
        renderItem={renderItem}
        refresh={props.onRefresh}
        loadMore={onLoadMore}
        style={props.style}
        showsVerticalScrollIndicator={false}
        onEndReachedThreshold={0.5}
        ListHeaderComponent={listHeaderComponent}
        ListFooterComponent={
          onLoadMore ? (
            <LoadMore
              loadingMoreText={loadingMoreText}
              noMoreText={noMoreText}
              isLoadAll={records.length >= total}
            />
          ) : null
        }
      />
    </StoreState>
  );
}
