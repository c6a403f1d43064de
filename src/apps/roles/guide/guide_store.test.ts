import { expect, test } from 'vitest';
import { expectText, playHost, press } from '#host/testing.tsx';
import { createMiniAppStore } from '#store/create_store.ts';
import { AwardAction, awardsPart } from './awards/awards';
import { homePart, NodeAction } from './home/home_data';

const own = { code: 'new_rodoz_arerur' };

test.each([
  [[own, { code: 'mall' }], [{ code: 'mall' }]],
  [[own], [own]],
])('of the applications %j the guide gets %j', async (nodes, apps) => {
  playHost({ answers: { 'GET /app_catalog/nodes.json': () => nodes } });
  const store = createMiniAppStore(homePart);
  store.dispatch(NodeAction.loadNodes());
  await expect.poll(() => store.getState().node).toMatchObject({ loaded: true, apps });
});

test('applications that don’t come are told', async () => {
  playHost({ network: 'fail' });
  createMiniAppStore(homePart).dispatch(NodeAction.loadNodes());
  await expectText('加载失败');
  await press('确定');
});

test('awards that were reset are gone', async () => {
  playHost({
    answers: {
      'GET /api/rodoz_areru/awards': () => ({ items: [{ id: 1 }], total: 1, type: 'cycle_buy' }),
    },
  });
  const store = createMiniAppStore(awardsPart);
  const awards = () => store.getState().awards;
  store.dispatch(AwardAction.loadAwards(0, 'today'));
  await expect.poll(() => awards().type).toBe('cycle_buy');
  store.dispatch(AwardAction.resetAwards());
  expect(awards()).toMatchObject({ type: 0, records: [], loaded: false });
});
