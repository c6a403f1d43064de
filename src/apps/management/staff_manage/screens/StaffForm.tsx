/*
 * Holds the draft of an account and saves it, creating one when no staff is passed and editing
 * otherwise. The name, number, phone and role inputs all send partial changes, which are merged
 * into one state. Saving runs in a fixed order: check the values, make sure the shops are there if
 * a shop manager is among the roles, ask for confirmation, then send. Success returns to the list,
 * and a clash with other accounts opens a dialog that names them.
 */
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
import { Toast } from '#shell/services/toast.ts';
import type { Id } from '#store/answer.ts';
import { useLoad, useLoadedEarlier } from '#store/hooks.ts';
import { useSaving } from '#store/use_saving.ts';
import {
  allShopChoices,
  conflictsOf,
  createStaff,
  editStaff,
  roles as roleCatalogue,
  type StaffAccount,
} from '../store/accounts';
import { checkStaff, GUIDE_ROLE, SHOP_MANAGER_ROLE, savingQuestion } from '../store/staff_checks';
import { AccountFields } from './AccountFields';
import { RoleFields } from './RoleFields';
import { StaffConflictDialog, type StaffConflictRef } from './StaffConflictDialog';

const newStaff: StaffAccount = { nick_name: '', no: '', phone: '', auth_backend_roles: [] };

interface StaffFormProps {
  /** The account to change. Left out to create a new account. */
  staff?: StaffAccount & { user_id: Id };
}

/** Creates or changes the account of a member of the staff. */
export function StaffForm({ staff }: StaffFormProps) {
  useSceneBar({ title: staff ? '编辑员工' : '添加员工' });
  const router = useRouter();
  const catalogue = useLoadedEarlier(roleCatalogue, {});
  // The save step needs these shops for its question, and the shop cards in RoleFields read the
  // same store.
  const shops = useLoadedEarlier(allShopChoices, {});
  useLoad(() => {
    // For an existing account, its details have loaded the shops.
    if (!staff) shops.reload();
  });
  const conflictDialog = useRef<StaffConflictRef>(null);
  // The prop only seeds the state on the first render. Later edits live here and leave staff
  // untouched.
  const [account, setAccount] = useState<StaffAccount>(staff ?? newStaff);
  // Merges into the latest state, so two changes in a row don't undo each other. { no: 'A1' }
  // keeps the name, phone and roles.
  const change = (part: Partial<StaffAccount>) => setAccount((latest) => ({ ...latest, ...part }));
  const { nick_name, no, phone, auth_backend_roles: roles } = account;
  // `stay`, because the form itself opens the list of staff after saving.
  const options = { stay: true, onSaved: () => router.replace('staffHome') };
  const [create, isCreating] = useSaving(createStaff, options);
  const [edit, isEditing] = useSaving(editStaff, options);

  // Read from the saved account, not from the draft. Otherwise a guide role just chosen in this
  // form would be locked at once.
  const wasGuide = !!staff?.auth_backend_roles.some(
    ({ role_type, role_code }) => role_type === 'front' && role_code === GUIDE_ROLE,
  );
  // Pressing save also leaves the field, and both report an invalid value. Only one message is shown at a time.
  const [showMessage] = useAsyncAction((message: string) => Notification.alert(message));
  async function save() {
    // Checks the whole draft again, since the fields check only when they are left and skip empty
    // values.
    const invalidReason = checkStaff(account);
    if (invalidReason) return showMessage(invalidReason);
    // The question is built from the shop list, so a shop manager can't be saved before it is
    // loaded. A load is started only if none is running, and the user has to press save again
    // afterwards.
    if (roles.some(({ role_code }) => role_code === SHOP_MANAGER_ROLE) && !shops.loaded) {
      if (!shops.loading) shops.reload();
      return Toast.info('正在获取门店，请稍后再试');
    }
    // The id is undefined for a new account. The name, number and phone are added on a second line
    // so that the user can compare them before saving.
    const question = savingQuestion(roles, shops.result, staff?.user_id);
    const message = `${question}\n${nick_name}（工号${no}，手机号${phone}）`;
    // Declining sends nothing and leaves the draft in the form.
    if (!(await Notification.confirm({ message, okText: '确定' }))) return;
    const outcome = await (staff
      ? edit({ staff: account, id: staff.user_id })
      : create({ staff: account }));
    // Only an error from which conflictsOf gets a list opens the dialog. The form stays open
    // behind it with the entered values.
    const conflicts = outcome?.error && conflictsOf(outcome.error);
    if (conflicts) conflictDialog.current?.show(conflicts);
  }
  return (
    <View style={styles.fullScreen}>
      <ScrollView contentContainerStyle={styles.groups} keyboardShouldPersistTaps="handled">
        <AccountFields account={account} isNew={!staff} onChange={change} onInvalid={showMessage} />
        <LoadedView store={catalogue}>
          {(allRoles) => (
            <RoleFields
              catalogue={allRoles}
              roles={roles}
              wasGuide={wasGuide}
              onChange={(auth_backend_roles) => change({ auth_backend_roles })}
            />
          )}
        </LoadedView>
      </ScrollView>
      <ActionBar>
        <Button type="primary" text="保存信息" loading={isCreating || isEditing} onPress={save} />
      </ActionBar>
      <StaffConflictDialog ref={conflictDialog} />
    </View>
  );
}

export const staffFormScene = scene({ key: 'addstaff', screen: StaffForm });
