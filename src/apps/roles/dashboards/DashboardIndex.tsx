import type { ComponentType } from 'react';
import type { Launch } from '../../../shell/mini_app';
import type { MinePageProps } from '../../../workbench/MinePage';
import type { RoleHeaderProps } from '../../../workbench/RoleHeader';
import { ShareTaskCaution } from '../../../workbench/ShareTaskCaution';
import { StaffMinePage } from '../../../workbench/StaffMinePage';
import { type HomeTab, TabHome, useRoles } from '../../../workbench/TabHome';
import { StaffTabKeys } from '../../../workbench/tab_keys';
import { WorkbenchScreen } from '../../../workbench/WorkbenchScreen';

/** What the index gets of the launch. */
export interface DashboardProps
  extends Pick<MinePageProps, 'org'>,
    Pick<Launch, 'appInfo' | 'params'> {}

/** What a dashboard's home gets for its top bar. */
export type HomeProps = Pick<RoleHeaderProps, 'user' | 'superRole' | 'currentRole' | 'isGuest'>;

interface DashboardIndexProps extends DashboardProps {
  home: ComponentType<HomeProps>;
  /** Between the home and the workbench. */
  tabs?: HomeTab[];
  /** Whose workbench it has. */
  post: string;
  menu: MinePageProps['contentTab'];
  /** The mini apps that show the dashboard as a part of theirs, by their `source`. */
  hosts: string[];
}

/** The tabs of a dashboard; opened from another mini app it stays on the first. */
export function DashboardIndex({
  home,
  tabs = [],
  post,
  menu,
  hosts,
  ...props
}: DashboardIndexProps) {
  const { roles } = useRoles();
  const { initial_tab, source } = props.params;
  const isGuest = hosts.includes(source);
  return (
    <TabHome
      tabs={[
        { key: StaffTabKeys.HOME, title: '首页', icon: 'home', screen: home },
        ...tabs,
        {
          key: StaffTabKeys.WORKBENCH,
          title: '工作台',
          icon: 'workbench',
          screen: WorkbenchScreen,
          props: { type: post },
        },
        {
          key: StaffTabKeys.MINE,
          title: '我的',
          icon: 'mine',
          screen: StaffMinePage,
          props: { contentTab: menu },
        },
      ]}
      firstTab={initial_tab ?? StaffTabKeys.HOME}
      hasBar={!isGuest}
      screenProps={{ ...props, ...roles, isGuest }}
    >
      <ShareTaskCaution orgCode={props.org.code} />
    </TabHome>
  );
}
