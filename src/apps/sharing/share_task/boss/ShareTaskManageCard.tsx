/*
 * Draws one task as a card with its head, up to three figures and a row of buttons. The list it is
 * in, given by `tabType`, decides which of these appear. A button's label is also the name of its
 * operation: a press hands the label and the task to `operate`, which `useTaskOperations` builds
 * from the tab and the parent's handlers. `Figures` prepares the numbers and their tags, and
 * `Figure` lays out one column.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { Text } from '#components/text/Text.tsx';
import type { ManagedTask, TaskState } from '#features/share_tasks/records.ts';
import { Formatter } from '#shell/common/formatter.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { performDetailScene } from '../data/PerformDetailScreen';
import { ShareTaskLevelTag } from './ShareTaskLevelTag';
import { TaskHead } from './TaskHead';
import { type TaskHandlers, type TaskOperation, useTaskOperations } from './task_operations';

/**
 * Drawn from left to right in this order. The labels double as React keys, so a label may occur
 * only once in a row. They are values of `TaskOperation`, and changing the wording here alone does
 * not compile.
 */
const buttons: Record<TaskState, TaskOperation[]> = {
  draft: ['编辑', '上线', '删除'],
  will_begin: ['编辑', '延期', '更多'],
  going: ['效果数据', '延期', '更多'],
  history: ['效果数据', '复制', '更多'],
  cancel: ['查看', '删除', '复制'],
};
/**
 * In the other two states, `draft` and `will_begin`, the card has only its head and buttons.
 */
const statesWithFigures: TaskState[] = ['going', 'history', 'cancel'];

/**
 * The handlers come from the parent, and each list passes those for its own buttons: the draft box
 * gives `del` and `online`, the home screen `del`, `delay` and `more`.
 */
interface ShareTaskManageCardProps extends TaskHandlers {
  /** The list that the card is in. */
  tabType: TaskState;
  item: ManagedTask;
  /** Opens the explanation of the number of visitors. */
  visit?: (task: ManagedTask) => void;
}

/** A task in the boss's lists, with its results and operations. */
export function ShareTaskManageCard({
  tabType,
  item,
  visit: explainVisitors,
  ...handlers
}: ShareTaskManageCardProps) {
  // `visit` was taken out of the props above because it belongs to a figure and not to a button.
  // What remains in `handlers` is meant for the operations.
  const operate = useTaskOperations(tabType, handlers);
  // The buttons are 34 high but react to presses over 46, as `hitSlop` adds 6 above and below.
  // Nothing is added at the sides, where the next button is.
  return (
    <View style={local.card}>
      <TaskHead {...item} />
      {statesWithFigures.includes(tabType) && (
        <Figures task={item} explainVisitors={explainVisitors} />
      )}
      <View style={local.buttons}>
        {buttons[tabType].map((label) => (
          <Touchable
            key={label}
            hitSlop={{ top: 6, bottom: 6 }}
            onPress={() => operate(label, item)}
            style={local.button}
          >
            <Text style={local.buttonText}>{label}</Text>
          </Touchable>
        ))}
      </View>
    </View>
  );
}

interface FiguresProps {
  task: ManagedTask;
  /**
   * The draft box passes none, which does no harm because drafts have no figures.
   */
  explainVisitors?: (task: ManagedTask) => void;
}

/**
 * Each column compares two counts. 45 sharers among 50 staff read 45/50 with the tag 执行力强, since
 * 90% just reaches the top level. Visitors are compared with another count of visitors, so their
 * percentage can pass 100: 120 against 100 give 120% in the colour of the top level. Buyers among
 * members show the counts, the percentage and the level in words.
 */
