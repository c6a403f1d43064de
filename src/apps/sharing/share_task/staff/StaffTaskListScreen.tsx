/*
 * Shows the user's share tasks in four tabs, page by page. The tab is local state and forms the
 * query together with `staff`, while the tasks and the counts live in the store. A change of the
 * tab loads or refreshes the list, and a return from another screen refreshes the list and the
 * counts. Each task is drawn as a card, with a heading above it if the record is marked for one,
 * and the headings share a single popup that is opened through a ref.
 */
import { useCallback, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { HighlightedText } from '#apps/sharing/HighlightedText.tsx';
import { CountByStateAction, ListHomeAction } from '#apps/sharing/tasks/actions.ts';
import { ownTasks } from '#apps/sharing/tasks/staff_tasks.ts';
import { countByState } from '#apps/sharing/tasks/task_counts.ts';
import { NavigationTabs } from '#components/bars/NavigationTabs.tsx';
import { BottomButton } from '#components/buttons/BottomButton.tsx';
import { useAsyncAction } from '#components/buttons/use_async_action.ts';
import { Glyph } from '#components/icon/Glyph.tsx';
import { SimplePagedList } from '#components/list/SimplePagedList.tsx';
import type { PopupRef } from '#components/popups/Popup.tsx';
import { Text } from '#components/text/Text.tsx';
import { getMiniProgramUserName } from '#features/share_tasks/mini_program.ts';
import type { StaffShareTask } from '#features/share_tasks/records.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';
import { useRouter, useSceneReturn } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import { useStillHere } from '#shell/router/use_still_here.ts';
import { Dudod, WeChatLaunchMiniProgram } from '#shell/services/device.ts';
import { useLoad, useSlice } from '#store/hooks.ts';
import { shopShareDataScene } from '../data/ShopShareDataScreen';
import { getSourceEventKey } from '../source';
import { NotSharedReasonPopup } from './NotSharedReasonPopup';
import { StaffTaskCard } from './StaffTaskCard';
import { TipBar, TipLink } from './TipBar';
import type { StaffTaskState } from './task_tip';

/**
 * `index` is the value that goes into the query as `state` and on to each card. The screen starts
 * with 'going', although it is the second tab.
 */
const tabs: { label: string; index: StaffTaskState; event: string }[] = [
  { label: '即将开始', index: 'will_begin', event: 'share_task_share_task_begin' },
  { label: '进行中', index: 'going', event: 'share_task_share_task_effective' },
  { label: '已结束', index: 'history', event: 'share_task_share_task_end' },
  { label: '已取消', index: 'cancel', event: 'share_task_share_task_waste' },
];

/** The tasks that the signed-in user is to share. */
export function StaffTaskListScreen() {
  const { staff, params } = useLaunch();
  const router = useRouter();
  const dispatch = useDispatch();
  const [state, setState] = useState<StaffTaskState>('going');

  // Built anew on each render, so the functions below act on the tab that is shown at that time.
  const query = { staff, state };
  const list = useSlice(ownTasks);
  const load = () => dispatch(ListHomeAction.loadListHome(query));
  const loadCounts = () => dispatch(CountByStateAction.loadCountByState({ staff }));
  // Passes the current page number as `pages`, so that a user who has scrolled on doesn't fall
  // back to the first page. At page 3 it passes 3, whereas `loadMore` would ask for page 4. The
  // counts are reloaded too, because the heading of the unshared tasks shows one of them.
  const refresh = () => {
    loadCounts();
    dispatch(ListHomeAction.refreshListHome({ ...query, pages: list.page }));
  };

  // The second event is the one that belongs to the 'going' tab. It is reported here because that
  // tab is open from the start, without the user having chosen it.
  useLoad(() => {
    Dudod.uploadDudodInfo('share_task_share_entrance', { source: getSourceEventKey(params.page) });
    Dudod.uploadDudodInfo('share_task_share_task_effective');
    // A boss opens this list from the home screen, which has already loaded the counts.
    if (!staff.isBoss) loadCounts();
  });
  const isTabRequested = useLoad(() => {
    // The tasks of the last visit stay visible while they are refreshed.
    const hasTasksOfTab = list.loaded && list.request?.state === state;
    // If the store holds 'history' and the user chooses 'going', `load` is called. If it already
    // holds 'going', a refresh is sent, here without `pages`, unlike in `refresh`.
    if (hasTasksOfTab) dispatch(ListHomeAction.refreshListHome(query));
    else load();
  }, [state]);

  // The user may have shared a task on the other screen.
  useSceneReturn(refresh);

  // One popup serves all headings. It is drawn outside the list, at the end of the screen.
  const reasonPopup = useRef<PopupRef>(null);
  // Keeps its identity between renders, so the list isn't handed a new function each time. `state`
  // has to be a dependency, or the cards would go on drawing the tip, button and figures of the
  // earlier tab. The ref needn't be listed, since its object stays the same.
  const drawTask = useCallback(
    ({ item }: { item: StaffShareTask }) => (
      <>
        <GroupHeading task={item} onExplain={() => reasonPopup.current?.show()} />
        <StaffTaskCard task={item} state={state} />
      </>
    ),
    [state],
  );

  const ifStillHere = useStillHere();
  // The launch needs the mini program's user name, so the lookup comes first on each press. If it
  // fails, nothing is launched.
  const [withdraw] = useAsyncAction(async () => {
    const { user_name } = await ifStillHere(getMiniProgramUserName(staff));
    const path = '/pages/reward/home/index?type=member';
    WeChatLaunchMiniProgram.launch({ user_name, path });
  }, '打开小程序失败');

  return (
    <View style={styles.navBodyStyle}>
      <NavigationTabs tabs={tabs} currentTab={state} toggleTab={setState} />
      <TipBar text="带奖励金任务达标后，奖励自动到账">
        <TipLink
          label="点此去提现"
          icon="chevron-right"
          event="share_task_share_withdraw"
          onPress={withdraw}
        />
      </TipBar>
      <SimplePagedList
        // Right after a change of the tab the store still holds the tasks of the other tab.
        store={isTabRequested ? list : { ...list, loading: true }}
        load={load}
        refresh={refresh}
        loadMore={() =>
          dispatch(ListHomeAction.loadMoreListHome({ ...query, page: list.page + 1 }))
        }
        onEndReachedThreshold={2}
        empty={<NoTasks state={state} />}
        itemView={drawTask}
      />
      {staff.roles.some(({ name }) => name === 'region_shopowner') && (
        <View style={[local.foot, styles.safeAreaInsetBottom]}>
          <BottomButton
            button={{
              label: '查看门店执行情况',
              event: 'share_task_share_shop_data',
              btnWrapStyle: local.footButton,
              // Opens the data of the user's own shop. The button exists only for users who have
              // the role 'region_shopowner' among their roles.
              onPress: () => {
                const { id, name } = staff.shop;
                router.open(shopShareDataScene, { shop_id: id, shop_name: name });
              },
            }}
          />
        </View>
      )}
      <NotSharedReasonPopup ref={reasonPopup} />
    </View>
  );
}

interface GroupHeadingProps {
  task: StaffShareTask;
  /** Opens the explanation why a shared task may count as unshared. */
  onExplain: () => void;
}

/** Shows a heading above the first unshared and above the first shared task, and nothing above the others. */
function GroupHeading({ task: { isUnSharedTips, isSharedTips }, onExplain }: GroupHeadingProps) {
  // This hook has to stay above the early return, because React requires the same hooks on every
  // render. The number comes from the store's counts and not from the loaded tasks, which may be
  // only the first pages.
  const { going_count: unsharedCount } = useSlice(countByState).result;
  if (isUnSharedTips) {
    // The inner braces stay in the text: a count of 3 gives `您有{3}个任务待分享`, which `HighlightedText`
    // receives as it is. The test with `== null` catches null and undefined but lets 0 through as
    // a number.
    return (
      <View style={local.group}>
        <HighlightedText
          style={local.groupName}
          text={unsharedCount == null ? '您有任务待分享' : `您有{${unsharedCount}}个任务待分享`}
        />
        <TipLink
          label="我已经分享了为什么提示未分享呢？"
          icon="help-circle-outline"
          event="share_task_share_tip"
          onPress={onExplain}
        />
      </View>
    );
  }
  // A task with both marks gets only the heading for unshared tasks, since that case has already
  // returned.
  return isSharedTips ? (
    <View style={local.group}>
      <Text style={local.groupName}>已分享任务</Text>
      <Text style={local.groupTip}>访问人数不够？分享到更多微信群提高曝光！</Text>
    </View>
  ) : null;
}

/**
 * Tasks under 'will_begin' and 'going' still call for sharing, so their empty tabs say that there
 * is nothing to share. The other two tabs only say that there are no tasks.
 */
const NoTasks = ({ state }: { state: StaffTaskState }) => {
  const isUnfinished = state === 'will_begin' || state === 'going';
  return (
    <View style={local.empty}>
      <Glyph name={isUnfinished ? 'share-variant' : 'history'} size={80} color={Theme.GRAY_4} />
      <Text style={local.emptyText}>{isUnfinished ? '暂无任务需要分享' : '暂无任务'}</Text>
    </View>
  );
};

export const staffTaskListScene = scene({
  key: 'listHome',
  title: '分享任务',
  screen: StaffTaskListScreen,
  navBarStyle: styles.newNavBarStyle,
});

/**
 * `group` wraps because the question in the link is long: if it doesn't fit beside the heading, it
 * moves to a line of its own.
 */
const local = StyleSheet.create({
  group: {
    ...styles.layoutRowSpaceBetweenCenter,
    flexWrap: 'wrap',
    columnGap: 8,
    marginTop: 12,
    paddingHorizontal: 12,
  },
  groupName: { fontSize: 13, lineHeight: 20, color: Theme.TEXT_COLOR },
  groupTip: { fontSize: 12, lineHeight: 18, color: Theme.CAPTION_TEXT_COLOR },
  empty: { ...styles.layoutCenterCenter, flex: 1, gap: Theme.PADDING_MD },
  emptyText: { fontSize: Theme.BASE_FONT_SIZE, color: Theme.CAPTION_TEXT_COLOR },
  foot: { ...styles.bt, flexDirection: 'row', backgroundColor: Theme.WHITE },
  footButton: { margin: 8, marginLeft: 12, marginRight: 12 },
});
