/*
 * Checks that toggleShop replaces or clears the single shop of a guide and appends a shop for
 * another role.
 */
import { expect, test } from 'vitest';
import { toggleShop } from './RoleShopPicker';

test('a guide has at most one shop, other roles any number', () => {
  expect(toggleShop('shopping_consultant', ['S001'], 'S002')).toEqual(['S002']);
  expect(toggleShop('shopping_consultant', ['S001'], 'S001')).toEqual([]);
  expect(toggleShop('region_cashier', ['S001'], 'S002')).toEqual(['S001', 'S002']);
});
