import type { GlyphName } from '#components/icon/Glyph.tsx';
import { Theme } from '#shell/common/theme.ts';

const states = {
  AUDITING: 'auditing',
  REJECTED: 'rejected',
  APPROVED: 'approved',
  PAID: 'paid',
  DELIVERING: 'delivering',
  RENEWING: 'renewing',
  WILLRECYCLE: 'will_recycle',
  WAITRECYCLE: 'wait_recycle',
  RECYCLING: 'recycling',
  FINISHED: 'finished',
  CLOSED: 'closed',
} as const;

const stateLooks: Record<string, { label: string; color: string }> = {
  [states.AUDITING]: { label: '待审核', color: Theme.WARNING_COLOR },
  [states.REJECTED]: { label: '审核不通过', color: Theme.DANGER_COLOR },
  [states.APPROVED]: { label: '待付款', color: Theme.WARNING_COLOR },
  [states.PAID]: { label: '待发货', color: Theme.CORVAN_PRIMARY_COLOR },
  [states.DELIVERING]: { label: '待确认', color: Theme.WARNING_COLOR },
  [states.RENEWING]: { label: '待续费', color: Theme.WARNING_COLOR },
  [states.WILLRECYCLE]: { label: '待回款', color: Theme.CORVAN_PRIMARY_COLOR },
  [states.WAITRECYCLE]: { label: '回款中', color: Theme.CORVAN_PRIMARY_COLOR },
  [states.RECYCLING]: { label: '回款中', color: Theme.CORVAN_PRIMARY_COLOR },
  [states.FINISHED]: { label: '已完成', color: Theme.SUCCESS_COLOR },
  [states.CLOSED]: { label: '已关闭', color: Theme.CAPTION_TEXT_COLOR },
};

/** The choices of a state filter. The first one shows orders in every state. */
const stateChoices = (...codes: string[]): { value?: string; label: string }[] => [
  { label: '全部状态' },
  ...codes.map((value) => ({ value, label: stateLooks[value]!.label })),
];

export const kinds = {
  DISPLAY: 'display',
  GIFT: 'gift',
  REGULAR: 'regular',
  PULSE: 'pulse',
  CASH: 'cash',
  EOS: 'eos',
  EOS_LOAN: 'eos_loan',
  QUOTA_ACTIVATION: 'quota_activation',
  PARTNER_PURCHASE: 'partner_purchase',
  PARTNER_ONE_TIMES: 'partner_one_times',
} as const;

/** The kinds of returns. */
export const refunds = {
  REFUND_BATCH: 'batch',
  REFUND_FLUSH_ALL: 'flush_all',
  REFUND_FLUSH_PRODUCTS: 'flush_products',
} as const;

/**
 * The groups of goods in a return. Despite its name, `need_pay` marks goods that the distributor has paid in advance.
 */
export const refundGroups = {
  REFUND_NEED_PAY_PRODUCT: 'need_pay',
  REFUND_NOT_NEED_PAY_PRODUCT: 'not_need_pay',
} as const;

const eventIcons: Record<string, GlyphName> = {
  [states.AUDITING]: 'clock-outline',
  [states.REJECTED]: 'close-circle',
  [states.APPROVED]: 'check-circle',
  [states.DELIVERING]: 'tray-arrow-down',
  [states.RECYCLING]: 'swap-horizontal',
  [states.FINISHED]: 'check-circle-outline',
  [states.CLOSED]: 'minus-circle',
};

/** The back-end's codes for purchase orders, with their labels, colours and icons. */
export const PurchaseOrderConstants = {
  ...states,
  PURCHASE_ORDER_STATES: stateLooks,
  // The state filters of the distributor, of its reviewers and of the retailer.
  PURCHASE_ORDER_ONGOING_STATES: stateChoices(
    states.AUDITING,
    states.REJECTED,
    states.APPROVED,
    states.PAID,
    states.DELIVERING,
    states.RENEWING,
  ),
  PURCHASE_ORDER_PROCESSED_STATES: stateChoices(states.APPROVED, states.REJECTED),
  PURCHASE_ORDER_RETAILER_ONGOING_STATES: stateChoices(
    states.APPROVED,
    states.PAID,
    states.DELIVERING,
    states.RENEWING,
  ),

  ...kinds,
  /** The labels of the kinds of orders. */
  SPREAD_TYPE: {
    [kinds.DISPLAY]: '陈列铺货',
    display_supplement: '陈列补货',
    [kinds.GIFT]: '赠品铺货',
    [kinds.REGULAR]: '常规铺货',
    [kinds.PULSE]: '活动铺货',
    [kinds.CASH]: '现金补货',
    [kinds.EOS]: '采货台订单',
    [kinds.EOS_LOAN]: '采货台贷款订单',
    [kinds.QUOTA_ACTIVATION]: '额度激活',
    [kinds.PARTNER_PURCHASE]: '贴息采购',
    [kinds.PARTNER_ONE_TIMES]: '贴息采购',
    mortgage: '到期还款铺货',
  } as Record<string, string>,
  /**
   * The kinds of orders that a user can start. `belong` is the side that may start them: "marketing" for distributors.
   * `action` is the key of the scene that edits such an order.
   */
  DISTRIBUTION_TYPES: [
    { value: kinds.DISPLAY, label: '陈列铺货', tip: '新品上架陈列，到期后回款' },
    { value: kinds.REGULAR, label: '常规铺货', tip: '日常补货，按销售回款' },
    { value: kinds.PULSE, label: '活动铺货', tip: '为促销活动备货，活动达标返还服务费' },
    { value: kinds.GIFT, label: '赠品铺货', tip: '随货赠送，商户无需付款' },
    { value: kinds.CASH, label: '现金补货', tip: '线下收款，系统不回款' },
  ].map((kind) => ({ ...kind, belong: 'marketing', action: `distribution_${kind.value}` })),
  /** The type of an order line with a free gift. */
  PRODUCT_FREE: 'free',

  ...refunds,
  ...refundGroups,
  REFUND_TYPES: [
    { value: refunds.REFUND_BATCH, label: '批量退货', tip: '一次退回多张铺货单的商品' },
    { value: refunds.REFUND_FLUSH_ALL, label: '整单清场', tip: '退回全部未售出的商品' },
    { value: refunds.REFUND_FLUSH_PRODUCTS, label: '部分清场', tip: '选择要退回的商品' },
  ].map((type) => ({ ...type, action: `refund_${type.value}` })),
  /** When the retailer pays for the goods: after their sale, or after a fixed period. */
  SHOP_REFUND_TYPES: [
    { value: 'by_sale', label: '卖出后回款' },
    { value: 'by_period', label: '到期后回款' },
  ],

  VISIBLE_EVENT_ICONS: eventIcons,
  // The `funder_code` of the two banks that lend money for orders.
  DWM_BANK_CODE: 'dwm',
  XIB_BANK_CODE: 'xib',
};
