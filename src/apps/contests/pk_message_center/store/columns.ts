import type { Ranking, RankingRow } from './contests';
import { contestFigure, nameOf } from './metric';

export interface Column {
  title: string;
  width: number;
  /** A name, which may take two lines. */
  isName?: boolean;
  read: (row: RankingRow) => string | undefined;
}

type Shown = Exclude<keyof RankingRow, 'crowd_id' | 'report_target_list'>;

const PLACE = 40;
const NAME = 120;
const FIGURE = 80;

const reportsOf = ({ report_target_list }: RankingRow) =>
  report_target_list.filter(({ report_target_name }) => report_target_name);

/**
 * The columns for everybody, those for leaders, and the report columns that the first row names.
 */
export function columnsOf(answer: Ranking, isDetailed: boolean, ofGuides = false): Column[] {
  const target = answer.rule_target.target_name;
  const amount = (title: string, name: Shown): Column => ({
    title,
    width: FIGURE,
    read: (row) => contestFigure(row[name]),
  });
  const plain = (title: string, name: Shown, width = FIGURE): Column => ({
    title,
    width,
    read: (row) => row[name],
  });
  const achievement = plain('目标完成度(%)↓', 'goal_achievement');
  const ofCrowds = isDetailed
    ? [
        amount(`目标${target}`, 'target_num'),
        amount(`当前时间进度目标${target}`, 'current_schedule_target'),
        amount(`实际${target}`, 'target_truth_value'),
        achievement,
        amount(`当前偏差${target}`, 'current_bias'),
      ]
    : [achievement];
  const guides = [
    { ...plain('门店名称', 'parent_name'), isName: true },
    ...(isDetailed ? [amount(`实际${target}↓`, 'target_truth_value')] : []),
  ];
  const [first] = answer.ranking_crowd_dto;
  const reports = (first ? reportsOf(first) : []).map(
    ({ report_target_name: title }): Column => ({
      title,
      width: FIGURE,
      read: (row) =>
        reportsOf(row).find(({ report_target_name }) => report_target_name === title)
          ?.report_target_num,
    }),
  );
  return [
    plain('排名', 'rank', PLACE),
    { title: '名称', width: NAME, isName: true, read: (row) => nameOf(row.crowd_name) },
    ...(ofGuides ? guides : ofCrowds),
    ...reports,
  ];
}
