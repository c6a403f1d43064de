/*
 * Lists the best-selling goods of a category, each with a button that opens the product relation
 * screen for its barcode. `CategoryScreen` does the loading and passes the rows to the function
 * given as its child, so this code supplies only the source of the goods, the level and the table.
 */
import { Button } from '#components/buttons/Button.tsx';
import { useRouter } from '#shell/router/hooks.tsx';
import { ShopDataConstants } from '../shop_data/constants';
import type { HotSaleRow } from '../shop_data/goods_records';
import { hotSales } from '../shop_data/shop_data';
import { type CategoryProps, CategoryScreen } from './CategoryScreen';
import { type Column, DataTable } from './DataTable';
import { dashboardScenes } from './dashboard_scenes';
import { FiguresCard } from './figures';
import { productRelationScene } from './ProductRelationScreen';
import type { DashboardProps } from './scope';

/** The best-selling goods of a category. */
function HotSalesScreen(props: DashboardProps & CategoryProps & { title: string }) {
  // `goods` and `level` come after the spread props, so a caller cannot replace them.
  return (
    <CategoryScreen {...props} goods={hotSales} level={ShopDataConstants.SHOP}>
      {(rows) => (
        <FiguresCard title="品类热销TOP20">
          <DataTable columns={columns} rows={rows} />
        </FiguresCard>
      )}
    </CategoryScreen>
  );
}

export const { shop: hotSalesScene } = dashboardScenes<CategoryProps>({
  key: 'hotSales',
  title: '品类热销',
  screen: HotSalesScreen,
});

const columns: Column<HotSaleRow>[] = [
  { title: '品名', width: 140, takesFreeWidth: true, field: 'name' },
  { title: '30天销量', width: 62, field: 'total_quantity', as: 'count' },
  {
    title: '',
    width: 58,
    field: 'code',
    align: 'right',
    draw: ({ code }) => <AnalyseButton barcode={code} />,
  },
];

/**
 * A component of its own, because `useRouter` is a hook and cannot be called from the column list,
 * which is built once outside any component.
 */
function AnalyseButton({ barcode }: { barcode: string }) {
  const router = useRouter();
  return (
    <Button
      text="分析"
      size="mini"
      type="primary"
      plain
      onPress={() => router.open(productRelationScene, { params: { barcode } })}
    />
  );
}
