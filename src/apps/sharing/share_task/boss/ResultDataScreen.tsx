/*
 * Shows how a task was shared and what visitors bought, and lets the boss step to its neighbours
 * without leaving the screen. The props only seed the state; from then on the state decides which
 * task is loaded, shown and tracked. Its id and dates are the parameters for `useLoaded`, so a
 * step asks for other figures. The neighbours come from the records of `manageHome` in the store,
 * and `TaskResult` turns the answer into two cards.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { ResultDataAction } from '#apps/sharing/tasks/actions.ts';
import { manageHome } from '#apps/sharing/tasks/managed_tasks.ts';
import { resultData } from '#apps/sharing/tasks/statistics.ts';
import { BottomButton } from '#components/buttons/BottomButton.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { LoadedView } from '#components/loading/LoadedView.tsx';
import type { TaskFigures } from '#features/share_tasks/figures.ts';
import type { ManagedTask, TaskState } from '#features/share_tasks/records.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';
import { scene } from '#shell/router/router.ts';
import { Notification } from '#shell/services/notification.ts';
import { type Id, isSameId } from '#store/answer.ts';
import { useLoaded, useSlice } from '#store/hooks.ts';
import { formatCount, formatSales, ratio } from '../data/figures';
import { Figure, LevelCard } from '../data/OverviewCards';
import { rateText } from './ShareTaskLevelTag';
import { TaskHead } from './TaskHead';

/**
 * The first four fields describe the task shown at the start and are not read again after the
 * first render. `tabType` is read on each render.
 */
interface Props {
  task_id: Id;
  start_date: string;
  end_date: string;
  task_name: string;
  /** The list that the buttons 上一个任务 and 下一个任务 step through. */
  tabType: TaskState;
}

/** The results of one task, from its first to its last day. */
function ResultDataScreen({ tabType, ...firstTask }: Props) {
  const { staff } = useLaunch();
  const dispatch = useDispatch();
  // The name is split off because it is only displayed. The rest, an id and two dates, is spread
  // into the parameters of both `useLoaded` and `refreshResultData`, so that loading and
  // refreshing ask for the same task.
  const [{ task_name, ...task }, setTask] = useState(firstTask);
  const tasks = useSlice({ manageHome })[tabType].records;
  const data = useLoaded(resultData, { staff, ...task });

  // Goes one place down the list for 1 and one up for -1. Suppose overlapping pages give the ids
  // 9, 8, 7, 7, 6 and 7 is shown: forward starts from the last 7 and reaches 6, backward starts
  // from the first and reaches 8. Forward from the first 7 would arrive at 7 again, and the button
  // would seem stuck.
  const step = (by: 1 | -1) => {
    const isShown = ({ id }: ManagedTask) => isSameId(id, task.task_id);
    // Pages of the list may overlap, and then the shown task is in the list twice.
    const index = by > 0 ? tasks.findLastIndex(isShown) : tasks.findIndex(isShown);
    // A task that has left the list has index -1, and without the test a step forward would land
    // on the first row. At either end of the list the index falls outside the array and gives
    // undefined, which leads to the message.
    const next = index < 0 ? undefined : tasks[index + by];
    if (!next) {
      const message = by < 0 ? '当前任务为最新任务' : '当前任务为最后一个任务';
      Notification.alert({ message, okText: '确认' });
      return;
    }
    // The list and the request for figures name the fields differently: `id` becomes `task_id`,
    // and `begin_date` becomes `start_date`. All four are set at once, so the head never shows the
    // name of one task with the dates of another.
    const { id, name, begin_date, end_date } = next;
    setTask({ task_id: id, task_name: name, start_date: begin_date, end_date });
  };
  // With "click" a toast tells that the figures are loading.
  const refresh = () =>
    dispatch(ResultDataAction.refreshResultData({ staff, ...task, refreshType: 'click' }));
  // `event` serves twice, as the React key and, with a prefix, as the name of the tracked event.
  // Refreshing is disabled while figures are on their way, but the boss can still step on to
  // another task.
  const buttons = [
    { label: '上一个任务', event: 'view_result_pre', onPress: () => step(-1) },
    {
      label: '刷新',
      event: 'refresh_result',
      onPress: refresh,
      disabled: data.refreshing || data.loading,
    },
    { label: '下一个任务', event: 'view_result_next', onPress: () => step(1) },
  ];
  // The head stands outside `LoadedView`, so after a step the new name and dates are visible
  // before the figures arrive. An answer without keys counts as empty.
  return (
    <View style={styles.navBodyStyle}>
      <ScrollView contentContainerStyle={local.body}>
        <View style={local.task}>
          <TaskHead name={task_name} begin_date={task.start_date} end_date={task.end_date} />
        </View>
        <LoadedView
          store={data}
          isEmpty={Object.keys(data.result).length === 0}
          style={local.clear}
        >
          <TaskResult result={data.result} />
        </LoadedView>
      </ScrollView>
      <View style={[local.bar, styles.safeAreaInsetBottom]}>
        <View style={local.buttons}>
          {buttons.map(({ event, ...button }) => (
            <BottomButton
              key={event}
              button={{
                ...button,
                event: `share_task_management_${event}`,
                properties: { task_id: task.task_id },
              }}
            />
          ))}
        </View>
      </View>
    </View>
  );
}

