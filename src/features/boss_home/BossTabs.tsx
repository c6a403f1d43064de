import { useLaunch } from '#shell/launch.ts';
import { Dudod } from '#shell/services/device.ts';
import { reportSwitch, TabHome, type TabHomeProps } from '../workbench/TabHome';
import { BossTabKeys } from '../workbench/tab_keys';
import { mustBeReplaced, UpgradeNotice } from '../workbench/UpgradeNotice';

/** All tabs of a store boss's app. */
export function BossTabs({ tabs, children }: Pick<TabHomeProps, 'tabs' | 'children'>) {
  const { params, appInfo } = useLaunch();
  // A change of role names the tab in `initial_tab`, other links may name it in `state`.
  const linkedTab = params.state ?? params.initial_tab;
  return (
    <TabHome
      tabs={tabs}
      firstTab={linkedTab ?? BossTabKeys.HOME_LIST}
      onSwitch={(to_tab) => {
        Dudod.uploadDudodInfo('switch_super_boss_tab', { to_tab });
        reportSwitch(to_tab);
      }}
    >
      {mustBeReplaced(appInfo) ? <UpgradeNotice /> : children}
    </TabHome>
  );
}
