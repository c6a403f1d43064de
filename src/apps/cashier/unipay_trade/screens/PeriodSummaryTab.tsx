/*
 * Shows a paged list of cards, one for each period, with the amount collected and the numbers of
 * payments. Mode and shop code form the query of the store, which is also refreshed when the user
 * comes back to this scene. A card opens the list of its payments by itself, but passes the wish
 * for a bill up through `onBill`, so the parent decides what happens then.
 */
import { useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import { NoTrades } from '#apps/cashier/shared/NoTrades.tsx';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { SimplePagedList } from '#components/list/SimplePagedList.tsx';
import { Text } from '#components/text/Text.tsx';
import { Formatter } from '#shell/common/formatter.ts';
import { fenToYuanText } from '#shell/common/money.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLatestCallback } from '#shell/common/use_latest_callback.ts';
import { useRouter, useSceneReturn } from '#shell/router/hooks.tsx';
import { useLoaded } from '#store/hooks.ts';
import type { PaymentFilter } from '../store/receipts';
import { type TradeSummary, tradeSummaries } from '../store/summaries';
import { receiptListScene } from './ReceiptListScreen';

interface PeriodSummaryTabProps {
  mode: 'day' | 'week' | 'month';
  shopCode: string;
  /** A note below the list. */
  footer?: string;
  /** Called when the user wants the bill of a period. */
  onBill: (summary: TradeSummary) => void;
}

/** The payments of a shop, summed up by day, week or month. */
export function PeriodSummaryTab({ mode, shopCode, footer, onBill }: PeriodSummaryTabProps) {
  const store = useLoaded(tradeSummaries, { mode, shopCode });
  // The user may have refunded or verified a payment meanwhile.
  useSceneReturn(store.refreshInPlace);
  // `drawPeriod` is created only once and would otherwise keep the `onBill` of the first render.
  // This wrapper calls the one from the latest render.
  const openBill = useLatestCallback(onBill);
  // The empty dependency list keeps the function the same between renders, so the list gets no new
  // `itemView` each time. Anything else from the props that is used in here would stay at its
  // first value.
  const drawPeriod = useCallback(
    ({ item }: { item: TradeSummary }) => (
      <PeriodCard summary={item} onBill={() => openBill(item)} />
    ),
    [],
  );
  // One element serves both the empty view and the end of the list. Without a `footer` it has no
  // text, but keeps its padding.
  const note = <Text style={local.footer}>{footer}</Text>;
  return (
    <SimplePagedList
      store={store}
      itemView={drawPeriod}
      empty={
        <View style={styles.fill}>
          <NoTrades />
          {note}
        </View>
      }
      ListFooterComponent={note}
    />
  );
}

interface PeriodCardProps {
  summary: TradeSummary;
  /**
   * Takes no argument, because the tab has already bound the summary of this card.
   */
  onBill: () => void;
}

/** The sum of a period, with buttons that list its payments. */
function PeriodCard({ summary, onBill }: PeriodCardProps) {
  const { begin_date: beginDate, end_date: endDate, amount, order_num, failed_num } = summary;
  const router = useRouter();
  // The list gets the dates of this card, so it covers the same period as the sum. For a single
  // day both dates are equal, and the heading shows just one of them.
  const openList = (title: string, receiptType: PaymentFilter) =>
    router.open(receiptListScene, { title, receiptType, beginDate, endDate });
  // Both the sum and the number of trades open this list. The number of failures opens the one
  // below, with another filter.
  const openAll = () => openList('收款明细', 'normal');
  const openFailed = () => openList('问题交易核实', 'failed');
  // Whole amounts are shown as "1,234.00", others without a zero at the end: "1,234.5".
  // A missing amount is shown as "-".
  const [wholeYuan, decimals = '00'] = Formatter.toThousands(fenToYuanText(amount)).split('.');
  // For 123450 fen the parts are "1,234" and "5", and for 123400 fen "1,234" and the default "00".
  // A missing amount gives "-" and also gets the default, so the decimals are left out below, or
  // the card would show "-.00".
  return (
    <View style={local.card}>
      <View style={local.head}>
        <Text style={local.period}>
          {beginDate === endDate ? beginDate : `${beginDate}至${endDate}`}
        </Text>
        <Touchable accessibilityLabel="下载账单" hitSlop={12} onPress={onBill}>
          <Glyph name="dots-horizontal" color={Theme.GRAY_6} />
        </Touchable>
      </View>
      <Touchable onPress={openAll} style={local.sum}>
        <Text style={local.small}>
          ¥<Text style={local.large}>{wholeYuan}</Text>
          {amount !== undefined && `.${decimals}`}
        </Text>
        <Text style={local.label}>累计聚合收款</Text>
      </Touchable>
      <View style={local.counts}>
        <Count label="交易笔数" count={order_num} onPress={openAll} />
        <View style={local.rule} />
        <Count
          label="收款失败"
          count={failed_num}
          color={Theme.DANGER_COLOR}
          onPress={openFailed}
        />
      </View>
    </View>
  );
}

interface CountProps {
  label: string;
  /**
   * A missing number is shown as "-", but 0 as "0", because `??` replaces only null and undefined.
   */
  count?: number;
  color?: string;
  onPress: () => void;
}

/**
 * The whole area with figure and label can be pressed. The colour applies to the figure alone, and
 * the label stays grey even for failures.
 */
const Count = ({ label, count, color = Theme.TEXT_COLOR, onPress }: CountProps) => (
  <Touchable onPress={onPress} style={local.count}>
    <Text style={[local.figure, { color }]}>{count ?? '-'}</Text>
    <Text style={local.label}>{label}</Text>
  </Touchable>
);

/**
 * `large` is used inside `small` and inherits its colour and number style, so it sets only the
 * size. `count` has `flex: 1`, which gives both numbers the same width on either side of the thin
 * `rule`.
 */
const local = StyleSheet.create({
  card: {
    marginTop: Theme.PADDING_MD,
    marginHorizontal: Theme.PADDING_MD,
    borderRadius: 8,
    backgroundColor: Theme.WHITE,
  },
  head: {
    ...styles.layoutRowSpaceBetweenCenter,
    height: 44,
    paddingHorizontal: Theme.PADDING_LG,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Theme.BORDER_COLOR,
  },
  period: { fontSize: Theme.BASE_FONT_SIZE, color: Theme.PARAGRAPH_TEXT_COLOR },
  sum: { alignItems: 'center', gap: Theme.PADDING_XS, paddingVertical: Theme.PADDING_LG },
  small: { ...styles.number, fontSize: 18, color: Theme.TEXT_COLOR },
  large: { fontSize: 32, lineHeight: 40 },
  label: { fontSize: Theme.FONT_SIZE_SM, color: Theme.CAPTION_TEXT_COLOR },
  counts: { ...styles.layoutRowStartCenter, ...styles.bt },
  count: { flex: 1, alignItems: 'center', gap: 2, paddingVertical: Theme.PADDING_MD },
  rule: { width: StyleSheet.hairlineWidth, height: 32, backgroundColor: Theme.BORDER_COLOR },
  figure: { ...styles.number, fontSize: 18 },
  footer: {
    paddingVertical: Theme.PADDING_LG,
    fontSize: Theme.FONT_SIZE_SM,
    textAlign: 'center',
    color: Theme.CAPTION_TEXT_COLOR,
  },
});
