/*
 * Measures how fast a table of 200 shops scrolls from top to bottom in a browser, and fails if it
 * draws too much. The name column records each drawn row in a shared list, which the scroll loop
 * empties once per frame.
 */
import { createRoot } from 'react-dom/client';
import { ScrollView } from 'react-native';
import { bench, describe } from 'vitest';
import { Text } from '#components/text/Text.tsx';
import { type Column, DataTable } from './DataTable';

/**
 * The names must be unique, as the loop counts shops by name. Growth falls from 0.1 to -0.099, so
 * the table draws both rises and drops.
 */
const shops = Array.from({ length: 200 }, (_, index) => ({
  name: `第${index + 1}店`,
  sales: 90_000 - index,
  growth: 0.1 - index / 1000,
}));
type Shop = (typeof shops)[number];

/** The names of the shops whose rows were drawn since the last frame. */
let drawn: string[] = [];
const columns: Column<Shop>[] = [
  {
    title: '门店',
    width: 86,
    field: 'name',
    draw({ name }) {
      drawn.push(name);
      return <Text>{name}</Text>;
    },
  },
  ...['销售额', '实收额', '累计销售', '累计实收'].map(
    (title): Column<Shop> => ({ title, width: 72, field: 'sales', as: 'exactMoney' }),
  ),
  ...['环比', '同比'].map(
    (title): Column<Shop> => ({ title, width: 58, field: 'growth', as: 'percent', isChange: true }),
  ),
];

/** Scrolling stutters if more rows are drawn in one frame. */
const maxRowsPerFrame = 40;

function fail(message: string): never {
  // The runner doesn't print the errors of a benchmark.
  console.error(message);
  throw new Error(message);
}

async function scrollThrough() {
  // biome-ignore lint/style/noRestrictedGlobals: benchmarks run in the browser
  const container = document.body.appendChild(document.createElement('div'));
  // Fixed to the window's edges, so that the list has a limited height and scrolls inside itself.
  container.style.cssText = 'position: fixed; inset: 0; display: flex';
  const root = createRoot(container);
  const shown = new Set<string>();
  // The list outlives a run, so names left from an earlier one would count as drawn twice.
  drawn = [];
  root.render(
    <ScrollView>
      <DataTable columns={columns} rows={shops} />
    </ScrollView>,
  );
  const end = performance.now() + 10_000;
  while (shown.size < shops.length) {
    if (performance.now() > end) fail(`Only ${shown.size} of 200 shops show`);
    await new Promise(requestAnimationFrame);
    // Looked up anew in each frame, because the list may not be mounted yet in the first ones.
    const scroller = [...container.querySelectorAll('*')].find(
      (view) => getComputedStyle(view).overflowY === 'auto',
    );
    if (scroller) scroller.scrollTop += 400;
    if (drawn.length > maxRowsPerFrame) fail(`${drawn.length} rows were drawn in one frame`);
    // `splice(0)` hands over the names and empties the list, so the next frame counts from zero.
    for (const name of drawn.splice(0)) {
      if (shown.has(name)) fail(`A row was drawn twice: ${name}`);
      shown.add(name);
    }
  }
  root.unmount();
  container.remove();
}

describe('scrolling a table', () => {
  // With both times at 0, the counts alone decide: one warm-up run, then five measured ones.
  bench('200 shops', scrollThrough, { iterations: 5, warmupIterations: 1, time: 0, warmupTime: 0 });
});
