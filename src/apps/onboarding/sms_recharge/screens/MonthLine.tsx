/*
 * Lays out a `MonthButton` as a full row with the month as text and a calendar glyph, and keeps no
 * state of its own.
 */
import { StyleSheet } from 'react-native';
import { Glyph } from '#components/icon/Glyph.tsx';
import { MonthButton } from '#components/picker/MonthButton.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';

interface MonthLineProps {
  /** "2024-05" */
  month: string;
  /**
   * Receives the picked month. The line goes on showing the old one until the caller passes the
   * new value back as `month`.
   */
  onChange: (month: string) => void;
}

/** Shows the chosen month, and opens a month picker when pressed. */
export const MonthLine = ({ month, onChange }: MonthLineProps) => (
  <MonthButton month={month} onChange={onChange} style={local.line}>
    <Text style={local.month}>{month}</Text>
    <Glyph name="calendar" size={18} color={Theme.CAPTION_TEXT_COLOR} />
  </MonthButton>
);

const local = StyleSheet.create({
  line: {
    ...styles.layoutRowStartCenter,
    gap: Theme.PADDING_SM,
    height: 48,
    paddingHorizontal: Theme.PADDING_LG,
  },
  month: { fontSize: Theme.FONT_SIZE_LG, fontWeight: '500', color: Theme.TEXT_COLOR },
});
