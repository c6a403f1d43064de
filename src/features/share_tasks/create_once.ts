import { once } from '#store/once.ts';
import { toPage } from '#store/page.ts';
import type { Id, ManagedTask, OfStaff, ShareTask, TaskState } from './records';
import { shareCall } from './share_path';

/** What a form knows of the task that it creates, from one save to the next. */
export interface CreatedTask {
  /** Tells the form from others. */
  form: string;
  /** Once the task stands on the back-end. */
  id?: Id;
}

const body = ({ task }: { task: ShareTask }) => ({ task });
const create = shareCall<{ task: ShareTask }, Partial<ShareTask>>('POST tasks', {
  body,
  needs: ['id'],
});
const update = shareCall<{ task: ShareTask }, Partial<ShareTask>>('PUT tasks/{task.id}', {
  body,
  needs: [],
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

/** Where a task may stand that was just saved: whether it has begun or ended, the back-end's clock says. */
const statesOf = ({ execute }: ShareTask): TaskState[] =>
  execute ? ['going', 'will_begin', 'history'] : ['draft'];

const marks = ['name', 'begin_date', 'end_date', 'share_params_type', 'share_text'] as const;

interface NewTask extends OfStaff {
  task: ShareTask;
  /** Of the form that creates it. */
  form: string;
}
/** Where it was only found, later changes may be missing in it. */
type Created = Partial<ShareTask> & { isFound?: boolean };

/** The tasks that may be this one. */
async function findAlike({ staff, task }: NewTask): Promise<Id[]> {
  const answers = await Promise.all(
    statesOf(task).map((state) => queryTasks({ staff, state, page: 1, limit: 100 })),
  );
  return answers
    .flatMap((answer) => toPage<ManagedTask>(answer).records)
    .filter((other) => marks.every((name) => other[name] === task[name]))
    .map(({ id }) => id);
}

const createTask = once<NewTask, Created, Id[]>({
  name: 'share-task',
  keyOf: ({ form }) => form,
  send: create,
  before: findAlike,
  async find({ request, before }) {
    const id = (await findAlike(request)).find((one) => !before.includes(one));
    return id === undefined ? undefined : { id, isFound: true };
  },
});

/** Creates the form's task with its first save and changes it with the others. */
export async function saveTask({
  staff,
  task,
  created,
}: OfStaff & { task: ShareTask; created: CreatedTask }): Promise<Partial<ShareTask>> {
  if (!created.id) {
    const { isFound, ...answer } = await createTask({ staff, task, form: created.form });
    created.id = answer.id;
    if (!isFound) return answer;
  }
  const { id } = created;
  return { ...(await updateTask({ staff, task: { ...task, id } })), id };
}
