/*
 * Runs one validator through three forms in a row, since each check has to replace the errors of
 * the one before.
 */
import { expect, test } from 'vitest';
import { Validator } from './validator';

test('reports errors in the order of the rules, and clears them once they are corrected', () => {
  const validator = Validator.factory({
    name: { required: 'no name' },
    phone: { required: 'no phone', tel: 'bad phone' },
    address: { required: 'no address' },
  });
  // Spaces count as empty, and the phone has 10 digits instead of 11. `address` is reported
  // although the form lacks it, because the check goes through the rules and not through the form.
  expect(validator.checkForm({ name: '  ', phone: '1380013800' })).toBe(false);
  expect(validator.errorList).toEqual([
    { msg: 'no name' },
    { msg: 'bad phone' },
    { msg: 'no address' },
  ]);
  // 0 counts as filled in.
  expect(validator.checkForm({ name: 'A', phone: '', address: 0 })).toBe(false);
  // An empty phone passes `tel`, so that only `required` reports it.
  expect(validator.errorList).toEqual([{ msg: 'no phone' }]);
  expect(validator.checkForm({ name: 'A', phone: '13800138000', address: 'B' })).toBe(true);
  expect(validator.errorList).toEqual([]);
});
