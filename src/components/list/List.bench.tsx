/*
 * Times how long each list takes to reach row 200 of ten thousand, and for `List` and `PagedList`
 * also fails when a row was drawn more than once. `renderItem` counts the draws of each row in the
 * shared map `draws`. `scrollToTargetRow` empties that map, mounts the list and scrolls until the
 * target row is in it; `expectRowsDrawnOnce` then compares the sum of the draws with the number of
 * rows.
 */
import type { ReactNode } from 'react';
import { createRoot } from 'react-dom/client';
import { FlatList } from 'react-native';
import { bench, describe } from 'vitest';
import { Cell } from '../layout/Cell';
import { List } from './List';
import { PagedList } from './PagedList';

const rows = Array.from({ length: 10_000 }, (_, index) => ({
  title: `第${index}行`,
  value: index,
}));
const loaded = { loading: false, loaded: true, refreshing: false, error: null };
/**
 * `total` equals the number of rows, so the lists count as complete and ask for no further page.
 */
const store = { ...loaded, records: rows, total: rows.length };
const targetRow = 200;

const draws = new Map<number, number>();
const renderItem = ({ item }: { item: (typeof rows)[number] }) => {
  draws.set(item.value, (draws.get(item.value) ?? 0) + 1);
  return <Cell title={item.title} value={String(item.value)} />;
};

/** Draws a list over the whole window and scrolls down until the row `targetRow` shows. */
async function scrollToTargetRow(list: ReactNode) {
  // Counts left from the run before would end the loop below at once.
  draws.clear();
  // biome-ignore lint/style/noRestrictedGlobals: benchmarks run in the browser
  const container = document.body.appendChild(document.createElement('div'));
  container.style.cssText = 'position: fixed; inset: 0; display: flex';
  const root = createRoot(container);
  root.render(list);
  const end = performance.now() + 10_000;
  while (!draws.has(targetRow)) {
    if (performance.now() > end) throw new Error(`Row ${targetRow} never shows`);
    await new Promise(requestAnimationFrame);
    const scroller = [...container.querySelectorAll('*')].find(
      (view) => getComputedStyle(view).overflowY === 'auto',
    );
    // The scroller is looked up in each frame, because `root.render` returns before the elements
    // exist. Drawing more rows makes the content longer, so one jump to the end isn't enough.
    if (scroller) scroller.scrollTop = scroller.scrollHeight;
  }
  root.unmount();
  container.remove();
}

/** Scrolls down a list, and fails if a row was drawn twice: that would make scrolling slow. */
async function expectRowsDrawnOnce(list: ReactNode) {
  await scrollToTargetRow(list);
  // `reduce` has no start value and would throw on an empty map, but by now the target row is in
  // it.
  const total = [...draws.values()].reduce((sum, times) => sum + times);
  if (total === draws.size) return;
  // The runner hides errors thrown by a benchmark.
  console.error(`${draws.size} rows were drawn ${total} times`);
  throw new Error('Rows were drawn twice');
}

describe('scrolling down in a list of ten thousand rows', () => {
  // With both times at 0, the counts alone decide how often a list runs.
  const runs = { iterations: 5, warmupIterations: 1, time: 0, warmupTime: 0 };
  bench('List', () => expectRowsDrawnOnce(<List store={store} renderItem={renderItem} />), runs);
  bench(
    'PagedList',
    () => expectRowsDrawnOnce(<PagedList store={store} renderItem={renderItem} />),
    runs,
  );
  // This list is only timed: repeated draws don't fail it.
  bench(
    "React Native's list",
    () => scrollToTargetRow(<FlatList data={rows} renderItem={renderItem} />),
    runs,
  );
});
