import { PickerSheet, type PickerSheetProps } from './PickerSheet';
import type { ChoiceOf } from './use_wheels';

export type { PickerRef } from './PickerSheet';

export interface PickerPopupProps<Value>
  extends Pick<PickerSheetProps<Value>, 'ref' | 'title' | 'onChange' | 'onCancel' | 'onClosed'> {
  /** What the wheels offer while they stand at the given values. */
  choiceOf: ChoiceOf<Value>;
  /** What each wheel chooses, for screen readers. */
  labels?: string[];
  /** Called with the value of each wheel. A press beside the sheet closes it and reports nothing. */
  onPick: (values: Value[]) => void;
}

/** A sheet with wheels of its owner's making. */
export const PickerPopup = <Value,>({ onPick, ...sheet }: PickerPopupProps<Value>) => (
  <PickerSheet
    confirmText="确定"
    {...sheet}
    onConfirm={({ selectedValues }) => onPick(selectedValues)}
  />
);
