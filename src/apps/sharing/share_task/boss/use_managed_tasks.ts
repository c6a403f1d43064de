import { useMemo } from 'react';
import { useDispatch, useStore } from 'react-redux';
import { CountByStateAction, ManageHomeAction } from '#apps/sharing/tasks/actions.ts';
import { isAlreadyShared, manageHome } from '#apps/sharing/tasks/managed_tasks.ts';
import type { ManagedTask, TaskState } from '#features/share_tasks/records.ts';
import { useLatestCallback } from '#shell/common/use_latest_callback.ts';
import { useLaunch } from '#shell/launch.ts';
import { useSceneReturn } from '#shell/router/hooks.tsx';
import { Notification } from '#shell/services/notification.ts';
import { useLoad, useSlice } from '#store/hooks.ts';
import { useSaving } from '#store/use_saving.ts';

const ALREADY_SHARED = '此任务已有员工分享过，无法删除';

/** Loads the boss's tasks of one state, and gives the functions that change them. */
export function useManagedTasks(state: TaskState) {
  const tasks = useSlice({ manageHome })[state];
  const { load, loadCounts, refresh, ...actions } = useTaskActions(state);
  useLoad(load, [state]);
  useLoad(loadCounts);
  // Another screen may have saved a task meanwhile, or published a draft.
  useSceneReturn(refresh);
  return { tasks, load, refresh, ...actions };
}

/** Gives functions that stay the same between draws, so that the rows which get them aren't drawn again. */
function useTaskActions(state: TaskState) {
  const { staff } = useLaunch();
  const dispatch = useDispatch();
  const { getState } = useStore<{ manageHome: ReturnType<typeof manageHome> }>();
  const [save] = useSaving((action: { type: string }) => action, { stay: true });
  const send = useLatestCallback(save);
  return useMemo(() => {
    const query = { staff, state };
    const pagesRead = () => getState().manageHome[state].page;

    const load = () => dispatch(ManageHomeAction.loadManageHome(query));
    const loadMore = () =>
      dispatch(ManageHomeAction.loadMoreManageHome({ ...query, page: pagesRead() + 1 }));
    const loadCounts = () => dispatch(CountByStateAction.loadCountByState({ staff }));
    /** Loads all pages that were read, and the counts. */
    const refresh = () => {
      dispatch(ManageHomeAction.refreshManageHome({ ...query, pages: pagesRead() }));
      loadCounts();
    };

    const change = async (action: { type: string }) => {
      const outcome = await send(action);
      // Also after a failure: the change may have arrived all the same, or a colleague may have been faster.
      refresh();
      return outcome;
    };
    const publish = ({ id }: ManagedTask) =>
      void change(ManageHomeAction.operateManageHome({ ...query, id, operateType: 'online' }));
    const cancel = ({ id }: ManagedTask) =>
      void change(ManageHomeAction.operateManageHome({ ...query, id, operateType: 'offline' }));
    const deleteExpiredDrafts = () =>
      void change(ManageHomeAction.delDraftFinishedTaskAll({ staff }));
    /** Returns whether the new last day is saved. */
    const saveDelayDate = async (item: ManagedTask, date: string) => {
      const outcome = await change(ManageHomeAction.saveDelayDate({ ...query, item, date }));
      return !!outcome && !outcome.error;
    };
    const del = async (task: ManagedTask) => {
      const outcome = await change(ManageHomeAction.delManageHome({ ...query, id: task.id }));
      if (outcome?.error && isAlreadyShared(outcome.error)) await explainAlreadyShared(task);
    };
    const explainAlreadyShared = async (task: ManagedTask) => {
      const canCancel = state !== 'cancel' && state !== 'draft';
      if (!canCancel) {
        await Notification.alert({ message: ALREADY_SHARED, okText: '确定' });
        return;
      }
      const message = `${ALREADY_SHARED}，若希望其他未分享的员工不再分享，可以取消任务。是否取消本任务？`;
      if (await Notification.confirm({ message, okText: '确定' })) cancel(task);
    };
    return {
      load,
      loadMore,
      loadCounts,
      refresh,
      publish,
      cancel,
      del,
      deleteExpiredDrafts,
      saveDelayDate,
    };
  }, [staff, state, getState]);
}
