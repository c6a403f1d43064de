/*
 * Draws one option of a list as a pressable row: a title with an optional note and tag beside it,
 * an optional label below, and a check mark at the right end while the row is chosen. The row
 * keeps no state of its own. A press only calls `onPress`, and the check mark appears or goes once
 * the caller passes another `isChosen`.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { Touchable } from '../buttons/Touchable';
import { Glyph } from '../icon/Glyph';
import { Text } from '../text/Text';

interface ChoiceRowProps {
  title: string;
  /** A small text after the title. */
  note?: string;
  /**
   * Drawn as it is after the note, so it brings its own styles. Wrap plain text in a `Text`,
   * because React Native can't draw a bare string inside a `View`.
   */
  tag?: ReactNode;
  /** A second line. */
  label?: string;
  isChosen?: boolean;
  /** Announces the row to screen readers as a checkbox, because several rows can be chosen. */
  multi?: boolean;
  /**
   * Greys the row, but leaves the check mark, so a chosen option still shows as chosen.
   */
  disabled?: boolean;
  onPress: () => void;
}

/** A row with up to two lines in a list of options. */
export function ChoiceRow({
  title,
  note,
  tag,
  label,
  isChosen = false,
  multi,
  disabled,
  onPress,
}: ChoiceRowProps) {
  return (
    <Touchable
      accessibilityRole={multi ? 'checkbox' : 'radio'}
      accessibilityState={{ checked: isChosen, disabled }}
      disabled={disabled}
      onPress={onPress}
      style={[local.row, disabled && local.disabledRow]}
    >
      <View style={styles.fill}>
        <View style={local.line}>
          <Text style={[local.title, disabled && local.smallText]}>{title}</Text>
          {!!note && <Text style={local.smallText}>{note}</Text>}
          {tag}
        </View>
        {!!label && <Text style={local.smallText}>{label}</Text>}
      </View>
      {isChosen && <Glyph name="check" size={24} color={Theme.DEPUTY_COLOR} />}
    </Touchable>
  );
}

const local = StyleSheet.create({
  row: {
    ...styles.layoutRowStartCenter,
    minHeight: 56,
    paddingVertical: Theme.PADDING_SM,
    paddingHorizontal: Theme.PADDING_LG,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Theme.BORDER_COLOR,
    backgroundColor: Theme.WHITE,
  },
  disabledRow: { backgroundColor: Theme.GRAY_1 },
  line: { ...styles.layoutRowStartCenter, flexWrap: 'wrap', columnGap: Theme.PADDING_SM },
  title: { flexShrink: 1, fontSize: 15, lineHeight: 22, color: Theme.TEXT_COLOR },
  smallText: { fontSize: 13, lineHeight: 20, color: Theme.CAPTION_TEXT_COLOR },
});
