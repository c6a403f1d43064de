import { ArticleListScreen } from '../../../articles/ArticleListScreen';
import { managerMenu } from '../../../workbench/StaffHome';
import type { HomeTab } from '../../../workbench/TabHome';
import { StaffTabKeys } from '../../../workbench/tab_keys';
import { DashboardIndex, type DashboardProps } from '../dashboards/DashboardIndex';
import { ManagerHome } from './ManagerHome';

export const ManagerIndex = (props: DashboardProps) => (
  <DashboardIndex
    {...props}
    home={ManagerHome}
    tabs={tabs}
    post="region_operation_manager"
    menu={managerMenu}
    hosts={['superBoss', 'workbench']}
  />
);

const tabs: HomeTab[] = [
  { key: StaffTabKeys.STUDY, title: '业绩提升', icon: 'study', screen: ArticleListScreen },
];
