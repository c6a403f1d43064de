/*
 * Builds the guide's main screen from the launch parameters and the user's roles.
 * `GuideMainScreen` turns these into one set of shared properties, `tabsOf` spreads them into each
 * tab, and `TabHome` shows the result. Three tabs get their top bar from `TabWithHeader`, while
 * the workbench and the personal page take the shared properties directly. Above the tabs there is
 * at most one notice.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { ShareTaskCaution } from '#apps/roles/ShareTaskCaution.tsx';
import { StaffMinePage } from '#apps/roles/StaffMinePage.tsx';
import type { MinePageProps } from '#features/workbench/mine_pieces.tsx';
import { RoleHeader } from '#features/workbench/RoleHeader.tsx';
import { type RoleSlices, type TabEntry, TabHome, useRoles } from '#features/workbench/TabHome.tsx';
import { StaffTabKeys } from '#features/workbench/tab_keys.ts';
import { mustBeReplaced, UpgradeNotice } from '#features/workbench/UpgradeNotice.tsx';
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
  const { roleSlices } = useRoles();
  const { initial_tab, source } = params;
  // The two flags test `source` separately. With 'workbench' both are true, with 'superBoss' both
  // are false, and without a source only `openChangeIdentity` is true.
  const tabs = tabsOf({
    ...roleSlices,
    isOpenedByOtherApp: source === 'workbench',
    // A boss who looks into the guide's mini app can't switch the role there.
    openChangeIdentity: source !== 'superBoss',
  });
  // An `initial_tab` that is missing or matches no key falls back to the first entry, the home.
  // The assertion holds because `tabsOf` always returns a filled list.
  const firstTab = tabs.find(({ key }) => key === initial_tab) ?? tabs[0]!;
  // The upgrade notice comes first: an app that must be replaced doesn't get the caution about
  // share tasks, even if it has them.
  return (
    <TabHome tabs={tabs} firstTab={firstTab.key}>
      {mustBeReplaced(appInfo) ? <UpgradeNotice /> : hasShareTasks(appInfo) && <ShareTaskCaution />}
    </TabHome>
  );
}

/** Properties that all tabs take. */
interface SharedProps extends RoleSlices {
  isOpenedByOtherApp: boolean;
  /** Offers to switch to the user's other roles. */
  openChangeIdentity: boolean;
}

interface TabWithHeaderProps extends SharedProps {
  title: string;
  isHome?: boolean;
  children: ReactNode;
}

/** The home, members or statistics tab, below the top bar. Of these, only the home offers to switch the role. */
function TabWithHeader({
  isHome = false,
  openChangeIdentity,
  children,
  ...header
}: TabWithHeaderProps) {
  // `header` holds the title and the remaining shared properties. `openChangeIdentity` is taken
  // out of it and combined with `isHome`, so the members and statistics tabs pass false whatever
  // the launch source is.
  return (
    <View style={styles.fullScreen}>
      <RoleHeader {...header} openChangeIdentity={isHome && openChangeIdentity} />
      {children}
    </View>
  );
}

/** `StaffMinePage` knows by the `code` what an entry without a `url` does. */
const mineMenu: MinePageProps['contentTab'] = [
  { name: '修改手机号', url: '/rn.html?app=GuideChangePhoneApp', code: 'guide-change-phone' },
  { name: '关注我们', url: '', code: 'attention-to-us' },
  { name: '帮助中心', url: '/rn.html?app=HelpCenterApp', code: 'help-center' },
  { name: '修改密码', url: '', code: 'update-password' },
  { name: '关于', url: '', code: 'about' },
];

/**
 * The order matters: the first entry is the fallback tab. Own properties such as `title` follow
 * the spread, so they win over a shared property of the same name.
 */
const tabsOf = (shared: SharedProps): TabEntry[] => [
  {
    key: StaffTabKeys.HOME_LIST,
    title: '首页',
    icon: 'home',
    screen: (
      <TabWithHeader {...shared} title="duda" isHome>
        <HomeTab />
      </TabWithHeader>
    ),
  },
  {
    key: StaffTabKeys.MEMBER_LIST,
    title: '会员',
    icon: 'members',
    screen: (
      <TabWithHeader {...shared} title="会员">
        <MembersTab />
      </TabWithHeader>
    ),
  },
  {
    key: StaffTabKeys.STATISTICS_LIST,
    title: '统计',
    icon: 'statistics',
    screen: (
      <TabWithHeader {...shared} title="统计">
        <StatisticsTab />
      </TabWithHeader>
    ),
  },
  {
    key: StaffTabKeys.WORKBENCH,
    title: '工作台',
    icon: 'workbench',
    screen: <WorkbenchScreen {...shared} type="shopping_consultant" />,
  },
  {
    key: StaffTabKeys.MINE,
    title: '我的',
    icon: 'mine',
    screen: <StaffMinePage {...shared} contentTab={mineMenu} />,
  },
];
