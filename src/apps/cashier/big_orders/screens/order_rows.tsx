/*
 * Provides the rows of the order form: one that opens a choice, one for typing and one that only
 * displays a total. They hold no state: values and handlers come from the caller. All three share
 * one row style, so they line up when stacked.
 */
import type { Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { Text, TextInput, type TextInputProps } from '#components/text/Text.tsx';
import { formatMoney } from '#shell/common/money.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';

interface ChoiceRowProps {
  title: string;
  value: string;
  /**
   * Draws the value in the price colour. That style comes last in the array, so it overrides the
   * colour of `value`.
   */
  isPrice?: boolean;
  onPress: () => void;
}

/** A row that shows the current choice, and opens a list to choose from. */
export const ChoiceRow = ({ title, value, isPrice, onPress }: ChoiceRowProps) => (
  <Touchable onPress={onPress} style={local.row}>
    <Text style={local.title}>{title}</Text>
    <Text style={[local.value, isPrice && local.price]}>{value}</Text>
    <Glyph name="chevron-right" size={20} color={Theme.GRAY_5} />
  </Touchable>
);

/**
 * Takes every prop of `TextInput`. They are spread after the row's own props, so a caller can
 * replace the style, the placeholder colour or even the accessibility label.
 */
interface MemberInputProps extends TextInputProps {
  label: string;
  /**
   * Required, and handed on to the inner `TextInput` with the other props, so the caller can focus
   * the field.
   */
  ref: Ref<TextInput>;
}

export const MemberInput = ({ label, ...input }: MemberInputProps) => (
  <View style={local.row}>
    <Text style={local.label}>{label}</Text>
    <TextInput
      accessibilityLabel={label}
      placeholderTextColor={Theme.DISABLED_TEXT_COLOR}
      style={local.input}
      {...input}
    />
  </View>
);

/** The total in fen that staff have agreed with the buyer in place of the price. */
export const AgreedTotal = ({ amount }: { amount: number }) => (
  <View style={local.row}>
    <Text style={local.label}>调整后实付</Text>
    <Text style={[local.value, local.price]}>{formatMoney(amount)}</Text>
  </View>
);

/**
 * Labels have a fixed width of 80, so the inputs start at the same place in each row. `minWidth:
 * 0` lets an input shrink below its natural width instead of pushing out of the row. A choice's
 * title takes the free space instead, and shrinks if the value needs room.
 */
const local = StyleSheet.create({
  row: {
    ...styles.layoutRowStartCenter,
    gap: Theme.PADDING_SM,
    minHeight: 52,
    paddingHorizontal: Theme.PADDING_LG,
    paddingVertical: Theme.PADDING_SM,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Theme.BORDER_COLOR,
    backgroundColor: Theme.WHITE,
  },
  title: { flexShrink: 1, flexGrow: 1, fontSize: 16, color: Theme.TEXT_COLOR },
  label: { width: 80, fontSize: 16, color: Theme.TEXT_COLOR },
  // Leaves room for the title, so that a long coupon name wraps.
  value: { maxWidth: '70%', marginLeft: 'auto', fontSize: 16, color: Theme.CAPTION_TEXT_COLOR },
  price: { color: Theme.DANGER_COLOR },
  input: { flex: 1, minWidth: 0, height: 36, fontSize: 16, color: Theme.TEXT_COLOR },
});
