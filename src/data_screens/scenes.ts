import type { ComponentType } from 'react';
import type { Scene } from '../shell/router/router';
import type { DateRange } from '../shop_data/date_ranges';
import type { Code, ScopeShop } from '../shop_data/records';
import type { Reach, Reaching } from './scope';

/** A screen as the scene of one dashboard. */
const sceneOf =
  (reach: Reach) =>
  <Props extends object = object>(
    key: string,
    title: string,
    screen: ComponentType<Props & Reaching>,
  ): Scene<Props> => ({ key, title, screen, props: { reach } as any });

const shop = sceneOf('shop');
const district = sceneOf('district');

const Empty = () => null;

interface OfMonth {
  params?: { dateRange?: DateRange };
}
interface OfCategory {
  params?: { shop?: ScopeShop; categoryCode?: string };
}
interface OfLevel {
  /** `GLOBAL` for the district as a whole, `SHOP` for one shop of it. */
  params: { scopeType: string };
}
/** With a `page` the dashboard opened here, and nobody has loaded its shops. */
interface First {
  params?: { page?: string; [name: string]: unknown };
}

/** The figures of one shop, for its keeper. */
export const shopDataScenes = {
  stockSale: shop('stockSale', '库存动销', Empty),
  returnBacks: shop<OfCategory>('returnBacks', '退单排名', Empty),
  hotReplenishes: shop<OfCategory>('hotReplenishes', '热销品待补货清单', Empty),
  commonLacks: shop<OfCategory>('commonLacks', '常规品缺货清单', Empty),
  slowSales: shop<OfCategory>('slowSales', '滞销商品', Empty),
  categorySales: shop('categorySales', '品类销售', Empty),
  shopEffort: shop('shopEffort', '门店效能', Empty),
  memberManagement: shop('memberManagement', '会员经营', Empty),
  guiderManagement: shop<OfMonth>('guiderManagement', '会员经营', Empty),
  guiderPerformance: shop('guiderPerformance', '导购业绩', Empty),
  appraisals: shop('appraisals', '考核指标', Empty),
  productSharingTaskAssessment: shop('productSharingTaskAssessment', '打卡考核', Empty),
  performance: shop('performance', '业绩放大镜', Empty),
  hotSales: shop<{ params?: { categoryCode?: Code } }>('hotSales', '品类热销', Empty),
};

/** The figures of districts and their shops, for a manager. */
export const districtDataScenes = {
  stockSale: district('stockSale', '库存动销', Empty),
  returnBacks: district<OfLevel>('returnBacks', '退单排名', Empty),
  hotReplenishes: district<OfLevel>('hotReplenishes', '热销品待补货清单', Empty),
  commonLacks: district<OfLevel>('commonLacks', '常规品缺货清单', Empty),
  slowSales: district<OfLevel>('slowSales', '滞销商品', Empty),
  categorySales: district('categorySales', '品类销售', Empty),
  shopEffort: district<First>('shopEffort', '门店效能', Empty),
  memberManagement: district('memberManagement', '会员经营', Empty),
  guiderManagement: district<OfMonth>('guiderManagement', '会员经营', Empty),
  guiderPerformance: district<First>('guiderPerformance', '导购业绩', Empty),
  appraisals: district('appraisals', '考核指标', Empty),
};
