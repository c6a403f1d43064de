/*
 * Counts the items still open, shows the number in the hint of a `NoteForm`, and finishes the task
 * with the entered text as one remark for all of them. It loads nothing itself but reads the
 * `task` slice, which must therefore already hold the task that `taskId` names.
 */
import { StyleSheet } from 'react-native';
import { NoteForm } from '#components/form/NoteForm.tsx';
import { Text } from '#components/text/Text.tsx';
import { TaskAction } from '#features/routine_tasks/task_actions.ts';
import { itemsOf } from '#features/routine_tasks/task_record.ts';
import { Theme } from '#shell/common/theme.ts';
import { fromBelow, scene } from '#shell/router/router.ts';
import { Notification } from '#shell/services/notification.ts';
import type { Id } from '#store/answer.ts';
import { useSlice } from '#store/hooks.ts';
import { isAlreadySettled, task } from './tasks';

/** Asks for one reason why the open items weren't done, and submits the task. */
export function TaskRemarksModal({ taskId }: { taskId: Id }) {
  const { data } = useSlice(task);
  // When the task ends, its open items expire.
  const openState = data.state === 'executing' ? 'init' : 'expired';
  // While the task is executing, the states `init`, `init` and `finished` give 2. If the task ends
  // with the form still open, the first two become `expired` and the count stays 2 instead of
  // dropping to 0.
  const openCount = itemsOf(data).filter(({ state }) => state === openState).length;
  return (
    <NoteForm
      title="提交任务"
      subject={taskId}
      hint={
        <Text style={local.hint}>
          您还有<Text style={local.count}>{openCount}</Text>
          项任务没做，如果确认这些任务不用做，请统一填写不做的原因：
        </Text>
      }
      onMissing={() => void Notification.alert('请填写备注原因！')}
      question="确定要不做这些任务项吗?"
      send={({ text: remark }) => TaskAction.finishedTask({ taskId, remark })}
      closesAfterError={isAlreadySettled}
    />
  );
}

export const taskRemarksScene = scene({
  key: 'remarks',
  screen: TaskRemarksModal,
  ...fromBelow,
});

const local = StyleSheet.create({
  hint: { fontSize: 14, lineHeight: 22, color: '#4D4D4D' },
  count: { fontWeight: '700', color: Theme.DANGER_COLOR },
});
