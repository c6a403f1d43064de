import { memo, useEffect, useEffectEvent, useRef, useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { IdentityNavigation } from '#components/bars/IdentityNavigation.tsx';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { Badge } from '#components/layout/Badge.tsx';
import {
  PopUpActionSheet,
  type PopUpActionSheetRef,
} from '#components/popups/PopUpActionSheet.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';
import { DrawerLayout, Dudod } from '#shell/services/device.ts';
import { Page } from '#shell/services/page.ts';
import { useLoad, useSlice } from '#store/hooks.ts';
import { useSaving } from '#store/use_saving.ts';
import { DashboardAction, dashboard } from './dashboard';
import { SuperRoleActions, type WorkbenchRole } from './roles';

export interface RoleHeaderProps {
  title?: string;
  /** All roles of the user. */
  superRole: { result: WorkbenchRole[]; error?: unknown };
  currentRole: { result: Partial<WorkbenchRole> };
  /** Offers to switch to the user's other roles. */
  openChangeIdentity?: boolean;
  /** If true, the left button goes back, and the role can't be switched. */
  isOpenedByOtherApp?: boolean;
  /** The place that opened the mini app. Some places don't allow to switch the role. */
  source?: string;
  /** The tab on which the app of the chosen role opens. */
  initialTab?: string;
}

/** The top bar of a role app: side drawer, roles and messages. */
export const RoleHeader = memo(function RoleHeader({
  title,
  superRole,
  currentRole,
  openChangeIdentity = true,
  isOpenedByOtherApp = false,
  source,
  initialTab,
}: RoleHeaderProps) {
  const dispatch = useDispatch();
  const sheet = useRef<PopUpActionSheetRef>(null);
  const roles = superRole.result;
  const current = currentRole.result.role_code;
  // Loads the roles again if they failed to load before.
  useLoad(() => {
    if (superRole.error) dispatch(SuperRoleActions.loadSuperRole());
  });

  const [switchTo] = useSaving(SuperRoleActions.changeSuperRole, { stay: true });
  const changeRole = ({ role_code, role_name }: WorkbenchRole) => {
    if (role_code === current) return;
    Dudod.uploadDudodInfo('pelmor_to_switch_identities', { role_code, role_name });
    const params = { role: role_code, initial_tab: initialTab };
    void switchTo({ params });
  };
  return (
    <>
      <IdentityNavigation
        pageTitle={title}
        checkoutIdentity={openChangeIdentity && !isOpenedByOtherApp && roles.length > 1}
        callback={() => sheet.current?.show()}
        source={source}
        leftNavBar={isOpenedByOtherApp ? undefined : <DrawerButton />}
        rightNavBar={<MailButton />}
      />
      <PopUpActionSheet
        ref={sheet}
        options={roles}
        currentRole={current}
        selectFn={changeRole}
        height={ROLE_HEIGHT * roles.length}
        popTitle={
          <View style={local.head}>
            <Text style={local.headText}>您的账号关联多个岗位，</Text>
            <Text style={local.headText}>切换岗位后可查看不同岗位面板</Text>
          </View>
        }
      />
    </>
  );
});

/** Opens the host's side drawer. */
export const DrawerButton = ({ color = Theme.WHITE }: { color?: string }) => (
  <Touchable accessibilityLabel="侧边栏" onPress={DrawerLayout.toggle} style={local.button}>
    <Glyph name="menu" color={color} />
  </Touchable>
);

function MailButton() {
  const count = useUnreadCount();
  return (
    <Touchable
      accessibilityLabel={count ? `消息，${count}条未读` : '消息'}
      onPress={() =>
        Page.jump(Platform.OS === 'ios' ? '/messaging/topics/personal.html' : '/notifications.html')
      }
      style={local.button}
    >
      <Badge content={count} max={99}>
        <Glyph name="email-outline" color={Theme.WHITE} />
      </Badge>
    </Touchable>
  );
}

/** The number of unread messages, loaded again until it is 0 or the same as before. A failure keeps the last one. */
function useUnreadCount(): number {
  const { staff } = useLaunch();
  const dispatch = useDispatch();
  const unread = useSlice(dashboard).unreadCount;
  const [lastCount, setLastCount] = useState(unread ?? 0);
  const load = () => void dispatch(DashboardAction.loadUnreadCount(staff));
  useLoad(load);
  const reload = useEffectEvent(load);
  useEffect(() => {
    if (unread === null || unread === lastCount) return;
    setLastCount(unread);
    if (unread) reload();
  }, [unread, lastCount]);
  return lastCount;
}

const ROLE_HEIGHT = 75;

const local = StyleSheet.create({
  button: { width: 44, height: 44, ...styles.layoutCenterCenter },
  head: { paddingVertical: Theme.PADDING_MD },
  headText: {
    fontSize: Theme.BASE_FONT_SIZE,
    lineHeight: Theme.LINE_HEIGHT_MD,
    textAlign: 'center',
    color: Theme.PARAGRAPH_TEXT_COLOR,
  },
});
