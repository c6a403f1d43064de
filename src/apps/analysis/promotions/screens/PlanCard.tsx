/*
 * Shows one promotion as a card with its score, its main figures and a foot that depends on its
 * sales. With sales, the foot opens the detail screen for the same plan and district. Without
 * them, it is a plain hint that can't be pressed.
 */
import { StyleSheet, View } from 'react-native';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { Text } from '#components/text/Text.tsx';
import { type Fact, Facts } from '#features/data_screens/Facts.tsx';
import { promotionColors } from '#features/data_screens/promotion_colors.ts';
import type { Code } from '#features/shop_data/records.ts';
import { Formatter } from '#shell/common/formatter.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { inShortYuan, inYuan } from '../amounts';
import type { PromotionPlanRow } from '../promotions';
import { planScene } from './PlanScreen';

interface PlanCardProps {
  plan: PromotionPlanRow;
  /**
   * Null stands for all districts. It is only passed on, so that the detail screen covers the same
   * district as the card.
   */
  districtCode: Code | null;
}

/**
 * Sales that are undefined leave their value empty, while an empty `related_num` reads "0件". Sales
 * of 9,999 get the label without a colon, and sales of 10,000 the one with it.
 */
const factsOf = (plan: PromotionPlanRow): Fact[] => [
  [
    // `Facts` adds no space to a label that ends with a colon. That leaves more room for a long amount.
    (plan.sales ?? 0) >= 10_000 ? '销售额:' : '销售额',
    plan.sales === undefined ? '' : inShortYuan(plan.sales),
  ],
  ['毛利率', Formatter.formatPercent(plan.profit_rate)],
  ['日均人效', inYuan(plan.human_effect)],
  ['日均坪效', inYuan(plan.floor_effect)],
  ['连单数', `${plan.related_num || 0}件`],
  ['客单价', inYuan(plan.per_customer_sales)],
];

/** A promotion with its main results. */
export function PlanCard({ plan, districtCode }: PlanCardProps) {
  const router = useRouter();
  const { plan_id: planId, label, type, score, sales } = plan;
  // The foot goes by the truth of `sales`, so 0 counts as not ready, just like undefined. A score
  // that is null or undefined shows as 0. An empty `label` goes to the detail screen as undefined,
  // not as an empty title.
  return (
    <View style={local.card}>
      <View style={local.head}>
        <View style={[local.marker, { backgroundColor: promotionColors.get(type) }]} />
        <Text numberOfLines={1} style={local.label}>
          {label}
        </Text>
        <Text style={local.score}>
          <Text style={local.points}>{score ?? 0}</Text>分
        </Text>
      </View>
      <Facts facts={factsOf(plan)} valueStyle={local.value} />
      {sales ? (
        <Touchable
          onPress={() =>
            router.open(planScene, { planId, districtCode, title: label || undefined })
          }
          style={local.foot}
        >
          <Glyph name="eye-outline" size={18} color={Theme.DEPUTY_COLOR} />
          <Text style={[local.hint, local.link]}>查看活动详情</Text>
        </Touchable>
      ) : (
        <View style={local.foot}>
          <Glyph name="timer-sand" size={18} color={Theme.CAPTION_TEXT_COLOR} />
          <Text style={local.hint}>活动数据尚未生成</Text>
        </View>
      )}
    </View>
  );
}

/**
 * Only `label` stretches, so a long one is cut off after one line and the score keeps its place.
 * Both kinds of foot share a height of 44, so a card doesn't change its height once sales arrive.
 */
const local = StyleSheet.create({
  card: { marginHorizontal: 8, marginVertical: 4, borderRadius: 8, backgroundColor: Theme.WHITE },
  head: { ...styles.layoutRowStartCenter, paddingTop: 12, paddingHorizontal: 12 },
  marker: { width: 4, height: 16, marginRight: 8, borderRadius: 2 },
  label: { flex: 1, fontSize: 15, lineHeight: 20, fontWeight: '600', color: Theme.TEXT_COLOR },
  score: { marginLeft: 8, fontSize: 12, color: Theme.CAPTION_TEXT_COLOR },
  points: { ...styles.number, fontSize: 18, color: Theme.DANGER_COLOR },
  value: { color: Theme.DANGER_COLOR },
  foot: { ...styles.bt, ...styles.layoutRowCenterCenter, gap: 6, height: 44 },
  hint: { fontSize: 13, color: Theme.CAPTION_TEXT_COLOR },
  link: { color: Theme.DEPUTY_COLOR },
});
