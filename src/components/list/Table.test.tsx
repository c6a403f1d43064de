import type { ReactNode } from 'react';
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { draw } from '../testing';
import { Text } from '../text/Text';
import { Table } from './Table';

const box = (text: string) =>
  page.getByText(text, { exact: true }).element().getBoundingClientRect();

function scrollerOf(text: string) {
  let element = page.getByText(text).element().parentElement!;
  while (element.scrollWidth <= element.clientWidth) element = element.parentElement!;
  return element;
}

const wideColumn = <Table.Column title="天数" width={400} renderText={() => 3} />;

/** A table of two columns, with `middleColumn` between them if there is one. */
const table = (width: number, middleColumn?: ReactNode) => (
  <Table width={width} data={['甲', '乙']}>
    <Table.Column
      title="导购"
      width={60}
      HeaderComponent={<Text>姓名</Text>}
      renderItem={(name, column, row) => <Text>{`${name}${column}${row}`}</Text>}
    />
    {middleColumn}
    <Table.Column title="门店" width={80} renderText={(name, column) => `${name}店${column}`} />
  </Table>
);

// The two columns need 164 points: 60 and 80 for their contents, and three gutters of 8. Up to this width the table
// scrolls, and its first column stays in place. That column then shows its `title`, not its `HeaderComponent`.
test.each([
  [165, '姓名', 165 - 80 - 8],
  [164, '导购', 60 + 2 * 8],
])(
  'in a table %i wide the first title is "%s", and the second column starts at %i',
  async (width, firstTitle, secondStart) => {
    draw(table(width));
    await expect.element(page.getByText(firstTitle)).toBeVisible();
    expect(box('门店').left).toBe(secondStart);
    expect(box('乙店1').left).toBe(secondStart);
    await expect.element(page.getByText('乙01')).toBeVisible();
  },
);

test('the first column stays while the others scroll, and its rows stay level with the others', async () => {
  draw(table(300, wideColumn));
  await expect.element(page.getByText('门店')).toBeInTheDocument();
  const before = { name: box('乙01'), shop: box('乙店2') };
  const scroller = scrollerOf('门店');
  scroller.scrollLeft = 200;
  expect(box('乙01').left).toBe(before.name.left);
  expect(box('乙店2').left).toBe(before.shop.left - 200);
  const middle = ({ top, height }: DOMRect) => top + height / 2;
  expect(middle(box('乙01'))).toBeCloseTo(middle(box('乙店2')), 0);
});

test('a column is pale only while an edge cuts it', async () => {
  const fiveColumns = (width: number) => (
    <Table width={width} data={['甲']}>
      {['导购', '销售额', '实收额', '毛利率', '件数'].map((title) => (
        <Table.Column key={title} title={title} width={70} renderText={() => 1} />
      ))}
    </Table>
  );
  const { redraw } = draw(fiveColumns(300));
  await expect.element(page.getByText('件数')).toBeInTheDocument();
  const scroller = scrollerOf('件数');
  /** The edges with a cover, and where each cover ends. */
  const covers = () =>
    [...scroller.parentElement!.querySelectorAll(':scope > :empty')].map((cover) => {
      const { left, right } = cover.getBoundingClientRect();
      return left < 100 ? ['left', Math.round(right)] : ['right', Math.round(left)];
    });
  const columnStart = () => Math.round(box('毛利率').left);
  // The cover at the right is moved by a point, to leave the border of the card visible.
  await expect.poll(covers).toEqual([['right', columnStart() - 1]]);
  scroller.scrollLeft = 1000;
  await expect.poll(covers).toEqual([['left', columnStart()]]);
  scroller.scrollLeft = 0;
  // Now the fourth column ends at the edge.
  redraw(fiveColumns(columnStart() + 70));
  await expect.poll(covers).toEqual([]);
});

test('a table without rows shows a text in place of the headers', async () => {
  const { redraw } = draw(<Table width={300}>{wideColumn}</Table>);
  await expect.element(page.getByText('暂无数据')).toBeVisible();
  expect(page.getByText('天数').query()).toBeNull();
  redraw(<Table width={300} data={[]} TableEmptyComponent={() => <Text>本月没有销售</Text>} />);
  await expect.element(page.getByText('本月没有销售')).toBeVisible();
});
