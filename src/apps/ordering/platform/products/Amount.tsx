import { Text } from '#components/text/Text.tsx';
import { formatMoney } from '#shell/common/money.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import type { PriceRange } from './choice';

interface AmountProps {
  fen?: number | PriceRange;
  size?: number;
  color?: string;
}

/** A range from an amount to itself shows the amount once. */
const rangeText = ([lowest, highest]: PriceRange) =>
  lowest === highest ? formatMoney(lowest) : `${formatMoney(lowest)} - ${formatMoney(highest)}`;

/** An amount, or a range of amounts: "¥10.00 - ¥20.00". */
export function Amount({ fen, size = Theme.FONT_SIZE_LG, color = Theme.PRICE_COLOR }: AmountProps) {
  return (
    <Text style={[styles.number, { fontSize: size, color }]}>
      {Array.isArray(fen) ? rangeText(fen) : formatMoney(fen)}
    </Text>
  );
}
