import type { SvgIconName } from '#components/icon/SvgIcon.tsx';
import { StepStatus } from '#components/layout/Step.tsx';
import { Theme } from '#shell/common/theme.ts';
import { type EosOrder, type OrderItem, OrderStates } from './order_records';

const {
  TO_BE_APPROVED,
  TO_BE_PAID,
  TO_BE_DELIVERED,
  TO_BE_RECEIVED,
  FINISHED,
  CANCELED,
  RECYCLING,
} = OrderStates;

const isLoanInReview = ({ order_state, payments }: EosOrder) =>
  order_state === TO_BE_PAID && payments[0]?.state === 'paying';
export const isPayable = (order: EosOrder) =>
  order.order_state === TO_BE_PAID && !isLoanInReview(order);

interface StateDisplay {
  /** The state on the order's card. */
  label: string;
  /** The state at the head of the order's detail. */
  title: string;
  /** Texts that differ for distributors. */
  forDistributor?: { label?: string; title?: string };
  icon?: SvgIconName;
  color?: string;
}

const states: Record<string, StateDisplay> = {
  // Distributors see such an order only after the platform has rejected it.
  [TO_BE_APPROVED]: {
    label: '审核中',
    title: '审核中',
    forDistributor: { label: '审核未通过', title: '审核未通过' },
  },
  // The distributor reviews the order before it is paid and delivered.
  [TO_BE_DELIVERED]: { label: '待审核', title: '待审核' },
  [TO_BE_PAID]: { label: '待付款', title: '等待付款', color: Theme.PRIMARY_COLOR },
  [TO_BE_RECEIVED]: { label: '待签收', title: '等待签收付款' },
  [FINISHED]: { label: '已完成', title: '完成', icon: 'CheckCircle' },
  [CANCELED]: {
    label: '已取消',
    title: '已取消',
    icon: 'WarnCircle',
    forDistributor: { label: '已关闭' },
  },
  [RECYCLING]: {
    label: '还款中',
    title: '还款中',
    forDistributor: { title: '商户还款中' },
  },
};
const loanInReview: StateDisplay = { label: '放款审批中', title: '放款审批中' };

/** How the state of an order is shown. Undefined for an unknown state. */
export function shownStateOf(order: EosOrder, isDistributor: boolean) {
  const state = isLoanInReview(order) ? loanInReview : states[order.order_state];
  if (!state) return undefined;
  const { forDistributor, icon = 'Clock', color = Theme.BLACK, ...texts } = state;
  return { icon, color, ...texts, ...(isDistributor && forDistributor) };
}

const stepTitles = ['买家下单', '平台审核', '商家审核', '付款', '交易完成'];
/** Index of the active step. In all other states, even for a cancelled order, all steps are finished. */
const activeSteps: Record<string, number> = {
  [TO_BE_APPROVED]: 1,
  [TO_BE_DELIVERED]: 2,
  [TO_BE_PAID]: 3,
  [TO_BE_RECEIVED]: 3,
};

export function stepsOfOrder({ order_state }: EosOrder) {
  const activeIndex = activeSteps[order_state] ?? stepTitles.length;
  const statusOf = (index: number) => {
    if (index === activeIndex) return StepStatus.ACTIVE;
    return index < activeIndex ? StepStatus.FINISH : StepStatus.WAIT;
  };
  return stepTitles.map((title, index) => ({ title, status: statusOf(index) }));
}

/** Writes a quantity in packs and pieces: "2箱1罐". */
export function countText({ quantity, product_snapshot }: OrderItem): string {
  const { package_size: size, package_unit, unit } = product_snapshot;
  const piecesText = (count: number) => `${count}${unit || '个'}`;
  if (quantity === undefined) return '-';
  if (!size || quantity < size) return piecesText(quantity);
  const packsText = `${Math.floor(quantity / size)}${package_unit || '箱'}`;
  const pieces = quantity % size;
  return pieces ? packsText + piecesText(pieces) : packsText;
}
