import { type ReactNode, useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { ActionBar } from '#components/bars/ActionBar.tsx';
import { Button } from '#components/buttons/Button.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { LoadedView, pullToRefresh } from '#components/loading/LoadedView.tsx';
import { Text } from '#components/text/Text.tsx';
import type { TaskItem, TaskStep } from '#features/routine_tasks/task_record.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import type { Failure } from '#shell/failure_text.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { useLoad } from '#store/hooks.ts';
import { executePreviewScene } from './ExecutePreviewScreen';

interface StepsProps {
  /** The task, as `useLoaded` gives it. */
  store: {
    loading: boolean;
    loaded: boolean;
    refreshing: boolean;
    error: Failure;
    reload: () => void;
    refresh?: () => void;
  };
  steps: TaskStep[];
  currentStep: TaskStep | null;
  /** The item that was chosen in the overview. The list scrolls to it. */
  currentItem: TaskItem | null;
  drawItem: (item: TaskItem) => ReactNode;
  onPrevious: () => void;
  onNext: () => void;
  /** Shown on the last step. */
  submitButton?: ReactNode;
}

/** Shows a task step by step. */
export const StepViewer = (props: StepsProps) => (
  <LoadedView store={props.store}>{() => <Steps {...props} />}</LoadedView>
);

function Steps({
  store,
  steps,
  currentStep,
  currentItem,
  drawItem,
  onPrevious,
  onNext,
  submitButton,
}: StepsProps) {
  const router = useRouter();
  const scroller = useRef<ScrollView>(null);
  /** The top of each measured item within the list, by its id. */
  const itemTops = useRef(new Map<number, number>());
  // At first `currentItem` may still be the choice of an earlier visit. The list doesn't scroll to that.
  const lastShownItem = useRef(currentItem);
  const stepIndex = steps.indexOf(currentStep!);
  const isLast = stepIndex === steps.length - 1;
  const hasBar = steps.length > 1 || (isLast && !!submitButton);

  /** Scrolls once to the chosen item, as soon as it is measured. */
  const scrollToItem = () => {
    if (!currentItem || currentItem === lastShownItem.current) return;
    const y = itemTops.current.get(currentItem.id);
    if (y === undefined) return;
    lastShownItem.current = currentItem;
    scroller.current?.scrollTo({ y });
  };
  // Each step has its own items, so their places are measured anew.
  useLoad(() => itemTops.current.clear(), [currentStep?.id]);
  useEffect(scrollToItem);

  return (
    <View style={[styles.navBodyStyle, !hasBar && styles.safeAreaInsetBottom]}>
      <View style={local.head}>
        <Text numberOfLines={2} style={local.title}>
          {stepIndex + 1}/{steps.length} - {currentStep?.name}
        </Text>
        <Button
          round
          ghost
          size="mini"
          color={Theme.DEPUTY_COLOR}
          text="执行概览"
          onPress={() => router.open(executePreviewScene, { steps })}
          style={local.overview}
        />
      </View>
      <ScrollView key={currentStep?.id} ref={scroller} refreshControl={pullToRefresh(store)}>
        {currentStep?.items.map((item) => (
          <View
            key={item.id}
            onLayout={({ nativeEvent }) => {
              itemTops.current.set(item.id, nativeEvent.layout.y);
              scrollToItem();
            }}
          >
            {drawItem(item)}
          </View>
        ))}
      </ScrollView>
      {hasBar && (
        <ActionBar border>
          {stepIndex > 0 && <Button {...stepButton} text="上一步" onPress={onPrevious} />}
          {!isLast && <Button {...stepButton} text="下一步" onPress={onNext} />}
          {isLast && submitButton}
        </ActionBar>
      )}
    </View>
  );
}

const stepButton = { round: true, plain: true, size: 'small', color: Theme.DEPUTY_COLOR } as const;

const local = StyleSheet.create({
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Theme.PADDING_MD,
    minHeight: 44,
    paddingHorizontal: Theme.PADDING_MD,
    paddingVertical: Theme.PADDING_SM,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Theme.BORDER_COLOR,
    backgroundColor: Theme.WHITE,
  },
  title: { flex: 1, fontSize: 16, lineHeight: 22, color: Theme.PRIMARY_COLOR },
  overview: { paddingHorizontal: Theme.PADDING_MD },
});
