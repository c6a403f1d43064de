/*
 * Runs the guide's store parts without their scenes. Each test sets up the back-end's answers with
 * `playHost`, creates a store from the parts it needs, dispatches an action and polls the state or
 * the requests, since the answers arrive later. The host has to be played before the dispatch,
 * because that is what sends the request.
 */
import { expect, test } from 'vitest';
import { expectText, playHost } from '#host/testing.tsx';
import { createMiniAppStore } from '#store/create_store.ts';
import { AwardAction, awardsPart } from './awards/awards';
import { DistributionProductAction, distributionPart } from './distribution/distribution';
import { homePart, NodeAction } from './home/home_data';
import { memberLabel } from './members/member_label';
import { plusConfig, statistics } from './statistics/statistics';

/**
 * The code by which the home recognises its own mini app among the applications.
 */
const thisApp = { code: 'new_rodoz_arerur' };

test.each([
  [[thisApp, { code: 'mall' }], [{ code: 'mall' }]],
  [[thisApp], [thisApp]],
])(
  'this mini app is left out of the applications, unless it is the only one: %j gives %j',
  async (nodes, apps) => {
    playHost({ answers: { 'GET /app_catalog/nodes.json': () => nodes } });
    const store = createMiniAppStore(homePart);
    store.dispatch(NodeAction.loadNodes());
    // `loaded` is checked as well, so the poll can't succeed on the state before the answer.
    await expect.poll(() => store.getState().node).toMatchObject({ loaded: true, apps });
  },
);

test('a failed load of the applications shows an alert', async () => {
  playHost({ network: 'fail' });
  createMiniAppStore(homePart).dispatch(NodeAction.loadNodes());
  await expectText('加载失败');
});

// The back-end answers null in all three cases. The state must still hold an empty object or a
// full configuration, so that readers needn't check for null.
test('a guide without figures has none to show, and PLUS is off without a configuration', async () => {
  playHost({
    answers: {
      'GET /api/rodoz_areru/member_tags_page': () => null,
      'GET /api/rodoz_areru/statistics_page': () => null,
      'GET /api/plus_member/configs/current.json': () => null,
    },
  });
  const store = createMiniAppStore({ parts: [memberLabel, statistics, plusConfig] });
  store.dispatch(memberLabel.actions.loadMemberLabel());
  // The period is passed as a function, not as a plain value.
  store.dispatch(statistics.actions.loadStatistics(() => 'today'));
  store.dispatch(plusConfig.actions.loadPlusConfig());
  await expect.poll(store.getState).toMatchObject({
    memberLabel: { loaded: true, data: {} },
    statistics: { loaded: true, data: {} },
    plusConfig: { loaded: true, config: { plus: false, introduce: 0 } },
  });
});

test('a reset empties the awards', async () => {
  playHost({
    answers: {
      'GET /api/rodoz_areru/awards': () => ({ items: [{ id: 1 }], total: 1, type: 'cycle_buy' }),
    },
  });
  const store = createMiniAppStore(awardsPart);
  const awards = () => store.getState().awards;
  store.dispatch(AwardAction.loadAwards(0, 'today'));
  // Waits for the answer before the reset; otherwise the reset would find nothing to empty.
  await expect.poll(() => awards().type).toBe('cycle_buy');
  store.dispatch(AwardAction.resetAwards());
  // The type is 0 until one is known.
  expect(awards()).toMatchObject({ type: 0, records: [], loaded: false });
});

// No channel is given, so `loadProducts` asks for the channels first and takes the id 7 from the
// first one. Had it skipped that request, the path would contain the default channel 1.
test('a refresh without a chosen channel loads the products of the first channel', async () => {
  const { requests } = playHost({
    answers: {
      'GET /api/group_statistics/channels.json': () => ({ data: { items: [{ id: 7 }], total: 1 } }),
    },
  });
  const store = createMiniAppStore(distributionPart);
  store.dispatch(DistributionProductAction.refreshDistributionProduct());
  await expect.poll(() => requests.at(-1)?.path).toMatch('/channels/7/group_activities.json');
});
