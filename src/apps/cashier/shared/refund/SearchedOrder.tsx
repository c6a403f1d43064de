/*
 * Turns the state of the `order` store into one page. While the first load runs there is a
 * spinner; after it comes the found order, a page for an unknown number, or a general failure
 * page. For a found order, the store's refund flags and the order's own refund fields together
 * decide between a progress page, a success page, a retry page and the details. Refunds start here
 * through `OrderAction.refund`, and their progress comes back through the same store.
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
import { failureReason } from '#shell/services/http.ts';
import type { Reloads } from '#store/hooks.ts';
import type { StateOf } from '#store/load_types.ts';
import { OrderDetails } from './OrderDetails';
import { OrderAction, type order, type RefundOrder } from './refund';

interface SearchedOrderProps {
  store: StateOf<typeof order> & Reloads;
  /** The order number that was searched. */
  searchedNo: string;
  /** Scans another order number. */
  scan: () => void;
}

/** The result of the search: the order, or why it can't be shown. */
export function SearchedOrder({ store, searchedNo, scan }: SearchedOrderProps) {
  const { loading, refreshing, refunding, error, result, reload, refresh } = store;
  if (loading) return <LoadingView />;

  // Recognised by the text of the failure. If the wording changes, the general failure page
  // appears instead.
  const isUnknownNumber = failureReason(error).includes('无效的订单号');
  const drawResult = () => {
    // The result is tested before the error, so an order that is already loaded stays visible
    // after a failed refresh. `LoadFailed` then appears below it.
    if (result) return <FoundOrder store={store} searchedNo={searchedNo} order={result} />;
    if (isUnknownNumber) {
      return (
        <Page
          icon="text-box-search-outline"
          title="交易不存在"
          message={`商户单号${searchedNo}不存在`}
          onOk={scan}
          okText="重新扫描"
        />
      );
    }
    return <FailurePage onRetry={reload} />;
  };
  return (
    <ScrollView
      style={local.page}
      refreshControl={pullToRefresh({
        refreshing,
        // A pull does nothing while a refund or another refresh is running.
        reload: () => !refunding && !refreshing && refresh(),
      })}
    >
      {drawResult()}
      {!!error && !!result && <LoadFailed onRetry={refresh} />}
    </ScrollView>
  );
}

interface FoundOrderProps extends Omit<SearchedOrderProps, 'scan'> {
  order: RefundOrder;
}

/** The details of the order, or the state of its refund. */
function FoundOrder({ store, searchedNo, order }: FoundOrderProps) {
  const dispatch = useDispatch();
  const { refreshing, error, refunding, refunded: hasRefundEnded, refundError } = store;
  const { trade_no, refund_status: status, refund_financial_order_no: refundNo } = order;
  // Serves the button in the details and also the retry after an unknown result. It passes the
  // searched number along with the trade number.
  const refund = () => dispatch(OrderAction.refund(trade_no, searchedNo));

  const isAccepted = status === 'S';
  const isResultUnknown = status === 'U';
  // `refunded` alone only says that the request has ended, perhaps with an error.
  const isJustRefunded = hasRefundEnded && !refundError;
  // After the refund the order has to be loaded again. Until then it seems to have no refund.
  const isOutdated = isJustRefunded && !status && (refreshing || !!error);
  // Accepted, but without a refund number yet. Status `S` with no number shows the progress page;
  // once a refresh brings the number, the success page or the details follow.
  const isBeingBooked = isAccepted && !refundNo;
  if (refunding || isOutdated || isBeingBooked) {
    return (
      <Page
        icon="clock"
        iconColor={Theme.WARNING_COLOR}
        title="退款中"
        message={'退款申请受理中\n24小时之内退款至原账户'}
      />
    );
  }
  // This page appears only right after the refund. When the order is searched again, its details show the refund.
  if (isAccepted && isJustRefunded) {
    return (
      <Page
        icon="check-circle"
        iconColor={Theme.PRIMARY_COLOR}
        title="退款成功"
        renderMessage={() => <Text style={local.amount}>¥{fenToYuanText(order.amount)}</Text>}
      />
    );
  }
  // Retrying here sends the refund again, whereas the failure page of the search loads the order
  // again.
  if (isResultUnknown) return <FailurePage onRetry={refund} />;
  return <OrderDetails order={order} onRefund={refund} />;
}

/** A result page with a back button. */
function Page(props: ResultPageProps) {
  const router = useRouter();
  // The props come last, so a caller can replace the back button's text, type or action.
  return <ResultPage cancelText="返回" cancelButtonType="mild" onCancel={router.back} {...props} />;
}

const FailurePage = ({ onRetry }: { onRetry: () => void }) => (
  <Page icon="cloud-alert" title="系统繁忙请重试" onOk={onRetry} okText="重试" />
);

const local = StyleSheet.create({
  page: { flex: 1, backgroundColor: Theme.WHITE },
  amount: { ...styles.number, marginTop: Theme.PADDING_MD, fontSize: 32, color: Theme.TEXT_COLOR },
});
