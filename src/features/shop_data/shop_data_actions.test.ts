import { expect, test } from 'vitest';
import { ShopDataActions } from './shop_data_actions';

const { loadScopesDone } = ShopDataActions.ScopeAction;

test.each([
  [{}, { districts: [], shops: [] }],
  [
    { districts: null, shops: null },
    { districts: null, shops: null },
  ],
])('the action for loaded scopes turns %o into %o', (answer, carried) => {
  expect(loadScopesDone(answer)).toEqual({ type: 'LOAD_SCOPES_DONE', ...carried });
});
