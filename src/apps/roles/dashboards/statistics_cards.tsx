/*
 * Draws two cards from statistics of the same shape: a grid of sales figures for a period, and a
 * list of findings. Neither card loads or stores anything. The period comes in through the props
 * and a choice goes out through a callback, so the pills and figures change only when the caller
 * passes new values. The grid is built from a table that pairs each field with its label and
 * format.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Pills } from '#components/bars/Pills.tsx';
import { Text } from '#components/text/Text.tsx';
import { type Figures, FiguresCard } from '#features/data_screens/figures.tsx';
import { type DateRange, DateRanges } from '#features/shop_data/date_ranges.ts';
import type { SalesStatistics } from '#features/shop_data/records.ts';
import { Formatter } from '#shell/common/formatter.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';

/**
 * `data` can be null, so both cards read it with optional chaining.
 */
type Statistics = Figures<{ data: SalesStatistics | null }>;

interface StatisticsCardProps {
  figures: Statistics;
  dateRange: DateRange;
  choose: (dateRange: DateRange) => void;
}

const periods: { label: string; value: DateRange }[] = [
  { label: '本月', value: DateRanges.CURRENT_MONTH },
  { label: '上月', value: DateRanges.LAST_MONTH },
  { label: '本周', value: DateRanges.CURRENT_WEEK },
  { label: '上周', value: DateRanges.LAST_WEEK },
];

const money = (amount?: number) => Formatter.formatCurrency(amount, 0);
const count = (value?: number) => Formatter.formatNumberWithUnit(value);
/**
 * `conclusions` holds a list of texts. Without it, the value of a field can be passed to a
 * `format` that takes a number.
 */
type SalesField = Exclude<keyof SalesStatistics, 'conclusions'>;

/**
 * The order here is the order in the grid, where three cells fill a row, so six entries make two
 * rows. `field` also serves as the key, so it can appear only once.
 */
const salesFigures: { label: string; field: SalesField; format: (value?: number) => string }[] = [
  { label: '销售额(元)', field: 'total_sales', format: money },
  { label: '实收额(元)', field: 'real_amount', format: money },
  { label: '毛利率', field: 'profit_rate', format: (rate) => Formatter.formatPercent(rate, 1) },
  { label: '交易会员数', field: 'trade_member_num', format: count },
  { label: '新会员数', field: 'create_member_num', format: count },
  { label: '客单价(元)', field: 'per_customer_transaction', format: money },
];

/** Shows the sales figures of a period that the user chooses. */
export const StatisticsCard = memo(function StatisticsCard({
  figures,
  dateRange,
  choose,
}: StatisticsCardProps) {
  // Without data each `format` receives undefined, so the formatters decide what an empty cell
  // shows.
  return (
    <FiguresCard
      figures={figures}
      title="经营统计"
      CardHeaderComponent={
        <View style={local.periods}>
          <Pills onWhite options={periods} chosen={dateRange} onChoose={choose} />
        </View>
      }
      bodyStyle={local.figures}
    >
      <View style={local.grid}>
        {salesFigures.map(({ label, field, format }) => (
          <View key={field} style={local.figure}>
            <Text numberOfLines={1} adjustsFontSizeToFit style={[styles.number, local.number]}>
              {format(figures.data?.[field])}
            </Text>
            <Text style={local.label}>{label}</Text>
          </View>
        ))}
      </View>
    </FiguresCard>
  );
});

interface FindingsCardProps {
  /** The statistics of this month. */
  figures: Statistics;
  /** Shown if there are no findings. */
  emptyText: string;
}

/** The problems that the back-end has found this month. */
export const FindingsCard = memo(function FindingsCard({ figures, emptyText }: FindingsCardProps) {
  // Missing data and missing conclusions both become an empty list and lead to `emptyText`.
  const findings = figures.data?.conclusions ?? [];
  // A finding's text is its key, so the texts have to differ from one another. The comparison with
  // 0 matters too: `findings.length &&` would leave a bare 0 outside a `Text`, which React Native
  // doesn't accept.
  return (
    <FiguresCard figures={figures} title="本月门店问题清单及建议" bodyStyle={local.findings}>
      {findings.map((finding) => (
        <Text key={finding} style={local.finding}>
          {finding}
        </Text>
      ))}
      {findings.length === 0 && <Text style={[local.finding, local.none]}>{emptyText}</Text>}
    </FiguresCard>
  );
});

/**
 * Three cells of 33.33% make 99.99%, so rounding doesn't push the third one onto the next row.
 */
const local = StyleSheet.create({
  periods: { flexDirection: 'row', gap: 8, paddingHorizontal: 12, paddingTop: 12 },
  figures: { minHeight: 132 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', paddingVertical: 6 },
  figure: { width: '33.33%', alignItems: 'center', paddingVertical: 8, paddingHorizontal: 4 },
  number: { fontSize: 18, lineHeight: 24, color: Theme.TEXT_COLOR },
  label: { marginTop: 2, fontSize: 12, lineHeight: 16, color: Theme.CAPTION_TEXT_COLOR },
  findings: { minHeight: 80, padding: 12, gap: 6 },
  finding: { fontSize: 12, lineHeight: 18, color: '#4d4d4d' },
  none: { marginVertical: 16, textAlign: 'center', color: '#6d6d6d' },
});
