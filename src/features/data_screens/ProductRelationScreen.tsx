/*
 * Shows the basic facts of one product and the ten goods most related to it, within the shop or
 * the whole company. The barcode starts as the scene's parameter and then lives in state, so
 * another scan replaces the product without opening a new scene. Barcode and shop form the query,
 * and its one result feeds both cards.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '#components/buttons/Button.tsx';
import { LoadedView } from '#components/loading/LoadedView.tsx';
import { Text } from '#components/text/Text.tsx';
import { Formatter } from '#shell/common/formatter.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLoaded } from '#store/hooks.ts';
import type { ProductRelationRow, ProductSalesDetail } from '../shop_data/goods_records';
import { productRelation } from '../shop_data/shop_data';
import { DataScreen, dailyCaption } from './DataScreen';
import { type Column, DataTable } from './DataTable';
import { dashboardScenes } from './dashboard_scenes';
import { FiguresCard } from './figures';
import { Bar } from './PeriodBar';
import { ScanButton } from './ScanButton';
import { type DashboardProps, useScope } from './scope';

interface ProductProps {
  /**
   * Gives the first barcode only. A scan on the screen changes the state and leaves this parameter
   * as it was.
   */
  params: { barcode: string };
}

/** The sales of a product, and the products bought together with it. */
function ProductRelationScreen({ dashboard, params }: DashboardProps & ProductProps) {
  const scope = useScope(dashboard);
  const [barcode, setBarcode] = useState(params.barcode);
  // Chooses between two lists that arrive in the same result, so the button swaps the rows without
  // another query. The button names the list it leads to, not the one on show.
  const [showsCompany, setShowsCompany] = useState(false);
  // Takes just the shop from the scope. Until the scope has a query there is no shopCode to read,
  // so the missing query itself is passed on. In the scan handler, a code equal to the current one
  // calls reload, because setting a state to the value it already has would change nothing; a
  // different code goes into the state and so into this query.
  const goods = useLoaded(
    productRelation,
    scope.query && { barcode, shopCode: scope.query.shopCode },
  );
  return (
    <DataScreen
      scope={scope}
      title="商品关联度"
      titleWithNameOf="shop"
      bar={
        <Bar>
          <View style={[local.field, { backgroundColor: Theme.OPACITY_DEPUTY_COLOR() }]}>
            <Text style={local.barcode}>{barcode}</Text>
          </View>
          <ScanButton onScan={(next) => (next === barcode ? goods.reload() : setBarcode(next))} />
        </Bar>
      }
      captions={[dailyCaption]}
    >
      <LoadedView store={goods}>
        <FiguresCard title="商品基础信息" helperId="SPJCXX">
          {goods.detail && <Basics {...goods.detail} />}
        </FiguresCard>
        <FiguresCard
          CardTitleComponent={
            <View style={local.head}>
              <Text accessibilityRole="header" numberOfLines={1} style={local.title}>
                商品关联度(30天)TOP10
              </Text>
              <Button
                plain
                round
                size="mini"
                type="primary"
                text={showsCompany ? '切换门店数据' : '切换企业数据'}
                onPress={() => setShowsCompany(!showsCompany)}
              />
            </View>
          }
          titleStyle={local.strip}
        >
          <DataTable
            columns={columns}
            rows={showsCompany ? goods.inCompanyRelations : goods.inStoreRelations}
          />
        </FiguresCard>
      </LoadedView>
    </DataScreen>
  );
}

/**
 * The component reads a shopCode and carries the shop's name in its title, so the shop scene is
 * the one taken from the result.
 */
export const { shop: productRelationScene } = dashboardScenes<ProductProps>({
  key: 'productRelation',
  title: '商品关系',
  screen: ProductRelationScreen,
});

/**
 * Serves the shop's rows and the company's rows alike, so both lists need these fields. It can
 * stand below the component because it is read during rendering, after the module has run.
 */
const columns: Column<ProductRelationRow>[] = [
  { title: '品名', width: 110, takesFreeWidth: true, field: 'name' },
  { title: '关联单占比', width: 62, field: 'related_rate', as: 'exactPercent' },
  { title: '销售量', width: 40, field: 'total_quantity', as: 'count' },
  { title: '小票数', width: 40, field: 'order_num', as: 'count' },
  { title: '会员数', width: 40, field: 'member_num', as: 'count' },
];

/**
 * Lays the facts out in lines of one or two texts, and the texts of a line share its width
 * equally. The fallbacks differ on purpose of the value: an empty code or name becomes "-", while
 * a quantity becomes "-" only when null or undefined, so a stock of 0 still reads 0.
 */
function Basics({
  code,
  name,
  shop_quantity,
  stock_quantity,
  org_quantity,
  seep_rate,
}: ProductSalesDetail) {
  // The first text of a line is its key. The labels in front of the values differ, so the keys
  // stay distinct even when several values are "-".
  const lines = [
    [`SKU: ${code || '-'}`],
    [`品名: ${name || '-'}`],
    [`30天销量(门店): ${shop_quantity ?? '-'}`, `门店库存: ${stock_quantity ?? '-'}`],
    [`30天销量(企业): ${org_quantity ?? '-'}`, `渗透率: ${Formatter.formatPercent(seep_rate, 2)}`],
  ];
  return (
    <View style={local.basics}>
      {lines.map((texts) => (
        <View key={texts[0]} style={styles.layoutRow}>
          {texts.map((text) => (
            <Text key={text} style={local.fact}>
              {text}
            </Text>
          ))}
        </View>
      ))}
    </View>
  );
}

const local = StyleSheet.create({
  field: {
    flex: 1,
    height: 32,
    justifyContent: 'center',
    paddingHorizontal: 10,
    borderRadius: 4,
  },
  barcode: { fontSize: 14, color: Theme.WHITE },
  strip: { height: 40 },
  head: { ...styles.layoutRowStartCenter, flex: 1, paddingHorizontal: 10 },
  title: { flex: 1, fontSize: 16, color: '#636363' },
  basics: { padding: 12, gap: 8 },
  fact: { flex: 1, fontSize: 13, lineHeight: 18, color: '#4d4d4d' },
});
