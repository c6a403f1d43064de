import { ActionBar } from '#components/bars/ActionBar.tsx';
import { Button } from '#components/buttons/Button.tsx';
import type { NoviceTask } from '#features/novice_tasks/novice_tasks.ts';

interface TaskFootProps {
  task: NoviceTask;
  label: string;
  disabled?: boolean;
  onPress: () => void;
}

/** The button below a task. It disappears once the task is completed. */
export const TaskFoot = ({ task, label, ...button }: TaskFootProps) =>
  task.state === 'completed' ? null : (
    <ActionBar border>
      <Button round type="primary" text={label} {...button} />
    </ActionBar>
  );
