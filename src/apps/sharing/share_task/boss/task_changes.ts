import { useMemo } from 'react';
import { useDispatch } from 'react-redux';
import { CountByStateAction, ManageHomeAction } from '#features/share_tasks/actions.ts';
import type { ManagedTask, TaskState } from '#features/share_tasks/records.ts';
import { useLaunch } from '#shell/mini_app.tsx';
import { Notification } from '#shell/services/notification.ts';

const IS_SHARED = '此任务已有员工分享过，无法删除';

/**
 * What changes the tasks of a state: the same functions while it is shown. `below` is another list that
 * such a change may touch.
 */
export function useTaskChanges(state: TaskState, below?: TaskState) {
  const { staff } = useLaunch();
  const dispatch = useDispatch();
  return useMemo(() => {
    const countsByState = () => {
      if (below) dispatch(ManageHomeAction.loadManageHome({ staff, state: below }));
      dispatch(CountByStateAction.loadCountByState({ staff }));
    };
    const operate =
      (operateType: 'online' | 'offline') =>
      ({ id }: ManagedTask) =>
        dispatch(
          ManageHomeAction.operateManageHome({
            staff,
            state,
            id,
            operateType,
            successFn: countsByState,
          }),
        );
    const offline = operate('offline');
    const tellShared = async (task: ManagedTask) => {
      if (state === 'cancel' || state === 'draft') {
        await Notification.alert({ message: IS_SHARED, okText: '确定' });
        return;
      }
      const message = `${IS_SHARED}，若希望其他未分享的员工不再分享，可以取消任务。是否取消本任务？`;
      if (await Notification.confirm({ message, okText: '确定' })) offline(task);
    };
    const del = (task: ManagedTask) =>
      dispatch(
        ManageHomeAction.delManageHome({
          staff,
          state,
          id: task.id,
          successFn: (isShared) => {
            if (isShared) tellShared(task);
            countsByState();
          },
        }),
      );
    /** `hide` closes what asked for the date, as soon as it is sent. */
    const saveDelayDate = (item: ManagedTask, date: string, hide: () => void) =>
      dispatch(
        ManageHomeAction.saveDelayDate({
          staff,
          state,
          item,
          date,
          successFn: hide,
          successCountsFn: countsByState,
        }),
      );
    return { countsByState, online: operate('online'), offline, del, saveDelayDate };
  }, [staff, state, below]);
}
