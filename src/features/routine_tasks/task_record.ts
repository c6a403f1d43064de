import {
  type Answer,
  asReceived,
  figure,
  flag,
  type Id,
  id,
  optionalText,
  or,
  orBlank,
  record,
  required,
  rows,
  text,
} from '#store/answer.ts';

// A shop's routine task as the back-end sends it. Items are sent back whole, so they are kept as
// they come; each kind of item reads its own fields with `readValue`. Rates are fractions of one.

type TaskItemState = 'init' | 'finished' | 'skipped' | 'expired';

/** The note of an item that was finished or skipped. */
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
  /** Who finished or skipped it. */
  operator?: { name: string; at: string } | null;
  remark?: TaskRemark | null;
  attendance?: TaskStaff[];
  /** The user stands in for the shop keeper. */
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
  /** The part of the target that is already split over the guides. */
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

export const dailyReport = orBlank(record({ report: text, custom: text, suffix: text }));

/** `variance` compares with the month before. */
const circleFigure = record({ count: or(figure, 0), variance: or(figure, 0) });
export type CircleFigure = Answer<typeof circleFigure>;
const compared = orBlank(circleFigure);
export const circleReport = orBlank(
  record({
    /** The visits by day. */
    DUV: rows(record({ the_date: text, dau: or(figure, 0) })),
    message: or(figure, 0),
    new_user: compared,
    publish: compared,
    DAU: compared,
    rank: compared,
    DAC: compared,
    DAL: compared,
  }),
);

/** The fields that items have by their `type`. */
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

const taskItem = asReceived<TaskItem>({ attendance: or(rows(asReceived<TaskStaff>()), undefined) });
/** Back-ends leave out lists that are empty. */
const taskSteps = rows(asReceived<TaskStep>({ items: rows(taskItem) }));

const taskFields = {
  id: required(id),
  name: text,
  /** "executing", "finished", "auto_completed" or "not_execute". */
  state: text,
  shop: orBlank(record({ id, code: optionalText })),
};
export const taskRecord = record({ ...taskFields, steps: required(taskSteps) });
export type TaskRecord = Answer<typeof taskRecord>;
/** A task that is only read. It may lack its steps. */
export const seenTask = record({ ...taskFields, steps: taskSteps });

/** A task in a shop's list. */
export const taskEntry = record({
  id: required(id),
  name: text,
  state: text,
  item_done: figure,
  item_total: figure,
});
export type TaskEntry = Answer<typeof taskEntry>;

const runShop = record({ id, code: or(text, null), name: text });
/** An earlier run of a task. */
export const taskRun = record({
  id: required(id),
  name: text,
  shop: orBlank(runShop),
  finished_at: text,
  /** Misspelt by the back-end. True if somebody stood in for the person in charge. */
  finished_by: record({ replacted: flag }),
  responsible_person: record({ name: text }),
  item_done: figure,
  item_total: figure,
});
export type TaskRun = Answer<typeof taskRun>;

/** Whether every item is settled. */
export const isSettled = ({ item_done, item_total }: Pick<TaskEntry, 'item_done' | 'item_total'>) =>
  item_total !== undefined && item_done === item_total;

export const itemsOf = ({ steps }: Pick<TaskRecord, 'steps'>): TaskItem[] =>
  steps.flatMap(({ items }) => items);

export const hasRemark = ({ remark }: { remark?: Partial<TaskRemark> | null }) =>
  !!remark?.text || !!remark?.images?.length;

/** Guides stand in for the shop keeper. */
export type TaskRole = 'shopkeeper' | 'guide';
