import { useState } from 'react';
import { RefreshControl, View } from 'react-native';
import { ShopSelect } from '#components/bars/ShopSelect.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { ErrorIndicator } from '#components/loading/ErrorIndicator.tsx';
import { LoadEmptyView } from '#components/loading/LoadEmptyView.tsx';
import { LoadFailed } from '#components/loading/LoadFailed.tsx';
import { LoadingView } from '#components/loading/LoadingView.tsx';
import type { TaskShop } from '#features/routine_tasks/task_record.ts';
import { styles } from '#shell/common/styles.ts';
import { scene } from '#shell/router/router.ts';
import { useLoaded } from '#store/hooks.ts';
import { type TaskRow, TasksAction, task, tasks, type WorkFlow } from '../store/work_checks';
import { DayBar, useDay } from './DayBar';
import { TaskSteps } from './TaskSteps';
import { FlowTotal, TaskSummary } from './TaskSummary';

interface WorkCheckTaskDetailProps {
  flow: WorkFlow;
  /** What the user pressed, and the day that it is of. */
  opened: { task: TaskRow; day: string };
}

/** One shop's steps of a flow; from here the checker goes on to other shops and days. */
export function WorkCheckTaskDetail({ flow, opened }: WorkCheckTaskDetailProps) {
  const { day } = useDay();
  const [shop, setShop] = useState<TaskShop>(opened.task.shop);

  const rows = useLoaded({ tasks }, TasksAction.loadTasks(day, flow.id));
  const known = rows.loaded ? rows.records : day === opened.day ? [opened.task] : [];
  // A shop may have nothing to do on some days; the checker then goes on with another.
  const row = known.find((one) => one.shop.id === shop.id) ?? known[0];
  if (row && row.shop.id !== shop.id) setShop(row.shop);

  const detail = useLoaded({ task }, row && TasksAction.loadTask({ taskId: row.id }));
  const reload = () => {
    rows.reload();
    detail.reload();
  };

  const drawBody = () => {
    if (row && detail.loaded) {
      return (
        <ScrollView
          refreshControl={<RefreshControl refreshing={detail.refreshing} onRefresh={reload} />}
        >
          {!!(detail.error || rows.error) && <LoadFailed onRetry={reload} />}
          <TaskSummary task={row} />
          <TaskSteps steps={detail.data.steps} />
        </ScrollView>
      );
    }
    const error = row ? detail.error : rows.error;
    if (error) return <ErrorIndicator message={error} onRetry={reload} style={styles.fill} />;
    if (row || !rows.loaded) return <LoadingView />;
    return <LoadEmptyView message="暂无数据" />;
  };
  return (
    <View style={[styles.navBodyStyle, styles.safeAreaInsetBottom]}>
      <DayBar />
      <ShopSelect
        shops={rows.loaded ? rows.records.map((one) => one.shop) : [shop]}
        shop={row?.shop ?? shop}
        onShopItemTap={setShop}
        onQuickToggle={setShop}
      />
      <FlowTotal flow={flow} />
      {drawBody()}
    </View>
  );
}

export const workCheckDetailScene = scene({
  key: 'taskDetail',
  title: '常态化任务详情',
  screen: WorkCheckTaskDetail,
});
