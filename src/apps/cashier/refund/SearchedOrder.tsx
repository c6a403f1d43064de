/*
 * Shows the outcome of a search by number: a spinner, a found order, an unknown number or a failed
 * load. `SearchedOrder` settles whether there is a result at all, and `FoundOrder` then picks the
 * page from the order's refund status together with the state's refund fields. Neither keeps state
 * of its own; both read what the parent passes and answer presses by dispatching an `OrderAction`
 * or calling `scan`.
 */
import { StyleSheet } from 'react-native';
import { useDispatch } from 'react-redux';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { pullToRefresh } from '#components/loading/LoadedView.tsx';
import { LoadFailed } from '#components/loading/LoadFailed.tsx';
import { LoadingView } from '#components/loading/LoadingView.tsx';
import { ResultPage, type ResultPageProps } from '#components/loading/ResultPages.tsx';
import { Text } from '#components/text/Text.tsx';
import { fenToYuanText } from '#shell/common/money.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { errorMessage } from '#shell/services/http.ts';
import type { StateOf } from '#store/load_types.ts';
import { OrderDetails } from './OrderDetails';
import { OrderAction, type order, type RefundOrder } from './refund';

interface SearchedOrderProps {
  state: StateOf<typeof order>;
  /** The number by which the order was searched. */
  searched: string;
  /** Scans another number. */
  scan: () => void;
}

/** The order that was found, or why there is none. */
export function SearchedOrder({ state, searched, scan }: SearchedOrderProps) {
  const dispatch = useDispatch();
  const { loading, refreshing, refunding, error, result } = state;
  if (loading) return <LoadingView />;

  const refresh = () => dispatch(OrderAction.refreshOrder(searched));
  // The backend's wording is the only sign that the number doesn't exist; if that text changes,
  // the failure page appears instead. It matters only without a result.
  const isUnknownNumber = errorMessage(error).includes('无效的订单号');
  // After a failed refresh the old result stays, with `LoadFailed` below it. Only a failure
  // without a result takes up the whole page.
  return (
    <ScrollView
      style={local.page}
      refreshControl={pullToRefresh({
        refreshing,
        // Pulling is ignored while either flag is set, which keeps reloads from overlapping.
        reload: () => !refunding && !refreshing && refresh(),
      })}
    >
      {result ? (
        <FoundOrder state={state} searched={searched} order={result} />
      ) : isUnknownNumber ? (
        <Page
          icon="text-box-search-outline"
          title="交易不存在"
          message={`商户单号${searched}不存在`}
          onOk={scan}
          okText="重新扫描"
        />
      ) : (
        <FailurePage onRetry={() => dispatch(OrderAction.loadOrder(searched))} />
      )}
      {!!error && !!result && <LoadFailed onRetry={refresh} />}
    </ScrollView>
  );
}

/**
 * `scan` is left out, since only the page for an unknown number offers another scan.
 */
interface FoundOrderProps extends Omit<SearchedOrderProps, 'scan'> {
  /**
   * The state's `result` once it is known to exist, so nothing below has to check for null.
   */
  order: RefundOrder;
}

/** The order with the button for its refund, or how the refund goes. */
function FoundOrder({ state, searched, order }: FoundOrderProps) {
  const dispatch = useDispatch();
  const { refreshing, error, refunding, refunded, refundError } = state;
  const { trade_no, refund_status: status, refund_financial_order_no: refundNo } = order;
  // `trade_no` names the payment to give back, `searched` the order to refresh afterwards; the two
  // numbers can differ.
  const refund = () => dispatch(OrderAction.refund(trade_no, searched));

  const isRefunded = refunded && !refundError;
  // The order wasn't loaded again since its refund, so it still looks as if it could be refunded.
  const isOutdated = isRefunded && !status && (refreshing || !!error);
  // Comes before the success check, because S without a refund number is accepted but not booked.
  // For example, S with an empty `refundNo` gives the clock, and S with a number goes on.
  if (refunding || isOutdated || (status === 'S' && !refundNo)) {
    return (
      <Page
        icon="clock"
        iconColor={Theme.WARNING_COLOR}
        title="退款中"
        message={'退款申请受理中\n24小时之内退款至原账户'}
      />
    );
  }
  // Needs `isRefunded` too; an order that was refunded earlier shows its details instead. The
  // amount is in fen, hence the conversion.
  if (status === 'S' && isRefunded) {
    return (
      <Page
        icon="checkbox-marked-circle"
        iconColor={Theme.PRIMARY_COLOR}
        title="退款成功"
        renderMessage={() => <Text style={local.amount}>¥{fenToYuanText(order.amount)}</Text>}
      />
    );
  }
  if (status === 'U') return <FailurePage onRetry={refund} />;
  return <OrderDetails order={order} onRefund={refund} />;
}

/** A result page with a back button. */
function Page(props: ResultPageProps) {
  const router = useRouter();
  // The spread stands last, so that what a page passes wins over these defaults.
  return <ResultPage cancelText="返回" cancelButtonType="mild" onCancel={router.back} {...props} />;
}

const FailurePage = ({ onRetry }: { onRetry: () => void }) => (
  <Page icon="cloud-alert" title="系统繁忙请重试" onOk={onRetry} okText="重试" />
);

/**
 * In `amount` the shared number style comes first, and the entries after it override it.
 */
const local = StyleSheet.create({
  page: { flex: 1, backgroundColor: Theme.WHITE },
  amount: { ...styles.number, marginTop: Theme.PADDING_MD, fontSize: 32, color: Theme.TEXT_COLOR },
});
