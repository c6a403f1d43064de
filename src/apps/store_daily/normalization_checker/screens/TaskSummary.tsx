/*
 * Shows how far one shop has come in a work flow, for use both as a row of the task list and as
 * the head of the detail screen. The figures come ready from the `TaskRow` and are only formatted
 * here. The chosen day, read through `useDay`, decides whether the state label appears.
 * `FlowTotal` stands apart because its number belongs to the flow and not to a shop.
 */
import { StyleSheet, View } from 'react-native';
import { CallButton } from '#components/buttons/CallButton.tsx';
import { Text } from '#components/text/Text.tsx';
import { Formatter } from '#shell/common/formatter.ts';
import { Theme } from '#shell/common/theme.ts';
import { Toast } from '#shell/services/toast.ts';
import type { TaskRow, WorkFlow } from '../store/work_checks';
import { useDay } from './DayBar';

/**
 * Two states share the label "已提交", so a task completed automatically looks the same as one that
 * was handed in. A state without an entry is shown as it came.
 */
const stateLabels: Record<string, string> = {
  executing: '执行中',
  finished: '已提交',
  auto_completed: '已提交',
  not_execute: '未执行',
};

/** One shop's progress, with a button to call its manager. */
export function TaskSummary({ task }: { task: TaskRow }) {
  // Read from the shared scope and not from the task, so the label disappears as soon as another
  // day is chosen, even while the old row is still on screen.
  const { isToday } = useDay();
  // A task can lack a manager. The name then reads "暂无", as it does for an empty name, and the
  // call button gets no phone number, the case `onMissing` answers with a message.
  const { shop, shop_manager, state, item_finished_percent } = task;
  const { item_finished, item_skipped, item_init } = task;
  return (
    <View style={local.box}>
      <View style={local.line}>
        <Text numberOfLines={2} style={local.shop}>
          {shop?.name}
        </Text>
        <Text style={local.percent}>
          完成度: {Formatter.formatPercent(item_finished_percent, 1)}
        </Text>
      </View>
      <View style={local.line}>
        <Text numberOfLines={1} style={local.manager}>
          店长: {shop_manager?.name || '暂无'}
        </Text>
        <CallButton
          label="联系Ta"
          phone={shop_manager?.phone}
          onMissing={() => Toast.info('暂无手机号，请联系后台人员处理!', 1)}
        />
        <View style={local.space} />
        {isToday && (
          <Text style={[local.state, state === 'executing' && local.executing]}>
            {stateLabels[state] ?? state}
          </Text>
        )}
      </View>
      <View style={local.line}>
        <Text style={local.count}>完成项数: {item_finished}</Text>
        <Text style={local.count}>确认不做项数: {item_skipped}</Text>
        <Text style={local.count}>未做项数: {item_init}</Text>
      </View>
    </View>
  );
}

/** The number of items that each shop has to do. */
export function FlowTotal({ flow }: { flow: WorkFlow }) {
  // Takes the total from the flow, so it can show before any task is loaded.
  return <Text style={local.total}>总任务项数: {flow.item_total}</Text>;
}

/**
 * `executing` only overrides the colour of `state`, so it must come after it in the style array.
 */
const local = StyleSheet.create({
  total: {
    paddingHorizontal: Theme.PADDING_MD,
    paddingVertical: Theme.PADDING_SM,
    fontSize: 12,
    color: '#4d4d4d',
  },
  box: {
    padding: Theme.PADDING_MD,
    gap: Theme.V_SPACING_SM,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: '#dadada',
    backgroundColor: Theme.WHITE,
  },
  line: { flexDirection: 'row', alignItems: 'center', gap: Theme.PADDING_MD },
  shop: { flex: 1, fontSize: 16, color: '#636363' },
  percent: { fontSize: 14, color: Theme.DANGER_COLOR },
  manager: { flexShrink: 1, fontSize: 14, color: '#4D4D4D' },
  space: { flex: 1 },
  state: { fontSize: 14, color: Theme.DEPUTY_COLOR },
  executing: { color: Theme.DANGER_COLOR },
  count: { fontSize: 12, color: '#4D4D4D' },
});
