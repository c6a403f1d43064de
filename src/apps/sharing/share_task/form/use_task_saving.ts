import { useRef, useState } from 'react';
import { ShareTasksAction } from '#apps/sharing/tasks/actions.ts';
import { toRecord } from '#apps/sharing/tasks/saved_task.ts';
import { useAsyncAction } from '#components/buttons/use_async_action.ts';
import type { ShareTask } from '#features/share_tasks/records.ts';
import { useLaunch } from '#shell/launch.ts';
import { Notification } from '#shell/services/notification.ts';
import { useSaving } from '#store/use_saving.ts';
import { type MiniProgramDialogueRef, needsMiniProgram } from '../mini_program_dialogue';
import { questionBeforePublishing } from '../question_before_publishing';
import { findFault } from './find_fault';
import type { FieldName } from './task_fields';

interface TaskSaving {
  task: ShareTask;
  scrollTo: (field: FieldName) => void;
}

interface Goal {
  /** Sends the task to the staff. Otherwise it is saved as a draft. */
  execute: boolean;
}

/** Gives `submit`, which checks the form's task and saves it. */
export function useTaskSaving({ task, scrollTo }: TaskSaving) {
  const { staff } = useLaunch();
  const dialogue = useRef<MiniProgramDialogueRef>(null);
  /** Identifies the draft that was saved because the mini program can't be used yet. */
  const [draftId, setDraftId] = useState<ShareTask['id']>();

  // After a success the store opens the home screen, unless `check` makes the save silent.
  const [send] = useSaving<[ShareTask, { isSilent: boolean }], Partial<ShareTask>>(
    (record, { isSilent }) => {
      const { createShareTask, updateShareTask } = ShareTasksAction;
      const save = record.id ? updateShareTask : createShareTask;
      return save({ staff, task: record, check: isSilent });
    },
    { stay: true },
  );
  const recordOf = (goal: Goal) => toRecord({ ...task, id: task.id ?? draftId }, goal);

  // The user may change the task before the dialogue calls this function. `useAsyncAction` then saves the changed task.
  const [confirmAndSave] = useAsyncAction(async ({ execute }: Goal) => {
    const record = recordOf({ execute });
    const message = execute
      ? questionBeforePublishing(`您确认执行任务【${record.name}】吗？执行后`, record)
      : `您确认保存任务【${record.name}】吗？`;
    if (await Notification.confirm({ message, okText: '确定' })) {
      await send(record, { isSilent: false });
    }
  });

  /** Saves the task silently while the mini program can't be used yet. Returns whether it was saved. */
  const saveDraft = async () => {
    // As a draft, an online task would disappear from the staff's lists.
    if (task.state === 'online') return false;
    const record = recordOf({ execute: false });
    const outcome = await send(record, { isSilent: true });
    if (!outcome?.answer) return false;
    // The next save updates this draft, or creates another task if the answer had no id.
    setDraftId(record.id ?? outcome.answer.id);
    return true;
  };

  const [submit] = useAsyncAction(async ({ execute }: Goal) => {
    const fault = findFault(task, { execute });
    if (fault) {
      await Notification.alert(fault.message);
      scrollTo(fault.field);
    } else if (execute && needsMiniProgram(task)) {
      await dialogue.current?.check({ run: () => confirmAndSave({ execute }), saveDraft });
    } else {
      await confirmAndSave({ execute });
    }
  });
  return { submit, dialogue };
}
