import { StyleSheet } from 'react-native';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { callUp } from '#shell/services/dialler.ts';

/** A round button that calls a member of the staff. Without a phone number it does nothing. */
export const CallCircle = ({ name, phone }: { name: string; phone?: string }) => (
  <Touchable
    accessibilityLabel={`拨打电话：${name}`}
    hitSlop={8}
    onPress={() => phone && callUp(phone)}
    style={local.circle}
  >
    <Glyph name="phone" size={16} color={Theme.WHITE} />
  </Touchable>
);

const local = StyleSheet.create({
  circle: {
    ...styles.layoutCenterCenter,
    width: 28,
    height: 28,
    borderRadius: 14,
    backgroundColor: Theme.CORVAN_DEPUTY_COLOR,
  },
});
