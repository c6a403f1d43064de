import { useRef } from 'react';
import { StyleSheet } from 'react-native';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { Press } from '../buttons/Press';
import { Glyph } from '../icon/Glyph';
import { ActionSheet, type ActionSheetRef } from '../popups/ActionSheet';
import { Text } from '../text/Text';

interface FieldProps {
  text?: string;
  /** Read out while there is no text. */
  label?: string;
  onWhite?: boolean;
  onPress: () => void;
}

/** A choice on a bar, in the primary colour if not white, which opens what there is to choose from. */
export const BarField = ({ text, label, onWhite, onPress }: FieldProps) => (
  <Press
    accessibilityLabel={text ?? label}
    hitSlop={{ top: 6, bottom: 6 }}
    onPress={onPress}
    style={[
      local.field,
      { backgroundColor: onWhite ? Theme.GRAY_2 : Theme.OPACITY_DEPUTY_COLOR() },
    ]}
  >
    <Text numberOfLines={2} style={[local.text, onWhite && local.dark]}>
      {text}
    </Text>
    <Glyph name="caret-down" size={18} color={onWhite ? Theme.GRAY_6 : Theme.WHITE} />
  </Press>
);

interface ChoiceButtonProps<Value> {
  options: readonly { label: string; value: Value }[];
  chosen?: Value;
  /** Stands where none of the options is chosen. */
  placeholder?: string;
  onWhite?: boolean;
  onChoose: (value: Value) => void;
  /** The chosen option was chosen again: its figures are wanted anew. */
  onRepeat?: () => void;
}

/** Offers its options in a sheet. */
export function ChoiceButton<Value>({
  options,
  chosen,
  placeholder,
  onWhite,
  onChoose,
  onRepeat,
}: ChoiceButtonProps<Value>) {
  const sheet = useRef<ActionSheetRef>(null);
  const text = options.find(({ value }) => value === chosen)?.label ?? placeholder;
  return (
    <>
      <BarField text={text} onWhite={onWhite} onPress={() => sheet.current?.show()} />
      <ActionSheet
        ref={sheet}
        actions={options.map(({ label, value }) => ({
          name: label,
          callback: () => (value === chosen ? onRepeat?.() : onChoose(value)),
        }))}
        cancelText="取消"
        closeOnPressAction
      />
    </>
  );
}

const local = StyleSheet.create({
  field: {
    ...styles.layoutRowStartCenter,
    flexShrink: 1,
    minHeight: 32,
    paddingLeft: 10,
    paddingRight: 4,
    borderRadius: 4,
  },
  text: { flexShrink: 1, fontSize: 13, lineHeight: 16, color: Theme.WHITE },
  dark: { color: Theme.TEXT_COLOR },
});
