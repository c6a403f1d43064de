/*
 * Draws a single line with the time up to which sales are counted and a link to further figures.
 * It keeps no state: the time is formatted on each render, and a press goes straight to `onMore`.
 */
import { StyleSheet, View } from 'react-native';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { Text } from '#components/text/Text.tsx';
import { Formatter } from '#shell/common/formatter.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';

interface SalesTimeRowProps {
  /**
   * May be missing; it goes to `formatMinute` unchecked, which decides what is shown then.
   */
  time?: string | Date;
  onMore: () => void;
}

/** Shows how recent the sales figures are, and opens more figures. */
export const SalesTimeRow = ({ time, onMore }: SalesTimeRowProps) => (
  <View style={local.line}>
    <Glyph name="clock-outline" size={14} color={Theme.CAPTION_TEXT_COLOR} />
    <Text style={local.time}>最新销售数据统计截止 {Formatter.formatMinute(time)}</Text>
    <Touchable hitSlop={12} onPress={onMore} style={styles.layoutRowStartCenter}>
      <Text style={local.more}>查看更多指标</Text>
      <Glyph name="chevron-right" size={16} color={Theme.CORVAN_DEPUTY_COLOR} />
    </Touchable>
  </View>
);

/**
 * `flex: 1` gives the text all the width that the link leaves, so the link stays at the right
 * edge.
 */
const local = StyleSheet.create({
  line: {
    ...styles.layoutRowStartCenter,
    gap: 4,
    paddingHorizontal: Theme.PADDING_MD,
    paddingVertical: Theme.PADDING_SM,
  },
  time: {
    flex: 1,
    fontSize: Theme.CAPTION_FONT_SIZE_XS,
    lineHeight: Theme.LINE_HEIGHT_XS,
    color: Theme.CAPTION_TEXT_COLOR,
  },
  more: { fontSize: Theme.FONT_SIZE_SM, color: Theme.CORVAN_DEPUTY_COLOR },
});
