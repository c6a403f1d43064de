/*
 * Runs the promotions app against a played host and checks both the requests it sends and the
 * texts it shows. A test first calls playHost, where it may replace the answer of an endpoint,
 * then opens the app and presses its way through. Requests follow a press with a delay, so queries
 * are mostly polled until they match.
 */
import dayjs from 'dayjs';
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { refuse } from '#host/backend/area.ts';
import { closeMiniApp } from '#host/browser/play_host.ts';
import { expectText, openMiniApp, pauseBetweenPresses, playHost, press } from '#host/testing.tsx';

const details = page.getByRole('button', { name: '查看活动详情' });

test('a link opens its district; when the app opens again, the month is kept, but not the district', async () => {
  const { backend, requests } = playHost({ user: 'boss' });
  const [first, second] = backend.db.world.districts;
  // Looks up the latest request at every call, which is what lets expect.poll see new ones.
  // Everything up to the question mark is cut off.
  const lastQuery = () => requests.at(-1)!.path.replace(/^.*\?/, '');
  const queryOf = (monthsAgo: number, district: unknown) =>
    `month=${dayjs().subtract(monthsAgo, 'month').format('YYYYMM')}&page=1&limit=10&district=${district}`;

  await openMiniApp('PromotionBopApp', { district: first!.id });
  await expect.poll(lastQuery).toBe(queryOf(0, first!.id));
  await press('上一月');
  await expect.poll(lastQuery).toBe(queryOf(1, first!.id));
  await press(first!.name);
  await page.getByRole('radio', { name: second!.name }).click();
  await expect.poll(lastQuery).toBe(queryOf(1, second!.id));
  await details.first().click();
  await expectText('门店情况');
  // The details keep the chosen district. The plan's id depends on the played data, so any digits
  // will do.
  expect(lastQuery()).toMatch(
    new RegExp(`^plan_id=\\d+&activity_type=all&district=${second!.id}$`),
  );

  // The played host stays as it is, so what the next opening still knows was kept outside the
  // closed app.
  closeMiniApp();
  await pauseBetweenPresses();
  await openMiniApp('PromotionBopApp');
  await expectText('全部分区');
  await expect.poll(lastQuery).toBe(queryOf(1, ''));
});

test('a link to a deleted district shows all districts', async () => {
  const { requests } = playHost({ user: 'boss' });
  await openMiniApp('PromotionBopApp', { district: 987 });
  await expectText('全部分区');
  await expect.poll(() => requests.at(-1)!.path).toMatch(/&district=$/);
});

test('only promotions with sales have details', async () => {
  // Sales of null are shown as 0, and missing ones are left blank.
  const plans = [{ sales: 10000.4 }, { sales: null }, {}].map((plan, index) => ({
    plan_id: index,
    label: `活动${index}`,
    ...plan,
  }));
  playHost({
    user: 'boss',
    answers: { 'GET /promotion_bops/summary_statistics.json': () => ({ items: plans, total: 3 }) },
  });
  await openMiniApp('PromotionBopApp');
  // There is no space before a long amount.
  await expectText('销售额:1.00万元');
  await expectText('销售额: 0元');
  // Anchored at both ends, so it matches just a row with nothing after the label.
  await expectText(/^销售额: $/);
  // Of the three plans only the first has sales above 0, which leaves two with the note instead of
  // the button.
  expect(details.elements()).toHaveLength(1);
  expect(page.getByText('活动数据尚未生成').elements()).toHaveLength(2);
});

test('amounts from 10000 yuan are shown in 万元, smaller ones in 元', async () => {
  const shops = [12345, 9998].map((sales, index) => ({ shop_name: `${index}号店`, sales }));
  playHost({
    user: 'boss',
    answers: {
      'GET /promotion_bops/summary_plan_statistics.json': () => ({
        summary: { sales: 12345, profit: 9999 },
        shops_summary: shops,
      }),
    },
  });
  await openMiniApp('PromotionBopApp');
  await details.first().click();
  // The same 12345 reads 1.23万元 in the summary but 1.2万 for the shop, with one decimal place.
  for (const text of ['销售额: 1.23万元', '毛利额: 9999元', '1.2万', '9998'])
    await expectText(text);
});

test('a report that fails to load shows the error, and a press on its tab loads it again', async () => {
  let isBroken = true;
  // Checks isBroken at each request, so the endpoint can recover halfway through the test.
  const report = () => (isBroken ? refuse(500, '统计中') : { summary: { sales: 9998 } });
  playHost({
    user: 'boss',
    answers: { 'GET /promotion_bops/summary_plan_statistics.json': report },
  });
  await openMiniApp('PromotionBopApp');
  await details.first().click();
  await expectText('统计中');
  // Confirms the alert that planReport raises on failure; the empty report is behind it.
  await press('确定');
  await expectText('暂无数据...');
  isBroken = false;
  await page.getByRole('tab', { name: '整体' }).click();
  await expectText('销售额: 9998元');
});
