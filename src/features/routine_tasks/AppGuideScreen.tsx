/*
 * Shows a scrolling page with a title, a square QR code picture and numbered ways to update the
 * host app. The picture's address is built from two settings on each render, and the page keeps no
 * state of its own. The scene at the end ties the screen to the key `appGuide` for the router.
 */
import { Image, StyleSheet, useWindowDimensions } from 'react-native';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { Text } from '#components/text/Text.tsx';
import { Settings } from '#settings.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { scene } from '#shell/router/router.ts';
import { contentAddress } from '#shell/services/content.ts';

/**
 * Each text is also its React key below, so no two may be equal. The numbers are part of the texts
 * and must be kept in step by hand.
 */
const ways = [
  '1、您可以微信扫描其他店员手机上此二维码更新',
  '2、您可以截屏本页，在微信里发给任意朋友，然后点开图片“识别二维码”进行更新',
  '3、您可以至苹果Appstore（苹果手机）或腾讯应用宝（Android手机）搜索velora，进行更新',
];

/** Explains how to update a host app that is too old to open other mini apps. */
export function AppGuideScreen() {
  const { width } = useWindowDimensions();
  // Two thirds of the window's width, for both sides: a window 390 wide gives a picture of 260 by
  // 260. The hook renders again when the window's size changes.
  const size = (width * 2) / 3;
  return (
    <ScrollView style={styles.navBodyStyle} contentContainerStyle={local.page}>
      <Text style={local.title}>请更新velora最新版本使用</Text>
      <Image
        accessibilityLabel="下载二维码"
        source={{ uri: contentAddress(Settings.contentHost, Settings.appGuidePicture) }}
        style={{ width: size, height: size }}
      />
      <Text style={local.heading}>更新方式:</Text>
      {ways.map((way) => (
        <Text key={way} style={local.way}>
          {way}
        </Text>
      ))}
    </ScrollView>
  );
}

export const appGuideScene = scene({ key: 'appGuide', title: '应用提示', screen: AppGuideScreen });

const local = StyleSheet.create({
  page: { alignItems: 'center', padding: Theme.PADDING_LG, gap: Theme.PADDING_LG },
  title: { fontSize: 18, fontWeight: '700', textAlign: 'center', color: Theme.TEXT_COLOR },
  heading: { fontSize: 16, color: Theme.TEXT_COLOR },
  way: { alignSelf: 'stretch', fontSize: 14, lineHeight: 22, color: Theme.PARAGRAPH_TEXT_COLOR },
});
