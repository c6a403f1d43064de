/*
 * Edits a quantity as text in a popup and hands it over when the user confirms. `show` loads the
 * current quantity, the digit and step keys change the text through `appendDigit` and
 * `addToEntry`, and the finish button passes it to `onChange`. Cancel and the key that hides the
 * keypad close the popup without that call. The text isn't checked against the product's limits
 * here, so the receiver has to do that.
 */
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '#components/buttons/Button.tsx';
import { Keypad } from '#components/buttons/Key.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { SvgIcon } from '#components/icon/SvgIcon.tsx';
import { Popup, type PopupRef } from '#components/popups/Popup.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { addToEntry, appendDigit } from './entry';
import { KeypadKey } from './KeypadKey';

export interface QuantityKeypadRef {
  show(quantity: number): void;
  hide(): void;
}

interface QuantityKeypadProps {
  ref?: Ref<QuantityKeypadRef>;
  packUnit?: string;
  /** Pieces in a pack. */
  packSize: number;
  /** Called with the typed quantity when the user confirms it. */
  onChange: (entry: string) => void;
}

/** A keypad for a quantity. Besides the digits, it has keys that add or take off a piece or a pack. */
export function QuantityKeypad({ ref, packUnit = '箱', packSize, onChange }: QuantityKeypadProps) {
  const popup = useRef<PopupRef>(null);
  // A text and not a number, so that it can be empty while the user types.
  const [entry, setEntry] = useState('');
  const hide = () => popup.current?.hide();
  useImperativeHandle(ref, () => ({
    show(quantity) {
      // Replaces what was typed before, so an entry that was cancelled doesn't come back.
      setEntry(String(quantity));
      popup.current?.show();
    },
    hide,
  }));
  // The updater gets the latest text, so two quick presses both count: "1" and then "2" give "12".
  const digitKey = (key: string) => (
    <KeypadKey key={key} label={key} onPress={() => setEntry((last) => appendDigit(last, key))} />
  );
  // `quantity` is negative for the keys that take off. With packs of 12, "5" becomes "17", or "1"
  // when a pack is taken off, since the result doesn't go below 1.
  const stepKey = (label: string, quantity: number) => (
    <KeypadKey
      type="action"
      label={label}
      onPress={() => setEntry((last) => addToEntry(last, quantity))}
    />
  );
  return (
    <Popup ref={popup} duration={500} safeAreaInsetBottom style={local.sheet}>
      <View style={local.bar}>
        <Button link text="取消" onPress={hide} />
        <View style={local.entry}>
          <Text style={local.figure}>{entry}</Text>
        </View>
        <Button
          link
          type="primary"
          text="完成"
          onPress={() => {
            // Passes the text as it stands, which is "" once the last digit has been removed.
            onChange(entry);
            hide();
          }}
        />
      </View>
      <Keypad>
        <View style={local.keys}>
          <View style={local.digits}>
            {['123', '456', '789'].map((row) => (
              <View key={row} style={local.row}>
                {[...row].map(digitKey)}
              </View>
            ))}
            <View style={local.row}>
              <KeypadKey
                label="收起键盘"
                icon={<SvgIcon.KeyboardHide size={22} />}
                onPress={hide}
              />
              {digitKey('0')}
              <KeypadKey
                label="退格"
                icon={<Glyph name="backspace-outline" size={22} />}
                onPress={() => setEntry((last) => last.slice(0, -1))}
              />
            </View>
          </View>
          <View style={local.steps}>
            {stepKey('加1', 1)}
            {stepKey('减1', -1)}
            {stepKey(`加1${packUnit}`, packSize)}
            {stepKey(`减1${packUnit}`, -packSize)}
          </View>
        </View>
      </Keypad>
    </Popup>
  );
}

const GAP = 6;

/**
 * With three parts to one, a step key is about as wide as a digit key, and the four step keys
 * stand beside four rows.
 */
const local = StyleSheet.create({
  sheet: { height: 'auto', backgroundColor: Theme.GRAY_2 },
  bar: {
    ...styles.layoutRowSpaceBetweenCenter,
    height: 48,
    backgroundColor: Theme.WHITE,
  },
  entry: {
    ...styles.layoutCenterCenter,
    minWidth: 96,
    height: 32,
    paddingHorizontal: Theme.PADDING_MD,
    borderRadius: 4,
    backgroundColor: Theme.GRAY_1,
  },
  figure: { ...styles.number, fontSize: Theme.HEADING_FONT_SIZE, color: Theme.TEXT_COLOR },
  keys: { flexDirection: 'row', gap: GAP, padding: GAP },
  digits: { flex: 3, gap: GAP },
  row: { flexDirection: 'row', gap: GAP },
  steps: { flex: 1, gap: GAP },
});
