/*
 * Provides the common row layout of the form's fields, and a pressable variant for fields whose
 * value is chosen elsewhere. `PickerRow` holds no value and opens nothing itself: it shows the
 * text it is given and leaves the rest to `onPress`.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Glyph, type GlyphName } from '#components/icon/Glyph.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';

export interface InputContainerProps {
  label?: string;
  tip?: string;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A row of the form, with a label on the left and an input or value (`children`) on the right. */
export function InputContainer({ label, tip, style, children }: InputContainerProps) {
  // Without a label and a tip the left column is left out, so the children don't share the row
  // with an empty view and a gap. The `!!` turns empty strings into false, which React doesn't
  // render.
  return (
    <View style={[local.row, style]}>
      {(!!label || !!tip) && (
        <View style={local.texts}>
          {!!label && <Text style={local.label}>{label}</Text>}
          {!!tip && <Text style={local.tip}>{tip}</Text>}
        </View>
      )}
      {children}
    </View>
  );
}

/**
 * The inherited `children` have no effect, because `PickerRow` puts its own text and icon in their
 * place.
 */
interface PickerRowProps extends InputContainerProps {
  text: string;
  disabled?: boolean;
  icon?: GlyphName;
  onPress: () => void;
}

/** A row that shows a choice and opens its picker. */
export function PickerRow({
  text,
  disabled,
  icon = 'chevron-down',
  onPress,
  ...row
}: PickerRowProps) {
  // A screen reader gets the label and the choice as one phrase. Empty parts are dropped first, so
  // a row without a choice reads just its label, with no trailing colon. `disabled` blocks the
  // press, is announced, and greys the text and icon.
  return (
    <Touchable
      accessibilityLabel={[row.label, text].filter(Boolean).join('：')}
      accessibilityState={{ disabled }}
      disabled={disabled}
      onPress={onPress}
    >
      <InputContainer {...row}>
        <View style={local.value}>
          <Text numberOfLines={2} style={[local.text, disabled && local.disabled]}>
            {text}
          </Text>
          <Glyph name={icon} size={22} color={disabled ? Theme.GRAY_4 : Theme.GRAY_5} />
        </View>
      </InputContainer>
    </Touchable>
  );
}

/**
 * A long label shrinks and wraps, while the value takes the remaining width and keeps at least 120
 * points. The value's text may shrink too, so that the icon beside it stays in the row.
 */
const local = StyleSheet.create({
  row: {
    ...styles.layoutRowSpaceBetweenCenter,
    minHeight: 52,
    paddingHorizontal: Theme.PADDING_LG,
    gap: Theme.H_SPACING_MD,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Theme.BORDER_COLOR,
    backgroundColor: Theme.WHITE,
  },
  texts: { flexShrink: 1, paddingVertical: Theme.PADDING_SM },
  label: { fontSize: Theme.BASE_FONT_SIZE, color: Theme.TEXT_COLOR },
  tip: { marginTop: 2, fontSize: Theme.FONT_SIZE_SM, color: Theme.CAPTION_TEXT_COLOR },
  value: { ...styles.layoutRowEndCenter, flex: 1, minWidth: 120 },
  text: {
    flexShrink: 1,
    fontSize: Theme.BASE_FONT_SIZE,
    lineHeight: Theme.LINE_HEIGHT_MD,
    textAlign: 'right',
    color: Theme.TEXT_COLOR,
  },
  disabled: { color: Theme.CAPTION_TEXT_COLOR },
});
