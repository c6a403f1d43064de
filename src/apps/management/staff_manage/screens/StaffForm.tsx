import { useRef, useState } from 'react';
import { View } from 'react-native';
import { ActionBar } from '#components/bars/ActionBar.tsx';
import { Button } from '#components/buttons/Button.tsx';
import { useAsyncAction } from '#components/buttons/use_async_action.ts';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { LoadedView } from '#components/loading/LoadedView.tsx';
import { styles } from '#shell/common/styles.ts';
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
import { GUIDE, savingQuestion, staffFault } from '../store/staff_checks';
import { AccountFields } from './AccountFields';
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
  const { nick_name, no, phone, auth_backend_roles: roles } = account;
  const options = { stay: true, onSaved: () => router.replace('staffHome') };
  const [create, isCreating] = useSaving(createStaff, options);
  const [edit, isEditing] = useSaving(editStaff, options);

  const isGuide = !!staff?.auth_backend_roles.some(
    ({ role_type, role_code }) => role_type === 'front' && role_code === GUIDE,
  );
  // A press on the save button also leaves the field: one notice is enough.
  const [showMessage] = useAsyncAction((fault: string) => Notification.alert(fault));
  async function save() {
    const fault = staffFault(account);
    if (fault) return showMessage(fault);
    const question = savingQuestion(roles, shops, staff?.user_id);
    const message = `${question}\n${nick_name}（工号${no}，手机号${phone}）`;
    if (!(await Notification.confirm({ message, okText: '确定' }))) return;
    const outcome = await (staff
      ? edit({ staff: account, id: staff.user_id })
      : create({ staff: account }));
    const others = outcome?.error && conflictsOf(outcome.error);
    if (others) conflict.current?.show(others);
  }
  return (
    <View style={styles.fullScreen}>
      <ScrollView contentContainerStyle={styles.groups} keyboardShouldPersistTaps="handled">
        <AccountFields account={account} isNew={!staff} onChange={change} onFault={showMessage} />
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
