/*
 * Draws shop data components in three scenes of the browser host: two dashboards fed from the
 * store, and a gallery that mixes loaded records with fixed sample values. In a dashboard, control
 * runs from dispatched load actions to the scopes slice, and from there to one query that the
 * cards' loads share. Each load result goes whole to its card as `store`, while the charts inside
 * read single fields of it. The gallery chains its loads instead, since the shop records need the
 * id of the current task.
 */
import { useEffect, useRef, useState } from 'react';
import { ScrollView, useWindowDimensions, View } from 'react-native';
import { useDispatch } from 'react-redux';
import {
  RecentUpdatePopup,
  type RecentUpdatePopupRef,
} from '#apps/roles/district_manager/RecentUpdatePopup.tsx';
import { LineChart } from '#components/charts/LineChart.tsx';
import { PieChart } from '#components/charts/PieChart.tsx';
import { Cell } from '#components/layout/Cell.tsx';
import { ErrorIndicator } from '#components/loading/ErrorIndicator.tsx';
import { Text } from '#components/text/Text.tsx';
import { productSharingTasks, shopProductSharingTask } from '#features/shop_data/assessments.ts';
import { ShopDataConstants } from '#features/shop_data/constants.ts';
import { DataCard } from '#features/shop_data/DataHelperModal.tsx';
import { DateRanges } from '#features/shop_data/date_ranges.ts';
import { activitySelectScene, guideSelectScene } from '#features/shop_data/pickers.tsx';
import type { Code } from '#features/shop_data/records.ts';
import { scopes } from '#features/shop_data/scopes.ts';
import { dailySales, memberStructure, stockSale, summary } from '#features/shop_data/shop_data.ts';
import { ShopDataActions } from '#features/shop_data/shop_data_actions.ts';
import { guides } from '#features/shop_data/shop_guides.ts';
import { CircleRate } from '#features/shop_data/widgets/CircleRate.tsx';
import { DailySaleBarChart } from '#features/shop_data/widgets/DailySaleBarChart.tsx';
import { Gauge, GaugeGroup } from '#features/shop_data/widgets/Gauge.tsx';
import {
  groupColor,
  MemberStructureBarChart,
} from '#features/shop_data/widgets/MemberStructureBarChart.tsx';
import { AppIconImages, ImageIcon } from '#features/shop_data/widgets/pictures.tsx';
import { DistrictSelectBar, ShopSelectBar } from '#features/shop_data/widgets/select_bars.tsx';
import { Formatter } from '#shell/common/formatter.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import type { Scene } from '#shell/router/router.ts';
import { useLoaded, useSlice } from '#store/hooks.ts';

/**
 * Serves both dashboard scenes, told apart only by `scopeType`: GLOBAL adds the district bar above
 * the shop bar. The bars are drawn even while the scopes are still loading, and `Figures` then
 * receives false as its query.
 */
function Dashboard({ scopeType }: { scopeType: string }) {
  const dispatch = useDispatch();
  // Used for the first load and for the retry button, so a retry requests the scopes and the help
  // texts again. The braces matter: useEffect would take a returned value for a cleanup function.
  const reload = () => {
    dispatch(ShopDataActions.ScopeAction.loadScopes(scopeType));
    dispatch(ShopDataActions.HelpsAction.loadHelps('SuperShopKeeperApp'));
  };
  // Runs on mount only, which suffices because each scene passes a fixed `scopeType`.
  useEffect(reload, []);
  const { loaded, error, currentShop, currentDistrict } = useSlice({ scopes });
  // Must stay below the hooks, which have to run in the same order in each render. An error
  // replaces the whole screen, so `Figures` unmounts and its chosen `source` is back at 'sales'
  // after a successful retry.
  if (error) return <ErrorIndicator message={error} onRetry={reload} style={{ flex: 1 }} />;
  // Stays false until the scopes are loaded. After that, a missing choice becomes null: with a
  // district 'D1' and no shop, the codes are null and 'D1'. The object is new in each render, even
  // when its codes are the same.
  const query = loaded && {
    scopeType,
    shopCode: currentShop?.code ?? null,
    districtCode: currentDistrict?.code ?? null,
  };
  return (
    <View style={{ flex: 1 }}>
      {scopeType === ShopDataConstants.GLOBAL && <DistrictSelectBar district={currentDistrict} />}
      <ShopSelectBar shop={currentShop} />
      <ScrollView>
        <Figures query={query} />
      </ScrollView>
    </View>
  );
}

/**
 * The part that all four loads of `Figures` have in common. A null code means that no shop or
 * district is current.
 */
interface ScopeQuery {
  scopeType: string;
  shopCode: string | null;
  districtCode: Code | null;
}

/**
 * Hooks can't be skipped while the query is not ready, so false is handed to each `useLoaded` in
 * place of a query.
 */
