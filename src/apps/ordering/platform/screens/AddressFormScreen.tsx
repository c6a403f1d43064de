/*
 * Lets the user enter a new delivery address, or edit or delete a saved one. One component serves
 * both scenes, and the `id` prop tells them apart: with an id, the form starts from the matching
 * record of the `addresses` slice and offers a button to delete it. Typing changes only the local
 * form state, which goes to the store when the user saves. Leaving a changed form first asks
 * whether to save it, and that answer runs through the same `submit` as the button.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { NavBarButton } from '#components/bars/NavBarButton.tsx';
import { Button } from '#components/buttons/Button.tsx';
import { Field } from '#components/form/Field.tsx';
import { RegionField } from '#components/form/RegionField.tsx';
import { CellGroup } from '#components/layout/CellGroup.tsx';
import { questionWithDetails } from '#shell/common/question_with_details.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLatestCallback } from '#shell/common/use_latest_callback.ts';
import { Validator } from '#shell/common/validator.ts';
import { useLeaveQuestion, useSceneBar } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import { Notification } from '#shell/services/notification.ts';
import { Toast } from '#shell/services/toast.ts';
import { type Id, isSameId } from '#store/answer.ts';
import { useSlice } from '#store/hooks.ts';
import { useSaving } from '#store/use_saving.ts';
import type { Consignee } from '../order_records';
import { addresses, deleteAddress, saveAddress } from '../store/addresses';

const validator = Validator.factory({
  name: { required: '请输入收货人姓名' },
  phone: { required: '请输入手机号', tel: '手机号格式不对，请重新输入' },
  area: { required: '请选择所在地区' },
  address: { required: '请输入详细地址' },
});

const emptyForm: Consignee = { name: '', phone: '', address: '', area: [] };

function AddressFormScreen({ id }: { id?: Id }) {
  const savedAddress = useSlice(addresses).result.find((one) => isSameId(one.id, id));
  // The initial value counts on the first render only. The address must therefore be in the slice
  // before this scene opens, and a later change of the slice doesn't overwrite what the user has
  // typed.
  const [form, setForm] = useState(savedAddress ?? emptyForm);
  const [isChanged, setChanged] = useState(false);
  const [save, isSaving] = useSaving(saveAddress);
  const [remove, isRemoving] = useSaving(deleteAddress);

  const submit = () => {
    // A failed check leaves at least one entry in `errorList`. Only the first is shown, so the
    // user corrects one field at a time.
    if (!validator.checkForm({ ...form })) return Toast.fail(validator.errorList[0]!.msg);
    // An edited form still carries the `id` of the saved record it started from, while a new one
    // has none.
    void save(form);
  };
  const askToRemove = async () => {
    const { name, phone, address } = form;
    const question = questionWithDetails('是否确认删除该收货地址?', `${name} ${phone}`, address);
    // The id can't be missing here, because the button that leads to this question is drawn only
    // when there is one.
    if (await Notification.confirm(question)) void remove({ id: id! });
  };
  /** Resolves to whether the form can close now. After a successful save it closes by itself. */
  const askToSave = useLatestCallback(async () => {
    const wantsToSave = await Notification.confirm('是否保存本次修改的信息？');
    if (wantsToSave) submit();
    // If the user wants to save, this is false and the form stays open, so that a failed check or
    // a failed request loses no input. If not, it is true and the changes are dropped.
    return !wantsToSave;
  });
  useLeaveQuestion(isChanged ? askToSave : null);
  useSceneBar({ right: id ? <NavBarButton text="删除" onPress={askToRemove} /> : null });

  // `change('phone')` makes the handler for one field, and the type parameter ties the value to
  // that field: text for `phone`, a list of codes for `area`.
  const change =
    <Name extends keyof Consignee>(name: Name) =>
    (value: Consignee[Name]) => {
      // This is never reset, so typing a character and deleting it again still counts as a change.
      setChanged(true);
      // Building on `last` rather than on `form` keeps both changes when two fields are updated
      // before the next render.
      setForm((last) => ({ ...last, [name]: value }));
    };
  return (
    <View style={[styles.fullScreen, local.page]}>
      <CellGroup inset>
        <Field
          label="收货人"
          placeholder="请填写收货人姓名"
          maxLength={10}
          value={form.name}
          onChange={change('name')}
        />
        <Field
          type="tel"
          label="手机号"
          placeholder="请填写收货人手机号"
          maxLength={11}
          value={form.phone}
          onChange={change('phone')}
        />
        <RegionField placeholder="请选择地区" value={form.area} onChange={change('area')} />
        <Field
          type="textarea"
          rows={2}
          label="详细地址"
          placeholder="街道，楼牌号等"
          maxLength={120}
          value={form.address}
          onChange={change('address')}
        />
      </CellGroup>
      <View style={local.action}>
        <Button
          block
          type="primary"
          text="保存地址"
          loading={isSaving}
          loadingText="正在保存..."
          disabled={isRemoving}
          onPress={submit}
        />
      </View>
    </View>
  );
}

export const newAddressScene = scene({
  key: 'newAddress',
  title: '新建收货地址',
  screen: AddressFormScreen,
});
export const editAddressScene = scene({
  key: 'editAddress',
  title: '编辑收货地址',
  screen: AddressFormScreen,
});

const local = StyleSheet.create({
  page: { gap: Theme.PADDING_LG, paddingVertical: Theme.PADDING_MD },
  action: { paddingHorizontal: Theme.PADDING_MD },
});
