import { StyleSheet, View } from 'react-native';
import { Text } from '#components/text/Text.tsx';
import { dashboard } from '#features/workbench/dashboard.ts';
import { useSlice } from '#store/hooks.ts';
import { periodValue } from './figures';
import type { GuidePeriod } from './periods';

/** Code of the figure that tells how many shops the sales come from. */
const SHOP_COUNT_CODE = 'YSMDS';

/** Tells up to when sales are counted, and in how many shops. Uses the dashboard that the home tab has loaded. */
export function SalesTip({ period }: { period: GuidePeriod }) {
  const { data } = useSlice(dashboard);
  const shopCount = Number(periodValue(data, period, SHOP_COUNT_CODE));
  return (
    <View style={local.tip}>
      <Text style={local.text}>POS最新数据上传时间:{data?.SS_latest_sales_time || '-'}</Text>
      {shopCount > 1 && (
        <Text style={local.text}>{`统计数据来源于导购在${shopCount}家门店的销售数据统计`}</Text>
      )}
    </View>
  );
}

const local = StyleSheet.create({
  tip: { paddingVertical: 6, paddingHorizontal: 12, backgroundColor: '#FFF7E0' },
  text: { fontSize: 12, lineHeight: 18, color: '#8A5A00' },
});
