import { type Ref, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '#components/buttons/Button.tsx';
import { Popup } from '#components/popups/Popup.tsx';
import { type SubjectPopupRef, usePopupSubject } from '#components/popups/use_popup_subject.ts';
import { Text } from '#components/text/Text.tsx';
import type { DepositCheck } from '#features/purchase_orders/actions.ts';
import { Theme } from '#shell/common/theme.ts';
import { Page } from '#shell/services/page.ts';
import { depositNotice } from './deposit_notice';

export type DepositFeePopupRef = SubjectPopupRef<DepositCheck>;

/** Says what a distributor's account lacks for an order, and leads to where it is recharged. */
export function DepositFeePopup({ ref }: { ref?: Ref<DepositFeePopupRef> }) {
  const jumps = useRef(false);
  const [answer = {}, popup] = usePopupSubject(ref, () => {
    jumps.current = false;
  });
  const { title, texts, buttons } = depositNotice(answer);
  const close = (isRecharge: boolean) => {
    jumps.current = isRecharge;
    popup.current?.hide();
  };
  return (
    <Popup
      ref={popup}
      position="center"
      title={title}
      closeIcon
      style={local.popup}
      onClosed={() => jumps.current && Page.jump('/rn.html?app=MarginApp')}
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
              onPress={() => close(text !== '我知道了')}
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
