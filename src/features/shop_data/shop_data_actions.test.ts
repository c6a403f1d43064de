import { expect, test } from 'vitest';
import { ShopDataActions } from './shop_data_actions';

const { loadScopesDone } = ShopDataActions.ScopeAction;

test.each([
  [{}, { districts: [], shops: [] }],
  [
    { districts: null, shops: null },
    { districts: null, shops: null },
  ],
])('scopes that came as %o are kept as %o', (answer, kept) => {
  expect(loadScopesDone(answer)).toEqual({ type: 'LOAD_SCOPES_DONE', ...kept });
});
