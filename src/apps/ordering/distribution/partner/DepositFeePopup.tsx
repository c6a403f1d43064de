/*
 * Shows a refused approval as a popup, with title, texts and buttons taken from `refusalNotice`. A
 * press only notes the choice and hides the popup; the jump to the account follows in `onClosed`,
 * when the popup is gone.
 */
import { type Ref, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '#components/buttons/Button.tsx';
import { Popup } from '#components/popups/Popup.tsx';
import { type SubjectPopupRef, usePopupSubject } from '#components/popups/use_popup_subject.ts';
import { Text } from '#components/text/Text.tsx';
import type { RefusedApproval } from '#features/purchase_orders/actions.ts';
import { Theme } from '#shell/common/theme.ts';
import { Page } from '#shell/services/page.ts';
import { CLOSE_BUTTON, refusalNotice } from './refusal_notice';

export type DepositFeePopupRef = SubjectPopupRef<RefusedApproval>;

/** Tells a distributor why an order can't be approved, and leads to the account that has to be recharged. */
export function DepositFeePopup({ ref }: { ref?: Ref<DepositFeePopupRef> }) {
  /** Whether the account opens once the popup is gone. */
  const opensAccount = useRef(false);
  // Clears the choice of an earlier showing. The close icon doesn't run `press`, so a value left
  // at true would open the account although the user only closed the popup.
  const onShow = () => {
    opensAccount.current = false;
  };
  // There is no refusal before the popup is first shown, so `refusalNotice` has to cope with an
  // empty object.
  const [refusal = {}, popup] = usePopupSubject(ref, onShow);
  // The texts and the button labels also serve as React keys, so they must differ within their
  // list.
  const { title, texts, buttons } = refusalNotice(refusal);
  const press = (button: string) => {
    // Every button but the closing one leads to the account. Set this before `hide`, since
    // `onClosed` reads it.
    opensAccount.current = button !== CLOSE_BUTTON;
    popup.current?.hide();
  };
  return (
    <Popup
      ref={popup}
      position="center"
      title={title}
      closeIcon
      style={local.popup}
      onClosed={() => opensAccount.current && Page.jump('/rn.html?app=MarginApp')}
    >
      <View style={local.content}>
        {texts.map((text) => (
          <Text key={text} style={local.text}>
            {text}
          </Text>
        ))}
        <View style={local.buttons}>
          {buttons.map((text) => (
            <Button
              key={text}
              text={text}
              color={Theme.CORVAN_DEPUTY_COLOR}
              style={local.button}
              textStyle={local.label}
              onPress={() => press(text)}
            />
          ))}
        </View>
      </View>
    </Popup>
  );
}

const local = StyleSheet.create({
  popup: { width: 290, height: 'auto', borderRadius: 10 },
  content: { padding: Theme.PADDING_LG, paddingTop: 0, gap: Theme.PADDING_MD },
  text: { fontSize: 14, lineHeight: 22, color: Theme.TEXT_COLOR },
  buttons: { flexDirection: 'row', gap: Theme.PADDING_SM },
  button: { flex: 1, height: 36, paddingHorizontal: 0 },
  label: { fontSize: 13 },
});
