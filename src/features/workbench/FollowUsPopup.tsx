/*
 * Shows a QR code in a popup that the parent opens through a ref. The parent keeps no visible
 * state for it: `show` and `hide` are passed on to the inner `LegacyPopup`, and the button uses
 * the same `hide`.
 */
import { type Ref, useImperativeHandle, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '#components/buttons/Button.tsx';
import { QRCode } from '#components/picture/QRCode.tsx';
import { LegacyPopup, type LegacyPopupRef } from '#components/popups/LegacyPopup.tsx';
import type { PopupRef } from '#components/popups/Popup.tsx';
import { Text } from '#components/text/Text.tsx';
import { Settings } from '#settings.ts';
import { Theme } from '#shell/common/theme.ts';

/** Explains how to follow our public account. */
export function FollowUsPopup({ ref }: { ref: Ref<PopupRef> }) {
  const sheet = useRef<LegacyPopupRef>(null);
  const hide = () => sheet.current?.hide();
  // The handle reads `sheet.current` at each call instead of holding on to the popup, so a call
  // while the popup isn't mounted does nothing.
  useImperativeHandle(ref, () => ({ show: () => sheet.current?.show(), hide }));
  return (
    <LegacyPopup ref={sheet} popupStyle={local.box}>
      <View style={local.content}>
        <QRCode value={Settings.publicAccount} size={160} />
        <Text style={local.text}>扫码关注我们，最新咨询第一时间</Text>
        <Button
          text="我知道了"
          color={Theme.CORVAN_DEPUTY_COLOR}
          style={local.button}
          onPress={hide}
        />
      </View>
    </LegacyPopup>
  );
}

const local = StyleSheet.create({
  box: { width: 290 },
  content: { alignItems: 'center', padding: Theme.PADDING_MD, gap: Theme.PADDING_LG },
  text: { fontSize: Theme.BASE_FONT_SIZE, color: Theme.TEXT_COLOR },
  button: { width: 130 },
});
