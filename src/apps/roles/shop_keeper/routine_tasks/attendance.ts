import { useDispatch } from 'react-redux';
import { TaskAction } from '#features/routine_tasks/task_actions.ts';
import type { TaskItem, TaskStaff } from '#features/routine_tasks/task_record.ts';
import { isSameId } from '#store/answer.ts';
import { useSlice } from '#store/hooks.ts';
import { itemNow, task } from './tasks';

/**
 * The people who are marked as present in an attendance item, and a function that marks or unmarks
 * somebody.
 */
export function useAttendance(item: TaskItem) {
  const state = useSlice(task);
  const dispatch = useDispatch();
  const stepItem = itemNow(state, item);
  const attendance = stepItem.attendance ?? [];
  const isPresent = ({ id }: TaskStaff) => attendance.some((one) => isSameId(one.id, id));

  function toggle(person: TaskStaff, member?: TaskStaff) {
    // Only one change at a time: the next one starts from its answer.
    if (state.changeStepItem || stepItem.state !== 'init') return;
    dispatch(
      TaskAction.updateAttendance({
        taskId: state.data.id,
        stepItem,
        member,
        attendance: isPresent(person)
          ? attendance.filter(({ id }) => !isSameId(id, person.id))
          : [...attendance, person],
      }),
    );
  }
  return { attendance, isPresent, toggle };
}
