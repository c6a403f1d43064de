/*
 * Shows the district's promotions for one month as a list of cards, and opens a promotion's own
 * screen when its card is pressed. The screen holds the chosen month itself and takes the district
 * from the scope; together they form the query that loads the list. Each loaded plan goes through
 * `drawPlan` to a `PlanRow`, which formats its four figures.
 */
import dayjs from 'dayjs';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { SimplePagedList } from '#components/list/SimplePagedList.tsx';
import { Text } from '#components/text/Text.tsx';
import { Formatter } from '#shell/common/formatter.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { useLoaded } from '#store/hooks.ts';
import { promotionBopSummaryStatistics } from '../shop_data/paged_lists';
import type { PromotionPlan } from '../shop_data/promotion_records';
import { DistrictSelectBar } from '../shop_data/widgets/select_bars';
import { DataScreen } from './DataScreen';
import { dashboardScenes } from './dashboard_scenes';
import { MonthSteps } from './MonthSteps';
import { promotionScene } from './PromotionScreen';
import { promotionColors } from './promotion_colors';
import { type DashboardProps, useScope } from './scope';

/** The promotions of a month. */
function PromotionsScreen({ dashboard }: DashboardProps) {
  const scope = useScope(dashboard);
  // The function form reads the clock on the first render only. The month has no day part: on 9
  // May 2024 it starts as "2024-05".
  const [month, setMonth] = useState(() => dayjs().format('YYYY-MM'));
  // While the scope has no query, its falsy value is passed on instead of an object, so no
  // district code is read from a missing query. A new month from the bar gives a new query.
  const plans = useLoaded(
    promotionBopSummaryStatistics,
    scope.query && { districtCode: scope.query.districtCode, month },
  );
  return (
    <DataScreen
      hasList
      scope={scope}
      title="活动分析"
      switchTarget={null}
      bar={
        <>
          <DistrictSelectBar district={scope.district} />
          <MonthSteps month={month} onChange={setMonth} />
        </>
      }
    >
      <SimplePagedList
        store={plans}
        itemView={drawPlan}
        empty="暂无数据..."
        contentContainerStyle={local.plans}
      />
    </DataScreen>
  );
}

/**
 * Takes the district scene alone, which fits the missing switch target and the bar that selects a
 * district, not a shop.
 */
export const { district: promotionsScene } = dashboardScenes({
  key: 'promotionBop',
  title: '活动分析',
  screen: PromotionsScreen,
});

/**
 * Stands outside the component, so the list gets the same function on each render. The plan's
 * fields are spread into the props of `PlanRow`.
 */
const drawPlan = ({ item }: { item: PromotionPlan }) => <PlanRow {...item} />;

function PlanRow(plan: PromotionPlan) {
  const router = useRouter();
  // The label is used twice: as the heading of the card and as the title of the screen it opens.
  const { label, plan_id, activity_type } = plan;
  // Pairs of caption and formatted figure, in display order. The caption is also the React key, so
  // no two may be the same.
  const figures = [
    ['销售额(元)', Formatter.formatCurrency(plan.sales, 0)],
    ['实收额(元)', Formatter.formatCurrency(plan.real_amount, 0)],
    ['毛利率', Formatter.formatPercent(plan.profit_rate, 1)],
    ['评分', Formatter.formatNumberWithUnit(plan.score)],
  ];
  // A plan with a missing or empty `activity_type` takes the colour of 'dm'.
  return (
    <Touchable
      onPress={() => router.open(promotionScene, { params: { title: label, planId: plan_id } })}
      style={local.plan}
    >
      <View style={local.head}>
        <Text
          numberOfLines={1}
          style={[local.label, { color: promotionColors.get(activity_type || 'dm') }]}
        >
          {label}
        </Text>
        <Glyph name="chevron-right" size={20} color={Theme.CAPTION_TEXT_COLOR} />
      </View>
      <View style={styles.layoutRow}>
        {figures.map(([name, figure]) => (
          <View key={name} style={local.figure}>
            <Text numberOfLines={1} adjustsFontSizeToFit style={[styles.number, local.number]}>
              {figure}
            </Text>
            <Text style={local.caption}>{name}</Text>
          </View>
        ))}
      </View>
    </Touchable>
  );
}

const local = StyleSheet.create({
  plans: { paddingVertical: 4 },
  plan: {
    marginHorizontal: 8,
    marginVertical: 4,
    padding: 12,
    borderRadius: 8,
    backgroundColor: Theme.WHITE,
  },
  head: { ...styles.layoutRowStartCenter, marginBottom: 10 },
  label: { flex: 1, fontSize: 15, lineHeight: 20, fontWeight: '600' },
  figure: { flex: 1 },
  number: { fontSize: 15, lineHeight: 20, color: Theme.TEXT_COLOR },
  caption: { fontSize: 12, lineHeight: 16, color: Theme.CAPTION_TEXT_COLOR },
});
