import { formatMoney } from '#shell/common/money.ts';
import { Notification } from '#shell/services/notification.ts';

/** Asks whether to collect again while an earlier payment is open, as the buyer might pay twice. Takes fen. */
export const wantsSecondPayment = (openAmount: Parameters<typeof formatMoney>[0]) =>
  Notification.confirm({
    message: `之前的${formatMoney(openAmount)}还在收款中`,
    okText: '再收一笔',
    cancelText: '查看',
  });
