import { miniApp } from '#frame/mini_app.tsx';
import { taskDetailScene } from './routine_tasks/TaskDetail';
import { tasksPart } from './routine_tasks/tasks';
import { ShopKeeperIndex } from './ShopKeeperIndex';

/** The figures and tasks of one shop, for its keeper. Shopping guides are sent here to carry out a task. */
export default miniApp({
  parts: [tasksPart],
  scenes: ({ params: { page, task, shop } }) =>
    page === 'taskDetail' && task && shop
      ? [{ ...taskDetailScene, props: { task, shop, role: 'guide' } }]
      : [{ key: 'index', screen: ShopKeeperIndex, hideNavBar: true }],
});
