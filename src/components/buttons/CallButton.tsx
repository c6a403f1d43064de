import { StyleSheet } from 'react-native';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { callUp } from '#shell/services/dialler.ts';
import { Glyph } from '../icon/Glyph';
import { Text } from '../text/Text';
import { Touchable } from './Touchable';

interface CallButtonProps {
  label: string;
  phone?: string | null;
  /** Runs when the button is pressed and there is no phone number. */
  onMissing?: () => void;
}

/**
 * Calls a phone number with the phone's dialler. In a row of a record:
 * `<Cell center title="电话" value={<CallButton label={phone} phone={phone} />} />`.
 */
export function CallButton({ label, phone, onMissing }: CallButtonProps) {
  return (
    <Touchable
      hitSlop={12}
      onPress={() => (phone ? callUp(phone) : onMissing?.())}
      style={local.button}
    >
      <Glyph name="phone" size={16} color={Theme.DEPUTY_COLOR} />
      <Text style={local.label}>{label}</Text>
    </Touchable>
  );
}

const local = StyleSheet.create({
  button: { ...styles.layoutRowCenterCenter, gap: 2 },
  label: { fontSize: 14, color: Theme.DEPUTY_COLOR },
});
