import { taskDetailScene } from '#features/routine_tasks/TaskDetail.tsx';
import { tasksPart } from '#features/routine_tasks/tasks.ts';
import { miniApp } from '#frame/mini_app.tsx';
import { dashboardShell } from '../dashboards/shell';
import { ShopKeeperIndex } from './ShopKeeperIndex';

/** The figures and tasks of one shop, for its keeper. Shopping guides are sent here to carry out a task. */
export default miniApp({
  ...dashboardShell,
  parts: [tasksPart],
  scenes: (launch) => {
    const { page, task, shop } = launch.params;
    return page === 'taskDetail' && task && shop
      ? [{ ...taskDetailScene, props: { task, shop, role: 'guide' } }]
      : [dashboardShell.indexScene(ShopKeeperIndex, launch)];
  },
});
