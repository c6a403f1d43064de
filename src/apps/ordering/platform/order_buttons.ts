/*
 * Decides which buttons an order offers to the shop or to the distributor, and what is asked
 * before an action. `buttonsOf` filters one fixed table by side and by each button's own test, so
 * the order in the table is the order of the result. Nothing is run here: the caller asks the
 * question and carries out the action. `payQuestion` stands outside the table, as the pay button
 * has no `question` of its own, and has to be called separately before a payment.
 */
import { formatMoney, formatPlainMoney } from '#shell/common/money.ts';
import { questionWithDetails } from '#shell/common/question_with_details.ts';
import { consigneeText, type EosOrder, OrderStates, PaymentTypes } from './order_records';
import { isPayable } from './order_rules';
import type { OrderOperation } from './store/order_operations';

const {
  TO_BE_APPROVED,
  TO_BE_PAID,
  TO_BE_DELIVERED,
  TO_BE_RECEIVED,
  FINISHED,
  CANCELED,
  RECYCLING,
} = OrderStates;

type Side = 'shop' | 'distributor';

interface Question {
  message: string;
  okText?: string;
}

/** A button of an order. */
export interface OrderButton {
  label: string;
  /** Who sees the button. */
  side: Side;
  isShown: (order: EosOrder) => boolean;
  /**
   * Not looked at by `buttonsOf`, which returns disabled buttons too. The caller has to evaluate
   * it.
   */
  isDisabled?: (order: EosOrder) => boolean;
  /** Asks before the action runs. */
  question?: (order: EosOrder) => Question | undefined;
  busyText?: string;
  /** Puts the button into the sheet behind the "more" button. */
  isSecondary?: boolean;
  /** The request that the button sends, or something that the screen does itself. */
  action: OrderOperation | 'pay' | 'repay' | 'share' | 'changeAmount';
}

/**
 * Builds a test that accepts an order in one of the given states. As a `const` it has to stand
 * above the table, which calls it while the module loads. `orderQuestion` is called then too, but
 * can stand below because function declarations are hoisted.
 */
const inState =
  (...states: string[]) =>
  ({ order_state }: EosOrder) =>
    states.includes(order_state);

/** All buttons, from left to right. */
const buttons: OrderButton[] = [
  { label: '再来一单', side: 'shop', isShown: () => true, busyText: '执行中...', action: 'again' },
  {
    label: '取消订单',
    side: 'shop',
    isShown: inState(TO_BE_APPROVED, TO_BE_DELIVERED),
    question: orderQuestion('shop', '您确认取消该订单吗?'),
    action: 'close',
  },
  {
    label: '关闭订单',
    side: 'distributor',
    isShown: inState(TO_BE_APPROVED, TO_BE_DELIVERED),
    question: orderQuestion('distributor', '您确认取消该订单吗?'),
    action: 'close',
  },
  {
    label: '分享发货单',
    side: 'distributor',
    // Excludes two states instead of listing the others, so a newly added state would show this
    // button as well.
    isShown: (order) => !inState(CANCELED, FINISHED)(order),
    isSecondary: true,
    action: 'share',
  },
  {
    label: '调整订单',
    side: 'distributor',
    // A single payment that is still "paying" hides the button, even if the order has other
    // payments.
    isShown: (order) =>
      inState(TO_BE_DELIVERED, TO_BE_RECEIVED)(order) &&
      !order.payments.some(({ state }) => state === 'paying'),
    action: 'changeAmount',
  },
  {
    label: '转为线下支付',
    side: 'distributor',
    isShown: (order) =>
      inState(TO_BE_DELIVERED)(order) && order.payment_type === PaymentTypes.FINANCE_PAY,
    isSecondary: true,
    action: 'convert_to_offline',
  },
  {
    label: '立即付款',
    side: 'shop',
    isShown: isPayable,
    action: 'pay',
  },
  {
    label: '确认收货',
    side: 'shop',
    isShown: inState(TO_BE_RECEIVED),
    question: orderQuestion('shop', '您是否已收到该订单商品?'),
    action: 'receive',
  },
  {
    label: '审核发货',
    side: 'distributor',
    isShown: inState(TO_BE_DELIVERED),
    // Without a check result the button stays enabled. With one, both parts must suffice:
    // `deposit_enough` true and `service_fee_enough` false disables it.
    isDisabled: ({ check_result: check }) =>
      !!check && !(check.deposit_enough && check.service_fee_enough),
    question: deliverQuestion,
    busyText: '审核中',
    action: 'deliver',
  },
  {
    label: '确认收款',
    side: 'distributor',
    isShown: (order) =>
      inState(TO_BE_PAID)(order) && order.payment_type === PaymentTypes.OFFLINE_PAY,
    question: orderQuestion('distributor', '是否确认收款？'),
    action: 'confirm_paid',
  },
  {
    label: '删除订单',
    side: 'shop',
    isShown: inState(CANCELED),
    question: orderQuestion('shop', '确认删除此订单？'),
    busyText: '正在删除...',
    action: 'delete',
  },
  { label: '提交审核', side: 'distributor', isShown: inState(TO_BE_APPROVED), action: 'approve' },
  { label: '去还款', side: 'shop', isShown: inState(RECYCLING), action: 'repay' },
];

