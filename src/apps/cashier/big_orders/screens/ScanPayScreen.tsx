/*
 * Draws the page for a payment made with the buyer's own code, and follows it to its result.
 * `usePayment` starts the payment and finds its record in the `pay` slice. `ScanPayScreen` derives
 * the page frame from that record, and `ScanPayView` picks the body by its `state`. Both scenes at
 * the end share the screen and differ in `way`, which becomes the payment's scene and so decides
 * whether a countdown is shown.
 */
import { useDispatch } from 'react-redux';
import { PaymentPage } from '#apps/cashier/shared/PaymentPage.tsx';
import { ResultPages } from '#components/loading/ResultPages.tsx';
import { Theme } from '#shell/common/theme.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { fromBelow, scene } from '#shell/router/router.ts';
import { PayAction } from '../store/actions';
import type { PayProps } from '../store/collect';
import type { Payment } from '../store/pay';
import { CancelButton, PaidOrder, usePayment } from './payment_parts';
import { tradeHistoryScene } from './TradeHistoryScreen';

interface ScanPayProps extends PayProps {
  way: 'wechatPay' | 'uniPay';
  title: string;
}

/**
 * The states without a result yet. The page hides its back button in them, so leaving goes through
 * the cancel button or waits for another state.
 */
const waiting: Payment['state'][] = ['CREATING', 'WAIT_BUYER_PAY', 'CANCELING'];

/** The buyer's own code was scanned, and is charged as soon as the page opens. */
function ScanPayScreen({ way, title, ...props }: ScanPayProps) {
  const payment = usePayment(way, props);
  // Until the slice holds a record with this page's id there is nothing to draw, not even the page
  // frame.
  if (!payment) return null;
  const isPaid = payment.state === 'TRADE_SUCCESS';
  return (
    <PaymentPage
      id={payment.id}
      title={isPaid ? '支付成功' : title}
      hasBack={!waiting.includes(payment.state)}
    >
      <ScanPayView payment={payment} />
    </PaymentPage>
  );
}

function ScanPayView({ payment }: { payment: Payment }) {
  const { scene, state, order, timer, error } = payment;
  const dispatch = useDispatch();
  const router = useRouter();
  const cancelButton = () => <CancelButton payment={payment} />;
  // Only `uniPay` shows the seconds left. With `timer` 30 and an error, the message has the two
  // lines "倒计时30秒" and the error. `filter(Boolean)` drops an empty part, so no blank line remains.
  const countdown = scene === 'uniPay' ? `倒计时${timer}秒` : '';
  const message = [countdown, error].filter(Boolean).join('\n');
  const scanAgain = () => {
    router.back();
    dispatch(PayAction.collect('wechatPay', order));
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
    case 'CANCELING':
      return (
        <ResultPages.Loading title="正在取消订单" message="请稍后" renderOkButton={cancelButton} />
      );
    case 'CANCELED':
      return <ResultPages.Success title="订单已取消" onBack={router.back} />;
    case 'TRADE_SUCCESS':
      return <PaidOrder payment={payment} />;
    // The buyer may have been charged although no answer came. So this case leads to the history
    // instead of offering another scan, which could charge him twice.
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

export const wechatPayScene = scene({
  key: 'wechatPay',
  title: '微信支付',
  screen: ScanPayScreen,
  props: { way: 'wechatPay' },
  ...fromBelow,
});
export const uniPayScene = scene({
  key: 'uniPay',
  title: '扫码收款',
  screen: ScanPayScreen,
  props: { way: 'uniPay' },
  ...fromBelow,
});
