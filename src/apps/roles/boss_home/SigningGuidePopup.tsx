/*
 * Shows a QR code to be scanned for signing, and can send the same link to a WeChat chat. The
 * parent opens the popup through `ref` and should have passed the to-do by then. Without one it
 * still renders, with an empty name, no picture and a disabled share button.
 */
import { type Ref, useImperativeHandle, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '#components/buttons/Button.tsx';
import { useAsyncAction } from '#components/buttons/use_async_action.ts';
import { Image } from '#components/picture/Image.tsx';
import { LegacyPopup, type LegacyPopupRef } from '#components/popups/LegacyPopup.tsx';
import type { PopupRef } from '#components/popups/Popup.tsx';
import { Text } from '#components/text/Text.tsx';
import type { Todo } from '#features/boss_home/todos.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';
import { WeChatShare } from '#shell/services/wechat_share.ts';

interface SigningGuidePopupProps {
  ref?: Ref<PopupRef>;
  /** The to-do about the signature. */
  todo?: Todo;
}

/** Helps the boss to send the signing link for WeChat payments to the right person. */
export function SigningGuidePopup({ ref, todo }: SigningGuidePopupProps) {
  const { org } = useLaunch().staff;
  const sheet = useRef<LegacyPopupRef>(null);
  // Gives the parent the handle of the inner popup itself. The `!` holds because React sets the
  // refs of children before it runs this. The empty list means that the handle is taken once, so
  // the inner popup has to stay mounted.
  useImperativeHandle(ref, () => sheet.current!, []);

  // `url` is both the address of the QR code's picture and the signing link.
  const { owner, url } = todo?.properties ?? {};
  const name = owner?.name ?? '';
  // Without a `url` this text would end in "undefined". It can't be sent like that, as the share
  // button is disabled until there is one.
  const text = `[${org.name}]微信支付的开通需要超级管理员${name}在微信中点击下面链接进行签约，链接地址：${url}`;
  const [share] = useAsyncAction(
    () => WeChatShare.share('session', { type: 'Text', text }),
    '分享失败',
  );
  return (
    <LegacyPopup ref={sheet} popupStyle={local.box}>
      <Text style={local.text}>
        {`请指引申请单超级管理[${name}]，使用微信扫描以下二维码(30天有效，过期后将自动更新二维码), 完成签约`}
      </Text>
      <Image src={url} style={local.code} accessibilityLabel="签约二维码" />
      <View style={local.buttons}>
        <Button
          plain
          color={Theme.CORVAN_DEPUTY_COLOR}
          text="我知道了"
          style={local.button}
          onPress={() => sheet.current?.hide()}
        />
        <Button
          color={Theme.CORVAN_DEPUTY_COLOR}
          text="分享至微信"
          disabled={!url}
          style={local.button}
          onPress={() => share()}
        />
      </View>
    </LegacyPopup>
  );
}

/**
 * The two buttons share the narrow box equally, and without side padding their texts can use the
 * full width.
 */
const local = StyleSheet.create({
  box: { width: 290, padding: Theme.PADDING_LG },
  text: {
    fontSize: Theme.BASE_FONT_SIZE,
    lineHeight: Theme.LINE_HEIGHT_MD,
    color: Theme.TEXT_COLOR,
  },
  code: { alignSelf: 'center', width: 160, height: 160, marginVertical: Theme.PADDING_LG },
  buttons: { flexDirection: 'row', gap: Theme.PADDING_MD },
  button: { flex: 1, height: 40, paddingHorizontal: 0 },
});
