import { bossPart } from '../../../boss/boss_part';
import { compareTargetPart } from '../../../boss/compare_target';
import { quotaPart } from '../../../boss/home_figures';
import { performancePart } from '../../../boss/performance';
import { monthTargetPart } from '../../../month_target/month_target';
import { noviceTasksPart } from '../../../novice_tasks/novice_tasks';
import { MyBundlesPage } from '../../../product_bundles/MyBundlesPage';
import { productionBundlePart } from '../../../product_bundles/product_bundles';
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
  scenes: [
    { key: 'home', title: 'vure', screen: BossMainScreen, hideNavBar: true },
    { key: 'productionBundle', screen: MyBundlesPage, hideNavBar: true },
  ],
});
