/*
 * Serves the workbench menu of a role, the shops a user can reach and a fixed count of unread
 * messages. The groups of entries are constants that `menus` combines for each role, so a change
 * to one group shows up in every role that lists it. Links are built from the entries on request,
 * in the order written here.
 */
import type { Area } from '../area.ts';
import { checkOrg } from '../area.ts';

/**
 * The key becomes the id and the `app` value of the link. Parameters are appended unchanged, so
 * they must begin with `&`: 智能收银 gives `/rn.html?app=UniPayApp&instalment_pay=1` and the icon
 * `app-智`.
 */
type Entry = [label: string, key: string, parameters?: string];

const shopWork: Entry[] = [
  ['门店备忘录', 'ShopMemorandumApp'],
  ['日常检查', 'NormalizationCheckerApp'],
  ['购物评价', 'ShoppingAppraiseApp'],
  ['分享任务', 'ShareTaskApp'],
  ['目标分解', 'TargetAssignApp'],
  ['培训视频', 'TVideoApp'],
];
/**
 * Also the whole menu of a role that `menus` doesn't list.
 */
const till: Entry[] = [
  ['智能收银', 'UniPayApp', '&instalment_pay=1'],
  ['收款明细', 'UnipayTradeApp'],
  ['大单收款', 'CustomerRetainApp'],
  ['核销优惠券', 'VerifyCouponApp'],
  ['游泳预约', 'SwimReservationApp'],
  ['订单改价', 'OrderManageAdjustmentPriceApp'],
  ['收款音箱', 'ReceivablesCloudSpeakersApp'],
];
const members: Entry[] = [
  ['会员换卡', 'MemberChangeApp'],
  ['开通 PLUS', 'PLusMemberOpenApp'],
  ['PLUS 退订', 'PlusMemberApp'],
  ['拉新贡献', 'MemberContributeApp'],
];
const company: Entry[] = [
  ['门店管理', 'ShopManageApp'],
  ['员工管理', 'StaffManageApp'],
  ['导购管理', 'GuideManageApp'],
  ['企业对标', 'CompanyEyeApp'],
  ['促销分析', 'PromotionBopApp'],
];
const money: Entry[] = [
  ['订货平台', 'OrderPlatformApp'],
  ['我的额度', 'FinanceLqv'],
  ['企业账单', 'CompanyBillApp'],
  ['平台服务费', 'RetailerServiceFeeAccounts'],
];
const signing: Entry[] = [
  ['合同签署', 'ContractManage'],
  ['证照管理', 'RetailerMaterial'],
];

/** The workbench of each role. */
export const menus: Record<string, Record<string, Entry[]>> = {
  region_boss: { 门店工作: shopWork, 收银: till, 企业管理: company, 资金: money },
  region_operation: { 企业管理: company, 门店工作: shopWork },
  region_operation_manager: { 门店工作: shopWork, 企业管理: company, 会员: members },
  region_shopowner: { 门店工作: shopWork, 收银: till, 会员: members },
  shopping_consultant: { 会员: members, 收银: till },
  region_cashier: { 收银: till, 会员: members },
  region_legal_person: { 资金: money, 签约: signing },
};

/**
 * A role in the query takes precedence over the user's own. Only a region_shopowner has the shop
 * list cut down to the own shop.
 */
export const workbench: Area = {
  'GET /velora_mobile/workbench.json': ({ query, user }) =>
    Object.entries(menus[query.role ?? user.role] ?? { 收银: till }).map(([label, entries]) => ({
      label,
      children: entries.map(([label, key, parameters = '']) => ({
        id: key,
        label,
        url: `/rn.html?app=${key}${parameters}`,
        icon: '',
        icon_img: `app-${label[0]}`,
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
