import { Formatter } from './formatter';
import { Utils } from './utils';

/** Money is kept and sent in whole fen, and read in yuan. Back-ends send it as numbers and as texts. */
type Amount = number | string | null | undefined;

/** Whole fen of an amount in yuan, such as one just typed; nothing is 0. */
export const yuanToFen = (yuan: Amount): number => Utils.toFixed(Number(yuan ?? 0) * 100, 0);

const toYuan = (fen: Amount) => fen && Number(fen) / 100;

/** 123450 fen as "1,234.50". A missing amount reads "-". */
export const formatFen = (fen: Amount, digits?: number): string =>
  Formatter.formatCurrency(toYuan(fen), digits);

/** What a screen writes in another way than "¥1,234.50", because its users know their figures so. */
export interface MoneyForm {
  sign?: '¥' | '￥' | '';
  digits?: number;
  /** Between the thousands. */
  commas?: boolean;
}

/** 123450 fen as "¥1,234.50". */
export const formatMoney = (fen: Amount, form?: MoneyForm): string => formatYuan(toYuan(fen), form);

/** 1234.5 yuan as "¥1,234.50", where a back-end tells an amount in yuan. */
export const formatYuan = (
  yuan: Amount,
  { sign = '¥', digits = 2, commas = true }: MoneyForm = {},
): string => {
  const figure = commas
    ? Formatter.formatCurrency(yuan, digits)
    : Formatter.formatNumber(yuan, digits);
  return withSign(figure, sign);
};

/** 123450 fen as "1234.50", with a sign as "￥1234.50": as credit, bills and orders of goods are written. */
export const formatLedger = (fen: Amount, sign: MoneyForm['sign'] = ''): string =>
  formatMoney(fen, { sign, commas: false });

const withSign = (figure: string, sign: string) => figure.replace(/^(-?)(?=\d)/, `$1${sign}`);

/** One decimal, but two where somebody would lose his cents: `{ digits: fewDigits(yuan) }`. */
export const fewDigits = (yuan: Amount): number => (yuanToFen(yuan) % 10 ? 2 : 1);

/** 12.5 yuan as "12.5", with a sign as "￥12.5": as the back-end tells it. */
export const formatGiven = (yuan: Amount, sign: MoneyForm['sign'] = ''): string =>
  withSign(Formatter.formatPlain(yuan), sign);

/** 10 yuan as "10", 12.5 as "12.50": a promised sum in a sentence, before "元". */
export const formatReward = (yuan: Amount): string =>
  Formatter.formatCurrency(yuan, Number(yuan) % 1 ? 2 : 0);

/** 123450 fen as "1234.5": as it is said, or typed into a field. */
export const formatFenPlain = (fen: Amount): string => String(Number(fen) / 100);
