/*
 * Shows a yes-or-no value as the platform's switch: the value, its setter and `disabled` go to the
 * switch, all other properties to the surrounding row. An unset value appears as off, without
 * being written back.
 */
import { Switch as NativeSwitch } from 'react-native';
import { Theme } from '#shell/common/theme.ts';
import type { FieldProps } from './field';
import { InputContainer, type InputContainerProps } from './InputContainer';

/** Yes or no. */
export function Switch({
  value,
  setValueFn,
  disabled,
  ...row
}: FieldProps<boolean> & Pick<InputContainerProps, 'tip' | 'style'>) {
  return (
    <InputContainer {...row}>
      <NativeSwitch
        accessibilityLabel={row.label}
        value={!!value}
        disabled={disabled}
        trackColor={{ true: Theme.CORVAN_DEPUTY_COLOR, false: Theme.GRAY_4 }}
        thumbColor={Theme.WHITE}
        onValueChange={setValueFn}
      />
    </InputContainer>
  );
}
