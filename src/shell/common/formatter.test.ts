import { expect, test } from 'vitest';
import { Formatter } from './formatter';

/** The name of a formatter, its arguments, and the expected text. */
type Call = {
  [Name in keyof typeof Formatter]: [Name, Parameters<(typeof Formatter)[Name]>, string];
}[keyof typeof Formatter];

test.each<Call>([
  ['formatNumberWithUnit', [12345.678, 1, '元'], '12345.7元'],
  ['formatNumberWithUnit', ['3', '', '件'], '3件'],
  ['formatNumberWithUnit', [null, 2, '元'], '-'],
  ['formatNumberWithUnit', ['', 0, ''], '-'],
  ['formatNumber', [0 / 0, 1], '-'],
  // `formatCurrency` ignores its third argument.
  ['formatCurrency', [1.005, 2, 1, ''], '1.01'],
  ['formatCurrency', [-1.005, 2, 2, '元'], '-1.01元'],
  ['formatCurrency', [-0.001, 2, 2, ''], '0.00'],
  ['formatCurrency', [1200.5], '1,200.50'],
  ['formatCurrency', [20000, 0, 1, '元'], '20,000元'],
  // Only amounts above 10,000 are written in units of ten thousand.
  ['newFormatCurrency', [10000, 1, 1, ''], '10,000.0'],
  ['newFormatCurrency', ['12500', 1, 1, ''], '1.3'],
  ['formatPercent', [0.145, 0], '15%'],
  ['formatPercent', [0.25, 1, ''], '25.0'],
  ['formatPercent', [0.25, 1, false], '25.0'],
  ['formatPercent', [undefined], '-'],
  ['toThousands', [1234567.891], '1,234,567.891'],
  ['toThousands', [-123456], '-123,456'],
  ['toThousands', [0.1 + 0.2], '0.3'],
  ['formatNumberNew', [12000], '12,000'],
  ['formatDateTime', ['2024-02-29T16:05:09', 'YYYY/MM/DD dddd'], '2024/02/29 星期四'],
  ['formatDateTime', [new Date(2024, 0, 2, 3, 4, 5).getTime()], '2024-01-02 03:04:05'],
  ['formatDateTime', ['', 'HH:mm'], ''],
  ['formatDateTime', ['soon', 'HH:mm'], ''],
  ['formatPhone', ['13800138000'], '138 0013 8000'],
  ['formatPhone', ['0571-8800'], '0571-8800'],
  ['formatBankNumber', ['6222021234567890123'], '6222 0212 3456 7890 123'],
  ['formatBankNumber', ['62220212'], '6222 0212'],
])('%s(%j)', (name, args, result) => {
  expect((Formatter[name] as (...args: unknown[]) => string)(...args)).toBe(result);
});
