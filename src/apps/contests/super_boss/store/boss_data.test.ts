/*
 * Runs the boss data store against a played host and checks both the resulting state and the
 * requests sent. Dispatching returns before the answers are in, so each step polls the state
 * before the next one builds on it.
 */
import { expect, test } from 'vitest';
import { playHost } from '#host/testing.tsx';
import { createMiniAppStore } from '#store/create_store.ts';
import { AwardAction, acquiredCustomers, bossDataPart } from './boss_data';

test('the first kind of awards is loaded by default, and further pages keep the kind', async () => {
  // Each page holds one record whose id is the requested page, so the ids show which pages were
  // loaded. A total of 2 leaves exactly one further page.
  const { requests } = playHost({
    answers: {
      'GET /members/award_types_cfg.json': () => ['cycle_buy', 'new_customer'],
      'GET /members/award_details.json': ({ query }) => ({ items: [{ id: query.page }], total: 2 }),
      'GET /members/award.json': () => ({ result: { amount: 12 } }),
    },
  });
  const store = createMiniAppStore(bossDataPart);
  const awards = () => store.getState().awards;
  // No kind is given, so the store has to take the first one from the configured list.
  store.dispatch(AwardAction.loadAwards(undefined, 'yesterday'));
  await expect.poll(() => awards().loaded).toBe(true);
  expect(awards()).toMatchObject({
    key: 'cycle_buy',
    keys: ['cycle_buy', 'new_customer'],
    stat: { amount: 12 },
  });
  store.dispatch(AwardAction.loadMoreAwards(awards().key, awards().type, 2));
  // Finding both ids proves that page 2 is appended and does not replace page 1.
  await expect.poll(() => awards().records).toEqual([{ id: '1' }, { id: '2' }]);
  store.dispatch(AwardAction.refreshAwards(awards().key, awards().type));
  await expect.poll(() => awards().refreshed).toBe(true);
  expect(awards().keys).toHaveLength(2);
  const paths = requests.map(({ path }) => path);
  // The list of kinds is fetched once for all three loads, and the refresh above still keeps both
  // kinds.
  expect(paths.filter((path) => path.includes('award_types_cfg'))).toHaveLength(1);
  // In the store, `key` is the kind of awards and `type` the period. The back-end names them the other way round.
  expect(paths).toContain(
    '/members/award_details.json?award_key=yesterday&award_type=cycle_buy&limit=20&page=2',
  );
});

test('the number of new customers is read from the first record of the answer', async () => {
  playHost({ answers: { 'GET /members/acquire_customers.json': () => [{ total: 7 }] } });
  const store = createMiniAppStore(bossDataPart);
  store.dispatch(acquiredCustomers.load({ startDate: '2026-01-01', endDate: '2026-01-31' }));
  // Despite its name, this slice holds the number of new customers.
  await expect.poll(() => store.getState().guideInfo.result).toEqual({ total: 7 });
});
