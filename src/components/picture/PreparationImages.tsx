import { StyleSheet, View } from 'react-native';
import { Settings } from '#settings.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { Glyph, type GlyphName } from '../icon/Glyph';
import { Text } from '../text/Text';
import { QRCode } from './QRCode';

const glyphImage =
  (name: GlyphName, color: string) =>
  ({ size = 24 }: { size?: number }) => <Glyph name={name} size={size} color={color} />;

/** The pictures of the screens that show a new retailer the progress of their set-up. */
export const PreparationImages = {
  navbar: glyphImage('menu', Theme.TEXT_COLOR),
  list: glyphImage('format-list-bulleted', Theme.TEXT_COLOR),
  left: glyphImage('chevron-left', Theme.TEXT_COLOR),
  /** White, because it stands on a dimmed page. */
  close: glyphImage('close-circle', Theme.WHITE),
  successful: glyphImage('check-circle', Theme.SUCCESS_COLOR),
  /** A card with a QR code that leads to the customer service. */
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
