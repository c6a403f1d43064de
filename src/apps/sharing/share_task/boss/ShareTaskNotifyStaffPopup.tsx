/*
 * Shows a centred popup with a ready-made reminder about one task. Showing it builds the reminder
 * from the task's name, copies it and keeps it in state. The popup opens after the copy has
 * succeeded, so its title, which says that the text is copied, holds. The button then closes the
 * popup, copies the kept text again and hands it to WeChat.
 */
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '#components/buttons/Button.tsx';
import { useAsyncAction } from '#components/buttons/use_async_action.ts';
import { Popup, type PopupRef } from '#components/popups/Popup.tsx';
import { Text } from '#components/text/Text.tsx';
import type { ManagedTask } from '#features/share_tasks/records.ts';
import { Theme } from '#shell/common/theme.ts';
import { Clipboard } from '#shell/services/device.ts';
import { WeChatShare } from '#shell/services/wechat_share.ts';
import { dialog } from './dialog';
import type { TaskPopupRef } from './ShareTaskMorePopup';

/** Copies a message that asks the staff to share a task, and sends it to their WeChat group. */
export function ShareTaskNotifyStaffPopup({ ref }: { ref: Ref<TaskPopupRef> }) {
  const popup = useRef<PopupRef>(null);
  const [text, setText] = useState('');
  const hide = () => popup.current?.hide();
  const [show] = useAsyncAction(async ({ name }: ManagedTask) => {
    const notice = `有个分享任务【${name}】很重要，快去“velora -> 分享任务”模块去分享。`;
    await Clipboard.copy(notice);
    setText(notice);
    popup.current?.show();
  }, '复制失败，请重试');
  const [share] = useAsyncAction(async () => {
    // Comes first, so that the popup is gone even if copying or sharing fails. The text survives
    // this, as it is kept in state and not in the popup.
    hide();
    // Something else may have been copied since the popup opened.
    await Clipboard.copy(text);
    await WeChatShare.share('session', { text }, 'Text');
  }, '分享失败，请重试');
  // Callers pass the task to this `show`. The inner popup's own `show` stays out of their reach,
  // as it would open with an old or empty text.
  useImperativeHandle(ref, () => ({ show, hide }));
  return (
    <Popup
      ref={popup}
      round
      position="center"
      title="默认通知话术已复制"
      closeIcon
      style={dialog.box}
    >
      <Text style={local.text}>{text}</Text>
      <Button
        round
        color={Theme.CORVAN_DEPUTY_COLOR}
        text="去微信员工群通知执行"
        style={dialog.button}
        onPress={() => share()}
      />
    </Popup>
  );
}

const local = StyleSheet.create({
  text: {
    padding: Theme.PADDING_MD,
    borderRadius: 8,
    backgroundColor: Theme.GRAY_1,
    fontSize: 14,
    lineHeight: 22,
    color: Theme.TEXT_COLOR,
  },
});
