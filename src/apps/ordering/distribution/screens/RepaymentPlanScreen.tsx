/*
 * Shows the main facts of an order above the list of its instalments. The order comes in complete
 * from the opener, while the instalments are loaded by the retailer's code and the id of the
 * order. One store drives the pull to refresh, the loading area and the cards, so a refresh renews
 * the instalments but not the facts above them.
 */
import { StyleSheet, View } from 'react-native';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { LoadedView, pullToRefresh } from '#components/loading/LoadedView.tsx';
import { Text } from '#components/text/Text.tsx';
import type { PurchaseOrder, RepayPlan } from '#features/purchase_orders/records.ts';
import { formatPlainMoney } from '#shell/common/money.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';
import { scene } from '#shell/router/router.ts';
import { useLoaded } from '#store/hooks.ts';
import { repayPlans } from '../store/distribution_part';
import { AmountColumns } from './AmountColumns';

/** The instalments in which an order is repaid. */
function RepaymentPlanScreen({ order }: { order: PurchaseOrder }) {
  const { retailer } = useLaunch().staff;
  const instalments = useLoaded(repayPlans, { code: retailer.code, id: order.id });
  // The labels are the keys, and `Object.entries` returns them as written here, so this is also
  // their order on the screen. They must differ, because React uses them as keys too. `||` puts a
  // dash in place of an empty string as well as a missing value. An order with a `staging` of 3
  // reads "分3期还款".
  const facts = {
    '采购方:': order.retailer?.name,
    '经销商:': order.real_partner?.company || '-',
    '采购日期:': order.confirm_receipt_at || '-',
    '采购金额:': formatPlainMoney(order.amount, '￥'),
    '还款方式:': `分${order.staging ?? ''}期还款`,
  };
  return (
    <ScrollView
      style={styles.fullScreen}
      contentContainerStyle={[local.content, styles.safeAreaBottom(Theme.PADDING_LG)]}
      refreshControl={pullToRefresh(instalments)}
    >
      <View style={local.block}>
        {Object.entries(facts).map(([label, value]) => (
          <View key={label} style={local.fact}>
            <Text style={local.label}>{label}</Text>
            <Text style={local.value}>{value}</Text>
          </View>
        ))}
      </View>
      <LoadedView store={instalments} isEmpty={!instalments.records.length} style={local.area}>
        {instalments.records.map((instalment, index) => (
          <InstalmentCard key={index} instalment={instalment} />
        ))}
      </LoadedView>
    </ScrollView>
  );
}

/**
 * The three amounts are shown as the record gives them. The remainder isn't calculated from the
 * other two.
 */
const InstalmentCard = ({ instalment }: { instalment: RepayPlan }) => {
  const {
    title,
    estimated_repay_date: lastDay,
    amount,
    repay_amount,
    remaining_amount,
  } = instalment;
  // Only a remainder above 0 gets the danger colour: 200 is marked, while 0 or a missing amount
  // passes undefined and leaves the colour to `AmountColumns`.
  const color = remaining_amount && remaining_amount > 0 ? Theme.DANGER_COLOR : undefined;
  return (
    <View style={local.card}>
      <Text style={local.title}>{lastDay ? `${title}(最后还款日：${lastDay})` : title}</Text>
      <AmountColumns
        columns={[
          { label: '应还金额', amount },
          { label: '已还金额', amount: repay_amount },
          { label: '剩余金额', amount: remaining_amount, color },
        ]}
      />
    </View>
  );
};

/**
 * The opener has to pass the whole order and not just its id, because the screen doesn't load the
 * order itself.
 */
export const repaymentPlanScene = scene({
  key: 'repaymentPlan',
  title: '还款计划',
  screen: RepaymentPlanScreen,
  navBarStyle: styles.newNavBarStyle,
});

/**
 * `flexGrow` lets the content fill the screen when there is little of it, and the minimum height
 * of `area` keeps room for the list before it has cards.
 */
const local = StyleSheet.create({
  content: { flexGrow: 1, gap: Theme.PADDING_MD },
  block: { padding: Theme.PADDING_LG, gap: Theme.PADDING_SM, backgroundColor: Theme.WHITE },
  fact: { flexDirection: 'row', gap: Theme.PADDING_SM },
  label: { width: 72, fontSize: 14, lineHeight: 20, color: Theme.CAPTION_TEXT_COLOR },
  value: { flex: 1, fontSize: 14, lineHeight: 20, color: Theme.TEXT_COLOR },
  area: { minHeight: 240 },
  card: {
    marginHorizontal: Theme.PADDING_MD,
    padding: Theme.PADDING_LG,
    gap: Theme.PADDING_SM,
    borderRadius: 8,
    backgroundColor: Theme.WHITE,
  },
  title: { fontSize: 15, lineHeight: 22, fontWeight: '500', color: Theme.TEXT_COLOR },
});
