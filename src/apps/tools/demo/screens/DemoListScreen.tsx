/*
 * Shows a list fed by a store in three cases, picked in the sidebar: with rows, without rows and
 * with an error. The chosen value becomes the query, `useLoaded` gives the store for it, and the
 * list refreshes and loads more through that store.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { NavBar } from '#components/bars/NavBar.tsx';
import { Sidebar } from '#components/bars/Sidebar.tsx';
import { Cell } from '#components/layout/Cell.tsx';
import { List } from '#components/list/List.tsx';
import { Formatter, styles } from '#shell/common/index.ts';
import { useLoaded } from '#store/hooks.ts';
import { type DemoDataRow, datas } from '../store/datas';

// Each value is the query `q` of the sample API: the smallest figure to list. No figure reaches 1, and -1 is refused.
const tabs = [
  { title: '基础用法', value: 0 },
  { title: '空数据', value: 1 },
  { title: '错误提示', value: -1 },
];

/**
 * Kept outside the component, so the list gets the same function on each render.
 */
const drawRow = ({ item }: { item: DemoDataRow }) => (
  <Cell size="large" title={item.date} value={Formatter.formatPercent(item.data3, 1)} />
);

export function DemoListScreen({ title }: { title: string }) {
  const [q, setQ] = useState(0);
  const store = useLoaded(datas, { q });
  // Choosing the open tab again would set an equal state and change nothing, so that case reloads
  // the store explicitly.
  return (
    <View style={styles.fullScreen}>
      <NavBar title={title} border />
      <View style={local.body}>
        <Sidebar
          style={local.sidebar}
          data={tabs}
          value={q}
          onChange={({ value }) => (value === q ? store.reload() : setQ(value))}
        />
        <View style={local.list}>
          <List<DemoDataRow>
            store={store}
            emptyText="无相关数据"
            onRefresh={store.refresh}
            onLoadMore={store.loadMore}
            renderItem={drawRow}
          />
        </View>
      </View>
    </View>
  );
}

/**
 * The list takes the width beside the sidebar.
 */
const local = StyleSheet.create({
  body: { flex: 1, flexDirection: 'row' },
  sidebar: { width: 120 },
  list: { flex: 1 },
});
