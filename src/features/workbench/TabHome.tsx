import { Fragment, type ReactElement, type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Glyph, type GlyphName } from '#components/icon/Glyph.tsx';
import { StatusBarColor } from '#components/layout/StatusBarColor.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { Dudod } from '#shell/services/device.ts';
import { useLoad, useSlice } from '#store/hooks.ts';
import { currentRole, SuperRoleActions, superRole } from './roles';

export interface TabEntry {
  key: string;
  title: string;
  icon: keyof typeof icons;
  screen: ReactElement;
}

export interface TabHomeProps {
  tabs: TabEntry[];
  firstTab: string;
  /** Shows the tab bar. Without the bar the home stays on its first tab. */
  hasBar?: boolean;
  /** Called with the title of the chosen tab. The default is `reportSwitch`. */
  onSwitch?: (title: string) => void;
  /** Drawn over the tabs. */
  children?: ReactNode;
}

/** Tells the analytics which tab was chosen. */
export const reportSwitch = (title: string) =>
  Dudod.uploadDudodInfo('pelmor_switch_tab', { interface_name: title });

/** The home of a role app. Only the current tab is mounted, so a tab loads its data when it is chosen. */
export function TabHome({
  tabs,
  firstTab,
  hasBar = true,
  onSwitch = reportSwitch,
  children,
}: TabHomeProps) {
  const [currentTab, setCurrentTab] = useState(firstTab);
  const tab = tabs.find(({ key }) => key === currentTab);
  return (
    <View style={styles.fullScreen}>
      <StatusBarColor color={Theme.CORVAN_PRIMARY_COLOR} />
      <View style={local.body}>{tab && <Fragment key={tab.key}>{tab.screen}</Fragment>}</View>
      {hasBar && (
        <View accessibilityRole="tablist" style={[styles.tabBarStyle, local.bar]}>
          {tabs.map(({ key, title, icon }) => {
            const isCurrent = key === currentTab;
            const color = isCurrent ? Theme.CORVAN_PRIMARY_COLOR : Theme.CAPTION_TEXT_COLOR;
            return (
              <Touchable
                key={key}
                accessibilityRole="tab"
                accessibilityState={{ selected: isCurrent }}
                disabled={isCurrent}
                onPress={() => {
                  setCurrentTab(key);
                  onSwitch(title);
                }}
                style={local.tab}
              >
                <Glyph name={icons[icon][isCurrent ? 1 : 0]} color={color} />
                <Text style={[styles.tabBarTabTextStyle, { color }]}>{title}</Text>
              </Touchable>
            );
          })}
        </View>
      )}
      {children}
    </View>
  );
}

export type RoleSlices = ReturnType<typeof useRoles>['roleSlices'];

/** The user's roles, loaded when the home opens. */
export function useRoles() {
  const dispatch = useDispatch();
  const roleSlices = {
    /** All roles that the user has. */
    superRole: useSlice(superRole),
    /** The role in which the user works now. */
    currentRole: useSlice(currentRole),
  };
  const loadRoles = () => {
    dispatch(SuperRoleActions.loadSuperRole());
    dispatch(SuperRoleActions.loadCurrentRole());
  };
  const hasStartedLoading = useLoad(loadRoles);
  return { roleSlices, loadRoles, hasStartedLoading };
}

/** Pictures of the tabs: unselected and selected. */
const icons = {
  home: ['home-outline', 'home'],
  todos: ['clipboard-text-outline', 'clipboard-text'],
  workbench: ['view-grid-outline', 'view-grid'],
  study: ['book-open-page-variant-outline', 'book-open-page-variant'],
  members: ['account-group-outline', 'account-group'],
  statistics: ['chart-box-outline', 'chart-box'],
  mine: ['account-outline', 'account'],
} satisfies Record<string, [GlyphName, GlyphName]>;

const local = StyleSheet.create({
  body: { flex: 1 },
  bar: { flexDirection: 'row' },
  tab: { flex: 1, ...styles.layoutCenterCenter },
});
