import { StyleSheet, View } from 'react-native';
import { Settings } from '#settings.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { Glyph, type GlyphName } from '../icon/Glyph';
import { Text } from '../text/Text';
import { QRCode } from './QRCode';

const mark =
  (name: GlyphName, color: string) =>
  ({ size = 24 }: { size?: number }) => <Glyph name={name} size={size} color={color} />;

/** The pictures of the retailer preparation. */
export const PreparationImages = {
  navbar: mark('menu', Theme.TEXT_COLOR),
  list: mark('format-list-bulleted', Theme.TEXT_COLOR),
  left: mark('chevron-left', Theme.TEXT_COLOR),
  /** For a dimmed page. */
  close: mark('close-circle', Theme.WHITE),
  successful: mark('check-circle', Theme.SUCCESS_COLOR),
  /** A card for users to photograph and share. Its QR code leads to the customer service. */
  link: () => (
    <View style={local.card}>
      <Glyph name="chat" size={48} color={Theme.CORVAN_PRIMARY_COLOR} />
      <Text style={local.title}>筹建客服</Text>
      <QRCode value={Settings.customerService} size={180} />
    </View>
  ),
};

const local = StyleSheet.create({
  card: { ...styles.layoutCenterCenter, width: 242, height: 351, backgroundColor: Theme.WHITE },
  title: { marginTop: 8, marginBottom: 20, fontSize: 18, color: Theme.TEXT_COLOR },
});
