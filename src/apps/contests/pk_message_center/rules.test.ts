/*
 * Checks the rules behind the contest screens as plain functions, without rendering anything. The
 * launch parameters are followed to the scene they open, metric names and differences to their
 * wording, a ranking to its columns, and a split from its first rows to what is saved. The tests
 * share two fixtures: `ranking` passes through `rankingAnswer.read` like an answer of the
 * back-end, while `split` is written directly in its final type.
 */
import { expect, test } from 'vitest';
import { readContestLaunch } from './launch';
import { firstScene } from './root';
import { crowdColumns, guideColumns } from './store/columns';
import { rankingAnswer, type TargetSplit } from './store/contests';
import { leadOf, targetLabel, targetUnit } from './store/metric';
import { checkSplit, crowdsToSave, evenRows, savedRows } from './store/split';

// Role 3 is the head of the company. `ContestLaunch` explains `splitStatus`.
test.each([
  [{ role: '3', splitStatus: '2' }, 'SplittingBoss'],
  [{ role: 3, splitStatus: 0 }, 'SplittingPKMain'],
  [{ role: 1, splitStatus: '3' }, 'SplittingPKMain'],
  [{ splitStatus: 4 }, 'Ranking'],
  [{ role: 0, splitStatus: 6 }, 'Home'],
  [{ splitStatus: 7 }, 'Nothing'],
  [{}, 'Nothing'],
])('%j opens %s', (params, key) => {
  // Going through `readContestLaunch` covers numbers that arrive as strings: role '3' with status
  // '2' opens the same scene as the numbers would. An unknown status such as 7, or none, ends in
  // the default case of `firstScene`.
  expect(firstScene(readContestLaunch(params)).key).toBe(key);
});

// The last pair of half-width brackets holds the unit, and the label ends before the first pair,
// so `(注册+绑定)` appears in neither. Full-width brackets are not split off: the name stays whole and
// the unit is empty.
test.each([
  ['销售额(元)', '销售额', '元'],
  ['全渠道会员升级数(注册+绑定)(人)', '全渠道会员升级数', '人'],
  ['销售额（元）', '销售额（元）', ''],
  [undefined, '', ''],
])('the metric %s has the label "%s" and the unit "%s"', (name, label, unit) => {
  expect([targetLabel(name), targetUnit(name)]).toEqual([label, unit]);
});

// Reaching the target exactly counts as being ahead. The amount has no sign, because the word
// already tells the direction.
test.each([
  [0, '领先', 0],
  [-12, '落后', 12],
  [-5.5, '落后', 5.5],
])('a difference of %s from the target reads %s', (difference, word, amount) => {
  expect(leadOf(difference)).toEqual({ word, amount });
});

/**
 * The first reported metric has an empty name on purpose: it must not become a column.
 */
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

test('leaders see more columns of a ranking, and all see the reported metrics', () => {
  const basic = crowdColumns(ranking, false);
  expect(basic.map(({ title }) => title)).toEqual(['排名', '名称', '目标完成度(%)↓', '客单价']);
  // The nameless metric with 9 comes first in the list, so reading 88 proves that leaving it out
  // doesn't shift the figures of the next column.
  expect(basic.at(-1)!.read(ranking.ranking_crowd_dto[0]!)).toBe('88');
  const detailed = crowdColumns(ranking, true);
  expect(detailed).toHaveLength(8);
  expect(detailed[2]!.title).toBe('目标销售额(元)');
  expect(detailed[2]!.read(ranking.ranking_crowd_dto[0]!)).toBe('5000');
  expect(guideColumns(rankingAnswer.read({})!, false).map(({ title }) => title)).toEqual([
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

// Both limits are inclusive: 100 and 3 × 100 = 300 pass, 99 and 301 don't. The targets may be
// strings, as in '300' and in the `target_num` of the fixture.
test.each([
  [99, '您所分配的目标总值不能低于指定目标值'],
  [100, undefined],
  ['300', undefined],
  [301, '您所分配的目标总值不能高于指定目标值的3倍'],
])('for a target of 100, a split that adds up to %s gives the message: %s', (target, message) => {
  expect(checkSplit(split, [{ target, isIncluded: true }])).toBe(message);
});

// 100 / 3 is 33.3, so each guide gets 34 and the sum is 102. Rounding down would give 99, which
// `checkSplit` refuses.
test('an even split is rounded up', () => {
  expect(evenRows(split).map(({ target }) => target)).toEqual([34, 34, 34]);
});

test('the back-end receives the new target of each guide, and `status` tells whether the guide had a target before', () => {
  const rows = savedRows(split);
  expect(rows.map(({ isIncluded }) => isIncluded)).toEqual([true, true, false]);
  // Guide 1 is excluded after having had a target of 40. The saved `status` must stay true, since
  // it depends on the old target in `split` and not on the new row.
  rows[0] = { target: null, isIncluded: false };
  const isForGuides = true;
  expect(crowdsToSave(split, rows, isForGuides)).toEqual([
    { id: 1, name: '导购1', target_num: null, status: true },
    { id: 2, name: '导购2', target_num: 40, status: true },
    { id: 3, name: '导购3', target_num: null, status: false },
  ]);
});
