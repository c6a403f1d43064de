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

/** Shows in which indicators the company stood out in a month. */
export function CompanyEyeHomeScreen() {
  const { staff } = useLaunch();
  const [month, setMonth] = useState(() => dayjs().subtract(1, 'month').format('YYYY-MM'));
  const [chosenIndex, setChosenIndex] = useState(0);
  useVisitReport(month);
  const indicators = useLoaded(dataIndicators, { orgCode: staff.retailer.code, month });
  const found = indicators.result;
  // A refresh may bring fewer indicators.
  const index = Math.min(chosenIndex, found.length - 1);
  const current = found[index];
  const query = current && { orgCode: current.org_code, id: current.id };
  const values = useLoaded(reference, query);
  const ranks = useLoaded(trend, query);

  function showIndicator(next: number) {
    const indicator = found[next]!;
    const kind = indicator.is_excellent ? 'excellent' : 'weak';
    reportIndicatorEvent(`view_rde_${kind}_indicator`, indicator, { month });
    setChosenIndex(next);
  }
  return (
    <View style={styles.navBodyStyle}>
      <MonthBar
        month={month}
        onChange={(next) => {
          setMonth(next);
          setChosenIndex(0);
        }}
      />
      <LoadedView store={indicators} isEmpty={!current} empty={<NoIndicators />}>
        <ScrollView
          contentContainerStyle={styles.safeAreaInsetBottom}
          refreshControl={pullToRefresh(indicators, values, ranks)}
        >
          <Backdrop />
          <CardSwiper key={month} index={index} onSettle={showIndicator}>
            {found.map((indicator) => (
              <IndicatorCard key={indicator.id} {...indicator} />
            ))}
          </CardSwiper>
          {current && <ReferenceCard indicator={current} month={month} reference={values} />}
          <TrendCard month={month} trend={ranks} />
          <Text style={local.note}>
            本天眼仅提供省、全国的对比数据供企业经营者参考。以企业ERP实际数据计算，若企业ERP数据错误带来的误差请自行检查确认
          </Text>
        </ScrollView>
      </LoadedView>
    </View>
  );
}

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
