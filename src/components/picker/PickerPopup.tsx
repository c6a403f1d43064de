import { PickerSheet, type PickerSheetProps } from './PickerSheet';
import type { ChoiceOf } from './use_wheels';

export type { PickerRef } from './PickerSheet';

export interface PickerPopupProps<Value>
  extends Pick<PickerSheetProps<Value>, 'ref' | 'title' | 'onChange' | 'onCancel' | 'onClosed'> {
  /** Returns the options of all wheels for the given values. */
  choiceOf: ChoiceOf<Value>;
  /** Names of the wheels for screen readers. */
  labels?: string[];
  /** Called with the value of each wheel when the choice is confirmed. */
  onPick: (values: Value[]) => void;
}

/** A picker whose options are worked out by the caller. */
export const PickerPopup = <Value,>({ onPick, ...sheet }: PickerPopupProps<Value>) => (
  <PickerSheet
    confirmText="确定"
    {...sheet}
    onConfirm={({ selectedValues }) => onPick(selectedValues)}
  />
);
