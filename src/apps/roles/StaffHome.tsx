import type { MinePageProps } from '#features/workbench/mine_pieces.tsx';
import { type RoleSlices, type TabEntry, TabHome } from '#features/workbench/TabHome.tsx';
import { StaffTabKeys } from '#features/workbench/tab_keys.ts';
import {
  WorkbenchScreen,
  type WorkbenchScreenProps,
} from '#features/workbench/WorkbenchScreen.tsx';
import { useLaunch } from '#shell/launch.ts';
import { ShareTaskCaution } from './ShareTaskCaution';
import { StaffMinePage } from './StaffMinePage';

interface StaffHomeProps {
  roleSlices: RoleSlices;
  workbench: Pick<WorkbenchScreenProps, 'type' | 'change'>;
  /** Further tabs between the workbench and the personal page. */
  tabs?: TabEntry[];
}

/** The home of staff whose post has no dashboard of its own. */
export function StaffHome({ roleSlices, workbench, tabs = [] }: StaffHomeProps) {
  const { state: linkedTab } = useLaunch().params;
  return (
    <TabHome
      tabs={[
        {
          key: StaffTabKeys.WORKBENCH,
          title: '工作台',
          icon: 'workbench',
          screen: <WorkbenchScreen {...roleSlices} {...workbench} />,
        },
        ...tabs,
        {
          key: StaffTabKeys.MINE,
          title: '我的',
          icon: 'mine',
          screen: <StaffMinePage {...roleSlices} contentTab={staffMenu} />,
        },
      ]}
      firstTab={linkedTab ?? StaffTabKeys.WORKBENCH}
    >
      <ShareTaskCaution />
    </TabHome>
  );
}

/**
 * The personal menu on this home, and on that of district managers. An entry without a `url` is recognised by its
 * `code`.
 */
export const staffMenu: MinePageProps['contentTab'] = [
  { name: '门店管理', url: '/rn.html?app=ShopManageApp', code: 'shop-manage' },
  { name: '员工管理', url: '/rn.html?app=StaffManageApp', code: 'staff-manage' },
  { name: '关注我们', url: '', code: 'attention-to-us' },
  { name: '帮助中心', url: '/rn.html?app=HelpCenterApp', code: 'help-center' },
  { name: '修改密码', url: '', code: 'update-password' },
  { name: '关于', url: '', code: 'about' },
];
