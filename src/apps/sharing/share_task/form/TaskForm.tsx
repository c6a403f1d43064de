/*
 * Draws the task form as a list with one row for each field that applies to the task.
 * `useEditedTask` turns the original into the edited `task`; a row reports its new value through
 * `change`, and the next render works out the rows again. The buttons hand the edited task to
 * `useTaskSaving`, which can scroll to a field and controls the dialogue at the bottom.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { ActionBar } from '#components/bars/ActionBar.tsx';
import { BottomButton } from '#components/buttons/BottomButton.tsx';
import { NewKeyboardAwareFlatList } from '#components/list/NewKeyboardAwareFlatList.tsx';
import type { FlatList } from '#components/list/ScrollView.tsx';
import type { ShareTask } from '#features/share_tasks/records.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';
import { MiniProgramDialogue } from '../mini_program_dialogue';
import type { FormOpening } from './field_row';
import { usageEvent } from './fields/field';
import { type FieldName, taskFields } from './task_fields';
import { useEditedTask } from './use_edited_task';
import { useTaskSaving } from './use_task_saving';

interface TaskFormProps {
  opening: FormOpening;
  /** The task before the user changes it. */
  task: ShareTask;
  refreshing?: boolean;
  /**
   * Missing for a new task, which has no saved record to load again.
   */
  onRefresh?: () => void;
}

export function TaskForm({
  opening,
  task: original,
  refreshing = false,
  onRefresh,
}: TaskFormProps) {
  const { appInfo } = useLaunch();
  const { task, change } = useEditedTask(original, opening);
  // Takes away the buttons. The rows disable themselves, as `row` looks at the same action in
  // `opening`.
  const isReadOnly = opening.action === 'view';
  // Filtered on each render, because one value can decide whether another field is shown.
  const rows = taskFields.filter(({ shown }) => shown(task));
  const list = useRef<FlatList<(typeof taskFields)[number]>>(null);
  // The index counts the shown rows: if the first field is hidden, the second one has index 0.
  // When the list cannot scroll to a row yet, `onScrollToIndexFailed` goes to the end instead.
  const scrollTo = (field: FieldName) =>
    list.current?.scrollToIndex({ index: rows.findIndex(({ path }) => path === field) });
  const { submit, dialogue } = useTaskSaving({ task, scrollTo });
  const form = { task, change, opening, hostVersion: appInfo.soft_version };
  // `action` is both the name of the usage event and the choice of what to do: `execute` submits
  // with true, `save_draft` with false and in the lighter style.
  const button = (label: string, action: 'execute' | 'save_draft') => (
    <BottomButton
      button={{
        label,
        ...usageEvent(action, task.id),
        onPress: () => submit({ execute: action === 'execute' }),
        ...(action === 'save_draft' && { btnWrapStyle: local.draft, labelStyle: local.draftText }),
      }}
    />
  );
  return (
    <View style={styles.navBodyStyle}>
      <NewKeyboardAwareFlatList
        ref={list}
        data={rows}
        extraData={task}
        keyExtractor={({ path }) => path}
        onScrollToIndexFailed={() => list.current?.scrollToEnd()}
        refreshing={refreshing}
        onRefresh={onRefresh}
        renderItem={({ item }) => item.draw(form)}
      />
      {!isReadOnly && (
        <ActionBar border contentContainerStyle={local.bar}>
          {task.state === 'online' ? (
            button('立即执行', 'execute')
          ) : (
            <>
              {button('保存为草稿', 'save_draft')}
              {button('立即让员工分享', 'execute')}
            </>
          )}
        </ActionBar>
      )}
      <MiniProgramDialogue ref={dialogue} place="form" />
    </View>
  );
}

const local = StyleSheet.create({
  /** `BottomButton` brings its own left margin. */
  bar: { gap: 0, paddingLeft: 0 },
  draft: { backgroundColor: Theme.WHITE },
  draftText: { color: Theme.CORVAN_DEPUTY_COLOR },
});
