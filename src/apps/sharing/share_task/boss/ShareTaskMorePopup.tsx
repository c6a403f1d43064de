import type { Ref } from 'react';
import { type SubjectPopupRef, usePopupSubject } from '#components/popups/use_popup_subject.ts';
import type { ManagedTask, TaskState } from '#features/share_tasks/records.ts';
import { ShareTaskOptionPopup } from '../form/fields/ShareTaskOptionPopup';
import { type TaskHandlers, type TaskOperation, useTaskOperations } from './task_operations';

/** The entries of the popup. "取消" cancels the task. */
const operations: Record<TaskState, TaskOperation[]> = {
  draft: [],
  will_begin: ['复制', '取消', '删除'],
  going: ['编辑', '去微信通知员工执行', '复制', '取消', '删除'],
  history: ['查看', '延期', '取消', '删除'],
  cancel: [],
};

/** Opens a popup about one task: `popup.current.show(task)`. */
export type TaskPopupRef = SubjectPopupRef<ManagedTask>;

interface ShareTaskMorePopupProps extends TaskHandlers {
  ref: Ref<TaskPopupRef>;
  tabType: TaskState;
}

/** Offers the operations that don't fit on a task's card. */
export function ShareTaskMorePopup({ ref, tabType, ...handlers }: ShareTaskMorePopupProps) {
  const [task, sheet] = usePopupSubject(ref);
  const operate = useTaskOperations(tabType, handlers);
  return (
    <ShareTaskOptionPopup
      ref={sheet}
      popTitle="更多操作"
      data={operations[tabType].map((label) => ({ label }))}
      selectFn={({ label }) => task && operate(label, task)}
    />
  );
}
