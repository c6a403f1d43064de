/*
 * Asks for a written comment in an overlay and sends it as a 'tread'. The parent opens it by
 * calling `setVisible(true)` on the ref, and from then on the popup closes itself, on cancel or
 * after a valid comment. Whether it is open and what was typed are its own state; the parent hears
 * only of a comment that was submitted.
 */
import { type Ref, useImperativeHandle, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { BottomButton } from '#components/buttons/BottomButton.tsx';
import { Overlay } from '#components/overlay/Overlay.tsx';
import { TextInput } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { Toast } from '#shell/services/toast.ts';

export interface ArticleFeedbackPopupRef {
  /**
   * The only way in from outside, as there is no prop for the visibility.
   */
  setVisible(visible: boolean): void;
}

interface ArticleFeedbackPopupProps {
  ref?: Ref<ArticleFeedbackPopupRef>;
  /** Sends the comment as a criticism of the article. */
  appraise: (kind: 'tread', comment: string) => void;
}

/**
 * Serves as placeholder and as accessibility label, so the field still has a name once text hides
 * the placeholder.
 */
const HINT = '留下您的宝贵意见吧~';

/** Asks for a comment on what an article should do better. The typed text is still there at the next opening. */
export function ArticleFeedbackPopup({ ref, appraise }: ArticleFeedbackPopupProps) {
  const [visible, setVisible] = useState(false);
  // Lives here and not inside the overlay, and neither cancelling nor submitting clears it. That
  // is what keeps the text for the next opening.
  const [comment, setComment] = useState('');
  // A state setter never changes between renders, so the empty dependency list can't leave the
  // parent with an outdated one.
  useImperativeHandle(ref, () => ({ setVisible }), []);

  const submit = () => {
    // Trimming is only for the check. Three spaces bring up the hint and leave the popup open,
    // while " ok " is sent with its spaces.
    if (!comment.trim()) {
      Toast.info('请填写建议', 1);
      return;
    }
    setVisible(false);
    appraise('tread', comment);
  };
  return (
    <Overlay visible={visible}>
      <View style={local.panel}>
        <TextInput
          multiline
          maxLength={200}
          value={comment}
          onChangeText={setComment}
          placeholder={HINT}
          placeholderTextColor={Theme.CAPTION_TEXT_COLOR}
          accessibilityLabel={HINT}
          style={local.input}
        />
        <View style={[local.buttons, styles.safeAreaInsetBottom]}>
          <BottomButton
            button={{
              label: '取消',
              // Hides the popup without calling `appraise`, so the article's state stays as it
              // was.
              onPress: () => setVisible(false),
              btnWrapStyle: local.cancel,
              labelStyle: local.cancelLabel,
            }}
          />
          <BottomButton button={{ label: '提交', onPress: submit }} />
        </View>
      </View>
    </Overlay>
  );
}

const local = StyleSheet.create({
  panel: {
    padding: Theme.PADDING_LG,
    borderTopLeftRadius: Theme.POPUP_ROUND_BORDER_RADIUS,
    borderTopRightRadius: Theme.POPUP_ROUND_BORDER_RADIUS,
    backgroundColor: Theme.WHITE,
  },
  input: {
    height: 120,
    padding: Theme.PADDING_MD,
    borderRadius: Theme.RADIUS_SM,
    fontSize: Theme.BASE_FONT_SIZE,
    lineHeight: 20,
    textAlignVertical: 'top',
    color: Theme.TEXT_COLOR,
    backgroundColor: Theme.GRAY_1,
  },
  /** The buttons have a left margin of their own. */
  buttons: { flexDirection: 'row', marginTop: Theme.PADDING_LG, marginLeft: -12 },
  cancel: { borderColor: Theme.TEXT_COLOR, backgroundColor: Theme.WHITE },
  cancelLabel: { color: Theme.TEXT_COLOR },
});
