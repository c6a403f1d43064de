import { Text } from '#components/text/Text.tsx';
import type {
  CommonLackRow,
  HotReplenishRow,
  ReturnBackRow,
  SlowSaleRow,
} from '../shop_data/goods_records';
import { commonLacks, hotReplenishes, returnBacks, slowSales } from '../shop_data/shop_data';
import type { GoodsList } from './CategoryScreen';
import type { Column } from './DataTable';
import type { Dashboard, Level } from './scope';

const name = { title: '品名', width: 140, field: 'name' } as const;

const replenished = [
  { title: '在途数', width: 44, field: 'transit_quantity', as: 'count' },
  { title: '在途状态', width: 58, field: 'transit_status', align: 'right' },
] as const;

const returned = [
  { title: '退货量', width: 45, field: 'quantity', as: 'count' },
  { title: '退货额', width: 45, field: 'amount', as: 'money' },
] as const;

const hasSales = ({ shop_sales_quantity }: CommonLackRow) => Number(shop_sales_quantity) > 0;

export interface RankedList<Row> extends GoodsList<Row> {
  /** The name in the title that a manager sees. */
  name: string;
  card: string;
  /** The help topics: of a shop keeper, and of a manager by level. */
  topics: Record<'shop' | Level, string>;
  columns: Record<Dashboard, Column<Row>[]>;
}

const same = <Row,>(...columns: Column<Row>[]) => ({ shop: columns, district: columns });

/** The lists of goods behind the figures of the stock. */
export const rankedLists = {
  returnBacks: {
    goods: returnBacks,
    name: '退货排名',
    card: '退货率(回滚30天)',
    topics: { shop: 'THL_HG30T3', SHOP: 'MDJ_THL_HG30T3', GLOBAL: 'CGJ_THL_HG30T3' },
    columns: {
      shop: [name, ...returned, { title: '会员数', width: 45, field: 'member_num', as: 'count' }],
      district: [
        name,
        { title: '退货率', width: 48, field: 'rate', as: 'percent', isOrder: true },
        ...returned,
      ],
    },
  } satisfies RankedList<ReturnBackRow>,
  hotReplenishes: {
    goods: hotReplenishes,
    name: '热销品待补货清单',
    card: '热销品待补货清单',
    topics: { shop: 'RXPDBHQD', SHOP: 'MDJ_RXPDBHQD', GLOBAL: 'CGJ_RXPDBHQD' },
    columns: same<HotReplenishRow>(
      name,
      { title: '库存数', width: 44, field: 'stock_quantity', as: 'count' },
      { title: '30天销量', width: 62, field: 'total_quantity', as: 'count' },
      { title: '可卖天数', width: 58, field: 'stock_day', as: 'count' },
      ...replenished,
    ),
  } satisfies RankedList<HotReplenishRow>,
  commonLacks: {
    goods: commonLacks,
    name: '常规品缺货清单',
    card: '常规品缺货清单(回滚30天)',
    topics: {
      shop: 'CGPQHLQD_HG30T',
      SHOP: 'MDJ_CGPTHQD_HG30T',
      GLOBAL: 'MDJ_CGPTHQD_HG30T',
    },
    columns: same<CommonLackRow>(
      name,
      { title: '本店销量', width: 58, field: 'shop_sales_quantity', as: 'count' },
      { title: '企业销量', width: 58, field: 'org_sales_quantity', as: 'count' },
      {
        title: '类型',
        width: 50,
        field: 'shop_sales_quantity',
        align: 'center',
        draw: (row) => (
          <Text style={{ fontSize: 11, color: hasSales(row) ? '#6A9E47' : '#1798FF' }}>
            {hasSales(row) ? '无库有销' : '无库无销'}
          </Text>
        ),
      },
      ...replenished,
    ),
  } satisfies RankedList<CommonLackRow>,
  slowSales: {
    goods: slowSales,
    name: '滞销商品',
    card: '滞销商品清单',
    topics: { shop: 'ZXSPQD', SHOP: 'MDJ_ZXSPQD', GLOBAL: 'CGJ_ZXSPQD' },
    columns: same<SlowSaleRow>(
      // Narrower, so that the days fit on a small phone.
      { ...name, width: 110, isWide: true },
      { title: '库存量', width: 44, field: 'stock_qty', as: 'count' },
      { title: '30天销量', width: 68, field: 'ss_product_num', as: 'count' },
      { title: '无售天数', width: 68, field: 'no_sales_day', as: 'count' },
    ),
  } satisfies RankedList<SlowSaleRow>,
};

export type RankedListName = keyof typeof rankedLists;
