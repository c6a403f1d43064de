import type { StyleProp, TextStyle } from 'react-native';
import { Text } from '#components/text/Text.tsx';
import { formatMoney } from '#shell/common/money.ts';
import { styles } from '#shell/common/styles.ts';

interface AmountTextProps {
  /** In fen. */
  price?: number | null;
  color?: string;
  numberStyle?: StyleProp<TextStyle>;
}

export const AmountText = ({ price, color = '#707D90', numberStyle }: AmountTextProps) => (
  <Text style={[styles.number, { fontSize: 16, lineHeight: 22, color }, numberStyle]}>
    {formatMoney(price)}
  </Text>
);
