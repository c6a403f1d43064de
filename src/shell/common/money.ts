import { Formatter } from './formatter';
import { Utils } from './utils';

/** An amount in fen or yuan, as back-ends send it. */
export type Amount = number | string | null | undefined;

/** Converts yuan to whole fen. A missing amount is 0. */
export const yuanToFen = (yuan: Amount): number => Utils.toFixed(Number(yuan ?? 0) * 100, 0);

/** Converts fen to yuan. A missing amount stays missing. */
const toYuan = (fen: Amount) => fen && Number(fen) / 100;

/** Formats fen: 123450 as "1,234.50". A missing amount becomes "-". */
export const formatFen = (fen: Amount, digits?: number): string =>
  Formatter.formatCurrency(toYuan(fen), digits);

/** Options for amounts that aren't written as "¥1,234.50". */
export interface MoneyForm {
  /** Some screens write the wide sign "￥". */
  sign?: '¥' | '￥' | '';
  digits?: number;
  /** Whether to write commas between the thousands. */
  commas?: boolean;
}

/** Formats fen: 123450 as "¥1,234.50". */
export const formatMoney = (fen: Amount, form?: MoneyForm): string => formatYuan(toYuan(fen), form);

/** Formats yuan: 1234.5 as "¥1,234.50". For back-ends that send yuan. */
export const formatYuan = (
  yuan: Amount,
  { sign = '¥', digits = 2, commas = true }: MoneyForm = {},
): string => {
  const figure = commas
    ? Formatter.formatCurrency(yuan, digits)
    : Formatter.formatNumber(yuan, digits);
  return withSign(figure, sign);
};

/** Formats fen for credit, bills and orders: 123450 as "1234.50", or with a sign as "￥1234.50". */
export const formatPlainMoney = (fen: Amount, sign: MoneyForm['sign'] = ''): string =>
  formatMoney(fen, { sign, commas: false });

/** Writes the currency sign before the digits: "-¥5.00". The "-" of a missing amount gets none. */
const withSign = (figure: string, sign: string) => figure.replace(/^(-?)(?=\d)/, `$1${sign}`);

/** Number of decimals for a short amount: 1 for 12.30 yuan, 2 for 12.34 yuan. */
export const shortDecimals = (yuan: Amount): number => (yuanToFen(yuan) % 10 ? 2 : 1);

/** Formats yuan with all decimals, but without trailing zeros: "12.50" as "12.5", or with a sign as "￥12.5". */
export const formatExactYuan = (yuan: Amount, sign: MoneyForm['sign'] = ''): string =>
  withSign(Formatter.formatPlain(yuan), sign);

/** Formats a reward for a sentence, before "元": 10 yuan as "10", 12.5 as "12.50". */
export const formatReward = (yuan: Amount): string =>
  Formatter.formatCurrency(yuan, Number(yuan) % 1 ? 2 : 0);

/** Formats fen without separators or trailing zeros, for inputs and sentences: 123450 as "1234.5". */
export const fenToYuanText = (fen: Amount): string => String(Number(fen) / 100);
