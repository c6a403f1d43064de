/*
 * Shows an earlier run in the same `StepViewer` as a running task, but reads it from `previewTask`
 * and moves with the preview actions. It passes on neither a submit button nor a role, and without
 * a role the items can only be read.
 */
import { useDispatch } from 'react-redux';
import { TaskAction } from '#features/routine_tasks/task_actions.ts';
import type { TaskRun } from '#features/routine_tasks/task_record.ts';
import { Formatter } from '#shell/common/formatter.ts';
import { useSceneBar } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import { useLoad, useLoaded } from '#store/hooks.ts';
import { StepItem } from './items/StepItem';
import { StepViewer } from './StepViewer';
import { previewTask } from './tasks';

interface TaskPreviewScreenProps {
  /**
   * `id` loads the run, and the other two make up the title. Within the component this prop is
   * what `task` means, not the store of that name which the task screen uses.
   */
  task: Pick<TaskRun, 'id' | 'name' | 'finished_at'>;
  shop: TaskRun['shop'];
}

/** An earlier run of a task, step by step. */
export function TaskPreviewScreen({ task, shop }: TaskPreviewScreenProps) {
  const dispatch = useDispatch();
  // The slice still holds the step of the last visit.
  useLoad(() => void dispatch(TaskAction.previewFirstStep()));
  const store = useLoaded(previewTask, { taskId: task.id, shopCode: shop.code });
  const { data, currentStep, currentItem } = store;
  // Taken from the props, so the title doesn't wait for loading. A run finished on 5 March ends in
  // "03-05".
  useSceneBar({ title: `${task.name} ${Formatter.formatDateTime(task.finished_at, 'MM-DD')}` });

  // The history doesn't hold the shop's nickname.
  const namedShop = { ...shop, nickname: shop.name };
  return (
    <StepViewer
      store={store}
      steps={data.steps}
      currentStep={currentStep}
      currentItem={currentItem}
      drawItem={(item) => <StepItem task={data} item={item} shop={namedShop} />}
      onPrevious={() => dispatch(TaskAction.previewPreviousStep())}
      onNext={() => dispatch(TaskAction.previewNextStep())}
    />
  );
}

export const taskPreviewScene = scene({ key: 'taskPreview', screen: TaskPreviewScreen });
