/*
 * Lists the routine tasks of the user's shop with their done and total items, and opens the detail
 * scene of the one pressed. Two of the scenes share one component and differ in the `role` that it
 * hands on to the detail.
 */
import { taskDetailScene } from '#apps/roles/shop_keeper/routine_tasks/TaskDetail.tsx';
import { tasks } from '#apps/roles/shop_keeper/routine_tasks/tasks.ts';
import { Cell } from '#components/layout/Cell.tsx';
import { CollectionDataView } from '#components/loading/DataView.tsx';
import { AppGuideScreen } from '#features/routine_tasks/AppGuideScreen.tsx';
import type { TaskRole } from '#features/routine_tasks/task_record.ts';
import type { ScopeShop } from '#features/shop_data/records.ts';
import { useLaunch } from '#shell/launch.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import type { Scene } from '#shell/router/router.ts';
import { useLoaded } from '#store/hooks.ts';

/** The routine tasks of the user's shop. */
function RoutineTasks({ role }: { role: TaskRole }) {
  const router = useRouter();
  const shop = useLaunch().staff.shop as ScopeShop;
  // The store keeps its list under `tasks`, so `storeFields` has to tell the view where its
  // records are. Pulling the list calls the store's own `reload`.
  const store = useLoaded(tasks, { shopCode: shop.code });
  return (
    <CollectionDataView store={store} storeFields={{ records: 'tasks' }} onRefresh={store.reload}>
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

/**
 * `shared_screens.tsx` spreads these into its own list, so the keys must differ from the ones
 * there.
 */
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
