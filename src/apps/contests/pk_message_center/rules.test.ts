import { expect, test } from 'vitest';
import { readContestLaunch } from './launch';
import { firstScene } from './root';
import { columnsOf } from './store/columns';
import { rankingAnswer, type TargetSplit } from './store/contests';
import { leadOf, targetLabel, targetUnit } from './store/metric';
import { evenRows, faultOf, rowsOf, splitCrowds, sumOf } from './store/split';

test.each([
  [{ role: '3', splitStatus: '2' }, 'SplittingBoss'],
  [{ role: 3, splitStatus: 0 }, 'SplittingPKMain'],
  [{ role: 1, splitStatus: '3' }, 'SplittingPKMain'],
  [{ splitStatus: 4 }, 'Ranking'],
  [{ role: 0, splitStatus: 6 }, 'Home'],
  [{ splitStatus: 7 }, 'Nothing'],
  [{}, 'Nothing'],
])('%j opens %s', (params, key) => {
  expect(firstScene(readContestLaunch(params)).key).toBe(key);
});

test.each([
  ['销售额(元)', '销售额', '元'],
  ['全渠道会员升级数(注册+绑定)(人)', '全渠道会员升级数', '人'],
  ['销售额（元）', '销售额（元）', ''],
  [undefined, '', ''],
])('%s is counted in its unit', (name, label, unit) => {
  expect([targetLabel(name), targetUnit(name)]).toEqual([label, unit]);
});

test.each([
  [0, '领先', 0],
  [-12, '落后', 12],
  [-5.5, '落后', 5.5],
])('a difference of %s reads %s', (difference, word, amount) => {
  expect(leadOf(difference)).toEqual({ word, amount });
});

const ranking = rankingAnswer.read({
  rule_target: { target_name: '销售额(元)' },
  ranking_crowd_dto: [
    {
      crowd_id: 1,
      crowd_name: '城西',
      rank: 1,
      target_num: 5000,
      report_target_list: [
        { report_target_name: '', report_target_num: 9 },
        { report_target_name: '客单价', report_target_num: 88 },
      ],
    },
  ],
})!;

test('a ranking has the columns that its reader may see, and those that it reports', () => {
  const short = columnsOf(ranking, false);
  expect(short.map(({ title }) => title)).toEqual(['排名', '名称', '目标完成度(%)↓', '客单价']);
  expect(short.at(-1)!.read(ranking.ranking_crowd_dto[0]!)).toBe('88');
  const whole = columnsOf(ranking, true);
  expect(whole).toHaveLength(8);
  expect(whole[2]!.title).toBe('目标销售额(元)');
  expect(whole[2]!.read(ranking.ranking_crowd_dto[0]!)).toBe('5000');
  expect(columnsOf(rankingAnswer.read({})!, false, true).map(({ title }) => title)).toEqual([
    '排名',
    '名称',
    '门店名称',
  ]);
});

const split: TargetSplit = {
  activity_name: 'PK',
  split_status: 0,
  crowd_id: 101,
  crowd_name: '文新店',
  target_name: '',
  target_num: '100',
  crowds: [1, 2, 3].map((id) => ({ id, name: `导购${id}`, target_num: id === 3 ? null : 40 })),
};

test.each([
  [99, '您所分配的目标总值不能低于指定目标值'],
  [100, undefined],
  ['300', undefined],
  [301, '您所分配的目标总值不能高于指定目标值的3倍'],
])('a sum of %s of 100', (target, fault) => {
  expect(faultOf(split, [{ target, isIn: true }])).toBe(fault);
});

test('a split sends each guide with the new target', () => {
  expect(sumOf(evenRows(split))).toBe(102);
  const rows = rowsOf(split);
  expect(rows.map(({ isIn }) => isIn)).toEqual([true, true, false]);
  rows[0] = { target: null, isIn: false };
  expect(splitCrowds(split, rows, true)).toEqual([
    { id: 1, name: '导购1', target_num: null, status: true },
    { id: 2, name: '导购2', target_num: 40, status: true },
    { id: 3, name: '导购3', target_num: null, status: false },
  ]);
});
