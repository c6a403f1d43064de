import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { shops } from '#apps/cashier/current_shop.ts';
import { ShopHeader } from '#apps/cashier/ShopHeader.tsx';
import { ActionBar } from '#components/bars/ActionBar.tsx';
import { Button } from '#components/buttons/Button.tsx';
import { Press } from '#components/buttons/Press.tsx';
import { ErrorIndicator } from '#components/loading/ErrorIndicator.tsx';
import { LoadingView } from '#components/loading/LoadingView.tsx';
import { ActionSheet, type ActionSheetRef } from '#components/popups/ActionSheet.tsx';
import { Text } from '#components/text/Text.tsx';
import { shareDailyBill } from '#features/finance_data/daily_bill_export.ts';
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

const tabs = [
  { mode: 'day', title: '日报' },
  { mode: 'week', title: '周报', footer: '本页仅显示近4周数据' },
  { mode: 'month', title: '月报', footer: '本页仅显示近3个月数据' },
] as const;

/** What the current shop collected, by day, week and month. */
export function ReceiptsHomeScreen() {
  const launch = useLaunch();
  const { loading, refreshing, error, currentShop, reload } = useLoaded(shops, {
    without_virtual: true,
    type: 'mall',
  });
  const router = useRouter();
  const [tab, setTab] = useState<(typeof tabs)[number]>(tabs[0]);
  const [bill, setBill] = useState<TradeSummary | null>(null);
  const sheet = useRef<ActionSheetRef>(null);

  const tellNoShops = () => {
    if (error === NO_SHOPS) Notification.alert({ message: NO_SHOPS, okText: '确定' });
  };
  useEffect(tellNoShops, [error]);
  const choose = (next: typeof tab) => {
    setTab(next);
    tellNoShops();
  };
  const drawTab = () => {
    if (loading || refreshing) return <LoadingView />;
    if (error || !currentShop) {
      return <ErrorIndicator message={error} onRetry={reload} style={local.body} />;
    }
    return (
      <PeriodSummaryTab
        key={tab.mode}
        {...tab}
        shopCode={currentShop.code}
        onBill={(summary) => {
          setBill(summary);
          sheet.current?.show();
        }}
      />
    );
  };
  return (
    <View style={local.body}>
      <ShopHeader />
      <View accessibilityRole="tablist" style={local.tabs}>
        {tabs.map((one) => {
          const isSelected = one === tab;
          return (
            <Press
              key={one.mode}
              accessibilityRole="tab"
              accessibilityState={{ selected: isSelected }}
              disabled={isSelected}
              onPress={() => choose(one)}
              style={local.tab}
            >
              <Text style={[local.title, isSelected && local.selected]}>{one.title}</Text>
              <View style={[local.line, isSelected && local.shown]} />
            </Press>
          );
        })}
      </View>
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
        onSelect={() => bill && shareDailyBill(launch, bill)}
      />
    </View>
  );
}

const local = StyleSheet.create({
  body: { flex: 1 },
  tabs: { flexDirection: 'row', backgroundColor: Theme.PRIMARY_COLOR },
  tab: { ...styles.layoutCenterCenter, flex: 1, height: 44 },
  title: { fontSize: Theme.FONT_SIZE_LG, color: Theme.WHITE },
  selected: { fontWeight: '700' },
  line: { position: 'absolute', bottom: 4, width: 24, height: 3, borderRadius: 1.5 },
  shown: { backgroundColor: Theme.WHITE },
});
