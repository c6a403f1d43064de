import type { Untyped } from '#shell/common/untyped.ts';
import { PickerSheet, type PickerSheetProps } from './PickerSheet';
import type { ChoiceOf } from './use_wheels';

export type { PickerRef } from './PickerSheet';

export interface PickerPopupProps
  extends Pick<PickerSheetProps, 'ref' | 'title' | 'onChange' | 'onCancel' | 'onClosed'> {
  /** What the wheels offer while they stand at the given values. */
  choiceOf: ChoiceOf;
  /** What each wheel chooses, for screen readers. */
  labels?: string[];
  /** Called with the value of each wheel. A press beside the sheet closes it and reports nothing. */
  onPick: (values: Untyped[]) => void;
}

/** A sheet with wheels of its owner's making. */
export const PickerPopup = ({ onPick, ...sheet }: PickerPopupProps) => (
  <PickerSheet
    confirmText="确定"
    {...sheet}
    onConfirm={({ selectedValues }) => onPick(selectedValues)}
  />
);
