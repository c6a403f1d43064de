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
import { useLatestCallback } from '#shell/common/use_latest_callback.ts';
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
  /** Chosen in the overview. The list scrolls to it. */
  currentItem: TaskItem | null;
  drawItem: (item: TaskItem) => ReactNode;
  onPrevious: () => void;
  onNext: () => void;
  /** The button on the last step. */
  submit?: ReactNode;
}

/** Shows a task step by step. */
export const StepViewer = (steps: StepsProps) => (
  <LoadedView store={steps.store}>{() => <Steps {...steps} />}</LoadedView>
);

function Steps({
  store,
  steps,
  currentStep,
  currentItem,
  drawItem,
  onPrevious,
  onNext,
  submit,
}: StepsProps) {
  const router = useRouter();
  const scroller = useRef<ScrollView>(null);
  const places = useRef(new Map<number, number>());
  const wanted = useRef<number | null>(null);
  // The slice may still hold the choice from an earlier visit.
  const seen = useRef(currentItem);
  const place = steps.indexOf(currentStep!);
  const isLast = place === steps.length - 1;
  const hasBar = steps.length > 1 || (isLast && !!submit);

  const showWanted = useLatestCallback(() => {
    const y = places.current.get(wanted.current!);
    if (y === undefined) return;
    wanted.current = null;
    scroller.current?.scrollTo({ y });
  });
  useLoad(() => places.current.clear(), [currentStep?.id]);
  useEffect(() => {
    if (seen.current === currentItem) return;
    seen.current = currentItem;
    wanted.current = currentItem?.id ?? null;
    // The items of another step are measured later, which calls this again.
    showWanted();
  }, [currentItem]);

  return (
    <View style={[styles.navBodyStyle, !hasBar && styles.safeAreaInsetBottom]}>
      <View style={local.head}>
        <Text numberOfLines={2} style={local.title}>
          {place + 1}/{steps.length} - {currentStep?.name}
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
              places.current.set(item.id, nativeEvent.layout.y);
              showWanted();
            }}
          >
            {drawItem(item)}
          </View>
        ))}
      </ScrollView>
      {hasBar && (
        <ActionBar border>
          {place > 0 && <Button {...move} text="上一步" onPress={onPrevious} />}
          {!isLast && <Button {...move} text="下一步" onPress={onNext} />}
          {isLast && submit}
        </ActionBar>
      )}
    </View>
  );
}

const move = { round: true, plain: true, size: 'small', color: Theme.DEPUTY_COLOR } as const;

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
