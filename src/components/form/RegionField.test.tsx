/*
 * Draws the field with its real table of regions, which `useRegions` imports only after the first
 * render, so the display test waits for its text instead of reading it at once. The last test
 * walks the table itself, without the field.
 */
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { draw } from '../testing';
import { RegionField } from './RegionField';
import { type Region, regions } from './regions';

// The names end at the first code without a match: after "330000" comes the unknown "999900", so
// "330102" isn't shown either and "浙江省" stands alone.
test.each([
  ['without a choice, the placeholder', [], '请选择地区'],
  ['all names', ['440000', '441900', '441900003'], '广东省/东莞市/东城街道'],
  ['only the names before an unknown code', ['330000', '999900', '330102'], '浙江省'],
])('the field shows %s', async (_, value, text) => {
  draw(<RegionField value={value} placeholder="请选择地区" onChange={vi.fn()} />);
  await expect.element(page.getByText(text, { exact: true })).toBeVisible();
});

test('choosing down to the last level reports the codes, not the names', async () => {
  const onChange = vi.fn();
  draw(<RegionField placeholder="请选择地区" onChange={onChange} />);
  await page.getByText('请选择地区').click();
  for (const name of ['北京市', '市辖区', '东城区']) await page.getByText(name).click();
  // One call with one argument: the third press reports the choice without a button to confirm it.
  expect(onChange.mock.calls).toEqual([[['110000', '110100', '110101']]]);
});

test('every region has a code of its own, and there are three levels in every province', () => {
  const codes: string[] = [];
  const depths = new Set<number>();
  const visit = (region: Region, depth: number) => {
    codes.push(region.value);
    if (!region.children) depths.add(depth);
    region.children?.forEach((child) => {
      visit(child, depth + 1);
    });
  };
  for (const province of regions) visit(province, 1);
  expect(regions).toHaveLength(34);
  expect(new Set(codes).size).toBe(codes.length);
  // A province counts as level 1, so a branch that ended at a city would add a 2.
  expect([...depths]).toEqual([3]);
});
