/*
 * Draws a row with the chosen option and opens a sheet with all options when pressed. The field
 * keeps no choice of its own: the picked value goes to `setValueFn`, and the row changes when the
 * parent passes it back as `value`.
 */
import { useRef } from 'react';
import { type ActionSheetRef, ActionSheet as Sheet } from '#components/popups/ActionSheet.tsx';
import type { FieldProps } from './field';
import { PickerRow } from './InputContainer';

interface ActionSheetProps<Value> extends FieldProps<Value> {
  options: { label: string; value: Value }[];
}

/** A field with a few options, offered in an action sheet. */
export function ActionSheet<Value>({
  label,
  options,
  value,
  setValueFn,
  disabled,
}: ActionSheetProps<Value>) {
  const sheet = useRef<ActionSheetRef>(null);
  // Compared with `===`. A value that matches no option leaves the text empty.
  const chosen = options.find((option) => option.value === value);
  return (
    <>
      <PickerRow
        label={label}
        text={chosen?.label ?? ''}
        disabled={disabled}
        onPress={() => sheet.current?.show()}
      />
      <Sheet
        ref={sheet}
        closeOnPressAction
        cancelText="取消"
        actions={options.map((option) => ({
          name: option.label,
          callback: () => setValueFn?.(option.value),
        }))}
      />
    </>
  );
}
