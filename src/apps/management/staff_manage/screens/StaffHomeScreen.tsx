/*
 * Lists staff accounts by tab, role and search text, and changes their state through an action
 * sheet. The three filters together are the parameters of the list's store, so changing one asks
 * for a different list. One sheet serves all rows: a row first stores its account in sheetStaff
 * and then shows the sheet, whose action runs toggleState on that account. The plus button and the
 * role button open the form and the filter in scenes of their own.
 */
import { useCallback, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { NavBarButton } from '#components/bars/NavBarButton.tsx';
import { NavigationTabs } from '#components/bars/NavigationTabs.tsx';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { SimplePagedList } from '#components/list/SimplePagedList.tsx';
import { ActionSheet, type ActionSheetRef } from '#components/popups/ActionSheet.tsx';
import { SimpleSearchBar } from '#components/search/SimpleSearchBar.tsx';
import { Text } from '#components/text/Text.tsx';
import { type StaffListRow, staffs } from '#features/staff_records/staff_records.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useRouter, useSceneBar } from '#shell/router/hooks.tsx';
import { Notification } from '#shell/services/notification.ts';
import { useLoaded } from '#store/hooks.ts';
import { useSaving } from '#store/use_saving.ts';
import { roles } from '../store/accounts';
import { GUIDE_ROLE } from '../store/staff_checks';
import { disableStaff, enableStaff } from '../store/staff_manage';
import { anyRole, roleFilterScene } from './RoleFilter';
import { staffFormScene } from './StaffForm';
import { StaffRow } from './StaffRow';

/**
 * The index of a tab is the value that the list is queried with, so it has to match the type of
 * state below.
 */
const tabs = [
  { label: '已激活', index: 'active' as const },
  { label: '已禁用', index: 'unactive' as const },
];

/** Lists the accounts of the staff, which can be disabled and activated again. */
export function StaffHomeScreen() {
  const router = useRouter();
  const [state, setState] = useState<'active' | 'unactive'>('active');
  // Keeps the whole role, because the button shows its name while the query uses its code.
  const [role, setRole] = useState(anyRole);
  const [keywords, setKeywords] = useState<string | null>('');
  const sheet = useRef<ActionSheetRef>(null);
  // Undefined until a row's menu is first opened, which is why the title and the action of the
  // sheet test it.
  const [sheetStaff, setSheetStaff] = useState<StaffListRow>();
  const [disable] = useSaving(disableStaff, { stay: true });
  const [enable] = useSaving(enableStaff, { stay: true });
  // The filter and the form offer the roles.
  useLoaded(roles, {});
  // The form opens without staff, which makes it create an account.
  useSceneBar({
    right: (
      <NavBarButton accessibilityLabel="添加员工" onPress={() => router.open(staffFormScene, {})}>
        <Glyph name="plus" size={24} />
      </NavBarButton>
    ),
  });

  // Goes by the status of the row, not by the open tab. An active guide gets only the alert,
  // another active account is disabled after a confirmation, and an account with a different
  // status is enabled at once.
  async function toggleState({ id, nick_name, no, status, auth_backend_roles }: StaffListRow) {
    // Stands before the guide test, so a disabled guide can still be activated here.
    if (status !== 'active') return enable({ id });
    // No guide can be disabled here, even one who has no customers.
    if (auth_backend_roles.some(({ code }) => code === GUIDE_ROLE)) {
      return Notification.alert(
        '您所经营的会员未分配，请先去"导购离职"中将经营会员分配，再进行离职操作',
      );
    }
    const message = `您确认离职该员工吗\n${nick_name}（工号${no}）`;
    // Resolves to the user's answer. Without a yes no request is sent.
    const isConfirmed = await Notification.confirm({ message, okText: '确定' });
    if (isConfirmed) await disable({ id });
  }
  // The empty dependency list holds because React keeps state setters and refs the same between
  // renders. A callback that also read state or filters would have to list them, or the rows would
  // see old values.
  const drawRow = useCallback(
    ({ item }: { item: StaffListRow }) => (
      <StaffRow
        staff={item}
        onMore={() => {
          setSheetStaff(item);
          sheet.current?.show();
        }}
      />
    ),
    [],
  );
  return (
    <View style={styles.fullScreen}>
      <NavigationTabs tabs={tabs} currentTab={state} toggleTab={setState} />
      <View style={local.filters}>
        <Touchable
          accessibilityLabel={`岗位：${role.name}`}
          onPress={() => router.open(roleFilterScene, { role, onChoose: setRole })}
          style={local.role}
        >
          <Text numberOfLines={1} style={local.roleName}>
            {role.name}
          </Text>
          <Glyph name="chevron-down" size={20} color={Theme.CAPTION_TEXT_COLOR} />
        </Touchable>
        <View style={styles.fill}>
          <SimpleSearchBar keywords={keywords} search={setKeywords} />
        </View>
      </View>
      <SimplePagedList
        store={useLoaded(staffs, { keywords, state, role: role.code })}
        itemView={drawRow}
      />
      <ActionSheet
        ref={sheet}
        closeOnPressAction
        title={sheetStaff && `${sheetStaff.nick_name}（工号${sheetStaff.no}）`}
        cancelText="取消"
        actions={[
          state === 'active' ? { name: '禁用', color: Theme.DANGER_COLOR } : { name: '激活' },
        ]}
        onSelect={() => sheetStaff && toggleState(sheetStaff)}
      />
    </View>
  );
}

/**
 * The role button has a fixed width of 104. Its name may shrink and is cut to one line, so a long
 * name leaves room for the arrow, and the search bar fills the rest of the row.
 */
const local = StyleSheet.create({
  filters: { ...styles.layoutRowStartCenter, backgroundColor: Theme.WHITE },
  role: { ...styles.layoutRowStartCenter, width: 104, height: 44, paddingLeft: Theme.PADDING_MD },
  roleName: { flexShrink: 1, fontSize: 14, color: Theme.TEXT_COLOR },
});
