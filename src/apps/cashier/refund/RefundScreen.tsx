/*
 * Runs the refund screen: a typed, handed-in or scanned number becomes `searched`, `useLoaded`
 * ties that number to the `order` store part, and `SearchedOrder` turns the resulting state into
 * one page. The text field has a state of its own, so typing changes nothing below it until a
 * search takes the number over. Refunds, reloads and scans leave as dispatched actions, and their
 * effects come back through the store, except that a scan hands its code to a callback.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { Button } from '#components/buttons/Button.tsx';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { pullToRefresh } from '#components/loading/LoadedView.tsx';
import { LoadFailed } from '#components/loading/LoadFailed.tsx';
import { LoadingView } from '#components/loading/LoadingView.tsx';
import { ResultPage, type ResultPageProps } from '#components/loading/ResultPages.tsx';
import { Text, TextInput } from '#components/text/Text.tsx';
import { fenToYuanText } from '#shell/common/money.ts';
import { Regex } from '#shell/common/regex.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import { errorMessage } from '#shell/services/http.ts';
import { Toast } from '#shell/services/toast.ts';
import { useLoaded } from '#store/hooks.ts';
import type { StateOf } from '#store/loads.ts';
import { OrderDetails } from './OrderDetails';
import { OrderAction, order, RefundAction } from './refund';

/**
 * Without `refundCode` the screen opens with an empty field and no order below it.
 */
interface RefundScreenProps {
  /** An order number that was already scanned. */
  refundCode?: string;
}

/** Finds a payment by its order number, and refunds it. */
export function RefundScreen({ refundCode: scanned }: RefundScreenProps) {
  // The prop counts only when the screen mounts; a later change of it alters neither the field nor
  // the order shown.
  const [text, setText] = useState(scanned ?? '');
  /** The number of the order that is shown, while another one may be typed. */
  const [searched, setSearched] = useState(scanned ?? null);
  // The key is `searched`, not `text`; with `text`, each typed character would count as another
  // order.
  const state = useLoaded(order, searched);
  const dispatch = useDispatch();

  // The formatted code is written back to the field, so that the field and the search agree. If
  // nothing is left after formatting, the order shown before stays.
  const search = (typed: string) => {
    const code = Regex.formatCode(typed);
    setText(code);
    if (!code) return Toast.info('请输入交易订单号');
    setSearched(code);
    // Setting the same number again changes no state, so searching it a second time would do
    // nothing without this explicit load.
    if (code === searched) dispatch(OrderAction.loadOrder(code));
  };
  // `watchScanRefundCode` calls back only with a code that isn't empty. After a cancelled or
  // failed scan nothing but the timer hides the toast, and after a quick success `hideToast` runs
  // twice.
  const scan = () => {
    const hideToast = Toast.waiting('加载中...');
    setTimeout(hideToast, 2000);
    dispatch(
      RefundAction.scanRefundCode({
        callbackFn(code) {
          hideToast();
          search(code);
        },
      }),
    );
  };

  return (
    <View style={local.page}>
      <View style={local.bar}>
        <TextInput
          value={text}
          onChangeText={setText}
          placeholder="请输入交易订单号或点击右侧扫一扫"
          placeholderTextColor={Theme.DISABLED_TEXT_COLOR}
          style={[local.input, !text && local.hint]}
        />
        <Touchable accessibilityLabel="扫一扫" hitSlop={10} onPress={scan}>
          <Glyph name="credit-card-scan" size={25} color={Theme.GRAY_6} />
        </Touchable>
        <Button size="small" type="primary" text="搜索" onPress={() => search(text)} />
      </View>
      {searched !== null && <SearchedOrder {...{ state, searched, scan }} />}
    </View>
  );
}

interface SearchedOrderProps {
  state: StateOf<typeof order>;
  searched: string;
  scan: () => void;
}

/**
 * `loading` replaces the whole page, while `refreshing` keeps the order in view. Without a result
 * the error decides: an unknown number offers another scan, and anything else offers to load the
 * same number again.
 */
