/*
 * Lets the boss look through the tasks by state and start each operation on them. `tab` steers the
 * screen: it selects the records, the buttons on the cards and the text of an empty list. Each
 * popup is mounted once for the whole list, and a card opens it by passing its task to `show` on a
 * ref. From the "more" popup the way can lead on to the popups for delaying and for notifying
 * staff. The drafts have a screen of their own, reached from the navigation bar.
 */
import { useCallback, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { countByState } from '#apps/sharing/tasks/task_counts.ts';
import { NavBarButton } from '#components/bars/NavBarButton.tsx';
import { NavigationTabs } from '#components/bars/NavigationTabs.tsx';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { trackedPress } from '#components/buttons/tracked_press.ts';
import { Glyph } from '#components/icon/Glyph.tsx';
import { SimplePagedList } from '#components/list/SimplePagedList.tsx';
import { LoadingView } from '#components/loading/LoadingView.tsx';
import type { PopupRef } from '#components/popups/Popup.tsx';
import { Text } from '#components/text/Text.tsx';
import type { ManagedTask, TaskState } from '#features/share_tasks/records.ts';
import { Settings } from '#settings.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useRouter, useSceneBar } from '#shell/router/hooks.tsx';
import { useSlice } from '#store/hooks.ts';
import { draftBoxScene } from './DraftBoxScreen';
import { Introduction, NewTaskHint, NoTasks } from './NoTasks';
import { ShareTaskDelayPopup } from './ShareTaskDelayPopup';
import { ShareTaskManageCard } from './ShareTaskManageCard';
import { ShareTaskMorePopup, type TaskPopupRef } from './ShareTaskMorePopup';
import { ShareTaskNotifyStaffPopup } from './ShareTaskNotifyStaffPopup';
import { ShareTaskTipImagePopup } from './ShareTaskTipImagePopup';
import { ShareTaskVisitCountPopup } from './ShareTaskVisitCountPopup';
import { TaskBottomBar } from './TaskBottomBar';
import { useManagedTasks } from './use_managed_tasks';

/** The boss's tasks in four tabs, with their results and operations. */
export function ShareTaskManageHome() {
  // The type leaves out `draft`, so the tabs cannot switch this screen to the drafts.
  const [tab, setTab] = useState<Exclude<TaskState, 'draft'>>('going');
  const { tabs } = useSlice(countByState);
  // Follows `tab`, so the records and the operations belong to the tab that is shown.
  const { tasks, load, loadMore, refresh, cancel, del, saveDelayDate } = useManagedTasks(tab);
  useDraftsButton();

  // With refs, opening a popup does not render this screen and its list again. `tipPopup` has
  // another type because it is shown without a task.
  const morePopup = useRef<TaskPopupRef>(null);
  const visitsPopup = useRef<TaskPopupRef>(null);
  const noticePopup = useRef<TaskPopupRef>(null);
  const delayPopup = useRef<TaskPopupRef>(null);
  const tipPopup = useRef<PopupRef>(null);

  // The refs can be missing from the dependencies: they stay the same objects for the life of the
  // screen, and `current` is read at the press, when the popups are mounted. `tab` must be there,
  // or the cards would keep the buttons of the tab before.
  const drawTask = useCallback(
    ({ item }: { item: ManagedTask }) => (
      <ShareTaskManageCard
        tabType={tab}
        item={item}
        del={del}
        delay={(task) => delayPopup.current?.show(task)}
        more={(task) => morePopup.current?.show(task)}
        visit={(task) => visitsPopup.current?.show(task)}
      />
    ),
    [tab, del],
  );

  const { records, total, loading, refreshing, error } = tasks;
  const hasRows = records.length > 0;
  // Of the introduction and the tips bar at most one is visible. An empty tab of running tasks
  // gets the introduction, any other case the tips, and each needs its picture in the settings.
  // Without the introduction's picture the empty tab falls back to `NoTasks` and its button.
  const isGoingTabEmpty = tab === 'going' && total === 0;
  const showsIntroduction = isGoingTabEmpty && !!Settings.shareTaskIntroPicture;
  const showsTips = !isGoingTabEmpty && !!Settings.shareTaskTipPicture;
  // The key mounts a new list for each tab, so the scroll position of one tab does not carry over
  // to the next. The list is told that it is loading only while it has no rows; with rows, the
  // veil shows it instead. The hint waits for the end of loading and refreshing and stays away
  // after an error, because only then is it certain that no task is running.
  return (
    <View style={styles.navBodyStyle}>
      <NavigationTabs tabs={tabs} currentTab={tab} toggleTab={setTab} />
      {showsTips && <TipsBar onPress={() => tipPopup.current?.show()} />}
      <View style={local.body}>
        <SimplePagedList
          key={tab}
          // The rows of an earlier visit to the tab stay visible while it loads.
          store={{ ...tasks, loading: loading && !hasRows }}
          load={load}
          refresh={refresh}
          loadMore={loadMore}
          onEndReachedThreshold={2}
          contentContainerStyle={local.rows}
          itemView={drawTask}
          empty={showsIntroduction ? <Introduction /> : <NoTasks tab={tab} />}
        />
        {showsIntroduction && !loading && !refreshing && !error && <NewTaskHint />}
        {loading && hasRows && <LoadingView style={local.veil} />}
      </View>
      <TaskBottomBar />
      <ShareTaskMorePopup
        ref={morePopup}
        tabType={tab}
        del={del}
        cancel={cancel}
        delay={(task) => delayPopup.current?.show(task)}
        notice={(task) => noticePopup.current?.show(task)}
      />
      <ShareTaskVisitCountPopup ref={visitsPopup} />
      <ShareTaskNotifyStaffPopup ref={noticePopup} />
      <ShareTaskDelayPopup ref={delayPopup} save={saveDelayDate} />
      <ShareTaskTipImagePopup ref={tipPopup} />
    </View>
  );
}

const TipsBar = ({ onPress }: { onPress: () => void }) => (
  <Touchable onPress={onPress} style={local.tips}>
    <Glyph name="lightbulb" size={18} color={Theme.ACCENT_COLOR} />
    <Text style={local.tipsText}>分享任务如何帮你增加活动曝光，提升活动效果？</Text>
    <Glyph name="chevron-right" size={18} color={Theme.ACCENT_COLOR} />
  </Touchable>
);

/** Puts the button 草稿箱 into the navigation bar, with a red dot while there are drafts whose last day has not passed. */
function useDraftsButton() {
  const router = useRouter();
  // Without a count, for instance before the counts are loaded, there is no dot.
  const { draft_going_count: count = 0 } = useSlice(countByState).result;
  const open = trackedPress({
    event: 'share_task_management_task_draft',
    onPress: () => router.open(draftBoxScene),
  });
  // The label tells screen readers what the dot tells the eye. The dot lies over the button and
  // ignores touches, so a press on it still opens the drafts.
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
}

/**
 * `body` is the frame for what lies over the list: the veil fills it, and the hint sits at its
 * bottom edge, just above the bottom bar. `flexGrow` in `rows` lets the view for an empty tab take
 * the full height.
 */
const local = StyleSheet.create({
  tips: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Theme.PADDING_XS,
    minHeight: 40,
    paddingHorizontal: Theme.PADDING_MD,
    backgroundColor: '#FFF7ED',
  },
  tipsText: { flex: 1, fontSize: 13, lineHeight: 18, color: Theme.ACCENT_COLOR },
  body: { flex: 1 },
  rows: { flexGrow: 1 },
  /** Fades the rows while they load, but lets presses through. */
  veil: {
    ...StyleSheet.absoluteFill,
    pointerEvents: 'none',
    backgroundColor: 'rgba(247, 247, 247, 0.7)',
  },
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
