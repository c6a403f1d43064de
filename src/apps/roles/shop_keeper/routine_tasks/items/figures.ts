import { Formatter } from '#shell/common/formatter.ts';

const { formatCurrency, formatPercent } = Formatter;

/** Formats a figure. Without a known format it is an amount in yuan. */
export function formatFigure(value: number | undefined, format: string, rateDigits = 2): string {
  // `formatCurrency` ignores its third argument.
  const withUnit = (unit: string, digits: number) => formatCurrency(value, digits, digits, unit);
  switch (format) {
    case 'rate':
      return formatPercent(value, rateDigits);
    case 'person':
      return withUnit('人', 0);
    case 'number':
      return withUnit('个', 0);
    default:
      return withUnit('元', 1);
  }
}
