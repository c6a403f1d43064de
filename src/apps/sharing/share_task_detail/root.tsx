import { shareTasksPart } from '#apps/sharing/tasks/share_tasks_part.ts';
import { miniApp } from '#frame/mini_app.tsx';
import { staffShareScene } from '../share_screen/StaffShareScreen';

/** One share task alone. */
export default miniApp({ parts: [shareTasksPart], scenes: [staffShareScene] });
