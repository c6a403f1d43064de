/*
 * Shows check-in results for the month of the chosen period, at one of two levels: a paged list of
 * shops or a table of guides. The period's start date picks the activity, and the activity's id,
 * the district, the month and the checkbox form one query. The level switch decides which of two
 * loads receives that query. The same switch picks the statistics for the summary, the wording and
 * the body. Pressing a shop opens its own screen with the row, the month and the activity id.
 */
import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { Pills } from '#components/bars/Pills.tsx';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Checkbox } from '#components/form/Checkbox.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { PayIcons } from '#components/icon/PayIcons.tsx';
import { SimplePagedList } from '#components/list/SimplePagedList.tsx';
import { LoadedView } from '#components/loading/LoadedView.tsx';
import { Text } from '#components/text/Text.tsx';
import { Formatter } from '#shell/common/formatter.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { useLoaded, useSlice } from '#store/hooks.ts';
import {
  guiderProductSharingTask,
  queryShop,
  shopProductSharingTask,
} from '../shop_data/assessments';
import type { ShopAssessmentRow } from '../shop_data/people_records';
import { ShopDataActions } from '../shop_data/shop_data_actions';
import { CircleRate } from '../shop_data/widgets/CircleRate';
import { ActivityBar, CheckInSummary, guideCheckInColumns, useActivity } from './check_ins';
import { DataScreen } from './DataScreen';
import { DataTable } from './DataTable';
import { dashboardScenes } from './dashboard_scenes';
import { FiguresCard, MoreButton } from './figures';
import { Bar, BarLabel } from './PeriodBar';
import { usePeriod } from './period';
import { shopCheckInScene } from './ShopCheckInScreen';
import { type DashboardProps, useScope } from './scope';

const { setQueryShop } = ShopDataActions.ProductSharingTaskAction;

/**
 * The values exist only for the pills. The store holds a boolean instead, so "shop" is saved as
 * true and "guide" as false, and the boolean is turned back into a value for the chosen pill.
 */
const levels = [
  { label: '门店', value: 'shop' },
  { label: '导购', value: 'guide' },
];

/** The results of a district's shops or guides in the month's check-in activities. */
function DistrictCheckInScreen({ dashboard }: DashboardProps) {
  const dispatch = useDispatch();
  const router = useRouter();
  const scope = useScope(dashboard);
  const period = usePeriod();
  const activity = useActivity(period.startDate);
  // Kept in the store, so that the screen opens again as the user left it.
  const showsShops = useSlice({ queryShop });
  // Starts checked, so the first query asks for the uncompleted ones alone. Both levels share this
  // state, so the choice survives a switch between shops and guides while the screen stays
  // mounted.
  const [uncompletedOnly, setUncompletedOnly] = useState(true);

  const month = period.startDate;
  // The id is null until an activity is there, and also in a month without one. The query is still
  // passed on in that case, because only `scope.query` and the level decide that.
  const taskId = activity?.id ?? null;
  const query = { districtId: scope.district?.code, taskId, month, uncompletedOnly };
  // Both loads are called on every render, as React's rules for hooks demand, but at most one gets
  // the query. With `scope.query` set and shops chosen, this one gets it and the guides get null.
  // With guides chosen it is the reverse, and without `scope.query` both get null.
  const shops = useLoaded(shopProductSharingTask, scope.query && showsShops ? query : null);
  const guides = useLoaded(guiderProductSharingTask, scope.query && !showsShops ? query : null);
  // Has to follow the same switch as the loads above, or the summary would count one level while
  // the body lists the other.
  const { statisticData } = showsShops ? shops : guides;
  const who = showsShops ? '门店' : '导购';

  // The function stays the same until the router, month or activity changes, so the list is not
  // handed a new row renderer on each render. Month and activity id must stay in the dependencies,
  // or a press after a change of month would open the shop with the old ones.
  const drawShop = useCallback(
    ({ item }: { item: ShopAssessmentRow }) => (
      <ShopRow
        shop={item}
        onPress={() => router.open(shopCheckInScene, { params: { shop: item, month, taskId } })}
      />
    ),
    [router, month, taskId],
  );
  // Built once for both levels: the shops show it as the header of their list, and only after they
  // have loaded, while the guides show it above their table. The count comes from a different
  // field for each level and is undefined as long as there are no statistics.
  const summary = (
    <CheckInSummary
      statistics={statisticData}
      who={who}
      count={showsShops ? statisticData?.shops_count : statisticData?.guiders_count}
      helperId={showsShops ? 'SJPT_V1' : 'SJPT_V2'}
    >
      <Checkbox
        value={uncompletedOnly}
        size={16}
        checkedColor="#517EFF"
        label={`仅展示未达标${who}`}
        onChange={setUncompletedOnly}
        style={local.filter}
      />
    </CheckInSummary>
  );
  return (
    <DataScreen
      hasList={showsShops}
      scope={scope}
      title="打卡考核"
      titleWithNameOf="district"
      bar={
        <>
          <Bar>
            <BarLabel text="统计维度" />
            <Pills
              options={levels}
              chosen={showsShops ? 'shop' : 'guide'}
              onChoose={(level) => dispatch(setQueryShop(level === 'shop'))}
            />
          </Bar>
          <ActivityBar period={period} activity={activity} />
        </>
      }
      // The list of shops refreshes itself.
      refreshes={[guides]}
    >
      {showsShops ? (
        <SimplePagedList
          store={shops}
          itemView={drawShop}
          onEndReachedThreshold={2}
          ListHeaderComponent={shops.loaded ? summary : null}
          empty={
            <View style={local.empty}>
              <PayIcons.Empty size={110} color="#999" />
              <Text style={local.none}>无门店打卡活动信息</Text>
            </View>
          }
        />
      ) : (
        <LoadedView store={guides}>
          {summary}
          <FiguresCard
            hideTitle
            CardFooterComponent={<MoreButton pages={guides} text="点击加载更多" />}
          >
            <DataTable columns={guideCheckInColumns} rows={guides.records} />
          </FiguresCard>
        </LoadedView>
      )}
    </DataScreen>
  );
}

