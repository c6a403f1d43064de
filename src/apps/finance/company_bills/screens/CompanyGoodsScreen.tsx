/*
 * Lists the goods behind one line of a company bill, page by page, with a card for each product.
 * Two ids travel with the screen: the line's id selects the goods, while the bill's id serves the
 * download, which covers the whole bill and not just this line.
 */
import { StyleSheet, View } from 'react-native';
import { companyGoods } from '#apps/finance/cycle_bills/bills.ts';
import type { ShippedGoodsLine } from '#apps/finance/cycle_bills/records.ts';
import { NavBarButton } from '#components/bars/NavBarButton.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { SimplePagedList } from '#components/list/SimplePagedList.tsx';
import { Text } from '#components/text/Text.tsx';
import { formatPlainMoney } from '#shell/common/money.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';
import { useSceneBar } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import type { Id } from '#store/answer.ts';
import { useLoaded } from '#store/hooks.ts';
import { shareBill } from '../bill_export';

interface CompanyGoodsScreenProps {
  /** Id of the bill line. */
  id: Id;
  /** Id of the bill. */
  parent_id: Id;
}

/** The goods that belong to a line of a bill. */
export function CompanyGoodsScreen({ id, parent_id }: CompanyGoodsScreenProps) {
  const launch = useLaunch();
  // The button shows just an icon, so the label gives it a name for screen readers.
  useSceneBar({
    right: (
      <NavBarButton accessibilityLabel="账单下载" onPress={() => shareBill(launch, parent_id)}>
        <Glyph name="arrow-down-circle-outline" />
      </NavBarButton>
    ),
  });
  // Goods without a code take their index as key, so that they don't share an empty one. A
  // threshold of 2 asks for the next page while the end is still two screen lengths away, so
  // scrolling seldom has to wait.
  return (
    <SimplePagedList
      store={useLoaded(companyGoods, { org_code: launch.staff.org.code, id })}
      keyExtractor={({ product_code }, index) => product_code || String(index)}
      itemView={GoodsCard}
      onEndReachedThreshold={2}
      empty="暂无数据~"
    />
  );
}

/**
 * A `qty` of 10 with a `refund_qty` of 3 reads "10(含退厂3)": the returned goods are named as part of
 * the quantity, not added to it. The comparison with 0 yields false for none, which React leaves
 * out; a bare `refund_qty &&` would print the 0.
 */
const GoodsCard = ({ item }: { item: ShippedGoodsLine }) => (
  <View style={local.card}>
    <Text style={local.name}>商品名称: {item.product_name}</Text>
    <View style={local.line}>
      <Text style={local.text}>条码（sku）: {item.product_code}</Text>
      <Text style={local.text}>商品价格: {formatPlainMoney(item.price, '￥')}</Text>
    </View>
    <View style={local.line}>
      <Text style={local.text}>应回数量(个)</Text>
      <Text style={local.text}>
        {item.qty}
        {item.refund_qty > 0 && `(含退厂${item.refund_qty})`}
      </Text>
    </View>
    <View style={local.line}>
      <Text style={local.text}>出账金额(元)</Text>
      <Text style={local.amount}>{formatPlainMoney(item.amount, '￥')}</Text>
    </View>
  </View>
);

export const companyGoodsScene = scene({
  key: 'companyGoods',
  title: '出货统计',
  screen: CompanyGoodsScreen,
});

/**
 * The card has no bottom margin, so neighbouring cards are one `PADDING_MD` apart rather than two.
 * `line` may wrap, which moves the price below a long product code.
 */
const local = StyleSheet.create({
  card: {
    gap: Theme.PADDING_SM,
    margin: Theme.PADDING_MD,
    marginBottom: 0,
    padding: Theme.PADDING_MD,
    borderRadius: 8,
    backgroundColor: Theme.WHITE,
  },
  name: { fontSize: 15, fontWeight: '600', lineHeight: 22, color: Theme.TEXT_COLOR },
  line: { ...styles.layoutRowSpaceBetweenCenter, flexWrap: 'wrap', columnGap: Theme.PADDING_SM },
  text: { fontSize: 13, lineHeight: 20, color: Theme.PARAGRAPH_TEXT_COLOR },
  amount: { ...styles.number, fontSize: 15, color: Theme.ACCENT_COLOR },
});
