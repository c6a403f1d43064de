/*
 * Shows the boss's personal page with a fixed menu and a log-out button below it. A press on the
 * button dispatches the log-out with a callback; the listener in the store posts the request and
 * runs that callback only on success. The `logout` slice feeds the button's disabled state.
 */
import { StyleSheet } from 'react-native';
import { smartAssistantScene } from '#apps/roles/boss_home/SmartAssistantScreen.tsx';
import { Button } from '#components/buttons/Button.tsx';
import { BossMinePage } from '#features/workbench/BossMinePage.tsx';
import type { MinePageProps } from '#features/workbench/mine_pieces.tsx';
import { Theme } from '#shell/common/theme.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { BackHandler } from '#shell/services/device.ts';
import { Page } from '#shell/services/page.ts';
import { useSlice } from '#store/hooks.ts';
import { useSaving } from '#store/use_saving.ts';
import { LogoutAction, logout } from './store/logout';

/**
 * An entry's `code` ties it to a handler: 'smart-assistant' is also the key in `actions` below, so
 * the two must be changed together.
 */
const menu: MinePageProps['contentTab'] = [
  { name: '门店管理', url: '/rn.html?app=ShopManageApp', code: 'shop-manage' },
  { name: '员工管理', url: '/rn.html?app=StaffManageApp', code: 'staff-manage' },
  { name: '签约管理', url: '/rn.html?app=ContractManage', code: 'contract-manage' },
  { name: '帮助中心', url: '/rn.html?app=HelpCenterApp', code: 'help-center' },
  { name: '修改密码', url: '', code: 'update-password' },
  { name: '智能助手', url: '', code: 'smart-assistant' },
  { name: '短信充值', url: '/rn.html?app=NoteRechargeApp', code: 'note-recharge' },
  { name: '关注我们', url: '', code: 'attention-to-us' },
];

export function BossV3MineTab(props: Omit<MinePageProps, 'contentTab'>) {
  const [logOut] = useSaving(LogoutAction.logout, { stay: true });
  const router = useRouter();
  // True from the start of the request until it succeeds or fails. The button is disabled for that
  // time, and a failure enables it again for another try.
  const { loading } = useSlice({ logout });
  const logOutAndLeave = () =>
    logOut((hostAction) => {
      // An answer such as { action: 'Logout' } is handed to the host app. Without an action the
      // mini app closes itself.
      if (hostAction.action) Page.processAction(hostAction);
      else BackHandler.exitApp();
    });
  return (
    <BossMinePage
      {...props}
      contentTab={menu}
      canOpenBundles={false}
      actions={{ 'smart-assistant': () => router.open(smartAssistantScene) }}
    >
      <Button
        round
        type="white"
        text="退出登录"
        disabled={loading}
        style={local.button}
        textStyle={local.label}
        onPress={logOutAndLeave}
      />
    </BossMinePage>
  );
}

const local = StyleSheet.create({
  button: { height: 44, margin: Theme.PADDING_LG, boxShadow: '0 1px 4px rgba(16, 24, 40, 0.12)' },
  label: { color: Theme.TEXT_COLOR },
});
