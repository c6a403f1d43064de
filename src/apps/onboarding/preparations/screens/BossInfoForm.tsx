/*
 * Shows the boss on record, lets the user correct the entry, and leads on to the contract. One
 * state, `typed`, switches between two modes: null shows the stored values read-only, anything
 * else holds the draft. The two buttons change their text and action with it. A draft passes the
 * check, then the question to the user, then the save, and only a finished save returns the form
 * to the stored values.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ActionBar } from '#components/bars/ActionBar.tsx';
import { lightBar } from '#components/bars/light_bar.tsx';
import { Button } from '#components/buttons/Button.tsx';
import { Field } from '#components/form/Field.tsx';
import { CellGroup } from '#components/layout/CellGroup.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { LoadedView } from '#components/loading/LoadedView.tsx';
import { checkPerson } from '#features/credit_owners/person_check.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { urlAppend } from '#shell/common/url.ts';
import { useLaunch } from '#shell/launch.ts';
import { scene } from '#shell/router/router.ts';
import { Notification } from '#shell/services/notification.ts';
import { Page } from '#shell/services/page.ts';
import { useLoaded } from '#store/hooks.ts';
import { useSaving } from '#store/use_saving.ts';
import { bossInfo, updateBossInfo } from '../store/boss_info';

/** The name and phone of the boss who signs the retailer's contract. Both can be corrected before signing. */
function BossInfoForm() {
  const { id, org } = useLaunch().staff;
  const store = useLoaded(bossInfo, {});
  // `retailer` is missing until the answer is there, and perhaps after it. Empty texts then let
  // the placeholder ask for the data.
  const { boss_name = '', boss_phone = '' } = store.result.retailer ?? {};
  /** The typed texts. Null while the form is read-only. */
  const [typed, setTyped] = useState<{ name: string; phone: string } | null>(null);
  // After a save the draft is dropped, so the fields show the store again. `stay` belongs to this:
  // the form remains open, and the user can go on to the contract.
  const [save, isSaving] = useSaving(updateBossInfo, { stay: true, onSaved: () => setTyped(null) });
  const { name, phone } = typed ?? { name: boss_name, phone: boss_phone };

  // The check comes first, so the user isn't asked to confirm an empty name. It shows its own
  // notice, such as "法人姓名未填写", and the draft stays for correction.
  const submit = async () => {
    if (!checkPerson({ name, phone }, '法人')) return;
    const isSure = await Notification.confirm({ message: '是否确认修改', okText: '确定' });
    if (isSure) await save({ boss_name: name, boss_phone: phone });
  };
  // The parameters belong to the route behind the "#", so they are appended before the two are
  // joined: "#/sign_contract?code=hebei001&user_id=501…".
  const openContract = () => {
    const page = urlAppend('/sign_contract', {
      code: org.code,
      user_id: id,
      showNavBar: true,
      banCrossWalk: true,
      type: 'retailer',
    });
    Page.jump(`/h5-vue-redirect/business_contract.html#${page}`);
  };
  const placeholder = '检测到商户无老板信息，请补充';
  return (
    <View style={styles.fullScreen}>
      <LoadedView store={store}>
        <ScrollView contentContainerStyle={local.form}>
          <CellGroup inset>
            <Field
              label="老板姓名"
              placeholder={placeholder}
              maxLength={16}
              readonly={!typed}
              value={name}
              onChange={(text) => setTyped({ name: text, phone })}
            />
            <Field
              label="老板手机号"
              type="number"
              placeholder={placeholder}
              maxLength={11}
              readonly={!typed}
              value={phone}
              onChange={(text) => setTyped({ name, phone: text })}
            />
          </CellGroup>
        </ScrollView>
        <ActionBar>
          <Button
            plain
            round
            color={Theme.CORVAN_DEPUTY_COLOR}
            text={typed ? '取消' : '修改老板信息'}
            disabled={isSaving}
            onPress={() => setTyped(typed ? null : { name, phone })}
          />
          <Button
            round
            color={Theme.CORVAN_DEPUTY_COLOR}
            text={typed ? '确认' : '确认并下一步'}
            loading={isSaving}
            onPress={typed ? submit : openContract}
          />
        </ActionBar>
      </LoadedView>
    </View>
  );
}

export const bossInfoScene = scene({
  key: 'boss',
  title: '确认老板信息',
  screen: BossInfoForm,
  ...lightBar,
});

const local = StyleSheet.create({
  form: { paddingVertical: Theme.PADDING_MD },
});
