/*
 * Shows the available and the total quota of the user's retailer, and leads on to the scene with
 * the credit accounts. The amounts come from the `quotaSummary` store, which loads them by the
 * retailer's code and loads them again when the user pulls the screen down. The button doesn't
 * wait for that load, so the next scene can be opened even if the summary fails.
 */
import { StyleSheet, View } from 'react-native';
import { Button } from '#components/buttons/Button.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { pullToRefresh } from '#components/loading/LoadedView.tsx';
import { Text } from '#components/text/Text.tsx';
import { formatPlainMoney } from '#shell/common/money.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { useLoaded } from '#store/hooks.ts';
import { quotaManageScene } from './QuotaManageScreen';
import { quotaSummary } from './quota_store';

export function QuotaHomeScreen() {
  const router = useRouter();
  // The store is set to keep its result on a new load, so the last amounts stay visible meanwhile,
  // and also if that load fails.
  const summary = useLoaded(quotaSummary, { org_code: useLaunch().staff.org.code });
  // A missing amount counts as 0, also before the first answer.
  const { available_amount, total_amount } = summary.result;
  // The next scene gets `total_amount` as it was answered, in fen and possibly undefined, not the
  // 0 that stands in for it here.
  return (
    <ScrollView style={styles.fullScreen} refreshControl={pullToRefresh(summary)}>
      <View style={local.background} />
      <View style={local.card}>
        <Text style={local.caption}>可用额度(元)</Text>
        <Text adjustsFontSizeToFit numberOfLines={1} style={local.available}>
          {formatPlainMoney(available_amount ?? 0)}
        </Text>
        <Text style={local.caption}>总额度(元)</Text>
        <Text style={local.total}>{formatPlainMoney(total_amount ?? 0)}</Text>
        <Button
          block
          round
          color={Theme.CORVAN_PRIMARY_COLOR}
          text="去提额"
          style={local.button}
          onPress={() => router.open(quotaManageScene, { total_amount })}
        />
      </View>
    </ScrollView>
  );
}

/**
 * The card moves up by 110 over the band of 150, so 40 of the colour stays visible above it.
 */
const local = StyleSheet.create({
  background: { height: 150, backgroundColor: Theme.CORVAN_PRIMARY_COLOR },
  card: {
    alignItems: 'center',
    marginTop: -110,
    marginHorizontal: Theme.PADDING_LG,
    padding: 24,
    borderRadius: 14,
    backgroundColor: Theme.WHITE,
  },
  caption: { fontSize: 13, lineHeight: 20, color: Theme.CAPTION_TEXT_COLOR },
  available: {
    ...styles.number,
    marginBottom: Theme.PADDING_MD,
    fontSize: 34,
    lineHeight: 46,
    color: Theme.CORVAN_PRIMARY_COLOR,
  },
  total: { ...styles.number, fontSize: 16, lineHeight: 24, color: Theme.CAPTION_TEXT_COLOR },
  button: { marginTop: 24 },
});
