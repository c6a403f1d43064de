/*
 * Presses the buttons of the search history and checks the actions it dispatches and their order.
 * `data` is a fixed prop and `dispatch` a plain spy, so no action changes the list that is shown.
 */
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { draw } from '../testing';
import { SearchHistory } from './SearchHistory';

const dispatch = vi.fn();
const namespace = 'eos/product';
const data = ['奶粉', '尿布'];
/**
 * Names must match in full, because `尿布` is also part of `删除尿布`, the label of the same keyword in
 * edit mode.
 */
const press = (name: string) => page.getByRole('button', { name, exact: true }).click();

test('a pressed keyword is searched first, and then moved to the front', async () => {
  // When the search starts, the only action so far is the one that loads the history.
  const onSearch = vi.fn(() => expect(dispatch).toHaveBeenCalledTimes(1));
  draw(<SearchHistory {...{ namespace, data, dispatch, onSearch }} />);
  await press('尿布');
  expect(onSearch).toHaveBeenCalledWith('尿布');
  await expect
    .poll(() => dispatch.mock.calls.flat())
    .toEqual([
      { type: 'LOAD_SEARCH_HISTORY', namespace },
      { type: 'ADD_SEARCH_HISTORY', namespace, value: '尿布' },
    ]);
});

test('keywords are removed one by one, or all after a confirmation', async () => {
  // The spy still holds the actions of the test above, which would spoil the count below.
  dispatch.mockClear();
  const { redraw } = draw(<SearchHistory {...{ namespace, data, dispatch }} />);
  await press('编辑搜索历史');
  await press('删除奶粉');
  expect(dispatch).toHaveBeenLastCalledWith({
    type: 'REMOVE_SEARCH_HISTORY',
    namespace,
    value: '奶粉',
  });
  await press('全部删除');
  await press('取消');
  await expect.element(page.getByText('确认删除全部历史记录？')).not.toBeInTheDocument();
  // The only actions so far have loaded the history and removed one keyword.
  expect(dispatch).toHaveBeenCalledTimes(2);
  await press('全部删除');
  await press('确定');
  expect(dispatch).toHaveBeenLastCalledWith({ type: 'CLEAR_SEARCH_HISTORY', namespace });
  // The keywords are still there at this point, so it is the confirmation that has ended the edit
  // mode.
  await expect.element(page.getByText('完成')).not.toBeInTheDocument();
  // Passes the empty list that a store would give after the clearing.
  redraw(<SearchHistory {...{ namespace, data: [], dispatch }} />);
  await expect.element(page.getByText('搜索历史')).not.toBeInTheDocument();
});
