/*
 * Shows a centred popup with a picture and the instruction to send a screenshot of it to a friend
 * in WeChat and long-press it there. It keeps no state of its own: the caller's `ref` is passed
 * straight to `Popup`, so the caller controls it through that handle.
 */
import type { Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { PreparationImages } from '#components/picture/PreparationImages.tsx';
import { Popup, type PopupRef } from '#components/popups/Popup.tsx';
import { Text } from '#components/text/Text.tsx';
import { Theme } from '#shell/common/theme.ts';

/** Shows the QR code by which new retailers reach the customer service in WeChat. */
export const TarveloServicePopup = ({ ref }: { ref: Ref<PopupRef> }) => (
  <Popup ref={ref} position="center" round closeIcon style={local.box}>
    <View style={local.content}>
      <PreparationImages.link />
      <Text style={local.text}>截图在微信中发给好友，查看图片长按识别进行添加客服</Text>
    </View>
  </Popup>
);

const local = StyleSheet.create({
  box: { width: 300, height: 'auto', alignSelf: 'center' },
  content: { alignItems: 'center', padding: Theme.PADDING_LG },
  text: {
    fontSize: Theme.FONT_SIZE_SM,
    lineHeight: Theme.LINE_HEIGHT_SM,
    textAlign: 'center',
    color: Theme.CAPTION_TEXT_COLOR,
  },
});
