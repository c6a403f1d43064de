/*
 * Checks which item of a sidebar is selected and what a press passes to `onChange`, for items made
 * from `data` and for `SidebarItem` children.
 */
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { draw } from '../testing';
import { Sidebar, SidebarItem } from './Sidebar';

const activeItems = () =>
  page
    .getByRole('tab', { selected: true })
    .elements()
    .map((item) => item.textContent);

test('the item of the current value is active, and a press reports value and index', async () => {
  const onChange = vi.fn();
  // 1 and '1' read the same but differ under `===`, so the value '1' must select the second item
  // alone.
  const data = [1, '1', 2].map((value, i) => ({ title: `品牌${i}`, value }));
  draw(<Sidebar data={data} value="1" onChange={onChange} />);
  await expect.poll(activeItems).toEqual(['品牌1']);
  await page.getByText('品牌2').click();
  expect(onChange).toHaveBeenCalledWith({ value: 2, index: 2 });
});

test('`SidebarItem` children are active by their own property, whatever the `value`', async () => {
  const onChange = vi.fn();
  draw(
    <Sidebar value={1} onChange={onChange}>
      <SidebarItem title="奶粉" value={1} />
      <SidebarItem title="纸尿裤" value={2} active />
      <SidebarItem title="玩具" value={3} disabled />
    </Sidebar>,
  );
  await expect.poll(activeItems).toEqual(['纸尿裤']);
  await page.getByText('奶粉').click();
  // Without `force`, the click would wait for the disabled item to become enabled.
  await page.getByText('玩具').click({ force: true });
  // The single call also shows that the disabled item reported nothing.
  expect(onChange.mock.calls).toEqual([[{ value: 1, index: 0 }]]);
});
