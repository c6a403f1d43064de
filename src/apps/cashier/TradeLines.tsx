import { StyleSheet, View } from 'react-native';
import { Text } from '#components/text/Text.tsx';
import { Theme } from '#shell/common/theme.ts';

export type TradeLine = [label: string, value: string | number | null | undefined, color?: string];

interface TradeLinesProps {
  /** An empty place leaves a line out. */
  lines: (TradeLine | false | null | undefined | '' | 0)[];
  /** Values stand at the right end. */
  spread?: boolean;
}

/** What is known of a trade, one label and value to a line. */
export function TradeLines({ lines, spread }: TradeLinesProps) {
  return (
    <View style={local.lines}>
      {lines.map(
        (line) =>
          !!line && (
            <View key={line[0]} style={local.line}>
              <Text style={local.label}>{line[0]}</Text>
              <Text
                selectable
                style={[local.value, spread && local.atEnd, !!line[2] && { color: line[2] }]}
              >
                {line[1]}
              </Text>
            </View>
          ),
      )}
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
    // Its own width counts where the line stands beside something else.
    flexGrow: 1,
    flexShrink: 1,
    fontSize: Theme.BASE_FONT_SIZE,
    lineHeight: Theme.LINE_HEIGHT_MD,
    color: Theme.TEXT_COLOR,
  },
  atEnd: { textAlign: 'right' },
});
