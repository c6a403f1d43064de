/*
 * Shows the guide's figures for a chosen period and opens the list behind a figure. The period is
 * local state, shared by the pills, the values in the grid and the handler of a press, so the
 * three agree. The values are picked from the `dashboard` record that the parent loaded, and a
 * change of period starts no load here.
 */
import { memo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Pills } from '#components/bars/Pills.tsx';
import { ArrowLink } from '#components/buttons/ArrowLink.tsx';
import { Text } from '#components/text/Text.tsx';
import { type Figures, FiguresCard } from '#features/data_screens/figures.tsx';
import type { PeriodFigures } from '#features/workbench/dashboard.ts';
import { Formatter } from '#shell/common/formatter.ts';
import { Theme } from '#shell/common/theme.ts';
import { FigureGrid } from '../FigureGrid';
import { type GuideFigure, guideFigures, withValue } from '../figures';
import { useOpenFigure } from '../open_figure';
import { guidePeriods } from '../periods';

const { registered, onlineRegistered, buyers, orders, sales, commission } = guideFigures;

interface MemberFiguresCardProps {
  dashboard: Figures<{ data: PeriodFigures }>;
  /** The types of awards that the retailer pays. If the list is empty, the card shows no commission. */
  awardTypes: string[];
  onOpenActivities: () => void;
}

/** The guide's new members and sales in a period. A press on a figure opens the list behind it. */
export const MemberFiguresCard = memo(function MemberFiguresCard({
  dashboard,
  awardTypes,
  onOpenActivities,
}: MemberFiguresCardProps) {
  // The first period is the default, so `guidePeriods` must not be empty.
  const [period, setPeriod] = useState(guidePeriods[0]!.value);
  const open = useOpenFigure(period);
  // The array is made anew in each render, so the push below does not add to a shared list.
  // Without award types the grid has 5 figures, otherwise 6, with the commission last.
  const figures: GuideFigure[] = [registered, onlineRegistered, buyers, orders, sales];
  if (awardTypes.length > 0) figures.push(commission);
  // The children are built before `FiguresCard` decides what to show, so `dashboard.data` must be
  // an object even before the first load. A time that formats to nothing shows as "-".
  return (
    <FiguresCard
      figures={dashboard}
      title="会员统计"
      CardHeaderComponent={
        <View style={local.periods}>
          <Pills onWhite options={guidePeriods} chosen={period} onChoose={setPeriod} />
        </View>
      }
      bodyStyle={local.body}
    >
      <FigureGrid
        figures={figures.map((figure) => withValue(dashboard.data, period, figure))}
        onOpen={open}
      />
      <View style={local.foot}>
        <Text numberOfLines={1} style={local.time}>
          销售数据更新于
          {Formatter.formatDateTime(dashboard.data.SS_latest_sales_time, 'M月D日 HH:mm') || '-'}
        </Text>
        <ArrowLink text="打卡活动" onPress={onOpenActivities} />
      </View>
    </FiguresCard>
  );
});

const local = StyleSheet.create({
  periods: { flexDirection: 'row', gap: 8, paddingHorizontal: 12, paddingTop: 12 },
  body: { minHeight: 164 },
  foot: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 40,
    paddingLeft: 12,
    paddingRight: 6,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: '#dadada',
  },
  time: { flex: 1, fontSize: 12, color: Theme.CAPTION_TEXT_COLOR },
});
