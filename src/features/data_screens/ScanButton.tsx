/*
 * A button that opens the scanner and hands a well-formed product barcode to `onScan`. Other text
 * leads to an alert that quotes it.
 */
import { StyleSheet } from 'react-native';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { useAsyncAction } from '#components/buttons/use_async_action.ts';
import { styles } from '#shell/common/styles.ts';
import { useStillHere } from '#shell/router/use_still_here.ts';
import { Notification } from '#shell/services/notification.ts';
import { Scanner } from '#shell/services/scanner.ts';
import { ImageIcon } from '../shop_data/widgets/pictures';

/** Scans the barcode of a product. The icon is white, for a coloured bar. */
export function ScanButton({ onScan }: { onScan: (barcode: string) => void }) {
  const ifStillHere = useStillHere();
  const [scan] = useAsyncAction(async () => {
    // No message if the user closes the scanner.
    const text = await ifStillHere(Scanner.scan().catch(() => null));
    // A failed scan was turned into null above, so it ends here without a message, just like a
    // closed scanner.
    if (text === null) return;
    // The whole text must be 12 or 13 digits. "690123456789" passes, while an 8-digit code or a
    // web address gets the alert.
    if (/^\d{12,13}$/.test(text)) onScan(text);
    else Notification.alert(`"${text}"不是有效的商品条码`);
  });
  return (
    <Touchable accessibilityLabel="扫码" onPress={scan} style={local.button}>
      <ImageIcon.Scan />
    </Touchable>
  );
}

const local = StyleSheet.create({
  button: { ...styles.layoutCenterCenter, width: 44, height: 44, marginRight: -10 },
});
