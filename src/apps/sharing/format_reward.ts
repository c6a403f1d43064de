import { formatMoney, shortDecimals } from '#shell/common/money.ts';

/** A reward of so many fen: "5.0", "19.99". */
export const rewardYuan = (fen?: number | string | null): string =>
  formatMoney(fen, { sign: '', digits: shortDecimals(Number(fen) / 100), commas: false });
