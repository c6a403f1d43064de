import { shareTasksPart } from '#apps/sharing/tasks/share_tasks_part.ts';
import { miniApp } from '#frame/mini_app.tsx';
import { staffShareScene } from '../share_screen/StaffShareScreen';
import { shareTaskHomeScene } from './boss/ShareTaskHome';

/** Share tasks: a boss plans what the staff share to WeChat, and the staff share it. */
export default miniApp({
  parts: [shareTasksPart],
  scenes: ({ params }) => [shareTaskHomeScene, { ...staffShareScene, initial: !!params.task_id }],
});
