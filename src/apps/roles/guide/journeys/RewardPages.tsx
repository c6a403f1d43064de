/*
 * Draws a swiper that shows a guide's rewards on one journey, one page per period. A page's head
 * shows the total and hands its period to `onOpen`. Below it, `summaries` and `onRetry` decide
 * between a spinner, a retry view and three figures. `RewardPages` looks up the summary of each
 * period and passes it to `RewardFigures`, whose presses open the lists of members or awards for
 * the same journey and period. No state is kept here, so the parent has to load the summaries and
 * clear `onRetry` when it tries again.
 */
import { ActivityIndicator, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { HelpButton } from '#components/layout/Card.tsx';
import { LoadFailed } from '#components/loading/LoadFailed.tsx';
import { Swiper } from '#components/picture/Swiper.tsx';
import { Text } from '#components/text/Text.tsx';
import { formatExactYuan } from '#shell/common/money.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { journeyAwardListScene } from './CommerceJourneyAwardList';
import { journeyMemberListScene } from './CommerceJourneyMemberList';
import { type JourneyPeriod, journeyPeriods, type RewardSummary } from './journey_records';

interface RewardPagesProps {
  journeyId: string;
  /** The journey's name, shown before the period. */
  journeyLabel?: string;
  /** The periods that get a page. */
  periods: string[];
  /** Null until the summaries are loaded. */
  summaries: RewardSummary[] | null;
  /** Loads the summaries again. Only given after a failure. */
  onRetry?: () => void;
  /** Called with the period of the page that was pressed. */
  onOpen: (period: JourneyPeriod) => void;
}

/** The guide's rewards on a journey, with a page for each period. */
export function RewardPages({
  journeyId,
  journeyLabel,
  periods,
  summaries,
  onRetry,
  onOpen,
}: RewardPagesProps) {
  const { width } = useWindowDimensions();
  // Filtering `journeyPeriods` fixes the order of the pages and drops names that it doesn't know.
  // With `periods` of "prev_month" and "today", today's page still comes first.
  const pages = journeyPeriods.filter(({ period }) => periods.includes(period));
  // A page is a third as high as the window is wide: 130 for a width of 390. The head takes 36 of
  // that and the figures 48.
  return (
    <Swiper height={Math.round(width / 3)} loop={false}>
      {pages.map(({ period, label }) => {
        // Undefined while nothing is loaded, and also when the loaded list has no entry for this
        // period. In the second case the amounts below read 0.
        const summary = summaries?.find((one) => one.period === period);
        // An empty list counts as loaded: the head then shows a total of 0, with neither a spinner
        // nor figures below it. `onRetry` matters only while `summaries` is null.
        return (
          <View key={period}>
            <View style={local.head}>
              <Touchable onPress={() => onOpen(period)} style={local.open}>
                {!!journeyLabel && (
                  <Text numberOfLines={2} style={[local.title, local.journey]}>
                    {journeyLabel}
                  </Text>
                )}
                <Text style={local.title}>{label}奖金</Text>
                {summaries && (
                  <Text style={[styles.number, local.amount]}>
                    {formatExactYuan(summary?.reward_amount ?? 0, '¥')}
                  </Text>
                )}
                <View style={local.fill} />
                <Text style={local.more}>查看详情</Text>
                <Glyph name="chevron-right" size={18} color={Theme.CAPTION_TEXT_COLOR} />
              </Touchable>
              <HelpButton topic="SHOUYE11" />
            </View>
            {!summaries && !onRetry && <ActivityIndicator style={local.loading} />}
            {!summaries && onRetry && <LoadFailed onRetry={onRetry} />}
            {!!summaries?.length && (
              <RewardFigures journeyId={journeyId} period={period} summary={summary} />
            )}
          </View>
        );
      })}
    </Swiper>
  );
}

interface RewardFiguresProps {
  journeyId: string;
  period: JourneyPeriod;
  /**
   * Missing if the list has entries for other periods only; the three figures are then 0.
   */
  summary?: RewardSummary;
}

function RewardFigures({ journeyId, period, summary }: RewardFiguresProps) {
  const router = useRouter();
  // The period travels as `dateType`. The member list knows it isn't one of its special filters
  // and sends it to the back-end as `period`.
  const openMembers = () =>
    router.open(journeyMemberListScene, {
      params: { title: '新加入旅程', journeyId, dateType: period },
    });
  const openAwards = (awardType: 'journey' | 'commission') =>
    router.open(journeyAwardListScene, { params: { awardType, journeyId, dateType: period } });
  return (
    <View style={local.figures}>
      <Figure
        label="新加入旅程"
        value={summary?.journey_member_count ?? 0}
        unit="人"
        onPress={openMembers}
      />
      <Figure
        label="旅程奖金"
        value={formatExactYuan(summary?.journey_reward_amount ?? 0)}
        unit="元"
        onPress={() => openAwards('journey')}
      />
      <Figure
        label="销售提成"
        value={formatExactYuan(summary?.sales_reward_amount ?? 0)}
        unit="元"
        onPress={() => openAwards('commission')}
      />
    </View>
  );
}

interface FigureProps {
  label: string;
  /**
   * The count of members comes as a number, the amounts as text that is already formatted.
   */
  value: string | number;
  unit: string;
  onPress: () => void;
}

/**
 * The unit is nested in the text of the value, so that both shrink together when a large amount
 * doesn't fit on the line.
 */
const Figure = ({ label, value, unit, onPress }: FigureProps) => (
  <Touchable onPress={onPress} style={local.figure}>
    <Text numberOfLines={1} adjustsFontSizeToFit style={[styles.number, local.value]}>
      {value}
      <Text style={local.unit}>{unit}</Text>
    </Text>
    <Text style={local.label}>{label}</Text>
  </Touchable>
);

/**
 * Only the journey's name may shrink in the head. Its two lines of 17 make 34, which fits the
 * height of 36. `fill` takes the space that is left and so pushes the link to the right edge.
 */
const local = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', height: 36, paddingLeft: 10 },
  open: { flex: 1, flexDirection: 'row', alignItems: 'center', height: 36, marginRight: 8 },
  title: { fontSize: 14, color: Theme.TEXT_COLOR },
  journey: { flexShrink: 1, marginRight: 6, lineHeight: 17, fontWeight: '600' },
  amount: { marginLeft: 6, fontSize: 15, color: Theme.DANGER_COLOR },
  fill: { flexGrow: 1, minWidth: 6 },
  more: { fontSize: 12, color: Theme.CAPTION_TEXT_COLOR },
  loading: { marginTop: 12 },
  figures: { flexDirection: 'row' },
  figure: { ...styles.layoutCenterCenter, flex: 1, height: 48 },
  value: { fontSize: 20, lineHeight: 26, color: Theme.DEPUTY_COLOR },
  unit: { fontSize: 12, fontWeight: 'normal' },
  label: { fontSize: 12, lineHeight: 16, color: Theme.CAPTION_TEXT_COLOR },
});
