/*
 * Checks cells in a real page: their order and borders inside a group, the style of a value with
 * and without a title, when presses count, and how refs reach `extra`. Several tests redraw the
 * same tree with other props, so later expectations build on earlier steps.
 */
import { createRef, type Ref, useImperativeHandle } from 'react';
import { View } from 'react-native';
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { draw } from '../testing';
import { Text } from '../text/Text';
import { Cell, type CellRef } from './Cell';
import { CellGroup } from './CellGroup';

test('a group draws its cells before other children, and the last cell without a border', async () => {
  draw(
    <CellGroup title="订单">
      <Cell title="一" />
      <View>
        <Text>说明</Text>
      </View>
      {false}
      <Cell title="二" border={false} />
      <Cell title="三" />
      <Cell title="四" />
    </CellGroup>,
  );
  await expect.element(page.getByText('四')).toBeVisible();
  const order = ['订单', '一', '二', '三', '四', '说明'];
  const tops = order.map((text) => page.getByText(text).element().getBoundingClientRect().top);
  // `toSorted` returns a copy, so `tops` still holds the measured order for the comparison.
  expect(tops).toEqual(tops.toSorted((a, b) => a - b));
  // The border is a thin view at the bottom of the row.
  const hasBorder = (text: string) => {
    // The text lies in the title view, and that in the row, whose direct children include the
    // border.
    const row = page.getByText(text).element().parentElement!.parentElement!;
    return [...row.children].some((part) => getComputedStyle(part).borderTopWidth === '1px');
  };
  // The second cell turns its border off itself, the fourth loses it as the last cell.
  expect(['一', '二', '三', '四'].filter(hasBorder)).toEqual(['一', '三']);
});

test('a value alone stands on the left, a value beside a title on the right', async () => {
  // The value 0 is falsy but must be drawn, so the cell tests its type.
  const { redraw } = draw(<Cell value={0} />);
  const value = page.getByText('0');
  await expect.element(value).toHaveStyle({ textAlign: 'left', color: 'rgb(31, 41, 55)' });
  redraw(<Cell title="数量" value={0} />);
  await expect.element(value).toHaveStyle({ textAlign: 'right', color: 'rgb(102, 112, 133)' });
});

test('only a touchable cell takes presses', async () => {
  const onPress = vi.fn();
  const { redraw } = draw(<Cell title="门店" onPress={onPress} />);
  await page.getByRole('button', { name: '门店' }).click();
  redraw(<Cell title="门店" onPress={onPress} touchable={false} />);
  await expect.element(page.getByRole('button')).not.toBeInTheDocument();
  await page.getByText('门店').click();
  // The count covers both clicks: the first calls the handler, the one on the untouchable cell
  // must not.
  expect(onPress).toHaveBeenCalledOnce();
  redraw(<Cell title="仓库" />);
  await expect.element(page.getByText('仓库')).toHaveStyle({ cursor: 'auto' });
});

test('the ref of the popup and the ref of the cell both reach the popup in `extra`', async () => {
  const popup = { show: vi.fn() };
  function Sheet({ ref }: { ref?: Ref<typeof popup> }) {
    useImperativeHandle(ref, () => popup);
    return null;
  }
  const cellRef = createRef<CellRef>();
  const popupRef = createRef<typeof popup>();
  draw(<Cell ref={cellRef} title="日期" extra={<Sheet ref={popupRef} />} />);
  await expect.element(page.getByText('日期')).toBeVisible();
  // The cell clones `extra` with its own ref, replacing `popupRef`, and then passes the handle on
  // to it. This works because the effects of a child run before those of its parent.
  expect(cellRef.current!.extra).toBe(popup);
  expect(popupRef.current).toBe(popup);
});
