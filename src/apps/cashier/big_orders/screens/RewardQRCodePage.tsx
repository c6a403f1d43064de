/*
 * Shows the mini program code for the reward, either as a page of its own or as content for a
 * popup. The page waits for the `weappQRCode` slice and offers a retry after an error, while
 * `RewardCode` only draws what the slice already holds.
 */
import { Image, StyleSheet, View } from 'react-native';
import { TitledPage } from '#components/bars/TitledPage.tsx';
import { Button } from '#components/buttons/Button.tsx';
import { ResultPages } from '#components/loading/ResultPages.tsx';
import { Text } from '#components/text/Text.tsx';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { fromBelow, scene } from '#shell/router/router.ts';
import { pictureAddress } from '#shell/services/content.ts';
import { useLoadedEarlier, useSlice } from '#store/hooks.ts';
import { weappQRCode } from '../store/form_data';

/** The code that the home has loaded. It is loaded again only on request, as each load makes a new code. */
const RewardQRCodePage = () => (
  <TitledPage title="扫码领奖励">
    <View style={local.body}>
      <RewardPageBody />
    </View>
  </TitledPage>
);

function RewardPageBody() {
  const { staff } = useLaunch();
  // Uses the same `orgCode` as the load in `BigOrderHome`, so both ask for the code of the same
  // organisation.
  const { loaded, error, reload } = useLoadedEarlier(weappQRCode, { orgCode: staff.org.code });
  const { back } = useRouter();
  // An error counts only while there is no code. Without an error the page shows the loading
  // state, which has a back button too, so staff needn't wait for the end.
  if (!loaded) {
    return error ? (
      <ResultPages.Error title="加载失败" onRetry={reload} retryText="刷新" onBack={back} />
    ) : (
      <ResultPages.Loading title="加载中, 请稍后" onBack={back} />
    );
  }
  return (
    <View style={local.page}>
      <RewardCode />
      <Button size="large" type="ghost" text="返回" onPress={back} />
    </View>
  );
}

/** A code that members scan with WeChat to see the reward of their order. */
export function RewardCode() {
  // Starts no load itself, so whoever shows it must check `loaded` first. The page does so above,
  // and the link in `OrderForm` does so before it opens its popup.
  const { result } = useSlice(weappQRCode);
  // The slice holds only the id of the picture. Its address is put together from that id and the
  // content host of this launch.
  const { contentHost } = useLaunch();
  return (
    <View style={local.code}>
      <Image
        accessibilityLabel="领奖励小程序码"
        resizeMode="contain"
        source={{ uri: pictureAddress(result.content_id, contentHost) }}
        style={local.picture}
      />
      <Text style={local.note}>会员完成支付后, 可微信扫码查看奖励</Text>
      <Text style={[local.note, local.warning]}>请使用下单时预留的手机号登录</Text>
    </View>
  );
}

export const rewardScene = scene({
  key: 'weappQRCode',
  screen: RewardQRCodePage,
  ...fromBelow,
});

const local = StyleSheet.create({
  body: { flex: 1, justifyContent: 'center' },
  page: { alignItems: 'center', paddingHorizontal: 20, paddingBottom: 20 },
  code: { alignItems: 'center', gap: Theme.PADDING_MD, padding: 20 },
  picture: { width: 240, height: 240 },
  note: { fontSize: 14, textAlign: 'center', color: Theme.TEXT_COLOR },
  warning: { color: Theme.DANGER_COLOR },
});
