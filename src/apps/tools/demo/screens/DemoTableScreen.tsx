/*
 * Shows tables that range from plain text columns to sticky columns, custom cells and empty
 * states. The filled tables share one list of records, and each column picks its field through a
 * render callback. The table width is derived from the window, so it follows rotation and
 * resizing.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Table } from '#components/list/Table.tsx';
import { Indicator } from '#components/loading/Indicator.tsx';
import { Text } from '#components/text/Text.tsx';
import { Formatter, Theme } from '#shell/common/index.ts';
import { DemoBlock, DemoScreen } from './DemoScreen';

/**
 * The shape of one row; column callbacks annotate their argument with it to read the fields.
 */
interface Guide {
  name: string;
  shop: string;
  dailyEfficiency: number;
  days: number;
  sales: number;
}

/**
 * Listed by falling sales, which the ranking column depends on because it numbers rows by position
 * and does not sort. The 达标 column tests for more than 6, so the first three rows show 是 and the
 * last, with 5.1, shows 否; exactly 6 would also show 否.
 */
const guides: Guide[] = [
  { name: '林小满', shop: '静安寺店', dailyEfficiency: 8.5, days: 22, sales: 186420 },
  { name: '周一禾', shop: '徐家汇旗舰店', dailyEfficiency: 7.2, days: 24, sales: 172880.5 },
  { name: '陈佳', shop: '人民广场店', dailyEfficiency: 6.8, days: 19, sales: 129200 },
  { name: '吴悠', shop: '五角场店', dailyEfficiency: 5.1, days: 23, sales: 117300 },
];
/**
 * Indexed by row, from first to third place. A fourth row finds no entry, which Rank uses to
 * switch to its plain look.
 */
const medalColors = ['#D4A017', '#8E9AAB', '#B87333'];
/**
 * Shared by the sales columns of all three filled tables, so their amounts are formatted alike.
 */
const salesText = ({ sales }: Guide) => Formatter.formatCurrency(sales);

export function DemoTableScreen({ title }: { title: string }) {
  // Takes the margin off both sides: a window 360 wide gives 350. The first table's columns add up
  // to 230 and leave 120 to distribute, while the second's add up to 370 and have to scroll.
  const width = useWindowDimensions().width - 2 * SIDE_MARGIN;
  return (
    <DemoScreen title={title}>
      <DemoBlock title="基础用法" desc="列宽总和小于表格宽度时，剩余宽度分布在各列之间。">
        <Table width={width} data={guides} style={local.table}>
          <Table.Column title="导购" width={60} renderText={({ name }: Guide) => name} />
          <Table.Column title="门店" width={90} renderText={({ shop }: Guide) => shop} />
          <Table.Column title="销售额(元)" width={80} align="right" renderText={salesText} />
        </Table>
      </DemoBlock>
      <DemoBlock title="横向滚动" desc="超出表格宽度时，首列和 sticky 列固定不动。">
        <Table width={width} data={guides} style={local.table}>
          <Table.Column title="导购" width={50} renderText={({ name }: Guide) => name} />
          <Table.Column title="门店" width={90} renderText={({ shop }: Guide) => shop} />
          <Table.Column
            title="日人效"
            width={60}
            renderText={({ dailyEfficiency }: Guide) => dailyEfficiency}
          />
          <Table.Column title="销售天数" width={60} renderText={({ days }: Guide) => days} />
          <Table.Column title="销售额(元)" width={80} align="right" renderText={salesText} />
          <Table.Column
            title="达标"
            width={30}
            sticky="right"
            renderText={({ dailyEfficiency }: Guide) => (dailyEfficiency > 6 ? '是' : '否')}
          />
        </Table>
      </DemoBlock>
      <DemoBlock title="自定义单元格" desc="renderItem 返回单元格内容，行高和样式可调。">
        <Table width={width} data={guides} rowHeight={56} headerHeight={44} style={local.table}>
          <Table.Column
            title="排名"
            width={40}
            align="center"
            renderItem={(_, __, rowIndex) => <Rank rowIndex={rowIndex} />}
          />
          <Table.Column
            title="导购"
            width={120}
            titleStyle={local.title}
            renderItem={({ name, shop }: Guide) => (
              <View>
                <Text style={local.name}>{name}</Text>
                <Text style={local.caption}>{shop}</Text>
              </View>
            )}
          />
          <Table.Column
            title="销售额(元)"
            width={90}
            align="right"
            cellStyle={local.highlighted}
            headerStyle={local.highlighted}
            renderText={salesText}
          />
        </Table>
      </DemoBlock>
      <DemoBlock title="空数据">
        <Table width={width} data={[]} emptyText="本月还没有销售" style={local.table} />
      </DemoBlock>
      <DemoBlock title="自定义空数据">
        <Table
          width={width}
          data={[]}
          TableEmptyComponent={<Indicator.Empty message="本月还没有销售" />}
        />
      </DemoBlock>
    </DemoScreen>
  );
}

/**
 * Shows the one-based place in a circle. Row 0 shows 1 on the first medal colour; row 3 gets an
 * undefined background, so its 4 stands without a circle, in the caption style.
 */
const Rank = ({ rowIndex }: { rowIndex: number }) => (
  <View style={[local.rank, { backgroundColor: medalColors[rowIndex] }]}>
    <Text style={medalColors[rowIndex] ? local.medal : local.caption}>{rowIndex + 1}</Text>
  </View>
);

/**
 * Must stay above local, which reads it while the module loads. The component further up can use
 * it as well, since its body runs only on render, after loading has finished.
 */
const SIDE_MARGIN = 5;

/**
 * The left margin matches the amount subtracted from the window width, which leaves an equal gap
 * on the right. The rank's radius is half its side, making it a circle.
 */
const local = StyleSheet.create({
  table: { marginLeft: SIDE_MARGIN, backgroundColor: Theme.WHITE },
  title: { fontWeight: '600' },
  name: { fontSize: Theme.FONT_SIZE_MD, color: Theme.TEXT_COLOR },
  caption: { fontSize: Theme.FONT_SIZE_SM, color: Theme.CAPTION_TEXT_COLOR },
  highlighted: { backgroundColor: Theme.OPACITY_PRIMARY_COLOR },
  rank: {
    width: 22,
    height: 22,
    borderRadius: 11,
    alignItems: 'center',
    justifyContent: 'center',
  },
  medal: { fontSize: Theme.FONT_SIZE_SM, fontWeight: '600', color: Theme.WHITE },
});
