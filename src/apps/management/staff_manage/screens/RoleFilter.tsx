/*
 * Lets the user pick one role from the backend and front groups, or none. The choice is kept as a
 * draft inside the page and reaches the opener through onChoose when the page is confirmed. The
 * chips compare roles by code, so the role passed in needn't be the same object as the one in the
 * loaded catalogue.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PickerPage } from '#apps/management/PickerPage.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { LoadedView } from '#components/loading/LoadedView.tsx';
import { Text } from '#components/text/Text.tsx';
import { Theme } from '#shell/common/theme.ts';
import { fromBelow, scene } from '#shell/router/router.ts';
import { useLoadedEarlier } from '#store/hooks.ts';
import { roles } from '../store/accounts';
import { RoleChips } from './RoleChips';

interface Role {
  code: string;
  name: string;
}
/**
 * Stands for no particular role. The list screen starts with it, and the filter falls back to it
 * when a choice is undone.
 */
export const anyRole: Role = { code: '', name: '全部' };

interface RoleFilterProps {
  role: Role;
  onChoose: (role: Role) => void;
}

/** Chooses a role, by which the list of accounts is filtered. */
export function RoleFilter({ role, onChoose }: RoleFilterProps) {
  // Starts from the current filter and is changed by the chips of both groups, so choosing a front
  // role replaces a chosen backend role. Pressing the chosen chip a second time sets anyRole.
  const [chosen, setChosen] = useState(role);
  return (
    <PickerPage title="选择岗位" backText="取消" onConfirm={() => onChoose(chosen)}>
      <LoadedView store={useLoadedEarlier(roles, {})}>
        {({ backend, front }) => (
          <ScrollView contentContainerStyle={local.page}>
            {Object.entries({ 后台岗: backend, 前台岗: front }).map(([name, group]) => (
              <View key={name} style={local.group}>
                <Text style={local.title}>{name}</Text>
                <RoleChips
                  roles={group}
                  isChosen={({ code }) => code === chosen.code}
                  onPress={(next) => setChosen(next.code === chosen.code ? anyRole : next)}
                />
              </View>
            ))}
          </ScrollView>
        )}
      </LoadedView>
    </PickerPage>
  );
}

export const roleFilterScene = scene({ key: 'roleFilter', screen: RoleFilter, ...fromBelow });

const local = StyleSheet.create({
  page: { gap: 24, padding: Theme.PADDING_LG },
  group: { gap: Theme.PADDING_MD },
  title: {
    paddingLeft: Theme.PADDING_SM,
    borderLeftWidth: 3,
    borderLeftColor: Theme.DEPUTY_COLOR,
    fontSize: 15,
    lineHeight: 16,
    fontWeight: '600',
    color: Theme.TEXT_COLOR,
  },
});
