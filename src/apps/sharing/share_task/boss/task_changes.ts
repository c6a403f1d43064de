/*
 * Sends the boss's changes to tasks and keeps the lists and counts in step with them. The changing
 * functions each build an action for `change`, which waits for the outcome and then has the list
 * `state`, the list `below` and the counts loaded again. A deletion refused because staff have
 * shared the task goes on to a notice or to an offer to cancel it.
 */
import { useMemo } from 'react';
import { useDispatch, useStore } from 'react-redux';
import { CountByStateAction, ManageHomeAction } from '#apps/sharing/tasks/actions.ts';
import { isShared, type manageHome } from '#apps/sharing/tasks/managed_tasks.ts';
import type { ManagedTask, TaskState } from '#features/share_tasks/records.ts';
import { useLatestCallback } from '#shell/common/use_latest_callback.ts';
import { useLaunch } from '#shell/launch.ts';
import { Notification } from '#shell/services/notification.ts';
import { useSaving } from '#store/use_saving.ts';

const IS_SHARED = '此任务已有员工分享过，无法删除';

/**
 * The functions that change the boss's tasks in the list `state`. They stay the same between draws. The list `below`, of
 * the screen underneath, is loaded again too.
 */
export function useTaskChanges(state: TaskState, below?: TaskState) {
  const { staff } = useLaunch();
  const dispatch = useDispatch();
  const { getState } = useStore<{ manageHome: ReturnType<typeof manageHome> }>();
  const [sendNow] = useSaving((action: { type: string }) => action, { stay: true });
  // `useMemo` below doesn't list `send`, so its functions hold on to the one from an earlier draw,
  // which has to keep working in later ones.
  const send = useLatestCallback(sendNow);
  return useMemo(() => {
    const asFarAsRead = (state: TaskState) => {
      // Read from the store at the time of the call. If the user has read 3 pages, 3 are asked
      // for, so the list doesn't shrink to its first page.
      const { page: pages } = getState().manageHome[state];
      return { staff, state, pages };
    };
    const countsByState = () => {
      if (below) dispatch(ManageHomeAction.loadManageHome(asFarAsRead(below)));
      dispatch(CountByStateAction.loadCountByState({ staff }));
    };
    /** Sends a change and loads the lists again. After a failure too: the answer may be lost, or a colleague was faster. */
    const change = async (action: { type: string }) => {
      const outcome = await send(action);
      dispatch(ManageHomeAction.refreshManageHome(asFarAsRead(state)));
      countsByState();
      return outcome;
    };
    const operate =
      (operateType: 'online' | 'offline') =>
      ({ id }: ManagedTask) =>
        void change(ManageHomeAction.operateManageHome({ staff, state, id, operateType }));
    const online = operate('online');
    const offline = operate('offline');
    const del = async (task: ManagedTask) => {
      const outcome = await change(ManageHomeAction.delManageHome({ staff, state, id: task.id }));
      // A success, a missing outcome and other errors end here.
      if (!outcome?.error || !isShared(outcome.error)) return;
      // In these two lists there is nothing to cancel, so the user just gets the notice.
      if (state === 'cancel' || state === 'draft') {
        await Notification.alert({ message: IS_SHARED, okText: '确定' });
        return;
      }
      const message = `${IS_SHARED}，若希望其他未分享的员工不再分享，可以取消任务。是否取消本任务？`;
      if (await Notification.confirm({ message, okText: '确定' })) offline(task);
    };
    const delFinishedDrafts = () =>
      void change(ManageHomeAction.delDraftFinishedTaskAll({ staff }));
    const saveDelayDate = async (item: ManagedTask, date: string) => {
      const outcome = await change(ManageHomeAction.saveDelayDate({ staff, state, item, date }));
      // A missing outcome counts as a failure too.
      return !!outcome && !outcome.error;
    };
    return { countsByState, online, offline, del, delFinishedDrafts, saveDelayDate };
  }, [staff, state, below, getState]);
}
