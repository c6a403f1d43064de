/*
 * Lists the boss's drafts and lets him edit, publish or delete them. `useManagedTasks` supplies
 * the paged records together with the operations; paging goes to the list, the operations go to
 * the cards. Going online takes a detour through `useCheckAndPublish`, which gets both `publish`
 * and the ref of the dialogue mounted below the list. The two headings are not rows of their own:
 * the row renderer draws each above the first card of its group.
 */
import { useMemo, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { countByState } from '#apps/sharing/tasks/task_counts.ts';
import { SimplePagedList } from '#components/list/SimplePagedList.tsx';
import { Text } from '#components/text/Text.tsx';
import type { ManagedTask } from '#features/share_tasks/records.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { scene } from '#shell/router/router.ts';
import { useSlice } from '#store/hooks.ts';
import { MiniProgramDialogue, type MiniProgramDialogueRef } from '../mini_program_dialogue';
import { NoRows } from './NoTasks';
import { ShareTaskManageCard } from './ShareTaskManageCard';
import { useConfirmation } from './task_operations';
import { useCheckAndPublish } from './use_check_and_publish';
import { useManagedTasks } from './use_managed_tasks';

/** The boss's drafts. The back-end lists those that have expired (`isFinished`) after the others. */
function DraftBoxScreen() {
  const {
    tasks: drafts,
    load,
    loadMore,
    refresh,
    publish,
    del,
    deleteExpiredDrafts,
  } = useManagedTasks('draft');
  // Taken from the counts by state and not from the loaded rows, which may be just the first pages
  // of the drafts.
  const { draft_going_count: unexpiredCount } = useSlice(countByState).result;
  const dialogue = useRef<MiniProgramDialogueRef>(null);
  const ask = useConfirmation();

  const checkAndPublish = useCheckAndPublish({ publish, dialogue });
  // -1 while no loaded draft has expired; no row has that index, so the heading stays away. As the
  // expired drafts come last, one index splits the list: with `isFinished` of false, false, true
  // it is 2, and the heading stands above the third card.
  const firstExpiredIndex = drafts.records.findIndex(({ isFinished }) => isFinished);
  // The renderer stays the same until a value it reads changes. If `firstExpiredIndex` were
  // missing from the dependencies, the heading would stay at its old row after a deletion or a new
  // page.
  const drawDraft = useMemo(() => {
    const deleteExpired = () => ask('你确定要删除这些任务吗?', deleteExpiredDrafts);
    // If the very first draft has expired, both indexes are 0, and the test of `isFinished` keeps
    // the heading for unexpired drafts away.
    return ({ item, index }: { item: ManagedTask; index: number }) => (
      <>
        {index === 0 && !item.isFinished && <UnexpiredHeading count={unexpiredCount} />}
        {index === firstExpiredIndex && <ExpiredHeading onDelete={deleteExpired} />}
        <ShareTaskManageCard tabType="draft" item={item} del={del} online={checkAndPublish} />
      </>
    );
  }, [unexpiredCount, firstExpiredIndex, del, deleteExpiredDrafts, checkAndPublish, ask]);

  return (
    <View style={styles.navBodyStyle}>
      <SimplePagedList
        store={drafts}
        load={load}
        refresh={refresh}
        loadMore={loadMore}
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

const UnexpiredHeading = ({ count }: { count?: number }) => (
  <View style={local.heading}>
    <Text style={local.title}>
      您有<Text style={local.count}>{count}</Text>个草稿任务还未结束
    </Text>
    <Text style={local.note}>您可将其上线，让员工去分享</Text>
  </View>
);

const ExpiredHeading = ({ onDelete }: { onDelete: () => void }) => (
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
