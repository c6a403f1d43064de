import { useDispatch } from 'react-redux';
import { Cell } from '../../src/components/Cell';
import { CollectionDataView } from '../../src/components/DataView';
import { AppGuideScreen } from '../../src/routine_tasks/AppGuideScreen';
import { taskDetailScene } from '../../src/routine_tasks/TaskDetail';
import { TaskAction } from '../../src/routine_tasks/task_actions';
import type { TaskRole } from '../../src/routine_tasks/task_record';
import { tasks } from '../../src/routine_tasks/tasks';
import { useLaunch } from '../../src/shell/mini_app';
import { useRouter } from '../../src/shell/router/hooks';
import type { Scene } from '../../src/shell/router/router';
import type { ScopeShop } from '../../src/shop_data/records';
import { useLoaded } from '../../src/store/hooks';

/** The tasks of the user's own shop, as the dashboards list them. */
function RoutineTasks({ role }: { role: TaskRole }) {
  const router = useRouter();
  const dispatch = useDispatch();
  const shop = useLaunch().staff.shop as ScopeShop;
  const load = TaskAction.loadTasks({ shopCode: shop.code });
  const store = useLoaded({ tasks }, load);
  return (
    <CollectionDataView
      store={store}
      storeFields={{ records: 'tasks' }}
      onRefresh={() => dispatch(load)}
    >
      {store.tasks.map((task) => (
        <Cell
          key={task.id}
          title={task.name}
          value={`${task.item_done}/${task.item_total}`}
          isLink
          onPress={() => router.open(taskDetailScene, { task, shop, role })}
        />
      ))}
    </CollectionDataView>
  );
}

export const routineTaskScreens: Scene[] = [
  { key: 'tasks', title: '日常任务', screen: RoutineTasks, props: { role: 'shopkeeper' } },
  {
    key: 'substituteTasks',
    title: '日常任务（代班）',
    screen: RoutineTasks,
    props: { role: 'guide' },
  },
  { key: 'appGuide', title: '应用提示', screen: AppGuideScreen },
];
