/*
 * Runs the month target screen and the log screen in a browser against a played back-end. Each
 * test opens a screen with `open`, acts on it as a user would, and checks the fields, the texts or
 * the requests that were sent. Saves change the back-end's own copy of the rows, so the load after
 * a save shows what was really kept. The clock starts in January 2024, on which the month names
 * and year-month values in the tests depend.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { drawMiniApp } from '#frame/testing.tsx';
import { type Area, refuse } from '#host/backend/area.ts';
import { changeAppState } from '#host/browser/app_state.ts';
import { expectText, playHost, press } from '#host/testing.tsx';
import { createMiniAppStore } from '#store/create_store.ts';
import { MonthTargetScreen } from './MonthTargetScreen';
import { monthTargetPart } from './month_target';
import { TargetHistoryScreen } from './TargetHistoryScreen';

// Only `Date` is faked, so timers run as usual while the date moves on from 15 January 2024.
beforeEach(() => {
  vi.useFakeTimers({
    toFake: ['Date'],
    shouldAdvanceTime: true,
    // Sheets slide in by this clock. With longer steps, a press would take a sliding sheet for one that stands still.
    advanceTimeDelta: 4,
    now: new Date('2024-01-15T10:00:00'),
  });
});
afterEach(() => void vi.useRealTimers());

/** The targets (`value`) of three shops, and their results of last month and of the same month last year. */
const rows = [
  { shop: { code: 'A店', name: 'A店' }, last_month: 12345.9, last_year: 7, value: 900 },
  { shop: { code: 'B店', name: 'B店' }, last_month: 50, last_year: null, value: 80 },
  { shop: { code: 'C店', name: 'C店' }, last_month: null, last_year: 3, value: 0 },
];

/** Opens a screen on a back-end that starts with the targets of `rows`, and keeps saved ones. */
function open(answers: Area = {}, screen = MonthTargetScreen) {
  // Saves write into this copy. Without it, a test would start with the targets that an earlier
  // one saved.
  const savedRows = structuredClone(rows);
  const host = playHost({
    answers: {
      'GET /sales_breakdown/:org/targets.json': () => savedRows,
      'PUT /sales_breakdown/:month/batch_update_targets.json'({ body }) {
        // Rows and sent shops are matched by position, so the body must have every shop, in the
        // order of `rows`.
        savedRows.forEach((row, index) => {
          row.value = body.shops[index].value;
        });
        return {};
      },
      ...answers,
    },
  });
  const { redraw } = drawMiniApp(createMiniAppStore(monthTargetPart), [{ key: 'home', screen }]);
  return { ...host, savedRows, leave: () => redraw(null) };
}

const field = (code: string) => page.getByLabelText(`${code}指标值`);
/**
 * While the table isn't drawn, `element()` throws and `expect.poll` tries again, so polling this
 * also waits for loading and saving.
 */
const targets = () =>
  ['A店', 'B店', 'C店'].map((code) => (field(code).element() as HTMLInputElement).value);

// The highest value is accepted and one more is refused. The field then shows the highest value
// again, because a refused text doesn't replace the last accepted one.
test.each([
  ['销售', '10000000', '10000001', 'A店的销售指标值不能大于1000万，请重新输入'],
  ['新客', '10000', '10001', 'A店的新客指标值不能大于一万，请重新输入'],
])('a target for %s can be at most %s', async (kind, highest, above, refusal) => {
  open();
  await expect.element(field('A店')).toHaveValue('900');
  if (kind === '新客') await page.getByText('1月新客目标').click();
  await field('A店').fill(highest);
  await field('A店').fill(above);
  await expect.element(page.getByText(refusal)).toBeVisible();
  await press('知道了');
  await expect.element(field('A店')).toHaveValue(highest);
});

