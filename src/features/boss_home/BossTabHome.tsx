import { Dudod } from '#shell/services/device.ts';
import { TabHome, type TabHomeProps } from '../workbench/TabHome';
import { BossTabKeys } from '../workbench/tab_keys';
import { isOutdated, UpgradeNotice } from '../workbench/UpgradeNotice';

export interface BossTabHomeProps extends Pick<TabHomeProps, 'tabs' | 'screenProps' | 'children'> {
  /** Either names the first tab; `state` wins. */
  params: { initial_tab?: string; state?: string };
  appInfo: { soft_version?: string };
}

/** The home of a store boss's app. */
export function BossTabHome({ params, appInfo, children, ...home }: BossTabHomeProps) {
  return (
    <TabHome
      {...home}
      firstTab={params.state ?? params.initial_tab ?? BossTabKeys.HOME_LIST}
      onSwitch={(to_tab) => Dudod.uploadDudodInfo('switch_super_boss_tab', { to_tab })}
    >
      {isOutdated(appInfo) ? <UpgradeNotice /> : children}
    </TabHome>
  );
}
