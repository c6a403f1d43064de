/*
 * Shows a notice from an overlay after a task's files are saved. It keeps no state of its own: the
 * parent decides by `visible` whether it shows, and passes the word for the media that both
 * sentences contain. The button and a press outside both call `onClose`.
 */
import { StyleSheet, View } from 'react-native';
import { Button } from '#components/buttons/Button.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { Overlay } from '#components/overlay/Overlay.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';

interface SavedNoticeProps {
  /**
   * Stays in the parent's hands. Calling `onClose` hides nothing by itself, so the parent has to
   * answer it by setting this to false.
   */
  visible: boolean;
  /** "图片" or "视频". */
  media: string;
  onClose: () => void;
}

/** Tells that the files are saved to the album, and how to share them in WeChat. */
export const SavedNotice = ({ visible, media, onClose }: SavedNoticeProps) => (
  <Overlay visible={visible} duration={0} onPressOutside={onClose}>
    <View accessibilityRole="alert" style={[local.notice, styles.safeAreaBottom(12)]}>
      <Glyph name="check-circle" size={86} color={Theme.SUCCESS_COLOR} />
      <Text style={local.noticeTitle}>{`推广文案已复制，${media}已保存到手机相册`}</Text>
      <Text style={local.noticeText}>{`打开微信前往朋友圈，粘贴文本并选择${media}进行分享`}</Text>
      <Button
        type="primary"
        size="small"
        text="知道了"
        onPress={onClose}
        style={local.noticeButton}
      />
    </View>
  </Overlay>
);

/**
 * `minHeight` lets the notice grow when the sentences wrap on a narrow screen.
 */
const local = StyleSheet.create({
  notice: {
    ...styles.layoutCenterCenter,
    minHeight: 230,
    paddingVertical: 12,
    paddingHorizontal: 16,
    backgroundColor: Theme.WHITE,
  },
  noticeTitle: { marginTop: 4, fontSize: 16, fontWeight: '600', color: Theme.TEXT_COLOR },
  noticeText: {
    marginTop: 4,
    fontSize: 13,
    lineHeight: 18,
    textAlign: 'center',
    color: Theme.CAPTION_TEXT_COLOR,
  },
  noticeButton: { marginTop: 12, minWidth: 120 },
});
