import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { Card } from '#components/layout/Card.tsx';
import { PickerField } from '#components/picker/ChoiceButton.tsx';
import { Text } from '#components/text/Text.tsx';
import { Formatter } from '#shell/common/formatter.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { useLoad, useSlice } from '#store/hooks.ts';
import { productSharingTasks } from '../shop_data/assessments';
import { dataHelperScene } from '../shop_data/DataHelperModal';
import { parseDateRange } from '../shop_data/date_ranges';
import type { AssessmentStatistics, GuideAssessmentRow } from '../shop_data/people_records';
import { activitySelectScene } from '../shop_data/pickers';
import { ShopDataActions } from '../shop_data/shop_data_actions';
import { rateColor } from '../shop_data/widgets/CircleRate';
import type { Column } from './DataTable';
import { BarLabel, PeriodBar } from './PeriodBar';
import type { PeriodChoice } from './period';

/**
 * The chosen check-in activity of a month. Its id is null unless a single activity is chosen. Loads the month's
 * activities if they aren't in the store, also after the home has replaced them by this month's. `month` is the first
 * day: "2024-05-01".
 */
export function useActivity(month: string) {
  const dispatch = useDispatch();
  const { request, error, currentTask } = useSlice(productSharingTasks);
  const thisMonth = parseDateRange('CURRENT_MONTH')!.startDate;
  // A request without a month is about the current one.
  const requestedMonth = request && ((request.month as string | null) || thisMonth);
  const isRequested = requestedMonth === month;
  useLoad(() => {
    if (!isRequested || error) {
      dispatch(ShopDataActions.ProductSharingTasksAction.loadProductSharingTasks({ month }));
    }
  }, [month, isRequested]);
  return isRequested ? currentTask : null;
}

interface ActivityBarProps {
  period: PeriodChoice;
  activity: { name: string } | null;
}

/** Chooses the month and one of its check-in activities. */
export function ActivityBar({ period, activity }: ActivityBarProps) {
  const router = useRouter();
  return (
    <PeriodBar period={period}>
      <BarLabel text="打卡活动" />
      <PickerField
        label="选择活动"
        text={activity?.name}
        onPress={() => router.open(activitySelectScene)}
      />
    </PeriodBar>
  );
}

/** The red of the lowest rates. */
const FAILED_COLOR = rateColor(0);

interface CheckInSummaryProps {
  statistics: AssessmentStatistics | null;
  /** Who checks in: "导购" or "门店". */
  who: string;
  /** The number of all guides or shops. */
  count?: number;
  /** The help topic that explains the figures. */
  helperId: string;
  /** Shown above the figures. */
  children?: ReactNode;
}

/** How many guides or shops reach the target of their check-ins. */
export function CheckInSummary({
  statistics,
  who,
  count,
  helperId,
  children,
}: CheckInSummaryProps) {
  const router = useRouter();
  const { tasks_count, uncompleted_count, complete_rate } = statistics ?? {};
  return (
    <Card hideTitle style={local.card}>
      {children}
      <View style={local.figures}>
        <Figure label="打卡活动数">
          {tasks_count ?? '-'}
          <Text style={local.unit}>次</Text>
        </Figure>
        <Figure label={`未达标${who}`}>
          <Text style={{ color: FAILED_COLOR }}>{uncompleted_count ?? '-'}</Text>
          <Text style={local.unit}>/{count ?? '-'}</Text>
        </Figure>
        <Figure label="达标率">
          <Rate rate={complete_rate} />
        </Figure>
      </View>
      <Touchable
        accessibilityLabel="数据解读"
        hitSlop={10}
        onPress={() => router.open(dataHelperScene, { params: { topic: helperId } })}
        style={local.help}
      >
        <Glyph name="help-circle" size={20} color="#158efe" />
      </Touchable>
    </Card>
  );
}

const Figure = ({ label, children }: { label: string; children: ReactNode }) => (
  <View style={local.figure}>
    <Text style={[styles.number, local.value]}>{children}</Text>
    <Text style={local.label}>{label}</Text>
  </View>
);

const Rate = ({ rate }: { rate?: number }) => (
  <Text style={{ color: rateColor(rate ?? 0) }}>
    {Formatter.formatPercent(rate, 1, '')}
    <Text style={local.unit}>%</Text>
  </Text>
);

const rateColumn = { width: 80, align: 'right' } as const;
const countColumn = { width: 80, as: 'count' } as const;

/** The columns of a table with the check-ins of guides. */
export const guideCheckInColumns: Column<GuideAssessmentRow>[] = [
  { title: '导购名称', width: 80, field: 'guider_name' },
  { title: '所属门店', width: 80, field: 'shop_name' },
  {
    title: '打卡执行率',
    field: 'execution_rate',
    ...rateColumn,
    draw: ({ execution_rate }) => <Rate rate={execution_rate} />,
  },
  {
    title: '打卡达标率',
    field: 'complete_rate',
    ...rateColumn,
    draw: ({ complete_rate }) => <Rate rate={complete_rate} />,
  },
  { title: '应打卡活动数', field: 'records_count', ...countColumn },
  { title: '实打卡活动数', field: 'started_count', ...countColumn },
  { title: '达标活动数', field: 'completed_count', ...countColumn },
];

const local = StyleSheet.create({
  card: { marginHorizontal: 5 },
  figures: { flexDirection: 'row', paddingVertical: 12 },
  figure: { ...styles.layoutCenterCenter, flex: 1, height: 60 },
  value: { fontSize: 22, color: '#4d4d4d' },
  unit: { fontSize: 12, fontWeight: '400', color: Theme.CAPTION_TEXT_COLOR },
  label: { marginTop: 4, fontSize: 12, color: Theme.CAPTION_TEXT_COLOR },
  help: { position: 'absolute', top: 8, right: 8 },
});
