/*
 * Shows four stock figures as cards, each with a gauge of its rate, a benchmark and its first
 * three categories. The chosen level steers the whole screen: it shapes the query, decides whether
 * a shop must be picked, names the benchmark and goes along to the list behind a figure. The
 * `metrics` table ties each figure in the loaded data to its title, its list and the way its
 * categories are drawn.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Pills } from '#components/bars/Pills.tsx';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { shareOf } from '#components/charts/arc.ts';
import { Glyph } from '#components/icon/Glyph.tsx';
import { Card } from '#components/layout/Card.tsx';
import { LoadedView } from '#components/loading/LoadedView.tsx';
import { Text } from '#components/text/Text.tsx';
import { Formatter } from '#shell/common/formatter.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { useLoaded } from '#store/hooks.ts';
import { ShopDataConstants } from '../shop_data/constants';
import type { StockSale, StockSaleMetric } from '../shop_data/goods_records';
import { stockSale } from '../shop_data/shop_data';
import { Gauge } from '../shop_data/widgets/Gauge';
import { ShopSelectBar } from '../shop_data/widgets/select_bars';
import { DataScreen, dailyCaption } from './DataScreen';
import { dashboardScenes } from './dashboard_scenes';
import { medals } from './medals';
import { Bar } from './PeriodBar';
import { rankedListScenes } from './RankedListScreen';
import type { RankedListName } from './ranked_lists';
import {
  type DashboardProps,
  type Level,
  levelQuery,
  useScope,
  useSelectSingleShop,
} from './scope';

const { GLOBAL, SHOP } = ShopDataConstants;

/**
 * The choices of the pills, which a manager alone sees. Their values are the levels that the query
 * and the list screens use.
 */
const levels: { label: string; value: Level }[] = [
  { label: '采购级', value: GLOBAL },
  { label: '门店级', value: SHOP },
];

interface Metric {
  /**
   * The key of the figure in the loaded stock data, and also the React key of its card.
   */
  name: keyof StockSale;
  title: string;
  /** The list that a press on the title opens: the goods that make up the figure. */
  list: RankedListName;
  /** Shows the first three categories as bars with their rates, instead of with medals. */
  hasRates?: boolean;
}
/**
 * The cards appear in this order. Return and missing-goods rates are drawn as bars; the other two
 * have no `hasRates` and so get medals.
 */
const metrics: Metric[] = [
  { name: 'return_backs', title: '退货率', list: 'returnBacks', hasRates: true },
  { name: 'hot_replenishes', title: '热销品待补货', list: 'hotReplenishes' },
  { name: 'common_lacks', title: '常规品缺货', list: 'commonLacks', hasRates: true },
  { name: 'slow_sales', title: '滞销商品', list: 'slowSales' },
];

/** The figures of the stock: returns, replenishment, missing and slow goods. */
function StockScreen({ dashboard }: DashboardProps) {
  const router = useRouter();
  const scope = useScope(dashboard);
  const isDistrict = dashboard === 'district';
  // A manager starts with the whole district, a shop keeper with the shop. Without the pills, a
  // shop keeper has no way to change the level here.
  const [level, setLevel] = useState<Level>(isDistrict ? GLOBAL : SHOP);
  // The query is derived from the level on each render, so pressing a pill leads to another
  // request without further code.
  const query = levelQuery(scope, level);
  const stock = useLoaded(stockSale, query);
  const isShopLevel = level === SHOP;
  // Called on every render with the level as a flag, because a hook may not stand inside a
  // condition.
  useSelectSingleShop(scope, isShopLevel);
  return (
    <DataScreen
      scope={scope}
      title="库存动销"
      switchTarget={isDistrict ? 'district' : null}
      bar={
        <>
          {isDistrict && (
            <Bar>
              <Pills options={levels} chosen={level} onChoose={setLevel} />
            </Bar>
          )}
          {isShopLevel && <ShopSelectBar required={isDistrict} shop={scope.singleShop} />}
        </>
      }
      captions={[dailyCaption]}
    >
      <LoadedView store={stock}>
        {metrics.map(({ name, title, list, hasRates }) => {
          // The types allow a figure to be missing. Its card still appears, with the grey colour
          // of an unknown rate and no categories.
          const metric = stock.data[name];
          return (
            <Card
              key={name}
              CardTitleComponent={
                <Touchable
                  accessibilityLabel={`${title}，查看清单`}
                  onPress={() =>
                    router.open(rankedListScenes[list][dashboard], { params: { scopeType: level } })
                  }
                  style={local.head}
                >
                  <Text style={local.title}>{title}</Text>
                  <Text style={local.more}>查看清单</Text>
                  <Glyph name="chevron-right" size={18} color={Theme.CAPTION_TEXT_COLOR} />
                </Touchable>
              }
              style={{ marginHorizontal: 5 }}
              bodyStyle={local.body}
            >
              <RateGauge metric={metric} benchmarkLabel={isShopLevel ? '企业标杆:' : '行业标杆:'} />
              <View style={local.top}>
                {hasRates ? <TopBars metric={metric} /> : <TopMedals metric={metric} />}
              </View>
            </Card>
          );
        })}
      </LoadedView>
    </DataScreen>
  );
}

