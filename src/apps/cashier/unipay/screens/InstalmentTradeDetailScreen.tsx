import { RefreshControl, StyleSheet } from 'react-native';
import { useDispatch } from 'react-redux';
import { LoadFailed } from '../../../../components/LoadFailed';
import { LoadingView } from '../../../../components/LoadingView';
import { ResultPages } from '../../../../components/ResultPages';
import { ScrollView } from '../../../../components/ScrollView';
import { Theme } from '../../../../shell/common/theme';
import { scene } from '../../../../shell/router/router';
import { useLoaded } from '../../../../store/hooks';
import { InstalmentTradeAction, instalmentTrade } from '../store/instalment_trades';
import { InstalmentTradeView } from './InstalmentTradeView';

interface InstalmentTradeDetailScreenProps {
  tradeNo: string;
}

export function InstalmentTradeDetailScreen({ tradeNo }: InstalmentTradeDetailScreenProps) {
  const { loading, refreshing, error, trade, reload } = useLoaded(
    { instalmentTrade },
    InstalmentTradeAction.loadInstalmentTrade(tradeNo),
  );
  const dispatch = useDispatch();
  const refresh = () => dispatch(InstalmentTradeAction.refreshInstalmentTrade(tradeNo));
  if (loading) return <LoadingView />;
  if (!trade) {
    return (
      <ResultPages.Error title="加载失败" message={error} onRetry={reload} style={local.page} />
    );
  }
  return (
    <ScrollView
      style={local.page}
      refreshControl={<RefreshControl refreshing={refreshing} onRefresh={refresh} />}
    >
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
