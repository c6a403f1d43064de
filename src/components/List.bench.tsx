/*
 * Measures how long our `List` and the runtime's `FlatList` take to scroll through the same rows
 * in a real browser. Each run mounts a list afresh, scrolls it and removes it, so mounting counts
 * towards the time.
 */
import type { ReactNode } from 'react';
import { createRoot } from 'react-dom/client';
import { FlatList } from 'react-native';
import { bench, describe } from 'vitest';
import { Cell } from './Cell';
import { List } from './List';

/**
 * Built once, outside the measured function, so that making the rows isn't timed.
 */
const rows = Array.from({ length: 10_000 }, (_, index) => ({
  title: `第${index}行`,
  value: index,
}));
const renderItem = ({ item }: { item: (typeof rows)[number] }) => (
  <Cell title={item.title} value={String(item.value)} />
);

/** Draws a list over the whole window and scrolls through its first ten screens. */
async function scrollThrough(list: ReactNode) {
  // biome-ignore lint/style/noRestrictedGlobals: benchmarks run in the browser
  const place = document.body.appendChild(document.createElement('div'));
  place.style.cssText = 'position: fixed; inset: 0; display: flex';
  const root = createRoot(place);
  root.render(list);
  const frame = () => new Promise(requestAnimationFrame);
  // `render` returns before React has drawn, so this waits until there is an element to scroll.
  while (place.firstElementChild === null) await frame();
  // Goes by half screens: 8440 / 422 makes 20 steps, the last at 8018.
  for (let top = 0; top < 10 * 844; top += 422) {
    place.firstElementChild.scrollTop = top;
    await frame();
    await frame();
  }
  root.unmount();
  place.remove();
}

describe('scrolling ten thousand rows', () => {
  // With `time` at zero the number of iterations alone decides how long a benchmark runs.
  const runs = { iterations: 5, warmupIterations: 1, time: 0, warmupTime: 0 };
  const store = { loaded: true, records: rows, total: rows.length };
  bench('List', () => scrollThrough(<List store={store} renderItem={renderItem} />), runs);
  bench(
    "the runtime's own list",
    () => scrollThrough(<FlatList data={rows} renderItem={renderItem} />),
    runs,
  );
});
