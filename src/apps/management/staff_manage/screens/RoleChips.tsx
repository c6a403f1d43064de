/*
 * Draws a wrapping grid of role chips that holds no selection of its own. The parent says through
 * isChosen which chips are highlighted and changes its state in onPress, which gets the whole role
 * back. The same component serves single and multiple choice: multi changes only the accessibility
 * role, so the parent has to enforce the single choice itself.
 */
import { StyleSheet, View } from 'react-native';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';

interface RoleChipsProps<Role> {
  /**
   * The code of a role is its React key, so it must be unique within this list.
   */
  roles: Role[];
  isChosen: (role: Role) => boolean;
  /** Whether several roles can be chosen. */
  multi?: boolean;
  onPress: (role: Role) => void;
}

/** Shows roles to choose from, three in a row. */
export function RoleChips<Role extends { code: string; name: string }>({
  roles,
  isChosen,
  multi,
  onPress,
}: RoleChipsProps<Role>) {
  return (
    <View style={local.chips}>
      {roles.map((role) => {
        const checked = isChosen(role);
        return (
          <Touchable
            key={role.code}
            accessibilityRole={multi ? 'checkbox' : 'radio'}
            accessibilityState={{ checked }}
            onPress={() => onPress(role)}
            style={[local.chip, checked && local.chosen]}
          >
            <Text
              numberOfLines={1}
              style={[local.name, role.name.length > 6 && local.long, checked && local.chosenName]}
            >
              {role.name}
            </Text>
          </Touchable>
        );
      })}
    </View>
  );
}

/**
 * A chip takes 31% plus two margins of 1.1%, or 33.2%, so three take 99.6% and a fourth wraps. A
 * name of more than 6 characters gets the smaller font.
 */
const local = StyleSheet.create({
  chips: { flexDirection: 'row', flexWrap: 'wrap', margin: -Theme.PADDING_XS },
  chip: {
    ...styles.layoutCenterCenter,
    // Three chips and their margins fill a row.
    width: '31%',
    height: 40,
    margin: '1.1%',
    paddingHorizontal: 4,
    borderRadius: Theme.RADIUS_SM,
    borderWidth: 1,
    borderColor: Theme.BORDER_COLOR,
    backgroundColor: Theme.WHITE,
  },
  chosen: { borderColor: Theme.DEPUTY_COLOR, backgroundColor: Theme.DEPUTY_COLOR },
  name: { fontSize: 14, color: Theme.TEXT_COLOR },
  long: { fontSize: 12 },
  chosenName: { color: Theme.WHITE },
});
