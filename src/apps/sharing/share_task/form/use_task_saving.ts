import { useRef, useState } from 'react';
import { ShareTasksAction } from '#apps/sharing/tasks/actions.ts';
import type { CreatedTask } from '#apps/sharing/tasks/create_once.ts';
import { toForm, toRecord } from '#apps/sharing/tasks/saved_task.ts';
import { useOnce } from '#components/buttons/use_once.ts';
import { isLong, useUnsaved } from '#components/form/use_unsaved.ts';
import type { ShareTask } from '#features/share_tasks/records.ts';
import { useLaunch } from '#shell/launch.ts';
import { Notification } from '#shell/services/notification.ts';
import { Toast } from '#shell/services/toast.ts';
import { useLoad } from '#store/hooks.ts';
import { isSame } from '#store/old_merged.ts';
import { useSaving } from '#store/use_saving.ts';
import { type MiniProgramDialogueRef, needsMiniProgram } from '../mini_program_dialogue';
import { startQuestion } from '../start_question';
import type { FieldName } from './task_fields';
import { faultOf, isOnline } from './task_form';
import { type TypedTask, typedOf } from './typed_task';

interface TaskSaving {
  task: ShareTask;
  before: ShareTask;
  lead: (field: FieldName) => void;
  keep: (typed?: TypedTask) => void;
}

/**
 * Saves the form's task as a draft, or gives it to the staff. However often that is tried, it stays one task.
 * `before` is the task as the form has opened with it; `lead` brings the user to a field in which something is missing.
 * `keep` keeps a task that the back-end doesn't have yet.
 */
export function useTaskSaving({ task, before, lead, keep }: TaskSaving) {
  const { staff } = useLaunch();
  const dialogue = useRef<MiniProgramDialogueRef>(null);
  const [created] = useState<CreatedTask>(() => ({ sent: [] }));
  const [sentHere] = useState<ShareTask[]>([]);
  const [draft, setDraft] = useState<ShareTask>();
  /** As it was sent without an answer: to take that back is a change as well. */
  const [unheard, setUnheard] = useState<ShareTask>();
  useUnsaved(isLong(task, draft ?? before) || (!!unheard && !isSame(unheard, task)));
  // The mini program is asked for in between, and more may be typed meanwhile.
  const latest = useRef(task);
  latest.current = task;
  useLoad(() => {
    if (task !== before) keep(created.id ? undefined : typedOf(task, before, sentHere));
  }, [task, created.id]);

  // Once it is saved, the home shows again.
  const [post] = useSaving(
    (record: ShareTask, check: boolean) => {
      const fault = (whole: ShareTask) => faultOf(toForm(whole), !!record.execute)?.message;
      const request = { staff, task: record, check, faultOf: fault };
      if (!record.id) return ShareTasksAction.createShareTask({ ...request, created });
      const known = [toRecord(before, false), ...created.sent];
      created.sent = [...created.sent, record];
      return ShareTasksAction.updateShareTask({ ...request, known });
    },
    { stay: true, saved: () => keep() },
  );
  const send = async (...sent: Parameters<typeof post>) => {
    sentHere.push(latest.current);
    const ending = await post(...sent);
    if (ending) setUnheard(ending.error?.isUnknown ? latest.current : undefined);
    return ending;
  };

  const isReady = async (execute: boolean) => {
    const fault = faultOf(latest.current, execute);
    if (!fault) return true;
    await Notification.alert(fault.message);
    lead(fault.field);
    return false;
  };
  const [save] = useOnce(async (execute: boolean) => {
    if (!(await isReady(execute))) return;
    const record = toRecord(latest.current, execute);
    const message = execute
      ? startQuestion(`您确认执行任务【${record.name}】吗？执行后`, record)
      : `您确认保存任务【${record.name}】吗？`;
    if (await Notification.confirm({ message, okText: '确定' })) await send(record, false);
  });

  const [press] = useOnce(async (execute: boolean) => {
    if (!execute || !needsMiniProgram(latest.current)) return save(execute);
    if (!(await isReady(true))) return;
    await dialogue.current?.check({
      run: () => save(true),
      async before() {
        // As a draft, a task that is online would be taken from the staff.
        if (isOnline(latest.current)) return false;
        const hideToast = Toast.waiting('正在加载...');
        const sent = latest.current;
        const ending = await send(toRecord(sent, false), true);
        hideToast();
        if (!ending || ending.error) return false;
        setDraft(sent);
        return true;
      },
    });
  });
  return { press, dialogue };
}
