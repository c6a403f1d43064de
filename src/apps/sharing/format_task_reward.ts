import { formatMoney, shortDecimals } from '#shell/common/money.ts';

/** Writes a reward in yuan: 500 fen as "5.0", 1999 fen as "19.99". */
export const formatTaskReward = (fen?: number | string | null): string =>
  formatMoney(fen, { sign: '', digits: shortDecimals(Number(fen) / 100), commas: false });
