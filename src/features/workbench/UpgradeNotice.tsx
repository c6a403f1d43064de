import { Platform, StyleSheet, View } from 'react-native';
import { Overlay } from '#components/overlay/Overlay.tsx';
import { QRCode } from '#components/picture/QRCode.tsx';
import { Text } from '#components/text/Text.tsx';
import { Settings } from '#settings.ts';
import { Theme } from '#shell/common/theme.ts';
import { Utils } from '#shell/common/utils.ts';
import { useRouter } from '#shell/router/hooks.tsx';

/** Only version 2.29 for Android must be replaced, older ones needn't. */
export const mustBeReplaced = ({ soft_version }: { soft_version?: string }) =>
  Platform.OS === 'android' &&
  Utils.getVersionNumber(soft_version) === Utils.getVersionNumber('2.29');

/** Asks the user to install another version of the host app. Only the back key works, and leaves the scene. */
export function UpgradeNotice() {
  const router = useRouter();
  return (
    <Overlay visible side="center" onBackKey={router.back}>
      <View accessibilityRole="alert" style={local.card}>
        <Text style={local.text}>检测到您的版本过低，请使用截屏二维码进行版本安装升级。</Text>
        <QRCode value={Settings.staffHostDownload} size={120} />
      </View>
    </Overlay>
  );
}

const local = StyleSheet.create({
  card: {
    alignItems: 'center',
    gap: Theme.PADDING_LG,
    width: 300,
    padding: 24,
    borderRadius: 12,
    backgroundColor: Theme.WHITE,
  },
  text: {
    fontSize: Theme.BASE_FONT_SIZE,
    lineHeight: Theme.LINE_HEIGHT_LG,
    textAlign: 'center',
    color: Theme.TEXT_COLOR,
  },
});
