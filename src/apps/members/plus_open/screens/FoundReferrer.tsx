/*
 * Turns the state of a referrer search into one of five views: a spinner, an error with a retry, a
 * prompt, a "no such member" text or the member's card. Loading and errors are checked before the
 * result, so an older result can't show in their place.
 */
import { StyleSheet, View } from 'react-native';
import { ErrorIndicator } from '#components/loading/ErrorIndicator.tsx';
import { LoadingView } from '#components/loading/LoadingView.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import type { Search } from '../store/customer';
import { Blank } from './Blank';

interface FoundReferrerProps {
  search: Search;
  retry: () => void;
}

/** The result of the search for the member who referred the customer. A member without PLUS can't refer customers. */
export function FoundReferrer({ search: { loading, error, result }, retry }: FoundReferrerProps) {
  if (loading) return <LoadingView />;
  if (error) return <ErrorIndicator message={error} onRetry={retry} style={styles.fill} />;
  // `result` is empty until a search has answered, so `channel` can be read only after this check.
  if (!result) return <Blank text="请输完整手机号搜索推荐人信息" />;
  // A phone without a member still gives a result, with the channel 'none'. Other channels reach
  // the card, where 'plus' shows the plan name and the rest show a red warning.
  if (result.channel === 'none') return <Blank text="会员不存在" />;
  return (
    <View style={styles.fill}>
      <View style={local.card}>
        <Text style={local.text}>会员姓名：{result.name}</Text>
        <Text style={local.text}>会员手机号：{result.phone}</Text>
        <Text style={local.text}>
          PLUS方案：
          {result.channel === 'plus' ? (
            result.config_name
          ) : (
            <Text style={local.fault}>该会员不是PLUS</Text>
          )}
        </Text>
      </View>
    </View>
  );
}

const local = StyleSheet.create({
  card: { gap: 8, margin: 12, padding: 16, borderRadius: 8, backgroundColor: Theme.WHITE },
  text: { fontSize: 14, lineHeight: 20, color: Theme.TEXT_COLOR },
  fault: { color: Theme.DANGER_COLOR },
});
