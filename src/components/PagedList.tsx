import { FlatList, type FlatListProps, Pressable } from 'react-native';
import type { ListSlice } from '../store/slices';
import { LoadMore } from './LoadMore';

/** What a list reads of its store. */
export type PagedRows<Row> = Pick<
  ListSlice<Row>,
  'records' | 'total' | 'loading' | 'loaded' | 'refreshing' | 'error'
>;

export const isEmpty = ({ records, loading, loaded, refreshing }: PagedRows<any>) =>
  loaded && !loading && !refreshing && !records?.length;

/** Whether there is another page, and nothing under way that it would get into. */
export const canLoadMore = (list: ListSlice<any>) =>
  list.loaded &&
  !list.loading &&
  !list.refreshing &&
  !list.loadingMore &&
  list.records.length < list.total;

interface PagedListProps<Row> extends Omit<FlatListProps<Row>, 'data'> {
  store: PagedRows<Row>;
  refresh: () => void;
  /** Asked whenever the end is near; the owner decides with `canLoadMore`. */
  loadMore: () => void;
}

/** Rows that come page by page. */
export function PagedList<Row>({ store, refresh, loadMore, ...list }: PagedListProps<Row>) {
  const { records, total, refreshing, error } = store;
  const isLoadAll = records?.length >= total;
  const footer =
    error && !isLoadAll ? (
      <Pressable accessibilityRole="button" onPress={refresh}>
        <LoadMore loadingMoreText="加载失败，点击重新加载" />
      </Pressable>
    ) : (
      <LoadMore isLoadAll={isLoadAll} />
    );
  return (
    <FlatList
      data={records}
      keyExtractor={(_, index) => String(index)}
      refreshing={refreshing}
      onRefresh={refresh}
      onEndReached={loadMore}
      onEndReachedThreshold={1}
      ListFooterComponent={records?.length && !refreshing ? footer : null}
      contentContainerStyle={{ flexGrow: 1 }}
      {...list}
    />
  );
}
