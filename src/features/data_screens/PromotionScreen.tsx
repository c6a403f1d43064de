import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Glyph } from '#components/icon/Glyph.tsx';
import { LoadedView } from '#components/loading/LoadedView.tsx';
import { Text } from '#components/text/Text.tsx';
import { Formatter } from '#shell/common/formatter.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLoaded } from '#store/hooks.ts';
import type { Code } from '../shop_data/records';
import { promotionBopPlanStatistics } from '../shop_data/shop_data';
import { ShopDataActions } from '../shop_data/shop_data_actions';
import { DataScreen } from './DataScreen';
import { type Column, DataTable } from './DataTable';
import { FiguresCard } from './figures';
import { Bar, Pills } from './PeriodBar';
import { type Reaching, useScope } from './scope';
import { twins } from './twins';

interface OfPlan {
  params: { planId: Code; title?: string; last_updated_at?: string };
}

const kinds = [
  { label: '整体', value: 'all' },
  { label: '品类活动', value: 'category' },
  { label: '品牌活动', value: 'brand' },
  { label: '单品活动', value: 'sku' },
];

/** What shows in short at first. */
type Part = 'findings' | 'shops' | 'guides';

/** What a promotion has brought, as a whole and by what was promoted. */
function PromotionScreen({ reach, params }: Reaching & OfPlan) {
  const scope = useScope(reach);
  const [activityType, setActivityType] = useState('all');
  const plan = useLoaded(
    { promotionBopPlanStatistics },
    scope.asked &&
      ShopDataActions.PromotionBopAction.loadPromotionBopPlanStatistics({
        planId: params.planId,
        activityType,
        districtCode: scope.asked.districtCode,
      }),
  );
  // Another kind leaves open what the user has opened.
  const [opened, setOpened] = useState<Partial<Record<Part, boolean>>>({});
  const toggleOf = (part: Part): ToggleProps => ({
    isOpen: !!opened[part],
    onToggle: () => setOpened({ ...opened, [part]: !opened[part] }),
  });
  const { conclusions = [], summary, activity_statistics = [] } = plan.data ?? {};
  const isWhole = activityType === 'all';
  return (
    <DataScreen
      scope={scope}
      title={params.title || '促销定式'}
      changes={null}
      bar={
        <Bar>
          <Pills options={kinds} chosen={activityType} onChoose={setActivityType} />
        </Bar>
      }
    >
      <LoadedView store={plan} isEmpty={!isWhole && activity_statistics.length === 0}>
        <Findings
          findings={conclusions}
          time={(isWhole ? summary : activity_statistics[0])?.last_updated_at}
          {...toggleOf('findings')}
        />
        {isWhole ? (
          <>
            {summary && <WholeCard {...summary} />}
            <ShortTable
              title="门店情况"
              columns={shopColumns}
              rows={plan.data?.shops_summary}
              {...toggleOf('shops')}
            />
            <ShortTable
              title="导购情况"
              columns={guideColumns}
              rows={plan.data?.guider_summary}
              {...toggleOf('guides')}
            />
          </>
        ) : (
          activity_statistics.map((activity, index) => <ActivityCard key={index} {...activity} />)
        )}
      </LoadedView>
    </DataScreen>
  );
}

export const { district: promotionScene } = twins<OfPlan>({
  key: 'promotionBopDetail',
  title: '活动分析',
  screen: PromotionScreen,
});

interface ToggleProps {
  isOpen: boolean;
  onToggle: () => void;
}

/** Shows the rest of something long, or hides it again. */
const Toggle = ({ isOpen, onToggle }: ToggleProps) => (
  <Pressable
    accessibilityRole="button"
    onPress={onToggle}
    style={({ pressed }) => [local.toggle, pressed && styles.pressed]}
  >
    <Text style={local.toggleText}>{isOpen ? '点击收起' : '查看更多'}</Text>
    <Glyph name={isOpen ? 'chevron-up' : 'chevron-down'} size={16} color={BLUE} />
  </Pressable>
);

interface FindingsProps extends ToggleProps {
  findings: string[];
  time?: string;
}

/** Of the findings as much shows at first. */
const SHORT = 60;

