import { formatExactYuan } from '#shell/common/money.ts';
import type { GuidePrize } from './journey_records';

const NONE_IN_OTHER_ROUNDS = '其他旅程无提成';

/** Tells what the guide gets when a member reaches a station, in lines of text. */
export function guidePrizeLines(prize?: GuidePrize | null): string[] {
  const { round: rounds, amount = 0, amounts } = prize ?? {};
  if (!rounds && !amount) return ['无提成'];
  // It isn't known in which rounds the amount is paid.
  if (rounds === undefined) return [];
  // Null counts as an empty list of rounds.
  if (rounds === null) return [NONE_IN_OTHER_ROUNDS];
  if (rounds === 0) return [`所有旅程奖金${formatExactYuan(amount)}元`];
  const lineFor = (number: number, yuan: number) =>
    `第${number}次旅程奖金${formatExactYuan(yuan)}元`;
  if (typeof rounds === 'number') return [lineFor(rounds, amount), NONE_IN_OTHER_ROUNDS];
  const lines = rounds.map((number, index) =>
    lineFor(number, amounts?.[`amount${index + 1}`] || amount),
  );
  return [...lines, NONE_IN_OTHER_ROUNDS];
}
