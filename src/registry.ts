/*
 * Ties each key under which a mini app is registered to a function that imports its root module.
 * The start-up code walks through the entries and wraps each function with `lazyRoot`, so reading
 * this table runs no mini app's code. The keys are the contract with the host, while the paths
 * matter only inside the program.
 */
import type { ComponentType } from 'react';

/**
 * `lazy` takes the component from `default`, so each root has to export its component that way.
 * `any` lets roots with different props stand in one table.
 */
export type RootModule = { default: ComponentType<any> };

/**
 * Every mini app under the key by which the host opens it. A root loads when it is first opened.
 * Host apps rely on the spelling of the keys.
 */
export const MiniAppRegistry: Record<string, () => Promise<RootModule>> = {
  // The paths are written out as plain strings because the bundler has to find them without
  // running the code; a path put together from variables would not be bundled.
  DemoApp: () => import('./apps/tools/demo/root'),
  PickRetailerApp: () => import('./apps/accounts/pick_retailer/root'),
  HalfLoginApp: () => import('./apps/accounts/half_login/root'),
  ChangePasswordApp: () => import('./apps/accounts/change_password/root'),
  GuideChangePhoneApp: () => import('./apps/accounts/guide_change_phone/root'),
  NormalStaffApp: () => import('./apps/roles/normal_staff/root'),
  SuperAdminApp: () => import('./apps/roles/super_admin/root'),
  // A key need not resemble its folder. Moving the folder means changing the path here, and the
  // key stays as it is.
  DezovOdarI2: () => import('./apps/roles/boss_v2/root'),
  SuperBossV3: () => import('./apps/roles/boss_v3/root'),
  SuperShopKeeperApp: () => import('./apps/roles/shop_keeper/root'),
  // Opens the same root as `SuperShopKeeperApp`. The module is loaded once, but each of the two
  // keys gets its own `lazyRoot` component.
  ZidezUvazApp: () => import('./apps/roles/shop_keeper/root'),
  VovavIdorereApp: () => import('./apps/roles/district_manager/root'),
  ZurUzeraZovarApp: () => import('./apps/roles/guide/root'),
  ProductRelationApp: () => import('./apps/store_daily/product_relation/root'),
  MemberContributeApp: () => import('./apps/members/member_contribute/root'),
  ShoppingAppraiseApp: () => import('./apps/store_daily/shopping_appraise/root'),
  NormalizationCheckerApp: () => import('./apps/store_daily/normalization_checker/root'),
  ShopMemorandumApp: () => import('./apps/store_daily/shop_memorandum/root'),
  UniPayApp: () => import('./apps/cashier/unipay/root'),
  UnipayTradeApp: () => import('./apps/cashier/unipay_trade/root'),
  ReceivablesCloudSpeakersApp: () => import('./apps/cashier/receivables_cloud_speakers/root'),
  ProductSharingTaskApp: () => import('./apps/sharing/product_sharing_task/root'),
  ShareTaskApp: () => import('./apps/sharing/share_task/root'),
  ShareTaskDetail: () => import('./apps/sharing/share_task_detail/root'),
  PlusMemberApp: () => import('./apps/members/plus_unsubscribe/root'),
  // The capital L belongs to the key. Keys are compared letter by letter, so `PlusMemberOpenApp`
  // would not be found.
  PLusMemberOpenApp: () => import('./apps/members/plus_open/root'),
  MemberChangeApp: () => import('./apps/members/member_change/root'),
  HptRetailerPreparationsApp: () => import('./apps/onboarding/preparations/root'),
  RetailerOwnerPreparations: () => import('./apps/onboarding/owner_workbench/root'),
  RetailerMaterial: () => import('./apps/onboarding/materials/root'),
  ContractManage: () => import('./apps/onboarding/contracts/root'),
  NoteRechargeApp: () => import('./apps/onboarding/sms_recharge/root'),
  ProductionBundle: () => import('./apps/onboarding/production_bundle/root'),
  CompanyBillApp: () => import('./apps/finance/company_bills/root'),
  OwnerBillApp: () => import('./apps/finance/owner_bills/root'),
  FinanceDataApp: () => import('./apps/finance/finance_data/root'),
  RetailerServiceFeeAccounts: () => import('./apps/finance/service_fee_accounts/root'),
  DistributionManagementApp: () => import('./apps/ordering/distribution/root'),
  EosDepositApp: () => import('./apps/ordering/deposit/root'),
  OrderPlatformApp: () => import('./apps/ordering/platform/root'),
};
