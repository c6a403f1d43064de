/*
 * Pins down that the defaults of `loadScopesDone` replace only lists that are left out.
 */
import { expect, test } from 'vitest';
import { ShopDataActions } from './shop_data_actions';

const { loadScopesDone } = ShopDataActions.ScopeAction;

test('in the action for loaded scopes a missing list becomes empty, and null stays', () => {
  const type = 'LOAD_SCOPES_DONE';
  // `toEqual` overlooks undefined fields, yet still fails here if a default is lost.
  expect(loadScopesDone({})).toEqual({ type, districts: [], shops: [] });
  // The slice itself reads null as an empty list.
  const nullLists = { districts: null, shops: null };
  expect(loadScopesDone(nullLists)).toEqual({ type, ...nullLists });
});
