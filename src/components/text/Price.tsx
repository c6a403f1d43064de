import type { StyleProp, TextStyle } from 'react-native';
import { Formatter } from '#shell/common/formatter.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { Text } from './Text';

type Amount = Parameters<typeof Formatter.formatCurrency>[0];

export interface PriceProps {
  /** Amount in yuan, or the lowest and highest amount of a range. Texts that are no number are shown as they are. */
  value?: Amount | readonly [lowest: Amount, highest: Amount];
  color?: string;
  /** Number of decimals. */
  digits?: number;
  /** Draws the currency sign. */
  symbol?: boolean;
  /** Style of the sign and the decimals. */
  style?: StyleProp<TextStyle>;
  /** Style of the digits before the decimal point. */
  integerStyle?: StyleProp<TextStyle>;
}

const amountText = (amount: Amount, digits?: number): string =>
  typeof amount === 'string' && Number.isNaN(Number(amount))
    ? amount
    : Formatter.formatCurrency(amount, digits);

export function Price({ value, digits, color, symbol = true, style, integerStyle }: PriceProps) {
  const amounts = [value].flat().map((amount) => amountText(amount, digits));
  // A range from one amount to the same amount is shown as a single amount.
  const differentAmounts = [...new Set(amounts)];
  return (
    <Text style={[styles.number, small, style, !!color && { color }]}>
      {differentAmounts.map((amount, i) => {
        const [, minus, integer, rest] = /^(-?)([\d,]*)(.*)$/.exec(amount)!;
        return (
          <Text key={i}>
            {i > 0 && ' - '}
            {minus}
            {symbol && !!integer && '¥'}
            <Text style={[large, integerStyle]}>{integer}</Text>
            {rest}
          </Text>
        );
      })}
    </Text>
  );
}

const small = { fontSize: Theme.FONT_SIZE_SM, color: Theme.TEXT_COLOR };
const large = { fontSize: Theme.FONT_SIZE_LG };
