/*
 * Shows the whole task as a sheet, from which the user can go straight to one item. `StepViewer`
 * opens it with the steps it already has, so nothing is loaded here. The choice doesn't return
 * through a callback: it is dispatched to the Redux store, and the sheet closes itself.
 */
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { SheetBar } from '#components/bars/SheetBar.tsx';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { Text } from '#components/text/Text.tsx';
import { TaskAction } from '#features/routine_tasks/task_actions.ts';
import type { TaskItem, TaskStep } from '#features/routine_tasks/task_record.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { fromBelow, scene } from '#shell/router/router.ts';

/** Lists all steps and items of a task. A press on an item shows it in the task. */
export function ExecutePreviewScreen({ steps }: { steps: TaskStep[] }) {
  const router = useRouter();
  const dispatch = useDispatch();
  // The step goes along with the item, because the task shows one step at a time and an item can
  // only be found within its own step.
  const choose = (step: TaskStep, item: TaskItem) => {
    // Dispatched before going back, so the choice is already in the store when the task is in
    // front again.
    dispatch(TaskAction.specifiedStep({ stepItem: step, item }));
    router.back();
  };
  // Steps are numbered by their place in the list, not by their id: the first is always "1.". A
  // step without items still shows its title. A skipped item gets the same mark as a finished one,
  // since neither needs more work, and every other state counts as open.
  return (
    <View style={styles.fullScreen}>
      <SheetBar title="执行概览" side="right" />
      <ScrollView contentContainerStyle={[local.list, styles.safeAreaBottom(Theme.PADDING_MD)]}>
        {steps.map((step, index) => (
          <View key={step.id} style={local.step}>
            <Text accessibilityRole="header" style={local.title}>
              {index + 1}. {step.name}
            </Text>
            {step.items.map((item) => (
              <Touchable key={item.id} onPress={() => choose(step, item)} style={local.item}>
                <Text numberOfLines={2} style={local.name}>
                  {item.name}
                </Text>
                <Mark isDone={item.state === 'finished' || item.state === 'skipped'} />
              </Touchable>
            ))}
          </View>
        ))}
      </ScrollView>
    </View>
  );
}

/**
 * `accessible` makes the view a single element for screen readers, which then read the label. The
 * state is thus not told by shape and color alone.
 */
const Mark = ({ isDone }: { isDone: boolean }) => (
  <View accessible accessibilityLabel={isDone ? '已处理' : '未完成'}>
    <Glyph
      name={isDone ? 'check-circle' : 'minus-circle'}
      size={22}
      color={isDone ? Theme.SUCCESS_COLOR : Theme.GRAY_5}
    />
  </View>
);

export const executePreviewScene = scene({
  key: 'executePreview',
  screen: ExecutePreviewScreen,
  ...fromBelow,
});

/**
 * The name takes all the width that is left, which keeps the marks in line at the right edge. Rows
 * are at least 44 high and grow when a name needs two lines.
 */
const local = StyleSheet.create({
  list: { padding: Theme.PADDING_MD, gap: Theme.V_SPACING_MD },
  step: { borderRadius: 5, backgroundColor: Theme.WHITE },
  title: { padding: Theme.PADDING_MD, fontSize: 16, fontWeight: '500', color: Theme.PRIMARY_COLOR },
  item: {
    ...styles.bt,
    flexDirection: 'row',
    alignItems: 'center',
    gap: Theme.PADDING_MD,
    minHeight: 44,
    paddingHorizontal: Theme.PADDING_MD,
  },
  name: { flex: 1, fontSize: 14, color: '#4D4D4D' },
});