function Figures({ task, explainVisitors }: FiguresProps) {
  const router = useRouter();
  const { id, name, shared_staffs_num, total_staffs_num, compare_visit_num } = task;
  const {
    shared_num: visitors,
    total_shopped_member_num: buyers,
    shared_members_num: members,
  } = task;
  const { formatNumber } = Formatter;
  return (
    <View style={local.figures}>
      <Figure
        label="分享员工数"
        value={`${formatNumber(shared_staffs_num)}/${formatNumber(total_staffs_num)}`}
        onPress={() => router.open(performDetailScene, { title: name ?? '', id })}
        tag={
          <ShareTaskLevelTag
            type="employees"
            showType="txt"
            molecular={shared_staffs_num}
            denominator={total_staffs_num}
          />
        }
      />
      <Figure
        label="访问人数"
        value={formatNumber(visitors)}
        tag={
          <Touchable
            accessibilityLabel="访问人数说明"
            hitSlop={12}
            onPress={() => explainVisitors?.(task)}
            style={local.compared}
          >
            <ShareTaskLevelTag
              // Compares with the visitors of an earlier task. The type only decides the colours.
              type="employees"
              showType="num"
              molecular={visitors}
              denominator={compare_visit_num}
            />
            <Glyph name="help-circle-outline" size={14} color={Theme.GRAY_5} />
          </Touchable>
        }
      />
      <Figure
        label="会员购买转化率"
        value={`${formatNumber(buyers)}/${formatNumber(members)}`}
        rate={Formatter.formatPercent(Number(buyers) / Number(members), 1)}
        tag={
          <ShareTaskLevelTag
            type="members"
            showType="txt"
            molecular={buyers}
            denominator={members}
          />
        }
      />
    </View>
  );
}

interface FigureProps {
  label: string;
  value: string;
  /** Drawn after the value. */
  rate?: string;
  /**
   * Makes the value a button with an arrow behind it. Without it the value is disabled and has no
   * role for screen readers.
   */
  onPress?: () => void;
  /**
   * Placed below the pressable value and not inside it, so a tag can have a press of its own, as
   * the one for visitors does.
   */
  tag: ReactNode;
}

/**
 * Two counts and a percentage may be too wide for a third of the card. The value then gets a
 * smaller font instead of a second line.
 */
const Figure = ({ label, value, rate, onPress, tag }: FigureProps) => (
  <View style={local.column}>
    <Text style={local.label}>{label}</Text>
    <Touchable
      accessibilityRole={onPress && 'button'}
      disabled={!onPress}
      hitSlop={8}
      onPress={onPress}
      style={local.figure}
    >
      <Text numberOfLines={1} adjustsFontSizeToFit style={local.value}>
        {value}
        {!!rate && <Text style={local.rate}>({rate})</Text>}
      </Text>
      {!!onPress && <Glyph name="chevron-right" size={16} color={Theme.GRAY_5} />}
    </Touchable>
    {tag}
  </View>
);

/**
 * `flex: 1` gives the columns equal widths, and the buttons too. `flexShrink` on the value leaves
 * room for the arrow beside it, and the radius of 17 is half the button's height, which makes its
 * ends round.
 */
const local = StyleSheet.create({
  card: {
    marginTop: Theme.PADDING_MD,
    marginHorizontal: Theme.PADDING_MD,
    padding: Theme.PADDING_MD,
    borderRadius: 8,
    backgroundColor: Theme.WHITE,
  },
  figures: { flexDirection: 'row', marginTop: Theme.PADDING_MD },
  column: { flex: 1, alignItems: 'center' },
  label: { fontSize: 12, lineHeight: 18, color: Theme.CAPTION_TEXT_COLOR },
  figure: { ...styles.layoutRowCenterCenter, minHeight: 26 },
  value: { ...styles.number, flexShrink: 1, fontSize: 15, lineHeight: 22, color: Theme.TEXT_COLOR },
  rate: { fontSize: 11, fontWeight: '400' },
  compared: { flexDirection: 'row', alignItems: 'center', gap: 3 },
  buttons: {
    flexDirection: 'row',
    gap: Theme.PADDING_MD,
    marginTop: Theme.PADDING_MD,
    paddingTop: Theme.PADDING_MD,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: Theme.BORDER_COLOR,
  },
  button: {
    ...styles.layoutCenterCenter,
    flex: 1,
    height: 34,
    borderRadius: 17,
    borderWidth: 1,
    borderColor: Theme.CORVAN_DEPUTY_COLOR,
  },
  buttonText: { fontSize: 13, color: Theme.CORVAN_DEPUTY_COLOR },
});