function Figures({ query }: { query: ScopeQuery | false }) {
  const { width } = useWindowDimensions();
  // Either 'sales' or 'customer'. It is part of the daily query only, so a switch leaves the other
  // three queries as they are.
  const [source, setSource] = useState('sales');
  const targets = useLoaded(summary, query);
  // The check before the spread is needed: spreading false gives an object with just `dateRange`
  // and `source`, which would pass for a real query.
  const days = useLoaded(
    dailySales,
    query && { ...query, dateRange: DateRanges.LAST_MONTH, source },
  );
  const members = useLoaded(memberStructure, query);
  const stock = useLoaded(stockSale, query);
  const progress = targets.data?.progress;
  const phases = members.structureGroupByPhase;
  // The divisor for the pie labels: groups of 30, 50 and 20 add up to 100, and the first label
  // formats 0.3. Without the initial 0, reduce would throw on an empty list.
  const memberCount = phases.reduce((sum, { member_num }) => sum + member_num, 0);
  // The cell under the bar chart names the view that a press leads to, not the current one: while
  // `source` is 'sales' it offers new customers.
  return (
    <>
      <DataCard title="指标达成" helperId="ZBDC" store={targets}>
        <View style={{ padding: 10, alignItems: 'center' }}>
          <GaugeGroup
            width={340}
            height={138}
            values={[progress?.sales, progress?.gross_profit, progress?.new_customer]}
          />
        </View>
      </DataCard>
      <DataCard title="门店销售图" helperId="MDXST" store={days}>
        <DailySaleBarChart data={days.records} source={source} style={{ margin: 8 }} />
        <Cell
          title={source === 'sales' ? '看新客' : '看销售'}
          isLink
          onPress={() => setSource(source === 'sales' ? 'customer' : 'sales')}
        />
      </DataCard>
      <DataCard title="会员构成" helperId="MDHYSMQJG" store={members}>
        <View style={{ padding: 12, gap: 12, alignItems: 'center' }}>
          <PieChart
            size={180}
            slices={phases.map(({ member_num }, index) => ({
              value: member_num,
              color: groupColor(index),
              text: Formatter.formatPercent(member_num / memberCount, 1),
            }))}
          />
          <MemberStructureBarChart
            width={width - 42}
            data={members.structureGroupByWeekAge.map(({ group_name, member_num }) => ({
              name: group_name,
              value: member_num,
            }))}
          />
        </View>
      </DataCard>
      <DataCard title="库存动销" helperId="没有这个主题" store={stock}>
        <View style={{ flexDirection: 'row', justifyContent: 'space-around', padding: 12 }}>
          {Object.values(stock.data).map((metric, index) => (
            <Gauge key={index} width={80} value={metric?.rate} />
          ))}
        </View>
      </DataCard>
    </>
  );
}

function Widgets() {
  const router = useRouter();
  const dispatch = useDispatch();
  // `show()` is called through this ref with `!`, so the popup must stay mounted as long as its
  // cell can be pressed.
  const popup = useRef<RecentUpdatePopupRef>(null);
  // Null stands for all guides. The picker gets the setter as `onChoose` and reports the choice
  // through it.
  const [guideId, setGuideId] = useState<Code | null>(null);
  const sharingTasks = useLoaded(productSharingTasks, { month: null });
  // Waits for the first load: without a current task there is no id to ask for, and the empty
  // value is passed on instead of a query.
  const shopTasks = useLoaded(
    shopProductSharingTask,
    sharingTasks.currentTask && { taskId: sharingTasks.currentTask.id, uncompletedOnly: false },
  );
  // Undefined before the guides arrive, for a null id and for an id not in the records. The cell
  // shows its text for all guides in each of these cases.
  const guide = useSlice({ guides }).guides.S001?.records.find(({ id }) => id === guideId);
  // The shop code here must match the one in the lookup above and in the picker's parameters.
  useEffect(() => {
    dispatch(ShopDataActions.GuideAction.loadGuides({ shopCode: 'S001' }));
  }, []);
  // The fixed rates cover zero, tiny, full, above full, negative and missing values. They serve as
  // keys too, so a value may occur only once per list. The long line chart gets 40 points between
  // 0 and 89, starting 0, 37, 74, 21; the other two show a single point and none.
  return (
    <ScrollView>
      <Cell
        title="选择导购"
        value={guide?.name ?? '所有导购'}
        isLink
        onPress={() =>
          router.open(guideSelectScene, {
            params: { shopCode: 'S001', guideId, onChoose: setGuideId },
          })
        }
      />
      <Cell
        title="选择活动"
        value={sharingTasks.currentTask?.name}
        isLink
        onPress={() => router.open(activitySelectScene)}
      />
      <Cell title="近期更新" isLink onPress={() => popup.current!.show()} />
      <RecentUpdatePopup ref={popup} />
      <View style={{ flexDirection: 'row', flexWrap: 'wrap', backgroundColor: 'white' }}>
        {shopTasks.records.map((row) => (
          <View key={row.shop_id} style={{ alignItems: 'center' }}>
            <CircleRate values={row} width={100} height={100} />
            <Text>{row.shop_name}</Text>
          </View>
        ))}
        {[0, 0.004, 1, 1.2, -0.5, null].map((complete_rate) => (
          <CircleRate key={complete_rate} values={{ complete_rate }} width={100} height={100} />
        ))}
        {[0, 0.25, 0.5, 1, 1.2, -0.1, null].map((value) => (
          <Gauge key={value} value={value} width={105} />
        ))}
      </View>
      <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 8, backgroundColor: '#1FA3FF' }}>
        {Object.entries(AppIconImages).map(([name, Icon]) => (
          <Icon key={name} />
        ))}
        {Object.entries(ImageIcon).map(([name, Icon]) => (
          <Icon key={name} />
        ))}
      </View>
      <LineChart
        width={600}
        color="#E7BA5A"
        points={Array.from({ length: 40 }, (_, i) => ({
          label: `3.${i + 1}`,
          value: (i * 37) % 90,
        }))}
      />
      <LineChart width={360} points={[{ label: '3.1', value: 12 }]} />
      <LineChart width={360} points={[]} />
    </ScrollView>
  );
}

/** Preview scenes that draw the components of the dashboards for shops and districts. */
export const shopDataWidgets: Scene[] = [
  {
    key: 'shopFigures',
    title: '门店数据',
    screen: Dashboard,
    props: { scopeType: ShopDataConstants.SHOP },
  },
  {
    key: 'districtFigures',
    title: '分区数据',
    screen: Dashboard,
    props: { scopeType: ShopDataConstants.GLOBAL },
  },
  { key: 'dataWidgets', title: '数据图表和选择', screen: Widgets },
];
