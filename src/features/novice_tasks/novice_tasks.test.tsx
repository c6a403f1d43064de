/*
 * Checks the novice tasks from the store to the screen in a real browser. The store tests draw a
 * small app with two scenes, so that messages and navigation caused by an action can be seen, and
 * read the slice alongside. The last test draws a single `NoviceTaskRow` without a store.
 */
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { draw } from '#components/testing.tsx';
import { Text } from '#components/text/Text.tsx';
import { drawMiniApp } from '#frame/testing.tsx';
import { holdRequests, playHost } from '#host/testing.tsx';
import { createMiniAppStore } from '#store/create_store.ts';
import { NoviceTaskRow } from './NoviceTaskRow';
import { NoviceTasksAction, noviceTasksPart } from './novice_tasks';

const staff = { orgCode: 'hebei001', staffId: 501 };

/**
 * Each scene shows just its key, so the visible text tells which scene is open. The app starts at
 * "course", which makes the move to "home" noticeable.
 */
function open() {
  const store = createMiniAppStore(noviceTasksPart);
  const scenes = ['course', 'home'].map((key) => ({ key, screen: () => <Text>{key}</Text> }));
  drawMiniApp(store, scenes);
  return { store, slice: () => store.getState().noviceTasks };
}

test('uncompleted tasks are counted over all loaded pages', async () => {
  // Answers as many tasks as `limit` asks for, so the number of records reveals the limit that was
  // sent: two pages of 20 give 40, whereas a limit of 50 for the second would give 70. Page 1 has
  // 3 uncompleted tasks and page 2 has 2, hence the count of 5. The page is part of the id, to
  // keep ids distinct.
  playHost({
    answers: {
      'GET /gbj/api/global_backend/:org/user_novice_tasks.json': ({ query }) => ({
        records: Array.from({ length: Number(query.limit) }, (_, index) => ({
          id: `${query.page}-${index}`,
          state: index < (query.page === '1' ? 3 : 2) ? 'uncompleted' : 'completed',
        })),
        total: 60,
      }),
    },
  });
  const { store, slice } = open();
  store.dispatch(NoviceTasksAction.loadNoviceTasks(staff));
  await expect.poll(() => slice().uncompletedCount).toBe(3);
  // A `limit` of the caller is ignored: each page has 20 tasks.
  store.dispatch(NoviceTasksAction.loadMoreNoviceTasks({ ...staff, page: 2, limit: 50 } as any));
  await expect.poll(() => slice().uncompletedCount).toBe(5);
  expect(slice().records).toHaveLength(40);
});

test('a failed update of a task is reported and changes nothing; a completed one shows at once, and opens the home scene', async () => {
  const { backend } = playHost();
  const { store, slice } = open();
  store.dispatch(NoviceTasksAction.loadNoviceTasks(staff));
  await expect.poll(() => slice().loaded).toBe(true);
  // Taken before the updates, to compare with afterwards.
  const { records, uncompletedCount } = slice();
  const complete = (id: number) =>
    store.dispatch(
      NoviceTasksAction.updateNoviceTasks({ ...staff, id, payload: { state: 'completed' } }),
    );

  // The played back-end has no task with this id and refuses the update.
  const missingId = 0;
  complete(missingId);
  await expect.element(page.getByText('任务不存在')).toBeVisible();
  // Closes the message, so that it doesn't cover the scene in the following steps.
  await page.getByRole('button', { name: '确认' }).click();
  // `updated` only tells that the update has ended.
  expect(slice()).toMatchObject({ updated: true, updateError: '任务不存在', records });
  await expect.element(page.getByText('course', { exact: true })).toBeVisible();

  // Holds back the answer to the reload that follows an update. The checks until `answerReload`
  // thus see what the update itself changed in the slice, not what was loaded again.
  const answerReload = holdRequests(backend, /user_novice_tasks\.json/);
  complete(records[1].id);
  await expect.element(page.getByText('home', { exact: true })).toBeVisible();
  expect(slice()).toMatchObject({
    updated: true,
    updateError: null,
    uncompletedCount: uncompletedCount - 1,
  });
  expect(slice().records[1].state).toBe('completed');
  answerReload();
  // Asks the back-end directly, because the slice alone can't prove that the change was saved.
  const saved = await backend.request({
    method: 'GET',
    path: '/gbj/api/global_backend/hebei001/user_novice_tasks.json',
  });
  expect(saved.body).toHaveProperty('records.1.state', 'completed');
});

test('`disabled` fills the badge of a completed task, and the row can still be pressed', async () => {
  const onPress = vi.fn();
  draw(<NoviceTaskRow label="上传LOGO" action="已完成" disabled onPress={onPress} />);
  await page.getByRole('button', { name: '上传LOGO' }).click();
  expect(onPress).toHaveBeenCalledOnce();
  // The text is found first, but the background belongs to the view around it. The expected colour
  // is `#48ACBA` written in decimal: 72, 172, 186.
  const badge = page.getByText('已完成').element().parentElement!;
  await expect.element(badge).toHaveStyle({ backgroundColor: 'rgb(72, 172, 186)' });
});
