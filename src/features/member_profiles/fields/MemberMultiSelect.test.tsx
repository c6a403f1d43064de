/*
 * Drives the multiple choice in a real browser page, from opening it to the confirmed value.
 */
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { draw } from '#components/testing.tsx';
import { MemberMultiSelect } from './MemberMultiSelect';

test('a chosen value that is no longer an option stays in the list, and can be replaced', async () => {
  const onChange = vi.fn();
  const options = [
    { label: '甲牌', value: 'A' },
    { label: '乙牌', value: 'B' },
  ];
  draw(
    <MemberMultiSelect options={options} value={['停产', 'B']} maxCount={2} onChange={onChange} />,
  );
  await page.getByText('停产,乙牌').click();
  // The old value has to go first: with `maxCount` 2 the list is full, and 甲牌 would be refused.
  // Then ['B'] grows to ['B', 'A'].
  await page.getByRole('checkbox', { name: '停产', checked: true }).click();
  await page.getByRole('checkbox', { name: '甲牌', checked: false }).click();
  await page.getByText('确认').click();
  expect(onChange).toHaveBeenCalledWith(['B', 'A']);
});
