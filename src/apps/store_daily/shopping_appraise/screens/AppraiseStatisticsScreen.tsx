/*
 * Shows the appraisal figures of a shop for the current or the previous month, first for the
 * shopping itself and then for each guide. The chosen tab determines the first and last day of the
 * month, and useLoaded queries the statistics with them and the shop's id. LoadedView hands the
 * result to Figures, which puts both parts into a Box with the average in its head. The launch
 * parameters serve only the title; the query uses the shopId prop.
 */
import dayjs from 'dayjs';
import { type ReactNode, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { PillTabs } from '#components/bars/PillTabs.tsx';
import { SheetBar } from '#components/bars/SheetBar.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { Table } from '#components/list/Table.tsx';
import { LoadedView } from '#components/loading/LoadedView.tsx';
import { Text } from '#components/text/Text.tsx';
import { Formatter } from '#shell/common/formatter.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';
import { fromBelow, scene } from '#shell/router/router.ts';
import type { Id } from '#store/answer.ts';
import { useLoaded } from '#store/hooks.ts';
import { shopTitle } from '../shop_title';
import { type AppraisalStatistics, type GuideStatistics, statistics } from '../store/appraisals';

interface AppraiseStatisticsScreenProps {
  shopId: Id;
}

/** A month's ratings of a shop and its guides. */
export function AppraiseStatisticsScreen({ shopId }: AppraiseStatisticsScreenProps) {
  const { params } = useLaunch();
  // The index of the chosen tab is also the number of months to go back: 0 for 本月, 1 for 上月. Tabs
  // in another order would need a mapping.
  const [monthsAgo, setMonthsAgo] = useState(0);
  // A day that the earlier month lacks becomes that month's last day: on 31 March, going back one
  // month gives the end of February and not a day in March. So startOf and endOf work on the
  // intended month.
  const month = dayjs().subtract(monthsAgo, 'month');
  // The clock is read at each render, but formatting to whole days yields the same strings until
  // the month or the tab changes.
  const store = useLoaded(statistics, {
    shopId,
    begin_date: month.startOf('month').format('YYYY-MM-DD'),
    end_date: month.endOf('month').format('YYYY-MM-DD'),
  });
  return (
    <View style={styles.fullScreen}>
      <SheetBar title={shopTitle('评价统计', params)} />
      <PillTabs tabs={['本月', '上月']} selected={monthsAgo} onSelect={setMonthsAgo} />
      <LoadedView store={store}>{(result) => <Figures {...result} />}</LoadedView>
    </View>
  );
}

/**
 * The unit is empty by default, so only the heads of the boxes add 星; the figure and the table
 * column show the bare score.
 */
const formatScore = (average?: number, unit = '') =>
  Formatter.formatNumberWithUnit(average, 1, unit);

/**
 * The table gets the window's width less the padding and border on both sides: a window of 320
 * leaves 320 - 2 * (3 + 1) = 312, and the four columns ask for 56 + 80 + 80 + 55 = 271. A guide
 * without a name appears by guide_code, and without either as "-".
 */
function Figures({ shopping, service }: AppraisalStatistics) {
  const { width } = useWindowDimensions();
  // The keys are both the visible labels and the React keys. Object.entries keeps the order in
  // which they are written here, so that is also the order on the screen.
  const figures = {
    未评价订单数: shopping.no_appraise,
    已评价订单数: shopping.appraised,
    平均评分: formatScore(shopping.average),
  };
  return (
    <ScrollView contentContainerStyle={local.content}>
      <Box title="购物过程评价" average={shopping.average}>
        <View style={local.figures}>
          {Object.entries(figures).map(([label, value]) => (
            <View key={label} style={local.figure}>
              <Text style={local.caption}>{label}</Text>
              <Text style={local.value}>{value}</Text>
            </View>
          ))}
        </View>
      </Box>
      <Box title="导购接待评价" average={service.average}>
        <Table width={width - 2 * (SIDE_PADDING + BORDER_WIDTH)} data={service.guides}>
          <Table.Column
            title="导购"
            width={56}
            renderText={({ name, guide_code }: GuideStatistics) => name || guide_code || '-'}
          />
          <Table.Column
            title="未评价订单数"
            width={80}
            renderText={({ no_appraise }: GuideStatistics) => no_appraise}
          />
          <Table.Column
            title="已评价订单数"
            width={80}
            renderText={({ appraised }: GuideStatistics) => appraised}
          />
          <Table.Column
            title="平均评分"
            width={55}
            renderText={({ average }: GuideStatistics) => formatScore(average)}
          />
        </Table>
      </Box>
    </ScrollView>
  );
}

function Box({
  title,
  average,
  children,
}: {
  title: string;
  average?: number;
  children: ReactNode;
}) {
  return (
    <View style={local.box}>
      <View style={local.head}>
        <Text style={local.title}>{title}</Text>
        <Text style={local.average}>评分: {formatScore(average, '星')}</Text>
      </View>
      {children}
    </View>
  );
}

export const statisticsScene = scene({
  key: 'statistics',
  screen: AppraiseStatisticsScreen,
  ...fromBelow,
});

/** Narrow enough to fit all columns of the table on the smallest phones. */
const SIDE_PADDING = 3;
/**
 * Figures subtracts this and SIDE_PADDING from the table's width, and the styles below draw with
 * them, so a change here reaches both. They must stay above StyleSheet.create, which reads them as
 * soon as the module loads; Figures reads them only when it renders.
 */
const BORDER_WIDTH = 1;

const local = StyleSheet.create({
  content: { paddingHorizontal: SIDE_PADDING, paddingVertical: 5, gap: Theme.PADDING_MD },
  box: {
    borderWidth: BORDER_WIDTH,
    borderColor: Theme.BORDER_COLOR,
    borderRadius: 4,
    backgroundColor: Theme.WHITE,
  },
  head: {
    ...styles.layoutRowSpaceBetweenCenter,
    padding: Theme.PADDING_MD,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Theme.BORDER_COLOR,
  },
  title: { fontSize: 16, fontWeight: '600', color: Theme.TEXT_COLOR },
  average: { fontSize: 14, color: Theme.DEPUTY_COLOR },
  figures: { flexDirection: 'row', paddingVertical: Theme.PADDING_MD },
  figure: { flex: 1, alignItems: 'center', gap: 6 },
  caption: { fontSize: 13, color: Theme.CAPTION_TEXT_COLOR },
  value: { ...styles.number, fontSize: 20, color: Theme.TEXT_COLOR },
});
