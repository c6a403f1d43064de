import { type ReactNode, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Glyph } from '#components/icon/Glyph.tsx';
import { PickerField } from '#components/picker/ChoiceButton.tsx';
import { ActionSheet, type ActionSheetRef } from '#components/popups/ActionSheet.tsx';
import { Text } from '#components/text/Text.tsx';
import type { backlog, history, TodoCatalog } from '#features/boss_home/todos.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';
import { useLoaded } from '#store/hooks.ts';

/** Loads the open or the finished to-dos of the catalogue that the user has chosen. */
export function useTodos(todos: typeof backlog | typeof history) {
  const { staff: user } = useLaunch();
  const [catalog, setCatalog] = useState<TodoCatalog>('total');
  // "total" stands for all catalogues.
  const store = useLoaded(todos, { user, catalog: catalog === 'total' ? null : catalog });
  const choose = (chosen: TodoCatalog) => {
    if (chosen === catalog) store.reload();
    else setCatalog(chosen);
  };
  return { catalog, choose, store };
}

interface CatalogChoice {
  /** The text in the action sheet. */
  name: string;
  value: TodoCatalog;
}

interface TodoSummaryProps {
  /** The number of to-dos; undefined until it is loaded. */
  total?: number;
  /** The text after the number. */
  text: string;
  /** The text of the button that chooses a catalogue. */
  label: string;
  choices: CatalogChoice[];
  onChoose: (catalog: TodoCatalog) => void;
  /** Called when the user opens the action sheet. */
  onOpen?: () => void;
}

/** The line above a list of to-dos: their number, and a button to choose a catalogue. */
export function TodoSummary({ total, text, label, choices, onChoose, onOpen }: TodoSummaryProps) {
  const sheet = useRef<ActionSheetRef>(null);
  return (
    <View style={local.row}>
      <Text numberOfLines={1} style={local.text}>
        {total !== undefined && (
          <>
            当前有 <Text style={local.count}>{total}</Text> {text}
          </>
        )}
      </Text>
      <PickerField
        plain
        text={label}
        onPress={() => {
          onOpen?.();
          sheet.current?.show();
        }}
        style={local.choice}
      />
      <ActionSheet
        ref={sheet}
        actions={choices}
        cancelText="取消"
        closeOnPressAction
        onSelect={({ value }) => onChoose(value)}
      />
    </View>
  );
}

/** Shown when there are no to-dos. */
export const NoTodos = ({ text, children }: { text: string; children?: ReactNode }) => (
  <View style={local.empty}>
    <Glyph name="clipboard-text-outline" size={100} color={Theme.GRAY_4} />
    <Text style={local.emptyText}>{text}</Text>
    {children}
  </View>
);

const local = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: Theme.PADDING_SM, minHeight: 44 },
  text: { flex: 1, fontSize: Theme.BASE_FONT_SIZE, color: Theme.PARAGRAPH_TEXT_COLOR },
  count: { fontSize: Theme.FONT_SIZE_LG, fontWeight: '600', color: Theme.CORVAN_DEPUTY_COLOR },
  choice: { gap: 2, minHeight: 44 },
  empty: { flex: 1, ...styles.layoutCenterCenter, gap: Theme.PADDING_LG, paddingBottom: 60 },
  emptyText: { fontSize: Theme.BASE_FONT_SIZE, color: Theme.CAPTION_TEXT_COLOR },
});
