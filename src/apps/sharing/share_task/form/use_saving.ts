import { useRef, useState } from 'react';
import { useDispatch } from 'react-redux';
import { useOnce } from '#components/buttons/use_once.ts';
import { Toast } from '#components/popups/Toast.tsx';
import { ShareTasksAction } from '#features/share_tasks/actions.ts';
import type { CreatedTask } from '#features/share_tasks/create_once.ts';
import type { ShareTask } from '#features/share_tasks/records.ts';
import { useLaunch } from '#shell/mini_app.tsx';
import { useBackKey, useRouter } from '#shell/router/hooks.tsx';
import { Notification } from '#shell/services/notification.ts';
import { type MiniProgramDialogueRef, needsMiniProgram } from '../mini_program_dialogue';
import type { FormOpening } from './field_row';
import type { FieldName } from './task_fields';
import { faultOf, isOnline, toRecord } from './task_form';

/**
 * Saves the form's task as a draft, or gives it to the staff. However often that is tried, it stays one task.
 * `lead` brings the user to a field in which something is missing.
 */
export function useSaving(
  task: ShareTask,
  { id: copyOf }: FormOpening,
  lead: (field: FieldName) => void,
) {
  const { staff } = useLaunch();
  const dispatch = useDispatch();
  const router = useRouter();
  const dialogue = useRef<MiniProgramDialogueRef>(null);
  const [created] = useState<CreatedTask>({ copyOf });
  // The mini program is asked for in between, and more may be typed meanwhile.
  const latest = useRef(task);
  latest.current = task;

  const send = (record: ShareTask, check: boolean) =>
    new Promise<boolean>((ended) => {
      const request = {
        staff,
        task: record,
        check,
        successFn: () => ended(true),
        failFn: () => ended(false),
      };
      dispatch(
        record.id
          ? ShareTasksAction.updateShareTask(request)
          : ShareTasksAction.createShareTask({ ...request, created }),
      );
    });

  const isReady = async (execute: boolean) => {
    const fault = faultOf(latest.current, execute);
    if (!fault) return true;
    await Notification.alert(fault.message);
    lead(fault.field);
    return false;
  };
  const [save, isSaving] = useOnce(async (execute: boolean) => {
    if (!(await isReady(execute))) return;
    const record = toRecord(latest.current, execute);
    const message = execute
      ? `您确认执行任务【${record.name}】吗？执行后，任务到开始时间员工会收到分享任务通知，且能在分享任务应用中查看与分享`
      : `您确认保存任务【${record.name}】吗？`;
    if (await Notification.confirm({ message, okText: '确定' })) await send(record, false);
  });
  // What is being sent may fail, and then the form is wanted.
  useBackKey(() => {
    if (!isSaving) router.back();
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
        const isSaved = await send(toRecord(latest.current, false), true);
        hideToast();
        return isSaved;
      },
    });
  });
  return { press, dialogue };
}
