import { formatMoney, formatPlainMoney } from '#shell/common/money.ts';
import { questionWithDetails } from '#shell/common/question_with_details.ts';
import { type EosOrder, OrderStates, PaymentTypes, receiverText } from './order_records';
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

/** Explains the two parts of a loan with a deferral. */
function deferral({ real_amount, defer_amount }: EosOrder) {
  const paid =
    real_amount === undefined || defer_amount === undefined
      ? undefined
      : real_amount - defer_amount;
  const [loan, rest, deferred] = [real_amount, paid, defer_amount].map((amount) =>
    formatPlainMoney(amount),
  );
  return { loan: `本订单中，您将会向银行借款${loan}元，其中${rest}元`, deferred };
}

/** The question before a loan of which a part pays back earlier ones. */
export function payQuestion(order: EosOrder): Question | undefined {
  if (!order.is_defer_order) return undefined;
  const { loan, deferred } = deferral(order);
  const { tp_partner_code, tp_partner_name } = order;
  return {
    message: `${loan}会支付给经销商，${deferred}元将暂存[${tp_partner_code}]${tp_partner_name}，后在一个工作日内用以抵扣账单，支付完成后，您也会收到相关的账单变动短信通知`,
  };
}

interface Question {
  message: string;
  okText?: string;
}

export interface Operation {
  label: string;
  side: 'shop' | 'distributor';
  applies: (order: EosOrder) => boolean;
  isDisabled?: (order: EosOrder) => boolean;
  /** The question before the operation runs. */
  question?: (order: EosOrder) => Question | undefined;
  busyText?: string;
  /** Whether its button is in the sheet behind the "more" button. */
  isSecondary?: boolean;
  /** The request that is sent, or what the screen does instead. */
  does: OrderOperation | 'pay' | 'repay' | 'share' | 'changeAmount';
}

const inState =
  (...wanted: string[]) =>
  ({ order_state }: EosOrder) =>
    wanted.includes(order_state);
/** A question with the order's other side, amount and receiver in a second line. */
const asks =
  (side: Operation['side'], question: string) =>
  ({ partner_name, retailer_name, real_amount, consignee }: EosOrder) => ({
    message: questionWithDetails(
      question,
      side === 'shop' ? partner_name : retailer_name,
      formatMoney(real_amount),
      consignee && receiverText(consignee),
    ),
  });

/** In the order of their buttons. */
const operations: Operation[] = [
  { label: '再来一单', side: 'shop', applies: () => true, busyText: '执行中...', does: 'again' },
  {
    label: '取消订单',
    side: 'shop',
    applies: inState(TO_BE_APPROVED, TO_BE_DELIVERED),
    question: asks('shop', '您确认取消该订单吗?'),
    does: 'close',
  },
  {
    label: '关闭订单',
    side: 'distributor',
    applies: inState(TO_BE_APPROVED, TO_BE_DELIVERED),
    question: asks('distributor', '您确认取消该订单吗?'),
    does: 'close',
  },
  {
    label: '分享发货单',
    side: 'distributor',
    applies: (order) => !inState(CANCELED, FINISHED)(order),
    isSecondary: true,
    does: 'share',
  },
  {
    label: '调整订单',
    side: 'distributor',
    applies: (order) =>
      inState(TO_BE_DELIVERED, TO_BE_RECEIVED)(order) &&
      !order.payments.some(({ state }) => state === 'paying'),
    does: 'changeAmount',
  },
  {
    label: '转为线下支付',
    side: 'distributor',
    applies: (order) =>
      inState(TO_BE_DELIVERED)(order) && order.payment_type === PaymentTypes.FINANCE_PAY,
    isSecondary: true,
    does: 'convert_to_offline',
  },
  {
    label: '立即付款',
    side: 'shop',
    applies: isPayable,
    does: 'pay',
  },
  {
    label: '确认收货',
    side: 'shop',
    applies: inState(TO_BE_RECEIVED),
    question: asks('shop', '您是否已收到该订单商品?'),
    does: 'receive',
  },
  {
    label: '审核发货',
    side: 'distributor',
    applies: inState(TO_BE_DELIVERED),
    isDisabled: ({ check_result: check }) =>
      !!check && !(check.deposit_enough && check.service_fee_enough),
    question(order) {
      if (!order.defer_amount) return asks('distributor', '是否确认审核发货?')(order);
      const { loan, deferred } = deferral(order);
      const question = `${loan}(需扣除各项费用)会支付到贵单位，${deferred}元会用于银行续借展期，为此，门店账单金额将会减少${deferred}元`;
      return {
        message: questionWithDetails(
          question,
          order.retailer_name,
          order.consignee && receiverText(order.consignee),
        ),
        okText: '确认审核',
      };
    },
    busyText: '审核中',
    does: 'deliver',
  },
  {
    label: '确认收款',
    side: 'distributor',
    applies: (order) =>
      inState(TO_BE_PAID)(order) && order.payment_type === PaymentTypes.OFFLINE_PAY,
    question: asks('distributor', '是否确认收款？'),
    does: 'confirm_paid',
  },
  {
    label: '删除订单',
    side: 'shop',
    applies: inState(CANCELED),
    question: asks('shop', '确认删除此订单？'),
    busyText: '正在删除...',
    does: 'delete',
  },
  { label: '提交审核', side: 'distributor', applies: inState(TO_BE_APPROVED), does: 'approve' },
  { label: '去还款', side: 'shop', applies: inState(RECYCLING), does: 'repay' },
];

export const operationsOf = (order: EosOrder, isDistributor: boolean): Operation[] =>
  operations.filter(
    ({ side, applies }) => side === (isDistributor ? 'distributor' : 'shop') && applies(order),
  );
