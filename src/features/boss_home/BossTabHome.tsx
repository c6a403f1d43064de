/*
 * Wraps the shared tab home for store bosses: it picks the first tab, reports each switch, and
 * shows an upgrade notice instead of the content when the app is outdated.
 */
import { useLaunch } from '#shell/launch.ts';
import { Dudod } from '#shell/services/device.ts';
import { TabHome, type TabHomeProps } from '../workbench/TabHome';
import { BossTabKeys } from '../workbench/tab_keys';
import { isOutdated, UpgradeNotice } from '../workbench/UpgradeNotice';

export interface BossTabHomeProps extends Pick<TabHomeProps, 'tabs' | 'children'> {
  /** Overrides the tab in the page parameters. */
  firstTab?: string;
}

/** The home of a store boss's app. */
export function BossTabHome({ firstTab, children, ...home }: BossTabHomeProps) {
  // Only null or undefined passes the choice on: an empty `state` still wins over `initial_tab`.
  const { params, appInfo } = useLaunch();
  return (
    <TabHome
      {...home}
      firstTab={firstTab ?? params.state ?? params.initial_tab ?? BossTabKeys.HOME_LIST}
      onSwitch={(to_tab) => Dudod.uploadDudodInfo('switch_super_boss_tab', { to_tab })}
    >
      {isOutdated(appInfo) ? <UpgradeNotice /> : children}
    </TabHome>
  );
}
