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
import { share } from './poster';

export interface SharePosterPopupRef {
  /**
   * Shows the poster of a group purchase, by the picture's path and the product, or the one that the back-end
   * describes at the path.
   */
  show(path: string, mainHost?: string, productId?: Id): void;
  hide(): void;
}

interface Shown {
  path: string;
  mainHost: string;
  productId: Id;
  /** Counts the openings, so that each starts afresh. */
  turn: number;
}

/** A poster that the guide can share with customers. */
export function SharePosterPopup({ ref }: { ref: Ref<SharePosterPopupRef> }) {
  const [shown, setShown] = useState<Shown | null>(null);
  const turns = useRef(0);
  useImperativeHandle(ref, () => ({
    show: (path, mainHost = '', productId = '') =>
      setShown({ path, mainHost, productId, turn: ++turns.current }),
    hide: () => setShown(null),
  }));
  if (!shown) return null;
  const close = () => setShown((present) => (present === shown ? null : present));
  return <Poster key={shown.turn} {...shown} onClose={close} />;
}

const posterSite = (mainHost: string) =>
  requiredSetting(
    mainHost.includes('test') ? 'groupBuyingTestPosterSite' : 'groupBuyingPosterSite',
  );

function Poster({ path, mainHost, productId, onClose }: Shown & { onClose: () => void }) {
  const { width, height } = useWindowDimensions();
  const isProduct = path.includes('.png');
  const { record, loading, reload } = useLoaded(
    share,
    isProduct
      ? `/api/group_statistics/product_sharings/${encodeURIComponent(productId)}.json`
      : path,
  );
  const picture = isProduct ? record?.data : record?.thumb_image;
  const wait = () => {
    if (!loading) reload();
    Toast.info('海报正在加载，请稍后再试', 1);
  };
  const [wide, high] = Helper.isIPhoneX() ? [0.86, 0.7] : [0.84, 0.74];
  return (
    <Overlay visible={isProduct || !!record?.image} side="center" duration={0}>
      <View style={{ width: width * wide }}>
        <Touchable accessibilityLabel="关闭" hitSlop={8} onPress={onClose} style={local.close}>
          <SvgIcon.Close size={24} color={Theme.WHITE} />
        </Touchable>
        <Image
          src={isProduct ? posterSite(mainHost) + path : record?.url}
          style={[local.picture, { height: height * high }]}
        />
        <View style={local.foot}>
          <Text style={local.text}>分享海报给好友吧</Text>
          <ShareWays picture={picture} onMissing={wait} onEnd={onClose} />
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
