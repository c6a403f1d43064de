/*
 * Draws the charts in a browser and checks the resulting SVG, mainly for input that upsets the
 * arithmetic, such as zeros, negative figures or no points. The helpers search the whole document,
 * so a test counts on its own charts being the only SVG on the page.
 */
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { draw } from '../testing';
import { LineChart } from './LineChart';
import { PieChart } from './PieChart';
import { Ring } from './Ring';

const markup = () => document.body.innerHTML;
const paths = () => [...document.querySelectorAll('path')].map((path) => path.getAttribute('d')!);

test('a ring above 100% looks full, and a ring without a positive value has no arc', async () => {
  const values = [0, -0.5, null, Number.NaN, 1, 1.2];
  draw(values.map((value) => <Ring key={value} size={100} value={value} />));
  // A ring draws its track whatever its value, so six circles mean that all rings are there before
  // the paths are read.
  await expect.poll(() => document.querySelectorAll('circle').length).toBe(values.length);
  // The first four values give a share of 0 and draw no path. 1.2 is cut to 1, hence the same arc
  // as for 1.
  const [fullArc, arcAboveFull, ...others] = paths();
  expect(arcAboveFull).toBe(fullArc);
  expect(others).toEqual([]);
});

test('a pie leaves out empty slices and keeps the colours of the others', async () => {
  const slice = (value: number, color: string) => ({ value, color, text: `${value}份` });
  const { redraw } = draw(
    <PieChart size={100} slices={[slice(1, 'red'), slice(0, 'blue'), slice(3, 'green')]} />,
  );
  const colors = () =>
    [...document.querySelectorAll('path')].map((path) => path.getAttribute('fill'));
  await expect.poll(colors).toEqual(['red', 'green']);
  await expect.element(page.getByText('3份')).toBeVisible();
  redraw(<PieChart size={100} slices={[slice(0, 'red')]} />);
  await expect.poll(colors).toEqual([]);
  redraw(<PieChart size={100} slices={[slice(2, 'red')]} />);
  await expect.poll(colors).toEqual(['red']);
  expect(markup()).not.toContain('NaN');
});

// One point leaves no gap to divide the width by, only zeros lead to 0 / 0, and -3 of 4 is a
// negative share, which is cut to 0.
test.each([
  ['one point', [5]],
  ['only zeros', [0, 0]],
  ['a figure below zero', [-3, 4]],
])('a line of %s stays within its chart', async (_, values) => {
  const points = values.map((value, index) => ({ label: `3.${index + 1}`, value }));
  draw(<LineChart width={300} height={200} points={points} />);
  await expect.element(page.getByText('3.1')).toBeVisible();
  expect(markup()).not.toContain('NaN');
  for (const dot of document.querySelectorAll('circle')) {
    const y = Number(dot.getAttribute('cy'));
    // At a height of 200 the axis lies at 180 and the highest positive value at 30.
    expect(y > 0 && y < 200).toBe(true);
  }
});

test('a line chart without points says that there is no data', async () => {
  draw(<LineChart width={300} points={[]} />);
  await expect.element(page.getByText('暂无数据')).toBeVisible();
});