export const { district: districtCheckInScene } = dashboardScenes({
  key: 'productSharingTaskAssessment',
  title: '打卡考核',
  screen: DistrictCheckInScreen,
});

/**
 * Labels serve as React keys, so they must differ from one another. A figure of null or undefined
 * is drawn as "-", while 0 stays "0", because `??` does not replace zero.
 */
function ShopRow({ shop, onPress }: { shop: ShopAssessmentRow; onPress: () => void }) {
  const figures = [
    ['应打卡人次', shop.records_count],
    ['达标人次', shop.completed_count],
    ['实打卡人次', shop.started_count],
    ['执行打卡率', Formatter.formatPercent(shop.execution_rate, 1)],
  ];
  return (
    <Touchable onPress={onPress} style={local.shop}>
      <View style={local.texts}>
        <Text numberOfLines={1} style={local.name}>
          {shop.shop_name}
        </Text>
        <View style={local.figures}>
          {figures.map(([label, figure]) => (
            <Text key={label} style={local.label}>
              {label} <Text style={local.figure}>{figure ?? '-'}</Text>
            </Text>
          ))}
        </View>
      </View>
      <CircleRate values={shop} width={100} height={100} />
      <Glyph name="chevron-right" size={20} color="#517EFF" />
    </Touchable>
  );
}

/**
 * The fixed row height of 108 leaves 8 points around the circle of 100. Labels take half the
 * width, so the four figures fill two lines: 22 for the name, 6 of margin, twice 18 and a gap of 4
 * make 68, which fits beside the circle at normal text size.
 */
const local = StyleSheet.create({
  filter: { alignSelf: 'flex-start', margin: 10 },
  empty: { ...styles.layoutCenterCenter, flex: 1, gap: 12, paddingVertical: 40 },
  none: { fontSize: 14, color: Theme.CAPTION_TEXT_COLOR },
  shop: {
    ...styles.layoutRowStartCenter,
    height: 108,
    paddingLeft: 12,
    paddingRight: 6,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: '#dadada',
    backgroundColor: Theme.WHITE,
  },
  texts: { flex: 1 },
  name: { fontSize: 15, lineHeight: 22, color: '#517EFF' },
  figures: { flexDirection: 'row', flexWrap: 'wrap', marginTop: 6, rowGap: 4 },
  label: { width: '50%', fontSize: 12, lineHeight: 18, color: Theme.CAPTION_TEXT_COLOR },
  figure: { color: Theme.TEXT_COLOR },
});
