/*
 * Draws a dimmed layer with a card that asks how a payment ended, and reports the answer through
 * `onClose`. The flag is true for the button that says there is a problem; the close icon, the
 * back key and the paid button report false. The component holds no state and doesn't hide itself,
 * so the parent has to stop rendering it when `onClose` runs.
 */
import { StyleSheet, View } from 'react-native';
import { Button } from '#components/buttons/Button.tsx';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useBackKey } from '#shell/router/hooks.tsx';

/** Asks whether the payment is complete. The payment sheet covers this question until the sheet is closed. */
export function PaymentQuestion({ onClose }: { onClose: (hasProblem: boolean) => void }) {
  // False here keeps a back press from opening the help scene, which the home screen does on true.
  useBackKey(() => onClose(false));
  return (
    <View style={[StyleSheet.absoluteFill, local.mask]}>
      <View style={local.card}>
        <Touchable
          accessibilityLabel="关闭"
          hitSlop={10}
          onPress={() => onClose(false)}
          style={local.close}
        >
          <Glyph name="close" size={22} color={Theme.GRAY_6} />
        </Touchable>
        <Text style={local.text}>请确认支付是否完成</Text>
        <View style={local.buttons}>
          <Button text="出现问题？" style={styles.fill} onPress={() => onClose(true)} />
          <Button type="primary" text="已支付" style={styles.fill} onPress={() => onClose(false)} />
        </View>
      </View>
    </View>
  );
}

/**
 * The mask gets its size from `absoluteFill`, so it covers the nearest parent view, and the 84% of
 * the card is a share of that view's width.
 */
const local = StyleSheet.create({
  mask: { ...styles.layoutCenterCenter, backgroundColor: 'rgba(0, 0, 0, 0.3)' },
  card: { width: '84%', padding: Theme.PADDING_LG, borderRadius: 12, backgroundColor: Theme.WHITE },
  close: { alignSelf: 'flex-end' },
  text: {
    marginBottom: 24,
    fontSize: 16,
    lineHeight: 24,
    textAlign: 'center',
    color: Theme.TEXT_COLOR,
  },
  buttons: { flexDirection: 'row', gap: Theme.PADDING_MD },
});
