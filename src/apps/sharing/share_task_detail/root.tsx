import { shareTasksPart } from '#apps/sharing/tasks/share_tasks_part.ts';
import { miniApp } from '#frame/mini_app.tsx';
import { staffShareScene } from '../share_screen/StaffShareScreen';

/** A single share task, opened by a link. */
export default miniApp({ parts: [shareTasksPart], scenes: [staffShareScene] });
