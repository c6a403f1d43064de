/*
 * Describes the four kinds of guide and shop appraisals as data: for each, its label, card title,
 * help topic and table columns per dashboard. Small builders and shared column lists keep the
 * common columns alike between kinds. The last column of each table is the reward, which `Reward`
 * colours and `rewardText` puts into words.
 */
import { StyleSheet } from 'react-native';
import { Text } from '#components/text/Text.tsx';
import { formatReward } from '#shell/common/money.ts';
import { type AppraisalType, AppraisalTypes } from '../shop_data/constants';
import type { AppraisalRow } from '../shop_data/people_records';
import { type Column, GREEN, RED } from './DataTable';
import type { Dashboard } from './scope';

type AppraisalColumn = Column<AppraisalRow>;

interface Appraisal {
  value: AppraisalType;
  label: string;
  /** The title of the card. */
  title: string;
  helperId: string;
  /**
   * Both dashboards need an entry, even if their columns are the same.
   */
  columns: Record<Dashboard, AppraisalColumn[]>;
}

/**
 * The width is a parameter because the tables have different room: the guide takes 60 in the
 * shop's task table and 72 in the district's.
 */
const guideColumn = (width: number): AppraisalColumn => ({
  title: '导购',
  width,
  field: 'guider_name',
  // A guide whose name is missing or empty is shown by `user_no`.
  draw: ({ guider_name, user_no }) => <Text style={local.name}>{guider_name || user_no}</Text>,
});
const shopColumn = (width: number): AppraisalColumn => ({
  title: '门店',
  width,
  field: 'shop_name',
});
const rewardColumn: AppraisalColumn = {
  title: '奖惩',
  width: 60,
  field: 'reward',
  align: 'right',
  draw: ({ reward }) => <Reward reward={reward} />,
};
/**
 * For appraisals of shops, whose tables name the shop on either dashboard. Both keys share one
 * array, so a change to it would show on both.
 */
const sameOnBothDashboards = (...columns: AppraisalColumn[]) => ({
  shop: columns,
  district: columns,
});

/**
 * Holds the columns after the names. The kinds spread it behind their guide and shop columns. The
 * finish rate is the one marked as sort column.
 */
const taskColumns: AppraisalColumn[] = [
  { title: '任务数', width: 40, field: 'task_num', as: 'count' },
  { title: '完成率', width: 52, field: 'finish_rate', as: 'percent', isSortColumn: true },
  { title: '返店率', width: 48, field: 'return_rate', as: 'percent' },
  rewardColumn,
];
const newMemberColumns: AppraisalColumn[] = [
  { title: '成功熟化数', width: 70, field: 'success_num', as: 'count' },
  { title: '未成功熟化数', width: 80, field: 'natural_num', as: 'count' },
  rewardColumn,
];

/** The kinds of appraisals, each with the texts and columns of its card. */
export const appraisalKinds: Appraisal[] = [
  {
    value: AppraisalTypes.COMMUNICATION,
    label: '沟通任务',
    title: '导购考核',
    helperId: 'DGKH_GTRW',
    columns: {
      shop: [guideColumn(60), ...taskColumns],
      district: [guideColumn(72), shopColumn(80), ...taskColumns],
    },
  },
  {
    value: AppraisalTypes.DDYL,
    label: '单单有礼',
    title: '门店考核',
    helperId: 'DGKH_DDYL',
    columns: sameOnBothDashboards(
      shopColumn(86),
      { title: '可领人数', width: 56, field: 'up_num', as: 'count' },
      { title: '领取人数', width: 56, field: 'award_num', as: 'count' },
      { title: '领取率', width: 48, field: 'award_rate', as: 'percent' },
      rewardColumn,
    ),
  },
  {
    value: AppraisalTypes.NEW_CUSTOMER_REGULARIZATION,
    label: '新客熟化',
    title: '导购考核',
    helperId: 'DGKH_XKSH',
    columns: {
      shop: [guideColumn(60), ...newMemberColumns],
      district: [guideColumn(60), shopColumn(80), ...newMemberColumns],
    },
  },
  {
    value: AppraisalTypes.CUSTOMER_UPGRADING,
    label: '会员升级',
    title: '门店考核',
    helperId: 'DGKH_HYSJ',
    columns: sameOnBothDashboards(
      shopColumn(80),
      { title: '新客注册', width: 56, field: 'register_num', as: 'count' },
      { title: '老客绑定', width: 56, field: 'bind_num', as: 'count' },
      { title: '升级率', width: 48, field: 'upgrade_rate', as: 'percent' },
      rewardColumn,
    ),
  },
];

function Reward({ reward }: Pick<AppraisalRow, 'reward'>) {
  // The loose comparison catches undefined as well as null; the cell then stays empty. A reward of
  // 0 goes on and gets a text.
  if (reward == null) return null;
  // Only a positive number is green. Zero, negative amounts and any text are red, even a text that
  // begins with "+".
  const isGain = typeof reward === 'number' && reward > 0;
  return <Text style={[local.reward, { color: isGain ? GREEN : RED }]}>{rewardText(reward)}</Text>;
}

/** The back-end sends an amount in yuan, or a text that is shown as it is. */
function rewardText(reward: number | string): string {
  if (typeof reward === 'string') return reward;
  if (reward === 0) return '无';
  // The plus is added here for gains: the number 5 gives "+", then the formatted amount, then "元".
  // For a negative amount nothing is put in front, so its sign is left to `formatReward`.
  return `${reward > 0 ? '+' : ''}${formatReward(reward)}元`;
}

const local = StyleSheet.create({
  name: { flexShrink: 1, fontSize: 11, lineHeight: 15, color: '#4d4d4d' },
  reward: { fontSize: 11, lineHeight: 15 },
});
