/*
 * Checks how the search bar, the history and the list work together in a browser. Most tests draw
 * a small parent that plays the store, and follow one way in which the history closes: a search, a
 * pressed keyword or a cancellation. The order of touch, blur and change events matters here, so
 * one test imitates the late blur of phones.
 */
import { useState } from 'react';
import { expect, onTestFinished, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { draw } from '../testing';
import { Text } from '../text/Text';
import { SearchDataView } from './SearchDataView';

const field = page.getByRole('textbox');
const historyTitle = page.getByText('搜索历史');

/**
 * Plays the part of the store. Clearing is the only action that changes the history; loading,
 * adding and removing just reach the spy.
 */
function Search(spies: { dispatch: (action: any) => void; onSearch: (keywords: string) => void }) {
  const [history, setHistory] = useState({ goods: ['奶粉', '尿不湿'] });
  return (
    <SearchDataView
      store={{ loaded: true, records: [1] }}
      namespace="goods"
      history={history}
      onSearch={spies.onSearch}
      dispatch={(action: any) => {
        spies.dispatch(action);
        if (action.type === 'CLEAR_SEARCH_HISTORY') setHistory({ goods: [] });
      }}
    >
      <Text>商品列表</Text>
    </SearchDataView>
  );
}

async function open() {
  const spies = { dispatch: vi.fn(), onSearch: vi.fn() };
  draw(<Search {...spies} />);
  await expect.element(page.getByText('商品列表')).toBeVisible();
  return spies;
}

test('a keyword is searched and saved without surrounding spaces', async () => {
  const { dispatch, onSearch } = await open();
  await field.fill('  奶瓶 ');
  await expect.element(historyTitle).toBeVisible();
  await userEvent.keyboard('{Enter}');
  await expect.element(historyTitle).not.toBeInTheDocument();
  await expect.element(field).toHaveValue('奶瓶');
  expect(onSearch.mock.calls).toEqual([['奶瓶']]);
  // The keyword is saved in a timeout after the search, so the check has to be repeated until the
  // action arrives.
  await expect
    .poll(() => dispatch)
    .toHaveBeenLastCalledWith({
      type: 'ADD_SEARCH_HISTORY',
      namespace: 'goods',
      value: '奶瓶',
    });
});

test('the search works without a history', async () => {
  const onSearch = vi.fn();
  // Without `dispatch` the component falls back to `noop`, and without `history` the list of
  // keywords is empty.
  draw(<SearchDataView namespace="goods" onSearch={onSearch} />);
  await field.fill('奶瓶');
  await userEvent.keyboard('{Enter}');
  await expect.element(field).not.toHaveFocus();
  expect(onSearch.mock.calls).toEqual([['奶瓶']]);
});

test('an old keyword can be pressed, although the field loses the focus', async () => {
  const { onSearch } = await open();
  await field.click();
  // The click takes the focus from the field. If that blur closed the history, the button would be
  // gone before the press ended.
  await page.getByRole('button', { name: '尿不湿' }).click();
  await expect.element(historyTitle).not.toBeInTheDocument();
  await expect.element(field).toHaveValue('尿不湿');
  expect(onSearch.mock.calls).toEqual([['尿不湿']]);
});

test('cancelling hides the history, also while it is edited', async () => {
  await open();
  const cancel = page.getByRole('button', { name: '取消' });
  await field.click();
  await cancel.click();
  await expect.element(historyTitle).not.toBeInTheDocument();
  await field.click();
  // This touch is on the history, which therefore survives the blur. The field has no focus
  // afterwards, so cancelling must close the history through `onChange` instead of `onBlur`.
  await page.getByRole('button', { name: '编辑搜索历史' }).click();
  await expect.element(page.getByText('全部删除')).toBeVisible();
  await cancel.click();
  await expect.element(historyTitle).not.toBeInTheDocument();
});

test('cancelling hides the history on phones too, where a pressed button leaves the focus in the field', async () => {
  await open();
  await field.click();
  // Without its default action, a mouse press doesn't move the focus. The listener is added after
  // the click on the field, which still needs that action.
  const keepFocus = (event: Event) => event.preventDefault();
  addEventListener('mousedown', keepFocus);
  // On phones the field loses the focus a moment after `blur` was called.
  const { blur } = HTMLElement.prototype;
  const lateBlur = vi.spyOn(HTMLElement.prototype, 'blur').mockImplementation(function (
    this: HTMLElement,
  ) {
    // Calls the method saved above, since `this.blur()` would run the mock again.
    setTimeout(() => blur.call(this));
  });
  // The listener and the prototype are shared by the whole page, so they are restored even if an
  // expectation fails.
  onTestFinished(() => {
    removeEventListener('mousedown', keepFocus);
    lateBlur.mockRestore();
  });
  await page.getByRole('button', { name: '编辑搜索历史' }).click();
  // When `onChange` runs, the bar still counts as focused. The late blur closes the history,
  // provided this touch has reset the flag that the edit button set.
  await page.getByRole('button', { name: '取消' }).click();
  await expect.element(historyTitle).not.toBeInTheDocument();
});
