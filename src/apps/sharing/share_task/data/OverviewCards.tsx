/*
 * Turns one month's share statistics into two cards of figures, each with a level tag, and links
 * some figures to the screens behind them. Two rates are worked out first, and each is used twice:
 * `LevelCard` turns it into the tag, and `Figure` prints it as a percentage. The chosen shop
 * doesn't filter anything here, so `result` must already belong to it; `shop_id` only goes along
 * to the opened scene and the usage events. `LevelCard` and `Figure` hold no state and are
 * exported for use on their own.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { TrackableText } from '#components/buttons/TrackableText.tsx';
import { TrackableTouchableOpacity } from '#components/buttons/TrackableTouchableOpacity.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { Card } from '#components/layout/Card.tsx';
import { Text } from '#components/text/Text.tsx';
import type { ShareStatistics, ShopRanking } from '#features/share_tasks/figures.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import type { Id } from '#store/answer.ts';
import { ShareTaskLevelTag } from '../boss/ShareTaskLevelTag';
import { formatCount, formatSales, ratio } from './figures';
import { Help } from './Help';
import { shopExecutionRankingScene } from './ShopExecutionRankingScreen';
import { taskExecutionDetailScene } from './TaskExecutionDetailScreen';

/**
 * The notice about other shops needs both a `shop_id` and a `ranking` with a non-empty `notice`.
 * If either is missing, the first card ends after its figures.
 */
interface OverviewCardsProps {
  result: ShareStatistics;
  /** Null while no shop is chosen, undefined if the screen offers no choice. Both stand for all shops. */
  shop_id?: Id | null;
  shop_name?: string;
  /** The shop's rank among all shops. */
  ranking?: ShopRanking;
  /** Names the screen in the usage analytics. */
  source: string;
}

/** One card for how the staff shared a month's tasks, and one for what the visitors bought. */
export function OverviewCards({ result, shop_id, shop_name, ranking, source }: OverviewCardsProps) {
  const router = useRouter();
  // Null and undefined differ here. Where the screen offers no choice of shop, the events carry no
  // properties, but with a choice and no shop chosen they carry `{ shop_id: null }`.
  const properties = shop_id === undefined ? undefined : { shop_id };
  // Kept as an unrounded fraction, because the tag and the printed figure round it in different
  // ways. A rate of 0.8996 is printed as 90.0, while the tag gets 899 of 1000 and stays below the
  // 90% level.
  const executionRate = ratio(result.shared_staffs_num, result.total_staffs_num);
  // These defaults serve the rate and also the text "buyers / members", which is put together
  // without `formatCount`. Without them, missing numbers would be printed as "undefined /
  // undefined".
  const buyers = result.total_shopped_member_num ?? 0;
  const members = result.shared_members_num ?? 0;
  const conversionRate = ratio(buyers, members);
  return (
    <>
      <LevelCard title="执行概览" type="employees" rate={executionRate} source={source}>
        <View style={local.figures}>
          <Figure
            label="需执行任务数"
            value={formatCount(result.task_count ?? 0)}
            unit="个"
            event="share_task_data_area_share_tasks"
            properties={properties}
            onPress={() => router.open(taskExecutionDetailScene, { shop_id, shop_name })}
          />
          <Figure label="员工执行率" value={percent(executionRate)} unit="%" />
          <Figure label="总访问人数" value={formatCount(result.shared_num ?? 0)} unit="人" />
        </View>
        {!!shop_id && !!ranking?.notice && (
          <Text style={local.notice}>
            {ranking.notice}
            <TrackableText
              event="share_task_data_shop_other_shop_data"
              properties={properties}
              onPress={() => router.open(shopExecutionRankingScene)}
              style={local.link}
            >
              {'去看看其他门店执行数据>>'}
            </TrackableText>
          </Text>
        )}
      </LevelCard>
      <LevelCard title="转化概览" type="members" rate={conversionRate} source={source}>
        <View style={local.figures}>
          <Figure
            label="可跟踪数据任务数"
            value={formatCount(result.track_task_count ?? 0)}
            unit="个"
            event="share_task_data_area_statistics_tasks"
            properties={properties}
            // Opened from here, the scene's title doesn't name the shop.
            onPress={() => router.open(taskExecutionDetailScene, { shop_id })}
          />
          <Figure
            label="可跟踪数据任务访问人数"
            value={formatCount(result.track_task_members_num ?? 0)}
            unit="人"
          />
          <Figure label="会员购买转化人数" value={`${buyers} / ${members}`} unit="人" />
        </View>
        <View style={local.figures}>
          <Figure label="会员购买转化率" value={percent(conversionRate)} unit="%" />
          <Figure
            label="线上销售额"
            value={formatSales(result.total_ordered_amount ?? 0)}
            unit="元"
          />
          <Figure
            label="3天内返店销售额"
            value={formatSales(result.three_days_total_shopped_amount ?? 0)}
            unit="元"
          />
        </View>
      </LevelCard>
    </>
  );
}

