/*
 * Opens the list of collected articles in a browser against a test back-end. One test removes an
 * article from the collection and returns to the list, the other presses a record that came
 * without an id.
 */
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { expectText } from '#host/testing.tsx';
import { openArticles } from './testing';

const button = (name: string | RegExp) => page.getByRole('button', { name });

test('an article that is no longer collected is gone when the reader comes back', async () => {
  const { backend } = openArticles('collection', { currentTab: 'case' });
  await expect.element(page.getByText('还没有收藏文章')).toBeVisible();
  // These requests bypass the app, so the open list stays empty until it is loaded again.
  for (const id of [201, 202]) {
    await backend.request({
      method: 'POST',
      path: `/gbj/api/global_backend/hebei001/velora/documents/${id}/create_appraise.json`,
      body: { operator: 501, operate_type: 'collect' },
    });
  }
  // Cancelling a search loads the list again.
  await page.getByRole('search').click();
  await button('取消').click();
  await button(/^县城小店/).click();
  // The article is collected already, so this press sends the cancelling operation.
  await button(/^收藏/).click();
  await expectText('操作成功');
  await button('返回').click();
  await expect.element(button(/^县城小店/)).not.toBeInTheDocument();
  await expect.element(button(/^临期奶粉/)).toBeVisible();
});

test('opening a collected article without an id shows an error', async () => {
  // Keeps the error that this test provokes out of the test output.
  vi.spyOn(console, 'error').mockImplementation(() => {});
  openArticles(
    'collection',
    {},
    {
      answers: {
        'GET /gbj/api/global_backend/:org/velora/documents/collection.json': () => ({
          records: [{ title: '称重表', type: 'case' }],
        }),
      },
    },
  );
  await page.getByText('称重表').click();
  await expectText(/数据不完整/);
});
