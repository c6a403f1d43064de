import { useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { LoadingView } from '../../../../components/LoadingView';
import { NavBarButton } from '../../../../components/NavBarButton';
import { NavigationTabs } from '../../../../components/NavigationTabs';
import { SimplePagedList } from '../../../../components/SimplePagedList';
import { trackedPress } from '../../../../components/tracked_press';
import { CountByStateAction, ManageHomeAction } from '../../../../share_tasks/actions';
import { manageHome } from '../../../../share_tasks/managed_tasks';
import type { ManagedTask, TaskState } from '../../../../share_tasks/records';
import { countByState } from '../../../../share_tasks/task_counts';
import { styles } from '../../../../shell/common/styles';
import { useLaunch } from '../../../../shell/mini_app';
import { useRouter, useSceneBar, useSceneReturn } from '../../../../shell/router/hooks';
import { useLoad, useSlice } from '../../../../store/hooks';
import { draftBoxScene } from './DraftBoxScreen';
import { ShareTaskManageCard } from './ShareTaskManageCard';
import { TaskBottomBar } from './TaskBottomBar';

/** Where a boss plans the tasks and follows how they go. */
export function ShareTaskManageHome() {
  const { staff } = useLaunch();
  const dispatch = useDispatch();
  const [tab, setTab] = useState<Exclude<TaskState, 'draft'>>('going');
  const tasks = useSlice({ manageHome })[tab];
  const { tabs } = useSlice({ countByState });

  const asked = { staff, state: tab };
  const load = () => dispatch(ManageHomeAction.loadManageHome(asked));
  const countsByState = () => dispatch(CountByStateAction.loadCountByState({ staff }));
  const refresh = () => {
    dispatch(ManageHomeAction.refreshManageHome(asked));
    countsByState();
  };
  useLoad(load, [tab]);
  useLoad(countsByState);
  // A task may have been saved meanwhile, or put online.
  useSceneReturn(refresh);

  const drawTask = useMemo(
    () =>
      ({ item }: { item: ManagedTask }) => <ShareTaskManageCard tabType={tab} item={item} />,
    [tab],
  );
  const hasRows = tasks.records.length > 0;
  return (
    <View style={styles.navBodyStyle}>
      <DraftsButton listState={tab} />
      <NavigationTabs tabs={tabs} currentTab={tab} toggleTab={setTab} />
      <View style={local.body}>
        <SimplePagedList
          key={tab}
          // Rows that were there before stay legible under the sign that newer ones are coming.
          store={{ ...tasks, loading: tasks.loading && !hasRows }}
          load={load}
          refresh={refresh}
          loadMore={() =>
            dispatch(ManageHomeAction.loadMoreManageHome({ ...asked, page: tasks.page + 1 }))
          }
          onEndReachedThreshold={2}
          itemView={drawTask}
        />
        {tasks.loading && hasRows && <LoadingView style={StyleSheet.absoluteFill} />}
      </View>
      <TaskBottomBar />
    </View>
  );
}

function DraftsButton({ listState }: { listState: TaskState }) {
  const router = useRouter();
  const { draft_going_count: count = 0 } = useSlice({ countByState }).result;
  const open = trackedPress({
    event: 'share_task_management_task_draft',
    onPress: () => router.open(draftBoxScene, { listState }),
  });
  useSceneBar({
    right: (
      <View>
        <NavBarButton
          text="草稿箱"
          accessibilityLabel={count > 0 ? '草稿箱，有未结束的草稿' : undefined}
          onPress={open}
        />
        {count > 0 && <View pointerEvents="none" style={local.dot} />}
      </View>
    ),
  });
  return null;
}

const local = StyleSheet.create({
  body: { flex: 1 },
  dot: {
    position: 'absolute',
    top: 6,
    right: 6,
    width: 8,
    height: 8,
    borderRadius: 4,
    backgroundColor: '#FF4A4A',
  },
});
