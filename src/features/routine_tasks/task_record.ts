import {
  type Answer,
  asReceived,
  blankIfMissing,
  figure,
  flag,
  type Id,
  id,
  isSameId,
  optionalText,
  record,
  required,
  rows,
  text,
  withDefault,
} from '#store/answer.ts';

// Routine tasks of a shop. A task has steps, and a step has items. Items are sent back whole, so they stay as they
// came. The screen of each kind of item reads the item's own fields with `readValue`. Rates are fractions of one.

type TaskItemState = 'init' | 'finished' | 'skipped' | 'expired';

/** The note that staff write when they finish or skip an item. */
export interface TaskRemark {
  text: string;
  /** Content ids. */
  images: string[];
}

export interface TaskStaff {
  id: Id;
  name: string;
  /** A content id or a full address. */
  avatar?: string;
}

interface CommonItem {
  id: number;
  name: string;
  description?: string;
  state: TaskItemState;
  /** Who finished or skipped the item, and when. */
  operator?: { name: string; at: string } | null;
  remark?: TaskRemark | null;
  attendance?: TaskStaff[];
  /** Whether the user stands in for the shop keeper. */
  replaced?: boolean;
}

const targetFigure = record({
  code: text,
  name: text,
  target: figure,
  current: figure,
  rate_of_process: figure,
  /** The format of the figures: "amount" in yuan, "rate", "person" or "number". */
  format: text,
  /** The part of the target that is already split among the guides. */
  guide_targets_total: figure,
  guide_datas: rows(
    record({ guide_name: text, target: figure, current: figure, rate_of_process: figure }),
  ),
});
export type TargetFigure = Answer<typeof targetFigure>;
export const targetStatistics = rows(record({ profit_flag: figure, items: rows(targetFigure) }));

export const realtimeStatistics = rows(
  record({ name: text, items: rows(record({ name: text, value: figure, format: text })) }),
);

/** The staff write the `custom` text, which stands between the other two. */
export const dailyReport = blankIfMissing(record({ report: text, custom: text, suffix: text }));

/** `variance` is the change since the previous month. */
const circleFigure = record({ count: withDefault(figure, 0), variance: withDefault(figure, 0) });
export type CircleFigure = Answer<typeof circleFigure>;
const monthFigure = blankIfMissing(circleFigure);
/** The report about the shop's circle, in which the shop and its customers post. */
export const circleReport = blankIfMissing(
  record({
    /** One row for each day with its visits, for a chart. */
    DUV: rows(record({ the_date: text, dau: withDefault(figure, 0) })),
    /** Number of yesterday's comments. */
    message: withDefault(figure, 0),
    new_user: monthFigure,
    publish: monthFigure,
    /** The month's average of visits per day. */
    DAU: monthFigure,
    rank: monthFigure,
    /** The month's average of comments per day. */
    DAC: monthFigure,
    /** The month's average of likes per day. */
    DAL: monthFigure,
  }),
);

/** The kinds of items, with their own fields. */
interface ItemTypes {
  custom: object;
  attendance: object;
  target_statistics: { targets?: unknown };
  realtime_statistics: { targets?: unknown };
  daily_report: { detail?: { custom?: string | null } | null };
  replenish: object;
  appraise_reply: object;
  memorandum: object;
  circle_report: { detail?: unknown };
}

export type TaskItemType = keyof ItemTypes;
export type TaskItem<Type extends TaskItemType = TaskItemType> = {
  [T in Type]: CommonItem & { type: T } & ItemTypes[T];
}[Type];

export interface TaskStep {
  id: number;
  name: string;
  items: TaskItem[];
}

const taskItem = asReceived<TaskItem>({
  // An item without the list must not get an empty one, because items are sent back whole.
  attendance: withDefault(rows(asReceived<TaskStaff>()), undefined),
});
const taskSteps = rows(asReceived<TaskStep>({ items: rows(taskItem) }));

const taskFields = {
  id: required(id),
  name: text,
  /** "executing", "finished", "auto_completed" or "not_execute". */
  state: text,
  shop: blankIfMissing(record({ id, code: optionalText })),
};
export const taskRecord = record({ ...taskFields, steps: required(taskSteps) });
export type TaskRecord = Answer<typeof taskRecord>;
/** A task that is only shown. Its steps may be missing. */
export const readOnlyTask = record({ ...taskFields, steps: taskSteps });

/** A task in the list of a shop. */
export const taskEntry = record({
  id: required(id),
  name: text,
  state: text,
  item_done: figure,
  item_total: figure,
});
export type TaskEntry = Answer<typeof taskEntry>;

/** An earlier run of a task. */
export const taskRun = record({
  id: required(id),
  name: text,
  shop: blankIfMissing(record({ id, code: withDefault(text, null), name: text })),
  finished_at: text,
  /** `replacted` (spelt so by the back-end) is true if a substitute finished the task. */
  finished_by: record({ replacted: flag }),
  /** Who was in charge of this run: the substitute, if there was one. */
  responsible_person: record({ name: text }),
  item_done: figure,
  item_total: figure,
});
export type TaskRun = Answer<typeof taskRun>;

/** Whether every item is finished or skipped. */
export const isSettled = ({ item_done, item_total }: Pick<TaskEntry, 'item_done' | 'item_total'>) =>
  item_total !== undefined && item_done === item_total;

/** A task that isn't loaded has no items. */
export const itemsOf = ({ steps = [] }: Partial<Pick<TaskRecord, 'steps'>>): TaskItem[] =>
  steps.flatMap(({ items }) => items);

/** Replaces one item of a task. */
export const withItem = (task: TaskRecord, changed: TaskItem): TaskRecord => ({
  ...task,
  steps: task.steps.map((step) => ({
    ...step,
    items: step.items.map((item) => (isSameId(item.id, changed.id) ? changed : item)),
  })),
});

export const hasRemark = ({ remark }: { remark?: Partial<TaskRemark> | null }) =>
  !!remark?.text || !!remark?.images?.length;

/** Who carries out a task: the shop keeper, or a guide who stands in. */
export type TaskRole = 'shopkeeper' | 'guide';
