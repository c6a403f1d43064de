/*
 * Draws a centred popup with a fixed explanation and one button that closes it. The parent creates
 * the ref and opens the popup with it, and the button hides it through the same ref, so there is
 * no visibility state here to keep in step.
 */
import type { RefObject } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '#components/buttons/Button.tsx';
import { Popup, type PopupRef } from '#components/popups/Popup.tsx';
import { Text } from '#components/text/Text.tsx';
import { Theme } from '#shell/common/theme.ts';

/** Explains why a task may count as unshared although the user has shared it. */
export function NotSharedReasonPopup({ ref }: { ref: RefObject<PopupRef | null> }) {
  return (
    <Popup ref={ref} round position="center" title="未分享原因" style={local.box}>
      <View style={local.body}>
        <Text style={local.text}>
          只有通过velora分享任务入口分享，才会记录分享者身份及访问数据，在微信直接转发其他人的分享等于“帮其他员工打助攻”哦。若直接微信分享的，建议从此入口重新分享！
        </Text>
        <Button block type="primary" text="我知道了" onPress={() => ref.current?.hide()} />
      </View>
    </Popup>
  );
}

/**
 * Only the width is fixed. The height follows the text, so a longer explanation needs no new
 * number here.
 */
const local = StyleSheet.create({
  box: { width: 300, height: 'auto' },
  body: { gap: Theme.PADDING_LG, padding: Theme.PADDING_LG, paddingTop: 0 },
  text: { fontSize: 14, lineHeight: 22, color: Theme.PARAGRAPH_TEXT_COLOR },
});
