/*
 * Lists the tasks of the signed-in staff member under a band with the number of uncompleted ones.
 * One store feeds both, so a refresh from the band or from the list renews the two together.
 * Pressing an open task hands the whole record to the course scene, which can draw it without
 * loading it again.
 */
import { useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import { SimplePagedList } from '#components/list/SimplePagedList.tsx';
import { NoviceTaskRow } from '#features/novice_tasks/NoviceTaskRow.tsx';
import { type NoviceTask, noviceTasks } from '#features/novice_tasks/novice_tasks.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { Dudod } from '#shell/services/device.ts';
import { useLoaded } from '#store/hooks.ts';
import { COVERED_HEIGHT, CountBand } from './CountBand';

/** The list of tasks, with the number of open ones. */
export function NoviceTaskHome() {
  const { staff } = useLaunch();
  const tasks = useLoaded(noviceTasks, { orgCode: staff.org.code, staffId: staff.id });
  // Serves the band's button and the list's refresh alike, so both also report the reload.
  const checkAgain = () => {
    tasks.refresh();
    Dudod.uploadDudodInfo('reload_novice_task_list');
  };
  // Undefined while there are no records. Rows are compared with it by identity, so it has to come
  // from the same array as the list.
  const lastTask = tasks.records.at(-1);
  // Depends on `lastTask`, so that a longer list gets a new function and the former last row loses
  // its mark.
  const drawTask = useCallback(
    ({ item }: { item: NoviceTask }) => <TaskRow item={item} isLast={item === lastTask} />,
    [lastTask],
  );
  // Until the tasks have loaded there is no band, so the list fills the screen instead of being a
  // card pulled up over it.
  return (
    <View style={styles.navBodyStyle}>
      {tasks.loaded && (
        <CountBand
          tall
          label="未完成"
          count={tasks.uncompletedCount}
          unit="项"
          onCheck={checkAgain}
        />
      )}
      <View style={tasks.loaded ? local.card : styles.fill}>
        <SimplePagedList
          store={tasks}
          refresh={checkAgain}
          // The count above says enough.
          empty={<View />}
          style={local.list}
          itemView={drawTask}
        />
      </View>
    </View>
  );
}

function TaskRow({ item, isLast }: { item: NoviceTask; isLast: boolean }) {
  const router = useRouter();
  // Any other state counts as open and leaves the row pressable.
  const isDone = item.state === 'completed';
  return (
    <View style={local.row}>
      <NoviceTaskRow
        label={item.name}
        action={isDone ? '已完成' : '去完成'}
        disabled={isDone}
        isLast={isLast}
        onPress={() => {
          router.open('course', { task: item });
          Dudod.uploadDudodInfo('visit_novice_task_detail', { from_page: '新手任务列表' });
        }}
      />
    </View>
  );
}

/**
 * The negative margin pulls the card up by 60, which is exactly the bottom padding of the tall
 * band. The two must stay equal, or the card would cover the band's content or leave a gap, so
 * both use `COVERED_HEIGHT`.
 */
const local = StyleSheet.create({
  card: {
    flex: 1,
    marginTop: -COVERED_HEIGHT,
    marginHorizontal: 10,
    borderRadius: 6,
    backgroundColor: Theme.WHITE,
    boxShadow: '0 0 4px #cdcdcd',
  },
  list: { borderRadius: 6, backgroundColor: Theme.WHITE },
  row: { paddingHorizontal: Theme.PADDING_LG },
});
