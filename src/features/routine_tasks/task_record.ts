import {
  type Answer,
  always,
  figure,
  flag,
  type Id,
  id,
  needed,
  or,
  record,
  text,
} from '#store/answer.ts';

// A shop's routine task as the back-end sends it: its items go back whole, and so stay as they came. Rates are
// fractions of one.

export type TaskState = 'executing' | 'finished' | 'auto_completed' | 'not_execute';
export type TaskItemState = 'init' | 'finished' | 'skipped' | 'expired';

interface TaskShop {
  id: number;
  code: string;
  name: string;
}

/** Given when an item was finished or skipped. */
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
  /** The viewer stands in for the shop keeper. */
  replaced?: boolean;
}

/** How a figure is written: yuan, a fraction of one, people, or a count. */
export type FigureFormat = 'amount' | 'rate' | 'person' | 'number';

export interface TargetFigure {
  code: string;
  name: string;
  target: number;
  current: number;
  rate_of_process: number;
  format: FigureFormat;
  /** The part of the target that guides have already. */
  guide_targets_total?: number;
  guide_datas?: {
    guide_name: string;
    target: number;
    current: number;
    rate_of_process: number;
  }[];
}

/** `variance` compares with the month before. */
export interface CircleFigure {
  count: number;
  variance: number;
}

/** What an item asks for, by its `type`. */
interface ItemTypes {
  custom: object;
  attendance: { attendance: TaskStaff[] };
  target_statistics: { targets: { profit_flag: 0 | 1; items: TargetFigure[] }[] };
  realtime_statistics: {
    targets: { name: string; items: { name: string; value: number; format: FigureFormat }[] }[];
  };
  daily_report: { detail: { report: string; custom: string; suffix: string } };
  replenish: object;
  appraise_reply: object;
  memorandum: object;
  circle_report: {
    detail: {
      DUV: { the_date: string; dau: number | string }[];
      message: number;
    } & Record<'new_user' | 'publish' | 'DAU' | 'rank' | 'DAC' | 'DAL', CircleFigure>;
  };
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

export interface TaskRecord {
  id: number;
  name: string;
  state: TaskState;
  shop: TaskShop;
  steps: TaskStep[];
  item_finished: number;
  item_skipped: number;
  item_init: number;
  item_finished_percent: number;
  shop_manager?: { name: string; phone?: string } | null;
}

/** A task in a shop's list. */
export const taskEntry = record({
  id: needed(id),
  name: text,
  state: text,
  item_done: figure,
  item_total: figure,
});
export type TaskEntry = Answer<typeof taskEntry>;

const runShop = record({ id, code: or(text, null), name: text });
/** An earlier run of a task. */
export const taskRun = record({
  id: needed(id),
  name: text,
  shop: always(runShop),
  finished_at: text,
  /** Spelt so by the back-end: somebody stood in for the person in charge. */
  finished_by: record({ replacted: flag }),
  responsible_person: record({ name: text }),
  item_done: figure,
  item_total: figure,
});
export type TaskRun = Answer<typeof taskRun>;

/** Every item is settled. */
export const isSettled = ({ item_done, item_total }: Pick<TaskEntry, 'item_done' | 'item_total'>) =>
  item_total !== undefined && item_done === item_total;

/** Back-ends leave out lists that are empty. */
export const withItems = (task: TaskRecord): TaskRecord => ({
  ...task,
  steps: (task.steps ?? [])
    .filter(Boolean)
    .map((step) => ({ ...step, items: (step.items ?? []).filter(Boolean) })),
});

export const itemsOf = ({ steps }: Pick<TaskRecord, 'steps'>): TaskItem[] =>
  steps.flatMap(({ items }) => items);

export const hasRemark = ({ remark }: { remark?: Partial<TaskRemark> | null }) =>
  !!remark?.text || !!remark?.images?.length;

/** Guides stand in for the shop keeper. */
export type TaskRole = 'shopkeeper' | 'guide';
