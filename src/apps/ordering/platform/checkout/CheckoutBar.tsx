/*
 * Draws the bar below the checkout with the total, a link to the repayment plan and the submit
 * button. It holds no state and decides nothing about the order: the parent passes the figures and
 * both flags, and gets the presses back through callbacks.
 */
import { StyleSheet, View } from 'react-native';
import { Button } from '#components/buttons/Button.tsx';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { SvgIcon } from '#components/icon/SvgIcon.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { Amount } from '../products/Amount';

interface CheckoutBarProps {
  /** In fen. */
  total: number;
  /** Number of instalments of the loan. 0 if the order isn't paid with a loan. */
  period: number;
  /** Whether a changed quantity is still being sent. */
  isChanging: boolean;
  /**
   * Changes only the submit button, which then shows its loading text. The repayment link depends
   * on isChanging alone.
   */
  isCreating: boolean;
  onSubmit: () => void;
  onShowRepayment: () => void;
}

export function CheckoutBar({
  total,
  period,
  isChanging,
  isCreating,
  onSubmit,
  onShowRepayment,
}: CheckoutBarProps) {
  // The link is tested with `period > 0`, not with `period` itself: React would render a bare 0,
  // and React Native accepts text only inside a Text.
  return (
    <View style={[local.bar, styles.safeAreaInsetBottom]}>
      <View style={local.row}>
        <View style={styles.fill}>
          <Text style={local.total}>
            合计：
            <Amount fen={total} />
          </Text>
          {period > 0 && (
            <Touchable
              // Until the quantity is sent, the plan belongs to the previous total.
              disabled={isChanging}
              hitSlop={8}
              onPress={onShowRepayment}
              style={[styles.layoutRowStartCenter, isChanging && local.waiting]}
            >
              <Text style={local.link}>查看还款计划</Text>
              <SvgIcon.History size={14} color={Theme.PRIMARY_COLOR} />
            </Touchable>
          )}
        </View>
        <Button
          round
          type="primary"
          text="提交订单"
          loading={isCreating}
          loadingText="提交中..."
          disabled={isChanging}
          onPress={onSubmit}
        />
      </View>
    </View>
  );
}

/**
 * The minimum height keeps the row from shrinking when an order without a loan has no link.
 */
const local = StyleSheet.create({
  bar: { ...styles.bt, backgroundColor: Theme.WHITE },
  row: {
    ...styles.layoutRowStartCenter,
    gap: Theme.PADDING_MD,
    minHeight: 60,
    paddingHorizontal: Theme.PADDING_MD,
  },
  total: { fontSize: Theme.BASE_FONT_SIZE, color: Theme.TEXT_COLOR },
  waiting: { opacity: 0.5 },
  link: { fontSize: Theme.FONT_SIZE_SM, color: Theme.PRIMARY_COLOR },
});
