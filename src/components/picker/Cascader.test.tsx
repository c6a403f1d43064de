/*
 * Drives the cascader in a browser the way a user would, finding tabs and rows by role and name.
 * Most tests open it with a starting path, choose options and then compare the tab titles or the
 * choice passed to `onConfirm`. The last ones use long lists to check which rows are in view after
 * opening and after a change of tab. Tab titles and closing are polled, because the popup is
 * redrawn some time after a press.
 */
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import type { PopupRef } from '../popups/Popup';
import { drawForRef } from '../testing';
import { Cascader, type CascaderProps } from './Cascader';

/**
 * Covers each kind of option: a path of three levels, an empty `children` list, no `children` at
 * all, and a disabled one.
 */
const options = [
  {
    text: '浙江',
    value: 'zj',
    children: [
      { text: '杭州', value: 'hz', children: [{ text: '西湖', value: 'xh' }] },
      { text: '温州', value: 'wz', children: [] },
    ],
  },
  { text: '北京', value: 'bj' },
  { text: '停用', value: 'off', disabled: true },
];

/**
 * Waits for the tabs, so that no test presses too early. `props` comes after the default options
 * and can replace them.
 */
async function open(props: CascaderProps) {
  const cascader = await drawForRef<PopupRef>((ref) => (
    <Cascader ref={ref} options={options} {...props} />
  ));
  cascader.show();
  await expect.element(page.getByRole('tablist')).toBeVisible();
  return cascader;
}

/**
 * Marks the open tab with brackets: `['浙江', '[请选择]']` means two levels with the second one open.
 */
const tabs = () =>
  page
    .getByRole('tab')
    .elements()
    .map((tab) => (tab.ariaSelected === 'true' ? `[${tab.textContent}]` : tab.textContent));
/**
 * Without `exact`, `0区` would also match `10区` in the long lists.
 */
const choose = (name: string) => page.getByRole('button', { name, exact: true }).click();
/**
 * `query` gives null for a missing element where `element` would throw.
 */
const isOpen = () => page.getByRole('tablist').query() !== null;

// Half a path gets a third tab because 杭州 has children. An unknown first value ends the path at
// once, although `hz` exists further down.
test.each([
  ['nothing', undefined, ['[请选择]']],
  ['a whole path', ['zj', 'hz', 'xh'], ['浙江', '杭州', '[西湖]']],
  ['half a path', ['zj', 'hz'], ['浙江', '杭州', '[请选择]']],
  ['an unknown path', ['sh', 'hz'], ['[请选择]']],
])('opened with %s, the cascader has a tab for each level', async (_, value, titles) => {
  await open({ value });
  expect(tabs()).toEqual(titles);
});

test('choosing level by level reports the whole path', async () => {
  const onConfirm = vi.fn();
  await open({ onConfirm });
  await choose('浙江');
  await expect.poll(tabs).toEqual(['浙江', '[请选择]']);
  await choose('杭州');
  // 杭州 still has children, so the path isn't finished and nothing may be reported.
  expect(onConfirm).not.toHaveBeenCalled();
  await choose('西湖');
  expect(onConfirm.mock.lastCall![0]).toMatchObject({
    value: 'xh',
    selectedValues: ['zj', 'hz', 'xh'],
    tabIndex: 2,
  });
  await expect.poll(isOpen).toBe(false);
});

test('another choice on an upper level clears the levels below', async () => {
  // False keeps the popup open.
  const onConfirm = vi.fn(() => false);
  await open({ value: ['zj', 'hz', 'xh'], onConfirm });
  await page.getByRole('tab', { name: '浙江' }).click();
  // Replaces the whole path `zj`, `hz`, `xh` by `bj`, which has no children, so a single tab
  // remains.
  await choose('北京');
  await expect.poll(tabs).toEqual(['[北京]']);
  expect(onConfirm).toHaveBeenCalledOnce();
  expect(isOpen()).toBe(true);
});

test('a disabled option can’t be chosen', async () => {
  await open({});
  await expect.element(page.getByRole('button', { name: '停用' })).toBeDisabled();
});

test('an empty level ends the path', async () => {
  const onConfirm = vi.fn();
  await open({ value: ['zj'], onConfirm });
  // Its `children` list is empty, which must count as the end of the path and not open an empty
  // tab.
  await choose('温州');
  expect(onConfirm.mock.lastCall![0].selectedValues).toEqual(['zj', 'wz']);
});

test('an unfinished choice is forgotten when the popup is closed', async () => {
  const cascader = await open({});
  await choose('浙江');
  // Hiding leaves the half-finished path as it is; the next `show` replaces it with the `value`
  // prop, here none.
  cascader.hide();
  await expect.poll(isOpen).toBe(false);
  cascader.show();
  await expect.poll(tabs).toEqual(['[请选择]']);
});

// A list that fits the popup, one that is slightly too long, and a long one.
test.each([8, 11, 60])(
  'of %d districts the current one is in view, and the first can be chosen',
  async (count) => {
    const children = Array.from({ length: count }, (_, index) => ({
      text: `${index}区`,
      value: `${index}`,
    }));
    // The last row is the hardest to bring into view, since the list can't scroll beyond its end.
    const last = `${count - 1}`;
    await open({ options: [{ text: '北京', value: 'bj', children }], value: ['bj', last] });
    const current = page.getByRole('button', { name: `${last}区`, exact: true });
    await expect.element(current).toBeInViewport({ ratio: 0.9 });
    await choose('0区');
  },
);

test('a tab that is opened again keeps its scroll position', async () => {
  // The values are numbers here, so the starting path must contain the number 50, not a text.
  const children = Array.from({ length: 60 }, (_, id) => ({ text: `${id}区`, value: id }));
  await open({ options: [{ text: '北京', value: 'bj', children }], value: ['bj', 50] });
  const district = page.getByRole('button', { name: '30区' });
  // The list draws its upper rows only when they are scrolled to.
  await expect
    .poll(() => {
      // Each poll brings the topmost drawn row into view, which makes the list draw more rows
      // above it, until row 30 exists.
      page.getByRole('button', { name: /区$/ }).first().element().scrollIntoView();
      return district.elements().length;
    })
    .toBe(1);
  district.element().scrollIntoView();
  await page.getByRole('tab', { name: '北京' }).click();
  // The list of districts is removed with its tab, so its position must be remembered outside the
  // list.
  await expect.element(district).not.toBeInTheDocument();
  await page.getByRole('tab', { name: '50区' }).click();
  // Row 30 shows that the remembered position was used; the chosen row is 50.
  await expect.element(district).toBeInViewport({ ratio: 0.9 });
});
