/*
 * Draws one trade as a pressable card: name and state in the head, then the given lines, then the
 * time. The card formats nothing, so the caller passes finished texts and decides in `onPress`
 * what a press does.
 */
import { StyleSheet, View } from 'react-native';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';

interface TradeCardProps {
  name?: string;
  /** The state of the trade, with its colour. */
  state?: { text: string; color: string };
  /**
   * Each text is also the React key of its line, so the texts within one card have to differ.
   */
  lines: string[];
  time: string;
  onPress: () => void;
}

/** A trade in the list of a day. */
export function TradeCard({ name, state, lines, time, onPress }: TradeCardProps) {
  return (
    <Touchable onPress={onPress} style={local.card}>
      <View style={local.head}>
        <Text style={local.name}>{name}</Text>
        {!!state && <Text style={[local.line, { color: state.color }]}>{state.text}</Text>}
      </View>
      {lines.map((line) => (
        <Text key={line} style={local.line}>
          {line}
        </Text>
      ))}
      <Text style={local.time}>{time}</Text>
    </Touchable>
  );
}

/**
 * `flexShrink` lets a long name wrap, so that it doesn't push the state out of the head.
 */
const local = StyleSheet.create({
  card: {
    gap: Theme.V_SPACING_XS,
    marginTop: Theme.PADDING_SM,
    padding: Theme.PADDING_LG,
    backgroundColor: Theme.WHITE,
  },
  head: { ...styles.layoutRowSpaceBetweenCenter, gap: Theme.PADDING_SM },
  name: { flexShrink: 1, fontSize: 16, lineHeight: 24, color: Theme.TEXT_COLOR },
  line: { fontSize: 14, lineHeight: 20, color: Theme.PARAGRAPH_TEXT_COLOR },
  time: { fontSize: 12, lineHeight: 18, color: Theme.CAPTION_TEXT_COLOR },
});
