import { formatExactYuan } from '#shell/common/money.ts';
import type { GuidePrize } from './journey_records';

const OTHERS = '其他旅程无提成';

/** The lines about a guide's reward when a member reaches a station. */
export function guidePrizeLines(prize?: GuidePrize | null): string[] {
  const { round, amount = 0, amounts } = prize ?? {};
  if (!round && !amount) return ['无提成'];
  if (typeof round === 'number') {
    return round > 0
      ? [`第${round}次旅程奖金${formatExactYuan(amount)}元`, OTHERS]
      : [`所有旅程奖金${formatExactYuan(amount)}元`];
  }
  if (round !== null && !Array.isArray(round)) return [];
  const lines = (round ?? []).map(
    (one, index) =>
      `第${one}次旅程奖金${formatExactYuan(amounts?.[`amount${index + 1}`] || amount)}元`,
  );
  return [...lines, OTHERS];
}