// Sales go up 10% from last month: 12345.9 gives 13580, cut to 13500; 50 gives 55, too small for
// whole hundreds; no result gives 0. New customers go down 10% from last year: 7 gives 6.3 and 3
// gives 2.7, cut to 6 and 2.
test('the quick setting sets targets above or below the earlier results, and can be undone', async () => {
  open();
  await expect.element(page.getByText('12345')).toBeVisible();
  await press('快速设置');
  await page.getByLabelText('百分比').fill('10');
  await press('确认');
  // Sales targets from 100 yuan are whole hundreds.
  await expect.poll(targets).toEqual(['13500', '55', '0']);
  await press('还原');
  await expect.poll(targets).toEqual(['900', '80', '0']);

  await page.getByText('1月新客目标').click();
  await expect.element(page.getByText('上月新客')).toBeVisible();
  await press('快速设置');
  // The phone remembers the percentage.
  await expect.element(page.getByLabelText('百分比')).toHaveValue('10');
  await page.getByText('参考去年同月').click();
  await page.getByText('减少').click();
  await press('确认');
  await expect.poll(targets).toEqual(['6', '0', '2']);
});

test('a screen that stays open into a new month shows the new month', async () => {
  open();
  await expectText('1月销售目标');
  changeAppState('background');
  // The date jumps while the app is in the background, because the screen looks for a new month
  // when the user returns to it.
  vi.setSystemTime(new Date('2024-02-02T09:00:00'));
  changeAppState('active');
  await expectText('2月销售目标');
});

// The back-end has the same rows for both kinds and all months, so 900 and 80 come back only if
// the typed 700 and 7 were dropped.
test('choosing another month or tab drops unsaved targets', async () => {
  open();
  await field('A店').fill('700');
  await page.getByText('1月新客目标').click();
  await expect.poll(targets).toEqual(['900', '80', '0']);
  await field('B店').fill('7');
  await page.getByRole('tab', { name: '上月' }).click();
  await expectText('12月新客目标');
  await expect.poll(targets).toEqual(['900', '80', '0']);
});

test('a save keeps the targets that a colleague has changed meanwhile', async () => {
  const { requests, savedRows } = open();
  await field('A店').fill('700');
  // The screen has already loaded 80 for B店, so a body made from what it shows would undo the
  // colleague's 5000. The body must have the fresh value, and the typed one only for A店.
  savedRows[1]!.value = 5000;
  await press('保存设置');
  await expect.poll(targets).toEqual(['700', '5000', '0']);
  expect(requests.find(({ method }) => method === 'PUT')!.body).toEqual({
    type: 'sales',
    shops: [
      { code: 'A店', value: 700 },
      { code: 'B店', value: 5000 },
      { code: 'C店', value: 0 },
    ],
  });
});

// 12345 is cut to 12300, not rounded, while 99.5 is below 100 and keeps its fraction. The empty
// field is sent as an empty text and comes back as 0.
test('sales targets from 100 yuan are saved as whole hundreds, smaller and empty ones as typed', async () => {
  const { requests } = open();
  await field('A店').fill('12345');
  await field('B店').fill('99.5');
  await field('C店').fill('');
  await press('保存设置');
  await expect.poll(targets).toEqual(['12300', '99.5', '0']);
  const save = requests.find(({ method }) => method === 'PUT')!;
  expect(save.path).toContain('/202401/');
  expect(save.body).toEqual({
    type: 'sales',
    shops: [
      { code: 'A店', value: 12300 },
      { code: 'B店', value: 99.5 },
      { code: 'C店', value: '' },
    ],
  });
});

test('a failed save keeps the typed targets and can be repeated', async () => {
  const { backend } = open();
  await field('A店').fill('777');
  backend.network = 'fail';
  await press('保存设置');
  // Closes the message about the failure. The second save follows without typing again, so it can
  // only send 777 if the screen kept it.
  await press('确认');
  backend.network = 'ok';
  await press('保存设置');
  // The save has made 777 a whole hundred.
  await expect.poll(targets).toEqual(['700', '80', '0']);
});

// This test has its own rows and handlers, which replace those of `open`, because the save itself
// must bring the back-end down: the save succeeds, and the load after it is the first to fail.
test('the old targets are not shown again if loading fails after a save', async () => {
  const savedRows = structuredClone(rows);
  let isDown = false;
  open({
    'GET /sales_breakdown/:org/targets.json': () => (isDown ? refuse(502, '') : savedRows),
    'PUT /sales_breakdown/:month/batch_update_targets.json'() {
      savedRows[0]!.value = 700;
      isDown = true;
      return {};
    },
  });
  await field('A店').fill('700');
  await press('保存设置');
  await expectText('重新加载');
  await expect.element(field('A店')).not.toBeInTheDocument();
  isDown = false;
  await press('重新加载');
  await expect.poll(targets).toEqual(['700', '80', '0']);
});

