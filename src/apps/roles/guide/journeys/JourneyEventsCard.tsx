import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { Card } from '#components/layout/Card.tsx';
import { LoadFailed } from '#components/loading/LoadFailed.tsx';
import { Text } from '#components/text/Text.tsx';
import { Formatter } from '#shell/common/formatter.ts';
import { fenToYuanText, formatExactYuan, yuanToFen } from '#shell/common/money.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import type { RecordSlice } from '#store/loaded_slices.ts';
import { journeyStyles } from './journey_pieces';
import type { JourneyEvent } from './journey_records';

interface JourneyEventsCardProps {
  store: RecordSlice<JourneyEvent[]>;
  journeyLabel: string;
  reload: () => void;
}

/** Today's purchases and returns, with the guide's rewards for them. */
export const JourneyEventsCard = ({ store, journeyLabel, reload }: JourneyEventsCardProps) => (
  <Card title="今日旅程动态" color={Theme.DEPUTY_COLOR} bodyStyle={local.events}>
    {store.loading && <ActivityIndicator style={local.busy} />}
    {store.loaded && !store.result.length && (
      <Text style={journeyStyles.none}>暂无今日旅程动态</Text>
    )}
    {store.result.map((event, index) => (
      <EventRow key={index} event={event} journeyLabel={journeyLabel} />
    ))}
    {!!store.error && <LoadFailed onRetry={reload} />}
  </Card>
);

/** Adds in fen: in yuan, 0.1 and 0.2 make 0.30000000000000004. */
const sumOf = (...yuan: (number | undefined)[]) =>
  yuan.reduce<number>((fen, amount) => fen + yuanToFen(amount), 0);

/** The lines about the rewards of an event. */
function rewardLines({
  valid_qty,
  journey_rewards: rewards,
  commission_reward_amount,
}: JourneyEvent) {
  const isLoss = valid_qty < 0;
  const verb = isLoss ? '我失去' : '我获得';
  return [
    ...rewards.map(({ round, position, amount }, index) => ({
      text: `${index === 0 ? verb : ''}第${round}次旅程站点${position}奖金`,
      amount,
    })),
    {
      text: `${isLoss && !rewards.length ? verb : ''}销售提成`,
      amount: commission_reward_amount,
    },
  ];
}

function EventRow({ event, journeyLabel }: { event: JourneyEvent; journeyLabel: string }) {
  const { order_time, valid_qty, member_phone, order_items, order_no, shop_name } = event;
  const isSale = valid_qty > 0;
  const sum = sumOf(event.journey_reward_amount, event.commission_reward_amount);
  return (
    <View style={local.event}>
      <View style={local.time}>
        <Text style={journeyStyles.caption}>
          {Formatter.formatDateTime(order_time, 'HH:mm:ss')}
        </Text>
        {!isSale && <Text style={[journeyStyles.caption, journeyStyles.red]}>退单</Text>}
      </View>
      <View style={[local.box, !isSale && local.returned]}>
        <View style={journeyStyles.pair}>
          <View style={journeyStyles.values}>
            {rewardLines(event).map(({ text, amount }) => (
              <Text key={text} style={journeyStyles.text}>
                {text}
                <Text style={journeyStyles.red}>{formatExactYuan(amount)}</Text>元
              </Text>
            ))}
          </View>
          <Text style={[styles.number, local.sum, !isSale && journeyStyles.red]}>
            {isSale ? '+' : ''}
            {fenToYuanText(sum)}
          </Text>
        </View>
        <Text style={journeyStyles.text}>
          会员<Text style={local.mark}>{member_phone}</Text>购买
          {order_items.map(({ qty, name }, index) => (
            <Text key={index}>
              <Text style={local.mark}>{qty}</Text>听{name},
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

const local = StyleSheet.create({
  events: { padding: 10, gap: 10 },
  busy: { margin: 8 },
  event: { flexDirection: 'row', gap: 8 },
  time: { width: 54, paddingTop: 8 },
  box: { flex: 1, padding: 10, borderRadius: 8, backgroundColor: Theme.GRAY_1 },
  returned: { backgroundColor: '#FDECEC' },
  sum: { fontSize: 16, lineHeight: 21, color: Theme.DEPUTY_COLOR },
  mark: { color: Theme.DEPUTY_COLOR },
  value: { flexShrink: 1, textAlign: 'right' },
});
