/*
 * Holds the fixed entries of the two workbenches, one list for shops and one for districts. The
 * workbench call picks a list by the scope of the query and keeps its order. A `url` is either a
 * bare name such as 'shopEffort' or a page path starting with a slash.
 */
import type { DashboardAppEntry } from './records';

/**
 * Leaves out `disabled`, which the workbench call adds as false to its copy of each entry.
 */
type Entry = Omit<DashboardAppEntry, 'disabled'>;

/**
 * Both lists share these colours, so changing one affects both workbenches. The colour belongs to
 * the entry and not to its target: 'appraisals' is blue for shops and red for districts.
 */
const blue = '#1FA3FF';
const red = '#D68181';
const orange = '#F4A969';

/** The entries of a shop keeper's workbench. No screen reads their `code`. */
export const shopApps: Entry[] = [
  { code: 'shop_detail', label: '门店详情', color: blue, icon: 'store', url: 'shopEffort' },
  {
    code: 'guider_performance',
    label: '导购业绩',
    color: red,
    icon: 'user-cart',
    url: 'guiderPerformance',
  },
  { label: '会员经营', color: orange, icon: 'crown', url: 'memberManagement' },
  {
    code: 'category_sales',
    label: '品类销售',
    color: orange,
    icon: 'category',
    url: 'categorySales',
  },
  { code: 'stock_sale', label: '库存动销', color: blue, icon: 'warehouse', url: 'stockSale' },
  { label: '商品关系', color: red, icon: 'bag', url: 'productRelationGuide' },
  {
    label: '订单评价',
    color: orange,
    icon: 'messages',
    url: '/rn.html?app=ShoppingAppraiseApp',
  },
  { label: '考核指标', color: blue, icon: 'chart', url: 'appraisals' },
];

/** The entries of a district manager's workbench. */
export const districtApps: Entry[] = [
  { label: '门店效能', color: blue, icon: 'store', url: 'shopEffort' },
  { label: '导购业绩', color: red, icon: 'user-cart', url: 'guiderPerformance' },
  { label: '会员经营', color: orange, icon: 'crown', url: 'memberManagement' },
  { label: '品类分析', color: orange, icon: 'category', url: 'categorySales' },
  { label: '库存动销', color: blue, icon: 'warehouse', url: 'stockSale' },
  { label: '考核指标', color: red, icon: 'chart', url: 'appraisals' },
  {
    label: '市场营销',
    color: red,
    icon: 'bar-chart',
    url: '/webapps/h5/marketing_bop/app.html',
  },
  { label: '活动分析', color: orange, icon: 'line-chart', url: 'promotionBop' },
];
