import { appraisalScenes } from './AppraisalsScreen';
import { categorySalesScenes } from './CategorySalesScreen';
import { checkInScene } from './CheckInScreen';
import { districtCheckInScene } from './DistrictCheckInScreen';
import { districtShopsScene } from './DistrictShopsScreen';
import { groupBuyingScene } from './GroupBuyingScreen';
import { guideRankingScene } from './GuideRankingScreen';
import { guiderManagementScenes } from './GuiderManagementScreen';
import { guiderPerformanceScenes } from './GuiderPerformanceScreen';
import { hotSalesScene } from './HotSalesScreen';
import { memberManagementScenes } from './MemberManagementScreen';
import { productEntryScene } from './ProductEntryScreen';
import { promotionsScene } from './PromotionsScreen';
import { rankedListScenes } from './RankedListScreen';
import { shopDaysScene } from './ShopDaysScreen';
import { stockScenes } from './StockScreen';
import type { Dashboard } from './scope';

/** The scenes that both dashboards have. The entries of the workbench name scenes by these keys. */
const commonScenes = (dashboard: Dashboard) => ({
  stockSale: stockScenes[dashboard],
  returnBacks: rankedListScenes.returnBacks[dashboard],
  hotReplenishes: rankedListScenes.hotReplenishes[dashboard],
  commonLacks: rankedListScenes.commonLacks[dashboard],
  slowSales: rankedListScenes.slowSales[dashboard],
  categorySales: categorySalesScenes[dashboard],
  memberManagement: memberManagementScenes[dashboard],
  guiderManagement: guiderManagementScenes[dashboard],
  guiderPerformance: guiderPerformanceScenes[dashboard],
  appraisals: appraisalScenes[dashboard],
});

/** The scenes of the shop keeper's dashboard. */
export const shopDataScenes = {
  ...commonScenes('shop'),
  shopEffort: shopDaysScene,
  productSharingTaskAssessment: checkInScene,
  performance: guideRankingScene,
  hotSales: hotSalesScene,
  productRelationGuide: productEntryScene,
};

/** The scenes of the district manager's dashboard. */
export const districtDataScenes = {
  ...commonScenes('district'),
  shopEffort: districtShopsScene,
  promotionBop: promotionsScene,
  productSharingTaskAssessment: districtCheckInScene,
  socialSpellGroup: groupBuyingScene,
};
