import { useDispatch } from 'react-redux';
import { TaskAction } from '#features/routine_tasks/task_actions.ts';
import type { TaskItem, TaskStaff } from '#features/routine_tasks/task_record.ts';
import { isSameId } from '#store/answer.ts';
import { useSlice } from '#store/hooks.ts';
import { latestItem, task } from './tasks';

/** Tells who is marked as present in an attendance item, and marks or unmarks people. */
export function useAttendance(item: TaskItem) {
  const state = useSlice(task);
  const { data, changeStepItem: isSending } = state;
  const dispatch = useDispatch();
  const latest = latestItem(state, item);
  const attendance = latest.attendance ?? [];
  const isPresent = ({ id }: TaskStaff) => attendance.some((marked) => isSameId(marked.id, id));

  function toggle(person: TaskStaff, { isFromOtherShop = false } = {}) {
    // Only one change at a time, because each change is based on the answer to the last.
    if (isSending || latest.state !== 'init') return;
    dispatch(
      TaskAction.updateAttendance({
        taskId: data.id,
        stepItem: latest,
        member: isFromOtherShop ? person : undefined,
        attendance: isPresent(person)
          ? attendance.filter(({ id }) => !isSameId(id, person.id))
          : [...attendance, person],
      }),
    );
  }
  return { attendance, isPresent, isSending, toggle };
}
