/*
 * Shows today's events on a journey, each with the rewards it brought or cost the guide. The card
 * maps the store's result to `EventRow`, which draws the time, the sum and the purchase, and takes
 * the worded rewards from `rewardLines`. Loading, empty, loaded and failed are separate
 * conditions, not exclusive branches, so rows that are already there stay visible beside a spinner
 * or a retry.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { Card } from '#components/layout/Card.tsx';
import { LoadFailed } from '#components/loading/LoadFailed.tsx';
import { Text } from '#components/text/Text.tsx';
import { Formatter } from '#shell/common/formatter.ts';
import { fenToYuanText, formatExactYuan, yuanToFen } from '#shell/common/money.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import type { Reloads } from '#store/hooks.ts';
import type { RecordSlice } from '#store/loaded_slices.ts';
import { journeyStyles } from './journey_pieces';
import type { JourneyEvent } from './journey_records';

interface JourneyEventsCardProps {
  /**
   * The result is mapped without a check, also while loading or after a failure, so it has to be
   * an array from the start.
   */
  store: RecordSlice<JourneyEvent[]> & Reloads;
  journeyLabel: string;
}

/** Today's purchases and returns, with the guide's rewards for them. */
export const JourneyEventsCard = ({ store, journeyLabel }: JourneyEventsCardProps) => (
  <Card title="今日旅程动态" color={Theme.DEPUTY_COLOR} bodyStyle={local.events}>
    {store.loading && <ActivityIndicator style={local.loading} />}
    {store.loaded && !store.result.length && (
      <Text style={journeyStyles.none}>暂无今日旅程动态</Text>
    )}
    {store.result.map((event, index) => (
      <EventRow key={index} event={event} journeyLabel={journeyLabel} />
    ))}
    {!!store.error && <LoadFailed onRetry={store.reload} />}
  </Card>
);

/** Names the guide's rewards for an event. */
function rewardLines(event: JourneyEvent) {
  // Round and position together tell the stations apart. `EventRow` uses the text as key, so a
  // station should occur once per round within an event.
  const stationRewards = event.journey_rewards.map(({ round, position, amount }) => ({
    text: `第${round}次旅程站点${position}奖金`,
    amount,
  }));
  // The commission goes last and is listed even if its amount is 0, so there is at least one
  // reward line.
  const commission = { text: '销售提成', amount: event.commission_reward_amount };
  const rewards = [...stationRewards, commission];
  // Only a negative quantity counts as a loss. An event of -2 cans without stations gives the
  // single line "我失去销售提成".
  const isLoss = event.valid_qty < 0;
  // A sale that reaches no station shows its commission without a verb.
  if (!isLoss && stationRewards.length === 0) return rewards;
  // The verb opens the first line only and governs those below it. A sale that reaches station 1
  // of round 1 reads "我获得第1次旅程站点1奖金" and then "销售提成".
  const verb = isLoss ? '我失去' : '我获得';
  return rewards.map(({ text, amount }, index) => ({
    text: index === 0 ? verb + text : text,
    amount,
  }));
}

/**
 * Draws the sum of both rewards beside their separate lines. A station reward of 5 yuan and a
 * commission of 1.2 add up to 500 + 120 = 620 fen, which is turned back into yuan for display.
 */
function EventRow({ event, journeyLabel }: { event: JourneyEvent; journeyLabel: string }) {
  const { order_time, valid_qty, member_phone, order_items, order_no, shop_name } = event;
  // An event of 0 cans is drawn as a return too, although `rewardLines` calls its rewards gained.
  const isReturn = valid_qty <= 0;
  // Added in fen, because 0.1 + 0.2 yuan would make 0.30000000000000004.
  const sum = yuanToFen(event.journey_reward_amount) + yuanToFen(event.commission_reward_amount);
  // Only a sale gets a plus sign in front of the sum; the sum of a return is printed as it is
  // formatted. The items of an order are keyed by index, since two of them may carry the same
  // name.
  return (
    <View style={local.event}>
      <View style={local.time}>
        <Text style={journeyStyles.caption}>
          {Formatter.formatDateTime(order_time, 'HH:mm:ss')}
        </Text>
        {isReturn && <Text style={[journeyStyles.caption, journeyStyles.red]}>退单</Text>}
      </View>
      <View style={[local.box, isReturn && local.returned]}>
        <View style={journeyStyles.pair}>
          <View style={journeyStyles.values}>
            {rewardLines(event).map(({ text, amount }) => (
              <Text key={text} style={journeyStyles.text}>
                {text}
                <Text style={journeyStyles.red}>{formatExactYuan(amount)}</Text>元
              </Text>
            ))}
          </View>
          <Text style={[styles.number, local.sum, isReturn && journeyStyles.red]}>
            {isReturn ? '' : '+'}
            {fenToYuanText(sum)}
          </Text>
        </View>
        <Text style={journeyStyles.text}>
          会员<Text style={local.highlight}>{member_phone}</Text>购买
          {order_items.map(({ qty, name }, index) => (
            <Text key={index}>
              <Text style={local.highlight}>{qty}</Text>听{name},
            </Text>
          ))}
          加入{journeyLabel}，成为我的旅程会员
        </Text>
        <View style={journeyStyles.pair}>
          <Text style={journeyStyles.caption}>单号:</Text>
          <Text style={[journeyStyles.caption, local.value]}>{order_no}</Text>
        </View>
        <View style={journeyStyles.pair}>
          <Text style={journeyStyles.caption}>门店:</Text>
          <Text style={[journeyStyles.caption, local.value]}>{shop_name}</Text>
        </View>
      </View>
    </View>
  );
}

/**
 * The fixed width of `time` lines up the boxes of all rows, and `box` takes the rest. `returned`
 * stands after `box` in the style array, so its background wins. `value` may shrink, which lets a
 * long shop name wrap inside the box; by default React Native does not shrink it.
 */
const local = StyleSheet.create({
  events: { padding: 10, gap: 10 },
  loading: { margin: 8 },
  event: { flexDirection: 'row', gap: 8 },
  time: { width: 54, paddingTop: 8 },
  box: { flex: 1, padding: 10, borderRadius: 8, backgroundColor: Theme.GRAY_1 },
  returned: { backgroundColor: '#FDECEC' },
  sum: { fontSize: 16, lineHeight: 21, color: Theme.DEPUTY_COLOR },
  highlight: { color: Theme.DEPUTY_COLOR },
  value: { flexShrink: 1, textAlign: 'right' },
});
