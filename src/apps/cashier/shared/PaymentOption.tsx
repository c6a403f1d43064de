/*
 * Draws one choice of a group as a pressable row with a check icon, a title and a note. The row
 * keeps no state: a press only calls `onPress`, and the mark moves when the parent passes a new
 * `isChosen`. Keeping a single row chosen is therefore up to the parent.
 */
import { StyleSheet, View } from 'react-native';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';

interface PaymentOptionProps {
  title: string;
  note: string;
  /**
   * Colours the icon and also sets `checked`, because a screen reader can't tell the state from
   * the colour.
   */
  isChosen: boolean;
  onPress: () => void;
}

/** A row to choose a way to pay. */
export function PaymentOption({ title, note, isChosen, onPress }: PaymentOptionProps) {
  return (
    <Touchable
      accessibilityRole="radio"
      accessibilityState={{ checked: isChosen }}
      onPress={onPress}
      style={local.row}
    >
      <Glyph name="check-circle" size={24} color={isChosen ? Theme.PRIMARY_COLOR : Theme.GRAY_4} />
      <View style={local.texts}>
        <Text style={local.title}>{title}</Text>
        <Text style={local.note}>{note}</Text>
      </View>
    </Touchable>
  );
}

const local = StyleSheet.create({
  row: {
    ...styles.layoutRowStartCenter,
    gap: Theme.PADDING_MD,
    minHeight: 68,
    paddingHorizontal: Theme.PADDING_LG,
    paddingVertical: Theme.PADDING_SM,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Theme.BORDER_COLOR,
    backgroundColor: Theme.WHITE,
  },
  texts: { flex: 1, gap: Theme.V_SPACING_XS },
  title: { fontSize: 16, color: Theme.TEXT_COLOR },
  note: { fontSize: 13, color: Theme.CAPTION_TEXT_COLOR },
});
