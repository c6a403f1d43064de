/*
 * Checks the figures and sizes that the charts of this folder really show. The needle's angle is
 * tested as a plain function, while the other tests draw components in a browser, because they
 * read computed colours and laid-out pixel sizes. Since drawing takes time, each of those tests
 * first waits through `expect.element` or `expect.poll`.
 */
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { draw } from '#components/testing.tsx';
import { CircleRate } from './CircleRate';
import { DailySaleBarChart } from './DailySaleBarChart';
import { getRotate } from './Gauge';
import { MemberStructureBarChart } from './MemberStructureBarChart';

// 0.3333 gives 55.99, cut to 55, and 55 - 84 is -29. Cutting goes towards zero, so -0.1 gives
// -16.8, then -16, and ends at -100 rather than -101.
test.each([
  [0, -84],
  [0.3333, -29],
  [0.5, 0],
  [1, 84],
  // The needle stops at the right end, but not at the left end.
  [1.2, 84],
  [-0.1, -100],
])('a value of %d turns the needle to %d degrees', (value, angle) => {
  expect(getRotate(value)).toBe(angle);
});

test.each([
  [0, '0.0%', 'rgb(255, 4, 1)'],
  // The text is rounded, but the colour depends on the exact rate.
  [0.4999, '50.0%', 'rgb(255, 4, 1)'],
  [0.5, '50.0%', 'rgb(255, 139, 0)'],
  [0.8, '80.0%', 'rgb(39, 218, 42)'],
  [null, '-', 'rgb(255, 4, 1)'],
])('a rate of %s is shown as %s', async (complete_rate, text, color) => {
  draw(<CircleRate values={{ complete_rate }} width={100} height={100} />);
  await expect.element(page.getByText(text, { exact: true })).toHaveStyle({ color });
});

/**
 * Makes one record per figure, with the figure under the field that the tested source reads. The
 * day is a single digit after a fixed zero, so a list may hold at most nine figures.
 */
const days = (figures: number[], field: 'amount' | 'create_member_num') =>
  figures.map((figure, index) => ({ date: `2024-05-0${index + 1}`, [field]: figure }));
/**
 * Relies on the chart's markup: each day is a button, and its bar is the button's first child.
 * Another element before the bar would be measured in its place.
 */
const barHeights = () =>
  page
    .getByRole('button')
    .elements()
    .map((day) => (day.firstElementChild as HTMLElement).offsetHeight);

// The expected heights show a full height of 120 pixels: 1000 of 3000 gives 40. For new members
// the scale changes only above 120, so 12 stays 12 pixels, while 240 fills the chart and 60 then
// gives 30.
test.each([
  ['the highest sales fill the chart', 'sales', days([1000, 3000, 2000], 'amount'), [40, 120, 80]],
  ['days without sales have no bar', 'sales', days([0, 0], 'amount'), [0, 0]],
  [
    'up to 120 new members add one pixel each',
    'customer',
    days([12, 0], 'create_member_num'),
    [12, 0],
  ],
  ['more new members fill the chart', 'customer', days([240, 60], 'create_member_num'), [120, 30]],
])('bars: %s', async (_, source, data, heights) => {
  draw(<DailySaleBarChart data={data} source={source} />);
  await expect.poll(barHeights).toEqual(heights);
});

// The second data set has another source and other figures, so a selection kept by mistake would
// show up as the old '1,000'. The last press proves that choosing a day still works after the
// change.
test('a pressed day shows its figure until other data are shown', async () => {
  const sales = days([1000, 3000], 'amount');
  const { redraw } = draw(<DailySaleBarChart data={sales} source="sales" />);
  await page.getByRole('button', { name: '2024-05-01' }).click();
  await expect.element(page.getByText('1,000')).toBeVisible();
  redraw(<DailySaleBarChart data={days([7, 8], 'create_member_num')} source="customer" />);
  await expect.element(page.getByText('1,000')).not.toBeInTheDocument();
  await page.getByRole('button', { name: '2024-05-02' }).click();
  await expect.element(page.getByText('8', { exact: true })).toBeVisible();
});

// The width of 330 leaves 200 pixels for bars after the columns of 70 and 60, which makes the
// expected values easy to check: 1 of 1000 would be 0.2 pixels and is raised to 1.
test('a group with a single member has a visible bar', async () => {
  const data = [0, 1, 1000].map((value) => ({ name: `${value}人`, value }));
  draw(<MemberStructureBarChart data={data} width={330} />);
  await expect.element(page.getByText('1000人')).toBeVisible();
  // The bar has no text or role, so it is found as the sibling after the cell that holds the name.
  // The match must be exact, because '0人' is also part of '1000人'. These reads don't wait, which
  // is why the visible name is awaited first.
  const widths = data.map(({ name }) => {
    const cell = page.getByText(name, { exact: true }).element().parentElement!;
    return (cell.nextElementSibling as HTMLElement).offsetWidth;
  });
  expect(widths).toEqual([0, 1, 200]);
});
