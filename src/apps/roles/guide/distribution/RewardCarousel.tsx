/*
 * Draws a swipeable strip with one page per guide period, each with the reward, visiting members,
 * orders and sales. All pages read from the same record of figures, in which the period is part of
 * the field name, so swiping needs no request. Tapping the visitors opens the member list for the
 * period of that page.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { HelpButton } from '#components/layout/Card.tsx';
import { Swiper } from '#components/picture/Swiper.tsx';
import { Text } from '#components/text/Text.tsx';
import { formatExactYuan } from '#shell/common/money.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { type GuidePeriod, guidePeriods } from '../periods';
import { memberListScene } from '../statistics/MemberListScreen';
import type { DistributionFigures } from './distribution';

/** The guide's rewards for sharing, with a page for each period. */
export function RewardCarousel({ figures }: { figures: DistributionFigures | null }) {
  // The hook draws the strip again when the window changes size, for example on rotation. The
  // height keeps its proportion to the width: 750 points wide gives 280 high.
  const { width } = useWindowDimensions();
  // 140 points on a screen that is 375 wide.
  const height = (width / 375) * 140;
  return (
    <Swiper loop={false} height={height} style={local.pages}>
      {guidePeriods.map(({ value, label }) => (
        <Rewards key={value} period={value} label={label} figures={figures} />
      ))}
    </Swiper>
  );
}

interface RewardsProps {
  /**
   * Also the suffix of the field names in the figures, so its values must match them exactly.
   */
  period: GuidePeriod;
  label: string;
  /** Null until the figures are loaded. */
  figures: DistributionFigures | null;
}

function Rewards({ period, label, figures }: RewardsProps) {
  const router = useRouter();
  // Keeps two cases apart: without figures the result is null, but a field missing from loaded
  // figures counts as 0. For "today", `valueOf('reward')` reads `reward_today`.
  const valueOf = (name: 'reward' | 'visited_members' | 'order_num' | 'sales') =>
    figures && (figures[`${name}_${period}`] ?? 0);
  const openMembers = () =>
    router.open(memberListScene, {
      params: { title: '浏览会员', url: 'visited_members', dateType: period },
    });
  // For the two counts, null becomes a dash, so figures that are not there yet do not look like a
  // real 0. The yuan amounts pass the null on to `formatExactYuan`.
  return (
    <View style={local.page}>
      <View style={local.head}>
        <Text style={local.title}>
          {label}分销奖励{'  '}
          <Text style={[styles.number, local.reward]}>{formatExactYuan(valueOf('reward'))}</Text>元
        </Text>
        <HelpButton topic="FENXIAOJIANGLI11" />
      </View>
      <View style={local.cells}>
        <Touchable onPress={openMembers} style={local.cell}>
          <Value value={valueOf('visited_members') ?? '-'} unit="人" />
          <Text style={local.label}>{label}分销浏览会员</Text>
        </Touchable>
        <View style={local.cell}>
          <Value value={valueOf('order_num') ?? '-'} unit="单" />
          <Text style={local.label}>{label}分销订单</Text>
        </View>
        <View style={local.cell}>
          <Value value={formatExactYuan(valueOf('sales'))} unit="元" />
          <Text style={local.label}>{label}分销销售额</Text>
        </View>
      </View>
    </View>
  );
}

/**
 * The three cells share the width equally, so a long number is shrunk to fit on its one line
 * instead of being cut off. The unit is nested in the same text and shrinks with it.
 */
const Value = ({ value, unit }: { value: number | string; unit: string }) => (
  <Text numberOfLines={1} adjustsFontSizeToFit style={[styles.number, local.value]}>
    {value}
    <Text style={local.unit}>{unit}</Text>
  </Text>
);

/**
 * `unit` sets its own size and weight because nested text would otherwise inherit those of the
 * number.
 */
const local = StyleSheet.create({
  pages: { backgroundColor: Theme.WHITE },
  page: { flex: 1, paddingTop: 10, paddingHorizontal: 8 },
  head: { ...styles.layoutRowSpaceBetweenCenter, paddingLeft: 8 },
  title: { fontSize: 14, lineHeight: 26, color: Theme.TEXT_COLOR },
  reward: { fontSize: 20, color: Theme.DANGER_COLOR },
  cells: { flexDirection: 'row', marginTop: 10 },
  cell: { flex: 1, alignItems: 'center' },
  value: { fontSize: 18, lineHeight: 26, color: Theme.DEPUTY_COLOR },
  unit: { fontSize: 12, fontWeight: 'normal' },
  label: { fontSize: 12, lineHeight: 18, color: Theme.CAPTION_TEXT_COLOR },
});
