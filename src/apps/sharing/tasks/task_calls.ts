/*
 * Declares the backend calls for share tasks: reading one, listing by state, saving, operating and
 * deleting. Creating is the one path with a choice in it: `createTask` sends either the plain post
 * or a post wrapped in `once`. The wrapped post can look for an already existing task through
 * `queryTasks`, so the listing call also serves the guard against duplicates.
 */
import dayjs from 'dayjs';
import {
  managedTask,
  type ShareTask,
  type StaffRequest,
  savedTaskAnswer,
  shareTask,
  type TaskState,
} from '#features/share_tasks/records.ts';
import type { Paging } from '#shell/common/page.ts';
import { currentLaunch } from '#shell/current_launch.ts';
import { allowEmpty, type Id, page } from '#store/answer.ts';
import { once } from '#store/once.ts';
import { formatTaskReward } from '../format_task_reward';
import { shareCall } from './share_path';

export const getTask = shareCall<{ id: Id }>('GET tasks/{id}').answers(shareTask);
export const queryTasks = shareCall<{ state: TaskState } & Paging>('GET tasks', {
  query: ({ state }) => ({ state }),
  paged: true,
}).answers(page(managedTask));

interface SaveRequest extends StaffRequest {
  task: ShareTask;
}
const body = ({ task }: SaveRequest) => ({ task });
/**
 * An empty reply to a save counts as `{}`, which is why `createTask` promises only a partial task.
 */
const answer = allowEmpty(savedTaskAnswer, {});
export const updateTask = shareCall<SaveRequest>('PUT tasks/{task.id}', { body }).answers(answer);
const postTask = shareCall<SaveRequest>('POST tasks', { body }).answers(answer);

/** Creates a task with a reward. Created twice, the task would pay its reward twice. */
const postTaskOnce = once({
  name: 'share-task',
  send: postTask,
  // These three fields are what `find` compares, so the same name with other dates counts as a
  // different task.
  keep: ({ task: { name, begin_date, end_date } }) => ({ name, begin_date, end_date }),
  async find({ name, begin_date, end_date }) {
    const { staff } = currentLaunch()!;
    // Dates in this format sort as text in calendar order. If today is 2024-05-01, a task
    // beginning on 2024-05-02 is sought under "will_begin", and one beginning on 2024-05-01 under
    // "going".
    const state = begin_date > dayjs().format('YYYY-MM-DD') ? 'will_begin' : 'going';
    const { records } = await queryTasks({ staff, state, page: 1, limit: 100 });
    return records.find(
      (task) => task.name === name && task.begin_date === begin_date && task.end_date === end_date,
    );
  },
  foundText: ({ name, begin_date, end_date, reward_config }) =>
    `已有分享任务“${name}”（${begin_date}至${end_date}，奖励${formatTaskReward(reward_config?.amount)}元）`,
});

export function createTask(request: SaveRequest): Promise<Partial<ShareTask>> {
  const { execute: isPublished, enable_reward: hasReward } = request.task;
  // A draft or a task without a reward is posted directly, because the guard is there to stop a
  // reward from being paid twice.
  return isPublished && hasReward ? postTaskOnce(request) : postTask(request);
}

/** Puts a draft online, cancels a task ("offline"), or moves its last day to `date` ("delay"). */
export const operateTask = shareCall<{
  id: Id;
  operateType: 'online' | 'offline' | 'delay';
  date?: string;
}>('PUT tasks/{id}/{operateType}', {
  // The date travels only with "delay", under the name `delay_at`; the other two operations send
  // an empty object.
  body: ({ operateType, date }) => (operateType === 'delay' ? { delay_at: date } : {}),
});
export const deleteTask = shareCall<{ id: Id }>('DELETE tasks/{id}');
/** Deletes the drafts whose last day has passed. */
export const deleteExpiredDrafts = shareCall<object>('DELETE tasks/draft');
