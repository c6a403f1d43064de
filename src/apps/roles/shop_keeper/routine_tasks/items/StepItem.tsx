/*
 * Chooses the component that draws a task item by looking up the item's `type` in a table, and
 * hands it all props unchanged.
 */
import type { ComponentType } from 'react';
import type { TaskItemType } from '#features/routine_tasks/task_record.ts';
import { Attendance } from './Attendance';
import { CircleReport } from './CircleReport';
import { DailyReport } from './DailyReport';
import { ItemCard, type TaskItemProps } from './ItemCard';
import { AppraiseReply, Memorandum, Replenish } from './link_items';
import { RealtimeStatistics } from './RealtimeStatistics';
import { TargetStatistics } from './TargetStatistics';

/**
 * The mapped type makes the compiler demand an entry for each `TaskItemType`, with a component
 * that accepts the props of that very type.
 */
const components: { [Type in TaskItemType]: ComponentType<TaskItemProps<Type>> } = {
  custom: ItemCard,
  attendance: Attendance,
  target_statistics: TargetStatistics,
  realtime_statistics: RealtimeStatistics,
  daily_report: DailyReport,
  replenish: Replenish,
  appraise_reply: AppraiseReply,
  memorandum: Memorandum,
  circle_report: CircleReport,
};

/** Draws an item by its type. An item of an unknown type looks like a `custom` one. */
export function StepItem(props: TaskItemProps) {
  // The cast is needed because the lookup yields a union of components with different props.
  const Item = (components[props.item.type] ?? ItemCard) as ComponentType<TaskItemProps>;
  return <Item {...props} />;
}
