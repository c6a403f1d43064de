import { expect, test } from 'vitest';
import { ShopDataActions } from './shop_data_actions';

const { loadScopesDone } = ShopDataActions.ScopeAction;

test('the action for loaded scopes turns missing lists into empty ones, but keeps null', () => {
  const type = 'LOAD_SCOPES_DONE';
  expect(loadScopesDone({})).toEqual({ type, districts: [], shops: [] });
  const withoutLists = { districts: null, shops: null };
  expect(loadScopesDone(withoutLists)).toEqual({ type, ...withoutLists });
});
