import { useRef } from 'react';
import type { PopupRef } from '#components/popups/Popup.tsx';
import type { Option } from '#features/share_tasks/constants.ts';
import type { FieldProps } from './field';
import { PickerRow } from './InputContainer';
import { ShareTaskOptionPopup } from './ShareTaskOptionPopup';

interface ShareContainProps<Value extends string | number>
  extends Omit<FieldProps<Value>, 'value'> {
  value?: string | number | null;
  options: readonly (Omit<Option, 'value'> & { value: Value })[];
  popTitle?: string;
  /** The sheet's largest height. */
  height?: number;
}

/** A form field to choose one of several options. A press opens a sheet that explains the options. */
export function ShareContain<Value extends string | number>({
  label,
  value,
  setValueFn,
  disabled,
  options,
  popTitle,
  height,
}: ShareContainProps<Value>) {
  const popup = useRef<PopupRef>(null);
  // A number may be received as a text.
  const chosen = options.find((option) => String(option.value) === String(value));
  return (
    <>
      <PickerRow
        label={label}
        text={chosen?.label ?? ''}
        disabled={disabled}
        onPress={() => popup.current?.show()}
      />
      <ShareTaskOptionPopup
        ref={popup}
        data={options}
        popTitle={popTitle}
        height={height}
        selectFn={(option) => setValueFn?.(option.value)}
      />
    </>
  );
}
