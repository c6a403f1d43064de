/*
 * These tests type, fill and paste into an `AmountField` inside a small stateful form, and check
 * the text it shows against the fen it reports. `open` returns the list that `onChange` appends
 * to, so a test can read reports made after the form was drawn.
 */
import { useState } from 'react';
import { expect, test } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { draw } from '../testing';
import { AmountField } from './AmountField';

function open(initial: number | null = null) {
  const reported: (number | null)[] = [];
  function Form() {
    const [fen, setFen] = useState(initial);
    return (
      <AmountField
        label="金额"
        value={fen}
        onChange={(next) => {
          reported.push(next);
          setFen(next);
        }}
      />
    );
  }
  draw(<Form />);
  return reported;
}

test.each([
  ['19.99', '19.99', 1999],
  ['-5', '5', 500],
  ['1.234', '1.23', 123],
  ['.5', '0.5', 50],
  ['012', '12', 1200],
  ['1a2', '12', 1200],
])('after typing %s the field shows %s, which is %d fen', async (keys, shown, fen) => {
  const reported = open();
  await userEvent.type(page.getByRole('textbox'), keys);
  await expect.element(page.getByRole('textbox')).toHaveValue(shown);
  expect(reported.at(-1)).toBe(fen);
});

test('an emptied field has no amount, and a pasted text is taken only if it is an amount', async () => {
  const reported = open(123450);
  const field = page.getByRole('textbox');
  await expect.element(field).toHaveValue('1234.5');
  // The whole text "-5" is refused, unlike typing, where only the "-" is dropped and "5" gets
  // through. "1,5" fails too, since a comma counts only before three digits.
  await field.fill('-5');
  await expect.element(field).toHaveValue('1234.5');
  await field.fill('1,5');
  await expect.element(field).toHaveValue('1234.5');
  await field.fill('');
  // One entry proves that neither refused text called `onChange`; only emptying the field did,
  // with null.
  expect(reported).toEqual([null]);
  for (const [copied, shown] of [
    ['3,000.00', '3000.00'],
    ['￥1,200.50', '1200.50'],
    ['85元', '85'],
    ['¥ 2,000.00 元 ', '2000.00'],
  ] as const) {
    await field.fill(copied);
    await expect.element(field).toHaveValue(shown);
    expect(reported.at(-1)).toBe(Number(shown) * 100);
  }
});
