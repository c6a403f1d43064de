/*
 * Draws the name, staff number and phone inputs of an account whose state the parent holds. Each
 * edit leaves through onChange as a partial account, so the parent has to merge it and pass the
 * result back. For a new account a button opens the ERP list, and a choice there fills in the name
 * and number together. Leaving a field with a malformed number or phone hands a message to
 * onInvalid, which leaves the typed value as it is.
 */
import { StyleSheet } from 'react-native';
import { Button } from '#components/buttons/Button.tsx';
import { Field } from '#components/form/Field.tsx';
import { CellGroup } from '#components/layout/CellGroup.tsx';
import { Theme } from '#shell/common/theme.ts';
import { isMobileNumber } from '#shell/common/validator.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import type { StaffAccount } from '../store/accounts';
import { invalidNumberText, invalidPhoneText, isStaffNumber } from '../store/staff_checks';
import { erpStaffScene } from './ErpStaffPicker';

interface AccountFieldsProps {
  account: StaffAccount;
  /** The staff number and the phone of an existing account are read-only. */
  isNew: boolean;
  onChange: (part: Partial<StaffAccount>) => void;
  /** Called when the user leaves a field with an invalid value. */
  onInvalid: (message: string) => void;
}

export function AccountFields({ account, isNew, onChange, onInvalid }: AccountFieldsProps) {
  const router = useRouter();
  // The onBlur handlers below test for a value first, so leaving an empty number or phone field
  // reports nothing.
  const { no, phone } = account;
  // The field name is also the key of the change: typing A1 as the staff number sends { no: 'A1'
  // }.
  const textProps = (field: 'nick_name' | 'no' | 'phone') => ({
    placeholder: '请输入',
    inputAlign: 'right' as const,
    value: account[field],
    onChange: (value: string) => onChange({ [field]: value }),
  });
  // Sends name and code as one change that replaces what was typed in both fields. It has no phone
  // key, so a phone already entered stays.
  const chooseFromErp = () =>
    router.open(erpStaffScene, {
      onChoose: ({ guider_name, guider_code }) =>
        onChange({ nick_name: guider_name, no: guider_code }),
    });
  return (
    <CellGroup inset>
      <Field
        label="姓名"
        {...textProps('nick_name')}
        rightIcon={
          isNew ? (
            <Button
              link
              size="small"
              text="ERP中选择"
              style={local.link}
              textStyle={local.linkText}
              onPress={chooseFromErp}
            />
          ) : undefined
        }
      />
      <Field
        label="工号"
        autoCapitalize="none"
        readonly={!isNew}
        {...textProps('no')}
        onBlur={() => no && !isStaffNumber(no) && onInvalid(invalidNumberText)}
      />
      <Field
        label="手机号"
        type="number"
        maxLength={11}
        readonly={!isNew}
        {...textProps('phone')}
        onBlur={() => phone && !isMobileNumber(phone) && onInvalid(invalidPhoneText)}
      />
    </CellGroup>
  );
}

const local = StyleSheet.create({
  link: { height: 24, marginLeft: Theme.PADDING_SM, paddingHorizontal: 0 },
  linkText: { fontSize: 13, color: Theme.DEPUTY_COLOR },
});
