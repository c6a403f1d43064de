import type { Ranking, RankingRow } from './contests';
import { contestFigure, nameOrDashes } from './metric';

export interface Column {
  title: string;
  width: number;
  /** Whether a long text wraps to a second line. Other texts shrink to fit one line. */
  canWrap?: boolean;
  read: (row: RankingRow) => string | undefined;
}

type TextField = Exclude<keyof RankingRow, 'crowd_id' | 'report_target_list'>;

const FIGURE_WIDTH = 80;

const textColumn = (title: string, field: TextField, width = FIGURE_WIDTH): Column => ({
  title,
  width,
  read: (row) => row[field],
});

const figureColumn = (title: string, field: TextField): Column => ({
  title,
  width: FIGURE_WIDTH,
  read: (row) => contestFigure(row[field]),
});

/** The columns of a ranking of legions (groups of shops) or shops. With `isDetailed` they include the amounts. */
export function crowdColumns(ranking: Ranking, isDetailed: boolean): Column[] {
  const metric = ranking.rule_target.target_name;
  const achievement = textColumn('目标完成度(%)↓', 'goal_achievement');
  if (!isDetailed) return withCommonColumns(ranking, [achievement]);
  return withCommonColumns(ranking, [
    figureColumn(`目标${metric}`, 'target_num'),
    figureColumn(`当前时间进度目标${metric}`, 'current_schedule_target'),
    figureColumn(`实际${metric}`, 'target_truth_value'),
    achievement,
    figureColumn(`当前偏差${metric}`, 'current_bias'),
  ]);
}

/** The columns of a ranking of guides. With `isDetailed` they include the amounts. */
export function guideColumns(ranking: Ranking, isDetailed: boolean): Column[] {
  const metric = ranking.rule_target.target_name;
  const shop = { ...textColumn('门店名称', 'parent_name'), canWrap: true };
  const result = figureColumn(`实际${metric}↓`, 'target_truth_value');
  return withCommonColumns(ranking, isDetailed ? [shop, result] : [shop]);
}

const withCommonColumns = (ranking: Ranking, resultColumns: Column[]): Column[] => [
  textColumn('排名', 'rank', 40),
  { title: '名称', width: 120, canWrap: true, read: (row) => nameOrDashes(row.crowd_name) },
  ...resultColumns,
  ...reportColumns(ranking.ranking_crowd_dto[0]),
];

/** One column for each further metric that the first row reports. */
function reportColumns(firstRow?: RankingRow): Column[] {
  const metrics = firstRow?.report_target_list.map((report) => report.report_target_name) ?? [];
  return metrics.filter(Boolean).map((metric) => ({
    title: metric,
    width: FIGURE_WIDTH,
    read: ({ report_target_list: reports }) =>
      reports.find((report) => report.report_target_name === metric)?.report_target_num,
  }));
}
