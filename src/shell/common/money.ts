import { Formatter } from './formatter';
import { Utils } from './utils';

/** Money is kept and sent in whole fen, and read in yuan. Back-ends send it as numbers and as texts. */
type Amount = number | string | null | undefined;

/** Whole fen of an amount in yuan, such as one just typed; nothing is 0. */
export const yuanToFen = (yuan: Amount): number => Utils.toFixed(Number(yuan ?? 0) * 100, 0);

/** 123450 fen as "1,234.50". A missing amount reads "-". */
export const formatFen = (fen: Amount, digits = 2): string =>
  Formatter.formatCurrency(fen == null ? fen : Number(fen) / 100, digits).replace(
    /\B(?<!\.\d*)(?=(\d{3})+(?!\d))/g,
    ',',
  );

/** 123450 fen as "¥1,234.50", the one way in which an amount of money is written. */
export const formatMoney = (fen: Amount): string => formatFen(fen).replace(/^(-?)(?=\d)/, '$1¥');

/** 123450 fen as "1234.5": as it is said, or typed into a field. */
export const formatFenPlain = (fen: Amount): string => String(Number(fen) / 100);
