import { Utils } from '#shell/common/utils.ts';
import type { SplitCrowd, TargetSplit } from './contests';

/** The part of a shop or guide in the split. */
export interface SplitRow {
  /** The digits as typed, or a number as loaded; null for somebody who is left out. */
  target: number | string | null;
  /** Whether the shop or guide takes part. */
  isIn: boolean;
}

const hasTarget = ({ target_num }: SplitCrowd) => !!Number(target_num);

export const rowsOf = ({ crowds }: TargetSplit): SplitRow[] =>
  crowds.map((crowd) => ({ target: crowd.target_num ?? null, isIn: hasTarget(crowd) }));

export const sumOf = (rows: Pick<SplitRow, 'target'>[]) =>
  Utils.toFixed(
    rows.reduce((sum, { target }) => sum + (Number(target) || 0), 0),
    2,
  );

/** An even split, rounded up so that the sum isn't below the target. */
export const evenRows = ({ crowds, target_num }: TargetSplit): SplitRow[] =>
  crowds.map(() => ({ target: Math.ceil(Number(target_num) / crowds.length), isIn: true }));

/** The reason why a split can't be saved. */
export function faultOf({ target_num }: TargetSplit, rows: SplitRow[]): string | undefined {
  const sum = sumOf(rows);
  if (sum > 3 * Number(target_num)) return '您所分配的目标总值不能高于指定目标值的3倍';
  return sum < Number(target_num) ? '您所分配的目标总值不能低于指定目标值' : undefined;
}

/** The shops or guides with their new targets, in the form that the back-end takes. */
export const splitCrowds = ({ crowds }: TargetSplit, rows: SplitRow[], ofGuides: boolean) =>
  crowds.map((crowd, index) => ({
    ...crowd,
    target_num: rows[index]!.target,
    ...(ofGuides && { status: hasTarget(crowd) }),
  }));
