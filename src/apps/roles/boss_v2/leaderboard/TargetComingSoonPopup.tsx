import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '#components/buttons/Button.tsx';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { LegacyPopup, type LegacyPopupRef } from '#components/popups/LegacyPopup.tsx';
import type { PopupRef } from '#components/popups/Popup.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useRememberedChoices } from '#shell/remembered_choice.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { Dudod } from '#shell/services/device.ts';
import { suggestionScene } from './ProductRecommendationsScreen';
import { popupStyles } from './popup_styles';

/** Under this name the phone remembers whether "对我有用" is pressed: "praised" or "unPraise". */
const PRAISE = 'state';

/** Says that targets for older months can be set soon, and offers to send a suggestion. */
export function TargetComingSoonPopup({ ref }: { ref?: Ref<PopupRef> }) {
  const router = useRouter();
  const choices = useRememberedChoices();
  const [isPraised, setPraised] = useState(false);
  const sheet = useRef<LegacyPopupRef>(null);
  const hide = () => sheet.current?.hide();
  useImperativeHandle(ref, () => ({
    show() {
      sheet.current?.show();
      choices
        .recall(PRAISE, 'unPraise', 'praised')
        .then((praise) => setPraised(praise === 'praised'));
    },
    hide,
  }));
  const toggle = () => {
    setPraised(!isPraised);
    choices.remember(PRAISE, isPraised ? 'unPraise' : 'praised');
    Dudod.uploadDudodInfo(isPraised ? 'cancel_praise' : 'praise', { buz: '销售指标设置' });
  };
  return (
    <LegacyPopup ref={sheet} title="提示" popupStyle={popupStyles.box}>
      <Text style={[popupStyles.text, local.center]}>设置门店销售指标功能即将开放，敬请期待。</Text>
      <Touchable
        accessibilityRole="checkbox"
        accessibilityState={{ checked: isPraised }}
        onPress={toggle}
        style={local.praise}
      >
        <Glyph
          name={isPraised ? 'thumb-up' : 'thumb-up-outline'}
          color={Theme.CORVAN_DEPUTY_COLOR}
        />
        <Text style={local.praiseText}>对我有用</Text>
      </Touchable>
      <View style={popupStyles.buttons}>
        <Button
          text="有话要说"
          size="small"
          color={Theme.CORVAN_DEPUTY_COLOR}
          style={popupStyles.button}
          onPress={() => sheet.current?.hideWithoutAnimation(() => router.open(suggestionScene))}
        />
        <Button text="关闭" size="small" style={popupStyles.button} onPress={hide} />
      </View>
    </LegacyPopup>
  );
}

const local = StyleSheet.create({
  center: { textAlign: 'center' },
  praise: { ...styles.layoutRowCenterCenter, gap: 6, height: 44, marginTop: Theme.V_SPACING_SM },
  praiseText: { fontSize: Theme.BASE_FONT_SIZE, color: Theme.TEXT_COLOR },
});