function Findings({ findings, time, ...toggle }: FindingsProps) {
  const [height, setHeight] = useState(0);
  const isLong = height > SHORT;
  return (
    <FiguresCard hideTitle bodyStyle={local.findings}>
      <Text accessibilityRole="header" style={local.heading}>
        大数据初筛问题
      </Text>
      <View style={[local.clip, isLong && !toggle.isOpen && { height: SHORT }]}>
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

type Figures = Record<string, any>;

const { formatCurrency, formatNumberWithUnit, formatPercent } = Formatter;

/** Lines of two figures each. */
const Facts = ({ facts }: { facts: string[] }) => (
  <View style={local.facts}>
    {facts.map((fact) => (
      <Text key={fact} numberOfLines={1} adjustsFontSizeToFit style={local.fact}>
        {fact}
      </Text>
    ))}
  </View>
);

const Score = ({ score }: { score?: number }) => (
  <Text style={local.score}>
    <Text style={local.points}>{score ?? '-'}</Text>分
  </Text>
);

const WholeCard = (plan: Figures) => (
  <FiguresCard
    CardTitleComponent={
      <View style={local.head}>
        <Text accessibilityRole="header" style={local.title}>
          活动情况
        </Text>
        <Score score={plan.score} />
      </View>
    }
  >
    <Facts
      facts={[
        `销售额: ${formatCurrency(plan.sales, 0)}`,
        `实收额: ${formatCurrency(plan.real_amount, 0)}`,
        `毛利率: ${formatPercent(plan.profit_rate, 1)}`,
        `日人效: ${formatCurrency(plan.human_effect, 0, 0, '元')}`,
        `日坪效: ${formatCurrency(plan.floor_effect, 0, 0, '元')}`,
        `连带率: ${formatNumberWithUnit(plan.related_num, 1, '件')}`,
        `客单价: ${formatCurrency(plan.per_cus_sales, 0, 0, '元')}`,
        `件单价: ${formatCurrency(plan.unit_sales, 0, 0, '元')}`,
      ]}
    />
  </FiguresCard>
);

const ActivityCard = ({ label, description, ...activity }: Figures) => (
  <FiguresCard
    color={ACCENT}
    CardTitleComponent={
      <Text accessibilityRole="header" numberOfLines={2} style={local.activity}>
        {(label ?? '') + (description ? `(${description})` : '')}
      </Text>
    }
    titleStyle={local.strip}
  >
    <Facts
      facts={[
        `销售额: ${formatCurrency(activity.sales, 0, 0, '元')}`,
        `毛利率: ${formatPercent(activity.profit_rate, 2)}`,
        `单数: ${activity.order_num || 0}单`,
        `会员数: ${activity.member_num || 0}人`,
        `购买量: ${activity.quantity || 0}件(个)`,
        `连带率: ${formatNumberWithUnit(activity.related_num, 2, '件(个)')}`,
        `纯新客: ${activity.new_member_num || 0}人`,
        `品类新客: ${activity.category_num_member_num || 0}人`,
        `6个月会员数量: ${activity.r6_member_num || 0}人`,
        `活跃会员覆盖率: ${formatPercent(activity.active_member_rate, 2)}`,
      ]}
    />
    <View style={local.closing}>
      <Text style={local.fact}>本促销规则效率:</Text>
      <Score score={activity.score} />
    </View>
  </FiguresCard>
);

interface ShortTableProps extends ToggleProps {
  title: string;
  columns: Column<Figures>[];
  rows?: Figures[];
}

const FIRST_ROWS = 4;

/** A table of which the first rows show until the others are wanted. */
function ShortTable({ title, columns, rows = [], ...toggle }: ShortTableProps) {
  return (
    <FiguresCard
      title={title}
      color={ACCENT}
      CardFooterComponent={rows.length > FIRST_ROWS ? <Toggle {...toggle} /> : null}
    >
      <DataTable columns={columns} rows={toggle.isOpen ? rows : rows.slice(0, FIRST_ROWS)} />
    </FiguresCard>
  );
}

const shop = { title: '门店', width: 80, field: 'shop_name' } as const;
const sold = [
  { title: '销售额(元)', width: 75, field: 'sales', as: 'money' },
  { title: '实收额(元)', width: 75, field: 'real_amount', as: 'money' },
] as const;

const shopColumns: Column<Figures>[] = [
  shop,
  ...sold,
  { title: '日均人效(元)', width: 85, field: 'human_effect', as: 'exactMoney' },
  { title: '均坪效(元)', width: 80, field: 'floor_effect', as: 'count', isOrder: true },
  { title: '毛利率', width: 46, field: 'profit_rate', as: 'exactPercent' },
];

const guideColumns: Column<Figures>[] = [
  {
    title: '导购',
    width: 80,
    field: 'guider_name',
    draw: ({ guider_name, guider_code }) => (
      <Text numberOfLines={1} style={local.guide}>
        {guider_name || guider_code || '无导购'}
      </Text>
    ),
  },
  shop,
  ...sold,
  { title: '日均人效(元)', width: 80, field: 'human_effect', as: 'count', isOrder: true },
];

const BLUE = '#517EFF';
const ACCENT = '#299fe1';

const local = StyleSheet.create({
  findings: { padding: 12 },
  heading: { marginBottom: 6, fontSize: 14, fontWeight: '600', color: Theme.TEXT_COLOR },
  clip: { overflow: 'hidden' },
  texts: { gap: 3 },
  finding: { fontSize: 12, lineHeight: 18, color: '#4d4d4d' },
  time: { marginTop: 6, fontSize: 12, lineHeight: 16, color: Theme.CAPTION_TEXT_COLOR },
  toggle: { ...styles.layoutRowCenterCenter, gap: 2, height: 40 },
  toggleText: { fontSize: 12, color: BLUE },
  head: { ...styles.layoutRowStartCenter, flex: 1, paddingHorizontal: 10 },
  title: { flex: 1, fontSize: 16, color: '#636363' },
  score: { fontSize: 12, color: '#636363' },
  points: { fontSize: 16, fontWeight: '700', color: Theme.DANGER_COLOR },
  strip: { height: undefined, minHeight: 33 },
  activity: { flex: 1, margin: 8, fontSize: 14, lineHeight: 20, color: '#636363' },
  facts: { flexDirection: 'row', flexWrap: 'wrap', padding: 12, rowGap: 8 },
  fact: { width: '50%', paddingRight: 6, fontSize: 12, lineHeight: 18, color: '#4d4d4d' },
  closing: { ...styles.layoutRowStartCenter, paddingHorizontal: 12, paddingBottom: 12 },
  guide: { flexShrink: 1, fontSize: 11, lineHeight: 15, color: '#4d4d4d' },
});
