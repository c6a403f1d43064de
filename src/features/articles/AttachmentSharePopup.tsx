/*
 * Lists files in a sheet and sends the pressed one to WeChat. A press hides the sheet, shows a
 * loading toast and waits for the share, which ends in a success toast or an alert. What is sent
 * is derived from the file's name and address by `payloadOf`.
 */
import { type Ref, useImperativeHandle, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '#components/buttons/Button.tsx';
import type { PopupRef } from '#components/popups/Popup.tsx';
import { Text } from '#components/text/Text.tsx';
import { Theme } from '#shell/common/theme.ts';
import { asRequestError } from '#shell/services/http.ts';
import { Notification } from '#shell/services/notification.ts';
import { Toast } from '#shell/services/toast.ts';
import { WeChatShare } from '#shell/services/wechat_share.ts';
import { ArticleSheet } from './ArticleSheet';
import type { Attachment } from './documents';

interface AttachmentSharePopupProps {
  ref?: Ref<PopupRef>;
  files: Attachment[];
}

/** Lists the attachments of an article, each with a button to send it to a WeChat chat. */
export function AttachmentSharePopup({ ref, files }: AttachmentSharePopupProps) {
  const sheet = useRef<PopupRef>(null);
  // The owner and `share` both need the sheet, so the inner ref is passed on. React sets a child's
  // ref before it builds this handle, so `current` is filled by then.
  useImperativeHandle(ref, () => sheet.current!, []);
  const share = async (file: Attachment) => {
    sheet.current?.hide();
    Toast.loading('正在分享...');
    try {
      await WeChatShare.share('session', payloadOf(file));
      Toast.info('分享成功', 1);
    } catch (error) {
      // The loading toast has to go before the alert, as nothing else on this path replaces it.
      Toast.hide();
      Notification.alert({ message: asRequestError(error).message || '分享失败', okText: '确认' });
    }
  };
  const title = (
    <Text accessibilityRole="header" style={local.title}>
      附件列表
    </Text>
  );
  return (
    <ArticleSheet ref={sheet} height={480} head={title}>
      {files.map((file, index) => (
        <View key={index} style={local.row}>
          <Text style={local.name}>{file.name}</Text>
          <Button
            link
            text="分享到微信"
            accessibilityLabel={`分享到微信：${file.name}`}
            textStyle={local.share}
            onPress={() => share(file)}
          />
        </View>
      ))}
    </ArticleSheet>
  );
}

/**
 * The first group is greedy, so the name is split at its last dot: '讲解.第2讲.mp4' gives '讲解.第2讲' and
 * 'mp4'. A name without a dot does not match, and the defaults give the whole name and an empty
 * extension. The title keeps the full name in both cases.
 */
function payloadOf({ name, url }: Attachment) {
  const [, description = name, fileExtension = ''] = /^(.*)\.(.*)$/.exec(name) ?? [];
  const type = fileExtension === 'mp4' ? 'Video' : 'file';
  return { type, fileExtension, title: name, description, url };
}

const local = StyleSheet.create({
  title: { fontSize: Theme.FONT_SIZE_LG, fontWeight: 'bold', color: Theme.TEXT_COLOR },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 52,
    marginLeft: Theme.PADDING_LG,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Theme.BORDER_COLOR,
  },
  name: { flex: 1, fontSize: Theme.BASE_FONT_SIZE, lineHeight: 20, color: Theme.TEXT_COLOR },
  share: { fontSize: Theme.BASE_FONT_SIZE, color: '#07883F' },
});
