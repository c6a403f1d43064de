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

/** The bank hasn't decided on the loan yet. */
const isDeciding = ({ payments }: EosOrder) => payments[0]?.state === 'paying';
export const isPayable = (order: EosOrder) =>
  order.order_state === TO_BE_PAID && !isDeciding(order);

interface StateTexts {
  /** The texts on the order's card and at the head of its detail: for shops, and for distributors where theirs differ. */
  label: [string, string?];
  title: [string, string?];
  icon?: SvgIconName;
  color?: string;
}

const states: Record<string, StateTexts> = {
  [TO_BE_APPROVED]: { label: ['审核中', '审核未通过'], title: ['审核中', '审核未通过'] },
  [TO_BE_DELIVERED]: { label: ['待审核'], title: ['待审核'] },
  [TO_BE_PAID]: { label: ['待付款'], title: ['等待付款'], color: Theme.PRIMARY_COLOR },
  [TO_BE_RECEIVED]: { label: ['待签收'], title: ['等待签收付款'] },
  [FINISHED]: { label: ['已完成'], title: ['完成'], icon: 'CheckCircle' },
  [CANCELED]: { label: ['已取消', '已关闭'], title: ['已取消'], icon: 'WarnCircle' },
  [RECYCLING]: { label: ['还款中'], title: ['还款中', '商户还款中'] },
};
const deciding: StateTexts = { label: ['放款审批中'], title: ['放款审批中'] };

/** The texts and icon of an order's state; nothing for an unknown state. */
export function stateOf(order: EosOrder, isDistributor: boolean) {
  const isUnderWay = order.order_state === TO_BE_PAID && isDeciding(order);
  const texts = isUnderWay ? deciding : states[order.order_state];
  if (!texts) return undefined;
  const { label, title, icon = 'Clock', color = Theme.BLACK } = texts;
  const read = ([shop, distributor = shop]: [string, string?]) =>
    isDistributor ? distributor : shop;
  return { label: read(label), title: read(title), icon, color };
}

const stepTitles = ['买家下单', '平台审核', '商家审核', '付款', '交易完成'];
/** The active step of each state. In other states all steps are finished. */
const activeSteps: Record<string, number> = {
  [TO_BE_APPROVED]: 1,
  [TO_BE_DELIVERED]: 2,
  [TO_BE_PAID]: 3,
  [TO_BE_RECEIVED]: 3,
};

export function stepsOfOrder({ order_state }: EosOrder) {
  const { FINISH, ACTIVE, WAIT } = StepStatus;
  const active = activeSteps[order_state] ?? stepTitles.length;
  return stepTitles.map((title, index) => ({
    title,
    status: index < active ? FINISH : index === active ? ACTIVE : WAIT,
  }));
}

/** "2箱1罐" */
export function countText({ quantity, product_snapshot }: OrderItem): string {
  const { package_size: size, package_unit, unit } = product_snapshot;
  const pieces = unit || '个';
  if (quantity === undefined) return '-';
  if (!size || quantity < size) return `${quantity}${pieces}`;
  const rest = quantity % size;
  return `${Math.floor(quantity / size)}${package_unit || '箱'}${rest ? `${rest}${pieces}` : ''}`;
}
