/*
 * Shows a retailer's order amounts, first in total and then in one card for each legal person. The
 * store is created by the caller, and this code draws it and refreshes it when the user pulls down
 * or returns to the scene. A negative balance adds a line with the arrears to the card of totals,
 * and pressing it opens an explanation with a way to the recharge page.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { LoadEmptyView } from '#components/loading/LoadEmptyView.tsx';
import { LoadedView, pullToRefresh } from '#components/loading/LoadedView.tsx';
import { JumpPopup, type JumpPopupRef } from '#components/popups/JumpPopup.tsx';
import { Text } from '#components/text/Text.tsx';
import type { PurchaseOrderSummary } from '#features/purchase_orders/records.ts';
import { formatPlainMoney } from '#shell/common/money.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useSceneReturn } from '#shell/router/hooks.tsx';
import type { Reloads } from '#store/hooks.ts';
import type { RecordSlice } from '#store/loaded_slices.ts';
import { AmountColumns } from './AmountColumns';

const ARREARS_EXPLANATION =
  '当前您的平台账户余额不足，通常是由于您未按订单约定进行还款，账单逾期后借款所需利息已超出了经销商的贴息范围，系统自动从您的平台账户扣费所导致。请及时前往充值，欠费将影响您的后续用款和保证金的退还。';

interface SummaryProps {
  /**
   * Holds the amounts together with the means to reload them. As the caller owns it, leaving the
   * summary tab and opening it again doesn't create a new store.
   */
  summary: RecordSlice<PurchaseOrderSummary> & Reloads;
}

/** The amounts of the retailer's orders, in total and for each legal person. */
export function DistributionSummary({ summary }: SummaryProps) {
  // The user may have paid the arrears in another mini app.
  useSceneReturn(summary.refresh);
  // A total of 0 or no total at all counts as empty, and then `LoadedView` is told so and the
  // accounts don't matter. The result is read at every render, also before the first answer, so it
  // must be an object by then.
  const hasOrders = !!summary.result.total_used_amount;
  return (
    <LoadedView store={summary} isEmpty={!hasOrders}>
      {({ accounts, arrears_amount: balance, ...totals }: PurchaseOrderSummary) => (
        <ScrollView contentContainerStyle={local.content} refreshControl={pullToRefresh(summary)}>
          <View style={local.card}>
            <Amounts
              used={totals.total_used_amount}
              deposit={totals.total_deposit_amount}
              waiting={totals.waiting_payment_amount}
            />
            {balance < 0 && <Arrears amount={-balance} />}
          </View>
          <Text accessibilityRole="header" style={local.heading}>
            法人详情
          </Text>
          {/* The index is the key, because two legal persons may have the same name. */}
          {accounts.map(({ person_name, ...account }, index) => (
            <View key={index} style={local.card}>
              <Text style={local.name}>{person_name}</Text>
              <Amounts
                used={account.used_amount}
                deposit={account.deposit_amount}
                waiting={account.waiting_payment_amount}
              />
            </View>
          ))}
          {accounts.length === 0 && <LoadEmptyView message="暂无数据" style={local.empty} />}
        </ScrollView>
      )}
    </LoadedView>
  );
}

/**
 * The totals and the accounts call the same three amounts by different names, such as
 * `total_used_amount` and `used_amount`, so the callers map them to these props. That keeps the
 * columns equal in both kinds of card.
 */
const Amounts = (amounts: { used?: number; deposit?: number; waiting?: number }) => (
  <AmountColumns
    columns={[
      { label: '铺货金额', amount: amounts.used },
      { label: '保证金(免息)', amount: amounts.deposit },
      { label: '已还款待结算', amount: amounts.waiting },
    ]}
  />
);

/** The arrears of the platform account. A press explains them. */
function Arrears({ amount }: { amount: number }) {
  // The amount arrives as a positive number, since the caller flips the sign: a balance of -35 is
  // shown as 35 owed. For a balance of 0 or more this component isn't drawn at all.
  const popup = useRef<JumpPopupRef>(null);
  // The confirm button closes the popup through `hide` and gives it the page to go to, so leaving
  // is tied to closing.
  return (
    <>
      <Touchable onPress={() => popup.current?.show()} style={local.arrears}>
        <Text style={local.arrearsText}>{`已欠费 ${formatPlainMoney(amount)}`}</Text>
        <Glyph name="help-circle-outline" size={16} color="#ff6679" />
      </Touchable>
      <JumpPopup
        ref={popup}
        title="“已欠费”是什么意思？"
        content={ARREARS_EXPLANATION}
        confirmText="前往充值"
        confirm={() => popup.current?.hide({ url: '/rn.html?app=RetailerServiceFeeAccounts' })}
      />
    </>
  );
}

/**
 * `empty` needs a fixed height, because it stands inside scrolling content, which has no screen
 * height for it to fill. The `minHeight` of `arrears` keeps the pressable line taller than its
 * text.
 */
const local = StyleSheet.create({
  content: { padding: Theme.PADDING_MD, gap: Theme.PADDING_MD },
  card: {
    padding: Theme.PADDING_LG,
    gap: Theme.PADDING_SM,
    borderRadius: 8,
    backgroundColor: Theme.WHITE,
  },
  heading: { fontSize: 15, lineHeight: 22, fontWeight: '500', color: Theme.TEXT_COLOR },
  name: { fontSize: 15, lineHeight: 22, fontWeight: '600', color: Theme.TEXT_COLOR },
  arrears: { ...styles.layoutRowCenterCenter, gap: Theme.PADDING_XS, minHeight: 32 },
  arrearsText: { fontSize: 14, lineHeight: 20, color: '#ff6679' },
  empty: { height: 160 },
});
