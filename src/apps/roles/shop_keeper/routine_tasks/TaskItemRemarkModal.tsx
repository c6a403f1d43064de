/*
 * Shows a `NoteForm` for a single item in one of two variants, skipping or finishing. `action`
 * picks both the texts and the store action that carries the note. The item footer opens this
 * scene with the item it was drawing, but the item that is sent is looked up through the task
 * slice and gets the remark added.
 */
import { NoteForm, type NoteFormProps } from '#components/form/NoteForm.tsx';
import { TaskAction } from '#features/routine_tasks/task_actions.ts';
import type { TaskItem } from '#features/routine_tasks/task_record.ts';
import { fromBelow, scene } from '#shell/router/router.ts';
import { Notification } from '#shell/services/notification.ts';
import type { Id } from '#store/answer.ts';
import { useSlice } from '#store/hooks.ts';
import { isAlreadySettled, latestItem, task } from './tasks';

export type ItemAction = 'skipped' | 'finished';

type Texts = Pick<NoteFormProps, 'hint' | 'picturesHint' | 'question' | 'onMissing'>;
const texts: Record<ItemAction, Texts> = {
  skipped: {
    hint: '请填写不做此项的原因',
    picturesHint: '请上传不做此项的相关图片（如无可以不上传）',
    question: '确定要不做此任务项吗?',
    // Set for `skipped` alone, where a reason is expected. The texts for `finished` tell the user
    // that the note may be left out.
    onMissing: () => void Notification.alert('请填写备注信息！'),
  },
  finished: {
    hint: '请填写完成任务相关备注信息（如无可以不上传）',
    picturesHint: '请上传完成任务相关图片（如无可以不上传）',
    question: '确定要完成此任务项吗?',
  },
};

interface TaskItemRemarkModalProps {
  taskId: Id;
  shopCode?: string;
  stepItem: TaskItem;
  action: ItemAction;
}

/** Asks for a note on a finished item, or for the reason to skip one. */
export function TaskItemRemarkModal({
  taskId,
  shopCode,
  stepItem,
  action,
}: TaskItemRemarkModalProps) {
  // `stepItem` is the item as it was when the scene was opened. Sending that one could carry
  // outdated fields along, so the slice is consulted at each render.
  const latest = latestItem(useSlice(task), stepItem);
  const send = action === 'skipped' ? TaskAction.skippedStepItem : TaskAction.finishedStepItem;
  return (
    <NoteForm
      {...texts[action]}
      title={stepItem.name}
      subject={[taskId, stepItem.id, action]}
      send={(remark) => send({ taskId, shopCode, item: { ...latest, remark } })}
      closesAfterError={isAlreadySettled}
    />
  );
}

export const taskItemRemarkScene = scene({
  key: 'remark',
  screen: TaskItemRemarkModal,
  ...fromBelow,
});