// The request itself succeeds here, so the refusal shows only in the body. The typed 700 must
// stay, as after any other failed save.
test('an answer with `success: false` is a failed save', async () => {
  open({
    'PUT /sales_breakdown/:month/batch_update_targets.json': () => ({
      success: false,
      message: '本月指标已锁定',
    }),
  });
  await field('A店').fill('700');
  await press('保存设置');
  await expect.element(page.getByText('本月指标已锁定')).toBeVisible();
  await press('确认');
  await expect.poll(targets).toEqual(['700', '80', '0']);
});

test('a save that fails after the user has left the screen is reported', async () => {
  // Holds back the answer to the save until the screen is gone.
  const answer = Promise.withResolvers<void>();
  const { leave } = open({
    'PUT /sales_breakdown/:month/batch_update_targets.json': async () => {
      await answer.promise;
      refuse(500, '服务繁忙');
    },
  });
  await field('A店').fill('700');
  await press('保存设置');
  // The fields vanish once the save is running. Leaving earlier could take the screen away before
  // anything was sent.
  await expect.element(field('A店')).not.toBeInTheDocument();
  leave();
  await expect.element(page.getByText('加载中...')).not.toBeInTheDocument();
  answer.resolve();
  await expect.element(page.getByText(/^服务繁忙/)).toBeVisible();
});

test('in January the month before is December of last year', async () => {
  const { requests } = open();
  await page.getByRole('tab', { name: '上月' }).click();
  await expect.element(page.getByText('12月销售目标')).toBeVisible();
  // Relies on the targets of the chosen month being the last thing that was asked for.
  expect(requests.at(-1)!.path).toContain('year_month=202312');
});

// With a total of 1 the entry shown is the whole log, so a link would lead to nothing more.
test.each([
  [1, false],
  [2, true],
])(
  'the newest of %d log entries is shown, with a link to the others: %s',
  async (total, hasLink) => {
    const entry = {
      id: 1,
      updated_at: '2024-01-03 14:05:30',
      updated_by: '许文静',
      action: '修改了指标',
    };
    open({
      'GET /sales_breakdown/:org/targets/operate_logs.json': () => ({ items: [entry], total }),
    });
    await expect.element(page.getByText('2024-01-03 14:05  许文静修改了指标')).toBeVisible();
    expect(page.getByText('查看更多').elements()).toHaveLength(hasLink ? 1 : 0);
  },
);

// 45 entries make pages of 20, 20 and 5. The second request fails, so page 2 is asked for twice,
// and after entry 44 no fourth page is requested.
test('the log loads page by page to its end, also after a page that failed', async () => {
  const entries = Array.from({ length: 45 }, (_, id) => ({ id, updated_by: `第${id}条。` }));
  const pages: string[] = [];
  open(
    {
      'GET /sales_breakdown/:org/targets/operate_logs.json': ({ query }) => {
        pages.push(query.page!);
        if (pages.length === 2) refuse(500, '网络不给力');
        const end = Number(query.page) * 20;
        return { items: entries.slice(end - 20, end), total: 45 };
      },
    },
    TargetHistoryScreen,
  );
  await expect.element(page.getByText('第0条。')).toBeVisible();
  const scrollTo = (entry: string) =>
    expect
      .poll(() => {
        // Each try scrolls to the last entry drawn so far, which makes the list load its next
        // page, until the wanted entry is the last.
        const last = page
          .getByText(/第\d+条。/)
          .elements()
          .at(-1)!;
        last.scrollIntoView();
        return last.textContent;
      })
      .toContain(entry);
  await scrollTo('第19条');
  await press('加载失败，点击重新加载');
  await scrollTo('第44条');
  expect(pages).toEqual(['1', '2', '2', '3']);
});

test('an empty log says so', async () => {
  open(
    {
      'GET /sales_breakdown/:org/targets/operate_logs.json': () => ({ items: [], total: 0 }),
    },
    TargetHistoryScreen,
  );
  await expect.element(page.getByText('暂无记录')).toBeVisible();
});

// Unlike a log with no items, `null` must not be taken for an empty log.
test('an answer without a log is shown as a failure', async () => {
  open({ 'GET /sales_breakdown/:org/targets/operate_logs.json': () => null }, TargetHistoryScreen);
  await expect.element(page.getByText('获取数据失败')).toBeVisible();
});
