import {
  type ManagedTask,
  managedTask,
  newTask,
  type OfStaff,
  type ShareTask,
  savedTask,
  shareTask,
  type TaskState,
} from '#features/share_tasks/records.ts';
import type { Paging } from '#shell/common/page.ts';
import { type Id, isSameId, page } from '#store/answer.ts';
import { createsOnce } from '#store/creates_once.ts';
import { isSame, merged, sendMerged } from '#store/old_merged.ts';
import { throwUnsent } from '#store/old_once.ts';
import { rewardYuan } from '../reward_yuan';
import { toForm, toRecord } from './saved_task';
import { shareCall } from './share_path';
import { queryFigures } from './statistics';

/** What a form knows of the task that it creates, from one save to the next. */
export interface CreatedTask {
  /** Once the task stands on the back-end. */
  id?: Id;
  /** What the form has sent of it. */
  sent: ShareTask[];
  /** Its name, where its user has read that it stands there already: under another one he writes another task. */
  read?: string;
}

const body = ({ task }: { task: ShareTask }) => ({ task });
const create = shareCall<{ task: ShareTask }>('POST tasks', { body }).answers(newTask);
const update = shareCall<{ task: ShareTask }>('PUT tasks/{task.id}', { body }).answers(savedTask);
export const operate = shareCall<{
  id: Id;
  operateType: 'online' | 'offline' | 'delay';
  date?: string;
}>('PUT tasks/{id}/{operateType}', {
  body: ({ operateType, date }) => (operateType === 'delay' ? { delay_at: date } : {}),
});
export const getTask = shareCall<{ id: Id }>('GET tasks/{id}').answers(shareTask);
export const queryTasks = shareCall<{ state: TaskState } & Paging>('GET tasks', {
  query: ({ state }) => ({ state }),
  paged: true,
}).answers(page(managedTask));

const readTask = (query: OfStaff & { id: Id }) => getTask(query).catch(throwUnsent);

/** A task that somebody else has cancelled doesn't run again by an old list or form. `was`: its state there. */
function checkState({ state }: ShareTask, was: string | undefined, undone: string) {
  if (was === undefined || state === was || state === 'online') return;
  const message = `任务刚刚被他人取消或修改了状态，没有${undone}，请返回后核对`;
  throw { message, isOutdated: true };
}

/** What staff have shared stays as it is, also where the form was opened before they did. */
async function checkShared(staff: OfStaff['staff'], present: ShareTask, changed: ShareTask) {
  const { id, state, begin_date, end_date } = present;
  const stays = (['share_params_type', 'share_params'] as const).every((name) =>
    isSame(present[name], changed[name]),
  );
  if (state !== 'online' || stays) return;
  const asked = { staff, task_id: id!, start_date: begin_date, end_date };
  const { records } = await queryFigures(asked).catch(throwUnsent);
  if (!Number(records[0]?.shared_staffs_num)) return;
  const message =
    '刚刚已有员工分享了此任务，分享内容不能再修改，您的修改没有提交，请返回后重新编辑';
  throw { message, isOutdated: true };
}

const names = {
  name: '任务名称',
  begin_date: '开始时间',
  end_date: '结束时间',
  targets: '分享对象',
  reward_config: '奖励',
  share_text: '分享文本',
  share_params: '分享内容',
};

interface ChangedTask extends OfStaff {
  task: ShareTask;
  /** What its form has opened with, and what it has sent since. */
  known: ShareTask[];
  faultOf?: (task: ShareTask) => string | undefined;
}

/** Who gives a draft to the staff has agreed to the reward and the audience that he has read. */
const agreedTo = ({ enable_reward, reward_config, target_type, targets }: ShareTask) => ({
  reward: enable_reward && reward_config,
  audience: [target_type, targets],
});

function checkAgreed(present: ShareTask, whole: ShareTask, task: ShareTask) {
  if (present.state === 'online' || isSame(agreedTo(whole), agreedTo(task))) return;
  const message =
    '任务的奖励或分享对象刚刚被他人修改，没有上线，您填写的还没有保存。可先复制，再重新打开核对';
  throw { message, isOutdated: true };
}

