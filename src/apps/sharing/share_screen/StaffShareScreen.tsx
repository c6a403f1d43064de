/*
 * Shows one share task as a card with its name, reward, text and material, followed by a card of
 * instructions. The task comes either from the caller or from a load by id, and both ways end in
 * the same `Task` component. There, `useComposedPictures` supplies the pictures for display and
 * the `compose` function for the buttons, so both work with one set of pictures. The kind of
 * material and the task's status then decide which parts appear.
 */
import { StyleSheet, View } from 'react-native';
import { ownTaskDetail } from '#apps/sharing/tasks/staff_tasks.ts';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { LoadedView } from '#components/loading/LoadedView.tsx';
import { WxText } from '#components/rich_text/WxText.tsx';
import { Text } from '#components/text/Text.tsx';
import type { StaffShareTask } from '#features/share_tasks/records.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';
import { useFormScene } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import { useLoaded } from '#store/hooks.ts';
import { formatTaskReward } from '../format_task_reward';
import { HighlightedText } from '../HighlightedText';
import { howToShare, materialKind } from './how_to';
import { ShareButtons } from './ShareButtons';
import { ShareMaterial } from './ShareMaterial';
import { useComposedPictures } from './use_composed_pictures';

interface Props {
  /** The task from the list. If missing, the screen loads the task that the page parameter `task_id` names. */
  item?: StaffShareTask;
}

function StaffShareScreen({ item }: Props) {
  const { staff, params } = useLaunch();
  // With an `item` this argument is false in place of load parameters, and the store is not used
  // below. The hook still has to be called, since React needs the same hooks in the same order at
  // each render.
  const store = useLoaded(ownTaskDetail, !item && { staff, id: params.task_id });
  // A form scene doesn't reload the task after a long absence, so the composed pictures stay valid.
  useFormScene();
  // This return must stay below the hooks, or they would be skipped for a task that came from the
  // list.
  if (item) return <Task task={item} />;
  return <LoadedView store={store}>{(task) => <Task task={task} />}</LoadedView>;
}

/**
 * A status that isn't listed, such as 'going', gives undefined and so no notice. The buttons check
 * for 'going' themselves, so an unknown status shows neither buttons nor notice.
 */
const notices: Record<string, string | undefined> = {
  will_begin: '任务未开始',
  history: '任务已结束',
  cancel: '任务已取消',
};

/**
 * Expects a complete task, so its hooks can start on the pictures at the first render without a
 * loading state.
 */
function Task({ task }: { task: StaffShareTask }) {
  const { staff } = useLaunch();
  const { pictures, compose } = useComposedPictures(task, staff.retailer.code);
  // Null means a picture task without pictures. Both the buttons and the instructions depend on
  // it, so such a task shows just its head, text and an empty grid.
  const kind = materialKind(task);
  const notice = notices[task.status];
  return (
    <ScrollView
      style={styles.navBodyStyle}
      contentContainerStyle={[local.cards, styles.safeAreaBottom(8)]}
    >
      <View style={local.card}>
        <View style={local.head}>
          <Text style={local.name}>{task.name}</Text>
          {task.enable_reward && <HighlightedText style={local.reward} text={rewardText(task)} />}
        </View>
        <WxText disabled textContent={task.share_text} />
        <ShareMaterial task={task} pictures={pictures} />
        {kind && task.status === 'going' && (
          <ShareButtons task={task} kind={kind} compose={compose} />
        )}
        {notice && <Text style={local.notice}>{notice}，无法分享</Text>}
      </View>
      {kind && (
        <View style={local.card}>
          <Text accessibilityRole="header" style={local.title}>
            怎么分享
          </Text>
          {howToShare(kind, task).map((step) => (
            <HighlightedText key={step} style={local.step} text={step} />
          ))}
        </View>
      )}
    </ScrollView>
  );
}

/**
 * Braces mark the parts that `HighlightedText` stands out. A condition of 10 gives “{10}人访问
 * 奖励{…}元” with the formatted amount in the second braces. A condition of 0 or none drops the
 * visitors, and a missing amount reads as 0, so an empty configuration gives “奖励{0}元”.
 */
function rewardText({ reward_config }: StaffShareTask): string {
  const { condition, amount } = reward_config ?? {};
  const visits = condition ? `{${condition}}人访问 ` : '';
  return `${visits}奖励{${amount ? formatTaskReward(amount) : 0}}元`;
}

export const staffShareScene = scene({
  key: 'listDetail',
  title: '任务详情',
  screen: StaffShareScreen,
  navBarStyle: styles.newNavBarStyle,
});

const local = StyleSheet.create({
  cards: { gap: 8, padding: 8 },
  card: { padding: 12, borderRadius: 8, backgroundColor: Theme.WHITE },
  head: { ...styles.layoutRowSpaceBetweenCenter, flexWrap: 'wrap', columnGap: 12, rowGap: 4 },
  name: { flexShrink: 1, fontSize: 16, lineHeight: 22, fontWeight: '600', color: Theme.TEXT_COLOR },
  reward: { fontSize: 12, lineHeight: 18, color: Theme.CAPTION_TEXT_COLOR },
  notice: {
    marginTop: 12,
    fontSize: 13,
    lineHeight: 18,
    textAlign: 'right',
    color: Theme.CAPTION_TEXT_COLOR,
  },
  title: { marginBottom: 4, fontSize: 15, fontWeight: '600', color: Theme.TEXT_COLOR },
  step: { marginTop: 6, fontSize: 13, lineHeight: 21, color: Theme.PARAGRAPH_TEXT_COLOR },
});
