import { type Ref, useImperativeHandle, useRef } from 'react';
import type { FlatListProps } from 'react-native';
import {
  type CollectionDataViewProps,
  LoadingState,
  readRows,
  readStore,
} from '../loading/DataView';
import { LoadMore, type LoadMoreProps } from './LoadMore';
import { type ListState, PagedList, type RenderRow } from './PagedList';
import type { FlatList } from './ScrollView';

export interface ListRef {
  /** Scrolls to the first row without an animation. */
  scrollToTop(): void;
}

export interface ListProps<Row>
  extends Omit<CollectionDataViewProps, 'isEmptyFn' | 'children'>,
    Pick<LoadMoreProps, 'loadingMoreText' | 'noMoreText'> {
  ref?: Ref<ListRef>;
  /** Draws a row. Pass the same function each time: rows are drawn again when it changes. */
  renderItem: RenderRow<Row>;
  /** Called for the next page when the end comes near. */
  onLoadMore?: () => void;
  listHeaderComponent?: FlatListProps<Row>['ListHeaderComponent'];
}

/** A paged list. Without rows it shows a loading, an error or an empty state. */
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
  // `props.store` may call its fields by other names than `PagedList` does.
  const records = readRows(props) as Row[];
  const { total = 0, ...state } = readStore(props);
  const store = { ...state, records, total } as ListState<Row>;
  return (
    <LoadingState {...props} isEmpty={!records.length} keepsRows={!!records.length}>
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
    </LoadingState>
  );
}
