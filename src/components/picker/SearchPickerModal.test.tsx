/*
 * Draws the picker in a real browser with a fixed store and with spies as callbacks. `open` draws
 * it, waits for its ref and shows it, and the tests then find elements by role or text and check
 * the page or what reached the spies. `load` and `chosen` are shared by all tests, so `open`
 * clears them before each drawing.
 */
import { createRef } from 'react';
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { draw } from '../testing';
import {
  SearchPickerModal,
  type SearchPickerModalProps,
  type SearchPickerModalRef,
} from './SearchPickerModal';

const records = ['A', 'B', 'C'].map((code) => ({ code, name: `门店${code}` }));
/**
 * `load` is only a spy, so typing never changes these rows.
 */
const store = { records, total: 3, loading: false, loaded: true, refreshing: false, error: null };
const load = vi.fn();
const chosen = vi.fn();

async function open(props: Partial<SearchPickerModalProps>) {
  load.mockClear();
  chosen.mockClear();
  const picker = createRef<SearchPickerModalRef>();
  const pickerProps = {
    store,
    load,
    refresh: vi.fn(),
    loadMore: vi.fn(),
    selectedItem: chosen,
    selectedItemsFn: chosen,
    ...props,
  } as SearchPickerModalProps;
  draw(<SearchPickerModal {...pickerProps} ref={picker} />);
  // The ref stays null until React has committed the picker, so `setVisible` has to wait for it.
  await expect.poll(() => picker.current).toBeTruthy();
  picker.current!.setVisible(true);
  return picker.current!;
}

const press = (name: string) => page.getByRole('button', { name }).click();

test('each key press searches for the whole keyword, and cancelling clears it', async () => {
  const picker = await open({});
  const input = page.getByRole('textbox');
  await userEvent.type(input, 'ab');
  // Typing sends one key at a time, so "ab" gives two calls, and the second has the whole text
  // rather than just "b".
  expect(load.mock.calls).toEqual([['a'], ['ab']]);
  await press('取消');
  await expect.element(input).not.toBeInTheDocument();
  picker.setVisible(true);
  await expect.element(input).toHaveValue('');
  // Still the two calls from typing: neither cancelling nor opening again loads anything.
  expect(load).toHaveBeenCalledTimes(2);
});

test('a choice closes the list, and the entry for all shops has no code', async () => {
  await open({ allLabel: '全部门店', amount: 12, selectedData: null });
  const all = page.getByRole('radio', { name: '全部门店(共12个设备)' });
  await expect.element(all).toBeChecked();
  await all.click();
  // The outer array holds the calls, the inner one the arguments of a call. `toEqual` would also
  // accept a `code` that is undefined.
  expect(chosen.mock.calls).toEqual([[{ name: '全部门店' }]]);
  await expect.element(all).not.toBeInTheDocument();
});

test('an entry without a name can be chosen too', async () => {
  await open({ store: { ...store, records: [{ code: 'A', name: '' }] } });
  // The dash stands in for the empty name on the screen only. The callback gets the entry
  // unchanged.
  await page.getByRole('radio', { name: '-' }).click();
  expect(chosen.mock.calls).toEqual([[{ code: 'A', name: '' }]]);
});

test("entries that the caller already has are marked and can't be chosen", async () => {
  await open({ multiple: true, takenCodes: ['B'] });
  const row = page.getByRole('checkbox', { name: '门店B' });
  await expect.element(row).toBeChecked();
  await expect.element(row).toBeDisabled();
  await expect.element(page.getByRole('checkbox', { name: '门店A' })).not.toBeChecked();
});

test('several choices are reported in the order of choosing', async () => {
  await open({ multiple: true });
  // The second press on A unticks it, so the ticked entries go from [A] to [A, B], then [B], then
  // [B, C].
  for (const name of ['门店A', '门店B', '门店A', '门店C']) {
    await page.getByRole('checkbox', { name }).click();
  }
  await press('确定');
  expect(chosen.mock.calls).toEqual([[[records[1], records[2]]]]);
});

test('an empty result offers no phone call if there is no customer manager', async () => {
  const nothing = { ...store, records: [], total: 0 };
  await open({ store: nothing, emptyTip: '找不到商户', partner: {} });
  await expect.element(page.getByText('找不到商户')).toBeVisible();
  // `query()` looks once without waiting. That is enough here, because the tip awaited above is
  // drawn together with the button.
  expect(page.getByRole('button', { name: /拨打/ }).query()).toBeNull();
});
