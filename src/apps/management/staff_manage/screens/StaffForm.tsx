import { useMemo, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { ActionBar } from '#components/bars/ActionBar.tsx';
import { Button } from '#components/buttons/Button.tsx';
import { Press } from '#components/buttons/Press.tsx';
import { useOnce } from '#components/buttons/use_once.ts';
import { Field } from '#components/form/Field.tsx';
import { useTypedForm } from '#components/form/use_typed.ts';
import { isLong, useUnsaved } from '#components/form/use_unsaved.ts';
import { Glyph } from '#components/icon/Glyph.tsx';
import { CellGroup } from '#components/layout/CellGroup.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { LoadedView } from '#components/loading/LoadedView.tsx';
import { ChoiceRow } from '#components/picker/ChoiceRow.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { isMobileNumber } from '#shell/common/validator.ts';
import { useRouter, useSceneBar, useSceneReturn } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import { Notification } from '#shell/services/notification.ts';
import type { Id } from '#store/answer.ts';
import { useLoaded } from '#store/hooks.ts';
import { isTakenBack } from '#store/merged.ts';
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
  type StaffRole,
  savedStaff,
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
import { RoleChips } from './RoleChips';
import { roleShopScene } from './RoleShopPicker';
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

const typedFields = ['nick_name', 'no', 'phone', 'auth_backend_roles'] as const;

/** The shops are ticked one by one. */
const typedIn = ({ nick_name, no, phone, auth_backend_roles: roles }: StaffAccount) => [
  nick_name,
  no,
  phone,
  roles.flatMap(({ shops }) => shops ?? []),
];

function Form({ staff, catalogue, shops }: FormProps) {
  const router = useRouter();
  const conflict = useRef<StaffConflictRef>(null);
  const typing = useTypedForm<StaffAccount>(
    'typed_staff',
    staff?.user_id ?? 'new',
    staff ?? newStaff,
    typedFields,
  );
  const { form: account, before: opened, change, forget } = typing;
  const before = useMemo(() => savedStaff(opened), [opened]);
  const isTyped = isLong(typedIn(account), typedIn(opened));
  useUnsaved(isTyped || isTakenBack(before.staff, savedStaff(account).staff));
  const { no, phone, auth_backend_roles: roles } = account;
  const text = (field: 'nick_name' | 'no' | 'phone') => ({
    placeholder: '请输入',
    inputAlign: 'right' as const,
    value: account[field],
    onChange: (value: string) => change({ [field]: value }),
  });
  const ending = {
    stay: true,
    saved() {
      forget();
      router.replace('staffHome');
    },
  };
  const [create, isCreating] = useSaving(createStaff, ending);
  const [edit, isEditing] = useSaving(editStaff, ending);

  const roleOf = (code: string) => roles.find(({ role_code }) => role_code === code);
  const toggleRole = (role_type: StaffRole['role_type'], role_code: string) => {
    const isGuide = staff?.auth_backend_roles.some(
      (role) => role.role_type === 'front' && role.role_code === GUIDE,
    );
    if (isGuide && role_code === GUIDE) {
      return Notification.alert('暂不支持对导购岗位进行操作，请前往‘导购管理’中进行操作');
    }
    change({
      auth_backend_roles: roleOf(role_code)
        ? roles.filter((role) => role.role_code !== role_code)
        : [...roles, { role_type, role_code }],
    });
  };
  /** The roles before shops are ticked for one: who goes back without saving has these again. */
  const unticked = useRef<StaffRole[] | null>(null);
  useSceneReturn(() => {
    if (unticked.current) change({ auth_backend_roles: unticked.current });
    unticked.current = null;
  });
  const changeShops = (role_code: string, codes: string[]) =>
    change({
      auth_backend_roles: roles.map((role) =>
        role.role_code === role_code ? { ...role, shops: codes } : role,
      ),
    });

  // The press that leaves a field may save as well.
  const [tell] = useOnce((fault: string) => Notification.alert(fault));
  async function save() {
    const saved = savedStaff(account);
    const fault = staffFault(saved.staff);
    if (fault) return tell(fault);
    // Whoever has chosen another person after typing a phone would give him that one.
    const marks = staff ? `工号${no}` : `工号${no}，手机号${phone}`;
    const message = `${account.nick_name}（${marks}）\n${savingQuestion(roles, shops, staff)}`;
    if (!(await Notification.confirm({ message, okText: '确定' }))) return;
    const managerOf = (code: string) => shops.find((shop) => shop.code === code)?.manager_id;
    const request = { ...saved, managerOf };
    const ending = await (staff
      ? edit({ ...request, id: staff.user_id, before })
      : create(request));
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
        {(['backend', 'front'] as const).map((kind) => (
          <View key={kind} style={local.card}>
            <Text style={local.title}>{kind === 'front' ? '前端岗位' : '后端岗位'}</Text>
            <RoleChips
              multi
              roles={catalogue[kind]}
              isChosen={({ code }) => !!roleOf(code)}
              onPress={({ code }) => toggleRole(kind, code)}
            />
          </View>
        ))}
        {catalogue.front.map(({ code, name }) => {
          const role = roleOf(code);
          return (
            role && (
              <RoleShops
                key={code}
                title={`${name}管理门店`}
                shops={shops.filter((shop) => role.shops?.includes(shop.code))}
                onRemove={(gone) =>
                  changeShops(code, role.shops?.filter((other) => other !== gone) ?? [])
                }
                onPress={() => {
                  unticked.current = roles;
                  router.open(roleShopScene, {
                    role: code,
                    selected: role.shops,
                    // At each tick: phones may end the program before they are saved.
                    onChange: (codes) => changeShops(code, codes),
                    onSave() {
                      unticked.current = null;
                    },
                  });
                }}
              />
            )
          );
        })}
      </ScrollView>
      <ActionBar>
        <Button type="primary" text="保存信息" loading={isCreating || isEditing} onPress={save} />
      </ActionBar>
      <StaffConflictDialog ref={conflict} />
    </View>
  );
}

interface RoleShopsProps {
  title: string;
  shops: ShopChoice[];
  onPress: () => void;
  onRemove: (code: string) => void;
}

const RoleShops = ({ title, shops, onPress, onRemove }: RoleShopsProps) => (
  <View style={local.shops}>
    <Press accessibilityLabel={`${title} 选择门店`} onPress={onPress} style={local.head}>
      <Text style={[local.title, styles.fill]}>{title}</Text>
      <Text style={local.linkText}>选择门店</Text>
      <Glyph name="chevron-right" size={20} color={Theme.DEPUTY_COLOR} />
    </Press>
    {shops.map(({ code, nickname }) => (
      <ChoiceRow key={code} multi isChosen title={nickname} onPress={() => onRemove(code)} />
    ))}
  </View>
);

export const staffFormScene = scene({ key: 'addstaff', screen: StaffForm });

const card = {
  marginHorizontal: Theme.CELL_GROUP_INSET_PADDING,
  borderRadius: Theme.CELL_GROUP_INSET_BORDER_RADIUS,
  backgroundColor: Theme.WHITE,
} as const;

const local = StyleSheet.create({
  card: { ...card, gap: Theme.PADDING_MD, padding: Theme.PADDING_LG },
  shops: { ...card, overflow: 'hidden' },
  head: { ...styles.layoutRowStartCenter, minHeight: 48, paddingHorizontal: Theme.PADDING_LG },
  title: { fontSize: 15, fontWeight: '600', color: Theme.TEXT_COLOR },
  link: { height: 24, marginLeft: Theme.PADDING_SM, paddingHorizontal: 0 },
  linkText: { fontSize: 13, color: Theme.DEPUTY_COLOR },
});
