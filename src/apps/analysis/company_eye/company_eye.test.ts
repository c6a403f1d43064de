/*
 * Runs the indicator screen in a browser as a boss, and checks the requests and usage events that
 * its steps cause. Months are counted back from today, so the expected values move with the
 * calendar. The tests follow the cards of a month, its reload, the return after a day, and the
 * limits of the month picker.
 */
import dayjs from 'dayjs';
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { expectText, leavePhoneForHours, openMiniApp, playHost, press } from '#host/testing.tsx';
import { Dudod } from '#shell/services/device.ts';

/**
 * On 31 May 2024, 1 gives 2024-04: `subtract` falls back to the last day of a shorter month, so
 * none is skipped.
 */
const monthAgo = (months: number) => dayjs().subtract(months, 'month').format('YYYY-MM');

test('a boss sees last month’s indicators, and the causes of a weak one', async () => {
  const events = vi.spyOn(Dudod, 'uploadDudodInfo');
  const { requests } = playHost({ user: 'boss' });
  await openMiniApp('CompanyEyeApp');
  await expectText('行业参考');
  const month = monthAgo(1);
  // `splice(0)` empties the record while reading it, so each call gives just the requests since
  // the one before.
  const newRequests = () => requests.splice(0).map(({ path }) => path.replace(/^.*hebei001\//, ''));
  const [indicators, ...details] = newRequests();
  // The id of an indicator is the month and a number: 20240502.
  const monthId = month.replace('-', '');
  expect(indicators).toBe(`data_view/prominent.json?month=${monthId}`);
  expect(details).toEqual([
    `data_view/${monthId}01/reference.json`,
    `data_view/${monthId}01/trend.json`,
  ]);
  // The card in front at first offers no causes, unlike the weak one pressed next.
  await expect.element(page.getByText('找原因')).not.toBeInTheDocument();

  await press(/^毛利率/);
  await expectText('行业参考及指标改进');
  await expect
    .poll(newRequests)
    .toEqual([`data_view/${monthId}02/reference.json`, `data_view/${monthId}02/trend.json`]);
  await press('找原因');
  await expectText('可能造成“毛利率”的原因');
  const margin = { indicator_code: 'mll', indicator_name: '毛利率', month };
  // Compares all events, so it also shows that the first card sends none of its own.
  expect(events.mock.calls).toEqual([
    ['view_rde', { month }],
    ['view_rde_weak_indicator', margin],
    ['view_rde_weak_indicator_causes', margin],
  ]);
});

test('confirming the month on screen loads it again', async () => {
  const { requests } = playHost({ user: 'boss' });
  await openMiniApp('CompanyEyeApp');
  await expectText('行业参考');
  const loads = () => requests.map(({ path }) => path);
  // One request for the indicators, and two for the details of the first card.
  await expect.poll(loads).toHaveLength(3);
  await press(/选择月份$/);
  await press('确定');
  await expect.poll(loads).toHaveLength(6);
  // Six requests with three different paths: the same month was fetched twice in full.
  expect(new Set(loads()).size).toBe(3);
});

test('the chosen card is in front the next morning, and the first one when the month is confirmed', async () => {
  playHost({ user: 'boss' });
  await openMiniApp('CompanyEyeApp');
  const card = (name: RegExp) => expect.element(page.getByRole('button', { name }));
  await press(/^毛利率/);
  await expectText('找原因');
  leavePhoneForHours(24);
  // The old card has to go first. Otherwise the next check could pass before the reload has even
  // begun.
  await card(/^毛利率/).not.toBeInTheDocument();
  // A card that only peeks in at the edge doesn't count as being in front.
  await card(/^毛利率/).toBeInViewport({ ratio: 0.9 });
  await press(/选择月份$/);
  await press('确定');
  await card(/^销售额/).toBeInViewport({ ratio: 0.9 });
});

test('months after the current one can’t be chosen, and a month may have no indicators', async () => {
  playHost({ user: 'boss' });
  await openMiniApp('CompanyEyeApp');
  await expectText('行业参考');
  await press('下个月');
  await expectText('当月无数据');
  // The screen opens on last month, so the first press reached the current one and this press is
  // refused.
  await press('下个月');
  await expectText('日期不能超过当前日期');
  await expectText(monthAgo(0));
  await press('上个月');
  await press('上个月');
  // The refused press didn't count: two steps back from the current month end at 2, not at 1.
  await expectText(monthAgo(2));
  await expectText('行业参考');
});
