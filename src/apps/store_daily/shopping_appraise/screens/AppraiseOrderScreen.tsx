/*
 * Loads the order of one appraisal and lists its header data and its items under a title bar.
 * AppraiseOrderScreen passes the appraisal's id to useLoaded, and LoadedView calls its child
 * function with the order, which Order then lays out. The useLoaded call stands inside the JSX but
 * still runs at each render of the screen, as hooks must; moving it into the child function would
 * break that. Both the total and the item prices go through formatAmount, so they look alike.
 */
import { StyleSheet, View } from 'react-native';
import { SheetBar } from '#components/bars/SheetBar.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { LoadedView } from '#components/loading/LoadedView.tsx';
import { Text } from '#components/text/Text.tsx';
import { Formatter } from '#shell/common/formatter.ts';
import { formatYuan, shortDecimals } from '#shell/common/money.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { fromBelow, scene } from '#shell/router/router.ts';
import { useLoaded } from '#store/hooks.ts';
import {
  type AppraisalOrderDetail,
  orderDetail,
  type ShoppingAppraisal,
} from '../store/appraisals';

interface AppraiseOrderScreenProps {
  appraiseId: ShoppingAppraisal['id'];
}

/** The order behind an appraisal. */
export const AppraiseOrderScreen = ({ appraiseId }: AppraiseOrderScreenProps) => (
  <View style={local.page}>
    <SheetBar title="订单详情" />
    <LoadedView store={useLoaded(orderDetail, { appraiseId })}>
      {(order) => <Order order={order} />}
    </LoadedView>
  </View>
);

/** Formats 12.3 as "¥12.3元", and 12.34 as "¥12.34元". */
const formatAmount = (yuan?: number) => `${formatYuan(yuan, { digits: shortDecimals(yuan) })}元`;

/**
 * Items carry no id of their own, so the index is their key; this suits a list that is only
 * displayed. An item whose name is missing or empty shows "-". The quantity in the item callback
 * hides the order's quantity from the outer destructuring, so "x2" is the count of that item and
 * not of the whole order.
 */
function Order({ order }: { order: AppraisalOrderDetail }) {
  const { member_name, order_no, quantity, total, sales_time, items } = order;
  return (
    <ScrollView contentContainerStyle={local.content}>
      <View style={local.block}>
        <Text style={local.text}>会员: {member_name}</Text>
        <View style={local.line}>
          <Text numberOfLines={1} style={[local.text, styles.fill]}>
            订单号: {order_no}
          </Text>
          <Text style={local.text}>共{quantity}件商品</Text>
        </View>
        <Text style={local.text}>合计: {formatAmount(total)}</Text>
        <Text style={local.text}>购买时间: {Formatter.formatMinute(sales_time)}</Text>
      </View>
      {items.map(({ name, quantity, price }, index) => (
        <View key={index} style={[local.line, local.item]}>
          <Text numberOfLines={2} style={[local.text, styles.fill]}>
            {name || '-'}
          </Text>
          <Text style={local.text}>x{quantity}</Text>
          <Text style={[local.text, local.price]}>{formatAmount(price)}</Text>
        </View>
      ))}
    </ScrollView>
  );
}

export const orderDetailScene = scene({
  key: 'orderDetail',
  screen: AppraiseOrderScreen,
  ...fromBelow,
});

/**
 * The minimum width and right alignment of price make the amounts end on one edge, while the
 * filling name takes the rest of the row.
 */
const local = StyleSheet.create({
  page: { flex: 1, backgroundColor: Theme.WHITE },
  content: { padding: Theme.PADDING_LG },
  block: { gap: Theme.V_SPACING_SM, paddingBottom: Theme.PADDING_MD },
  line: { flexDirection: 'row', alignItems: 'center', gap: Theme.PADDING_MD },
  item: {
    paddingVertical: Theme.PADDING_MD,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: Theme.BORDER_COLOR,
  },
  text: { fontSize: 14, lineHeight: 20, color: Theme.TEXT_COLOR },
  price: { minWidth: 80, textAlign: 'right' },
});
