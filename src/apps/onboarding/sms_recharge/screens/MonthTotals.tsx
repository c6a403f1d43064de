/*
 * Puts two figures of a month's statistic side by side, with a retry below them if the store
 * reports an error. It loads nothing by itself: the caller owns the store, and the retry calls
 * that store's `reload`.
 */
import { StyleSheet, View } from 'react-native';
import { LoadFailed } from '#components/loading/LoadFailed.tsx';
import { Text } from '#components/text/Text.tsx';
import type { SmsMonthStatistic } from '#features/sms_allowance/sms_allowance.ts';
import { Formatter } from '#shell/common/formatter.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';

interface MonthTotalsProps {
  /**
   * Just the part of a loaded store that is read here, so any store with these three fields fits.
   */
  store: { result: SmsMonthStatistic; error: unknown; reload: () => void };
}

/** The recharged and the sent messages of a month. */
export function MonthTotals({ store: { result, error, reload } }: MonthTotalsProps) {
  // Read whether or not there is an error, so the figures keep their place above the failure
  // notice.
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

/**
 * `count` may be undefined, in which case the formatter decides what stands in its place.
 */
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
