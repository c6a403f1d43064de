/*
 * Checks the lists that open from the guide's figures, and what can be done with an entry: saving
 * a poster, calling a member or writing to one. The tests open the statistics tab or the home,
 * press a figure or a tool and compare the list with the answers they supply. Two of them hold
 * back the first answer with a promise of their own, so that answers arrive in the wrong order and
 * a late one has the chance to overwrite newer content.
 */
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { openRoleApp } from '#features/workbench/testing.ts';
import type { Call } from '#host/backend/area.ts';
import { Linking } from '#host/browser/react_native.ts';
import {
  expectText,
  type HostSettings,
  pauseBetweenPresses,
  press,
  waitForLateAnswer,
} from '#host/testing.tsx';
import { guideFigures } from './figures';

const openStatistics = (hostSettings?: HostSettings) =>
  openRoleApp(
    'ZurUzeraZovarApp',
    { user: 'guide', ...hostSettings },
    { initial_tab: 'STATISTICS_LIST' },
  );

/**
 * The exact name keeps one tab from matching another whose name contains it.
 */
const choose = (tab: string) => page.getByRole('tab', { name: tab, exact: true }).click();
/** Finds a figure: a button whose name is the label followed by the value. */
const figure = (label: string) => page.getByRole('button', { name: new RegExp(`^${label}`) });

/** Rows of the first page. */
const PAGE_SIZE = 20;

// Covers the figures counted in 人; orders and amounts of money open lists of another kind. With a
// count of 35 the first page shows 20 rows, with 8 it shows 8.
test('each number of members opens a list of as many members', async () => {
  await openStatistics();
  await choose('上月');
  for (const { label, unit } of Object.values(guideFigures)) {
    if (unit !== '人') continue;
    await expect.element(figure(label)).toBeVisible();
    // Reads the number just before the closing 人, such as 12 from "总注册会员12人".
    const count = Number(/(\d+)人$/.exec(figure(label).element().textContent!)![1]);
    await figure(label).click();
    if (count === 0) await expectText('没有找到符合条件的会员');
    const members = page.getByText(/^会员名/);
    await expect.poll(() => members.elements().length).toBe(Math.min(count, PAGE_SIZE));
    await pauseBetweenPresses();
    await press('返回');
  }
});

/** The buttons that open each list, the parameter with its period, and an answer that shows the period. */
const lists = {
  orders: {
    buttons: ['销售订单'],
    parameter: 'start_date',
    answer: (period: string) => ({ items: [{ order_no: period }], total: 1 }),
  },
  awards: {
    buttons: ['商品提成金额'],
    parameter: 'date_type',
    answer: (period: string) => ({ items: [{ title: period }], total: 1 }),
  },
  award_rank_page: {
    buttons: ['商品提成金额', '排行'],
    parameter: 'date_type',
    answer: (period: string) => [{ guider_name: period }],
  },
};

// Each list is asked for twice, for the first period and then for 昨日. The second answer arrives
// while the first is still held, and the first is released afterwards. Its content must not
// replace the newer one.
test.each(Object.entries(lists))(
  'the list %s shows the chosen period, even if an earlier request is answered last',
  async (path, { buttons, parameter, answer }) => {
    const firstAnswer = Promise.withResolvers<void>();
    const periods: string[] = [];
    const { requests } = await openStatistics({
      answers: {
        // The period is echoed as the text of the row, so the screen tells which answer it shows.
        [`GET /api/rodoz_areru/${path}`]: async ({ query }: Call) => {
          const period = query[parameter]!;
          periods.push(period);
          // The period is recorded before this wait, which lets the test see the request while its
          // answer is still open.
          if (periods.length === 1) await firstAnswer.promise;
          return answer(period);
        },
      },
    });
    for (const button of buttons) await figure(button).click();
    await expect.poll(() => periods).toHaveLength(1);
    await choose('昨日');
    await expect.poll(() => periods).toHaveLength(2);
    const [first, second] = periods;
    await expectText(new RegExp(second!));
    firstAnswer.resolve();
    // Gives the late answer time to do harm. Without the wait the checks below would pass before
    // it had arrived.
    await waitForLateAnswer();
    await expectText(new RegExp(second!));
    expect(document.body.textContent).not.toContain(first);
    // Two requests and no third: the right content isn't the result of loading again.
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
          // Cleared before the wait, so that the request for the second poster gets its answer at
          // once.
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
  // The first picture arrives while the second poster is open, and must not be the one that is
  // saved.
  first.resolve();
  await press('保存到相册');
  await expectText('已保存相册');
  // 2004 is the id of the second product.
  expect(calls.filter(([ability]) => ability === 'saveToAlbum')).toEqual([
    ['saveToAlbum', 'image', { image: 'picture of 2004' }],
  ]);
});

test('the guide can call a member of the list or write a text message', async () => {
  // The spy records the address and keeps the browser from following it.
  const opened = vi.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
  const row = { name: '陈静', member_mobile: '13900000001' };
  await openStatistics({
    answers: { 'GET /api/rodoz_areru/members/:kind': () => ({ items: [row], total: 1 }) },
  });
  await figure('总注册会员').click();
  for (const way of ['打电话', '发短信']) {
    await press('联系Ta');
    await press(way);
    await pauseBetweenPresses();
  }
  // `flat` joins the arguments of the calls into one list, so the order is checked too: first the
  // call, then the message.
  expect(opened.mock.calls.flat()).toEqual(['tel:13900000001', 'sms:13900000001']);
});
