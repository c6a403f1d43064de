/*
 * Places the shared switch in a labelled form row, treating a null or missing value as off.
 */
import { Switch as PlainSwitch } from '#components/form/Switch.tsx';
import { Theme } from '#shell/common/theme.ts';
import type { FieldProps } from './field';
import { InputContainer, type InputContainerProps } from './InputContainer';

/** A switch with a label. */
export function Switch({
  value,
  setValueFn,
  disabled,
  ...row
}: FieldProps<boolean> & Pick<InputContainerProps, 'tip' | 'style'>) {
  // `row` still holds the label, so it is shown by the container and also read out as the switch's
  // accessibility label.
  return (
    <InputContainer {...row}>
      <PlainSwitch
        accessibilityLabel={row.label}
        value={!!value}
        disabled={disabled}
        trackColor={{ true: Theme.CORVAN_DEPUTY_COLOR, false: Theme.GRAY_4 }}
        onValueChange={setValueFn}
      />
    </InputContainer>
  );
}
