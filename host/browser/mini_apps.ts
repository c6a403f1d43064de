/*
 * Holds the tables that say which mini apps can be launched, under which names and with which
 * parameters, and looks up a name by its key. Parameters are written like a query string, so
 * values with special characters have to be encoded, as the video and image entries do. A key may
 * occur twice with different parameters, as the distribution app does for distributors. The
 * distributors' table shares its list of tools with the main one, so a change to that list shows
 * in both.
 */
import { fileAddress } from '../backend/pictures.ts';

/**
 * Sample input for the image viewer, whose entry turns this list into JSON and encodes it, because
 * quotes, `&` or `=` would otherwise break up the parameter. It has to stand above `areas`, which
 * reads it while the module loads.
 */
const pictures = ['poster-1', 'shop-2', 'goods-3'].map((id) => ({ url: fileAddress(id) }));

/**
 * The mini apps in the launcher, by area: key, name, and optional parameters. Parameters with Chinese names
 * are phone numbers and codes to type in, which the preview shows beside the phone.
 */
export const areas: Record<string, [key: string, name: string, params?: string][]> = {
  岗位首页: [
    ['SuperBossV3', '店老板'],
    ['DezovOdarI2', '店老板（二代）'],
    ['SuperBossApp', '店老板（竞赛）'],
    ['SuperShopKeeperApp', '店长'],
    ['ZidezUvazApp', '店长（旧入口）'],
    ['VovavIdorereApp', '区域经理'],
    ['ZurUzeraZovarApp', '导购'],
    ['NormalStaffApp', '普通员工'],
    ['SuperAdminApp', '超级管理员'],
    ['RetailerOwnerPreparations', '法人工作台'],
  ],
  门店日常: [
    ['ShopMemorandumApp', '门店备忘录'],
    ['NormalizationCheckerApp', '日常工作检查'],
    ['ShoppingAppraiseApp', '购物评价'],
    ['ProductRelationApp', '关联商品'],
    ['SwimReservationApp', '游泳预约'],
    ['TVideoApp', '培训视频'],
  ],
  会员: [
    ['MemberChangeApp', '会员换卡'],
    ['MemberContributeApp', '拉新贡献'],
    [
      'PLusMemberOpenApp',
      '开通 PLUS',
      '商城会员=13907277482&门店会员=13944428958&PLUS会员=13967096135',
    ],
    ['PlusMemberApp', 'PLUS 退订'],
  ],
  分享与竞赛: [
    ['ShareTaskApp', '分享任务'],
    ['ShareTaskDetail', '分享任务详情', 'task_id=4001'],
    ['ProductSharingTaskApp', '商品打卡任务'],
    ['PKMessageCenter', 'PK 竞赛', 'role=3&splitStatus=5'],
    ['TargetAssignApp', '目标分解'],
  ],
  收银与订单: [
    ['UniPayApp', '智能收银', 'instalment_pay=1'],
    ['UnipayTradeApp', '收款明细'],
    ['ReceivablesCloudSpeakersApp', '收款音箱'],
    [
      'CustomerRetainApp',
      '大单收款',
      '未付款=13800000004&取消时付款=13800000005&拒绝取消=13800000006',
    ],
    ['VerifyCouponApp', '核销优惠券', '兑换券=DQ20001&提货券=TH30001'],
    ['MultipleRetailerVerifyCouponApp', '多商户核销', '提货券=TH30005'],
    ['ChangeShopManage', '自提门店变更'],
    ['OrderManageAdjustmentPriceApp', '订单改价', '会员=13946023715'],
  ],
  订货与资金: [
    ['OrderPlatformApp', '订货平台'],
    ['DistributionManagementApp', '铺货管理'],
    ['EosDepositApp', '支付定金', 'id=52&tp_partner_name=杭州晨芽供应链有限公司'],
    ['FinanceLqv', '我的额度'],
    ['Finance', '银行授信'],
    ['CompanyBillApp', '企业账单'],
    ['OwnerBillApp', '法人账单'],
    ['FinanceDataApp', '财务数据'],
    ['RetailerServiceFeeAccounts', '平台服务费'],
  ],
  企业管理: [
    ['ShopManageApp', '门店管理'],
    ['StaffManageApp', '员工管理'],
    ['GuideManageApp', '导购管理'],
    ['PartnerAuthApp', '数据授权'],
    ['CompanyEyeApp', '企业对标'],
    ['PromotionBopApp', '促销分析'],
  ],
  开通与服务: [
    ['HptRetailerPreparationsApp', '商户筹备'],
    ['RetailerMaterial', '证照管理'],
    ['ContractManage', '合同签署'],
    ['ProductionBundle', '产品套餐'],
    ['NoteRechargeApp', '短信充值'],
  ],
  账号与帮助: [
    ['PickRetailerApp', '选择商户', 'phone=13805713507'],
    ['HalfLoginApp', '未注册提示', 'phone=13805713507'],
    ['ChangePasswordApp', '修改密码'],
    ['GuideChangePhoneApp', '导购换手机号'],
    ['HelpCenterApp', '帮助中心'],
    ['HelpCenterArticleApp', '帮助文章', 'id=1'],
    ['NoviceTaskApp', '新手任务'],
    ['GoodCaseCenterApp', '运营案例'],
  ],
  工具: [
    ['DemoApp', '组件展示'],
    ['SharedScreens', '共用页面'],
    ['PlayerApp', '视频播放', `video_url=${encodeURIComponent(fileAddress('video-1'))}`],
    ['ImageShowApp', '图片浏览', `index=1&images=${encodeURIComponent(JSON.stringify(pictures))}`],
  ],
};

/** The mini apps for distributors. The other ones need the sign-in of a retailer. */
export const distributorAreas: typeof areas = {
  订货与资金: [
    ['OrderPlatformApp', '采货台'],
    ['DistributionManagementApp', '铺货管理'],
    ['DistributionManagementApp', '铺货审核', 'initialScene=review'],
  ],
  账号: [['PickRetailerApp', '选择经销商', 'phone=13605710700&realm_type=partner']],
  工具: areas.工具!,
};

/** Names of the pages that the host app draws itself, by the key in their launch links. */
export const hostOwnApps: Record<string, string> = {
  MarginApp: '保证金',
  DistributionApp: '铺货',
  PartnerServiceFeeAccounts: '服务商服务费',
};

/**
 * Looks among the host's own pages first, then takes the first entry of `areas` with exactly this
 * key: `MarginApp` gives 保证金, and `Finance` gives 银行授信 without matching `FinanceLqv`. The
 * distributors' table isn't searched, so `OrderPlatformApp` is 订货平台 for them too, not 采货台. An
 * unknown key gives undefined, which callers have to handle.
 */
export function nameOf(key: string): string | undefined {
  const apps = Object.values(areas).flat();
  return hostOwnApps[key] ?? apps.find(([appKey]) => appKey === key)?.[1];
}
