import { Text } from '#components/text/Text.tsx';
import { formatMoney } from '#shell/common/money.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import type { PriceRange } from './choice';

interface AmountProps {
  /** In fen; a list of the lowest and the highest for a range. */
  fen?: number | PriceRange;
  size?: number;
  color?: string;
}

export function Amount({ fen, size = Theme.FONT_SIZE_LG, color = Theme.PRICE_COLOR }: AmountProps) {
  const ends = new Set([fen].flat());
  return (
    <Text style={[styles.number, { fontSize: size, color }]}>
      {[...ends].map((end) => formatMoney(end)).join(' - ')}
    </Text>
  );
}
