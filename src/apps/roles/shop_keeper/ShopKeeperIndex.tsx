/*
 * Configures the shared dashboard for shop keepers by giving it the home, the workbench role and
 * the menu, and takes over the back key while it is mounted.
 */
import type { MinePageProps } from '#features/workbench/mine_pieces.tsx';
import { noop } from '#shell/common/noop.ts';
import { useBackKey } from '#shell/router/hooks.tsx';
import { DashboardIndex } from '../dashboards/DashboardIndex';
import { ShopKeeperHome } from './ShopKeeperHome';

export function ShopKeeperIndex() {
  // The phone's back key doesn't close this app.
  useBackKey(noop);
  return (
    <DashboardIndex
      home={ShopKeeperHome}
      workbenchRole="region_shopowner"
      menu={menu}
      openedBy={['workbench']}
    />
  );
}

/**
 * Stands outside the component, so each render passes the same array. It is read only during a
 * render, after the module has run.
 */
const menu: MinePageProps['contentTab'] = [
  { name: '导购管理', url: '/rn.html?app=GuideManageApp', code: 'guide-manage' },
  { name: '关注我们', url: '', code: 'attention-to-us' },
  { name: '帮助中心', url: '/rn.html?app=HelpCenterApp', code: 'help-center' },
  { name: '修改密码', url: '', code: 'update-password' },
  { name: '关于', url: '', code: 'about' },
];
