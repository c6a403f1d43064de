/*
 * Checks `loadAllGuides` against a played host: first an answer with two guides, then a refusal,
 * both on the same store.
 */
import { expect, test } from 'vitest';
import { refuse } from '#host/backend/area.ts';
import { playHost } from '#host/testing.tsx';
import { createMiniAppStore } from '#store/create_store.ts';
import { GuidesAction, guidesPart } from './guides';

test('`loadAllGuides` loads all guides by one request, and a failure leaves none', async () => {
  // Reassigned further down. The host calls it through an arrow function, so the second request
  // gets the new answer.
  let answer = (): unknown => ({ items: [{ id: 1 }, { id: 2 }], total: 2 });
  const { requests } = playHost({
    answers: { 'GET /guides/plus_logo_guides.json': () => answer() },
  });
  const store = createMiniAppStore(guidesPart);
  const slice = () => store.getState().guides;
  store.dispatch(GuidesAction.loadAllGuides(101));
  await expect.poll(() => slice().allGuides).toMatchObject([{ id: 1 }, { id: 2 }]);
  // `records` are the guides that load page by page.
  expect(slice()).toMatchObject({ loaded: true, loading: false, records: [] });
  // The store still holds two guides here, so the empty `allGuides` below proves that they were
  // dropped.
  answer = () => refuse(500, '系统维护中');
  store.dispatch(GuidesAction.loadAllGuides(101));
  await expect.poll(() => slice().error).toBe('系统维护中');
  expect(slice()).toMatchObject({ loaded: false, loading: false, allGuides: [] });
  // One path for each dispatch: neither load asked for a second page.
  expect(requests.map(({ path }) => path)).toEqual(
    Array(2).fill('/guides/plus_logo_guides.json?limit=9999&page=1&shop_id=101'),
  );
});
