/*
 * Lists the shops that have a task in one work flow on the chosen day, and opens the detail screen
 * for the row that is pressed. The day comes from the shared scope, so a change made here also
 * holds on the other screens.
 */
import { useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { SimplePagedList } from '#components/list/SimplePagedList.tsx';
import { styles } from '#shell/common/styles.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import { useLoaded } from '#store/hooks.ts';
import { type TaskRow, tasks, type WorkFlow } from '../store/work_checks';
import { DayBar, useDay } from './DayBar';
import { FlowTotal, TaskSummary } from './TaskSummary';
import { workCheckDetailScene } from './WorkCheckTaskDetail';

interface WorkCheckTaskListProps {
  flow: WorkFlow;
}

/** Each shop's progress in a work flow on one day. */
export function WorkCheckTaskList({ flow }: WorkCheckTaskListProps) {
  const { day } = useDay();
  // The detail screen asks for the same list with the same parameters, so both work from the same
  // `tasks` records.
  const dayTasks = useLoaded(tasks, { date: day, workFlowId: flow.id });
  // Keeps the same function between renders while `flow` stays the same, so the list does not get
  // a new row view each time this screen renders.
  const drawRow = useCallback(
    ({ item }: { item: TaskRow }) => <Row task={item} flow={flow} />,
    [flow],
  );
  return (
    <View style={styles.navBodyStyle}>
      <DayBar />
      <FlowTotal flow={flow} />
      <SimplePagedList store={dayTasks} itemView={drawRow} ListFooterComponent={null} />
    </View>
  );
}

function Row({ task, flow }: { task: TaskRow; flow: WorkFlow }) {
  const router = useRouter();
  // The day goes along with the task, because the detail screen may show this row before its own
  // list has loaded only while the chosen day is still this one.
  const { day } = useDay();
  return (
    // Screen readers must reach the call button inside the row, so the row is no element of its own.
    <Touchable
      accessibilityRole="none"
      accessible={false}
      onPress={() =>
        router.open(workCheckDetailScene, { flow, opened: { task, day }, title: flow.name })
      }
      pressedStyle={local.pressed}
    >
      <TaskSummary task={task} />
    </Touchable>
  );
}

export const workCheckTasksScene = scene({
  key: 'tasks',
  title: '常态化任务列表',
  screen: WorkCheckTaskList,
});

const local = StyleSheet.create({
  pressed: { opacity: 0.7 },
});
