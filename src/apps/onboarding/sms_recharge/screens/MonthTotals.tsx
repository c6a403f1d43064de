import { StyleSheet, View } from 'react-native';
import { LoadFailed } from '#components/loading/LoadFailed.tsx';
import { Text } from '#components/text/Text.tsx';
import { Formatter } from '#shell/common/formatter.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLoaded } from '#store/hooks.ts';
import { monthStatistic } from '../store/sms';

/** How many messages a month brought and took. */
export function MonthTotals({ org_code, month }: { org_code: string; month: string }) {
  const { result, error, reload } = useLoaded(monthStatistic, { org_code, month });
  const { recharged_count, recharged, used } = result;
  return (
    <View style={local.card}>
      <View style={local.columns}>
        <Total
          label={`共充值${Formatter.formatNumberNew(recharged_count)}次, 合计(条)`}
          count={recharged}
        />
        <Total label="共发送 (条)" count={used} />
      </View>
      {!!error && <LoadFailed onRetry={reload} />}
    </View>
  );
}

const Total = ({ label, count }: { label: string; count?: number }) => (
  <View style={styles.fill}>
    <Text style={local.label}>{label}</Text>
    <Text style={[styles.number, local.count]}>{Formatter.formatNumberNew(count)}</Text>
  </View>
);

const local = StyleSheet.create({
  card: { padding: Theme.PADDING_LG, backgroundColor: Theme.WHITE },
  columns: { flexDirection: 'row' },
  label: { fontSize: Theme.FONT_SIZE_SM, color: Theme.CAPTION_TEXT_COLOR },
  count: { marginTop: Theme.V_SPACING_XS, fontSize: 24, color: Theme.TEXT_COLOR },
});
