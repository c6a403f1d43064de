/*
 * Draws the bottom of an item's card according to the item's state. An open item gets two buttons
 * that open the same remark scene with a different `action`; the change itself is sent from there.
 * A settled or expired item gets a line of text instead.
 */
import { StyleSheet, View } from 'react-native';
import { Button } from '#components/buttons/Button.tsx';
import { Text } from '#components/text/Text.tsx';
import type { TaskItem, TaskRecord } from '#features/routine_tasks/task_record.ts';
import { Formatter } from '#shell/common/formatter.ts';
import { Theme } from '#shell/common/theme.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { type ItemAction, taskItemRemarkScene } from '../TaskItemRemarkModal';

interface ItemFooterProps {
  task: TaskRecord;
  stepItem: TaskItem;
  /**
   * Hides the buttons of an open item. The outcome line is shown either way.
   */
  readonly?: boolean;
}

/** Buttons to finish or skip an open item. For other items a line says what became of them. */
export function ItemFooter({ task, stepItem, readonly }: ItemFooterProps) {
  const router = useRouter();
  const { state, operator } = stepItem;
  if (state === 'init') {
    if (readonly) return null;
    // Returns the press handler, so calling `open('skipped')` while rendering opens nothing yet.
    const open = (action: ItemAction) => () =>
      router.open(taskItemRemarkScene, {
        taskId: task.id,
        shopCode: task.shop.code,
        stepItem,
        action,
      });
    return (
      <View style={local.buttons}>
        <Button {...button} text="不做此项" onPress={open('skipped')} />
        <Button {...button} text="完成" onPress={open('finished')} />
      </View>
    );
  }
  // Built before the state is looked at, so `operator` may be missing here. The text for `expired`
  // doesn't use it.
  const whoAndWhen = `${operator?.name ?? ''}在${Formatter.formatMinute(operator?.at)}`;
  const outcomes: Record<string, string> = {
    skipped: `${whoAndWhen}选择不做此任务项`,
    finished: `${whoAndWhen}完成此任务项`,
    expired: '超期未完成',
  };
  // A state that isn't in `outcomes` gives `undefined` and draws nothing, although the type
  // promises a string.
  return outcomes[state] ? <Text style={local.line}>{outcomes[state]}</Text> : null;
}

const local = StyleSheet.create({
  buttons: {
    flexDirection: 'row',
    gap: Theme.PADDING_LG,
    paddingHorizontal: Theme.PADDING_MD,
    paddingBottom: Theme.PADDING_MD,
  },
  button: { flex: 1 },
  line: {
    paddingHorizontal: Theme.PADDING_MD,
    paddingBottom: Theme.PADDING_MD,
    fontSize: 13,
    lineHeight: 18,
    textAlign: 'center',
    color: Theme.PRIMARY_COLOR,
  },
});

/**
 * Has to follow `local`, because it reads `local.button` while the module loads. `ItemFooter` can
 * stand above both, since it uses them only when it renders.
 */
const button = {
  round: true,
  size: 'small',
  color: Theme.PRIMARY_COLOR,
  style: local.button,
} as const;
