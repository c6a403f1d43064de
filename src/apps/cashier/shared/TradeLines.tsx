import { StyleSheet, View } from 'react-native';
import { Text } from '#components/text/Text.tsx';
import { Theme } from '#shell/common/theme.ts';

export type TradeLine = [label: string, value: string | number | null | undefined, color?: string];

interface TradeLinesProps {
  /** The lines. Falsy entries are left out. */
  lines: (TradeLine | false | null | undefined | '' | 0)[];
  /** Aligns the values to the right edge. The labels stay on the left. */
  alignRight?: boolean;
}

/** Details of a trade, one label and value in each line. */
export function TradeLines({ lines, alignRight }: TradeLinesProps) {
  return (
    <View style={local.lines}>
      {lines
        .filter((line) => !!line)
        .map(([label, value, color]) => (
          <View key={label} style={local.line}>
            <Text style={local.label}>{label}</Text>
            <Text selectable style={[local.value, alignRight && local.right, !!color && { color }]}>
              {value}
            </Text>
          </View>
        ))}
    </View>
  );
}

const local = StyleSheet.create({
  lines: { gap: Theme.V_SPACING_SM },
  line: { flexDirection: 'row', gap: Theme.PADDING_SM },
  label: {
    minWidth: 72,
    fontSize: Theme.BASE_FONT_SIZE,
    lineHeight: Theme.LINE_HEIGHT_MD,
    color: Theme.CAPTION_TEXT_COLOR,
  },
  value: {
    // `flex: 1` would leave no width for the text where the lines stand beside a button.
    flexGrow: 1,
    flexShrink: 1,
    fontSize: Theme.BASE_FONT_SIZE,
    lineHeight: Theme.LINE_HEIGHT_MD,
    color: Theme.TEXT_COLOR,
  },
  right: { textAlign: 'right' },
});
