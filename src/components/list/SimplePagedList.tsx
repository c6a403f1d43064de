import { type ReactElement, useEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { ErrorIndicator } from '../loading/ErrorIndicator';
import { LoadEmptyView } from '../loading/LoadEmptyView';
import { LoadingView } from '../loading/LoadingView';
import { type DrawRow, PagedList, type PagedListProps } from './PagedList';
import type { FlatList } from './ScrollView';

/**
 * What loads, refreshes and continues the list; the store that `useLoaded` gives does so itself. A list that can't be
 * tried again after a failure is none.
 */
type Reloads = { load: () => void } | { load?: undefined; store: { reload: () => void } };

export type SimplePagedListProps<Row> = Omit<PagedListProps<Row>, 'renderItem' | 'load'> & {
  /**
   * Draws a row from `{ item, index }`; it may use hooks. Rows are drawn again when their data or this function change:
   * hand over the same one each time.
   */
  itemView: DrawRow<Row>;
  /** Stands in place of a list without rows: a text, or a view of its own. */
  empty?: string | ReactElement;
} & Reloads;

/**
 * A list that comes page by page. Without rows it shows how their loading stands. Those of another tab, search or shop
 * begin at the top.
 */
export function SimplePagedList<Row>({
  itemView,
  empty = '暂无数据',
  ...list
}: SimplePagedListProps<Row>) {
  const { loading, loaded, refreshing, error } = list.store;
  const load = list.load ?? list.store.reload;
  const rows = useRef<FlatList<Row>>(null);
  const hasHeader = !!list.ListHeaderComponent;
  useEffect(() => {
    // A swipe goes on while the rows change. What was pressed in a header stays in sight.
    if (loading && !hasHeader) rows.current?.scrollToOffset({ offset: 0, animated: false });
  }, [loading, hasHeader]);
  // What loads may be the answer to another search.
  const store = loading ? { ...list.store, records: [] } : list.store;
  const drawNoRows = () => {
    if (loading) return <LoadingView />;
    if (error) return <ErrorIndicator message={error} onRetry={load} style={styles.fill} />;
    if (!loaded || refreshing) return null;
    return typeof empty === 'string' ? (
      <LoadEmptyView message={empty} style={local.clear} />
    ) : (
      empty
    );
  };
  return (
    <PagedList
      key={store.additions}
      ref={rows}
      style={local.list}
      ListEmptyComponent={drawNoRows()}
      {...list}
      load={load}
      store={store}
      renderItem={itemView}
    />
  );
}

const local = StyleSheet.create({
  list: { backgroundColor: '#f7f7f7' },
  clear: { backgroundColor: Theme.TRANSPARENT },
});
