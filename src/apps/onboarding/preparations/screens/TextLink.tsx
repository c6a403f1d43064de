/*
 * Draws a small pressable text whose touch area reaches 12 points beyond it above and below, and 8
 * at each side.
 */
import { StyleSheet } from 'react-native';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Text } from '#components/text/Text.tsx';
import { Theme } from '#shell/common/theme.ts';

interface TextLinkProps {
  text: string;
  /**
   * Colours the text only; the blue '#517EFF' is used if it is left out.
   */
  color?: string;
  onPress: () => void;
}

/** A small link at the end of a line. */
export const TextLink = ({ text, color = '#517EFF', onPress }: TextLinkProps) => (
  <Touchable hitSlop={{ top: 12, bottom: 12, left: 8, right: 8 }} onPress={onPress}>
    <Text style={[local.text, { color }]}>{text}</Text>
  </Touchable>
);

const local = StyleSheet.create({ text: { fontSize: Theme.FONT_SIZE_SM } });
