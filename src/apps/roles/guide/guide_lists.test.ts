import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { openRoleApp } from '#features/workbench/testing.ts';
import type { Call } from '#host/backend/area.ts';
import { Linking } from '#host/browser/react_native.ts';
import { expectText, type HostSettings, press } from '#host/testing.tsx';
import { DOUBLE_PRESS } from '#shell/common/press_throttle.ts';
import { guideFigures } from './figures';

const openStatistics = (hostSettings?: HostSettings) =>
  openRoleApp(
    'ZurUzeraZovarApp',
    { user: 'guide', ...hostSettings },
    { initial_tab: 'STATISTICS_LIST' },
  );

const pause = (time: number) => new Promise((done) => setTimeout(done, time));
const choose = (tab: string) => page.getByRole('tab', { name: tab, exact: true }).click();
const figure = (label: string) => page.getByRole('button', { name: new RegExp(`^${label}`) });

/** Rows of the first page. */
const PAGE_SIZE = 20;

test('each figure opens a list of as many members as it shows', async () => {
  await openStatistics();
  await choose('上月');
  for (const { label, list } of Object.values(guideFigures)) {
    if (typeof list === 'string') continue;
    await expect.element(figure(label)).toBeVisible();
    const count = Number(/(\d+)人$/.exec(figure(label).element().textContent!)![1]);
    await figure(label).click();
    if (count === 0) await expectText('没有找到符合条件的会员');
    const members = page.getByText(/^会员名/);
    await expect.poll(() => members.elements().length).toBe(Math.min(count, PAGE_SIZE));
    // A second press within this time would be ignored.
    await pause(DOUBLE_PRESS);
    await press('返回');
  }
});

const lists = {
  orders: {
    open: ['销售订单'],
    answer: ({ start_date }: Call['query']) => ({ items: [{ order_no: start_date }], total: 1 }),
  },
  awards: {
    open: ['商品提成金额'],
    answer: ({ date_type }: Call['query']) => ({ items: [{ title: date_type }], total: 1 }),
  },
  award_rank_page: {
    open: ['商品提成金额', '排行'],
    answer: ({ date_type }: Call['query']) => [{ guider_name: date_type }],
  },
};

test.each(Object.entries(lists))(
  'the list %s shows the chosen period, even if an earlier request is answered last',
  async (path, { open, answer }) => {
    const firstAnswer = Promise.withResolvers<void>();
    const rows: string[] = [];
    const { requests } = await openStatistics({
      answers: {
        [`GET /api/rodoz_areru/${path}`]: async ({ query }: Call) => {
          rows.push(JSON.stringify(answer(query)));
          if (rows.length === 1) await firstAnswer.promise;
          return answer(query);
        },
      },
    });
    for (const button of open) await figure(button).click();
    await expect.poll(() => rows.length).toBe(1);
    await choose('昨日');
    const periodIn = (row?: string) => /(\d{8}|today|yesterday)/.exec(row!)![0];
    await expect.poll(() => rows).toHaveLength(2);
    await expectText(new RegExp(periodIn(rows[1])));
    firstAnswer.resolve();
    await pause(100);
    await expectText(new RegExp(periodIn(rows[1])));
    expect(document.body.textContent).not.toContain(periodIn(rows[0]));
    expect(requests.filter((request) => request.path.includes(`/${path}?`))).toHaveLength(2);
  },
);

test('only the picture of the poster on screen is saved', async () => {
  const first = Promise.withResolvers<void>();
  let isFirst = true;
  const { calls } = await openRoleApp('ZurUzeraZovarApp', {
    user: 'guide',
    answers: {
      'GET /api/group_statistics/product_sharings/:id.json': async ({ params }) => {
        if (isFirst) {
          isFirst = false;
          await first.promise;
        }
        return { data: `picture of ${params.id}` };
      },
    },
  });
  await press('拼团分销');
  const share = page.getByRole('button', { name: '去分销' });
  await share.first().click();
  await press('保存到相册');
  await expectText('海报正在加载，请稍后再试');
  await press('关闭');
  await share.nth(1).click();
  first.resolve();
  await press('保存到相册');
  await expectText('已保存相册');
  // 2004 is the id of the second product.
  expect(calls.filter(([ability]) => ability === 'saveToAlbum')).toEqual([
    ['saveToAlbum', 'image', { image: 'picture of 2004' }],
  ]);
});

test('the guide can call a member of the list or write a text message', async () => {
  const opened = vi.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
  const row = { name: '陈静', member_mobile: '13900000001' };
  await openStatistics({
    answers: { 'GET /api/rodoz_areru/members/:kind': () => ({ items: [row], total: 1 }) },
  });
  await figure('总注册会员').click();
  for (const way of ['打电话', '发短信']) {
    await press('联系Ta');
    await press(way);
    await pause(DOUBLE_PRESS);
  }
  expect(opened.mock.calls.flat()).toEqual(['tel:13900000001', 'sms:13900000001']);
});
