import type { Area } from '../area.ts';
import { checkOrg } from '../area.ts';

type Entry = [label: string, url: string];
const app = (key: string, more = '') => `/rn.html?app=${key}${more}`;

const shopWork: Entry[] = [
  ['门店备忘录', app('ShopMemorandumApp')],
  ['日常检查', app('NormalizationCheckerApp')],
  ['购物评价', app('ShoppingAppraiseApp')],
  ['分享任务', app('ShareTaskApp')],
  ['目标分解', app('TargetAssignApp')],
  ['培训视频', app('TVideoApp')],
];
const till: Entry[] = [
  ['智能收银', app('UniPayApp', '&instalment_pay=1')],
  ['收款明细', app('UnipayTradeApp')],
  ['大单收款', app('CustomerRetainApp')],
  ['核销优惠券', app('VerifyCouponApp')],
  ['游泳预约', app('SwimReservationApp')],
  ['订单改价', app('OrderManageAdjustmentPriceApp')],
  ['收款音箱', app('ReceivablesCloudSpeakersApp')],
];
const members: Entry[] = [
  ['会员换卡', app('MemberChangeApp')],
  ['开通 PLUS', app('PLusMemberOpenApp')],
  ['PLUS 退订', app('PlusMemberApp')],
  ['拉新贡献', app('MemberContributeApp')],
];
const company: Entry[] = [
  ['门店管理', app('ShopManageApp')],
  ['员工管理', app('StaffManageApp')],
  ['导购管理', app('GuideManageApp')],
  ['企业对标', app('CompanyEyeApp')],
  ['促销分析', app('PromotionBopApp')],
];
const money: Entry[] = [
  ['订货平台', app('OrderPlatformApp')],
  ['我的额度', app('FinanceLqv')],
  ['企业账单', app('CompanyBillApp')],
  ['平台服务费', app('RetailerServiceFeeAccounts')],
];

const signing: Entry[] = [
  ['合同签署', app('ContractManage')],
  ['证照管理', app('RetailerMaterial')],
];

const menus: Record<string, Record<string, Entry[]>> = {
  region_boss: { 门店工作: shopWork, 收银: till, 企业管理: company, 资金: money },
  region_operation: { 企业管理: company, 门店工作: shopWork },
  region_operation_manager: { 门店工作: shopWork, 企业管理: company, 会员: members },
  region_shopowner: { 门店工作: shopWork, 收银: till, 会员: members },
  shopping_consultant: { 会员: members, 收银: till },
  region_cashier: { 收银: till, 会员: members },
  region_legal_person: { 资金: money, 签约: signing },
};

export const workbench: Area = {
  'GET /velora_mobile/workbench.json': ({ query, user }) =>
    Object.entries(menus[query.role ?? user.role] ?? { 收银: till }).map(([label, entries]) => ({
      label,
      children: entries.map(([name, url]) => ({
        id: url.match(/app=(\w+)/)?.[1],
        label: name,
        url,
        icon: '',
        icon_img: `app-${name[0]}`,
      })),
    })),
  'GET /super_data/shops/accessibles.json': ({ user, db }) =>
    db.world.shops
      .filter(({ id }) => user.role !== 'region_shopowner' || id === user.staff.shop_id)
      .map(({ id, code, name, nickname }) => ({ id, code, name, nickname })),
  'GET /messaging/topics/personal/unread_messages_count.json': ({ query, db }) => {
    checkOrg(query.org_code, db);
    return 12;
  },
};
