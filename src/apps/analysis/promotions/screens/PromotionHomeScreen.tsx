/*
 * Shows the promotions for a month and a district, both of which can be changed above the list.
 * The districts load first, as the district found among them is needed for the parameters of the
 * plans. The month is kept in the store, the chosen district only in this component.
 */
import dayjs from 'dayjs';
import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { SimplePagedList } from '#components/list/SimplePagedList.tsx';
import { LoadedView } from '#components/loading/LoadedView.tsx';
import { MonthSteps } from '#features/data_screens/MonthSteps.tsx';
import type { Code } from '#features/shop_data/records.ts';
import { SelectBar, SelectButton } from '#features/shop_data/widgets/select_bars.tsx';
import { styles } from '#shell/common/styles.ts';
import { useLaunch } from '#shell/launch.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { useLoaded, useSlice } from '#store/hooks.ts';
import {
  chosenMonth,
  districts,
  MonthAction,
  type PromotionPlanRow,
  summaryStatistics,
} from '../promotions';
import { districtSelectScene } from './DistrictSelectScreen';
import { PlanCard } from './PlanCard';

/** The promotions of a month in one district, or in all of them. */
export function PromotionHomeScreen() {
  const { params } = useLaunch();
  const router = useRouter();
  const dispatch = useDispatch();
  // The current month applies until one is chosen.
  const month = useSlice({ chosenMonth }).month ?? dayjs().format('YYYY-MM');
  // The district of the launch is only the initial value. Later choices replace it.
  const [chosenCode, setChosenCode] = useState<Code | null>(params.district ?? null);
  const districtChoices = useLoaded(districts, {});
  // A link gives the district's code as a text. If that district is gone, the first choice applies: all districts.
  const district =
    districtChoices.result.find(({ code }) => String(code) === String(chosenCode)) ??
    districtChoices.result[0];
  // Taken from the district that was found, not from `chosenCode`. If a link gives "12" and the
  // list has the number 12, the number is passed on, which the strict comparison in the select
  // screen needs.
  const districtCode = district?.code ?? null;
  // `districtCode` can't tell whether the districts are there, because null also stands for all
  // districts. So `district` decides whether there are parameters yet.
  const plans = useLoaded(summaryStatistics, district && { districtCode, month });
  // The function stays the same until the district changes, so other redraws of the screen don't
  // give the list a new one.
  const drawPlan = useCallback(
    ({ item }: { item: PromotionPlanRow }) => <PlanCard plan={item} districtCode={districtCode} />,
    [districtCode],
  );
  return (
    <View style={styles.navBodyStyle}>
      <LoadedView store={districtChoices}>
        <SelectBar label="选择分区">
          <SelectButton
            icon="District"
            chosen={district}
            onPress={() =>
              router.open(districtSelectScene, { current: districtCode, onChoose: setChosenCode })
            }
          />
        </SelectBar>
        <MonthSteps
          month={month}
          onChange={(next) => dispatch(MonthAction.viewMonth(next))}
          format="YYYY年MM月"
        />
        <SimplePagedList
          store={plans}
          itemView={drawPlan}
          empty="暂无数据..."
          contentContainerStyle={local.plans}
        />
      </LoadedView>
    </View>
  );
}

const local = StyleSheet.create({ plans: { paddingVertical: 4 } });
