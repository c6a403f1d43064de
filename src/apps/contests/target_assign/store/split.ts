import { asIs, type Id, isSameId, needed, or, rows, text } from '#store/answer.ts';

/** Amounts are in yuan, as the back-end sends them or as they were typed. */
type Goal = number | string | null;
export type GoalName = 'sale_goal' | 'newcustomer_goal' | 'profit_goal';
export type Goals = { [Name in GoalName]?: Goal };

export type SplitMode = 'average' | 'last_month' | 'custom';

export interface GuideTarget extends Goals {
  guide_id: Id;
  guide_name: string;
}

/** The targets of a shop in a month, and what its guides have of them. */
export interface MonthTarget extends Goals {
  /** Once they have been split. */
  id?: Id;
  status: 'cannot_assigned' | 'not_assigned' | 'assigned';
  mode?: SplitMode;
  /** 0 where the profit's target is an amount; otherwise it is a rate. */
  profit_flag?: number | string | null;
  guide_targets?: GuideTarget[];
  last_month_guide_statistics?: {
    guider_id: Id;
    amount?: number | string;
    new_customer?: number | string;
    profit?: number | string;
  }[];
}

/** It is sent back whole. */
export const monthTarget = asIs<MonthTarget>({
  status: needed(text),
  guide_targets: or(rows(asIs<GuideTarget>()), undefined),
  last_month_guide_statistics: rows(asIs()),
});

export type Split = Pick<MonthTarget, 'mode' | 'guide_targets'>;

const reachedAs = {
  sale_goal: 'amount',
  newcustomer_goal: 'new_customer',
  profit_goal: 'profit',
} as const;
export const goalNames = Object.keys(reachedAs) as GoalName[];

const numberOf = (value?: Goal) => Number(value ?? 0) || 0;
const sum = (values: (Goal | undefined)[]) =>
  values.reduce<number>((total, value) => total + numberOf(value), 0);

export const isProfitRate = ({ profit_flag }: MonthTarget) =>
  profit_flag == null || Number(profit_flag) !== 0;

export const totalOf = (rows: Goals[], name: GoalName) =>
  rows.some((row) => row[name] != null) ? sum(rows.map((row) => row[name])) : null;

/**
 * Rounds up, so that nothing of the shop's target is left over. A rate holds for everybody, and so does a target that
 * nobody knows: it isn't 0.
 */
const part = (target: MonthTarget, name: GoalName, take: (goal: number) => number) =>
  target[name] == null || (name === 'profit_goal' && isProfitRate(target))
    ? target[name]
    : Math.ceil(take(numberOf(target[name])));

/** By what the guides who are still there reached last month. */
function byLastMonth(target: MonthTarget, rows: GuideTarget[]) {
  const reached = (target.last_month_guide_statistics ?? []).filter(({ guider_id }) =>
    rows.some(({ guide_id }) => isSameId(guide_id, guider_id)),
  );
  return ({ guide_id }: GuideTarget, name: GoalName) => {
    const figure = reachedAs[name];
    const own = reached.findLast(({ guider_id }) => isSameId(guider_id, guide_id));
    const total = sum(reached.map((one) => one[figure]));
    if (!own || total <= 0) return 0;
    return part(target, name, (goal) => (numberOf(own[figure]) / total) * goal);
  };
}

/** Splits the targets in another way; one's own begins with what is there. */
export function splitBy(mode: SplitMode, target: MonthTarget, present: Split): Split {
  const rows = present.guide_targets ?? [];
  if (mode === 'custom') return { mode, guide_targets: rows };
  const goalOf =
    mode === 'last_month'
      ? byLastMonth(target, rows)
      : (_: GuideTarget, name: GoalName) => part(target, name, (goal) => goal / rows.length);
  return {
    mode,
    guide_targets: rows.map((row) => ({
      ...row,
      ...Object.fromEntries(goalNames.map((name) => [name, goalOf(row, name)])),
    })),
  };
}

/** What is there to begin with: the stored split, or an even one. */
export function firstSplit(target: MonthTarget): Split {
  const { status, mode, guide_targets } = target;
  return status === 'not_assigned' ? splitBy('average', target, target) : { mode, guide_targets };
}
