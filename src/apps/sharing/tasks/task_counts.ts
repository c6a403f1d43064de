import { type StaffRequest, type TaskState, taskCounts } from '#features/share_tasks/records.ts';
import { loadsRecord } from '#store/loads.ts';
import { CountByStateAction } from './actions';
import { shareCall } from './share_path';

interface TaskTab {
  label: string;
  /** The state of the tasks in the tab. */
  index: Exclude<TaskState, 'draft'>;
  /** The tab shows a red dot if this number is above 0. */
  num?: number;
  event: string;
}
interface BottomEntry {
  label: string;
  value: 'task' | 'reward' | 'share' | 'new';
  /** The button shows this number if it is above 0. */
  num: number;
  event: string;
}

const event = (name: string) => `share_task_management_${name}`;
const tabs: TaskTab[] = [
  { label: '即将开始', index: 'will_begin', num: 0, event: event('task_begin') },
  { label: '进行中', index: 'going', event: event('task_effective') },
  { label: '已结束', index: 'history', event: event('task_end') },
  { label: '已取消', index: 'cancel', event: event('task_waste') },
];
const bottomBar: BottomEntry[] = [
  { label: '任务数据', value: 'task', num: 0, event: event('task_data') },
  { label: '奖励数据', value: 'reward', num: 0, event: event('award_data') },
  { label: '我要分享', value: 'share', num: 0, event: event('go_to_share') },
  { label: '新建任务', value: 'new', num: 0, event: event('create_task') },
];

/** The number of tasks in each state, and the tabs and buttons of the boss's home that show these numbers. */
export const countByState = loadsRecord(
  CountByStateAction,
  'CountByState',
  shareCall<StaffRequest>('GET staff_tasks/counts_by_state').answers(taskCounts),
  {
    keepOnLoad: true,
    initialFields: { tabs, bottomBar },
    handlers: {
      // After a share the old number is wrong.
      LOAD_COUNT_BY_STATE: ({ result }, { saved }) => ({
        result: saved ? { ...result, going_count: undefined as never } : result,
      }),
      LOAD_COUNT_BY_STATE_DONE: (_, { result }) => ({
        tabs: tabs.map((tab) =>
          tab.index === 'will_begin' ? { ...tab, num: result.will_begin_count } : tab,
        ),
        bottomBar: bottomBar.map((entry) =>
          entry.value === 'share' ? { ...entry, num: result.going_count } : entry,
        ),
      }),
    },
  },
);
