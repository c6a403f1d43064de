import { type ComponentType, useState } from 'react';
import { ShareTaskCaution } from '#apps/roles/ShareTaskCaution.tsx';
import { StaffMinePage } from '#apps/roles/StaffMinePage.tsx';
import type { MinePageProps } from '#features/workbench/mine_pieces.tsx';
import type { RoleHeaderProps } from '#features/workbench/RoleHeader.tsx';
import { type HomeTab, TabHome, useRoles } from '#features/workbench/TabHome.tsx';
import { StaffTabKeys } from '#features/workbench/tab_keys.ts';
import { WorkbenchScreen } from '#features/workbench/WorkbenchScreen.tsx';
import { useLaunch } from '#shell/launch.ts';

/** The properties of a dashboard's home. */
export interface HomeProps
  extends Pick<RoleHeaderProps, 'superRole' | 'currentRole' | 'isGuest' | 'source'> {
  /** The reminder of share tasks has been answered: the home may show its own notes. */
  isReminded: boolean;
}

interface DashboardIndexProps {
  home: ComponentType<HomeProps>;
  /** Further tabs between the home and the workbench. */
  tabs?: HomeTab[];
  /** The post whose workbench is shown. */
  post: string;
  menu: MinePageProps['contentTab'];
  /** The `source` of the mini apps that show the dashboard as a part of their own. */
  hosts: string[];
}

/** The tabs of a dashboard. Opened from another mini app, it shows only the first one. */
export function DashboardIndex({ home: Home, tabs = [], post, menu, hosts }: DashboardIndexProps) {
  const { roles } = useRoles();
  const [isReminded, setReminded] = useState(false);
  const { initial_tab, source } = useLaunch().params;
  const isGuest = hosts.includes(source);
  const opening = { ...roles, isGuest, source };
  return (
    <TabHome
      tabs={[
        {
          key: StaffTabKeys.HOME,
          title: '首页',
          icon: 'home',
          screen: <Home {...opening} isReminded={isReminded} />,
        },
        ...tabs,
        {
          key: StaffTabKeys.WORKBENCH,
          title: '工作台',
          icon: 'workbench',
          screen: <WorkbenchScreen {...opening} type={post} />,
        },
        {
          key: StaffTabKeys.MINE,
          title: '我的',
          icon: 'mine',
          screen: <StaffMinePage {...roles} contentTab={menu} />,
        },
      ]}
      firstTab={initial_tab ?? StaffTabKeys.HOME}
      hasBar={!isGuest}
    >
      <ShareTaskCaution onEnd={() => setReminded(true)} />
    </TabHome>
  );
}
