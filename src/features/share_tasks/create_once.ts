import dayjs from 'dayjs';
import { asRequestError } from '#shell/services/http.ts';
import { toPage } from '#store/page.ts';
import type { Id, ManagedTask, OfStaff, ShareTask, TaskState } from './records';
import { shareCall } from './share_path';

/** What a form knows of the task that it creates, from one save to the next. */
export interface CreatedTask {
  /** Once the task stands on the back-end. */
  id?: Id;
  copyOf?: Id;
  /** Was sent, and wasn't refused: it may stand there without our knowing. */
  sent?: ShareTask;
}

const body = ({ task }: { task: ShareTask }) => ({ task });
const needs: string[] = [];
const create = shareCall<{ task: ShareTask }, Partial<ShareTask>>('POST tasks', { body, needs });
const update = shareCall<{ task: ShareTask }, Partial<ShareTask>>('PUT tasks/{task.id}', {
  body,
  needs,
});
export const getTask = shareCall<{ id: Id }, ShareTask>('GET tasks/{id}', {
  needs: ['id', 'share_params_type'],
});
export const queryTasks = shareCall<{ state: TaskState; page: number; limit: number }>(
  'GET tasks',
  {
    query: ({ state }) => ({ state }),
    paged: true,
  },
);

/**
 * As a draft, a task that is online would be taken from the staff. A form may not know that it is: somebody else
 * put it online, or the answer got lost.
 */
export async function updateTask({ staff, task }: OfStaff & { task: ShareTask }) {
  if (!task.execute && (await getTask({ staff, id: task.id! })).state === 'online') {
    throw { message: '任务已上线，不能再保存为草稿。若要修改任务，请点击“立即让员工分享”' };
  }
  return update({ staff, task });
}

/** Where a task stands that was just saved. */
function stateOf({ execute, begin_date, end_date }: ShareTask): TaskState {
  const today = dayjs().format('YYYY-MM-DD');
  if (!execute) return 'draft';
  if (begin_date > today) return 'will_begin';
  return end_date < today ? 'history' : 'going';
}

const marks = ['name', 'begin_date', 'end_date', 'share_params_type', 'share_text'] as const;

async function findTask(
  { staff }: OfStaff,
  { sent, copyOf }: CreatedTask,
): Promise<Id | undefined> {
  if (!sent) return undefined;
  const answer = await queryTasks({ staff, state: stateOf(sent), page: 1, limit: 100 });
  const found = toPage<ManagedTask>(answer).records.find(
    (task) => task.id !== copyOf && marks.every((name) => task[name] === sent[name]),
  );
  return found?.id;
}

/**
 * Creates the form's task with its first save and changes it with the others. After a lost answer it is looked
 * for: it may stand there already.
 */
export async function createOnce({
  staff,
  task,
  created = {},
}: OfStaff & { task: ShareTask; created?: CreatedTask }): Promise<Partial<ShareTask>> {
  created.id ??= await findTask({ staff }, created);
  const { id } = created;
  if (id) return { ...(await updateTask({ staff, task: { ...task, id } })), id };
  created.sent = task;
  try {
    const saved = await create({ staff, task });
    created.id = saved?.id;
    return saved;
  } catch (error) {
    if (!asRequestError(error).isUnknown) created.sent = undefined;
    // Who is told of a failure may start anew, and the staff would get two.
    created.id = await findTask({ staff }, created).catch(() => undefined);
    if (!created.id) throw error;
    return { id: created.id };
  }
}
