import type { ReactElement } from 'react';
import { type ListRenderItemInfo, StyleSheet, View } from 'react-native';
import { ErrorIndicator } from './ErrorIndicator';
import { isEmpty, PagedList, type PagedRows } from './PagedList';
import { Text } from './Text';

export interface SimplePagedListProps<Row> {
  store: PagedRows<Row>;
  /** Loads the first page again after a failure. */
  load: () => void;
  refresh: () => void;
  /** Called near the end; the owner decides whether there is another page. */
  loadMore: () => void;
  itemView: (row: ListRenderItemInfo<Row>) => ReactElement | null;
}

/** A list over a store. A failure shows only while there are no rows. */
export function SimplePagedList<Row>({
  store,
  load,
  refresh,
  loadMore,
  itemView,
}: SimplePagedListProps<Row>) {
  return (
    <PagedList
      store={store}
      refresh={refresh}
      loadMore={loadMore}
      renderItem={itemView}
      style={local.list}
      ListEmptyComponent={
        store.error ? (
          <ErrorIndicator message={store.error} onRetry={load} style={local.center} />
        ) : isEmpty(store) ? (
          <View style={local.center}>
            <Text style={local.text}>暂无数据</Text>
          </View>
        ) : null
      }
    />
  );
}

const local = StyleSheet.create({
  list: { backgroundColor: '#f7f7f7' },
  center: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  text: { fontSize: 14, color: '#333333' },
});
