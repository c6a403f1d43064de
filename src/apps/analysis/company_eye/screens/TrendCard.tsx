/*
 * Frames the trend chart with a title and a text for an empty result. The chart divides its width
 * by the number of points, so it needs at least one.
 */
import { StyleSheet } from 'react-native';
import { LoadedView } from '#components/loading/LoadedView.tsx';
import type { Reloads } from '#store/hooks.ts';
import type { RecordSlice } from '#store/loaded_slices.ts';
import { Block } from './Block';
import { TrendChart, type TrendPoint } from './TrendChart';

interface TrendCardProps {
  month: string;
  trend: RecordSlice<TrendPoint[]> & Reloads;
}

/** Shows the company's rank in its province, month by month. */
export const TrendCard = ({ month, trend }: TrendCardProps) => (
  <Block title="该指标省内排名历史趋势">
    <LoadedView
      store={trend}
      isEmpty={trend.result.length === 0}
      empty="暂无数据..."
      style={local.state}
    >
      <TrendChart points={trend.result} month={month} />
    </LoadedView>
  </Block>
);

/**
 * The height equals HEIGHT in TrendChart, so change both together.
 */
const local = StyleSheet.create({ state: { minHeight: 0, height: 188, flexGrow: 0 } });
