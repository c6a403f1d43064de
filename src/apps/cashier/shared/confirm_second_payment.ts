import { formatMoney } from '#shell/common/money.ts';
import { Notification } from '#shell/services/notification.ts';

/**
 * Asks whether to collect another payment while an earlier one of `openAmount` fen is open, because the buyer might pay
 * both. Resolves with false if the cashier wants to see the earlier payment instead.
 */
export const confirmSecondPayment = (openAmount: number) =>
  Notification.confirm({
    message: `之前的${formatMoney(openAmount)}还在收款中`,
    okText: '再收一笔',
    cancelText: '查看',
  });
