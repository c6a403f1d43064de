import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ActionBar } from '#components/bars/ActionBar.tsx';
import { Button } from '#components/buttons/Button.tsx';
import { useOnce } from '#components/buttons/use_once.ts';
import { Field } from '#components/form/Field.tsx';
import { CellGroup } from '#components/layout/CellGroup.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { LoadedView } from '#components/loading/LoadedView.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { isMobileNumber } from '#shell/common/validator.ts';
import { useRouter, useSceneBar } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import { Notification } from '#shell/services/notification.ts';
import type { Id } from '#store/answer.ts';
import { useLoaded } from '#store/hooks.ts';
import { useSaving } from '#store/use_saving.ts';
import {
  allShopChoices,
  conflictsOf,
  createStaff,
  editStaff,
  type RoleCatalogue,
  roles as roleCatalogue,
  type ShopChoice,
  type StaffAccount,
} from '../store/accounts';
import {
  GUIDE,
  isStaffNumber,
  numberFault,
  phoneFault,
  savingQuestion,
  staffFault,
} from '../store/staff_checks';
import { erpStaffScene } from './ErpStaffPicker';
import { RoleFields } from './RoleFields';
import { StaffConflictDialog, type StaffConflictRef } from './StaffConflictDialog';

interface StaffFormProps {
  /** The account to change, with its id; without it a new one is created. */
  staff?: StaffAccount & { user_id: Id };
}

/** Adds a member of the staff, or changes the one that it shows. */
export function StaffForm(props: StaffFormProps) {
  useSceneBar({ title: props.staff ? '编辑员工' : '添加员工' });
  const catalogue = useLoaded(roleCatalogue, {});
  const shops = useLoaded(allShopChoices, {});
  return (
    <LoadedView store={catalogue}>
      {(roles) => (
        <LoadedView store={shops}>
          {(choices) => <Form {...props} catalogue={roles} shops={choices} />}
        </LoadedView>
      )}
    </LoadedView>
  );
}

interface FormProps extends StaffFormProps {
  catalogue: RoleCatalogue;
  shops: ShopChoice[];
}

const newStaff: StaffAccount = { nick_name: '', no: '', phone: '', auth_backend_roles: [] };

function Form({ staff, catalogue, shops }: FormProps) {
  const router = useRouter();
  const conflict = useRef<StaffConflictRef>(null);
  const [account, setAccount] = useState<StaffAccount>(staff ?? newStaff);
  const change = (part: Partial<StaffAccount>) => setAccount((last) => ({ ...last, ...part }));
  const { no, phone, auth_backend_roles: roles } = account;
  const text = (field: 'nick_name' | 'no' | 'phone') => ({
    placeholder: '请输入',
    inputAlign: 'right' as const,
    value: account[field],
    onChange: (value: string) => change({ [field]: value }),
  });
  const ending = { stay: true, saved: () => router.replace('staffHome') };
  const [create, isCreating] = useSaving(createStaff, ending);
  const [edit, isEditing] = useSaving(editStaff, ending);

  const isGuide = !!staff?.auth_backend_roles.some(
    ({ role_type, role_code }) => role_type === 'front' && role_code === GUIDE,
  );
  // The press that leaves a field may save as well.
  const [tell] = useOnce((fault: string) => Notification.alert(fault));
  async function save() {
    const fault = staffFault(account);
    if (fault) return tell(fault);
    const question = savingQuestion(roles, shops, staff?.user_id);
    const message = `${question}\n${account.nick_name}（工号${no}，手机号${phone}）`;
    if (!(await Notification.confirm({ message, okText: '确定' }))) return;
    const ending = await (staff
      ? edit({ staff: account, id: staff.user_id })
      : create({ staff: account }));
    const others = ending?.error && conflictsOf(ending.error);
    if (others) conflict.current?.show(others);
  }
  return (
    <View style={styles.fullScreen}>
      <ScrollView contentContainerStyle={styles.groups} keyboardShouldPersistTaps="handled">
        <CellGroup inset>
          <Field
            label="姓名"
            {...text('nick_name')}
            rightIcon={
              staff ? undefined : (
                <Button
                  link
                  size="small"
                  text="ERP中选择"
                  style={local.link}
                  textStyle={local.linkText}
                  onPress={() =>
                    router.open(erpStaffScene, {
                      onChoose: ({ guider_name, guider_code }) =>
                        change({ nick_name: guider_name, no: guider_code }),
                    })
                  }
                />
              )
            }
          />
          <Field
            label="工号"
            autoCapitalize="none"
            readonly={!!staff}
            {...text('no')}
            onBlur={() => {
              if (no && !isStaffNumber(no)) void tell(numberFault);
            }}
          />
          <Field
            label="手机号"
            type="number"
            maxLength={11}
            readonly={!!staff}
            {...text('phone')}
            onBlur={() => {
              if (phone && !isMobileNumber(phone)) void tell(phoneFault);
            }}
          />
        </CellGroup>
        <RoleFields
          catalogue={catalogue}
          shops={shops}
          roles={roles}
          isGuide={isGuide}
          onChange={(auth_backend_roles) => change({ auth_backend_roles })}
        />
      </ScrollView>
      <ActionBar>
        <Button type="primary" text="保存信息" loading={isCreating || isEditing} onPress={save} />
      </ActionBar>
      <StaffConflictDialog ref={conflict} />
    </View>
  );
}

export const staffFormScene = scene({ key: 'addstaff', screen: StaffForm });

const local = StyleSheet.create({
  link: { height: 24, marginLeft: Theme.PADDING_SM, paddingHorizontal: 0 },
  linkText: { fontSize: 13, color: Theme.DEPUTY_COLOR },
});
