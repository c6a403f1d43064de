/*
 * Joins the month bar, the swiped indicator cards and two cards with details of the indicator in
 * front. The month and the chosen index are the only state kept here. Loading runs in two stages:
 * the month gives the list of indicators, and the one at the index gives the query for its
 * reference and trend. Settling on another card changes the index, and through it the query of
 * both details.
 */
import dayjs from 'dayjs';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Glyph } from '#components/icon/Glyph.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { LoadedView, pullToRefresh } from '#components/loading/LoadedView.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';
import { useLoaded } from '#store/hooks.ts';
import { dataIndicators, reference, trend } from '../indicators';
import { reportIndicatorEvent, useVisitReport } from '../usage';
import { Backdrop } from './Backdrop';
import { CardSwiper } from './CardSwiper';
import { IndicatorCard } from './IndicatorCard';
import { MonthBar } from './MonthBar';
import { ReferenceCard } from './ReferenceCard';
import { TrendCard } from './TrendCard';

/** Shows in which indicators the company stood out in a month, for better or worse. */
export function CompanyEyeHomeScreen() {
  const { staff } = useLaunch();
  // Starts with the month before the current one: opened in May 2024, it shows 2024-04.
  const [month, setMonth] = useState(() => dayjs().subtract(1, 'month').format('YYYY-MM'));
  const [chosenIndex, setChosenIndex] = useState(0);
  useVisitReport(month);
  const indicatorStore = useLoaded(dataIndicators, { orgCode: staff.retailer.code, month });
  const indicators = indicatorStore.result;
  // A refresh may bring fewer indicators.
  const index = Math.min(chosenIndex, indicators.length - 1);
  // An empty list makes the index -1, so there is no current indicator and no query. With index 4
  // chosen and three indicators left, the index becomes 2.
  const current = indicators[index];
  const query = current && { orgCode: current.org_code, id: current.id };
  const referenceStore = useLoaded(reference, query);
  const trendStore = useLoaded(trend, query);
  // Reloaded together, both by pulling down and by choosing the month that is already shown.
  const stores = [indicatorStore, referenceStore, trendStore];

  // CardSwiper calls this with an index at which it has found a card, hence the `!`. For a weak
  // indicator the event is "view_rde_weak_indicator".
  function showIndicator(next: number) {
    const indicator = indicators[next]!;
    const kind = indicator.is_excellent ? 'excellent' : 'weak';
    reportIndicatorEvent(`view_rde_${kind}_indicator`, indicator, { month });
    setChosenIndex(next);
  }
  return (
    <View style={styles.navBodyStyle}>
      <MonthBar
        month={month}
        onChange={(next) => {
          // The month on screen is loaded again.
          if (next === month) for (const { reload } of stores) reload();
          setMonth(next);
          // The old index means nothing in another month's list. A new month also remounts
          // CardSwiper by its key; if the month stays the same, the changed index makes it scroll
          // back to the first card.
          setChosenIndex(0);
        }}
      />
      <LoadedView store={indicatorStore} isEmpty={!current} empty={<NoIndicators />}>
        <ScrollView
          contentContainerStyle={styles.safeAreaInsetBottom}
          refreshControl={pullToRefresh(...stores)}
        >
          <Backdrop />
          <CardSwiper key={month} index={index} onSettle={showIndicator}>
            {indicators.map((indicator) => (
              <IndicatorCard key={indicator.id} {...indicator} />
            ))}
          </CardSwiper>
          {current && (
            <ReferenceCard indicator={current} month={month} reference={referenceStore} />
          )}
          <TrendCard month={month} trend={trendStore} />
          <Text style={local.note}>
            本天眼仅提供省、全国的对比数据供企业经营者参考。以企业ERP实际数据计算，若企业ERP数据错误带来的误差请自行检查确认
          </Text>
        </ScrollView>
      </LoadedView>
    </View>
  );
}

/**
 * Brings its own Backdrop, because the other one belongs to the content that this replaces.
 */
const NoIndicators = () => (
  <View style={styles.fill}>
    <Backdrop />
    <View style={local.empty}>
      <Glyph name="text-box-search-outline" size={96} color={Theme.GRAY_4} />
      <Text style={local.emptyText}>当月无数据</Text>
    </View>
  </View>
);

const local = StyleSheet.create({
  note: {
    margin: Theme.PADDING_LG,
    fontSize: Theme.FONT_SIZE_SM,
    lineHeight: Theme.LINE_HEIGHT_SM,
    color: Theme.CAPTION_TEXT_COLOR,
  },
  empty: {
    ...styles.layoutCenterCenter,
    gap: Theme.PADDING_MD,
    height: 280,
    marginHorizontal: 10,
    marginTop: 10,
    borderRadius: 8,
    backgroundColor: Theme.WHITE,
  },
  emptyText: { fontSize: Theme.BASE_FONT_SIZE, color: Theme.CAPTION_TEXT_COLOR },
});