/**
 * As a draft, a task that is online would be taken from the staff. A form may not know that it is: somebody else
 * put it online, or the answer got lost.
 */
export async function updateTask({
  staff,
  task,
  known: [before = task, ...sent],
  faultOf,
}: ChangedTask) {
  const { execute = false } = task;
  const present = await readTask({ staff, id: task.id! });
  if (execute) checkState(present, before.state, '上线');
  else if (present.state === 'online') {
    throw { message: '任务已上线，不能再保存为草稿。若要修改任务，请点击“立即让员工分享”' };
  }
  const theirs = toRecord(toForm(present), execute);
  const flag = (one: ShareTask) => ({ ...one, id: present.id, state: present.state, execute });
  const wholes = [
    // Who offers a reward has agreed to what stood there.
    ['enable_reward', 'reward_config'],
    ['target_type', 'targets'],
  ];
  const options = { sent: sent.map(flag), names, wholes, faultOf };
  const whole = merged(flag(before), flag(task), theirs, options);
  await checkShared(staff, present, whole);
  if (execute) checkAgreed(present, whole, task);
  return { ...whole, ...(await update({ staff, task: whole })) };
}

const content = [
  'name',
  'begin_date',
  'end_date',
  'target_type',
  'targets',
  'enable_reward',
  'reward_config',
  'share_text',
  'share_params_type',
  'share_params',
] as const;

/** A row of a list as its form has saved it. */
export const withContent = (row: ManagedTask, saved: Partial<ShareTask>): ManagedTask =>
  managedTask.read({
    ...row,
    ...Object.fromEntries(content.flatMap((name) => (name in saved ? [[name, saved[name]]] : []))),
  })!;

interface SeenTask extends OfStaff {
  id: Id;
  seen?: ManagedTask;
}

/** Nothing is done with what a colleague has made of a task since the user looked. Lists may not tell all of it. */
function checkContent(present: ShareTask, seen: ManagedTask | undefined, undone: string) {
  if (
    !seen ||
    content.every((name) => seen[name] === undefined || isSame(seen[name], present[name]))
  )
    return;
  const message = `任务【${seen.name}】刚刚被他人修改，没有${undone}，请核对后再操作`;
  throw { message, isOutdated: true };
}

/** Gives a draft to the staff, or takes a task from them. */
export async function changeState({
  staff,
  id,
  seen,
  operateType,
}: SeenTask & { operateType: 'online' | 'offline' }) {
  const isOnline = operateType === 'online';
  const present = await readTask({ staff, id });
  if (isOnline) checkState(present, seen?.state, '上线');
  checkContent(present, seen, isOnline ? '上线' : '取消');
  return operate({ staff, id, operateType });
}

/** Gives a task a later end, but none that is earlier than a colleague's. */
export const putOff = ({ staff, item, date }: OfStaff & { item: ManagedTask; date: string }) =>
  sendMerged({
    before: item,
    mine: { ...item, end_date: date },
    async read() {
      const present = await readTask({ staff, id: item.id });
      checkState(present, item.state, '延期');
      return { ...item, end_date: present.end_date };
    },
    send: () => operate({ staff, id: item.id, operateType: 'delay', date }),
    names,
  });

const remove = shareCall<{ id: Id }>('DELETE tasks/{id}');

/** A draft that somebody else has put online stays with the staff, and one that he has filled stays, too. */
export async function deleteTask(task: SeenTask) {
  if (task.seen) {
    const present = await readTask(task);
    if (present.state === 'online' && task.seen.state !== 'online') {
      throw { message: '任务刚刚被他人上线，没有删除，请返回后核对', isOutdated: true };
    }
    checkContent(present, task.seen, '删除');
  }
  return remove(task);
}

const removeFinishedDrafts = shareCall<OfStaff>('DELETE tasks/draft');

/** `seen`: those that the user was asked about. */
export async function deleteFinishedDrafts({
  staff,
  seen = [],
}: OfStaff & { seen?: ManagedTask[] }) {
  const drafts = await queryTasks({ staff, state: 'draft', page: 1, limit: 9999 }).catch(
    throwUnsent,
  );
  for (const present of drafts.records) {
    const draft = seen.find(({ id }) => isSameId(id, present.id));
    checkContent(present, draft, '删除');
  }
  return removeFinishedDrafts({ staff });
}

