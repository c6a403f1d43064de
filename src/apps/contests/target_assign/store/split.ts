import { asReceived, type Id, isSameId, required, rows, text, withDefault } from '#store/answer.ts';

/** Amounts are in yuan. A typed goal is a text. */
type Goal = number | string | null;
export type GoalName = 'sale_goal' | 'newcustomer_goal' | 'profit_goal';
export type Goals = { [Name in GoalName]?: Goal };

export type SplitMode = 'average' | 'last_month' | 'custom';

export interface GuideTarget extends Goals {
  guide_id: Id;
  guide_name: string;
}

/** The month's goals of a shop, and their split over the guides. */
export interface MonthTarget extends Goals {
  /** Present once a split has been saved. */
  id?: Id;
  status: 'cannot_assigned' | 'not_assigned' | 'assigned';
  mode?: SplitMode;
  /** 0 or '': the profit goal is an amount. Otherwise it is a rate. */
  profit_flag?: number | string | null;
  guide_targets?: GuideTarget[];
  last_month_guide_statistics?: {
    guider_id: Id;
    amount?: number | string;
    new_customer?: number | string;
    profit?: number | string;
  }[];
}

/** Kept as received, because saving sends the record back. */
export const monthTargetAnswer = asReceived<MonthTarget>({
  status: required(text),
  guide_targets: withDefault(rows(asReceived<GuideTarget>()), undefined),
  last_month_guide_statistics: rows(asReceived()),
});

export type Split = Pick<MonthTarget, 'mode' | 'guide_targets'>;

/** The field of last month's results for each goal. */
const resultFields = {
  sale_goal: 'amount',
  newcustomer_goal: 'new_customer',
  profit_goal: 'profit',
} as const;
export const goalNames = Object.keys(resultFields) as GoalName[];

const toNumber = (value?: Goal) => Number(value ?? 0) || 0;
const sum = (values: (Goal | undefined)[]) =>
  values.reduce<number>((total, value) => total + toNumber(value), 0);

export const isProfitRate = ({ profit_flag }: MonthTarget) =>
  profit_flag == null || Number(profit_flag) !== 0;

/** Whether a goal is a rate, which is neither divided nor added up. */
export const isRate = (target: MonthTarget, name: GoalName) =>
  name === 'profit_goal' && isProfitRate(target);

/** The sum of one goal over all guides, or null if none of them has it. */
export const totalOf = (guides: Goals[], name: GoalName) =>
  guides.some((guide) => guide[name] != null) ? sum(guides.map((guide) => guide[name])) : null;

/** The stored split, or an even one if the target is not split yet. */
export function initialSplit(target: MonthTarget): Split {
  const { status, mode, guide_targets } = target;
  return status === 'not_assigned'
    ? splitBy('average', target, { guide_targets })
    : { mode, guide_targets };
}

/** Splits the targets in another mode. The custom mode starts with the current goals of the guides. */
export function splitBy(mode: SplitMode, target: MonthTarget, current: Split): Split {
  const guides = current.guide_targets ?? [];
  if (mode === 'custom') return { mode, guide_targets: guides };
  const goalOf = mode === 'last_month' ? goalByLastMonth : evenGoal;
  return {
    mode,
    guide_targets: guides.map((guide) => ({
      ...guide,
      ...Object.fromEntries(goalNames.map((name) => [name, goalOf(name, guide, guides, target)])),
    })),
  };
}

type GoalOfGuide = (
  name: GoalName,
  guide: GuideTarget,
  guides: GuideTarget[],
  target: MonthTarget,
) => Goal | undefined;

const evenGoal: GoalOfGuide = (name, _guide, guides, target) =>
  divideGoal(name, target, (goal) => goal / guides.length);

/** Divides a goal in proportion to last month's results. Guides who have left the shop don't count. */
const goalByLastMonth: GoalOfGuide = (name, guide, guides, target) => {
  const results = (target.last_month_guide_statistics ?? []).filter(({ guider_id }) =>
    guides.some(({ guide_id }) => isSameId(guide_id, guider_id)),
  );
  const field = resultFields[name];
  const total = sum(results.map((result) => result[field]));
  // If a guide has two results, the later one counts, though `total` includes both.
  const ownResult = results.findLast(({ guider_id }) => isSameId(guider_id, guide.guide_id));
  if (!ownResult || total <= 0) return 0;
  return divideGoal(name, target, (goal) => (toNumber(ownResult[field]) / total) * goal);
};

/** Rounds up, so that nothing of the shop's goal is left over. A rate is not divided, but the same for all guides. */
function divideGoal(name: GoalName, target: MonthTarget, divide: (goal: number) => number) {
  const goal = target[name];
  return goal == null || isRate(target, name) ? goal : Math.ceil(divide(toNumber(goal)));
}
