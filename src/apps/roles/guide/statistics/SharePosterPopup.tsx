import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { SvgIcon } from '#components/icon/SvgIcon.tsx';
import { Overlay } from '#components/overlay/Overlay.tsx';
import { Image } from '#components/picture/Image.tsx';
import { ShareWays } from '#components/picture/ShareWays.tsx';
import { Text } from '#components/text/Text.tsx';
import { requiredSetting } from '#settings.ts';
import { Helper } from '#shell/common/helper.ts';
import { Theme } from '#shell/common/theme.ts';
import { Toast } from '#shell/services/toast.ts';
import type { Id } from '#store/answer.ts';
import { useLoaded } from '#store/hooks.ts';
import { poster } from './poster';

export interface SharePosterPopupRef {
  /**
   * Opens the popup on one of two kinds of posters:
   * - For a group purchase, `path` leads to a PNG picture on the site that belongs to `mainHost`. The picture to
   *   share is loaded for `productId`.
   * - For other posters, `path` is a call of the back-end, whose answer describes the poster.
   */
  show(path: string, mainHost?: string, productId?: Id): void;
  hide(): void;
}

interface PosterRequest {
  path: string;
  mainHost: string;
  productId: Id;
  /** Counts the openings. Used as the key, so that no state is left from the last poster. */
  opening: number;
}

/** Shows a poster that the guide can share with customers. */
export function SharePosterPopup({ ref }: { ref: Ref<SharePosterPopupRef> }) {
  const [shown, setShown] = useState<PosterRequest | null>(null);
  const openings = useRef(0);
  useImperativeHandle(ref, () => ({
    show: (path, mainHost = '', productId = '') =>
      setShown({ path, mainHost, productId, opening: ++openings.current }),
    hide: () => setShown(null),
  }));
  if (!shown) return null;
  // If the next poster was opened while this one was being shared, the next poster stays open.
  const close = () => setShown((latest) => (latest === shown ? null : latest));
  return <Poster key={shown.opening} {...shown} onClose={close} />;
}

const posterSite = (mainHost: string) =>
  requiredSetting(
    mainHost.includes('test') ? 'groupBuyingTestPosterSite' : 'groupBuyingPosterSite',
  );

function Poster({ path, mainHost, productId, onClose }: PosterRequest & { onClose: () => void }) {
  const { width, height } = useWindowDimensions();
  const isGroupPurchase = path.includes('.png');
  const { record, loading, reload } = useLoaded(
    poster,
    isGroupPurchase
      ? `/api/group_statistics/product_sharings/${encodeURIComponent(productId)}.json`
      : path,
  );
  // `image` only tells whether there is a poster. Its picture is at `url`.
  const hasPoster = isGroupPurchase || !!record?.image;
  const shownPicture = isGroupPurchase ? posterSite(mainHost) + path : record?.url;
  const pictureToShare = isGroupPurchase ? record?.data : record?.thumb_image;
  const askToWait = () => {
    if (!loading) reload();
    Toast.info('海报正在加载，请稍后再试', 1);
  };
  const [widthRatio, heightRatio] = Helper.isIPhoneX() ? [0.86, 0.7] : [0.84, 0.74];
  return (
    <Overlay visible={hasPoster} side="center" duration={0}>
      <View style={{ width: width * widthRatio }}>
        <Touchable accessibilityLabel="关闭" hitSlop={8} onPress={onClose} style={local.close}>
          <SvgIcon.Close size={24} color={Theme.WHITE} />
        </Touchable>
        <Image src={shownPicture} style={[local.picture, { height: height * heightRatio }]} />
        <View style={local.foot}>
          <Text style={local.text}>分享海报给好友吧</Text>
          <ShareWays picture={pictureToShare} onMissing={askToWait} onEnd={onClose} />
        </View>
      </View>
    </Overlay>
  );
}

const local = StyleSheet.create({
  close: { alignSelf: 'flex-end', padding: 6 },
  picture: { backgroundColor: Theme.WHITE },
  foot: { alignItems: 'center', backgroundColor: Theme.WHITE },
  text: { marginTop: 8, fontSize: 13, lineHeight: 18, color: Theme.CAPTION_TEXT_COLOR },
});
