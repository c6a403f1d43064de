import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { draw } from '../testing';
import { KeywordBar } from './KeywordBar';

test.each([
  ['brings all back', undefined, ['139', '']],
  ['is left to the screen that follows what is typed', () => {}, ['139']],
])('clearing the field after a search %s', async (_, onType, asked) => {
  const onSearch = vi.fn();
  draw(<KeywordBar onSearch={onSearch} onType={onType} />);
  const box = page.getByRole('textbox');
  await box.fill('1');
  await box.fill('');
  await box.fill('139');
  await page.getByRole('button', { name: '搜索' }).click();
  await box.fill('');
  expect(onSearch.mock.calls.flat()).toEqual(asked);
});
