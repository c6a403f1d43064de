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
  /** The task that the user pressed, and its day. */
  opened: { task: TaskRow; day: string };
}

/** One shop's steps of a work flow. Other shops and days can be chosen here too. */
export function WorkCheckTaskDetail({ flow, opened }: WorkCheckTaskDetailProps) {
  const { day } = useDay();
  const [shop, setShop] = useState(opened.task.shop);

  const rows = useLoaded(tasks, { date: day, workFlowId: flow.id });
  const known = rows.loaded ? rows.records : day === opened.day ? [opened.task] : [];
  // If the shop has no task on this day, the first shop with one shows.
  const row = known.find((one) => isSameId(one.shop.id, shop.id)) ?? known[0];
  if (row && row.shop.id !== shop.id) setShop(row.shop);

  const detail = useLoaded(task, row && { taskId: row.id });
  // Without a task there are no steps to load.
  const shown = row ? detail : rows;
  const reload = () => {
    rows.reload();
    detail.reload();
  };
  return (
    <View style={styles.navBodyStyle}>
      <DayBar />
      <ShopSelect
        shops={rows.loaded ? rows.records.map((one) => one.shop) : [shop]}
        shop={row?.shop ?? shop}
        onShopItemTap={setShop}
        onQuickToggle={setShop}
      />
      <FlowTotal flow={flow} />
      <LoadedView store={{ ...shown, error: shown.error || rows.error, reload }} isEmpty={!row}>
        <ScrollView
          contentContainerStyle={styles.safeAreaInsetBottom}
          refreshControl={pullToRefresh({ refreshing: detail.refreshing, reload })}
        >
          <TaskSummary task={row!} />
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
