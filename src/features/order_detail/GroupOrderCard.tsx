import { StyleSheet, View } from 'react-native';
import { Button } from '#components/buttons/Button.tsx';
import { Card } from '#components/layout/Card.tsx';
import { Text } from '#components/text/Text.tsx';
import { Formatter } from '#shell/common/formatter.ts';
import { formatExactYuan } from '#shell/common/money.ts';
import { Theme } from '#shell/common/theme.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { type Answer, figure, type Id, id, record, required, text } from '#store/answer.ts';
import { memberScene } from '../member_profiles/MemberDetailScreen';
import { RoundPicture } from '../member_profiles/RoundPicture';
import { orderDetailScene } from './OrderDetailScreen';

/** An order of a group purchase that a guide has shared. */
export const groupOrder = record({
  id: required(id),
  product_name: text,
  avatar: text,
  member_name: text,
  member_phone: text,
  member_no: text,
  created_at: text,
  /** Yuan. */
  reward: figure,
  /**
   * The level of a reward for sharing: 1 if the guide shared the product with the buyer, 2 if somebody else passed the
   * guide's share on. Missing for other rewards.
   */
  reward_type: figure,
});
export type GroupOrder = Answer<typeof groupOrder>;

export function GroupOrderCard({ order }: { order: GroupOrder }) {
  const router = useRouter();
  const { id, product_name, avatar, member_name, member_phone, member_no } = order;
  const { created_at, reward, reward_type } = order;
  const lines = [
    `会员名: ${member_name}`,
    `会员手机号: ${member_phone}`,
    `下单日期: ${Formatter.formatDay(created_at)}`,
    `成团奖励: ${formatExactYuan(reward)}`,
  ];
  if (reward_type) {
    // An order has only one reward, which is shown under both names.
    lines.push(`分销层级: ${reward_type}级`, `分销奖励: ${formatExactYuan(reward ?? 0)}元`);
  }
  return (
    <Card title={product_name}>
      <View style={local.facts}>
        <RoundPicture avatar={avatar} size={76} />
        <View style={local.lines}>
          {lines.map((line) => (
            <Text key={line} style={local.line}>
              {line}
            </Text>
          ))}
        </View>
      </View>
      <View style={local.buttons}>
        <Button
          plain
          size="small"
          text="会员信息"
          disabled={!member_no}
          style={local.button}
          // Opened by key, because the mini app may have registered this scene with its own settings.
          onPress={() => router.open(memberScene.key, { params: { memberNo: member_no } })}
        />
        <Button
          plain
          size="small"
          text="订单信息"
          style={local.button}
          onPress={() => router.open(orderDetailScene, { params: { url: groupOrderPath(id) } })}
        />
      </View>
    </Card>
  );
}

/** The back-end's path of a group order. */
export const groupOrderPath = (id: Id) =>
  `/api/group_statistics/group_orders/${encodeURIComponent(id)}.json`;

const local = StyleSheet.create({
  facts: { flexDirection: 'row', gap: 12, padding: 12 },
  lines: { flex: 1 },
  line: { fontSize: 13, lineHeight: 21, color: Theme.TEXT_COLOR },
  buttons: { flexDirection: 'row', gap: 12, paddingHorizontal: 12, paddingBottom: 12 },
  button: { flex: 1 },
});
