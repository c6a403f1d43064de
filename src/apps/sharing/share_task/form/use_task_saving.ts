import { useRef, useState } from 'react';
import { ShareTasksAction } from '#apps/sharing/tasks/actions.ts';
import { toRecord } from '#apps/sharing/tasks/saved_task.ts';
import { useAsyncAction } from '#components/buttons/use_async_action.ts';
import { hasLongText, useConfirmLeave } from '#components/form/use_confirm_leave.ts';
import type { ShareTask } from '#features/share_tasks/records.ts';
import { useLaunch } from '#shell/launch.ts';
import { Notification } from '#shell/services/notification.ts';
import { useSaving } from '#store/use_saving.ts';
import { type MiniProgramDialogueRef, needsMiniProgram } from '../mini_program_dialogue';
import { startQuestion } from '../start_question';
import type { FieldName } from './task_fields';
import { faultOf, isOnline } from './task_form';

interface TaskSaving {
  task: ShareTask;
  /** The task before any changes. */
  before: ShareTask;
  /** Scrolls to a field. */
  lead: (field: FieldName) => void;
}

const textsOf = ({ name, share_text }: ShareTask) => [name, share_text];

/** Saves the form's task as a draft, or gives it to the staff. */
export function useTaskSaving({ task, before, lead }: TaskSaving) {
  const { staff } = useLaunch();
  const dialogue = useRef<MiniProgramDialogueRef>(null);
  /** The draft that was saved because the mini program can't be used yet. */
  const [draft, setDraft] = useState<ShareTask>();
  useConfirmLeave(hasLongText(textsOf(task), textsOf(draft ?? before)));

  // Without `check` the store opens the home after a success.
  const [send] = useSaving<[ShareTask, boolean], Partial<ShareTask>>(
    (record: ShareTask, check: boolean) => {
      const { createShareTask, updateShareTask } = ShareTasksAction;
      return (record.id ? updateShareTask : createShareTask)({ staff, task: record, check });
    },
    { stay: true },
  );
  const recordOf = (execute: boolean) => toRecord({ ...task, id: task.id ?? draft?.id }, execute);

  const isReady = async (execute: boolean) => {
    const fault = faultOf(task, execute);
    if (!fault) return true;
    await Notification.alert(fault.message);
    lead(fault.field);
    return false;
  };
  // The dialogue calls this later. `useAsyncAction` makes sure that it saves the latest changes.
  const [save] = useAsyncAction(async (execute: boolean) => {
    const record = recordOf(execute);
    const message = execute
      ? startQuestion(`您确认执行任务【${record.name}】吗？执行后`, record)
      : `您确认保存任务【${record.name}】吗？`;
    if (await Notification.confirm({ message, okText: '确定' })) await send(record, false);
  });

  /** Saves the task silently, because the mini program can't be used yet. Gives whether it is saved. */
  const saveDraft = async () => {
    // Saved as a draft, an online task would disappear from the staff's lists.
    if (isOnline(task)) return false;
    const record = recordOf(false);
    const outcome = await send(record, true);
    if (!outcome?.answer) return false;
    // If the answer has no id, the task is created again when it goes to the staff.
    setDraft({ ...record, id: record.id ?? outcome.answer.id });
    return true;
  };
  const [press] = useAsyncAction(async (execute: boolean) => {
    if (!(await isReady(execute))) return;
    if (execute && needsMiniProgram(task)) {
      await dialogue.current?.check({ run: () => save(true), before: saveDraft });
    } else await save(execute);
  });
  return { press, dialogue };
}
