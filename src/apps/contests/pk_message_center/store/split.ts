import { Utils } from '#shell/common/utils.ts';
import type { SplitCrowd, TargetSplit } from './contests';

/** The target of a shop or guide, as the user edits it. */
export interface SplitRow {
  /** A text if it was typed. */
  target: number | string | null;
  /** Whether the shop or guide takes part in the split. */
  isIncluded: boolean;
}

const hasTarget = ({ target_num }: SplitCrowd) => !!Number(target_num);

export const savedRows = ({ crowds }: TargetSplit): SplitRow[] =>
  crowds.map((crowd) => ({ target: crowd.target_num ?? null, isIncluded: hasTarget(crowd) }));

export function sumOf(targets: (number | string | null | undefined)[]) {
  const sum = targets.reduce<number>((total, target) => total + (Number(target) || 0), 0);
  return Utils.toFixed(sum, 2);
}

export const sumOfRows = (rows: SplitRow[]) => sumOf(rows.map(({ target }) => target));

/** An even split, rounded up so that the sum isn't below the target. */
export function evenRows({ crowds, target_num }: TargetSplit): SplitRow[] {
  const target = Math.ceil(Number(target_num) / crowds.length);
  return crowds.map(() => ({ target, isIncluded: true }));
}

/** Returns the reason why a split can't be saved. */
export function checkSplit({ target_num }: TargetSplit, rows: SplitRow[]): string | undefined {
  const sum = sumOfRows(rows);
  if (sum > 3 * Number(target_num)) return '您所分配的目标总值不能高于指定目标值的3倍';
  if (sum < Number(target_num)) return '您所分配的目标总值不能低于指定目标值';
  return undefined;
}

/** The shops or guides with their new targets, as the back-end takes them. */
export const crowdsToSave = ({ crowds }: TargetSplit, rows: SplitRow[], isForGuides: boolean) =>
  crowds.map((crowd, index) => {
    const changed = { ...crowd, target_num: rows[index]!.target };
    // The status tells whether the guide had a target before.
    return isForGuides ? { ...changed, status: hasTarget(crowd) } : changed;
  });
