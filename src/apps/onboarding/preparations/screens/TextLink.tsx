import { Pressable, StyleSheet } from 'react-native';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';

interface TextLinkProps {
  text: string;
  color?: string;
  onPress: () => void;
}

/** A small way on, at the end of a line. */
export const TextLink = ({ text, color = '#517EFF', onPress }: TextLinkProps) => (
  <Pressable
    accessibilityRole="button"
    hitSlop={{ top: 12, bottom: 12, left: 8, right: 8 }}
    onPress={onPress}
    style={({ pressed }) => pressed && styles.pressed}
  >
    <Text style={[local.text, { color }]}>{text}</Text>
  </Pressable>
);

const local = StyleSheet.create({ text: { fontSize: Theme.FONT_SIZE_SM } });
