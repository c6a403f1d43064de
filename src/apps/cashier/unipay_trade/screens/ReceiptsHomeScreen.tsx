/*
 * Loads the shops and hands the current shop's code and the chosen tab to `PeriodSummaryTab`,
 * which shows the figures. When that tab reports a period through `onBill`, the page keeps the
 * period and opens an action sheet, whose action then shares the bill of the kept period. While
 * the shops load or after they fail, only the area of the tab changes: the header, the tabs and
 * the refund button stay.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { shops } from '#apps/cashier/shared/current_shop.ts';
import { ShopHeader } from '#apps/cashier/shared/ShopHeader.tsx';
import { ActionBar } from '#components/bars/ActionBar.tsx';
import { PlainTabs } from '#components/bars/PlainTabs.tsx';
import { Button } from '#components/buttons/Button.tsx';
import { ErrorIndicator } from '#components/loading/ErrorIndicator.tsx';
import { LoadingView } from '#components/loading/LoadingView.tsx';
import { ActionSheet, type ActionSheetRef } from '#components/popups/ActionSheet.tsx';
import { sharePaymentBill } from '#features/finance_data/payment_bill_export.ts';
import { NO_SHOPS } from '#features/own_shops/own_shops.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { Notification } from '#shell/services/notification.ts';
import { useLoaded } from '#store/hooks.ts';
import type { TradeSummary } from '../store/summaries';
import { PeriodSummaryTab } from './PeriodSummaryTab';
import { refundExplainScene } from './RefundExplainScreen';

/**
 * `as const` keeps the values literal, so `Mode` becomes 'day' | 'week' | 'month' and grows with
 * each tab that is added here.
 */
const tabs = [
  { value: 'day', label: '日报' },
  { value: 'week', label: '周报' },
  { value: 'month', label: '月报' },
] as const;
type Mode = (typeof tabs)[number]['value'];
/** Notes on how far back the tabs go. */
const footers: Partial<Record<Mode, string>> = {
  week: '本页仅显示近4周数据',
  month: '本页仅显示近3个月数据',
};

/** The payments of the current shop by day, week and month. */
export function ReceiptsHomeScreen() {
  const launch = useLaunch();
  const { loading, refreshing, error, currentShop, reload } = useLoaded(shops, {
    without_virtual: true,
    type: 'mall',
  });
  const router = useRouter();
  const [mode, setMode] = useState<Mode>('day');
  /** The period whose bill the user wants to download. */
  const [billPeriod, setBillPeriod] = useState<TradeSummary | null>(null);
  const sheet = useRef<ActionSheetRef>(null);

  // Other errors appear only in the tab area. `NO_SHOPS` is both the mark that is compared and the
  // message that is shown.
  const alertIfNoShops = () => {
    if (error === NO_SHOPS) Notification.alert({ message: NO_SHOPS, okText: '确定' });
  };
  // Depends on `error` alone, so a redraw with the same error doesn't repeat the alert.
  useEffect(alertIfNoShops, [error]);
  // A change of tab leaves `error` as it was and the effect doesn't run, so the alert is repeated
  // by hand.
  const chooseTab = (next: Mode) => {
    setMode(next);
    alertIfNoShops();
  };
  // The order matters: loading comes first so that an old error doesn't show during a retry, and
  // the error check guarantees a shop for the code after it.
  const drawTab = () => {
    if (loading || refreshing) return <LoadingView />;
    if (error || !currentShop) {
      return <ErrorIndicator message={error} onRetry={reload} style={local.body} />;
    }
    // The `key` makes React mount a fresh tab for each mode, so state from the daily tab can't
    // carry over into the weekly one. The daily tab has no footer.
    return (
      <PeriodSummaryTab
        key={mode}
        mode={mode}
        footer={footers[mode]}
        shopCode={currentShop.code}
        onBill={(summary) => {
          // Kept in state because the sheet's action runs later and reads the period then. It
          // isn't cleared afterwards: the next `onBill` replaces it.
          setBillPeriod(summary);
          sheet.current?.show();
        }}
      />
    );
  };
  return (
    <View style={local.body}>
      <ShopHeader />
      <PlainTabs
        options={tabs}
        chosen={mode}
        onChoose={chooseTab}
        style={local.tabs}
        tabStyle={local.tab}
        textStyle={local.title}
        chosenTextStyle={local.selected}
        markStyle={local.line}
      />
      <View style={local.body}>{drawTab()}</View>
      <ActionBar border>
        <Button
          round
          color={Theme.DEPUTY_COLOR}
          text="开始退款"
          onPress={() => router.open(refundExplainScene)}
        />
      </ActionBar>
      <ActionSheet
        ref={sheet}
        closeOnPressAction
        cancelText="取消"
        actions={[{ name: '下载聚合支付账单' }]}
        onSelect={() => billPeriod && sharePaymentBill(launch, billPeriod)}
      />
    </View>
  );
}

/**
 * `line` is positioned absolutely, so the mark under the chosen tab doesn't shift its title.
 */
const local = StyleSheet.create({
  body: { flex: 1 },
  tabs: { flexDirection: 'row', backgroundColor: Theme.PRIMARY_COLOR },
  tab: { ...styles.layoutCenterCenter, flex: 1, height: 44 },
  title: { fontSize: Theme.FONT_SIZE_LG, color: Theme.WHITE },
  selected: { fontWeight: '700' },
  line: {
    position: 'absolute',
    bottom: 4,
    width: 24,
    height: 3,
    borderRadius: 1.5,
    backgroundColor: Theme.WHITE,
  },
});