/**
 * Each rate is worked out twice from the same pair of counts: `ratio` gives the card its number,
 * `rateText` gives the text. 17 sharers among 20 staff read "85.0%", and no sharers read "0%".
 */
function TaskResult({ result }: { result: TaskFigures }) {
  const { shared_staffs_num: sharers, total_staffs_num: staffs } = result;
  // Conversion is measured against the members in `shared_members_num`. All visitors are in
  // `shared_num`, which appears only as a count in the first card.
  const { total_shopped_member_num: buyers, shared_members_num: members } = result;
  return (
    <>
      <LevelCard
        title="执行效果"
        type="employees"
        rate={ratio(sharers, staffs)}
        source="效果数据-执行效果"
      >
        <View style={local.figures}>
          <Figure
            label="分享员工数"
            value={`${formatCount(sharers)} / ${formatCount(staffs)}`}
            unit="人"
          />
          <Figure label="员工执行率" value={rateText(sharers, staffs)} unit="" />
          <Figure label="访问人数" value={formatCount(result.shared_num)} unit="人" />
        </View>
      </LevelCard>
      <LevelCard
        title="转化效果"
        type="members"
        rate={ratio(buyers, members)}
        source="效果数据-转化效果"
      >
        <View style={local.figures}>
          <Figure
            label="会员购买人数"
            value={`${formatCount(buyers)} / ${formatCount(members)}`}
            unit="人"
          />
          <Figure label="会员购买转化率" value={rateText(buyers, members)} unit="" />
        </View>
        <View style={local.figures}>
          <Figure label="线上销售额" value={formatSales(result.total_ordered_amount)} unit="元" />
          <Figure
            label="3天内返店销售额"
            value={formatSales(result.three_days_total_shopped_amount)}
            unit="元"
          />
        </View>
      </LevelCard>
    </>
  );
}

export const resultDataScene = scene({
  key: 'resultData',
  title: '效果数据',
  screen: ResultDataScreen,
  navBarStyle: styles.newNavBarStyle,
});

/**
 * `flexGrow` stretches a short body to the height of the screen and still lets a long one scroll.
 */
const local = StyleSheet.create({
  body: { flexGrow: 1, padding: Theme.PADDING_XS },
  task: { margin: 8, padding: Theme.PADDING_MD, borderRadius: 5, backgroundColor: Theme.WHITE },
  figures: { flexDirection: 'row', gap: 8 },
  clear: { backgroundColor: Theme.TRANSPARENT },
  bar: { ...styles.bt, backgroundColor: Theme.WHITE },
  buttons: { flexDirection: 'row', paddingVertical: 8, paddingRight: 12 },
});
