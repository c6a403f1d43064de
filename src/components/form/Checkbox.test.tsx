/*
 * A `Checkbox` is drawn once on its own and once as the value of a pressable `Cell`, and the tests
 * check who gets the press and who decides the checked state.
 */
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { Cell } from '../layout/Cell';
import { draw } from '../testing';
import { Checkbox } from './Checkbox';

test('a press reports the other value, and the box changes only when the value is set', async () => {
  const onChange = vi.fn();
  const { redraw } = draw(<Checkbox label="同意" value={false} onChange={onChange} />);
  const box = page.getByRole('checkbox', { name: '同意' });
  await box.click();
  expect(onChange.mock.calls).toEqual([[true]]);
  // The handler stores nothing, so `value` is still false after the press.
  await expect.element(box).not.toBeChecked();
  redraw(<Checkbox label="同意" value disabled onChange={onChange} />);
  await expect.element(box).toBeChecked();
  // `force` skips the wait for an enabled element, which would never end on a disabled box.
  await box.click({ force: true });
  expect(onChange).toHaveBeenCalledOnce();
});

test('a box that is not touchable leaves presses to its row, and its state is read out with the row', async () => {
  const choose = vi.fn();
  const onChange = vi.fn();
  draw(
    <Cell
      title="微信支付"
      onPress={choose}
      value={<Checkbox value touchable={false} onChange={onChange} />}
    />,
  );
  // The name joins the title with the box's own state text, which stands in for its label when it
  // isn't touchable.
  const row = page.getByRole('button', { name: '微信支付 已选中' });
  const boxPosition = { x: 365, y: 24 };
  await row.click({ position: boxPosition });
  expect(choose).toHaveBeenCalledOnce();
  expect(onChange).not.toHaveBeenCalled();
});