/**
 * Both dashboards use this screen, so the whole pair of scenes is exported, not one of them.
 */
export const stockScenes = dashboardScenes({
  key: 'stockSale',
  title: '库存动销',
  screen: StockScreen,
});

interface MetricProps {
  /**
   * Optional, so the parts of a card must cope with a figure that isn't there.
   */
  metric?: StockSaleMetric;
}

/** The colour of a rate: green, orange or red. Low rates are good. */
const colorOf = (rate?: number) => {
  // An unknown rate is dark grey, so it isn't mistaken for a good one. The limits belong to the
  // worse colour: 0.32 is green, 0.33 is orange, 0.65 is still orange and 0.66 is red.
  if (rate === undefined) return '#4d4d4d';
  if (rate < 0.33) return '#4C8A22';
  return rate < 0.66 ? '#FFA939' : '#F44747';
};

/**
 * The number is formatted with an empty unit, and the percent sign follows as a nested text, so
 * that it can be smaller while keeping the colour of the rate. The benchmark keeps the formatter's
 * own unit.
 */
function RateGauge({ metric, benchmarkLabel }: MetricProps & { benchmarkLabel: string }) {
  const color = colorOf(metric?.rate);
  return (
    <View style={local.metric}>
      <Gauge value={metric?.rate} width={105} />
      <Text style={[styles.number, local.rate, { color }]}>
        {Formatter.formatPercent(metric?.rate, 2, '')}
        <Text style={local.sign}>%</Text>
      </Text>
      <Text style={local.best}>{benchmarkLabel + Formatter.formatPercent(metric?.best)}</Text>
    </View>
  );
}

/**
 * Takes the first three in the order of the data, without sorting. Fewer entries give fewer rows,
 * and a missing figure gives an empty list, so both callers can map over the result directly.
 */
const firstThree = (metric?: StockSaleMetric) => metric?.topn.slice(0, 3) ?? [];

/**
 * The place counts from 0 and serves as the key, so two categories of the same name don't clash.
 */
const TopMedals = ({ metric }: MetricProps) =>
  firstThree(metric).map(({ name }, place) => {
    // The `!` relies on `firstThree`: the place is at most 2, so `medals` must hold at least three
    // entries.
    const Medal = medals[place]!;
    // The first two places get a line below them, the third none. With just two categories, the
    // second still has its line.
    return (
      <View key={place} style={[local.row, place < 2 && local.line]}>
        <Medal />
        <Text numberOfLines={1} style={local.name}>
          {name}
        </Text>
      </View>
    );
  });

/**
 * One colour for each place, so there must be as many as `firstThree` can return.
 */
const barColors = ['#E47070', '#89CBFF', '#E7BA5A'];

/**
 * Each bar is measured against a full rate of 1, not against the highest of the three, so lengths
 * can be compared between cards too. The percentage beside it shows the rate itself.
 */
const TopBars = ({ metric }: MetricProps) =>
  firstThree(metric).map(({ name, rate }, place) => (
    <View key={place} style={local.row}>
      <Text numberOfLines={1} style={local.barName}>
        {name}
      </Text>
      <View style={local.track}>
        <View
          style={[
            local.fill,
            // `shareOf` keeps the bar within the track.
            { width: `${shareOf(rate, 1) * 100}%`, backgroundColor: barColors[place] },
          ]}
        />
      </View>
      <Text style={local.barRate}>{Formatter.formatPercent(rate, 0)}</Text>
    </View>
  ));

/**
 * The track clips its content and takes the width that the fixed columns for name and rate leave
 * over. Those fixed widths make the bars of all rows start and end at the same place.
 */
const local = StyleSheet.create({
  head: { ...styles.layoutRowStartCenter, flex: 1, height: 33, paddingRight: 6 },
  title: { flex: 1, marginLeft: 10, fontSize: 16, color: '#636363' },
  more: { fontSize: 12, color: Theme.CAPTION_TEXT_COLOR },
  body: { flexDirection: 'row', padding: 12 },
  metric: { width: 120, alignItems: 'center' },
  rate: { fontSize: 22 },
  sign: { fontSize: 12 },
  best: { marginTop: 2, fontSize: 11, color: Theme.CAPTION_TEXT_COLOR },
  top: { flex: 1, marginLeft: 16, justifyContent: 'center' },
  row: { ...styles.layoutRowStartCenter, height: 34 },
  line: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: '#e5e5e5' },
  name: { flex: 1, marginLeft: 8, fontSize: 13, color: '#4d4d4d' },
  barName: { width: 60, fontSize: 12, color: '#4d4d4d' },
  track: { flex: 1, height: 10, borderRadius: 5, backgroundColor: '#eeeeee', overflow: 'hidden' },
  fill: { height: 10, borderRadius: 5 },
  barRate: { width: 42, fontSize: 12, textAlign: 'right', color: '#4d4d4d' },
});
