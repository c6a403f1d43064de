/*
 * Checks how a shop's goals are split over its guides: evenly, by last month's results, or
 * starting from the current figures. `target` builds a shop with three guides whose profit goal is
 * an amount, and each test overrides just the fields it is about. `figures` reduces a split to
 * rows of sales, new customers and profit, in that order.
 */
import { expect, test } from 'vitest';
import { initialSplit, type MonthTarget, type Split, splitBy, totalOf } from './split';

const guides = (...ids: number[]) =>
  ids.map((guide_id) => ({ guide_id, guide_name: `导购${guide_id}` }));
const target = (more: Partial<MonthTarget> = {}): MonthTarget => ({
  status: 'not_assigned',
  sale_goal: 10000,
  newcustomer_goal: 7,
  profit_goal: 3000,
  profit_flag: 0,
  guide_targets: guides(1, 2, 3),
  ...more,
});

const figures = ({ guide_targets = [] }: Split) =>
  guide_targets.map((row) => [row.sale_goal, row.newcustomer_goal, row.profit_goal]);

test('an even split is rounded up', () => {
  // 10000 / 3 and 7 / 3 are rounded up to 3334 and 3, so the guides' sales goals add up to 2 more
  // than the shop's.
  const split = initialSplit(target());
  expect(figures(split)).toEqual(Array(3).fill([3334, 3, 1000]));
  expect(totalOf(split.guide_targets!, 'sale_goal')).toBe(10002);
});

test('a missing goal of the shop stays missing for its guides', () => {
  // Null must not turn into 0, which would look like a goal that was set. The total is null too,
  // since no guide has a sales goal.
  const split = initialSplit(target({ sale_goal: null }));
  expect(split.guide_targets![0]).toMatchObject({ sale_goal: null, newcustomer_goal: 3 });
  expect(totalOf(split.guide_targets!, 'sale_goal')).toBeNull();
});

// A missing flag stands for a rate, an empty one for an amount.
test.each([
  ['a rate', null, 25],
  ['a rate', '1', 25],
  ['an amount', '', 9],
])(
  'a profit goal of 25 that is sent as %s (flag %j) gives each of three guides %d',
  (_, profit_flag, share) => {
    // As an amount, 25 / 3 = 8.33 is rounded up to 9. As a rate, 25 is passed on undivided.
    const split = initialSplit(target({ profit_flag, profit_goal: 25 }));
    expect(split.guide_targets![0]!.profit_goal).toBe(share);
  },
);

test('every guide gets the rate of the shop unchanged', () => {
  // The rate is returned before any conversion to a number, so even the text "25.50" keeps its
  // last zero.
  const split = initialSplit(target({ profit_flag: 1, profit_goal: '25.50' }));
  expect(split.guide_targets!.map(({ profit_goal }) => profit_goal)).toEqual(
    Array(3).fill('25.50'),
  );
});

test("guides who have left don't count in a split by last month's results", () => {
  // Without guide 9 the sales add up to 100 and the profits to 4, so guide 1 gets 1 / 4 of 3000 =
  // 750. Id '2' must match the number 2. Guide 3 has no result and gets 0, as does everyone for
  // new customers, whose total is 0.
  const split = splitBy(
    'last_month',
    target({
      sale_goal: 100,
      last_month_guide_statistics: [
        { guider_id: 1, amount: 7, new_customer: 0, profit: 1 },
        { guider_id: '2', amount: '93', new_customer: 0, profit: 3 },
        { guider_id: 9, amount: 900, new_customer: 50, profit: 900 },
      ],
    }),
    { guide_targets: guides(1, 2, 3) },
  );
  expect(figures(split)).toEqual([
    // 7 / 100 * 100 is slightly more than 7, and is rounded up.
    [8, 0, 750],
    [93, 0, 2250],
    [0, 0, 0],
  ]);
});

test('the custom mode starts with the current goals', () => {
  const even = initialSplit(target());
  expect(splitBy('custom', target(), even).guide_targets).toEqual(even.guide_targets);
});

test('a stored split stays as it is', () => {
  const guide_targets = [{ ...guides(1)[0]!, sale_goal: 5 }];
  // Any status but "not_assigned" skips the even split, so the goals that are missing here aren't
  // filled in.
  const stored = target({ status: 'assigned', guide_targets });
  expect(initialSplit(stored).guide_targets).toEqual(guide_targets);
});