/** Whether a task has begun or ended, the back-end's clock says. */
const states: TaskState[] = ['draft', 'going', 'will_begin', 'history', 'cancel'];

const marks = ['name', 'begin_date', 'end_date', 'share_params_type', 'share_text'] as const;

interface NewTask extends OfStaff {
  task: ShareTask;
  /** Saves what was corrected in the form after a lost answer. */
  correct: (id: Id) => Promise<unknown>;
}
/** `found`: its row, where it was only looked up. Later changes may be missing in it. */
type Created = Partial<ShareTask> & { found?: ManagedTask };

/** Whether it stands there as its form sends it: whoever loses one more answer might create it again. */
const isAsSent = (found: ManagedTask, { execute, ...task }: ShareTask) =>
  found.state === (execute ? 'online' : 'draft') && isSame({ ...found, ...task }, found);

type Named = Pick<ShareTask, 'name' | 'begin_date' | 'end_date'> &
  Partial<Pick<ShareTask, 'enable_reward' | 'reward_config'>>;

/** With its reward: of two such tasks both are paid. */
function taskText(task: Named, isDraft: boolean) {
  const { name, begin_date, end_date, enable_reward, reward_config } = task;
  const amount = enable_reward && Number(reward_config?.amount);
  const reward = amount ? `，奖励${rewardYuan(amount)}元` : '';
  return `分享任务${isDraft ? '草稿' : ''}“${name}”（${begin_date}至${end_date}${reward}）`;
}

const createTask = createsOnce({
  name: 'share-task',
  send: create as (task: NewTask) => Promise<Created>,
  keep: ({ staff: { retailer }, task }) => ({
    staff: { retailer } as OfStaff['staff'],
    task: Object.fromEntries(marks.map((name) => [name, task[name]])),
  }),
  /** The tasks that may be this one. */
  async list({ staff, task }): Promise<ManagedTask[]> {
    const answers = await Promise.all(
      states.map((state) => queryTasks({ staff, state, page: 1, limit: 100 })),
    );
    return answers
      .flatMap((answer) => answer.records)
      .filter((other) => marks.every((name) => isSame(other[name], task[name])));
  },
  nameOf: (found) => taskText(found, found.state === 'draft'),
  nameNew: ({ task }) => taskText(task, !task.execute),
  answerOf: (found) => ({ id: found.id, name: found.name, found }),
  edit: ({ id, correct }) => correct(id),
});

/** Creates the form's task with its first save and changes it with the others. */
export async function saveTask(
  {
    staff,
    task,
    created,
    faultOf,
  }: Pick<ChangedTask, 'staff' | 'task' | 'faultOf'> & { created: CreatedTask },
  opening?: string,
): Promise<Partial<ShareTask>> {
  if (created.read !== undefined && created.read !== task.name) {
    Object.assign(created, { id: undefined, sent: [], read: undefined } satisfies CreatedTask);
  }
  // Unless it is a draft or online, somebody else has changed that.
  const known = [...created.sent, { ...task, state: 'draft' }];
  created.sent = known;
  let saved: Partial<ShareTask> | undefined;
  const correct = async (id: Id) => {
    saved = { ...(await updateTask({ staff, task: { ...task, id }, known, faultOf })), id };
    created.read = undefined;
    return saved;
  };
  if (!created.id) {
    const { found, ...answer } = await createTask({ staff, task, correct }, opening).catch(
      async (cause) => {
        const { answer: one, isDeclined } = cause;
        // What is saved next changes the one that stands there, unless it is another task.
        if (one && one.name === task.name) {
          if (!isDeclined) {
            const present = await getTask({ staff, id: one.id }).catch(() => Promise.reject(cause));
            created.sent = [toRecord(toForm(present), false)];
          }
          created.id = one.id;
          created.read = one.name;
        }
        throw cause;
      },
    );
    created.id = answer.id;
    if (saved) return saved;
    if (!found || isAsSent(found, task)) return answer;
  }
  return correct(created.id!);
}
