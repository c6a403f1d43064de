/*
 * Builds the tabbed home that a boss uses while the retailer is being prepared: progress,
 * articles, workbench and personal page. The role slices from `useRoles` go to both the workbench
 * and the personal page, so these two tabs work from the same role. `TabHome` gets the entries,
 * the tab to begin with, and a callback that reports a switch of tabs. The upgrade notice is its
 * child only while the app info of the launch says that the app must be replaced.
 */
import { ArticleListScreen } from '#features/articles/ArticleListScreen.tsx';
import { BossMinePage } from '#features/workbench/BossMinePage.tsx';
import type { MinePageProps } from '#features/workbench/mine_pieces.tsx';
import { type TabEntry, TabHome, useRoles } from '#features/workbench/TabHome.tsx';
import { BossTabKeys } from '#features/workbench/tab_keys.ts';
import { mustBeReplaced, UpgradeNotice } from '#features/workbench/UpgradeNotice.tsx';
import { WorkbenchScreen } from '#features/workbench/WorkbenchScreen.tsx';
import { useLaunch } from '#shell/launch.ts';
import { Dudod } from '#shell/services/device.ts';
import { PreparationProgressPage } from './PreparationProgressPage';

/**
 * Stands outside the component, so each render hands the same array to the personal page.
 */
const menu: MinePageProps['contentTab'] = [
  { name: '我的额度', url: '/rn.html?app=Finance', code: 'my-lines' },
  { name: '证照管理', url: '/rn.html?app=RetailerMaterial', code: 'licenses-manage' },
  // Opens a popup instead of a link.
  { name: '关注我们', url: '', code: 'attention-to-us' },
  { name: '帮助中心', url: '/rn.html?app=HelpCenterApp', code: 'help-center' },
];

/** The home of the boss until the new retailer has opened. */
export function PreparationHome() {
  const { appInfo } = useLaunch();
  const { roleSlices } = useRoles();
  // Built again on each render, because two of the screens carry the current role slices as props.
  const tabs: TabEntry[] = [
    {
      key: BossTabKeys.PREPARATIONS,
      title: '筹建进度',
      icon: 'home',
      screen: <PreparationProgressPage />,
    },
    { key: BossTabKeys.STUDY, title: '业绩提升', icon: 'study', screen: <ArticleListScreen /> },
    {
      key: BossTabKeys.WORKBENCH,
      title: '工作台',
      icon: 'workbench',
      screen: (
        <WorkbenchScreen
          {...roleSlices}
          type={roleSlices.currentRole.result.role_code}
          openChangeIdentity={false}
          // Shows the name of the role as the title.
          change
        />
      ),
    },
    {
      key: BossTabKeys.MINE,
      title: '我的',
      icon: 'mine',
      screen: <BossMinePage {...roleSlices} contentTab={menu} />,
    },
  ];
  return (
    <TabHome
      tabs={tabs}
      firstTab={BossTabKeys.PREPARATIONS}
      onSwitch={(to_tab) => Dudod.uploadDudodInfo('switch_super_boss_tab', { to_tab })}
    >
      {mustBeReplaced(appInfo) && <UpgradeNotice />}
    </TabHome>
  );
}
