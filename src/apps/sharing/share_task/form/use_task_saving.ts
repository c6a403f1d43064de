import { useRef, useState } from 'react';
import { ShareTasksAction } from '#apps/sharing/tasks/actions.ts';
import { toRecord } from '#apps/sharing/tasks/saved_task.ts';
import { useOnce } from '#components/buttons/use_once.ts';
import { isLong, useUnsaved } from '#components/form/use_unsaved.ts';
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
  /** As the form has opened with it. */
  before: ShareTask;
  /** Brings the user to a field in which something is missing. */
  lead: (field: FieldName) => void;
}

const textsOf = ({ name, share_text }: ShareTask) => [name, share_text];

/** Saves the form's task as a draft, or gives it to the staff. */
export function useTaskSaving({ task, before, lead }: TaskSaving) {
  const { staff } = useLaunch();
  const dialogue = useRef<MiniProgramDialogueRef>(null);
  /** The task as it was saved while it waits for the mini program. */
  const [draft, setDraft] = useState<ShareTask>();
  useUnsaved(isLong(textsOf(task), textsOf(draft ?? before)));

  // The store shows the home once a task is saved, but not with `check`.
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
  // Also called from the dialogue, later: `useOnce` runs it with the task as it is by then.
  const [save] = useOnce(async (execute: boolean) => {
    const record = recordOf(execute);
    const message = execute
      ? startQuestion(`您确认执行任务【${record.name}】吗？执行后`, record)
      : `您确认保存任务【${record.name}】吗？`;
    if (await Notification.confirm({ message, okText: '确定' })) await send(record, false);
  });

  /** Saves the task without a word, for the mini program can't be used yet. */
  const saveDraft = async () => {
    // As a draft, a task that is online would be taken from the staff.
    if (isOnline(task)) return false;
    const record = recordOf(false);
    const ending = await send(record, true);
    if (!ending?.answer) return false;
    // Without an id the task is created anew once it can run.
    setDraft({ ...record, id: record.id ?? ending.answer.id });
    return true;
  };
  const [press] = useOnce(async (execute: boolean) => {
    if (!(await isReady(execute))) return;
    if (execute && needsMiniProgram(task)) {
      await dialogue.current?.check({ run: () => save(true), before: saveDraft });
    } else await save(execute);
  });
  return { press, dialogue };
}
