/*
 * Turns the credit summary into one pressable card whose text and link both follow `quota_state`.
 * The link is the guide for applying or activating where there is one, and otherwise the ordering
 * platform. For an activated credit the text becomes order totals, or a hint to order if there are
 * none yet.
 */
import { StyleSheet, View } from 'react-native';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { Text } from '#components/text/Text.tsx';
import { formatMoney } from '#shell/common/money.ts';
import { Theme } from '#shell/common/theme.ts';
import { Page } from '#shell/services/page.ts';
import type { FinancialSummary } from '../store/credit_summary';
import { creditGuideUrl, ORDERING_URL } from './credit_links';

/** Sums up the retailer's orders, or offers the next step towards a credit. */
export function OrderFundCard({ summary }: { summary: FinancialSummary }) {
  // The default lets a missing amount count as 0, so an unactivated credit without the field is
  // treated as empty too.
  const { quota_state, quota_amount = 0 } = summary;
  // A credit without an amount can't be activated. Its card has no text, and only opens the ordering platform.
  const isEmptyCredit = quota_state === 'unactivated' && quota_amount <= 0;
  // The empty credit must be caught first, because `creditGuideUrl` looks only at the state and
  // would return the activation guide. An amount of 900 leads to that guide, an amount of 0 to the
  // ordering platform.
  const guideUrl = isEmptyCredit ? undefined : creditGuideUrl(summary);
  // The label names the card even when it shows no text.
  return (
    <Touchable
      accessibilityLabel="订货用款"
      onPress={() => Page.jump(guideUrl ?? ORDERING_URL)}
      style={local.card}
    >
      <View style={local.texts}>{!isEmptyCredit && <CardText {...summary} />}</View>
      <View style={local.picture}>
        <Glyph name="account-cash" size={44} color={Theme.CORVAN_DEPUTY_COLOR} />
      </View>
    </Touchable>
  );
}

/**
 * Receives the summary spread as its props, so the fields are read directly from the argument.
 */
function CardText(summary: FinancialSummary) {
  switch (summary.quota_state) {
    case 'init':
    case 'applying':
      return <Text style={local.text}>您暂时还没有额度进行订货用款</Text>;
    case 'unactivated':
      return <Text style={local.text}>您有额度，但尚未激活，去激活</Text>;
    case 'activated':
      return <OrderTotals {...summary} />;
    // Reached by the states for which the home leaves the card out, and by unknown ones.
    default:
      return null;
  }
}

function OrderTotals(summary: FinancialSummary) {
  const { total_purchase_count, total_purchase_amount, total_eos_count, total_eos_amount } =
    summary;
  // Both counts default to 0 in the summary, so this holds only when there are no orders of either
  // kind. With one kind present, the totals are shown and the other row drops out by itself.
  if (!total_purchase_count && !total_eos_count) {
    return <Text style={local.text}>您有额度，但尚未用款，去订货</Text>;
  }
  return (
    <>
      <Text style={local.title}>订货用款</Text>
      <Total name="累计铺货" count={total_purchase_count} amount={total_purchase_amount} />
      <Total name="累计订货" count={total_eos_count} amount={total_eos_amount} />
    </>
  );
}

interface TotalProps {
  name: string;
  count: number;
  /** In fen. */
  amount?: number;
}

/**
 * A count of 0 gives null and no row. The amount is written without decimals or thousands
 * separators, followed by the count.
 */
const Total = ({ name, count, amount }: TotalProps) =>
  count > 0 ? (
    <Text style={local.total}>
      {name}: {formatMoney(amount, { sign: '￥', digits: 0, commas: false })}/{count}笔
    </Text>
  ) : null;

const local = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 96,
    padding: Theme.PADDING_LG,
    borderRadius: 8,
    backgroundColor: Theme.WHITE,
  },
  texts: { flex: 1, gap: Theme.V_SPACING_XS },
  title: { fontSize: Theme.FONT_SIZE_LG, fontWeight: '600', color: Theme.TEXT_COLOR },
  text: {
    fontSize: Theme.BASE_FONT_SIZE,
    lineHeight: Theme.LINE_HEIGHT_MD,
    color: Theme.TEXT_COLOR,
  },
  total: {
    fontSize: 13,
    lineHeight: Theme.LINE_HEIGHT_MD,
    color: Theme.PARAGRAPH_TEXT_COLOR,
  },
  picture: { alignSelf: 'flex-end' },
});
