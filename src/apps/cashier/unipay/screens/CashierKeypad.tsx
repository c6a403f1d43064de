/*
 * Draws the digits, a back key, a clear key and a tall scan key, all sized from the window. It
 * keeps no amount: each press goes to the caller, who passes back through `valid` whether the
 * amount can be collected. The scan key is throttled, but the other keys are not, so fast typing
 * loses nothing.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Key, Keypad } from '#components/buttons/Key.tsx';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { Text } from '#components/text/Text.tsx';
import { usePressThrottle } from '#shell/common/press_throttle.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import type { KeyType } from '../store/keypad';

interface CashierKeypadProps {
  /**
   * The type is `number` for the digits and the decimal point, and `action` for `back` and
   * `clear`.
   */
  onKeyPress: (keyType: KeyType, key: string) => void;
  /** Called by the key that scans the buyer's payment code. */
  onDone: () => void;
  /** Whether the typed amount can be collected. */
  valid?: boolean;
  /** Disables the scan key, whatever the amount. */
  disabled?: boolean;
}

/**
 * Drawn from top to bottom. The first key of a row also identifies the row for React, so it must
 * differ between rows. `clear` is missing here because it stands in the right column.
 */
const rows = [
  ['1', '2', '3'],
  ['4', '5', '6'],
  ['7', '8', '9'],
  ['.', '0', 'back'],
];

/** A keypad for the amount, with a key that scans the buyer's payment code. */
export function CashierKeypad({
  onKeyPress,
  onDone,
  valid = true,
  disabled = false,
}: CashierKeypadProps) {
  // Controls the press, the look and the accessibility state of the scan key together, so they
  // cannot disagree.
  const canScan = valid && !disabled;
  // The hook renders the keypad again when the window changes, for example after a rotation.
  const { width, height } = useWindowDimensions();
  const scanPress = usePressThrottle(1000);
  // The four rows take at most half of the screen's height, which leaves space for the amount.
  const rowHeight = Math.min(0.2373 * width, 0.125 * height);
  // A window of 800 by 400 gives rows of min(189.84, 50) = 50 and keys of 42. The remaining 8 are
  // the gap between two keys in a column.
  const keySize = 0.84 * rowHeight;
  const roundKey = { width: keySize, height: keySize, borderRadius: keySize / 2 };

  // Draws a digit or an action key. Screen readers get a word for the action keys, and the
  // character itself for the others.
  const drawKey = (key: string) => {
    // Tells the two kinds apart by length: "7" and "." have one character, `back` and `clear` have
    // more. A new action key therefore needs a name of at least two characters.
    const isNumberKey = key.length === 1;
    return (
      <Key
        key={key}
        accessibilityLabel={{ back: '退格', clear: '清空' }[key] ?? key}
        onPress={() => onKeyPress(isNumberKey ? 'number' : 'action', key)}
        style={[local.key, roundKey, !isNumberKey && local.action]}
        pressedStyle={isNumberKey ? local.held : styles.pressed}
      >
        {key === 'back' ? (
          <Glyph name="backspace-outline" size={28} />
        ) : (
          <Text style={local.symbol}>{key === 'clear' ? 'C' : key}</Text>
        )}
      </Key>
    );
  };

  // The right column is split 1 to 3, so `clear` lines up with the first row and the scan key with
  // the other three. With rows of 50 and keys of 42 the scan key is 2 × 50 + 42 = 142 high, from
  // the top of the second row's keys to the bottom of the last row's. Its four letters serve as
  // React keys, so a label with a repeated letter would need other keys.
  return (
    <Keypad>
      <View style={[local.keypad, { width: 0.947 * width, height: 4 * rowHeight }]}>
        <View style={local.numbers}>
          {rows.map((keys) => (
            <View key={keys[0]} style={local.row}>
              {keys.map(drawKey)}
            </View>
          ))}
        </View>
        <View style={local.actions}>
          <View style={[local.row, { flex: 1 }]}>{drawKey('clear')}</View>
          <View style={[local.row, { flex: 3 }]}>
            <Touchable
              accessibilityLabel="扫码支付"
              accessibilityState={{ disabled: !canScan }}
              disabled={!canScan}
              onPress={() => {
                // A quick second tap is dropped, so it does not start another scan.
                if (scanPress.passes()) onDone();
              }}
              style={[
                local.scan,
                { width: keySize, height: 2 * rowHeight + keySize, borderRadius: keySize / 2 },
                !canScan && local.disabled,
              ]}
            >
              <Glyph name="qrcode-scan" size={30} color={Theme.PRIMARY_COLOR} />
              <View>
                {[...'扫码支付'].map((letter) => (
                  <Text key={letter} style={local.letter}>
                    {letter}
                  </Text>
                ))}
              </View>
            </Touchable>
          </View>
        </View>
      </View>
    </Keypad>
  );
}

/**
 * The digits take three parts of the width and the right column one, which makes four columns of
 * equal width.
 */
const local = StyleSheet.create({
  keypad: { flexDirection: 'row', alignSelf: 'center' },
  numbers: { flex: 3 },
  actions: { flex: 1 },
  row: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-around' },
  key: {
    ...styles.layoutCenterCenter,
    borderWidth: 1,
    borderColor: Theme.GRAY_4,
    backgroundColor: Theme.WHITE,
  },
  held: { backgroundColor: Theme.GRAY_4 },
  action: { borderColor: Theme.TRANSPARENT, backgroundColor: Theme.GRAY_2 },
  symbol: { ...styles.number, fontSize: 28, color: Theme.TEXT_COLOR },
  scan: {
    ...styles.layoutCenterCenter,
    gap: Theme.PADDING_MD,
    borderWidth: 1,
    borderColor: Theme.PRIMARY_COLOR,
    backgroundColor: Theme.WHITE,
  },
  disabled: { opacity: 0.6 },
  letter: {
    fontSize: 20,
    lineHeight: 28,
    fontWeight: '500',
    textAlign: 'center',
    color: Theme.PRIMARY_COLOR,
  },
});
