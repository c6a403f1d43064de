import { StyleSheet, View } from 'react-native';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { FileStorage } from '#shell/services/device.ts';
import { Toast } from '#shell/services/toast.ts';
import { type ShareScene, WeChatShare } from '#shell/services/wechat_share.ts';
import { Touchable } from '../buttons/Touchable';
import { useAsyncAction } from '../buttons/use_async_action';
import { SvgIcon } from '../icon/SvgIcon';

interface ShareWaysProps {
  /** The picture as base64 data, or its address. Missing until it is ready. */
  picture?: string | null;
  /** Called when a button is pressed before the picture is ready. */
  onMissing: () => void;
  /** Called after the picture was shared, or when sharing has failed. */
  onEnd: () => void;
}

/** Buttons to share a picture in a chat or on the timeline, or to save it to the album. */
export function ShareWays({ picture, onMissing, onEnd }: ShareWaysProps) {
  const [start] = useAsyncAction(async ({ share, successText, failureText }: Way) => {
    if (!picture) return onMissing();
    try {
      await share(picture);
      Toast.info(successText, 1);
    } catch {
      Toast.info(failureText, 1);
    }
    onEnd();
  });
  return (
    <View style={local.ways}>
      {ways.map((way) => (
        <Touchable
          key={way.label}
          accessibilityLabel={way.label}
          onPress={() => start(way)}
          style={local.way}
        >
          <way.Icon size={28} color={way.color} />
        </Touchable>
      ))}
    </View>
  );
}

interface Way {
  label: string;
  Icon: typeof SvgIcon.Wechat;
  color: string;
  share: (picture: string) => Promise<unknown>;
  successText: string;
  failureText: string;
}

/** WeChat takes the whole picture as `thumb_image`. */
const shareInWeChat = (scene: ShareScene) => (picture: string) =>
  WeChatShare.share(scene, { thumb_image: picture }, 'Image');

const weChatTexts = { successText: '分享成功', failureText: '分享异常,请重试' };
const ways: Way[] = [
  {
    label: '分享给微信好友',
    Icon: SvgIcon.Wechat,
    color: '#1AAD19',
    share: shareInWeChat('session'),
    ...weChatTexts,
  },
  {
    label: '分享到朋友圈',
    Icon: SvgIcon.FriendCircle,
    color: '#1AAD19',
    share: shareInWeChat('timeline'),
    ...weChatTexts,
  },
  {
    label: '保存到相册',
    Icon: SvgIcon.Download,
    color: Theme.DEPUTY_COLOR,
    share: (image) => FileStorage.save('image', { image }),
    successText: '已保存相册',
    failureText: '保存失败,请重试',
  },
];

const local = StyleSheet.create({
  ways: { flexDirection: 'row', gap: 32 },
  way: { ...styles.layoutCenterCenter, width: 48, height: 48 },
});
