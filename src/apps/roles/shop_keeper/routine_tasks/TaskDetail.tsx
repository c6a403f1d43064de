/*
 * Loads one task by its id and the shop's code and shows it through `StepViewer`, which is given
 * the current step and item and calls back to draw an item or to move. Moves are dispatched as
 * actions, so the position within the task comes from the store and not from this component. The
 * submit button is there only while the task is executing. It finishes the task at once or, if
 * items are still open, hands over to the remarks scene, which finishes it with a reason.
 */
import { useDispatch } from 'react-redux';
import { NavBarButton } from '#components/bars/NavBarButton.tsx';
import { Button } from '#components/buttons/Button.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { TaskAction } from '#features/routine_tasks/task_actions.ts';
import { itemsOf, type TaskEntry, type TaskRole } from '#features/routine_tasks/task_record.ts';
import type { ScopeShop } from '#features/shop_data/records.ts';
import { Theme } from '#shell/common/theme.ts';
import { useRouter, useSceneBar } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import { useLoaded } from '#store/hooks.ts';
import { useSaving } from '#store/use_saving.ts';
import { StepItem } from './items/StepItem';
import { StepViewer } from './StepViewer';
import { taskHistoryScene } from './TaskHistoryScreen';
import { taskRemarksScene } from './TaskRemarksModal';
import { task, withUnsavedLines } from './tasks';

interface TaskDetailProps {
  /**
   * Only `id` is needed to load the task. A `name`, if given, is the title until the loaded one is
   * there.
   */
  task: Pick<TaskEntry, 'id'> & Partial<TaskEntry>;
  shop: ScopeShop;
  /**
   * Left out, it becomes `shopkeeper`. The item components treat a missing role as read-only, so
   * without this default the steps could not be worked on.
   */
  role?: TaskRole;
}

/** The screen on which staff carry out a routine task, step by step. */
export function TaskDetail({ task: opened, shop, role = 'shopkeeper' }: TaskDetailProps) {
  const router = useRouter();
  const dispatch = useDispatch();
  const store = useLoaded(task, { taskId: opened.id, shopCode: shop.code });
  const { data, currentStep, currentItem } = store;
  useSceneBar({
    title: (store.loaded && data.name) || opened.name,
    right: (
      <NavBarButton
        accessibilityLabel="历史"
        onPress={() =>
          router.open(taskHistoryScene, {
            taskId: opened.id,
            // If the opener didn't know the shop's code, the loaded task has it.
            shopCode: shop.code ?? data.shop?.code,
          })
        }
      >
        <Glyph name="history" />
      </NavBarButton>
    ),
  });

  const [finish] = useSaving(TaskAction.finishedTask, { stay: true });
  const submit = () => {
    // One item in state `init` is enough to ask for a reason. A task without items is finished
    // directly, because `some` is false for an empty list.
    const hasOpenItems = itemsOf(data).some(({ state }) => state === 'init');
    // `taskRemarksScene` asks why they weren't done, and then submits the task.
    if (hasOpenItems) return router.open(taskRemarksScene, { taskId: data.id });
    return finish({ taskId: data.id });
  };

  return (
    <StepViewer
      store={store}
      steps={data.steps}
      currentStep={currentStep}
      currentItem={currentItem}
      drawItem={(item) => (
        <StepItem task={data} item={withUnsavedLines(store, item)} shop={shop} role={role} />
      )}
      onPrevious={() => dispatch(TaskAction.previousStep())}
      onNext={() => dispatch(TaskAction.nextStep())}
      submitButton={
        data.state === 'executing' && (
          <Button round size="small" color={Theme.DEPUTY_COLOR} text="提交" onPress={submit} />
        )
      }
    />
  );
}

export const taskDetailScene = scene({ key: 'taskDetail', title: '人员检查', screen: TaskDetail });
