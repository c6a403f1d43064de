import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { DailySaleRow } from '../shop_data/records';
import { DailySaleBarChart } from '../shop_data/widgets/DailySaleBarChart';
import { type Figures, FiguresCard } from './figures';

interface SalesChartCardProps {
  title: string;
  days: Figures<{ records: DailySaleRow[] }>;
  /** What the bars show: sales or new members. */
  source: 'sales' | 'customer';
  children?: ReactNode;
}

/** The sales or new members of a month, with a bar for each day. */
export const SalesChartCard = ({ title, days, source, children }: SalesChartCardProps) => (
  <FiguresCard
    figures={days}
    title={title}
    helperId="MDXST"
    CardHeaderComponent={<View>{children}</View>}
    bodyStyle={local.body}
  >
    <DailySaleBarChart data={days.records} source={source} style={local.chart} />
  </FiguresCard>
);

const local = StyleSheet.create({
  body: { minHeight: 208 },
  chart: { flexGrow: 1, marginHorizontal: 8, marginVertical: 5 },
});
