import { actionGroup, fields, named, whole } from '#store/actions.ts';
import type { OrderQuery, OrderSide } from './api';

interface Operation extends OrderSide {
  id: number | string;
  /** "confirm_receipt", "approve"... */
  operate: string;
  payload?: object;
  /** Called after a success. */
  callbackFn?: () => void;
  /** Called with the answer that refuses an approval. */
  failFn?: (answer: any) => void;
  [field: string]: any;
}

export const DistributionsAction = actionGroup({
  loadDistributions: whole<OrderQuery>(),
  loadDistributionsDone: fields('records', 'total', 'contractStatus'),
  loadDistributionsFail: fields('error'),
  refreshDistributions: whole<OrderQuery>(),
  refreshDistributionsDone: fields('records', 'total', 'contractStatus'),
  loadMoreDistributions: whole<OrderQuery>(),
  loadMoreDistributionsDone: fields('records', 'total', 'contractStatus'),
  loadDistribution: fields('partner', 'id', 'scene', 'orgCode'),
  loadDistributionDone: fields('result'),
  loadDistributionFail: fields('error'),
  refreshDistribution: fields('partner', 'id', 'scene', 'orgCode'),
  refreshDistributionDone: fields('result'),
  createDistribution: fields('partner', 'purchaseOrder'),
  createDistributionDone: fields('result'),
  createDistributionFail: fields('error'),
  updateDistribution: fields('partner', 'purchaseOrder'),
  updateDistributionDone: fields('result'),
  updateDistributionFail: fields('error'),
  operateDistribution: whole<Operation>(),
  operateDistributionDone: fields('result'),
  operateDistributionFail: fields('error'),
});

export const ProductsAction = actionGroup({
  loadProducts: whole(),
  loadProductsDone: whole(),
  loadProductsFail: whole(),
  searchProducts: whole(),
  searchProductsDone: whole(),
  refreshProducts: whole(),
  refreshProductsDone: whole(),
  loadMoreProducts: whole(),
  loadMoreProductsDone: whole(),
});

export const RetailersAction = actionGroup({
  loadRetailers: fields('partner', 'keywords'),
  loadRetailersDone: fields('records', 'total'),
  loadRetailersFail: fields('error'),
  refreshRetailers: fields('partner', 'keywords'),
  refreshRetailersDone: fields('records', 'total'),
  loadMoreRetailers: fields('partner', 'keywords', 'page'),
  loadMoreRetailersDone: fields('records', 'total'),
});

export const PartnerAction = actionGroup({
  loadPartner: fields('partner', 'callback'),
  loadPartnerDone: fields('result'),
  loadPartnerFail: fields('error'),
});

export const RefundProductsAction = actionGroup({
  loadRefundProducts: whole(),
  loadRefundProductsDone: whole(),
  loadRefundProductsFail: fields('error'),
  refreshRefundProducts: whole(),
  refreshRefundProductsDone: whole(),
  checkProducts: whole(),
  checkProductGroup: whole(),
  changeProduct: whole(),
});

export const RefundOrdersAction = actionGroup({
  loadRefundOrders: whole(),
  loadRefundOrdersDone: whole(),
  loadRefundOrdersFail: whole(),
  refreshRefundOrders: whole(),
  refreshRefundOrdersDone: whole(),
  loadMoreRefundOrders: whole(),
  loadMoreRefundOrdersDone: whole(),
  loadRefundOrder: whole(),
  loadRefundOrderDone: whole(),
  loadRefundOrderFail: whole(),
  refreshRefundOrder: whole(),
  refreshRefundOrderDone: whole(),
  createRefundOrder: whole(),
  createRefundOrderDone: whole(),
  createRefundOrderFail: whole(),
  updateRefundOrder: whole(),
  updateRefundOrderDone: whole(),
  updateRefundOrderFail: whole(),
  operateRefundOrder: whole(),
  operateRefundOrderDone: whole(),
  operateRefundOrderFail: whole(),
});

export const RefundDetailsAction = actionGroup({
  loadRefundDetails: whole(),
  loadRefundDetailsDone: fields('result'),
  loadRefundDetailsFail: fields('error'),
  refreshRefundDetails: whole(),
  refreshRefundDetailsDone: fields('result'),
});

export const PaymentsAction = actionGroup({
  loadPayments: fields('retailer', 'id', 'callbackFn'),
  loadPaymentsDone: fields('records'),
  loadPaymentsFail: fields('error'),
  refreshPayments: fields('retailer', 'id', 'callbackFn'),
  refreshPaymentsDone: fields('records'),
  loadPaymentState: fields('id', 'payment_id', 'retailer', 'callbackFn'),
  loadPaymentStateDone: fields('payment'),
  loadPaymentStateFail: fields('error'),
  loadSign: named('LOADSIGN', fields('params')),
  loadSignDone: named('LOADSIGN_DONE', fields('result')),
  loadSignFail: named('LOADSIGN_FAIL', fields('error')),
  loan: whole(),
  loanDone: whole(),
  loanFail: whole(),
  apply: whole(),
  applyDone: whole(),
  applyFail: whole(),
});

/** The legal persons who pay an order. */
export const OwnersAction = actionGroup({
  loadOwners: fields('partner_code', 'id', 'org_code', 'callbackFn'),
  loadOwnersDone: fields('result'),
  loadOwnersFail: fields('error'),
  refreshOwners: fields('partner_code', 'id', 'org_code', 'callbackFn'),
  refreshOwnersDone: fields('result'),
  checkOwner: fields('item'),
  setDefault: () => ({}),
  createPayment: fields('partner_code', 'id', 'params', 'org_code'),
  createPaymentDone: fields('result'),
  creatPaymentFail: named('CREATE_PAYMENT_FAIL', fields('error')),
});

export const LicenseListAction = actionGroup({
  loadLicenseList: fields('org_code'),
  loadLicenseListDone: fields('records', 'total'),
  loadLicenseListFail: fields('error'),
  refreshLicenseList: fields('org_code'),
  refreshLicenseListDone: fields('records', 'total'),
  loadMoreLicenseList: fields('org_code', 'page'),
  loadMoreLicenseListDone: fields('records', 'total'),
});

export const SummaryAction = actionGroup({
  loadSummary: whole(),
  loadSummaryDone: fields('result'),
  loadSummaryFail: fields('error'),
  refreshSummary: whole(),
  refreshSummaryDone: fields('result'),
});

export const RepayPlansAction = actionGroup({
  loadRepayPlans: named('LOAD_REPAYPLANS', whole()),
  loadRepayPlansDone: named('LOAD_REPAYPLANS_DONE', fields('records')),
  loadRepayPlansFail: named('LOAD_REPAYPLANS_FAIL', fields('error')),
  refreshRepayPlans: named('REFRESH_REPAYPLANS', whole()),
  refreshRepayPlansDone: named('REFRESH_REPAYPLANS_DONE', fields('records')),
});

export const PurchaseOrderActions = {
  DistributionsAction,
  ProductsAction,
  RetailersAction,
  PartnerAction,
  RefundProductsAction,
  RefundOrdersAction,
  RefundDetailsAction,
  PaymentsAction,
  OwnersAction,
  LicenseListAction,
  SummaryAction,
  RepayPlansAction,
};
