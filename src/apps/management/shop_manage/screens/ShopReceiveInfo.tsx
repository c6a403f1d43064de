/*
 * Shows which account receives a shop's payments, and its payment codes as pictures that can be
 * downloaded or shared through WeChat. The record comes from the `shopDetail` loader, and its
 * codes are checked by `paymentCodes` before they are drawn. A press in `PaymentCode` fetches the
 * picture as base64 and passes it to one of two `PictureAction` objects, whose outcome is shown as
 * a toast. The link to the accounts opens the picker, and a change made there makes this screen
 * load the shop again.
 */
import { StyleSheet, View } from 'react-native';
import { Button } from '#components/buttons/Button.tsx';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { useAsyncAction } from '#components/buttons/use_async_action.ts';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { LoadedView } from '#components/loading/LoadedView.tsx';
import { Image } from '#components/picture/Image.tsx';
import { Text } from '#components/text/Text.tsx';
import { getBase64 } from '#features/pictures/get_base64.ts';
import { shopDetail } from '#features/shop_records/shop_records.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import { useStillHere } from '#shell/router/use_still_here.ts';
import { FileStorage } from '#shell/services/device.ts';
import { Toast } from '#shell/services/toast.ts';
import { WeChatShare } from '#shell/services/wechat_share.ts';
import { type Answer, type Id, readValue, record, rows, text } from '#store/answer.ts';
import { useLoaded } from '#store/hooks.ts';
import { receiveAccountScene } from './ReceiveAccountPicker';

interface ShopReceiveInfoProps {
  shop_id: Id;
}

/** Shows the account that receives a shop's payments, and the payment codes that buyers scan. */
export function ShopReceiveInfo({ shop_id }: ShopReceiveInfoProps) {
  const org_code = useLaunch().staff.org.code;
  const router = useRouter();
  // `setAccount` marks the stored record with `isOutdated` after a change, and also after a failed
  // save, when it can't be known which account holds. Both cases count as not loaded below.
  const shop = useLoaded(shopDetail, { id: shop_id, org_code });
  return (
    // Until the shop is loaded again, its codes would still pay the former account.
    <LoadedView store={{ ...shop, loaded: shop.loaded && !shop.result.isOutdated }}>
      {({ nickname, code, merchant_name, payment_codes }) => (
        <ScrollView style={styles.fullScreen} contentContainerStyle={local.page}>
          <View style={local.card}>
            <Text style={local.text}>门店简称： {nickname}</Text>
            <Text style={local.text}>门店编码： {code}</Text>
            <View style={local.account}>
              <Text style={[local.text, styles.fill]}>聚合收款账户： {merchant_name}</Text>
              <Touchable
                accessibilityRole="link"
                hitSlop={10}
                onPress={() => router.open(receiveAccountScene, { shop_id })}
              >
                <Text style={[local.text, local.link]}>更改收款账户&gt;</Text>
              </Touchable>
            </View>
          </View>
          <Codes codes={readValue(paymentCodes, payment_codes)} />
        </ScrollView>
      )}
    </LoadedView>
  );
}

/** A shop's record isn't checked when it is loaded, so its payment codes are checked here. */
const paymentCodes = rows(record({ velora_image_url: text }));

/**
 * An entry without an address is skipped, as the address is both the picture's source and the key.
 */
function Codes({ codes }: { codes: Answer<typeof paymentCodes> }) {
  if (!codes.length) return <Text style={local.empty}>暂无门店聚合收款码</Text>;
  return (
    <View style={local.card}>
      <Text style={local.title}>门店聚合收款码：</Text>
      <View style={local.codes}>
        {codes.map(({ velora_image_url: url }) => !!url && <PaymentCode key={url} url={url} />)}
      </View>
    </View>
  );
}

/**
 * `run` gets the picture as base64. It must reject to report a failure, since the value it
 * resolves to is ignored.
 */
interface PictureAction {
  run: (picture: string) => Promise<unknown>;
  success: string;
  failure: string;
}
const download: PictureAction = {
  run: (image) => FileStorage.save('image', { image }),
  success: '下载成功',
  failure: '下载失败',
};
/**
 * `PaymentCode` recognises this action by comparing the object itself, so it has to stay one
 * shared constant. A copy with the same fields would be treated like a download and skip the check
 * that the user is still here.
 */
const share: PictureAction = {
  run: (thumb_image) => WeChatShare.share('session', { thumb_image, title: '' }, 'Image'),
  success: '分享成功',
  failure: '分享异常,请重试',
};

function PaymentCode({ url }: { url: string }) {
  const ifStillHere = useStillHere(url);
  const [start, isBusy] = useAsyncAction(async (action: PictureAction) => {
    // A failed fetch becomes null, which leads to the toast below instead of a rejected action.
    // The request starts before the choice in the next step, so both actions fetch in the same
    // way.
    const request = getBase64(url).catch(() => null);
    // Sharing opens WeChat, which would surprise a user who has left this shop.
    const picture = await (action === share ? ifStillHere(request) : request);
    // The fetch itself failed here, so the text is the same for a download and for sharing.
    if (!picture) return Toast.info('下载失败', 1);
    // Both outcomes of `run` are turned into a text, so one toast serves success and failure, and
    // a rejection ends here.
    const message = await action.run(picture).then(
      () => action.success,
      () => action.failure,
    );
    Toast.info(message, 1);
  });
  // The two buttons share one busy state, so a picture can't be downloaded and shared at the same
  // time. Another code has its own state and stays usable.
  return (
    <View style={local.code}>
      <Image src={url} style={local.picture} />
      <View style={local.buttons}>
        <Button size="mini" text="下载" disabled={isBusy} onPress={() => start(download)} />
        <Button size="mini" text="微信分享" disabled={isBusy} onPress={() => start(share)} />
      </View>
    </View>
  );
}

export const receiveInfoScene = scene({
  key: 'receiveInfo',
  title: '门店收款信息',
  screen: ShopReceiveInfo,
});

/**
 * A code takes half of the width, so three codes fill two rows. The height of `picture` is fixed,
 * so the buttons keep their place whatever the size of the picture.
 */
const local = StyleSheet.create({
  page: { gap: Theme.PADDING_MD, padding: Theme.PADDING_MD },
  card: { padding: Theme.PADDING_LG, borderRadius: Theme.RADIUS_SM, backgroundColor: Theme.WHITE },
  text: { fontSize: 14, lineHeight: 24, color: Theme.TEXT_COLOR },
  account: { ...styles.layoutRowStartCenter, flexWrap: 'wrap' },
  link: { color: Theme.PRIMARY_COLOR },
  title: { fontSize: 15, fontWeight: '600', color: Theme.TEXT_COLOR },
  codes: { flexDirection: 'row', flexWrap: 'wrap' },
  code: { width: '50%', padding: Theme.PADDING_XS },
  picture: { height: 280 },
  buttons: { ...styles.layoutRowCenterCenter, flexWrap: 'wrap', gap: Theme.PADDING_SM },
  empty: { padding: 40, fontSize: 14, textAlign: 'center', color: Theme.CAPTION_TEXT_COLOR },
});
