import { useLaunch } from '#shell/launch.ts';
import { Dudod } from '#shell/services/device.ts';
import { TabHome, type TabHomeProps } from '../workbench/TabHome';
import { BossTabKeys } from '../workbench/tab_keys';
import { mustBeReplaced, UpgradeNotice } from '../workbench/UpgradeNotice';

export interface BossTabsProps extends Pick<TabHomeProps, 'tabs' | 'children'> {
  /** Overrides the tab in the page parameters. */
  firstTab?: string;
}

/** All tabs of a store boss's app. */
export function BossTabs({ firstTab, children, ...home }: BossTabsProps) {
  const { params, appInfo } = useLaunch();
  // A change of role names the tab in `initial_tab`, other links may name it in `state`.
  const linkedTab = params.state ?? params.initial_tab;
  return (
    <TabHome
      {...home}
      firstTab={firstTab ?? linkedTab ?? BossTabKeys.HOME_LIST}
      onSwitch={(to_tab) => Dudod.uploadDudodInfo('switch_super_boss_tab', { to_tab })}
    >
      {mustBeReplaced(appInfo) ? <UpgradeNotice /> : children}
    </TabHome>
  );
}
