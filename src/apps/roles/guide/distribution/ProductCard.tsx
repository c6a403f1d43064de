/*
 * Draws one shareable product: its name and end time, the number of orders with a link to share
 * it, and the rewards earned so far beside the rates for one unit. It keeps no state and opens
 * nothing itself; both taps go to the caller, which holds the poster and the rules popup.
 */
import { StyleSheet, View } from 'react-native';
import { ArrowLink } from '#components/buttons/ArrowLink.tsx';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { Card } from '#components/layout/Card.tsx';
import { Text } from '#components/text/Text.tsx';
import { Formatter } from '#shell/common/formatter.ts';
import { formatExactYuan } from '#shell/common/money.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import type { DistributionProduct } from './distribution';

interface ProductCardProps {
  product: DistributionProduct;
  onShare: () => void;
  onExplain: () => void;
}

/** The reward for one unit. If it is missing, the line has nothing in its place: "3+元/个". */
const rewardText = (reward?: number) => (reward == null ? '' : formatExactYuan(reward));

/** A product that the guide may share, with the rewards. */
export function ProductCard({ product, onShare, onExplain }: ProductCardProps) {
  const { product_name, end_time, reward_order_size, rewards } = product;
  // An empty text drops the end time altogether. The `!!` below turns it into false, because React
  // Native does not accept a bare string directly inside a view.
  const end = Formatter.formatMinute(end_time);
  // `rewards` is the amount for the product as a whole, while the small lines on the right give
  // rates per unit. Those go through `rewardText`, which blanks only a missing rate: a rate of 0
  // is still printed.
  return (
    <Card
      titleStyle={local.head}
      CardTitleComponent={
        <>
          <Text accessibilityRole="header" numberOfLines={2} style={local.title}>
            {product_name}
          </Text>
          {!!end && <Text style={local.end}>{end}结束</Text>}
        </>
      }
    >
      <View style={local.line}>
        <Text style={local.label}>分销订单</Text>
        <Text style={[styles.number, local.value]}>{reward_order_size}单</Text>
        <ArrowLink text="去分销" onPress={onShare} />
      </View>
      <View style={[local.line, styles.bt]}>
        <Text style={local.label}>分销奖励</Text>
        <Text style={[styles.number, local.value]}>{formatExactYuan(rewards)}元</Text>
        <View style={local.rates}>
          <Text style={local.rate}>
            {`分销奖励${rewardText(product.kol_level_one_reward)}+${rewardText(product.kol_level_two_reward)}元/个`}
          </Text>
          <Text
            style={local.rate}
          >{`自购奖励${rewardText(product.kol_self_buy_reward)}元/个`}</Text>
        </View>
        <Touchable
          accessibilityLabel="分销奖励规则"
          hitSlop={12}
          onPress={onExplain}
          style={local.help}
        >
          <Glyph name="help-circle" size={18} color={Theme.DEPUTY_COLOR} />
        </Touchable>
      </View>
    </Card>
  );
}

/**
 * One line of the name needs 20 points plus margins of 6 above and below, 32 in all, so the
 * minimum of 34 applies. Two lines need 52, and the head grows. In the lines below, `value` takes
 * the spare width and pushes what follows to the right edge, and `rates` may shrink to make room.
 */
const local = StyleSheet.create({
  // Grows with the name, because similar products often differ only in the last words.
  head: { height: 'auto', minHeight: 34 },
  title: {
    flex: 1,
    marginVertical: 6,
    marginLeft: 10,
    fontSize: 14,
    lineHeight: 20,
    color: Theme.TEXT_COLOR,
  },
  end: { marginHorizontal: 10, fontSize: 12, color: Theme.CAPTION_TEXT_COLOR },
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 44,
    marginHorizontal: 12,
    paddingVertical: 6,
  },
  label: { fontSize: 13, color: Theme.CAPTION_TEXT_COLOR },
  value: { flexGrow: 1, marginHorizontal: 8, fontSize: 15, color: Theme.DANGER_COLOR },
  rates: { flexShrink: 1 },
  rate: { fontSize: 11, lineHeight: 16, textAlign: 'right', color: Theme.CAPTION_TEXT_COLOR },
  help: { marginLeft: 8 },
});