function SearchedOrder({ state, searched, scan }: SearchedOrderProps) {
  const { loading, refreshing, error, result, refunding, refunded, refundError } = state;
  const dispatch = useDispatch();
  if (loading) return <LoadingView />;

  // Keeps the result on the page while it runs, unlike `loadOrder`, which the page without a
  // result uses.
  const refresh = () => dispatch(OrderAction.refreshOrder(searched));
  const drawPage = () => {
    if (!result) {
      return errorMessage(error).includes('无效的订单号') ? (
        <Page
          icon="text-box-search-outline"
          title="交易不存在"
          message={`商户单号${searched}不存在`}
          onOk={scan}
          okText="重新扫描"
        />
      ) : (
        <Busy onOk={() => dispatch(OrderAction.loadOrder(searched))} />
      );
    }
    const { trade_no, refund_status: status, refund_financial_order_no: refundNo } = result;
    // `searched` goes along because the worker compares it with the order requested in the store,
    // and refreshes only if that is still the same one.
    const refund = () => dispatch(OrderAction.refund(trade_no, searched));
    const isRefunded = refunded && !refundError;
    // Until the order is loaded again, its data is from before the refund.
    const isOutdated = isRefunded && !status && (refreshing || !!error);
    // This check must come before the one for success: status S with no `refundNo` means accepted
    // but not yet booked, so it still shows the clock. S with a number passes on to the next
    // check.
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
    // A refund number is certain here. Status S alone isn't enough: without `isRefunded`, an order
    // that was given back earlier falls through to its details.
    if (status === 'S' && isRefunded) {
      return (
        <Page
          icon="checkbox-marked-circle"
          iconColor={Theme.PRIMARY_COLOR}
          title="退款成功"
          renderMessage={() => <Text style={local.amount}>¥{fenToYuanText(result.amount)}</Text>}
        />
      );
    }
    if (status === 'U') return <Busy onOk={refund} />;
    // Reached with no status, with F, and with a booked S that `isRefunded` doesn't cover.
    return <OrderDetails order={result} onRefund={refund} />;
  };
  return (
    <ScrollView
      style={local.page}
      refreshControl={pullToRefresh({
        refreshing,
        // A pull does nothing while `refunding` or `refreshing` is set, so that no second reload
        // starts.
        reload: () => !refunding && !refreshing && refresh(),
      })}
    >
      {drawPage()}
      {!!error && !!result && <LoadFailed onRetry={refresh} />}
    </ScrollView>
  );
}

/** A result page with a back button. */
function Page(props: ResultPageProps) {
  const router = useRouter();
  // `props` come last, so a page can replace the back button's text, type or action.
  return <ResultPage cancelText="返回" cancelButtonType="mild" onCancel={router.back} {...props} />;
}

/**
 * Only the caller knows what failed, so it passes in what the retry does.
 */
const Busy = ({ onOk }: Pick<ResultPageProps, 'onOk'>) => (
  <Page icon="cloud-alert" title="系统繁忙请重试" onOk={onOk} okText="重试" />
);

/** The scene of the refund. Each mini app sets its own title. */
export const refundScene = scene({
  key: 'refund',
  title: '订单信息',
  screen: RefundScreen,
  fromBelow: true,
  swipeBack: false,
});

/**
 * `styles.number` is spread first in `amount`, so that the size and color after it win.
 */
const local = StyleSheet.create({
  page: { flex: 1, backgroundColor: Theme.WHITE },
  bar: {
    ...styles.layoutRowStartCenter,
    gap: Theme.PADDING_SM,
    padding: Theme.PADDING_MD,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Theme.BORDER_COLOR,
  },
  amount: { ...styles.number, marginTop: Theme.PADDING_MD, fontSize: 32, color: Theme.TEXT_COLOR },
  input: {
    flex: 1,
    height: 36,
    paddingHorizontal: Theme.PADDING_SM,
    paddingVertical: 0,
    borderRadius: Theme.RADIUS_SM,
    fontSize: Theme.BASE_FONT_SIZE,
    color: Theme.TEXT_COLOR,
    backgroundColor: Theme.GRAY_1,
  },
  // Small enough to be complete on the smallest phone.
  hint: { fontSize: 12 },
});
