/*
 * Shows an amount with a smaller currency sign in front, both in one nested text so that they stay
 * on a common line.
 */
import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { Text } from '#components/text/Text.tsx';
import { formatPlainMoney } from '#shell/common/money.ts';
import { styles } from '#shell/common/styles.ts';

interface AmountTextProps {
  /** In fen. */
  price?: number | null;
  /**
   * Applies to sign and digits alike.
   */
  color?: string;
  symbolStyle?: StyleProp<TextStyle>;
  /**
   * Comes after `color`, so a color in here wins for the digits. The sign sets its own color again
   * and needs `symbolStyle` to change.
   */
  numberStyle?: StyleProp<TextStyle>;
}

export const AmountText = ({
  price,
  color = '#707D90',
  symbolStyle,
  numberStyle,
}: AmountTextProps) => (
  <Text style={[local.number, { color }, numberStyle]}>
    <Text style={[local.symbol, { color }, symbolStyle]}>¥</Text>
    {formatPlainMoney(price)}
  </Text>
);

const local = StyleSheet.create({
  number: { ...styles.number, fontSize: 16, lineHeight: 22 },
  symbol: { ...styles.number, fontSize: 11 },
});
