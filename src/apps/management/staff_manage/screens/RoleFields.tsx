/*
 * Edits the roles of an account as a controlled list: each change builds a new array and passes it
 * to onChange. The upper cards toggle the backend and front roles of the catalogue. Below them,
 * each chosen front role gets a card with its shops, which are added in the picker scene and
 * removed by pressing a row. All of these changes are derived from the roles prop, so the parent
 * has to pass the new list back before the next one.
 */
import { StyleSheet, View } from 'react-native';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { LoadedView } from '#components/loading/LoadedView.tsx';
import { ChoiceRow } from '#components/picker/ChoiceRow.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { Notification } from '#shell/services/notification.ts';
import { useLoadedEarlier } from '#store/hooks.ts';
import { allShopChoices, type RoleCatalogue, type StaffRole } from '../store/accounts';
import { GUIDE_ROLE } from '../store/staff_checks';
import { RoleChips } from './RoleChips';
import { roleShopScene } from './RoleShopPicker';

interface RoleFieldsProps {
  catalogue: RoleCatalogue;
  roles: StaffRole[];
  /** Whether the saved account has the guide role. That role can't be removed here. */
  wasGuide: boolean;
  onChange: (roles: StaffRole[]) => void;
}

/** Chooses the roles of an account, and the shops of each front role. */
export function RoleFields({ catalogue, roles, wasGuide, onChange }: RoleFieldsProps) {
  const router = useRouter();
  // Looks a role up by its code alone. A result means that the role is chosen, and it also carries
  // the role's shops.
  const findRole = (code: string) => roles.find(({ role_code }) => role_code === code);
  const toggleRole = (role_type: StaffRole['role_type'], role_code: string) => {
    // The test comes before any change, so pressing the guide role of a saved guide only explains
    // where to edit it. A guide role that was just added in the form has wasGuide false and can be
    // removed again.
    if (wasGuide && role_code === GUIDE_ROLE) {
      return Notification.alert('暂不支持对导购岗位进行操作，请前往‘导购管理’中进行操作');
    }
    // A role that is already chosen is dropped together with its shops, so choosing it again
    // starts without any. A new role is appended without a shops key.
    const otherRoles = roles.filter((role) => role.role_code !== role_code);
    onChange(findRole(role_code) ? otherRoles : [...roles, { role_type, role_code }]);
  };
  // Replaces the shops of one role and keeps the other role objects as they are. Removing S001
  // from ['S001', 'S002'] saves ['S002'], and removing the last shop leaves an empty array, not
  // undefined.
  const changeShops = (role_code: string, codes: string[]) =>
    onChange(
      roles.map((role) => (role.role_code === role_code ? { ...role, shops: codes } : role)),
    );
  // The picker gets the role code as well, because the number of shops it allows depends on the
  // role.
  const chooseShops = ({ role_code, shops: selected }: StaffRole) =>
    router.open(roleShopScene, {
      role: role_code,
      selected,
      onSave: (codes) => changeShops(role_code, codes),
    });
  return (
    <>
      {(['backend', 'front'] as const).map((role_type) => (
        <View key={role_type} style={local.card}>
          <Text style={local.title}>{role_type === 'front' ? '前端岗位' : '后端岗位'}</Text>
          <RoleChips
            multi
            roles={catalogue[role_type]}
            isChosen={({ code }) => !!findRole(code)}
            onPress={({ code }) => toggleRole(role_type, code)}
          />
        </View>
      ))}
      {catalogue.front.map(({ code, name }) => {
        // Cards follow the order of the catalogue, not the order in which roles were chosen. A
        // role that isn't chosen is undefined here and draws nothing.
        const role = findRole(code);
        return (
          role && (
            <RoleShops
              key={code}
              title={`${name}管理门店`}
              codes={role.shops}
              onRemove={(removedCode) =>
                changeShops(code, role.shops?.filter((shop) => shop !== removedCode) ?? [])
              }
              onChoose={() => chooseShops(role)}
            />
          )
        );
      })}
    </>
  );
}

/**
 * The rows are the loaded shops filtered by codes. They therefore follow the order of the shop
 * list, and a code missing from that list draws no row. Without codes only the heading is shown.
 */
interface RoleShopsProps {
  title: string;
  /** Codes of the role's shops. */
  codes?: string[];
  onChoose: () => void;
  onRemove: (code: string) => void;
}

/** The shops of a role. A press on a shop removes it. */
const RoleShops = ({ title, codes, onChoose, onRemove }: RoleShopsProps) => (
  <View style={local.shops}>
    <Touchable accessibilityLabel={`${title} 选择门店`} onPress={onChoose} style={local.head}>
      <Text style={[local.title, styles.fill]}>{title}</Text>
      <Text style={local.linkText}>选择门店</Text>
      <Glyph name="chevron-right" size={20} color={Theme.DEPUTY_COLOR} />
    </Touchable>
    <LoadedView store={useLoadedEarlier(allShopChoices, {})} style={local.state}>
      {(shops) =>
        shops
          .filter(({ code }) => codes?.includes(code))
          .map(({ code, nickname }) => (
            <ChoiceRow key={code} multi isChosen title={nickname} onPress={() => onRemove(code)} />
          ))
      }
    </LoadedView>
  </View>
);

/**
 * Shared by the role cards and the shop cards. The constant assertion keeps the literal types when
 * the object is spread into the style sheet.
 */
const card = {
  marginHorizontal: Theme.CELL_GROUP_INSET_PADDING,
  borderRadius: Theme.CELL_GROUP_INSET_BORDER_RADIUS,
  backgroundColor: Theme.WHITE,
} as const;

const local = StyleSheet.create({
  card: { ...card, gap: Theme.PADDING_MD, padding: Theme.PADDING_LG },
  shops: { ...card, overflow: 'hidden' },
  state: { paddingBottom: Theme.PADDING_LG },
  head: { ...styles.layoutRowStartCenter, minHeight: 48, paddingHorizontal: Theme.PADDING_LG },
  title: { fontSize: 15, fontWeight: '600', color: Theme.TEXT_COLOR },
  linkText: { fontSize: 13, color: Theme.DEPUTY_COLOR },
});
