import dayjs from 'dayjs';
import {
  managedTask,
  type ShareTask,
  type StaffRequest,
  savedTask,
  shareTask,
  type TaskState,
} from '#features/share_tasks/records.ts';
import type { Paging } from '#shell/common/page.ts';
import { currentLaunch } from '#shell/current_launch.ts';
import { type Id, orEmpty, page } from '#store/answer.ts';
import { once } from '#store/once.ts';
import { rewardYuan } from '../reward_yuan';
import { shareCall } from './share_path';

export const getTask = shareCall<{ id: Id }>('GET tasks/{id}').answers(shareTask);
export const queryTasks = shareCall<{ state: TaskState } & Paging>('GET tasks', {
  query: ({ state }) => ({ state }),
  paged: true,
}).answers(page(managedTask));

interface OfTask extends StaffRequest {
  task: ShareTask;
}
const body = ({ task }: OfTask) => ({ task });
const answer = orEmpty(savedTask, {});
export const updateTask = shareCall<OfTask>('PUT tasks/{task.id}', { body }).answers(answer);
const create = shareCall<OfTask>('POST tasks', { body }).answers(answer);

/** Creates a task that promises the staff a reward, and so must not be created twice. */
const createRewarded = once({
  name: 'share-task',
  send: create,
  keep: ({ task: { name, begin_date, end_date } }) => ({ name, begin_date, end_date }),
  async find({ name, begin_date, end_date }) {
    const { staff } = currentLaunch()!;
    const state = begin_date > dayjs().format('YYYY-MM-DD') ? 'will_begin' : 'going';
    const { records } = await queryTasks({ staff, state, page: 1, limit: 100 });
    return records.find(
      (task) => task.name === name && task.begin_date === begin_date && task.end_date === end_date,
    );
  },
  nameOf: ({ name, begin_date, end_date, reward_config }) =>
    `已有分享任务“${name}”（${begin_date}至${end_date}，奖励${rewardYuan(reward_config?.amount)}元）`,
});

export const createTask = (request: OfTask): Promise<Partial<ShareTask>> =>
  request.task.execute && request.task.enable_reward ? createRewarded(request) : create(request);

/** Puts a draft online, cancels a task, or gives it a later end. */
export const operateTask = shareCall<{
  id: Id;
  operateType: 'online' | 'offline' | 'delay';
  date?: string;
}>('PUT tasks/{id}/{operateType}', {
  body: ({ operateType, date }) => (operateType === 'delay' ? { delay_at: date } : {}),
});
export const deleteTask = shareCall<{ id: Id }>('DELETE tasks/{id}');
export const deleteFinishedDrafts = shareCall<object>('DELETE tasks/draft');
