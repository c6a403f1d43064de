/*
 * Shows the label of the chosen option on a pressable line and opens a one-column wheel to change
 * it. No choice is kept here: `value` comes in as a prop and a pick leaves through `onChange`, so
 * the line changes once the parent passes the new value back.
 */
import { useEffect, useRef } from 'react';
import type { StyleProp, TextStyle } from 'react-native';
import { PickerPopup, type PickerRef } from '#components/picker/PickerPopup.tsx';
import { ChoiceText } from './ChoiceText';

export interface SelectOption<Value = string | number> {
  label: string;
  value: Value;
}

export interface MemberSingleSelectProps<Value> {
  options: SelectOption<Value>[];
  /** For a value without an option, the line stays empty. */
  value?: Value | null;
  placeholder?: string;
  /** The name of the field, for screen readers. */
  label?: string;
  onChange: (value: Value) => void;
  textStyle?: StyleProp<TextStyle>;
}

/** Chooses one of a few options on a wheel. */
export function MemberSingleSelect<Value extends string | number>({
  options,
  value,
  placeholder = '请选择',
  label,
  onChange,
  textStyle,
}: MemberSingleSelectProps<Value>) {
  const wheel = useRef<PickerRef>(null);
  // The comparison is strict, so the text '1' doesn't find an option with the number 1.
  const chosen = options.find((option) => option.value === value);
  const isUnknown = value != null && !chosen;
  // Logging in an effect keeps a render with the same unknown value from logging it again.
  useEffect(() => {
    if (isUnknown) console.log('找不到', value);
  }, [isUnknown, value]);
  const wheelOptions = options.map((option) => ({ text: option.label, value: option.value }));
  return (
    <>
      <ChoiceText
        text={value == null ? placeholder : (chosen?.label ?? '')}
        label={label}
        onPress={() => wheel.current!.show([value])}
        textStyle={textStyle}
      />
      <PickerPopup<Value>
        ref={wheel}
        labels={label ? [label] : undefined}
        wheelsFor={([wanted]) => {
          // A null or unknown value opens the wheel on the first option. With no options at all,
          // `shown` is undefined, hence the `?.` below.
          const shown = options.find((option) => option.value === wanted) ?? options[0];
          return { columns: [wheelOptions], values: [shown?.value as Value] };
        }}
        onPick={([picked]) => onChange(picked!)}
      />
    </>
  );
}
