/*
 * Draws the top of an order's detail: a header with the state and the sum to pay, and a row of
 * steps for its progress. Both take what they show from the order rules, so this code decides only
 * on layout and on who gets the pay button.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Button } from '#components/buttons/Button.tsx';
import { SvgIcon } from '#components/icon/SvgIcon.tsx';
import { Step } from '#components/layout/Step.tsx';
import { Steps } from '#components/layout/Steps.tsx';
import { Text } from '#components/text/Text.tsx';
import { formatExactYuan } from '#shell/common/money.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';
import type { EosOrder } from '../order_records';
import { isPayable, shownStateOf, stepsOfOrder } from '../order_rules';

interface OrderStateHeaderProps {
  order: EosOrder;
  /**
   * Takes no order, unlike the onPay of the cards, so the parent must know which order is meant.
   */
  onPay: () => void;
  style?: StyleProp<ViewStyle>;
}

/** The state of an order, with the button for its payment. */
export function OrderStateHeader({ order, onPay, style }: OrderStateHeaderProps) {
  const { isCorvan: isDistributor } = useLaunch();
  const state = shownStateOf(order, isDistributor);
  // An order without a state to show for this viewer gets no header at all.
  if (!state) return null;
  // Both sides see the amount of a payable order, but only a shop gets the button.
  const isToPay = isPayable(order);
  // Converts fen to yuan, so 12345 becomes 123.45. An undefined amount stays undefined instead of
  // becoming NaN.
  const dueYuan = order.real_amount && order.real_amount / 100;
  return (
    <View style={[local.header, style]}>
      <SvgIcon name={state.icon} size={24} color={state.color} />
      <View style={styles.fill}>
        <Text style={[local.title, { color: state.color }]}>{state.title}</Text>
        {isToPay && <Text style={local.amount}>需付款：{formatExactYuan(dueYuan, '￥')}</Text>}
      </View>
      {isToPay && !isDistributor && (
        <Button
          round
          size="mini"
          type="primary"
          text="去支付"
          disabled={order.isOutdated}
          style={local.pay}
          onPress={onPay}
        />
      )}
    </View>
  );
}

/**
 * The title of a step is also its key, so the titles within one order must differ.
 */
export function OrderSteps({ order }: { order: EosOrder }) {
  return (
    <Steps
      backgroundColor={Theme.BACKGROUND_COLOR}
      finishIcon={<SvgIcon.RoundCheckFill />}
      activeIcon={<SvgIcon.MoreCircleFill />}
      style={local.steps}
    >
      {stepsOfOrder(order).map(({ title, status }) => (
        <Step key={title} title={title} status={status} />
      ))}
    </Steps>
  );
}

/**
 * The style prop comes after header in the array, so a parent can override these values.
 */
const local = StyleSheet.create({
  header: {
    ...styles.layoutRowStartCenter,
    gap: Theme.PADDING_SM,
    padding: Theme.PADDING_LG,
    backgroundColor: Theme.WHITE,
  },
  title: { fontSize: Theme.HEADING_FONT_SIZE, fontWeight: '600' },
  amount: { ...styles.number, fontSize: Theme.BASE_FONT_SIZE, color: Theme.TEXT_COLOR },
  pay: { paddingHorizontal: Theme.PADDING_LG },
  steps: { paddingVertical: Theme.PADDING_MD },
});
