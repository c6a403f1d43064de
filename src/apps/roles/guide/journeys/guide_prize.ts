import { formatExactYuan } from '#shell/common/money.ts';
import type { GuidePrize } from './journey_records';

const OTHER_ROUNDS = '其他旅程无提成';

/** Tells what the guide gets when a member reaches a station, in lines of text. */
export function guidePrizeLines(prize?: GuidePrize | null): string[] {
  const { round, amount = 0, amounts } = prize ?? {};
  if (!round && !amount) return ['无提成'];
  if (typeof round === 'number') {
    return round > 0
      ? [`第${round}次旅程奖金${formatExactYuan(amount)}元`, OTHER_ROUNDS]
      : [`所有旅程奖金${formatExactYuan(amount)}元`];
  }
  if (round === undefined) return [];
  const lines = (round ?? []).map(
    (number, index) =>
      `第${number}次旅程奖金${formatExactYuan(amounts?.[`amount${index + 1}`] || amount)}元`,
  );
  return [...lines, OTHER_ROUNDS];
}