interface LevelCardProps {
  title: string;
  type: 'employees' | 'members';
  /** From 0 to 1. The tag beside the title shows the level of this rate. */
  rate: number;
  /**
   * Joined with the title before it reaches the help button, so that the two cards of one screen
   * stay apart in the analytics.
   */
  source: string;
  children: ReactNode;
}

/**
 * The whole title row is passed as the card's title component. The empty view with `local.gap`
 * takes up the free width, which keeps the tag next to the title and pushes the help button to the
 * far end.
 */
export const LevelCard = ({ title, type, rate, source, children }: LevelCardProps) => (
  <Card
    bodyStyle={local.body}
    CardTitleComponent={
      <View style={local.head}>
        <Text accessibilityRole="header" style={local.title}>
          {title}
        </Text>
        {/* Rounds down, because the tag itself would round 89.96% up to 90%, which is a higher level. */}
        <ShareTaskLevelTag
          type={type}
          showType="txt"
          molecular={Math.floor(rate * 1000)}
          denominator={1000}
        />
        <View style={local.gap} />
        <Help topic="overview" source={`${source}-${title}`} />
      </View>
    }
  >
    {children}
  </Card>
);

/**
 * `value` must already be formatted, since it is printed as it is. Only `onPress` makes the figure
 * a button: an `event` without it is still passed on, but the touchable stays disabled.
 */
interface FigureProps {
  label: string;
  value: string;
  unit: string;
  isLarge?: boolean;
  event?: string;
  properties?: Record<string, unknown>;
  onPress?: () => void;
}

/**
 * `event` and `properties` stay together in `tracked` and go straight to the touchable. Without
 * `onPress` there is no button role and no chevron, so a plain figure neither looks nor reads like
 * something to press. The unit is nested inside the value's text, so both flow as one text and the
 * unit takes over the value's colour and line height.
 */
export const Figure = ({ label, value, unit, isLarge, onPress, ...tracked }: FigureProps) => (
  <TrackableTouchableOpacity
    {...tracked}
    accessibilityRole={onPress && 'button'}
    disabled={!onPress}
    onPress={onPress}
    style={local.figure}
  >
    <Text style={local.label}>{label}</Text>
    <View style={local.line}>
      <Text style={[local.value, isLarge && local.large]}>
        {value}
        <Text style={local.unit}>{unit}</Text>
      </Text>
      {!!onPress && <Glyph name="chevron-right" size={16} color={Theme.GRAY_5} />}
    </View>
  </TrackableTouchableOpacity>
);

/** Writes a rate in percent, without the sign: "0", "85.0" or "100". */
const percent = (rate: number) =>
  rate === 0 || rate === 1 ? String(rate * 100) : (rate * 100).toFixed(1);

/**
 * `figure` has `flex: 1`, so the figures of a row get equal widths and the columns of rows with
 * three figures line up. `value` may shrink, which leaves room for the chevron beside a long
 * number. `large` only replaces the size and line height, so it must come after `value` in the
 * style list.
 */
const local = StyleSheet.create({
  head: { ...styles.layoutRowStartCenter, flex: 1, gap: 8, marginLeft: 10 },
  title: { fontSize: 16, color: '#24282E' },
  gap: { flex: 1 },
  body: { gap: 14, padding: 12 },
  figures: { flexDirection: 'row', gap: 4 },
  figure: { flex: 1, justifyContent: 'space-between', gap: 4 },
  label: { fontSize: 12, lineHeight: 16, color: '#707D90' },
  line: styles.layoutRowStartCenter,
  value: { ...styles.number, flexShrink: 1, fontSize: 15, lineHeight: 22, color: '#24282E' },
  large: { fontSize: 24, lineHeight: 32 },
  unit: { fontSize: 12, fontWeight: '400' },
  notice: { fontSize: 12, lineHeight: 18, color: '#707D90' },
  link: { fontSize: 12, color: Theme.CORVAN_DEPUTY_COLOR },
});
