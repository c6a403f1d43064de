/*
 * Shows a centred box that confirms the copied text and the saved material, and offers to go on to
 * WeChat. The dialog holds its own visibility and starts hidden; a parent opens it through the
 * ref, not through a prop. The back key and both buttons lead to the same `hide`.
 */
import { type Ref, useImperativeHandle, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '#components/buttons/Button.tsx';
import { useAsyncAction } from '#components/buttons/use_async_action.ts';
import { Glyph } from '#components/icon/Glyph.tsx';
import { Overlay } from '#components/overlay/Overlay.tsx';
import { Text } from '#components/text/Text.tsx';
import type { ShareParamsType } from '#features/share_tasks/constants.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { WeChatShare } from '#shell/services/wechat_share.ts';

export interface ShareToWeChatDialogRef {
  /**
   * The parent needs to call this with true only, as the dialog closes itself.
   */
  setVisible(visible: boolean): void;
}

interface ShareToWeChatDialogProps {
  ref: Ref<ShareToWeChatDialogRef>;
  /**
   * Chooses a word in the second line and nothing else: 'video' gives “分享视频已下载”, any other type
   * “分享图片已下载”.
   */
  type: ShareParamsType;
}

/** Offers to open WeChat after the pictures or the video were saved to the album. */
export function ShareToWeChatDialog({ ref, type }: ShareToWeChatDialogProps) {
  const [visible, setVisible] = useState(false);
  // The empty dependency list is enough because React keeps a state setter the same for the
  // component's whole life.
  useImperativeHandle(ref, () => ({ setVisible }), []);
  const hide = () => setVisible(false);
  // The dialog is hidden before WeChat is called, so it is already gone when the user comes back,
  // and also when opening fails. Returning the promise hands its outcome to `useAsyncAction`.
  const [openWeChat] = useAsyncAction(() => {
    hide();
    return WeChatShare.openWechat('open');
  }, '打开微信失败');
  return (
    <Overlay visible={visible} side="center" onBackKey={hide}>
      <View accessibilityRole="alert" style={local.box}>
        <Text style={local.title}>您可分享至微信</Text>
        {['分享文案已复制', `分享${type === 'video' ? '视频' : '图片'}已下载`].map((line) => (
          <View key={line} style={local.line}>
            <Glyph name="check-circle" size={18} color={Theme.SUCCESS_COLOR} />
            <Text style={local.text}>{line}</Text>
          </View>
        ))}
        <View style={local.buttons}>
          <Button text="取消" onPress={hide} style={local.button} />
          <Button type="primary" text="打开微信" onPress={openWeChat} style={local.button} />
        </View>
      </View>
    </Overlay>
  );
}

const local = StyleSheet.create({
  box: {
    width: 300,
    padding: Theme.PADDING_LG,
    borderRadius: Theme.POPUP_ROUND_BORDER_RADIUS,
    backgroundColor: Theme.WHITE,
  },
  title: {
    marginBottom: Theme.V_SPACING_MD,
    fontSize: Theme.FONT_SIZE_LG,
    fontWeight: '500',
    textAlign: 'center',
    color: Theme.TEXT_COLOR,
  },
  line: { ...styles.layoutRowCenterCenter, gap: 6, paddingVertical: Theme.PADDING_XS },
  text: { fontSize: Theme.BASE_FONT_SIZE, color: Theme.PARAGRAPH_TEXT_COLOR },
  buttons: { flexDirection: 'row', gap: Theme.H_SPACING_MD, marginTop: Theme.PADDING_LG },
  button: { flex: 1 },
});
