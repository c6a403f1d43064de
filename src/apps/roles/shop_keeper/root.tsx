import { miniApp } from '#frame/mini_app.tsx';
import { taskDetailScene } from './routine_tasks/TaskDetail';
import { tasksPart } from './routine_tasks/tasks_part';
import { ShopKeeperIndex } from './ShopKeeperIndex';

/** The app of shop keepers. A guide who stands in for the shop keeper opens a single task by a link. */
export default miniApp({
  parts: [tasksPart],
  scenes: ({ params: { page, task, shop } }) =>
    page === 'taskDetail' && task && shop
      ? [{ ...taskDetailScene, props: { task, shop, role: 'guide' } }]
      : [{ key: 'index', screen: ShopKeeperIndex, hideNavBar: true }],
});
