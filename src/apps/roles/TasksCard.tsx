/*
 * Draws a shop's routine tasks as tiles, four to a row, each with its progress and its name. The
 * caller supplies the loaded tasks and the handler that opens one, and `FiguresCard` draws the
 * frame around them. When the user comes back to the scene, the tasks are loaded again through
 * `taskList`, so the progress follows what was done meanwhile.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import type { CardProps } from '#components/layout/Card.tsx';
import { Text } from '#components/text/Text.tsx';
import { type Figures, FiguresCard } from '#features/data_screens/figures.tsx';
import { appGuideScene } from '#features/routine_tasks/AppGuideScreen.tsx';
import { isSettled, type TaskEntry } from '#features/routine_tasks/task_record.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';
import { useRouter, useSceneReturn } from '#shell/router/hooks.tsx';

interface TasksCardProps extends Pick<CardProps, 'title' | 'helperId' | 'helperScene'> {
  taskList: Figures<{ tasks: TaskEntry[] }>;
  /**
   * Not called if the host app is too old. The press then opens the guide instead.
   */
  onOpen: (task: TaskEntry) => void;
}

/** Shows a shop's routine tasks with their progress. Draws nothing if there are none. */
export const TasksCard = memo(function TasksCard({ taskList, onOpen, ...card }: TasksCardProps) {
  // `memo` saves a render only while the props stay identical, so a parent gains from it by
  // passing the same `onOpen` each time.
  const router = useRouter();
  const { appInfo } = useLaunch();
  const { tasks, reload } = taskList;
  // The user may have settled items of the opened task.
  useSceneReturn(reload);
  // Must stay below the hooks, which React needs in the same order in each render. It also means
  // that an empty card still reloads on return, and can appear then.
  if (tasks.length === 0) return null;
  return (
    <FiguresCard {...card} figures={taskList} bodyStyle={local.body}>
      <View style={local.tiles}>
        {tasks.map((task) => (
          <Touchable
            key={task.id}
            // A host app that doesn't report `os_version` is too old to open tasks.
            onPress={() => (appInfo.os_version ? onOpen(task) : router.open(appGuideScene))}
            style={local.tile}
          >
            <Progress task={task} />
            <Text numberOfLines={2} style={local.name}>
              {task.name}
            </Text>
          </Touchable>
        ))}
      </View>
    </FiguresCard>
  );
});

/**
 * Shows a tick or a count such as "2/5". A count that is null or undefined becomes "-", while 0
 * stays "0".
 */
function Progress({ task }: { task: TaskEntry }) {
  const { item_done, item_total, state } = task;
  const areItemsSettled = isSettled(task);
  // A task with all items settled still has to be submitted, which makes it "finished".
  if (areItemsSettled && state === 'finished') {
    return <Glyph name="check-circle" size={23} color={Theme.SUCCESS_COLOR} />;
  }
  // Settled items that aren't submitted yet keep the count, but in the colour of `settled`.
  return (
    <Text style={[styles.number, local.progress, areItemsSettled && local.settled]}>
      {item_done ?? '-'}/{item_total ?? '-'}
    </Text>
  );
}

/**
 * `body` is at least as high as one row of tiles, 72.
 */
const local = StyleSheet.create({
  body: { minHeight: 72 },
  tiles: { flexDirection: 'row', flexWrap: 'wrap' },
  tile: {
    ...styles.layoutCenterCenter,
    width: '25%',
    height: 72,
    paddingHorizontal: 4,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: '#eeeeee',
  },
  progress: { fontSize: 16, lineHeight: 23, fontWeight: '700', color: '#FF5C8C' },
  settled: { color: '#1798FF' },
  name: { marginTop: 2, fontSize: 12, lineHeight: 16, textAlign: 'center', color: '#4d4d4d' },
});
