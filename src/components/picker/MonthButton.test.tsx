/*
 * Checks that `MonthButton` keeps its picker in step with its `month`.
 */
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { draw } from '../testing';
import { Text } from '../text/Text';
import { MonthButton } from './MonthButton';

test('the picker opens at the month of the button, also after another month was set', async () => {
  const onChange = vi.fn();
  const button = (month: string) => (
    <MonthButton month={month} onChange={onChange}>
      <Text>{month}</Text>
    </MonthButton>
  );
  const { redraw } = draw(button('2024-03'));
  await expect.element(page.getByText('2024-03')).toBeVisible();
  // The month changes before the first opening. No wheel is turned, so the confirmed value is the
  // one at which the picker opened.
  redraw(button('2023-12'));
  await page.getByText('2023-12').click();
  await page.getByText('确定').click();
  expect(onChange).toHaveBeenCalledWith('2023-12');
});
