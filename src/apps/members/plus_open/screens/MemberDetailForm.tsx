/*
 * Edits the name, sex and birthday or due date of the customer who was found by phone. The scene
 * takes no params: it reads the customer from the `plusMemberOpen` slice and copies three fields
 * into local state, which is all that changes while the user types. Confirming dispatches that
 * copy as one action and goes back, while cancelling goes back and drops it.
 */
import dayjs from 'dayjs';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { Field } from '#components/form/Field.tsx';
import { RadioButtonGroup } from '#components/form/RadioButtonGroup.tsx';
import { CellGroup } from '#components/layout/CellGroup.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { CustomDatePicker } from '#components/picker/CustomDatePicker.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import { useSlice } from '#store/hooks.ts';
import { PlusMemberOpenAction } from '../store/actions';
import { plusMemberOpen } from '../store/customer';
import { babySex, UNBORN } from '../store/records';
import { FormButton } from './FormButton';

const LABEL_WIDTH = 112;

/** Formats a birthday as "2024-05-31". A missing or invalid birthday becomes today. */
const dayOf = (birthday?: string | Date) => {
  // dayjs reads `undefined` as now, but `null` and an empty string as an invalid date, so the
  // check is needed for those: "" gives today, while "2024-05-31" stays as it is.
  const date = dayjs(birthday);
  return (date.isValid() ? date : dayjs()).format('YYYY-MM-DD');
};

/** Corrects the details of an offline customer who is about to become a member of the online mall. */
export function MemberDetailForm() {
  const dispatch = useDispatch();
  const router = useRouter();
  const { result: customer } = useSlice({ plusMemberOpen });
  // The initializer runs on the first render only, so a later change of the slice doesn't
  // overwrite what the user typed. `sex` uses `||`, so an empty value falls back to `UNBORN` too,
  // not just a missing one.
  const [form, setForm] = useState(() => ({
    name: customer?.name ?? '',
    sex: customer?.sex || UNBORN,
    birthday: dayOf(customer?.birthday),
  }));
  const confirm = () => {
    // Sends the whole form, including the fields that the user left alone.
    dispatch(PlusMemberOpenAction.updateMemberInfo(form));
    router.back();
  };
  return (
    <ScrollView style={styles.navBodyStyle} contentContainerStyle={local.page}>
      <CellGroup inset>
        <Field
          label="姓名"
          labelWidth={LABEL_WIDTH}
          placeholder="请填写宝宝姓名"
          autoCapitalize="none"
          value={form.name}
          onChange={(name) => setForm({ ...form, name })}
        />
        <Field
          label="宝宝性别"
          labelWidth={LABEL_WIDTH}
          input={
            <RadioButtonGroup
              options={babySex}
              radioButtonStyle={local.option}
              value={form.sex}
              onSelect={(sex) => setForm({ ...form, sex })}
            />
          }
        />
        <Field
          label="宝宝生日/预产期"
          labelWidth={LABEL_WIDTH}
          input={
            <CustomDatePicker
              value={dayjs(form.birthday).toDate()}
              onChange={(date) => setForm({ ...form, birthday: dayOf(date) })}
            />
          }
        />
      </CellGroup>
      <View style={local.buttons}>
        <FormButton text="取消" style={local.button} onPress={router.back} />
        <FormButton text="确认" style={local.button} disabled={!form.name} onPress={confirm} />
      </View>
    </ScrollView>
  );
}

export const memberDetailScene = scene({
  key: 'memberDetail',
  title: '修订会员信息',
  screen: MemberDetailForm,
});

/**
 * `button` sets its own background. `FormButton` puts its grey after this style, so the confirm
 * button still turns grey while the name is empty.
 */
const local = StyleSheet.create({
  page: { gap: 24, paddingVertical: 12 },
  option: { marginRight: 8, paddingHorizontal: 0 },
  buttons: { flexDirection: 'row', gap: 12, paddingHorizontal: 12 },
  button: { flex: 1, backgroundColor: Theme.PRIMARY_COLOR },
});
