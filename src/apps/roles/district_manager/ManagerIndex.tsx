/*
 * Sets up the shared dashboard for district managers by handing `DashboardIndex` their home, one
 * extra tab, the staff menu and the workbench role.
 */
import { staffMenu } from '#apps/roles/StaffHome.tsx';
import { ArticleListScreen } from '#features/articles/ArticleListScreen.tsx';
import type { TabEntry } from '#features/workbench/TabHome.tsx';
import { StaffTabKeys } from '#features/workbench/tab_keys.ts';
import { DashboardIndex } from '../dashboards/DashboardIndex';
import { ManagerHome } from './ManagerHome';

/**
 * Reads `tabs` only when rendered, so the constant may be declared further down.
 */
export const ManagerIndex = () => (
  <DashboardIndex
    home={ManagerHome}
    tabs={tabs}
    workbenchRole="region_operation_manager"
    menu={staffMenu}
    openedBy={['superBoss', 'workbench']}
  />
);

const tabs: TabEntry[] = [
  { key: StaffTabKeys.STUDY, title: '业绩提升', icon: 'study', screen: <ArticleListScreen /> },
];
