/*
 * Lists the approved quota changes of the organisation, newest total on top in a band. The rows
 * come page by page from `quotaChanges`, the total from `quotaSummary`, both with the same query.
 * Neither waits for the other, so rows can appear while the total is still blank. `ChangeRow`
 * turns each record into a sentence with the difference and the approval date beside it.
 */
import { StyleSheet, View } from 'react-native';
import { TotalBand } from '#apps/finance/TotalBand.tsx';
import { SimplePagedList } from '#components/list/SimplePagedList.tsx';
import { Text } from '#components/text/Text.tsx';
import { Formatter } from '#shell/common/formatter.ts';
import { formatPlainMoney } from '#shell/common/money.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';
import { scene } from '#shell/router/router.ts';
import { useLoaded } from '#store/hooks.ts';
import { type QuotaChange, quotaChanges, quotaSummary } from '../store/accounts';

/** The quotas that banks have granted or changed. */
export function QuotaHistoryScreen() {
  const query = { org_code: useLaunch().staff.org.code };
  // Only needed for the header. Until it has loaded, the band gets undefined instead of a figure,
  // which keeps a total of 0 distinct from one that is not known yet.
  const summary = useLoaded(quotaSummary, query);
  // Rows are keyed by their position. This fits a list that grows at its end; a record inserted at
  // the top would shift the keys of all rows below it.
  return (
    <SimplePagedList
      store={useLoaded(quotaChanges, query)}
      keyExtractor={(_, index) => String(index)}
      itemView={ChangeRow}
      onEndReachedThreshold={2}
      empty="暂无记录~"
      ListHeaderComponent={
        <TotalBand
          sums={{ '总额度(元)': summary.loaded ? summary.result.total_amount : undefined }}
        />
      }
    />
  );
}

/**
 * `use_type` '1' is worded as 额度申请, and every other value as 调额申请.
 */
function ChangeRow({ item }: { item: QuotaChange }) {
  const { funder_name, cust_name, shops, use_type, before_amount, after_amount } = item;
  // The amount is the change, not the new quota. From 50,000 to 80,000 the row shows 30,000, and a
  // first grant that starts from 0 shows the full quota. A reduction gives a negative number. The
  // nested `Text` keeps the name and shops in the flow of the sentence and changes only their
  // colour.
  return (
    <View style={local.row}>
      <Text style={local.text}>
        {funder_name}银行通过了
        <Text style={local.person}>
          {cust_name}（{shops.map((shop) => `${shop} `).join('、')}）
        </Text>
        的{use_type === '1' ? '额度申请' : '调额申请'}
      </Text>
      <View style={local.change}>
        <Text style={local.amount}>{formatPlainMoney(after_amount - before_amount)}</Text>
        <Text style={local.date}>{Formatter.formatDay(item.approve_time)}</Text>
      </View>
    </View>
  );
}

export const quotaHistoryScene = scene({
  key: 'history',
  title: '额度变更历史',
  screen: QuotaHistoryScreen,
});

/**
 * The sentence takes the remaining width and may wrap. Its line height of 22 equals that of the
 * amount, so the first line of both sides is level.
 */
const local = StyleSheet.create({
  row: {
    flexDirection: 'row',
    gap: Theme.PADDING_MD,
    padding: Theme.PADDING_LG,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Theme.BORDER_COLOR,
    backgroundColor: Theme.WHITE,
  },
  text: { flex: 1, fontSize: 14, lineHeight: 22, color: Theme.TEXT_COLOR },
  person: { color: Theme.ACCENT_COLOR },
  change: { alignItems: 'flex-end' },
  amount: { ...styles.number, fontSize: 15, lineHeight: 22, color: Theme.TEXT_COLOR },
  date: { fontSize: 12, lineHeight: 18, color: Theme.CAPTION_TEXT_COLOR },
});
