import { PickerSheet, type PickerSheetProps } from './PickerSheet';
import type { WheelsFor } from './use_wheels';

export type { PickerRef } from './PickerSheet';

export interface PickerPopupProps<Value>
  extends Pick<PickerSheetProps<Value>, 'ref' | 'title' | 'onChange' | 'onCancel' | 'onClosed'> {
  /** Returns what the wheels show after the user has chosen some values. */
  wheelsFor: WheelsFor<Value>;
  /** Names of the wheels for screen readers. */
  labels?: string[];
  /** Called with the value of each wheel when the choice is confirmed. */
  onPick: (values: Value[]) => void;
}

/** A picker with wheels whose options may depend on what the other wheels show. */
export const PickerPopup = <Value,>({ onPick, ...sheet }: PickerPopupProps<Value>) => (
  <PickerSheet
    confirmText="确定"
    {...sheet}
    onConfirm={({ selectedValues }) => onPick(selectedValues)}
  />
);
