/*
 * Puts a short text beside a help button on one centred line. The text also serves as the button's
 * `source`, so rewording a hint changes what the analytics record.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Help } from './Help';

/** A hint about the figures, which opens their explanation. */
export const DataHint = ({ title }: { title: string }) => (
  <View style={local.line}>
    <Text style={local.text}>{title}</Text>
    <Help topic="hint" source={title} />
  </View>
);

const local = StyleSheet.create({
  line: { ...styles.layoutRowCenterCenter, gap: 6, minHeight: 40 },
  text: { fontSize: 12, color: '#707D90' },
});