/**
 * Each caller gets the buttons of one side only. The filter builds a new array, but its entries
 * are the shared objects of the table and must not be changed.
 */
export const buttonsOf = (order: EosOrder, isDistributor: boolean): OrderButton[] =>
  buttons.filter(
    ({ side, isShown }) => side === (isDistributor ? 'distributor' : 'shop') && isShown(order),
  );

/** Adds a line about the order to a question: the other party's name, the amount and the delivery address. */
function orderQuestion(side: Side, question: string) {
  // The side and the wording are fixed when the table is built, and the order comes in later. The
  // shop is shown the distributor's name, the distributor the shop's.
  return ({ partner_name, retailer_name, real_amount, consignee }: EosOrder): Question => ({
    message: questionWithDetails(
      question,
      side === 'shop' ? partner_name : retailer_name,
      formatMoney(real_amount),
      consignee && consigneeText(consignee),
    ),
  });
}

function deliverQuestion(order: EosOrder): Question {
  // A missing amount and an amount of 0 both lead to the plain question. The second pair of
  // brackets applies the function that `orderQuestion` returns.
  if (!order.defer_amount) return orderQuestion('distributor', '是否确认审核发货?')(order);
  const { beginning, deferredAmount } = deferralTexts(order);
  return {
    message: questionWithDetails(
      `${beginning}(需扣除各项费用)会支付到贵单位，${deferredAmount}元会用于银行续借展期，为此，门店账单金额将会减少${deferredAmount}元`,
      order.retailer_name,
      order.consignee && consigneeText(order.consignee),
    ),
    okText: '确认审核',
  };
}

/** Asks before the payment of an order whose loan partly pays back earlier loans. Other orders need no question. */
export function payQuestion(order: EosOrder): Question | undefined {
  // Goes by the flag, while `deliverQuestion` goes by the amount. `defer_amount` can therefore
  // still be undefined below, which `deferralTexts` has to cope with.
  if (!order.is_defer_order) return undefined;
  const { beginning, deferredAmount } = deferralTexts(order);
  const { tp_partner_code, tp_partner_name } = order;
  return {
    message: `${beginning}会支付给经销商，${deferredAmount}元将暂存[${tp_partner_code}]${tp_partner_name}，后在一个工作日内用以抵扣账单，支付完成后，您也会收到相关的账单变动短信通知`,
  };
}

/** How a question about a loan that partly pays back earlier loans begins, and the amount of that part in yuan. */
function deferralTexts({ real_amount, defer_amount }: EosOrder) {
  // Subtracting with an undefined amount would give NaN, so the difference stays undefined unless
  // both are known. An amount of 0 counts as known.
  const hasAmounts = real_amount !== undefined && defer_amount !== undefined;
  // The part of the loan that is left for the distributor: a `real_amount` of 100000 with a
  // `defer_amount` of 30000 leaves 70000.
  const distributorAmount = hasAmounts ? real_amount - defer_amount : undefined;
  const loan = formatPlainMoney(real_amount);
  return {
    beginning: `本订单中，您将会向银行借款${loan}元，其中${formatPlainMoney(distributorAmount)}元`,
    deferredAmount: formatPlainMoney(defer_amount),
  };
}
