/*
 * Drives both search bars in a browser through typing, pasting, clearing, submitting and
 * cancelling. The tests share the locators and the `submit` spy. `SearchBar` is drawn inside a
 * small parent that keeps the text, whereas `SimpleSearchBar` gets fixed keywords.
 */
import { useState } from 'react';
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { draw } from '../testing';
import { SearchBar } from './SearchBar';
import { SimpleSearchBar } from './SimpleSearchBar';

const input = page.getByRole('textbox');
const cancel = page.getByRole('button', { name: '取消' });
const clear = page.getByRole('button', { name: '清除' });
const submit = vi.fn();

/**
 * `SearchBar` draws the `value` it is given, so a parent has to store each change for the field to
 * show it.
 */
function Search() {
  const [text, setText] = useState('奶粉');
  return <SearchBar value={text} onChange={setText} onSubmit={submit} />;
}

test('cancelling restores the text from before the editing', async () => {
  draw(<Search />);
  await userEvent.type(input, '一段');
  await expect.element(input).toHaveValue('奶粉一段');
  await cancel.click();
  await expect.element(input).toHaveValue('奶粉');
  await expect.element(cancel).not.toBeInTheDocument();
  await expect.element(input).not.toHaveFocus();
});

test('a pasted phone number keeps only its digits', async () => {
  draw(<Search />);
  // The number is wrapped in two invisible direction marks, which have to go along with the
  // spaces.
  await input.fill('\u202d139 4442 8958\u202c');
  await expect.element(input).toHaveValue('13944428958');
  // A text with letters keeps its spaces, even around a digit.
  await input.fill('奶粉 3 段');
  await expect.element(input).toHaveValue('奶粉 3 段');
});

test('a text can be cleared while it is edited, and searched with the search key', async () => {
  draw(<Search />);
  await expect.element(input).toHaveValue('奶粉');
  expect(clear.query()).toBeNull();
  await input.click();
  // Unlike a click of `page`, this one leaves the focus in the field, as a press does on phones.
  (clear.element() as HTMLElement).click();
  await expect.element(input).toHaveValue('');
  expect(clear.query()).toBeNull();
  // Typing goes to the focused element, so this also proves that clearing has left the focus in
  // the field.
  await userEvent.keyboard('玩具{Enter}');
  expect(submit.mock.calls).toEqual([['玩具']]);
  await expect.element(cancel).not.toBeInTheDocument();
});

test('the simple bar reports null when it is cleared or cancelled, and only cancelling hides the cancel button', async () => {
  const search = vi.fn();
  draw(<SimpleSearchBar keywords="王" search={search} submit={submit} />);
  await userEvent.type(input, '芳{Enter}');
  // `search` gets what is typed. The search key submits `keywords`, which this test leaves unchanged.
  expect(search.mock.calls).toEqual([['王芳']]);
  // Compares the latest call, because the spy is shared with the test above.
  expect(submit).toHaveBeenLastCalledWith('王');
  await input.click();
  (clear.element() as HTMLElement).click();
  await cancel.click();
  expect(search.mock.calls.slice(1)).toEqual([[null], [null]]);
  await expect.element(cancel).not.toBeInTheDocument();
});
