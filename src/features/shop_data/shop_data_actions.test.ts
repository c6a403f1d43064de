import { expect, test } from 'vitest';
import { ShopDataActions } from './shop_data_actions';

const { loadScopesDone } = ShopDataActions.ScopeAction;

test('the action for loaded scopes has empty lists in place of missing ones', () => {
  const type = 'LOAD_SCOPES_DONE';
  expect(loadScopesDone({})).toEqual({ type, districts: [], shops: [] });
  // The slice itself reads null as an empty list.
  const withoutLists = { districts: null, shops: null };
  expect(loadScopesDone(withoutLists)).toEqual({ type, ...withoutLists });
});
