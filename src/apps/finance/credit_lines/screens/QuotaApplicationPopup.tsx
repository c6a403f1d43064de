/*
 * Asks the user to confirm an application and shows the highest quota for the chosen account. The
 * parent holds a ref and calls `show(account)`; `usePopupSubject` turns that call into the
 * `account` that is rendered here. Pressing the button hides the popup and gives the account back
 * through `goApply`, so the popup itself knows nothing about where the application leads.
 */
import type { Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import type { QuotaManagementAccount } from '#apps/finance/quotas.ts';
import { Button } from '#components/buttons/Button.tsx';
import { Popup } from '#components/popups/Popup.tsx';
import { type SubjectPopupRef, usePopupSubject } from '#components/popups/use_popup_subject.ts';
import { Text } from '#components/text/Text.tsx';
import { formatYuan } from '#shell/common/money.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';

/**
 * The parent's handle on the popup. Its subject is the whole account, because the content needs
 * the name and the `funder_code`, and `goApply` needs the rest.
 */
export type QuotaApplicationPopupRef = SubjectPopupRef<QuotaManagementAccount>;

interface QuotaApplicationPopupProps {
  ref: Ref<QuotaApplicationPopupRef>;
  goApply: (account: QuotaManagementAccount) => void;
}

/** The highest quota that the bank grants, in yuan. */
const highestQuota = ({ funder_code }: QuotaManagementAccount) =>
  funder_code === 'xib' ? 600_000 : 1_000_000;

/** Shows the highest quota for a legal person, and a button to apply for it. */
export function QuotaApplicationPopup({ ref, goApply }: QuotaApplicationPopupProps) {
  const [account, popup] = usePopupSubject(ref);
  // The content is left out while there is no account, so nothing here reads the fields of a
  // missing one. The quota depends on the bank: 600,000 for 'xib' and 1,000,000 for any other
  // code, formatted without a currency sign or commas.
  return (
    <Popup ref={popup} round title="申请额度" closeIcon safeAreaInsetBottom style={local.sheet}>
      {!!account && (
        <View style={local.content}>
          <Text style={local.name}>{account.cust_name}</Text>
          <Text style={local.text}>最高额度(元)</Text>
          <Text style={local.amount}>
            {formatYuan(highestQuota(account), { sign: '', commas: false })}
          </Text>
          <Button
            block
            round
            color={Theme.PRIMARY_COLOR}
            text="立即申请"
            onPress={() => {
              // Hidden first, because `goApply` may show an alert or leave for another page. The
              // handler keeps the account it was rendered with, so hiding does not affect what is
              // passed on.
              popup.current?.hide();
              goApply(account);
            }}
          />
          <Text style={local.text}>最快3分钟完成申请</Text>
        </View>
      )}
    </Popup>
  );
}

const local = StyleSheet.create({
  sheet: { height: 'auto' },
  content: { alignItems: 'center', gap: Theme.PADDING_MD, padding: 24, paddingTop: 8 },
  name: { fontSize: 15, color: Theme.TEXT_COLOR },
  text: { fontSize: 13, color: Theme.CAPTION_TEXT_COLOR },
  amount: { ...styles.number, fontSize: 34, lineHeight: 44, color: Theme.TEXT_COLOR },
});
