/*
 * Wraps the shared tab home for store bosses: it picks the first tab from the launch parameters
 * and reports each switch of tabs. On one Android host version the tabs' content gives way to a
 * notice with a QR code for the upgrade. The children aren't drawn at all in that case, so nothing
 * in them mounts or loads.
 */
import { Platform, StyleSheet, View } from 'react-native';
import { Overlay } from '../components/overlay/Overlay';
import { QRCode } from '../components/QRCode';
import { Text } from '../components/Text';
import { Settings } from '../settings';
import { Theme } from '../shell/common/theme';
import { Utils } from '../shell/common/utils';
import { useRouter } from '../shell/router/hooks';
import { Dudod } from '../shell/services/device';
import { TabHome, type TabHomeProps } from '../workbench/TabHome';
import { BossTabKeys } from '../workbench/tab_keys';

export interface BossTabHomeProps extends Pick<TabHomeProps, 'tabs' | 'screenProps' | 'children'> {
  /** Either names the first tab; `state` wins. */
  params: { initial_tab?: string; state?: string };
  appInfo: { soft_version?: string };
}

/** The home of a store boss's app. */
export function BossTabHome({ params, appInfo, children, ...home }: BossTabHomeProps) {
  // `??` passes over null and undefined only, so an empty `state` still wins over `initial_tab`.
  // With neither given, the home list comes first.
  return (
    <TabHome
      {...home}
      firstTab={params.state ?? params.initial_tab ?? BossTabKeys.HOME_LIST}
      onSwitch={(to_tab) => Dudod.uploadDudodInfo('switch_super_boss_tab', { to_tab })}
    >
      {isOutdated(appInfo) ? <UpgradeNotice /> : children}
    </TabHome>
  );
}

/** This one host version can't be used; older ones can. */
const isOutdated = ({ soft_version }: BossTabHomeProps['appInfo']) =>
  Platform.OS === 'android' &&
  Utils.getVersionNumber(soft_version) === Utils.getVersionNumber('2.29');

function UpgradeNotice() {
  // The overlay is always visible and has no button to close it, so the back key is wired to the
  // router and leaves the screen instead of uncovering the tabs.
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
