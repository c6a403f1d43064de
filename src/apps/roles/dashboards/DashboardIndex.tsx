import { type ComponentType, useState } from 'react';
import { ShareTaskCaution } from '#apps/roles/ShareTaskCaution.tsx';
import { StaffMinePage } from '#apps/roles/StaffMinePage.tsx';
import type { MinePageProps } from '#features/workbench/mine_pieces.tsx';
import type { RoleHeaderProps } from '#features/workbench/RoleHeader.tsx';
import { type TabEntry, TabHome, useRoles } from '#features/workbench/TabHome.tsx';
import { StaffTabKeys } from '#features/workbench/tab_keys.ts';
import { WorkbenchScreen } from '#features/workbench/WorkbenchScreen.tsx';
import { useLaunch } from '#shell/launch.ts';

/** The properties of a dashboard's home. */
export interface HomeProps
  extends Pick<RoleHeaderProps, 'superRole' | 'currentRole' | 'isOpenedByOtherApp' | 'source'> {
  /**
   * False until the reminder of share tasks is closed or turns out not to be needed. The home shows
   * its own announcements after that.
   */
  isReminderOver: boolean;
}

interface DashboardIndexProps {
  home: ComponentType<HomeProps>;
  /** Further tabs between the home and the workbench. */
  tabs?: TabEntry[];
  /** The code of the role whose workbench is shown. */
  workbenchRole: string;
  menu: MinePageProps['contentTab'];
  /** The other mini apps that open this dashboard. Each passes its name as the launch parameter `source`. */
  openedBy: string[];
}

/** The tabs of a dashboard. Opened from another mini app, it has no tab bar. */
export function DashboardIndex({
  home: Home,
  tabs = [],
  workbenchRole,
  menu,
  openedBy,
}: DashboardIndexProps) {
  const { roleSlices } = useRoles();
  const [isReminderOver, setReminderOver] = useState(false);
  const { initial_tab, source } = useLaunch().params;
  const isOpenedByOtherApp = openedBy.includes(source);
  const headerProps = { ...roleSlices, isOpenedByOtherApp, source };
  return (
    <TabHome
      tabs={[
        {
          key: StaffTabKeys.HOME,
          title: '首页',
          icon: 'home',
          screen: <Home {...headerProps} isReminderOver={isReminderOver} />,
        },
        ...tabs,
        {
          key: StaffTabKeys.WORKBENCH,
          title: '工作台',
          icon: 'workbench',
          screen: <WorkbenchScreen {...headerProps} type={workbenchRole} />,
        },
        {
          key: StaffTabKeys.MINE,
          title: '我的',
          icon: 'mine',
          screen: <StaffMinePage {...roleSlices} contentTab={menu} />,
        },
      ]}
      firstTab={initial_tab ?? StaffTabKeys.HOME}
      hasBar={!isOpenedByOtherApp}
    >
      <ShareTaskCaution onEnd={() => setReminderOver(true)} />
    </TabHome>
  );
}
