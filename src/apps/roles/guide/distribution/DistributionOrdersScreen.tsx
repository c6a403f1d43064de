import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { Button } from '../../../../components/Button';
import { Card } from '../../../../components/Card';
import { SimplePagedList } from '../../../../components/SimplePagedList';
import { Text } from '../../../../components/Text';
import { GuideStoreActions } from '../../../../guide/guide_actions';
import { MemberAvatar } from '../../../../members/MemberAvatar';
import { memberScene } from '../../../../members/MemberDetailScreen';
import { Formatter } from '../../../../shell/common/formatter';
import { styles } from '../../../../shell/common/styles';
import { Theme } from '../../../../shell/common/theme';
import { useRouter } from '../../../../shell/router/hooks';
import type { Scene } from '../../../../shell/router/router';
import { useLoaded } from '../../../../store/hooks';
import { GuidePeriodBar } from '../GuidePeriodBar';
import { orderDetailScene } from '../orders/OrderDetailScreen';
import type { GuidePeriod } from '../periods';
import { type DistributionOrder, distributionOrders } from './distribution';

const { DistributionOrderAction } = GuideStoreActions;

interface DistributionOrdersScreenProps {
  params: { dateType?: GuidePeriod };
}

/** The group purchases that came by the guide, with what they brought. */
export function DistributionOrdersScreen({ params }: DistributionOrdersScreenProps) {
  const dispatch = useDispatch();
  const [period, setPeriod] = useState(params?.dateType || 'today');
  const load = DistributionOrderAction.loadDistributionOrder(period);
  const list = useLoaded({ distributionOrders }, load);
  return (
    <View style={styles.navBodyStyle}>
      <GuidePeriodBar period={period} onChoose={setPeriod} />
      <SimplePagedList
        store={list}
        load={() => dispatch(load)}
        refresh={() => dispatch(DistributionOrderAction.refreshDistributionOrder(period))}
        loadMore={() =>
          dispatch(DistributionOrderAction.loadMoreDistributionOrder(period, list.page + 1))
        }
        empty="没有找到相关数据"
        itemView={drawOrder}
      />
    </View>
  );
}

const drawOrder = ({ item }: { item: DistributionOrder }) => <OrderCard order={item} />;

function OrderCard({ order }: { order: DistributionOrder }) {
  const router = useRouter();
  const { id, product_name, avatar, member_name, member_phone, member_no } = order;
  const { created_at, reward, reward_type } = order;
  const lines = [
    `会员名: ${member_name ?? ''}`,
    `会员手机号: ${member_phone ?? ''}`,
    `下单日期: ${Formatter.formatDateTime(created_at, 'YYYY-MM-DD')}`,
    `成团奖励: ${reward ?? ''}`,
    ...(reward_type ? [`分销层级: ${reward_type}级`, `分销奖励: ${reward ?? 0}元`] : []),
  ];
  const url = `/api/group_statistics/group_orders/${encodeURIComponent(id)}.json`;
  return (
    <Card title={product_name}>
      <View style={local.facts}>
        <MemberAvatar avatar={avatar} />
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
          style={local.button}
          onPress={() => router.open(memberScene, { params: { memberNo: member_no } })}
        />
        <Button
          plain
          size="small"
          text="订单信息"
          style={local.button}
          onPress={() => router.open(orderDetailScene, { params: { url, id } })}
        />
      </View>
    </Card>
  );
}

/** The mini app gives every screen its user. */
export const distributionDetailScene: Scene<DistributionOrdersScreenProps> = {
  key: 'distributionDetail',
  title: '分销明细',
  screen: DistributionOrdersScreen,
};

const local = StyleSheet.create({
  facts: { flexDirection: 'row', gap: 12, padding: 12 },
  lines: { flex: 1 },
  line: { fontSize: 13, lineHeight: 21, color: Theme.TEXT_COLOR },
  buttons: { flexDirection: 'row', gap: 12, paddingHorizontal: 12, paddingBottom: 12 },
  button: { flex: 1 },
});
