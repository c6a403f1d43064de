import { Text } from '#components/text/Text.tsx';
import { formatMoney } from '#shell/common/money.ts';
import { styles } from '#shell/common/styles.ts';

interface AmountTextProps {
  /** In fen. */
  price?: number | null;
  color?: string;
}

export const AmountText = ({ price, color = '#707D90' }: AmountTextProps) => (
  <Text style={[styles.number, { fontSize: 16, lineHeight: 22, color }]}>{formatMoney(price)}</Text>
);
