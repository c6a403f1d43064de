/*
 * Tests when `SearchPicker` loads its options, by recording the requests that reach a made-up list
 * of shops. `drawPicker` puts that list into the store of a small app and draws a button with the
 * picker. The array it returns keeps growing as the picker loads, so the tests look at it again
 * after their presses.
 */
import { useRef } from 'react';
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { drawMiniApp } from '#frame/testing.tsx';
import { playHost, press } from '#host/testing.tsx';
import type { Paging } from '#shell/common/page.ts';
import { createMiniAppStore } from '#store/create_store.ts';
import { loadsList } from '#store/loads.ts';
import { Button } from '../buttons/Button';
import { SearchPicker, type SearchPickerRef } from './SearchPicker';

/**
 * Even numbers get 西 and odd ones 东, so a search for 东 keeps 15 of the 30 shops and drops 西0号店.
 */
const names = Array.from({ length: 30 }, (_, index) => `${index % 2 ? '东' : '西'}${index}号店`);

/** Draws a button that opens a picker of shops. Returns the requests: "东1" asks for page 1 of the shops with "东". */
function drawPicker({ preload }: { preload?: boolean } = {}) {
  const requests: string[] = [];
  const shops = loadsList('Shops', async (query: Paging & { keywords: string }) => {
    const { keywords, page: pageNumber, limit } = query;
    requests.push(`${keywords}${pageNumber}`);
    const matches = names.filter((name) => name.includes(keywords));
    // Pages count from 1: with a limit of 10, page 2 takes the matches 10 to 19. `total` counts
    // the matches on all pages.
    const records = matches.slice((pageNumber - 1) * limit, pageNumber * limit);
    return { records: records.map((name) => ({ code: name, name })), total: matches.length };
  });
  function Home() {
    const picker = useRef<SearchPickerRef>(null);
    const onChoose = () => {};
    return (
      <>
        <Button text="选择" onPress={() => picker.current?.show()} />
        <SearchPicker
          ref={picker}
          source={shops}
          queryOf={(keywords) => ({ keywords })}
          preload={preload}
          selectedItem={onChoose}
        />
      </>
    );
  }
  playHost();
  drawMiniApp(createMiniAppStore({ parts: [shops] }), [{ key: 'home', screen: Home }]);
  return requests;
}
const row = (name: string) => page.getByRole('radio', { name, exact: true });

test('loads at each opening, and shows all rows again after a search', async () => {
  const requests = drawPicker();
  await expect.element(page.getByRole('button', { name: '选择' })).toBeVisible();
  expect(requests).toEqual([]);
  await press('选择');
  await expect.element(row('西0号店')).toBeVisible();
  await page.getByRole('textbox').fill('东');
  await expect.element(row('东1号店')).toBeVisible();
  await expect.element(row('西0号店')).not.toBeInTheDocument();
  // Leaves once by cancelling, with 东 still typed, and once by choosing a row. Either way the next
  // opening has to start without keywords.
  for (const leave of [() => press('取消'), () => row('西0号店').click()]) {
    await leave();
    await expect.element(page.getByRole('textbox')).not.toBeInTheDocument();
    await press('选择');
    await expect.element(row('西0号店')).toBeVisible();
  }
  // Later pages are left out, so the list may load more while it fills. The four that remain are
  // the first opening, the search and two reopenings.
  const firstPages = requests.filter((request) => request.endsWith('1'));
  expect(firstPages).toEqual(['1', '东1', '1', '1']);
});

test('with `preload` the list is loaded before the first opening', async () => {
  const requests = drawPicker({ preload: true });
  await expect.poll(() => requests).toEqual(['1']);
  await press('选择');
  await expect.element(row('西0号店')).toBeVisible();
});
