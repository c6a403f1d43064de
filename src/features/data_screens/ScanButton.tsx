import { StyleSheet } from 'react-native';
import { Press } from '#components/buttons/Press.tsx';
import { useOnce } from '#components/buttons/use_once.ts';
import { styles } from '#shell/common/styles.ts';
import { useHere } from '#shell/router/use_here.ts';
import { Notification } from '#shell/services/notification.ts';
import { Scanner } from '#shell/services/scanner.ts';
import { ImageIcon } from '../shop_data/widgets/pictures';

/** Scans the barcode of goods, on a bar in the primary colour. */
export function ScanButton({ onScan }: { onScan: (barcode: string) => void }) {
  const here = useHere();
  const [scan] = useOnce(async () => {
    // A closed scanner needs no message.
    const text = await here(Scanner.scan().catch(() => null));
    if (text === null) return;
    if (/^\d{12,13}$/.test(text)) onScan(text);
    else Notification.alert(`"${text}"不是有效的商品条码`);
  });
  return (
    <Press accessibilityLabel="扫码" onPress={scan} style={local.button}>
      <ImageIcon.Scan />
    </Press>
  );
}

const local = StyleSheet.create({
  button: { ...styles.layoutCenterCenter, width: 44, height: 44, marginRight: -10 },
});
