import { Ring } from '#components/charts/Ring.tsx';
import { PreparationImages } from '#components/picture/PreparationImages.tsx';
import { type PreparationTask, progressOf } from '../store/process';

interface StepRingProps {
  /** Without a task the ring is empty. */
  task?: Pick<PreparationTask, 'finished_step' | 'total_step'>;
  size?: number;
}

/** Shows how much of a task is done. */
export function StepRing({ task, size = 30 }: StepRingProps) {
  const progress = task ? progressOf(task) : 0;
  if (progress === 1) return <PreparationImages.successful size={size} />;
  return (
    <Ring value={progress} size={size} width={2} color="#517eff" trackColor="#bcc5d0" from={-90} />
  );
}
