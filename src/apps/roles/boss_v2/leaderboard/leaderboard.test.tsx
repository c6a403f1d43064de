import AsyncStorage from '@react-native-async-storage/async-storage';
import { beforeEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { openRoleApp } from '#features/workbench/testing.ts';
import { month } from '#host/backend/dates.ts';
import { closeMiniApp } from '#host/browser/play_host.ts';
import { expectText, press } from '#host/testing.tsx';
import { Dudod } from '#shell/services/device.ts';

// Marks the introduction of the share tasks as read. Otherwise it would cover the home.
beforeEach(async () => {
  await AsyncStorage.setItem('superBossModelVisible', 'true');
});

async function open(user = 'boss', answers = {}) {
  const host = await openRoleApp('DezovOdarI2', { user, answers });
  await page.getByRole('button', { name: /^业绩放大镜/ }).click();
  await expectText('查看全部门店排行');
  const sentQueries = () =>
    host.requests
      .filter(({ path }) => /top_sales|guides_sales/.test(path))
      .map(({ path }) => decodeURIComponent(path.split('?')[1]!));
  return { ...host, sentQueries };
}

test('guides are ranked by their sales, as they have no targets', async () => {
  const { sentQueries } = await open();
  await page.getByRole('tab', { name: '月', exact: true }).click();
  await press('销售达成');
  expect(sentQueries().at(-1)).toMatch(/sort\[sales_progress\]=desc$/);
  await page.getByRole('tab', { name: '员工业绩排行' }).click();
  await expectText('查看全部员工排行');
  expect(sentQueries().at(-1)).toMatch(
    `date=${month(0, '-')}&page=1&limit=5&sort_direct=asc&shop_codes=`,
  );
  await expect.element(page.getByText('销售达成')).not.toBeInTheDocument();
});

test('a change of ranking is reported to the analytics, but not as a visit to the list of all figures', async () => {
  await open();
  const report = vi.spyOn(Dudod, 'uploadDudodInfo');
  await page.getByRole('tab', { name: '员工业绩排行' }).click();
  await press('查看更多指标');
  expect(report.mock.calls).toEqual([
    ['switch_kpi_lens_tab', { to_tab: '员工业绩排行' }],
    ['visit_guide_performance_list', { from_page: '业绩放大镜' }],
  ]);
});

test('the next page loads only after a press on the button for all rows', async () => {
  const { sentQueries } = await open();
  await press('查看全部门店排行');
  await expectText('没有更多了');
  expect(sentQueries()).toHaveLength(2);
  // A page has five shops, so the eighth is on the second page.
  await expect.element(page.getByRole('button', { name: /^拨打/ }).nth(7)).toBeInTheDocument();
});

test('targets can be set for last month, but for earlier months the user can only send a suggestion', async () => {
  await open();
  await page.getByRole('tab', { name: '月', exact: true }).click();
  await press('往后');
  await expectText('日期不能选择未来的日子');
  const pressSetTarget = async () => {
    await page
      .getByRole('button', { name: /^销售达成率/ })
      .first()
      .click();
    await press('设置销售指标');
  };
  await press('往前');
  await pressSetTarget();
  await expectText('月度指标设置');
  await press('返回');
  await press('往前');
  await pressSetTarget();
  await expectText('设置门店销售指标功能即将开放，敬请期待。');

  await press('有话要说');
  await page.getByLabelText('建议内容').fill('希望按去年同月的实际销售，一次设好所有门店的指标');
  await press('提交');
  await press('关闭');
  await expectText('查看全部门店排行');
});

test('a saved target changes the percentage that the shop has reached', async () => {
  let target = 10_000;
  await open('boss', {
    'GET /super_data/global/top_sales.json': () => ({
      items: [{ shop_code: '文新店', total_sales: 5000, target }],
      // Only a list with more than two shops has the button for all rows, for which `open` waits.
      total: 3,
    }),
    'PUT /sales_breakdown/:month/batch_update_targets.json': () => {
      target = 20_000;
      return { success: true };
    },
  });
  await page.getByRole('tab', { name: '月', exact: true }).click();
  await press(/^销售达成率.*50\.0%$/);
  await press('设置销售指标');
  await page.getByRole('textbox').first().fill('20000');
  await press('保存设置');
  await expect.poll(() => target).toBe(20_000);
  await expectText('指标快速设置');
  await press('返回');
  await expectText('25.0%');
});

test('the sort direction is remembered for each user', async () => {
  await open();
  await press('销售额，升序');
  await expect.element(page.getByRole('button', { name: '销售额，降序' })).toBeVisible();
  closeMiniApp();
  const again = await open();
  expect(again.sentQueries()).toHaveLength(1);
  expect(again.sentQueries()[0]).toMatch(/sort\[sales\]=desc$/);
  closeMiniApp();
  const other = await open('admin');
  expect(other.sentQueries()[0]).toMatch(/sort\[sales\]=asc$/);
});
