/*
 * Holds a name and a phone number in local state and saves them as a new person or as a change to
 * an existing one. `submit` first checks the input, then chooses between the two: creating starts
 * at once, while a change must be confirmed. A created person is kept in state and handed to the
 * popup, if the caller gave one, and closing that popup closes the form.
 */
import { type ComponentType, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ActionBar } from '#components/bars/ActionBar.tsx';
import { lightBar } from '#components/bars/light_bar.tsx';
import { Button } from '#components/buttons/Button.tsx';
import { Field } from '#components/form/Field.tsx';
import { CellGroup } from '#components/layout/CellGroup.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import { Notification } from '#shell/services/notification.ts';
import { useSaving } from '#store/use_saving.ts';
import {
  addCreditOwner,
  type CreatedOwner,
  type CreditOwner,
  updateCreditOwner,
} from './credit_owners';
import { checkPerson } from './person_check';

/** A popup about a person who was just created. `onClosed` leads back to the list. */
export type CreatedOwnerPopup = ComponentType<{ owner: CreatedOwner; onClosed: () => void }>;

interface CreditOwnerFormProps {
  /** The person to edit. By default, the form creates a person. */
  payload?: CreditOwner;
  /**
   * Its presence also decides what happens after creating: the form then stays open beneath the
   * popup until `onClosed` is called.
   */
  CreatedPopup?: CreatedOwnerPopup;
}

/** Creates or edits a person whose credit a bank checks. */
export function CreditOwnerForm({ payload, CreatedPopup }: CreditOwnerFormProps) {
  const org_code = useLaunch().staff.org.code;
  const router = useRouter();
  // The payload only gives the initial values. A different payload passed to a mounted form would
  // not change the fields.
  const [name, setName] = useState(payload?.name ?? '');
  const [phone, setPhone] = useState(payload?.phone ?? '');
  // Set only when a person was created, never after a change, so the popup can't appear for an
  // edit.
  const [created, setCreated] = useState<CreatedOwner>();
  // Without `stay` the form would not remain to show the popup, which is drawn inside it.
  const [add, isAdding] = useSaving(addCreditOwner, { stay: !!CreatedPopup, onSaved: setCreated });
  const [update, isUpdating] = useSaving(updateCreditOwner);

  // The order matters: nothing is sent or asked before the input has passed the check.
  const submit = async () => {
    if (!checkPerson({ name, phone }, '授信人')) return;
    // A record without a name or a phone number isn't edited, but created anew.
    if (!payload?.name || !payload.phone) return add({ name, phone, org_code });
    const isSure = await Notification.confirm({ message: '是否确认修改', okText: '确定' });
    // The name and phone number come from the fields, but the id comes from the payload, since it
    // tells which record to change.
    if (isSure) await update({ name, phone, org_code, id: payload.id });
    // "取消" leaves the form without saving.
    else router.close();
  };
  // Both savings drive the same button, so it shows as loading whichever of them runs.
  return (
    <View style={styles.fullScreen}>
      <ScrollView contentContainerStyle={local.form}>
        <CellGroup inset>
          <Field
            label="授信人姓名"
            placeholder="请输入"
            maxLength={16}
            value={name}
            onChange={setName}
          />
          <Field
            label="授信人手机号"
            type="number"
            placeholder="请输入"
            maxLength={11}
            value={phone}
            onChange={setPhone}
          />
        </CellGroup>
      </ScrollView>
      <ActionBar>
        <Button
          round
          color={Theme.CORVAN_DEPUTY_COLOR}
          text={payload ? '确认更改' : '确认创建'}
          loading={isAdding || isUpdating}
          onPress={submit}
        />
      </ActionBar>
      {CreatedPopup && created && <CreatedPopup owner={created} onClosed={router.close} />}
    </View>
  );
}

/**
 * The list opens this scene with `payload` to edit a person and with `CreatedPopup` to create one.
 * Both are optional, so it can also be opened without either.
 */
export const creditOwnerFormScene = scene({
  key: 'add',
  title: '待授信人员信息',
  screen: CreditOwnerForm,
  ...lightBar,
});

const local = StyleSheet.create({
  form: { paddingVertical: Theme.PADDING_MD },
});
