/*
 * Prints an amount as money under a small caption, on a single line whose text shrinks instead of
 * wrapping.
 */
import { View } from 'react-native';
import { Text } from '#components/text/Text.tsx';
import { formatPlainMoney, type MoneyForm } from '#shell/common/money.ts';
import { EStyleSheet } from '#shell/common/style_sheet.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';

interface SumProps {
  title: string;
  /** In fen. */
  amount?: number;
  /**
   * Centres the title and the amount together.
   */
  centered?: boolean;
  sign?: MoneyForm['sign'];
}

/** An amount below its title. In a row, all sums have the same width. */
export const Sum = ({ title, amount, centered, sign = '￥' }: SumProps) => (
  <View style={[styles.fill, centered && local.centered]}>
    <Text style={local.title}>{title}</Text>
    <Text adjustsFontSizeToFit numberOfLines={1} style={local.amount}>
      {formatPlainMoney(amount, sign)}
    </Text>
  </View>
);

/**
 * `EStyleSheet` is needed for the `rpx` size, which React Native's own `StyleSheet` doesn't
 * understand. The line height stays fixed at 22.
 */
const local = EStyleSheet.create({
  centered: { alignItems: 'center' },
  title: { fontSize: 12, lineHeight: 18, color: Theme.CAPTION_TEXT_COLOR },
  amount: { ...styles.number, fontSize: '15rpx', lineHeight: 22, color: Theme.TEXT_COLOR },
});
