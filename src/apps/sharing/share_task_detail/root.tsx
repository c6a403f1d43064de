import { shareTasksPart } from '../../../share_tasks/share_tasks_part';
import { miniApp } from '../../../shell/mini_app';
import { staffShareScene } from '../share_screen/StaffShareScreen';

/** One share task alone. */
export default miniApp({ parts: [shareTasksPart], scenes: [staffShareScene] });
