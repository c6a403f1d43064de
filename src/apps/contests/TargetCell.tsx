/*
 * Shows a figure as a bordered button, and swaps it for a numeric text field while the user types.
 * Typed text passes through `filter` to `onChange` and returns as `value`, so the parent owns the
 * figure and the cell only remembers whether it is open. Losing the focus closes the field.
 */
import { useState } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Text, TextInput } from '#components/text/Text.tsx';
import { Theme } from '#shell/common/theme.ts';

interface TargetCellProps {
  /** Names the figure for screen readers. */
  label: string;
  value: number | string | null | undefined;
  /** The formatted value, shown while the cell is closed. */
  text: string;
  /** Removes invalid characters from the typed text. */
  filter: (text: string) => string;
  /**
   * Called at each change of the text, not when the cell closes, so closing neither saves nor
   * undoes anything.
   */
  onChange: (text: string) => void;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

/** A target in a table. A press opens the cell for typing. */
export function TargetCell({
  label,
  value,
  text,
  filter,
  onChange,
  style,
  textStyle,
}: TargetCellProps) {
  const [isOpen, setOpen] = useState(false);
  if (isOpen) {
    return (
      <TextInput
        accessibilityLabel={label}
        autoFocus
        keyboardType="numeric"
        placeholder="填写"
        placeholderTextColor={Theme.CAPTION_TEXT_COLOR}
        value={String(value ?? '')}
        onChangeText={(typed) => onChange(filter(typed))}
        onBlur={() => setOpen(false)}
        style={[local.box, local.text, style, local.open, textStyle]}
      />
    );
  }
  // 0 is a real target and shows its `text`; a plain `!value` would show 填写 for it.
  const isEmpty = value == null || value === '';
  return (
    <Touchable
      accessibilityLabel={`${label}: ${isEmpty ? '填写' : text}`}
      hitSlop={{ top: 6, bottom: 6 }}
      onPress={() => setOpen(true)}
      style={[local.box, style]}
    >
      <Text numberOfLines={1} style={[local.text, textStyle, isEmpty && local.empty]}>
        {isEmpty ? '填写' : text}
      </Text>
    </Touchable>
  );
}

/**
 * In the open field, `open` comes after the caller's `style`, so its border color wins.
 */
const local = StyleSheet.create({
  box: {
    minWidth: 0,
    height: 32,
    justifyContent: 'center',
    paddingHorizontal: 4,
    borderWidth: 1,
    borderColor: Theme.BORDER_COLOR,
    borderRadius: 4,
    backgroundColor: Theme.WHITE,
  },
  text: { fontSize: 12, textAlign: 'right', color: Theme.TEXT_COLOR },
  open: { borderColor: Theme.DEPUTY_COLOR },
  empty: { color: '#acacac' },
});
