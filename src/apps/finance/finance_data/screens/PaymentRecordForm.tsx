/*
 * Collects the amount of a transfer already made and saves it as a payment record for one person.
 * The parent opens the popup through the ref and supplies the person, whose name and card number
 * go into the record unedited, while the amount is typed or filled in from the debt. Submitting
 * runs in a fixed order: check, save, hide, clear, then confirm. The save itself triggers the
 * reload of the unpaid amounts and recent records, so the parent needs no callback.
 */
import { type Ref, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Button } from '#components/buttons/Button.tsx';
import { AmountField } from '#components/form/AmountField.tsx';
import { Popup } from '#components/popups/Popup.tsx';
import { type SubjectPopupRef, usePopupSubject } from '#components/popups/use_popup_subject.ts';
import { Text } from '#components/text/Text.tsx';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';
import { Notification } from '#shell/services/notification.ts';
import { Toast } from '#shell/services/toast.ts';
import { useSaving } from '#store/use_saving.ts';
import { createPayRecord, type LegalPersonRepayment } from '../store/pay_backs';

/**
 * The subject type fixes what `show` takes, so the form can't be opened without naming the person
 * whose transfer is reported.
 */
export type PaymentRecordFormRef = SubjectPopupRef<LegalPersonRepayment>;

/** The form to report a bank transfer for a legal person. The typed amount is kept when the user cancels. */
export function PaymentRecordForm({ ref }: { ref: Ref<PaymentRecordFormRef> }) {
  const { org } = useLaunch().staff;
  const { width } = useWindowDimensions();
  // The parent's ref ends here and not at the `Popup`, which gets the inner `popup` ref instead.
  // That inner ref lets the form hide itself.
  const [person, popup] = usePopupSubject(ref);
  // Held in fen, since the fill button copies `need_repay_amount` unchanged. `null` means that
  // nothing is entered. The state lives in this component and not in the popup's content, so
  // hiding the popup doesn't reset it.
  const [amount, setAmount] = useState<number | null>(null);
  // While `isSaving` is true, the cancel button is disabled and the back key doesn't close the
  // popup, so the form remains on screen until the outcome is known.
  const [save, isSaving] = useSaving(createPayRecord, { stay: true });
  async function submit() {
    if (!person) return;
    // A missing amount ends here with a hint. No request is sent and the popup stays open.
    if (amount === null) return Toast.info('请填写还款金额', 1);
    const outcome = await save({
      org_code: org.code,
      person_name: person.borrower_name,
      id_card_no: person.borrower_id_card,
      amount,
      retailer_name: org.name,
    });
    // On failure the popup and the typed amount stay as they are, so the user can submit again
    // without retyping.
    if (!outcome || outcome.error) return;
    // Hiding comes before the alert, so that the confirmation isn't shown over an open form. The
    // amount is cleared after a successful save, and the next report starts empty.
    popup.current?.hide();
    setAmount(null);
    await Notification.alert({ message: '保存成功', okText: '我知道了' });
  }
  // A press beside the popup doesn't close it, which leaves the buttons and the back key. The
  // width follows the window: 400 units wide gives a box of 344.
  return (
    <Popup
      ref={popup}
      position="center"
      round
      closeOnPressOverlay={false}
      closeOnBackKey={!isSaving}
      style={[local.box, { width: width * 0.86 }]}
    >
      <Text accessibilityRole="header" style={local.title}>
        请输入打款金额
      </Text>
      <Text style={local.text}>账户：{person?.borrower_name}</Text>
      <Text style={local.text}>账户银行：{person?.bank_name}</Text>
      <Text style={local.text}>还款账户账号：{person?.account_no}</Text>
      <AmountField
        label="打款金额"
        labelWidth={72}
        placeholder="输入打款金额"
        value={amount}
        onChange={setAmount}
        rightIcon={<Text style={local.text}>元</Text>}
        style={local.field}
      />
      <Button
        link
        size="small"
        textStyle={local.link}
        text="填充需还金额"
        style={local.fill}
        onPress={() => setAmount(person?.need_repay_amount ?? null)}
      />
      <View style={local.buttons}>
        <Button
          text="取消"
          disabled={isSaving}
          style={local.button}
          onPress={() => popup.current?.hide()}
        />
        <Button
          color={Theme.PRIMARY_COLOR}
          text="确认提交"
          loading={isSaving}
          style={local.button}
          onPress={submit}
        />
      </View>
    </Popup>
  );
}

/**
 * `field` and `fill` drop their horizontal padding to line up with the plain text lines, as `box`
 * already supplies the inset.
 */
const local = StyleSheet.create({
  box: { height: 'auto', padding: Theme.PADDING_LG },
  title: {
    marginBottom: Theme.PADDING_SM,
    fontSize: 16,
    fontWeight: '600',
    textAlign: 'center',
    color: Theme.TEXT_COLOR,
  },
  text: { fontSize: 14, lineHeight: 22, color: Theme.PARAGRAPH_TEXT_COLOR },
  field: { marginTop: Theme.PADDING_SM, paddingHorizontal: 0 },
  fill: { alignSelf: 'flex-end', paddingHorizontal: 0 },
  link: { color: Theme.PRIMARY_COLOR },
  buttons: { flexDirection: 'row', gap: Theme.PADDING_MD, marginTop: Theme.PADDING_SM },
  button: { flex: 1 },
});
