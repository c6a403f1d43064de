/*
 * Builds the tab bar of the boss app from four screens: home, to-dos, workbench and personal page.
 * The role data is read here and spread into three of them, while the to-do tab gets no props.
 */
import { BossTodoTab } from '#apps/roles/boss_home/BossTodoTab.tsx';
import { BossTabs } from '#features/boss_home/BossTabs.tsx';
import { useRoles } from '#features/workbench/TabHome.tsx';
import { BossTabKeys } from '#features/workbench/tab_keys.ts';
import { WorkbenchScreen } from '#features/workbench/WorkbenchScreen.tsx';
import { BossV3MineTab } from './BossV3MineTab';
import { BossV3HomeTab } from './home/BossV3HomeTab';

export function BossV3MainScreen() {
  // Read once above the tabs, so the home, the workbench and the personal page get the same role
  // data in one render.
  const { roleSlices } = useRoles();
  return (
    <BossTabs
      tabs={[
        {
          key: BossTabKeys.HOME_LIST,
          title: '首页',
          icon: 'home',
          screen: <BossV3HomeTab {...roleSlices} />,
        },
        { key: BossTabKeys.AGENCY, title: '待办', icon: 'todos', screen: <BossTodoTab /> },
        {
          key: BossTabKeys.WORKBENCH,
          title: '工作台',
          icon: 'workbench',
          screen: <WorkbenchScreen {...roleSlices} type="region_boss" openChangeIdentity={false} />,
        },
        {
          key: BossTabKeys.MINE,
          title: '我的',
          icon: 'mine',
          screen: <BossV3MineTab {...roleSlices} />,
        },
      ]}
    />
  );
}
