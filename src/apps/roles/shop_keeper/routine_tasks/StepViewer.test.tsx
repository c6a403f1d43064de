/*
 * Checks that `StepViewer` scrolls to an item when its props name a new one. A small screen keeps
 * the choice in its state and hands the setter out, so the test can change the props from outside
 * and then look at what is in the viewport.
 */
import { type ComponentProps, useState } from 'react';
import { View } from 'react-native';
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { drawScenes } from '#components/testing.tsx';
import { Text } from '#components/text/Text.tsx';
import type { TaskItem, TaskStep } from '#features/routine_tasks/task_record.ts';
import { noop } from '#shell/common/noop.ts';
import { StepViewer } from './StepViewer';

type Choice = Pick<ComponentProps<typeof StepViewer>, 'currentStep' | 'currentItem'>;

/**
 * Item ids start at 0 in each step, so 空调 and 补货 both have the id 1. Places left over from another
 * step would thus be found under the same id and lead to a wrong scroll.
 */
const stepWithItems = (id: number, names: string[]) =>
  ({ id, name: `步骤${id}`, items: names.map((name, index) => ({ id: index, name })) }) as TaskStep;
const steps = [stepWithItems(1, ['灯光', '空调', '备用金']), stepWithItems(2, ['陈列', '补货'])];
const [firstStep, secondStep] = steps as [TaskStep, TaskStep];

const store = { loading: false, loaded: true, refreshing: false, error: null, reload: noop };
/**
 * At a height of 800 each, the third item starts at 1600, so it takes a scroll to bring it into
 * view.
 */
const drawItem = ({ name }: TaskItem) => (
  <View style={{ height: 800 }}>
    <Text>{name}</Text>
  </View>
);

test('the list scrolls to each newly chosen item, also in another step', async () => {
  // A placeholder until the screen renders and puts its state setter here.
  let show = (_: Choice) => {};
  function Screen() {
    const [choice, setChoice] = useState<Choice>({ currentStep: firstStep, currentItem: null });
    show = setChoice;
    return (
      <StepViewer {...{ store, steps, drawItem, ...choice }} onPrevious={noop} onNext={noop} />
    );
  }
  drawScenes([{ key: 'task', screen: Screen }]);
  const item = (name: string) => expect.element(page.getByText(name));
  await item('灯光').toBeInViewport();
  // Each choice is a new object.
  const choose = (step: TaskStep, index: number) =>
    show({ currentStep: step, currentItem: { ...step.items[index]! } });
  choose(firstStep, 2);
  await item('备用金').toBeInViewport();
  choose(secondStep, 1);
  await item('补货').toBeInViewport();
  // Without a chosen item the other step has to start at its top.
  show({ currentStep: firstStep, currentItem: null });
  await item('灯光').toBeInViewport();
  // This is the item of the first choice again, with the same id but as a new object. The viewer
  // compares objects, so it must scroll once more.
  choose(firstStep, 2);
  await item('备用金').toBeInViewport();
});
