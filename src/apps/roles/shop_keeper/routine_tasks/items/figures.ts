import { Formatter } from '#shell/common/formatter.ts';

type Figure = number | string | null | undefined;

const { formatCurrency, formatPercent } = Formatter;

/** Formats a figure. Without a known format it is an amount in yuan. */
export function formatFigure(value: Figure, format: string, rateDigits: number): string {
  switch (format) {
    case 'rate':
      return formatPercent(value, rateDigits);
    case 'person':
      return formatCurrency(value, 0, 0, '人');
    case 'number':
      return formatCurrency(value, 0, 0, '个');
    default:
      return formatCurrency(value, 1, 1, '元');
  }
}
