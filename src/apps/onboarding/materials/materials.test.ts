/*
 * Plays a return from the web page that collects documents. The faked answers read one shared
 * task, so its change shows once the mini app asks again.
 */
import { expect, test } from 'vitest';
import { coverMiniApp, expectText, openMiniApp, playHost, press } from '#host/testing.tsx';

test('documents that were sent on the web page show as such on return', async () => {
  const task = { id: 31, owner_name: '陈国栋', state: 0 };
  const path = 'GET /gbj/velora/collect/collect_tasks';
  const { calls } = playHost({
    answers: {
      [`${path}/:org.json`]: () => [task],
      [`${path}/:org/operate_type.json`]: () => ({
        operate_type: task.state ? 'show_supplement' : 'supplement',
      }),
    },
  });
  await openMiniApp('RetailerMaterial');
  await expectText('补充未完成');
  await press('去补充证件资料');
  const link = '/h5-vue-redirect/material_collection.html#/owner-list?task_id=31&banCrossWalk=true';
  expect(calls.at(-1)).toEqual(['jump', link]);

  const returnToApp = coverMiniApp();
  // Both answers read `task` at request time: state 1 also turns the operation into
  // "show_supplement".
  task.state = 1;
  returnToApp();
  await expectText('补充审核中');
  await expectText('去查看补充资料');
});
