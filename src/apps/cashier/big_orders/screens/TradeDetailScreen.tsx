/*
 * Shows one big-order trade, loaded by the trade number that the opener passes as a scene
 * parameter. `LoadedView` gets the store and hands its result to `BigOrderResult`, so the result
 * view is only drawn with a trade. Pulling down works on the same store.
 */
import { StyleSheet } from 'react-native';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { LoadedView, pullToRefresh } from '#components/loading/LoadedView.tsx';
import { Theme } from '#shell/common/theme.ts';
import { scene } from '#shell/router/router.ts';
import { useLoaded } from '#store/hooks.ts';
import { trade } from '../store/big_order_trades';
import { BigOrderResult } from './BigOrderResult';

function TradeDetailScreen({ tradeNo }: { tradeNo: string }) {
  const store = useLoaded(trade, { tradeNo });
  return (
    <LoadedView store={store}>
      {(result) => (
        <ScrollView style={local.page} refreshControl={pullToRefresh(store)}>
          <BigOrderResult trade={result} />
        </ScrollView>
      )}
    </LoadedView>
  );
}

export const tradeDetailScene = scene({
  key: 'detail',
  title: '订单详情',
  screen: TradeDetailScreen,
});

const local = StyleSheet.create({
  page: { flex: 1, backgroundColor: Theme.WHITE },
});
