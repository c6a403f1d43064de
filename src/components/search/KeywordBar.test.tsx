/*
 * Types into the keyword bar in a browser and checks what `onSearch` receives when the field is
 * emptied, with and without `onType`.
 */
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { draw } from '../testing';
import { KeywordBar } from './KeywordBar';

test.each([
  ['starts a search without keywords', undefined, ['139', '']],
  ['starts no search if the screen has an `onType`', () => {}, ['139']],
])('after a search, clearing the field %s', async (_, onType, searches) => {
  const onSearch = vi.fn();
  draw(<KeywordBar onSearch={onSearch} onType={onType} />);
  const box = page.getByRole('textbox');
  // Before the first search, clearing the field starts none.
  await box.fill('1');
  await box.fill('');
  await box.fill('139');
  await page.getByRole('button', { name: '搜索' }).click();
  await box.fill('');
  // `flat` joins the argument lists of the calls, so an extra or a missing search changes the
  // array.
  expect(onSearch.mock.calls.flat()).toEqual(searches);
});
