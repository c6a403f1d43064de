import { bossPart } from '../../../boss/boss_part';
import { compareTargetPart } from '../../../boss/compare_target';
import { quotaPart } from '../../../boss/home_figures';
import { performancePart } from '../../../boss/performance';
import { MonthTargetScreen } from '../../../month_target/MonthTargetScreen';
import { monthTargetPart } from '../../../month_target/month_target';
import { TargetHelperScreen } from '../../../month_target/TargetHelperScreen';
import { TargetHistoryScreen } from '../../../month_target/TargetHistoryScreen';
import { noviceTasksPart } from '../../../novice_tasks/novice_tasks';
import { MyBundlesPage } from '../../../product_bundles/MyBundlesPage';
import { productionBundlePart } from '../../../product_bundles/product_bundles';
import { styles } from '../../../shell/common/styles';
import { miniApp } from '../../../shell/mini_app';
import { staffShell } from '../../../workbench/staff_shell';
import { BossMainScreen } from './BossMainScreen';

/** The store boss's app of the second generation. */
export default miniApp({
  parts: [
    bossPart,
    compareTargetPart,
    monthTargetPart,
    noviceTasksPart,
    performancePart,
    productionBundlePart,
    quotaPart,
  ],
  sceneProps: staffShell.sceneProps,
  fillsContext: true,
  scenes: ({ staff }) => {
    const target = {
      navBarStyle: styles.newNavBarStyle,
      props: { user: { ...staff, org: staff.org.code } },
    };
    return [
      { key: 'home', title: 'vure', screen: BossMainScreen, hideNavBar: true },
      { key: 'productionBundle', screen: MyBundlesPage, hideNavBar: true },
      { key: 'monthTarget', title: '月度指标设置', screen: MonthTargetScreen, ...target },
      { key: 'targetHistory', title: '指标设置记录', screen: TargetHistoryScreen, ...target },
      { key: 'targetHelper', screen: TargetHelperScreen, hideNavBar: true },
    ];
  },
});
