/*
 * Draws a pressable line with a manager's name and a phone glyph, for use both in the list of
 * shops and in a shop's detail.
 */
import { StyleSheet } from 'react-native';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { callUp } from '#shell/services/dialler.ts';

interface ManagerPhoneProps {
  manager?: { nick_name?: string; phone?: string } | null;
}

/** Shows the name of a shop's manager. A press calls them. */
export function ManagerPhone({ manager }: ManagerPhoneProps) {
  // Callers may pass a shop's manager as it is: without a name nothing is drawn, even if there is
  // a phone number.
  if (!manager?.nick_name) return null;
  const { nick_name, phone } = manager;
  // A manager without a phone number still shows, but a press then does nothing.
  return (
    <Touchable hitSlop={8} onPress={() => phone && callUp(phone)} style={local.line}>
      <Text numberOfLines={1} style={local.text}>
        店长： {nick_name}
      </Text>
      <Glyph name="phone" size={16} color={Theme.DEPUTY_COLOR} />
    </Touchable>
  );
}

const local = StyleSheet.create({
  line: { ...styles.layoutRowStartCenter, alignSelf: 'flex-start', maxWidth: '100%', gap: 6 },
  text: { flexShrink: 1, fontSize: 14, lineHeight: 22, color: Theme.PARAGRAPH_TEXT_COLOR },
});
