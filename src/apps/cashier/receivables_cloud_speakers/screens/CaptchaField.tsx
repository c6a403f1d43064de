/*
 * Draws a code input whose digits live in the parent. What is typed is reduced to digits, handed
 * to `onChange` and comes back as `value`, from which the cells are drawn. The component itself
 * only keeps the focus, which decides whether a cursor is shown.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text, TextInput } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';

/**
 * The wizard also compares the typed digits with this length before it lets the user save.
 */
export const CAPTCHA_LENGTH = 4;

interface CaptchaFieldProps {
  value: string;
  /**
   * Gets the whole new value, digits only: "12 4" arrives as "124".
   */
  onChange: (value: string) => void;
}

/** An input for four digits in separate cells. An invisible text field covers the cells and takes the digits. */
export function CaptchaField({ value, onChange }: CaptchaFieldProps) {
  const [isFocused, setFocused] = useState(false);
  // With "12" and the focus, the first two cells show digits and the third the cursor. With four
  // digits no index equals the length, so the cursor disappears.
  return (
    <View style={local.cells}>
      {Array.from({ length: CAPTCHA_LENGTH }, (_, index) => (
        <View key={index} style={local.cell}>
          {isFocused && index === value.length ? (
            <Cursor />
          ) : (
            <Text style={local.digit}>{value[index]}</Text>
          )}
        </View>
      ))}
      <TextInput
        accessibilityLabel="验证码"
        value={value}
        onChangeText={(text) => onChange(text.replace(/\D/g, '').slice(0, CAPTCHA_LENGTH))}
        onFocus={() => setFocused(true)}
        onBlur={() => setFocused(false)}
        keyboardType="number-pad"
        maxLength={CAPTCHA_LENGTH}
        caretHidden
        underlineColorAndroid="transparent"
        style={[StyleSheet.absoluteFill, local.input]}
      />
    </View>
  );
}

/** A blinking cursor for the next digit. */
function Cursor() {
  const [isLit, setLit] = useState(true);
  useEffect(() => {
    // The effect runs once and would keep seeing the first `isLit`, so the update starts from the
    // current value.
    const timer = setInterval(() => setLit((lit) => !lit), 500);
    // Each typed digit moves the cursor to another cell, which unmounts this one; its timer must
    // go with it.
    return () => clearInterval(timer);
  }, []);
  return <View style={[local.cursor, isLit && local.lit]} />;
}

const local = StyleSheet.create({
  cells: { flex: 1, flexDirection: 'row', gap: 6 },
  cell: {
    ...styles.layoutCenterCenter,
    flex: 1,
    maxWidth: 30,
    height: 36,
    borderRadius: 4,
    backgroundColor: Theme.GRAY_1,
  },
  digit: { ...styles.number, fontSize: 18, color: Theme.TEXT_COLOR },
  cursor: { width: 2, height: 20 },
  lit: { backgroundColor: Theme.CORVAN_DEPUTY_COLOR },
  // On iOS a fully transparent input can't be pressed.
  input: { opacity: 0.02, padding: 0 },
});
