/*
 * Maps the state of a payment to a full-page view. The two pending states show a loading view with
 * a cancel button, a lost answer leads to the trade history, and a state without its own case ends
 * in the failure view, which offers another scan. The component keeps no state of its own, so each
 * change of `payment` redraws it.
 */
import { useDispatch } from 'react-redux';
import { ResultPages } from '#components/loading/ResultPages.tsx';
import { Theme } from '#shell/common/theme.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { PayAction } from '../store/actions';
import type { Payment } from '../store/pay';
import { CancelButton } from './CancelButton';
import { tradeHistoryScene } from './TradeHistoryScreen';

/** A payment for which the cashier has scanned the buyer's payment code. */
export function ScanPayView({ payment }: { payment: Payment }) {
  const { scene: payScene, state, order, timer, error } = payment;
  const dispatch = useDispatch();
  const router = useRouter();
  const cancelButton = () => <CancelButton payment={payment} />;
  // The countdown is for `uniPay` alone. An empty countdown or error is filtered out below, so the
  // message never starts or ends with an empty line.
  const countdown = payScene === 'uniPay' ? `倒计时${timer}秒` : '';
  const message = [countdown, error].filter(Boolean).join('\n');
  // Leaves this page before asking for the scan, so that `back` can't close what the scan opens.
  // The same order is used again.
  const scanAgain = () => {
    router.back();
    dispatch(PayAction.scanAuthCode(order));
  };
  switch (state) {
    case 'CREATING':
      return (
        <ResultPages.Loading
          title="支付中, 请稍后"
          message={message}
          renderOkButton={cancelButton}
        />
      );
    case 'WAIT_BUYER_PAY':
      return (
        <ResultPages.Loading
          title="等待用户确认支付"
          message={message}
          renderOkButton={cancelButton}
        />
      );
    case 'UNKNOWN':
      return (
        <ResultPages.Error
          icon="help-circle"
          iconColor={Theme.WARNING_COLOR}
          title="没有收到收款结果"
          message="顾客可能已付款，请在历史订单中核对"
          retryText="历史订单"
          onRetry={() => router.open(tradeHistoryScene)}
          onBack={router.back}
        />
      );
    default:
      return (
        <ResultPages.Error
          title="收款失败"
          message={error}
          retryText="重新扫码"
          onRetry={scanAgain}
          onBack={router.back}
        />
      );
  }
}
