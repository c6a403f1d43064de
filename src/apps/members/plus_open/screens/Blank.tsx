import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { PayIcons } from '#components/icon/PayIcons.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';

interface BlankProps {
  text: string;
  color?: string;
  /** A button for the next step. */
  children?: ReactNode;
}

/** Shows a picture and a text in place of a member or a list. */
export const Blank = ({ text, color = Theme.CAPTION_TEXT_COLOR, children }: BlankProps) => (
  <View style={local.area}>
    <PayIcons.Empty size={110} color={Theme.GRAY_5} />
    <Text style={[local.text, { color }]}>{text}</Text>
    {children}
  </View>
);

const local = StyleSheet.create({
  area: { ...styles.layoutCenterCenter, flexGrow: 1, gap: 12, padding: 24 },
  text: { fontSize: 14, lineHeight: 20, textAlign: 'center' },
});
