import { Pressable, StyleSheet, View } from 'react-native';
import { Card } from '../../../../components/Card';
import { Glyph } from '../../../../components/Glyph';
import { Text } from '../../../../components/Text';
import { ArrowLink } from '../../../../journeys/journey_pieces';
import { Formatter } from '../../../../shell/common/formatter';
import { styles } from '../../../../shell/common/styles';
import { Theme } from '../../../../shell/common/theme';
import type { DistributionProduct } from './distribution';

interface ProductCardProps {
  product: DistributionProduct;
  onShare: () => void;
  onExplain: () => void;
}

/** A product that the guide may share, and what that brings. */
export function ProductCard({ product, onShare, onExplain }: ProductCardProps) {
  const { product_name, end_time, reward_order_size, rewards } = product;
  const end = Formatter.formatDateTime(end_time, 'YYYY-MM-DD HH:mm');
  return (
    <Card title={product_name} secondTitle={end && `${end}结束`} titleTextStyle={local.title}>
      <View style={local.line}>
        <Text style={local.label}>分销订单</Text>
        <Text style={[styles.number, local.value]}>{reward_order_size || 0}单</Text>
        <ArrowLink text="去分销" onPress={onShare} />
      </View>
      <View style={[local.line, styles.bt]}>
        <Text style={local.label}>分销奖励</Text>
        <Text style={[styles.number, local.value]}>{rewards || 0}元</Text>
        <View>
          <Text style={local.rate}>
            {`分销奖励${product.kol_level_one_reward ?? ''}+${product.kol_level_two_reward ?? ''}元/个`}
          </Text>
          <Text style={local.rate}>{`自购奖励${product.kol_self_buy_reward ?? ''}元/个`}</Text>
        </View>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel="分销奖励规则"
          hitSlop={12}
          onPress={onExplain}
          style={({ pressed }) => [local.help, pressed && styles.pressed]}
        >
          <Glyph name="question-circle" size={18} color={Theme.DEPUTY_COLOR} />
        </Pressable>
      </View>
    </Card>
  );
}

const local = StyleSheet.create({
  title: { fontSize: 14 },
  line: { flexDirection: 'row', alignItems: 'center', minHeight: 44, marginHorizontal: 12 },
  label: { fontSize: 13, color: Theme.CAPTION_TEXT_COLOR },
  value: { flex: 1, marginLeft: 8, fontSize: 15, color: Theme.DANGER_COLOR },
  rate: { fontSize: 11, lineHeight: 16, textAlign: 'right', color: Theme.CAPTION_TEXT_COLOR },
  help: { marginLeft: 8 },
});
