/*
 * Lays out the results of a promotion under one of several tabs: the whole promotion with its
 * shops and guides, or one card per activity. The parent owns the tab and the loaded report, and
 * passes functions that word the figures which differ between its callers. PromotionReport chooses
 * the layout and remembers which parts are unfolded. Findings stand on top in both layouts and
 * fold themselves by their measured height.
 */
import { type ComponentProps, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { LoadedView } from '#components/loading/LoadedView.tsx';
import { Text } from '#components/text/Text.tsx';
import { Formatter } from '#shell/common/formatter.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import type {
  ActivityResults,
  PromotionPlanStatistics,
  PromotionSummary,
} from '../shop_data/promotion_records';
import { type Fact, Facts } from './Facts';
import { FiguresCard } from './figures';
import {
  ACCENT,
  FoldableTable,
  fullColumns,
  shortColumns,
  Toggle,
  type ToggleProps,
} from './promotion_tables';

/** The tabs of a report: the whole promotion, or its activities of one kind. */
export const reportTabs = [
  { label: '整体', value: 'all' },
  { label: '品类活动', value: 'category' },
  { label: '品牌活动', value: 'brand' },
  { label: '单品活动', value: 'sku' },
];

/** The parts that the user can unfold. */
type Part = 'findings' | 'shops' | 'guides';

interface PromotionReportProps {
  /**
   * Drives the loading state, while the figures are read from report; the two must describe the
   * same request.
   */
  store: ComponentProps<typeof LoadedView>['store'];
  /**
   * Null and missing fields are both allowed here, and PromotionReport fills the gaps with empty
   * lists.
   */
  report: Partial<PromotionPlanStatistics> | null;
  /** The value of one of the `reportTabs`. */
  kind: string;
  /** The figures of the whole promotion. */
  factsOf: (summary: PromotionSummary) => Fact[];
  /** The items per order, which each mini app labels in its own way. */
  itemsPerOrderOf: (activity: ActivityResults) => Fact;
  /** Formats the sales of an activity. */
  salesOf: (activity: ActivityResults) => string;
  /** Shows amounts in 万, and leaves out the column for received amounts. */
  hasShortTables?: boolean;
}

/** The results of a promotion: the whole, or its activities of one kind. */
export function PromotionReport({
  store,
  report,
  kind,
  factsOf,
  itemsPerOrderOf,
  salesOf,
  hasShortTables = false,
}: PromotionReportProps) {
  // Kept here, so that an unfolded part stays unfolded when the tab changes.
  const [unfolded, setUnfolded] = useState<Partial<Record<Part, boolean>>>({});
  // A part that was never touched has no entry and counts as folded. The first press on the shops
  // turns {} into { shops: true }, the next one into { shops: false }.
  const toggleOf = (part: Part): ToggleProps => ({
    isOpen: !!unfolded[part],
    // Copies the other parts along, because setting the state replaces the whole object and would
    // otherwise fold them.
    onToggle: () => setUnfolded({ ...unfolded, [part]: !unfolded[part] }),
  });
  // A report of null yields empty lists and no summary, so the code below can map and count
  // without checks. The defaults step in for undefined, not for null, so a list that is present
  // must be an array.
  const {
    conclusions = [],
    summary,
    shops_summary: shops = [],
    guider_summary: guides = [],
    activity_statistics: activities = [],
  } = report ?? {};
  // Emptiness is judged by the activities on the other tabs alone. With no activities, "brand"
  // shows the empty text, whereas "all" goes on to its tables and leaves out the summary card if
  // there is no summary. The time under the findings follows the same split: it comes from the
  // summary or from the first activity.
  const isWhole = kind === 'all';
  const columns = hasShortTables ? shortColumns : fullColumns;
  return (
    <LoadedView store={store} isEmpty={!isWhole && activities.length === 0} empty="暂无数据...">
      <Findings
        findings={conclusions}
        time={(isWhole ? summary : activities[0])?.last_updated_at}
        {...toggleOf('findings')}
      />
      {isWhole ? (
        <>
          {summary && <WholeCard score={summary.score} facts={factsOf(summary)} />}
          <FoldableTable
            title="门店情况"
            columns={columns.shops}
            rows={shops}
            {...toggleOf('shops')}
          />
          <FoldableTable
            title="导购情况"
            columns={columns.guides}
            rows={guides}
            {...toggleOf('guides')}
          />
        </>
      ) : (
        activities.map((activity, index) => (
          <ActivityCard
            key={index}
            activity={activity}
            sales={salesOf(activity)}
            itemsPerOrder={itemsPerOrderOf(activity)}
          />
        ))
      )}
    </LoadedView>
  );
}

interface FindingsProps extends ToggleProps {
  findings: string[];
  time?: string;
}

/**
 * Room for three lines of findings: 3 x 18 of line height and 2 x 3 of gap make exactly 60.
 */
const FOLDED_HEIGHT = 60;

