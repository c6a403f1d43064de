import { type ReactElement, useEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { ErrorIndicator } from '../loading/ErrorIndicator';
import { LoadEmptyView } from '../loading/LoadEmptyView';
import { LoadingView } from '../loading/LoadingView';
import { PagedList, type PagedListProps, type RenderRow } from './PagedList';
import type { FlatList } from './ScrollView';

/** The request to repeat after a failure: `load`, or the `reload` of a store of `useLoaded`. */
type RetryProps = { load: () => void } | { load?: undefined; store: { reload: () => void } };

export type SimplePagedListProps<Row> = Omit<PagedListProps<Row>, 'renderItem' | 'load'> & {
  /**
   * Draws a row from `{ item, index }`, and may use hooks. Pass the same function each time: rows are drawn again
   * when it changes.
   */
  itemView: RenderRow<Row>;
  /** A text or an element to show when the list has no rows. */
  empty?: string | ReactElement;
} & RetryProps;

/**
 * A paged list that shows its loading state while it has no rows. Without a header it scrolls to the top when another
 * tab, search or shop is loaded.
 */
export function SimplePagedList<Row>({
  itemView,
  empty = '暂无数据',
  ...list
}: SimplePagedListProps<Row>) {
  const { loading, loaded, refreshing, error } = list.store;
  const load = list.load ?? list.store.reload;
  const listRef = useRef<FlatList<Row>>(null);
  const hasHeader = !!list.ListHeaderComponent;
  useEffect(() => {
    // Scrolling to the top also ends a running swipe, which would otherwise continue in the new rows. A list with a
    // header keeps its place: the header may hold the filter that the user has just pressed.
    if (loading && !hasHeader) listRef.current?.scrollToOffset({ offset: 0, animated: false });
  }, [loading, hasHeader]);
  // Hides the old rows while others are loaded, because they may belong to another search.
  const store = loading ? { ...list.store, records: [] } : list.store;
  const drawPlaceholder = () => {
    if (loading) return <LoadingView />;
    if (error) return <ErrorIndicator message={error} onRetry={load} style={styles.fill} />;
    // A refresh shows its spinner in place of the text.
    if (!loaded || refreshing) return null;
    return typeof empty === 'string' ? (
      <LoadEmptyView message={empty} style={local.transparent} />
    ) : (
      empty
    );
  };
  return (
    <PagedList
      // When a row is added at the top, a new list is mounted, which starts at the top.
      key={store.additions}
      ref={listRef}
      style={local.list}
      ListEmptyComponent={drawPlaceholder()}
      {...list}
      load={load}
      store={store}
      renderItem={itemView}
    />
  );
}

const local = StyleSheet.create({
  list: { backgroundColor: '#f7f7f7' },
  transparent: { backgroundColor: Theme.TRANSPARENT },
});
