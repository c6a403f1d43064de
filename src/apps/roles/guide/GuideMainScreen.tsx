import type { ReactNode } from 'react';
import { View } from 'react-native';
import { ShareTaskCaution } from '#apps/roles/ShareTaskCaution.tsx';
import { StaffMinePage } from '#apps/roles/StaffMinePage.tsx';
import type { MinePageProps } from '#features/workbench/mine_pieces.tsx';
import { RoleHeader } from '#features/workbench/RoleHeader.tsx';
import {
  type Roles,
  type HomeTab as Tab,
  TabHome,
  useRoles,
} from '#features/workbench/TabHome.tsx';
import { StaffTabKeys } from '#features/workbench/tab_keys.ts';
import { isOutdated, UpgradeNotice } from '#features/workbench/UpgradeNotice.tsx';
import { WorkbenchScreen } from '#features/workbench/WorkbenchScreen.tsx';
import { styles } from '#shell/common/styles.ts';
import { useLaunch } from '#shell/launch.ts';
import { hasShareTasks } from '../host_version';
import { HomeTab } from './home/HomeTab';
import { MembersTab } from './members/MembersTab';
import { StatisticsTab } from './statistics/StatisticsTab';

/** The guide's five tabs. */
export function GuideMainScreen() {
  const { params, appInfo } = useLaunch();
  const { roles } = useRoles();
  const { initial_tab, source } = params;
  const tabs = tabsOf({
    ...roles,
    isGuest: source === 'workbench',
    // Opened from the boss's app, this one doesn't offer to switch the post.
    openChangeIdentity: source !== 'superBoss',
  });
  const isKnown = tabs.some(({ key }) => key === initial_tab);
  return (
    <TabHome tabs={tabs} firstTab={isKnown ? initial_tab : StaffTabKeys.HOME_LIST}>
      {isOutdated(appInfo) ? <UpgradeNotice /> : hasShareTasks(appInfo) && <ShareTaskCaution />}
    </TabHome>
  );
}

interface Opening extends Roles {
  isGuest: boolean;
  openChangeIdentity: boolean;
}

interface OwnTabProps extends Opening {
  title: string;
  isHome?: boolean;
  children: ReactNode;
}

/** A tab of the guide below the top bar of the role apps. */
function OwnTab({ isHome = false, openChangeIdentity, children, ...header }: OwnTabProps) {
  return (
    <View style={styles.fullScreen}>
      <RoleHeader {...header} canSwitch={isHome && openChangeIdentity} />
      {children}
    </View>
  );
}

const menu: MinePageProps['contentTab'] = [
  { name: '修改手机号', url: '/rn.html?app=GuideChangePhoneApp', code: 'guide-change-phone' },
  { name: '关注我们', url: '', code: 'attention-to-us' },
  { name: '帮助中心', url: '/rn.html?app=HelpCenterApp', code: 'help-center' },
  { name: '修改密码', url: '', code: 'update-password' },
  { name: '关于', url: '', code: 'about' },
];

const tabsOf = (opening: Opening): Tab[] => [
  {
    key: StaffTabKeys.HOME_LIST,
    title: '首页',
    icon: 'home',
    screen: (
      <OwnTab {...opening} title="duda" isHome>
        <HomeTab />
      </OwnTab>
    ),
  },
  {
    key: StaffTabKeys.MEMBER_LIST,
    title: '会员',
    icon: 'members',
    screen: (
      <OwnTab {...opening} title="会员">
        <MembersTab />
      </OwnTab>
    ),
  },
  {
    key: StaffTabKeys.STATISTICS_LIST,
    title: '统计',
    icon: 'statistics',
    screen: (
      <OwnTab {...opening} title="统计">
        <StatisticsTab />
      </OwnTab>
    ),
  },
  {
    key: StaffTabKeys.WORKBENCH,
    title: '工作台',
    icon: 'workbench',
    screen: <WorkbenchScreen {...opening} type="shopping_consultant" />,
  },
  {
    key: StaffTabKeys.MINE,
    title: '我的',
    icon: 'mine',
    screen: <StaffMinePage {...opening} contentTab={menu} />,
  },
];
