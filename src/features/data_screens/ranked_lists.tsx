/*
 * Describes four lists of goods as data: where their rows come from, their titles, help topics and
 * columns. A screen can pick a list by its key and the columns by the dashboard, so a list differs
 * from the others only by its entry here. Columns that several lists share are defined once and
 * spread into each.
 */
import { Text } from '#components/text/Text.tsx';
import type {
  CommonLackRow,
  HotReplenishRow,
  ReturnBackRow,
  SlowSaleRow,
} from '../shop_data/goods_records';
import { commonLacks, hotReplenishes, returnBacks, slowSales } from '../shop_data/shop_data';
import type { GoodsProps } from './CategoryScreen';
import type { Column } from './DataTable';
import type { Dashboard, Level } from './scope';

/**
 * `as const` keeps the field name as a literal type, so it can be checked against the fields of
 * each row type that uses the column.
 */
const nameColumn = { title: '品名', width: 140, field: 'name' } as const;

const transitColumns = [
  { title: '在途数', width: 44, field: 'transit_quantity', as: 'count' },
  { title: '在途状态', width: 58, field: 'transit_status', align: 'right' },
] as const;

/**
 * Both dashboards show these two, but the shop adds the number of members after them, and the
 * district puts the rate before them.
 */
const returnColumns = [
  { title: '退货量', width: 45, field: 'quantity', as: 'count' },
  { title: '退货额', width: 45, field: 'amount', as: 'money' },
] as const;

/**
 * A missing or unreadable quantity counts as no sales, because `Number` gives 0 for null and NaN
 * for undefined, and neither is above 0. A text such as "3" counts as sales.
 */
const hasSales = ({ shop_sales_quantity }: CommonLackRow) => Number(shop_sales_quantity) > 0;

/**
 * Each list is checked against this with its own row type through `satisfies`, which also keeps
 * the exact keys of `rankedLists`.
 */
export interface RankedList<Row> extends GoodsProps<Row> {
  /** The title for a manager. The name of the level is put in front of it. */
  managerTitle: string;
  cardTitle: string;
  /** The help topic for a shop keeper (`shop`), and those for a manager (`SHOP` and `GLOBAL`). */
  topics: Record<'shop' | Level, string>;
  columns: Record<Dashboard, Column<Row>[]>;
}

/**
 * Both keys hold the same array, so a change to it in place would show on both dashboards.
 */
const sameOnBothDashboards = <Row,>(...columns: Column<Row>[]) => ({
  shop: columns,
  district: columns,
});

/** The lists of goods behind the figures of the stock. */
export const rankedLists = {
  returnBacks: {
    goods: returnBacks,
    managerTitle: '退货排名',
    cardTitle: '退货率(回滚30天)',
    topics: { shop: 'THL_HG30T3', SHOP: 'MDJ_THL_HG30T3', GLOBAL: 'CGJ_THL_HG30T3' },
    columns: {
      shop: [
        nameColumn,
        ...returnColumns,
        { title: '会员数', width: 45, field: 'member_num', as: 'count' },
      ],
      district: [
        nameColumn,
        { title: '退货率', width: 48, field: 'rate', as: 'percent', isSortColumn: true },
        ...returnColumns,
      ],
    },
  } satisfies RankedList<ReturnBackRow>,
  hotReplenishes: {
    goods: hotReplenishes,
    managerTitle: '热销品待补货清单',
    cardTitle: '热销品待补货清单',
    topics: { shop: 'RXPDBHQD', SHOP: 'MDJ_RXPDBHQD', GLOBAL: 'CGJ_RXPDBHQD' },
    columns: sameOnBothDashboards<HotReplenishRow>(
      nameColumn,
      { title: '库存数', width: 44, field: 'stock_quantity', as: 'count' },
      { title: '30天销量', width: 62, field: 'total_quantity', as: 'count' },
      { title: '可卖天数', width: 58, field: 'stock_day', as: 'count' },
      ...transitColumns,
    ),
  } satisfies RankedList<HotReplenishRow>,
  commonLacks: {
    goods: commonLacks,
    managerTitle: '常规品缺货清单',
    cardTitle: '常规品缺货清单(回滚30天)',
    topics: {
      shop: 'CGPQHLQD_HG30T',
      // This list has the same topic at both levels.
      SHOP: 'MDJ_CGPTHQD_HG30T',
      GLOBAL: 'MDJ_CGPTHQD_HG30T',
    },
    columns: sameOnBothDashboards<CommonLackRow>(
      nameColumn,
      { title: '本店销量', width: 58, field: 'shop_sales_quantity', as: 'count' },
      { title: '企业销量', width: 58, field: 'org_sales_quantity', as: 'count' },
      {
        title: '类型',
        width: 50,
        field: 'shop_sales_quantity',
        align: 'center',
        // Uses the shop's sales a second time, now as a kind: 3 sold gives 无库有销 in green, 0 gives
        // 无库无销 in blue.
        draw: (row) => (
          <Text style={{ fontSize: 11, color: hasSales(row) ? '#6A9E47' : '#1798FF' }}>
            {hasSales(row) ? '无库有销' : '无库无销'}
          </Text>
        ),
      },
      ...transitColumns,
    ),
  } satisfies RankedList<CommonLackRow>,
  slowSales: {
    goods: slowSales,
    managerTitle: '滞销商品',
    cardTitle: '滞销商品清单',
    topics: { shop: 'ZXSPQD', SHOP: 'MDJ_ZXSPQD', GLOBAL: 'CGJ_ZXSPQD' },
    columns: sameOnBothDashboards<SlowSaleRow>(
      // The names may get narrower than in the other lists, so that the last column fits on a small phone.
      { ...nameColumn, width: 110, takesFreeWidth: true },
      { title: '库存量', width: 44, field: 'stock_qty', as: 'count' },
      { title: '30天销量', width: 68, field: 'ss_product_num', as: 'count' },
      { title: '无售天数', width: 68, field: 'no_sales_day', as: 'count' },
    ),
  } satisfies RankedList<SlowSaleRow>,
};

/**
 * Follows the keys of the object, so a new list extends this type by itself.
 */
export type RankedListName = keyof typeof rankedLists;
