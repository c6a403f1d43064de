/*
 * Shows the QR code of customer service, taken from the settings, and tells the user to scan a
 * screenshot of it in WeChat.
 */
import { StyleSheet, View } from 'react-native';
import { lightBar } from '#components/bars/light_bar.tsx';
import { QRCode } from '#components/picture/QRCode.tsx';
import { Text } from '#components/text/Text.tsx';
import { Settings } from '#settings.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { scene } from '#shell/router/router.ts';

const FollowUsPage = () => (
  <View style={local.page}>
    <QRCode value={Settings.customerService} size={160} />
    <Text style={local.text}> 截图在微信中长按识别二维码，添加筹建客服</Text>
  </View>
);

/**
 * `BossMinePage` opens it for the menu code "preparations-attention-to-us". The code "attention-to-us" opens a popup.
 */
export const followUsScene = scene({
  key: 'attention',
  title: '关注我们',
  screen: FollowUsPage,
  ...lightBar,
});

/**
 * The order of the spreads counts: where both shared styles set the same key, `layoutCenterCenter`
 * wins over `fullScreen`, and `gap` wins over both.
 */
const local = StyleSheet.create({
  page: { ...styles.fullScreen, ...styles.layoutCenterCenter, gap: Theme.PADDING_LG },
  text: { fontSize: Theme.BASE_FONT_SIZE, color: Theme.TEXT_COLOR },
});
