/*
 * Builds the main screen of the boss app from five tabs: home, to-dos, articles, workbench and the
 * user's own page. `tabsOf` turns the role slices from `useRoles` into tab entries at each render,
 * and `BossTabs` draws them. The slices go to the home, the workbench and the own page; the to-do
 * and article tabs get none. The introduction of the share tasks is passed as a child of the tabs
 * if `hasShareTasks` accepts the host.
 */
import { BossTodoTab } from '#apps/roles/boss_home/BossTodoTab.tsx';
import { ArticleListScreen } from '#features/articles/ArticleListScreen.tsx';
import { BossTabs } from '#features/boss_home/BossTabs.tsx';
import { BossMinePage } from '#features/workbench/BossMinePage.tsx';
import type { MinePageProps } from '#features/workbench/mine_pieces.tsx';
import { type RoleSlices, type TabEntry, useRoles } from '#features/workbench/TabHome.tsx';
import { BossTabKeys } from '#features/workbench/tab_keys.ts';
import { WorkbenchScreen } from '#features/workbench/WorkbenchScreen.tsx';
import { useLaunch } from '#shell/launch.ts';
import { hasShareTasks } from '../host_version';
import { BossHomeTab } from './home/BossHomeTab';
import { ShareTaskIntroduction } from './ShareTaskIntroduction';

/**
 * `menu` and `tabsOf` are declared further down, which works because they are read when the
 * component renders, after the module has been evaluated.
 */
export function BossMainScreen() {
  const { appInfo } = useLaunch();
  const { roleSlices } = useRoles();
  return (
    <BossTabs tabs={tabsOf(roleSlices)}>
      {hasShareTasks(appInfo) && <ShareTaskIntroduction />}
    </BossTabs>
  );
}

/** The menu of the tab "我的". The page itself handles the entries without a `url`. */
const menu: MinePageProps['contentTab'] = [
  { name: '我的额度', url: '/rn.html?app=Finance', code: 'my-lines' },
  { name: '门店管理', url: '/rn.html?app=ShopManageApp', code: 'shop-manage' },
  { name: '员工管理', url: '/rn.html?app=StaffManageApp', code: 'staff-manage' },
  { name: '证照管理', url: '/rn.html?app=RetailerMaterial', code: 'licenses-manage' },
  { name: '关注我们', url: '', code: 'attention-to-us' },
  { name: '帮助中心', url: '/rn.html?app=HelpCenterApp', code: 'help-center' },
  { name: '短信充值', url: '/rn.html?app=NoteRechargeApp', code: 'note-recharge' },
  {
    name: '筹建清单',
    url: '/rn.html?app=HptRetailerPreparationsApp',
    code: 'hqt-retailer-preparations-app',
  },
  { name: '合同管理', url: '/rn.html?app=ContractManage', code: 'contract-manage' },
  { name: '修改密码', url: '', code: 'update-password' },
  { name: '关于', url: '', code: 'about' },
];

/**
 * The elements are created anew at each render, so a change in the role slices reaches the tabs
 * that take them.
 */
const tabsOf = (roleSlices: RoleSlices): TabEntry[] => [
  {
    key: BossTabKeys.HOME_LIST,
    title: '首页',
    icon: 'home',
    screen: <BossHomeTab {...roleSlices} />,
  },
  { key: BossTabKeys.AGENCY, title: '待办', icon: 'todos', screen: <BossTodoTab /> },
  {
    key: BossTabKeys.STUDY,
    title: '业绩提升',
    icon: 'study',
    screen: <ArticleListScreen />,
  },
  {
    key: BossTabKeys.WORKBENCH,
    title: '工作台',
    icon: 'workbench',
    screen: <WorkbenchScreen {...roleSlices} type="region_boss" />,
  },
  {
    key: BossTabKeys.MINE,
    title: '我的',
    icon: 'mine',
    screen: <BossMinePage {...roleSlices} contentTab={menu} />,
  },
];
