import { bossPart } from '#apps/roles/boss_home/boss_part.ts';
import { collectionScene } from '#features/articles/ArticleCollectionScreen.tsx';
import { creditQuota } from '#features/boss_home/home_figures.ts';
import { performance } from '#features/boss_home/performance.ts';
import { monthTargetPart } from '#features/month_target/month_target.ts';
import { noviceTasksPart } from '#features/novice_tasks/novice_tasks.ts';
import { MyBundlesPage } from '#features/product_bundles/MyBundlesPage.tsx';
import { productionBundlePart } from '#features/product_bundles/product_bundles.ts';
import { miniApp } from '#frame/mini_app.tsx';
import { BossMainScreen } from './BossMainScreen';
import { compareTargetPart } from './home/compare_target';

/** The second version of vure, the app for store bosses. */
export default miniApp({
  parts: [
    bossPart,
    compareTargetPart,
    monthTargetPart,
    noviceTasksPart,
    performance,
    productionBundlePart,
    creditQuota,
  ],
  scenes: [
    { key: 'home', title: 'vure', screen: BossMainScreen, hideNavBar: true },
    { key: 'productionBundle', screen: MyBundlesPage, hideNavBar: true },
    collectionScene,
  ],
});
