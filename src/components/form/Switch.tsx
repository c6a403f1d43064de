import { Switch as NativeSwitch, StyleSheet, type SwitchProps } from 'react-native';
import { Theme } from '#shell/common/theme.ts';

/**
 * The phone's switch, centred in its row. In a form:
 * `<Field label="齐全" input={<Switch accessibilityLabel="齐全" value={isWhole} onValueChange={setWhole} />} />`.
 */
export const Switch = ({ style, ...props }: SwitchProps) => (
  <NativeSwitch thumbColor={Theme.WHITE} {...props} style={[local.middle, style]} />
);

const local = StyleSheet.create({ middle: { alignSelf: 'center' } });
