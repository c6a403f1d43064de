/*
 * Draws the credit card at the top of the home from a summary that the parent loads and passes in.
 * The stamp and the amount cells lead to the ordering platform or to the next step for the credit,
 * and the two repayment cells lead to the bills. Missing values appear as dashes, so the cells
 * keep their places while data is absent. A failed load adds a retry row below the cells instead
 * of replacing them.
 */
import { StyleSheet, View } from 'react-native';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { LoadFailed } from '#components/loading/LoadFailed.tsx';
import { Text } from '#components/text/Text.tsx';
import { formatPlainMoney } from '#shell/common/money.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';
import { Page } from '#shell/services/page.ts';
import type { Reloads } from '#store/hooks.ts';
import type { RecordSlice } from '#store/loaded_slices.ts';
import type { FinancialSummary } from '../store/credit_summary';
import { creditGuideUrl, ORDERING_URL } from './credit_links';

/** The text of the stamp on the card, by `quota_state`. */
const stamps: Record<string, string> = {
  init: '待申请',
  applying: '申请中',
  audit: '审核中',
  refused: '已拒绝',
  unactivated: '未激活',
  activated: '已激活',
  annual_verification: '年审中',
  disabled: '已停用',
};

/**
 * Stands in for a missing amount, date or number of legal persons.
 */
const UNKNOWN = '--';

/** Shows an amount of 0 as unknown. */
const formatQuota = (fen?: number) => (fen ? formatPlainMoney(fen) : UNKNOWN);

/** Opens the ordering platform, or the next step towards a usable credit. */
const openQuota = (summary: FinancialSummary) =>
  Page.jump(
    summary.quota_state === 'activated'
      ? ORDERING_URL
      : (creditGuideUrl(summary) ?? '/rn.html?app=Finance'),
  );

/**
 * The parent owns the load, because the card for orders reads the same summary. `reload` comes
 * along for the retry row.
 */
interface CreditQuotaCardProps {
  credit: RecordSlice<FinancialSummary> & Reloads;
}

/** Shows the credit of the boss and the credit of all legal persons of the retailer. */
export function CreditQuotaCard({ credit }: CreditQuotaCardProps) {
  const { staff } = useLaunch();
  const { result: summary, error } = credit;
  // These fields steer the card or need their own rule for missing values. The other amounts go
  // straight through `formatQuota`, which turns 12345 fen into 123.45.
  const { quota_state, wait_repay_amount, repay_date, owner_count } = summary;
  // A state without an entry gives undefined. Then no stamp is drawn, and the cell beside it keeps
  // its normal padding.
  const stamp = stamps[quota_state];
  // Shared by the stamp and the four credit cells, so a press near the stamp has the same result
  // whichever of them receives it. With 'audit', for example, there is no guide link, and the
  // finance app opens.
  const open = () => openQuota(summary);
  // Needs both a date and a positive amount, otherwise the press does nothing. A missing amount
  // becomes NaN, which is not greater than 0. The `quota_state` plays no part here.
  const openBills = () => {
    if (repay_date && Number(wait_repay_amount) > 0) Page.jump('/rn.html?app=OwnerBillApp');
  };
  // Decides only whether the date is shown. An amount of 5000 with an activated credit shows
  // `repay_date`; an amount of 0 shows dashes. The amount cell differs: there 0 is formatted as
  // money, and only a missing value becomes dashes.
  const hasToRepay = !!wait_repay_amount && quota_state === 'activated';
  return (
    <View>
      <View style={local.head}>
        <Text numberOfLines={1} style={local.name}>
          {staff.nick_name}
        </Text>
        <Text style={local.slogan}>高额度 循环用 随借随还!</Text>
      </View>
      <View style={local.card}>
        {!!stamp && (
          <Touchable onPress={open} style={local.stamp}>
            <Text style={local.stampText}>{stamp}</Text>
          </Touchable>
        )}
        <View style={local.cells}>
          <Cell title="我的额度" value={formatQuota(summary.quota_amount)} onPress={open} />
          <Cell
            title="我的用款"
            value={formatQuota(summary.used_amount)}
            onPress={open}
            isBesideStamp={!!stamp}
          />
          <Cell
            title={`总用款（共${owner_count ?? UNKNOWN}个法人）`}
            value={formatQuota(summary.retailer_used_amount)}
            onPress={open}
          />
          <Cell title="总额度" value={formatQuota(summary.retailer_quota_amount)} onPress={open} />
          <Cell
            title="待还款"
            value={wait_repay_amount == null ? UNKNOWN : formatPlainMoney(wait_repay_amount)}
            onPress={openBills}
          />
          <Cell
            title="应还款日"
            value={hasToRepay && repay_date ? repay_date : UNKNOWN}
            onPress={openBills}
          />
        </View>
        {!!error && (
          <View style={local.failure}>
            <LoadFailed onRetry={credit.reload} />
          </View>
        )}
      </View>
    </View>
  );
}

