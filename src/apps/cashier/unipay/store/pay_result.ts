import { select } from 'redux-saga/effects';
import { announceResult } from '#apps/cashier/shared/announce_result.ts';
import { fenToYuanText } from '#shell/common/money.ts';
import { listener, type SagaSteps } from '#store/listener.ts';
import { CashierAction, type CashierState } from './cashier';

const walletNames: Record<string, string> = { WX: '微信', ALI: '支付宝' };

/** Says `spoken` while the payment's page is open, and otherwise announces the `outcome` with the amount. */
function* announce(id: string, outcome: string, spoken = outcome): SagaSteps {
  const { payments }: CashierState = yield select(({ cashier }) => cashier);
  const { totalFee } = payments.find((one) => one.id === id)!;
  announceResult({ id, amount: totalFee }, outcome, spoken);
}

/** Announces the end of payments, and failed cancels. */
export const watchPayResult = [
  listener(CashierAction.payDone, ({ id, result: { pay_type, total_fee } }) =>
    announce(id, '收款成功', `${walletNames[pay_type] ?? ''}收款, ${fenToYuanText(total_fee)}元`),
  ),
  listener(CashierAction.payFail, ({ id }) => announce(id, '收款失败')),
  listener(CashierAction.cancelDone, ({ id }) => announce(id, '交易已取消')),
  listener(CashierAction.cancelFail, ({ id }) => announce(id, '取消交易失败')),
];
