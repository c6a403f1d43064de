import { asReceived, type Id, isSameId, required, rows, text, withDefault } from '#store/answer.ts';

/** Amounts are in yuan, as the back-end sends them or as they were typed. */
type Goal = number | string | null;
export type GoalName = 'sale_goal' | 'newcustomer_goal' | 'profit_goal';
export type Goals = { [Name in GoalName]?: Goal };

export type SplitMode = 'average' | 'last_month' | 'custom';

export interface GuideTarget extends Goals {
  guide_id: Id;
  guide_name: string;
}

/** The month targets of a shop, and their split over the guides. */
export interface MonthTarget extends Goals {
  /** Present once a split has been saved. */
  id?: Id;
  status: 'cannot_assigned' | 'not_assigned' | 'assigned';
  mode?: SplitMode;
  /** 0: the profit target is an amount. Otherwise it is a rate. */
  profit_flag?: number | string | null;
  guide_targets?: GuideTarget[];
  last_month_guide_statistics?: {
    guider_id: Id;
    amount?: number | string;
    new_customer?: number | string;
    profit?: number | string;
  }[];
}

/** Read as it comes, for it is sent back whole. */
export const monthTarget = asReceived<MonthTarget>({
  status: required(text),
  guide_targets: withDefault(rows(asReceived<GuideTarget>()), undefined),
  last_month_guide_statistics: rows(asReceived()),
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
 * A guide's part of a goal, rounded up so that nothing is left over. A rate isn't divided, and a
 * missing goal stays missing.
 */
const part = (target: MonthTarget, name: GoalName, take: (goal: number) => number) =>
  target[name] == null || (name === 'profit_goal' && isProfitRate(target))
    ? target[name]
    : Math.ceil(take(numberOf(target[name])));

/** Splits by last month's results of the present guides. */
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

/** Splits the targets in another mode. The custom mode starts with the present values. */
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

/** The stored split, or an even one where there is none. */
export function firstSplit(target: MonthTarget): Split {
  const { status, mode, guide_targets } = target;
  return status === 'not_assigned' ? splitBy('average', target, target) : { mode, guide_targets };
}
