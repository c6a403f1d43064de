import { StyleSheet, View } from 'react-native';
import { SimplePagedList } from '#components/list/SimplePagedList.tsx';
import { NoviceTaskRow } from '#features/novice_tasks/NoviceTaskRow.tsx';
import {
  type NoviceTask,
  NoviceTasksAction,
  noviceTasks,
} from '#features/novice_tasks/novice_tasks.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/mini_app.tsx';
import { useRouter } from '#shell/router/hooks.tsx';
import { Dudod } from '#shell/services/device.ts';
import { useLoaded } from '#store/hooks.ts';
import { CountBand } from './CountBand';

/** The checklist. */
export function NoviceTaskHome() {
  const { staff } = useLaunch();
  const request = { orgCode: staff.org.code, staffId: staff.id };
  const tasks = useLoaded({ noviceTasks }, NoviceTasksAction.loadNoviceTasks(request));
  const check = () => {
    tasks.refresh();
    Dudod.uploadDudodInfo('reload_novice_task_list');
  };
  return (
    <View style={styles.navBodyStyle}>
      {tasks.loaded && (
        <CountBand label="未完成" count={tasks.uncompletedCount} unit="项" onCheck={check} />
      )}
      <SimplePagedList store={tasks} refresh={check} itemView={TaskRow} />
    </View>
  );
}

function TaskRow({ item }: { item: NoviceTask }) {
  const router = useRouter();
  const isDone = item.state === 'completed';
  return (
    <View style={local.row}>
      <NoviceTaskRow
        label={item.name}
        action={isDone ? '已完成' : '去完成'}
        disabled={isDone}
        onPress={() => {
          router.open('course', { task: item });
          Dudod.uploadDudodInfo('visit_novice_task_detail', { from_page: '新手任务列表' });
        }}
      />
    </View>
  );
}

const local = StyleSheet.create({
  row: { paddingHorizontal: Theme.PADDING_LG, backgroundColor: Theme.WHITE },
});