/**
 * `value` arrives already formatted, so a cell knows nothing of fen or missing data.
 * `isBesideStamp` is set for the second cell, which ends the first row under the stamp.
 */
interface CellProps {
  title: string;
  value: string;
  onPress: () => void;
  isBesideStamp?: boolean;
}

/**
 * The value stays on one line and shrinks its font to fit, since a cell has just half of the
 * card's width.
 */
const Cell = (cell: CellProps) => (
  <Touchable onPress={cell.onPress} style={[local.cell, cell.isBesideStamp && local.besideStamp]}>
    <Text numberOfLines={1} style={local.title}>
      {cell.title}
    </Text>
    <Text numberOfLines={1} adjustsFontSizeToFit style={[styles.number, local.value]}>
      {cell.value}
    </Text>
  </Touchable>
);

/**
 * Sets the stamp's width and height, its radius of 28, which makes it a circle, and the 52 of
 * padding in the cell beside it. Changing it here keeps them in step.
 */
const STAMP_SIZE = 56;

/**
 * The stamp is positioned absolutely and takes no room in the layout, so the cells wrap two to a
 * row as if it were absent.
 */
const local = StyleSheet.create({
  head: {
    ...styles.layoutRowSpaceBetweenCenter,
    gap: Theme.PADDING_MD,
    paddingHorizontal: Theme.PADDING_XS,
    paddingBottom: Theme.PADDING_MD,
  },
  name: { flexShrink: 1, fontSize: Theme.FONT_SIZE_LG, fontWeight: '600', color: Theme.WHITE },
  slogan: { fontSize: Theme.FONT_SIZE_SM, color: Theme.WHITE },
  card: {
    paddingHorizontal: Theme.PADDING_LG,
    paddingVertical: Theme.PADDING_MD,
    borderRadius: 12,
    overflow: 'hidden',
    backgroundColor: '#1E3480',
  },
  cells: { flexDirection: 'row', flexWrap: 'wrap' },
  cell: {
    justifyContent: 'center',
    gap: 6,
    width: '50%',
    minHeight: 76,
    paddingRight: Theme.PADDING_SM,
  },
  // Keeps long amounts clear of the stamp.
  besideStamp: { paddingRight: STAMP_SIZE - 4 },
  title: { fontSize: Theme.FONT_SIZE_SM, color: 'rgba(255, 255, 255, 0.8)' },
  value: { fontSize: 20, lineHeight: 26, color: Theme.WHITE },
  stamp: {
    position: 'absolute',
    top: 8,
    right: 8,
    width: STAMP_SIZE,
    height: STAMP_SIZE,
    ...styles.layoutCenterCenter,
    borderWidth: 2,
    borderRadius: STAMP_SIZE / 2,
    borderColor: 'rgba(255, 255, 255, 0.5)',
    transform: [{ rotate: '15deg' }],
  },
  stampText: { fontSize: 12, fontWeight: '600', color: Theme.WHITE },
  failure: { marginTop: Theme.PADDING_SM, borderRadius: 8, backgroundColor: Theme.WHITE },
});
