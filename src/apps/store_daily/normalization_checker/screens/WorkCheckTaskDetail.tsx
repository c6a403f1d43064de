import { useState } from 'react';
import { View } from 'react-native';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { LoadedView, pullToRefresh } from '#components/loading/LoadedView.tsx';
import { ShopSelect } from '#components/picker/ShopSelect.tsx';
import { styles } from '#shell/common/styles.ts';
import { scene } from '#shell/router/router.ts';
import { isSameId } from '#store/answer.ts';
import { useLoaded } from '#store/hooks.ts';
import { type TaskRow, task, tasks, type WorkFlow } from '../store/work_checks';
import { DayBar, useDay } from './DayBar';
import { TaskSteps } from './TaskSteps';
import { FlowTotal, TaskSummary } from './TaskSummary';

interface WorkCheckTaskDetailProps {
  flow: WorkFlow;
  /** The task with which the screen was opened, and its day. */
  opened: { task: TaskRow; day: string };
}

/** One shop's steps of a work flow. Other shops and days can be chosen here too. */
export function WorkCheckTaskDetail({ flow, opened }: WorkCheckTaskDetailProps) {
  const { day } = useDay();
  const [shop, setShop] = useState(opened.task.shop);

  const dayTasks = useLoaded(tasks, { date: day, workFlowId: flow.id });
  // The opened task can show before the tasks of its day are loaded.
  const isOpenedTask = day === opened.day && isSameId(shop.id, opened.task.shop.id);
  const tasksBeforeLoading = isOpenedTask ? [opened.task] : [];
  const knownTasks = dayTasks.loaded ? dayTasks.records : tasksBeforeLoading;
  // If the shop has no task on this day, the screen changes to the first shop that has one.
  const shopTask = knownTasks.find((known) => isSameId(known.shop.id, shop.id)) ?? knownTasks[0];
  if (shopTask && !isSameId(shopTask.shop.id, shop.id)) setShop(shopTask.shop);

  const detail = useLoaded(task, shopTask && { taskId: shopTask.id });
  const { loading, loaded } = shopTask ? detail : dayTasks;
  const reload = () => {
    dayTasks.reload();
    detail.reload();
  };
  return (
    <View style={styles.navBodyStyle}>
      <DayBar />
      <ShopSelect
        shops={dayTasks.loaded ? dayTasks.records.map((dayTask) => dayTask.shop) : [shop]}
        shop={shop}
        onShopItemTap={setShop}
        onQuickToggle={setShop}
      />
      <FlowTotal flow={flow} />
      <LoadedView
        store={{ loading, loaded, error: detail.error || dayTasks.error, reload }}
        isEmpty={!shopTask}
      >
        <ScrollView
          contentContainerStyle={styles.safeAreaInsetBottom}
          refreshControl={pullToRefresh({ refreshing: detail.refreshing, reload })}
        >
          <TaskSummary task={shopTask!} />
          <TaskSteps steps={detail.result.steps} />
        </ScrollView>
      </LoadedView>
    </View>
  );
}

export const workCheckDetailScene = scene({
  key: 'taskDetail',
  title: '常态化任务详情',
  screen: WorkCheckTaskDetail,
});
