/*
 * Joins the stores and scenes of the preparations into one mini app. The parts are the data that
 * the scenes load and save, some of it shared with other features. The launch parameters decide
 * whether the user starts on the home with tabs or directly on the progress page.
 */
import { creditQuota } from '#features/boss_home/home_figures.ts';
import { creditOwnersPart } from '#features/credit_owners/credit_owners.ts';
import { financeData } from '#features/finance_data/finance_data.ts';
import { MyBundlesPage } from '#features/product_bundles/MyBundlesPage.tsx';
import { productionBundlePart } from '#features/product_bundles/product_bundles.ts';
import { noteAllowance } from '#features/sms_allowance/sms_allowance.ts';
import { minePart } from '#features/workbench/mine.ts';
import { staffPart } from '#features/workbench/staff_part.ts';
import { miniApp } from '#frame/mini_app.tsx';
import { followUsScene } from './screens/FollowUsPage';
import { PreparationHome } from './screens/PreparationHome';
import { PreparationProgressPage } from './screens/PreparationProgressPage';
import { bossInfo, updateBossInfo } from './store/boss_info';
import { preparationProcess } from './store/process';
import { legalPersons, materialTask, placedGoodsSummary } from './store/tasks';

/** Shows a new retailer what is left to do before its opening. */
export default miniApp({
  parts: [
    staffPart,
    bossInfo,
    creditOwnersPart,
    financeData,
    legalPersons,
    materialTask,
    minePart,
    noteAllowance,
    placedGoodsSummary,
    preparationProcess,
    productionBundlePart,
    creditQuota,
    updateBossInfo,
  ],
  // A function, because the first scene depends on the launch. `home` is second in the list and
  // needs `initial` to come first; any truthy `hideTab` sets it.
  scenes: ({ params }) => [
    { key: 'wrap', screen: PreparationHome, hideNavBar: true },
    // Other mini apps set `hideTab` to open the progress page without tabs.
    { key: 'home', screen: PreparationProgressPage, hideNavBar: true, initial: !!params.hideTab },
    { key: 'productionBundle', screen: MyBundlesPage, hideNavBar: true },
    followUsScene,
  ],
});
