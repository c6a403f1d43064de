/*
 * Shows a table of the guide's rewards on one journey, filtered by period and by kind of reward.
 * Both choices are local state that starts from the scene's parameters and goes into the query of
 * `useLoaded`. The handlers of the tabs and the type button load nothing themselves, except when
 * the same type is chosen again. The table's columns are built once, outside the component.
 */
import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { PillTabs } from '#components/bars/PillTabs.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { Table } from '#components/list/Table.tsx';
import { LoadedView } from '#components/loading/LoadedView.tsx';
import { ChoiceButton } from '#components/picker/ChoiceButton.tsx';
import { Text } from '#components/text/Text.tsx';
import { Formatter } from '#shell/common/formatter.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { scene } from '#shell/router/router.ts';
import { useLoaded } from '#store/hooks.ts';
import {
  type AwardType,
  type JourneyPeriod,
  type JourneyReward,
  journeyPeriods,
} from './journey_records';
import { commerceJourneyAwards } from './journeys';
import { useGuideQuery } from './use_guide_query';

/**
 * The keys serve twice: as the values of the filter and to translate the `reward_type` of a row. A
 * type without an entry here leaves its cell without a label. The order of the entries is the
 * order of the options.
 */
const AwardTypeLabels: Record<string, string> = {
  all: '全部',
  journey: '旅程奖金',
  commission: '销售提成',
};
/**
 * `Object.entries` gives plain strings, hence the cast. The compiler does not check the keys above
 * against `AwardType`, so a new key must be one of its values.
 */
const awardTypes = Object.entries(AwardTypeLabels).map(([value, label]) => ({
  label,
  value: value as AwardType,
}));

interface CommerceJourneyAwardListProps {
  /** The period and the kind of reward that are shown first. */
  params: { journeyId: string; dateType: JourneyPeriod; awardType: AwardType };
}

/** Lists the guide's rewards of one period on a journey. */
export function CommerceJourneyAwardList({ params }: CommerceJourneyAwardListProps) {
  const { width } = useWindowDimensions();
  // The parameters are only initial values. Once the screen is mounted, other parameters do not
  // change the chosen period or type.
  const [dateType, setDateType] = useState(params.dateType);
  const [awardType, setAwardType] = useState(params.awardType);

  // The choices belong in the query, so that rewards are asked for by the period and type on
  // display.
  const query = { ...useGuideQuery(), journeyId: params.journeyId, dateType, awardType };
  const awards = useLoaded(commerceJourneyAwards, query);

  // The tabs know positions only, so `selected` and `onSelect` must both go by the order of
  // `journeyPeriods`. Choosing the current type again changes no state and would have no effect,
  // so `onRepeat` reloads the rewards.
  return (
    <View style={styles.navBodyStyle}>
      <PillTabs
        tabs={journeyPeriods.map(({ label }) => label)}
        selected={journeyPeriods.findIndex(({ period }) => period === dateType)}
        onSelect={(index) => setDateType(journeyPeriods[index]!.period)}
        fontSize={14}
        color={Theme.DEPUTY_COLOR}
      />
      <View style={local.types}>
        <Text style={local.label}>奖励类型:</Text>
        <ChoiceButton
          plain
          options={awardTypes}
          chosen={awardType}
          onChoose={setAwardType}
          onRepeat={awards.reload}
          style={local.type}
        />
      </View>
      <ScrollView contentContainerStyle={[local.table, styles.safeAreaInsetBottom]}>
        <LoadedView store={awards}>
          <Table width={width - 2 * TABLE_MARGIN} data={awards.result}>
            {columns}
          </Table>
        </LoadedView>
      </ScrollView>
    </View>
  );
}

/**
 * Used for the style's margin and for the table's width, which must agree: on a screen 390 wide,
 * the table gets 390 - 2 * 5 = 380.
 */
const TABLE_MARGIN = 5;

const { Column } = Table;
/**
 * The widths add up to 585, more than the table has on a narrow phone. A missing or zero amount
 * shows as "0" without passing through the formatter.
 */
const columns = [
  <Column
    key="time"
    title="获取时间"
    width={80}
    renderText={({ order_time }: JourneyReward) => Formatter.formatDateTime(order_time)}
  />,
  <Column
    key="type"
    title="奖励类型"
    width={55}
    renderText={({ reward_type }: JourneyReward) => AwardTypeLabels[reward_type]}
  />,
  <Column
    key="amount"
    title="提成金额"
    width={55}
    renderText={({ reward_amount }: JourneyReward) =>
      reward_amount ? Formatter.formatNumber(reward_amount, 2) : '0'
    }
  />,
  <Column
    key="order"
    title="小票号"
    width={145}
    renderText={({ order_no }: JourneyReward) => order_no}
  />,
  <Column
    key="shop"
    title="门店"
    width={65}
    renderText={({ shop_name }: JourneyReward) => shop_name}
  />,
  <Column
    key="member"
    title="会员手机号"
    width={75}
    renderText={({ member_phone }: JourneyReward) => member_phone}
  />,
  <Column
    key="bought"
    title="小票数量"
    width={55}
    renderText={({ order_qty }: JourneyReward) => String(order_qty)}
  />,
  <Column
    key="valid"
    title="有效数量"
    width={55}
    renderText={({ valid_qty }: JourneyReward) => String(valid_qty)}
  />,
];

export const journeyAwardListScene = scene({
  key: 'commerceJourneyAwardList',
  title: '奖金明细',
  screen: CommerceJourneyAwardList,
});

/**
 * A radius of 15 is half the button's height of 30, which makes its ends round.
 */
const local = StyleSheet.create({
  types: { flexDirection: 'row', alignItems: 'center', gap: 8, height: 48, paddingHorizontal: 12 },
  label: { fontSize: 14, color: Theme.TEXT_COLOR },
  type: {
    gap: 4,
    height: 30,
    paddingHorizontal: 12,
    borderRadius: 15,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: Theme.GRAY_4,
    backgroundColor: Theme.WHITE,
  },
  table: { flexGrow: 1, marginHorizontal: TABLE_MARGIN, backgroundColor: Theme.WHITE },
});