/**
 * Measures the inner view and clips the outer one, so the measured height stays that of the full
 * text even while it is folded. Three single lines measure 60, which is not above the limit, so
 * they get no toggle; a fourth makes 81 and the text folds. Each finding is its own key, so the
 * texts should differ.
 */
function Findings({ findings, time, ...toggle }: FindingsProps) {
  // Starts at 0, so the text is laid out unclipped and without a toggle until the first
  // measurement arrives.
  const [height, setHeight] = useState(0);
  const isLong = height > FOLDED_HEIGHT;
  return (
    <FiguresCard hideTitle bodyStyle={local.findings}>
      <Text accessibilityRole="header" style={local.heading}>
        大数据初筛问题
      </Text>
      <View style={[local.clip, isLong && !toggle.isOpen && { height: FOLDED_HEIGHT }]}>
        <View
          style={local.texts}
          onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
        >
          {findings.map((finding) => (
            <Text key={finding} style={local.finding}>
              {finding}
            </Text>
          ))}
        </View>
      </View>
      {isLong && <Toggle {...toggle} />}
      <Text style={local.time}>数据截止时间: {time}</Text>
    </FiguresCard>
  );
}

const { formatPercent } = Formatter;

/**
 * A score of 0 is shown as 0; the dash stands for a missing score.
 */
const Score = ({ score }: { score?: number }) => (
  <Text style={local.score}>
    <Text style={local.points}>{score ?? '-'}</Text>分
  </Text>
);

/**
 * Passes the facts through as they are, since the caller has already worded and formatted them.
 */
const WholeCard = ({ score, facts }: { score?: number; facts: Fact[] }) => (
  <FiguresCard
    CardTitleComponent={
      <View style={local.head}>
        <Text accessibilityRole="header" style={local.title}>
          活动情况
        </Text>
        <Score score={score} />
      </View>
    }
  >
    <Facts facts={facts} />
  </FiguresCard>
);

/**
 * Sales and items per order arrive ready to show, because their wording is up to the caller; the
 * other facts are formatted in the card.
 */
interface ActivityCardProps {
  activity: ActivityResults;
  sales: string;
  itemsPerOrder: Fact;
}

/**
 * Counts that are missing read as 0, so an activity without order_num shows "0单", unlike the
 * score, which shows a dash. The description is added in brackets when there is one, and an empty
 * one adds no brackets.
 */
const ActivityCard = ({ activity, sales, itemsPerOrder }: ActivityCardProps) => (
  <FiguresCard
    color={ACCENT}
    CardTitleComponent={
      <Text accessibilityRole="header" numberOfLines={2} style={local.activity}>
        {activity.label + (activity.description ? `(${activity.description})` : '')}
      </Text>
    }
    titleStyle={local.strip}
  >
    <Facts
      facts={[
        ['销售额', sales],
        ['毛利率', formatPercent(activity.profit_rate, 2)],
        ['单数', `${activity.order_num || 0}单`],
        ['会员数', `${activity.member_num || 0}人`],
        ['购买量', `${activity.quantity || 0}件(个)`],
        itemsPerOrder,
        ['纯新客', `${activity.new_member_num || 0}人`],
        ['品类新客', `${activity.category_num_member_num || 0}人`],
        ['6个月会员数量', `${activity.r6_member_num || 0}人`],
        ['活跃会员覆盖率', formatPercent(activity.active_member_rate, 2)],
      ]}
    />
    <View style={local.closing}>
      <Text style={local.efficiency}>本促销规则效率:</Text>
      <Score score={activity.score} />
    </View>
  </FiguresCard>
);

/**
 * The strip of an activity has a minimum height instead of a fixed one, as its title may take two
 * lines: 2 x 20 plus margins of 2 x 8 make 56, above the minimum of 33.
 */
const local = StyleSheet.create({
  findings: { padding: 12 },
  heading: { marginBottom: 6, fontSize: 14, fontWeight: '600', color: Theme.TEXT_COLOR },
  clip: { overflow: 'hidden' },
  texts: { gap: 3 },
  finding: { fontSize: 12, lineHeight: 18, color: '#4d4d4d' },
  time: { marginTop: 6, fontSize: 12, lineHeight: 16, color: Theme.CAPTION_TEXT_COLOR },
  head: { ...styles.layoutRowStartCenter, flex: 1, paddingHorizontal: 10 },
  title: { flex: 1, fontSize: 16, color: '#636363' },
  score: { fontSize: 12, color: '#636363' },
  points: { fontSize: 16, fontWeight: '700', color: Theme.DANGER_COLOR },
  strip: { height: undefined, minHeight: 33 },
  activity: { flex: 1, margin: 8, fontSize: 14, lineHeight: 20, color: '#636363' },
  efficiency: { width: '50%', fontSize: 12, lineHeight: 18, color: '#4d4d4d' },
  closing: { ...styles.layoutRowStartCenter, paddingHorizontal: 12, paddingBottom: 12 },
});
