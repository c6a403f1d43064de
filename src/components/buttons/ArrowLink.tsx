/*
 * Draws a text and a chevron of the same colour in one row, pressed as a whole through
 * `Touchable`; the caller's `style` comes after the local one, so it wins where both set the same
 * property.
 */
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Theme } from '#shell/common/theme.ts';
import { Glyph } from '../icon/Glyph';
import { Text } from '../text/Text';
import { Touchable } from './Touchable';

export interface ArrowLinkProps {
  text: string;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
}

/** A link with an arrow. */
export const ArrowLink = ({ text, onPress, style }: ArrowLinkProps) => (
  <Touchable hitSlop={8} onPress={onPress} style={[local.link, style]}>
    <Text style={local.linkText}>{text}</Text>
    <Glyph name="chevron-right" size={18} color={Theme.DEPUTY_COLOR} />
  </Touchable>
);

const local = StyleSheet.create({
  link: { flexDirection: 'row', alignItems: 'center' },
  linkText: { fontSize: 13, color: Theme.DEPUTY_COLOR },
});
