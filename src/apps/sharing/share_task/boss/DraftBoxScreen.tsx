import { useMemo, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { ManageHomeAction } from '#apps/sharing/tasks/actions.ts';
import { manageHome } from '#apps/sharing/tasks/managed_tasks.ts';
import { countByState } from '#apps/sharing/tasks/task_counts.ts';
import { SimplePagedList } from '#components/list/SimplePagedList.tsx';
import { Text } from '#components/text/Text.tsx';
import type { ManagedTask, TaskState } from '#features/share_tasks/records.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';
import { useSceneReturn } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import { useLoad, useSlice } from '#store/hooks.ts';
import { MiniProgramDialogue, type MiniProgramDialogueRef } from '../mini_program_dialogue';
import { NoRows } from './NoTasks';
import { ShareTaskManageCard } from './ShareTaskManageCard';
import { useTaskChanges } from './task_changes';
import { useConfirmed } from './task_operations';
import { usePutOnline } from './use_put_online';

interface Props {
  /** The home's current tab. It is loaded again after each change here. */
  listState: TaskState;
}

/** The boss's drafts. The back-end lists those that have ended last. */
function DraftBoxScreen({ listState }: Props) {
  const { staff } = useLaunch();
  const dispatch = useDispatch();
  const drafts = useSlice({ manageHome }).draft;
  const { draft_going_count: running } = useSlice(countByState).result;
  const { countsByState, del, delFinishedDrafts, online } = useTaskChanges('draft', listState);
  const dialogue = useRef<MiniProgramDialogueRef>(null);
  const ask = useConfirmed();

  const query = { staff, state: 'draft' as const };
  const load = () => dispatch(ManageHomeAction.loadManageHome(query));
  const refresh = () =>
    dispatch(
      ManageHomeAction.refreshManageHome({
        ...query,
        pages: drafts.page,
        successCountsFn: countsByState,
      }),
    );
  useLoad(() => {
    load();
    countsByState();
  });
  useSceneReturn(refresh);

  const putOnline = usePutOnline({ online, refresh, dialogue });
  const firstFinished = drafts.records.findIndex(({ isFinished }) => isFinished);
  const drawDraft = useMemo(() => {
    const deleteFinished = () => ask('你确定要删除这些任务吗?', delFinishedDrafts);
    return ({ item, index }: { item: ManagedTask; index: number }) => (
      <>
        {index === 0 && !item.isFinished && <RunningHead count={running} />}
        {index === firstFinished && <FinishedHead onDelete={deleteFinished} />}
        <ShareTaskManageCard tabType="draft" item={item} del={del} online={putOnline} />
      </>
    );
  }, [running, firstFinished, del, delFinishedDrafts, putOnline, ask]);

  return (
    <View style={styles.navBodyStyle}>
      <SimplePagedList
        store={drafts}
        load={load}
        refresh={refresh}
        loadMore={() =>
          dispatch(ManageHomeAction.loadMoreManageHome({ ...query, page: drafts.page + 1 }))
        }
        onEndReachedThreshold={2}
        itemView={drawDraft}
        empty={
          <NoRows icon="clipboard-text-outline">
            <Text style={local.note}>当前无草稿状态的分享任务</Text>
          </NoRows>
        }
      />
      <MiniProgramDialogue ref={dialogue} place="drafts" />
    </View>
  );
}

/** Stands above the drafts that can still be shared. */
const RunningHead = ({ count }: { count?: number }) => (
  <View style={local.heading}>
    <Text style={local.title}>
      您有<Text style={local.count}>{count}</Text>个草稿任务还未结束
    </Text>
    <Text style={local.note}>您可将其上线，让员工去分享</Text>
  </View>
);

/** Stands above the drafts whose last day has passed. */
const FinishedHead = ({ onDelete }: { onDelete: () => void }) => (
  <View style={local.heading}>
    <Text style={local.title}>以下任务已结束</Text>
    <Text accessibilityRole="button" style={local.link} onPress={onDelete}>
      全部删除
    </Text>
  </View>
);

export const draftBoxScene = scene({
  key: 'draftData',
  title: '草稿箱',
  screen: DraftBoxScreen,
  navBarStyle: styles.newNavBarStyle,
});

const local = StyleSheet.create({
  heading: {
    ...styles.layoutRowSpaceBetweenCenter,
    flexWrap: 'wrap',
    columnGap: Theme.PADDING_SM,
    marginTop: Theme.PADDING_LG,
    marginHorizontal: Theme.PADDING_LG,
  },
  title: { fontSize: 14, lineHeight: 20, color: Theme.TEXT_COLOR },
  count: { ...styles.number, color: Theme.DANGER_COLOR },
  note: { fontSize: 12, lineHeight: 20, color: Theme.CAPTION_TEXT_COLOR },
  link: { paddingVertical: 4, fontSize: 14, lineHeight: 20, color: Theme.CORVAN_DEPUTY_COLOR },
});
