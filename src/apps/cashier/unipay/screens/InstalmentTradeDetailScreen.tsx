/*
 * Loads one instalment trade by its number and shows it in full. The object from `useLoaded`
 * drives the page: it supplies the trade and the loading state, and goes as a whole to
 * `pullToRefresh`.
 */
import { StyleSheet } from 'react-native';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { describeFailure } from '#components/loading/Indicator.tsx';
import { pullToRefresh } from '#components/loading/LoadedView.tsx';
import { LoadFailed } from '#components/loading/LoadFailed.tsx';
import { LoadingView } from '#components/loading/LoadingView.tsx';
import { ResultPages } from '#components/loading/ResultPages.tsx';
import { Theme } from '#shell/common/theme.ts';
import { scene } from '#shell/router/router.ts';
import { useLoaded } from '#store/hooks.ts';
import { instalmentTrade } from '../store/instalment_trades';
import { InstalmentTradeView } from './InstalmentTradeView';

interface InstalmentTradeDetailScreenProps {
  tradeNo: string;
}

export function InstalmentTradeDetailScreen({ tradeNo }: InstalmentTradeDetailScreenProps) {
  const store = useLoaded(instalmentTrade, tradeNo);
  const { loading, error, trade, reload, refresh } = store;
  if (loading) return <LoadingView />;
  // With no trade to show, the error takes up the whole page and the retry calls `reload`.
  if (!trade) {
    return (
      <ResultPages.Error
        title="加载失败"
        message={describeFailure(error)}
        onRetry={reload}
        style={local.page}
      />
    );
  }
  // An error next to a trade means that the trade shown was loaded before. It stays readable, with
  // a retry row below it that calls `refresh`.
  return (
    <ScrollView style={local.page} refreshControl={pullToRefresh(store)}>
      <InstalmentTradeView full trade={trade} />
      {!!error && <LoadFailed onRetry={refresh} />}
    </ScrollView>
  );
}

export const instalmentTradeDetailScene = scene({
  key: 'instalmentTradeDetail',
  title: '订单详情',
  screen: InstalmentTradeDetailScreen,
});

const local = StyleSheet.create({
  page: { flex: 1, backgroundColor: Theme.WHITE },
});
