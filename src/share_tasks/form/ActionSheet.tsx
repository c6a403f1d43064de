/*
 * A form field for a few options: the row shows the label that belongs to `value`, a press opens
 * the sheet, and choosing an option hands its value to the form.
 */
import { useRef } from 'react';
import { type ActionSheetRef, ActionSheet as Sheet } from '../../components/ActionSheet';
import { getLabelByValue, type Option } from '../constants';
import type { FieldProps } from './field';
import { ChoiceRow } from './InputContainer';

/** A choice among a few options. */
export function ActionSheet<Value extends string>({
  label,
  value,
  setValueFn,
  disabled,
  options,
}: FieldProps<Value> & { options: readonly Option<Value>[] }) {
  const sheet = useRef<ActionSheetRef>(null);
  return (
    <>
      <ChoiceRow
        label={label}
        text={getLabelByValue(options, value)}
        disabled={disabled}
        onPress={() => sheet.current?.show()}
      />
      <Sheet
        ref={sheet}
        closeOnPressAction
        cancelText="取消"
        actions={options.map((option) => ({
          name: option.label,
          // Passes on the value, not the label. Without `setValueFn` the choice changes nothing.
          callback: () => setValueFn?.(option.value),
        }))}
      />
    </>
  );
}
