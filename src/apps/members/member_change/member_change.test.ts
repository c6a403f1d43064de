/*
 * Plays the wizards that merge cards, change a phone number or upgrade a card, as well as the
 * history and the recommended merges, against a sample back-end. Each test opens the app through
 * `open`, walks through the steps of a wizard and then compares the page, the requests received
 * and the sample members. Several tests press twice, answer late or fail a request on purpose, to
 * show that a change is sent once and that nothing leaks from one wizard into the next.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import type { Area } from '#host/backend/area.ts';
import { purchasesOf } from '#host/backend/members.ts';
import {
  changeAnswers,
  expectText,
  holdRequests,
  interceptRequests,
  openMiniApp,
  playHost,
  press,
  timedOut,
  waitForLateAnswer,
} from '#host/testing.tsx';

/** The path of the next change: the newest sample change has the id 4027. */
const NEXT_CHANGE = '/user_changes/4028.json';
/** The second card of the member `members[3]`. */
const SECOND_CARD = 'VIP29004';

// Runs after a failed test too, so faked intervals never reach the next test.
afterEach(() => vi.useRealTimers());

/**
 * Starts the host and waits until the app can be used. `members` is the live list of the back-end,
 * so it changes with each change that is carried out. `received` filters the requests when it is
 * called, and leaves out those that `interceptRequests` has answered.
 */
async function open(answers?: Area, platform?: 'android' | 'ios') {
  const host = playHost({ answers, platform });
  const { world } = host.backend.db;
  await openMiniApp('MemberChangeApp');
  await expect.element(page.getByRole('button', { name: '更换手机号' })).toBeVisible();
  return {
    ...host,
    members: world.members,
    /** The changes that have reached the back-end. */
    received: () => host.requests.filter(({ method }) => method === 'POST').map(({ body }) => body),
  };
}

const fill = (label: string, text: string) => page.getByPlaceholder(label).fill(text);

async function findCard(phone: string) {
  await fill('请输入会员的手机号', phone);
  await press('查询');
}

/** Submits the change with a double press, which must send it only once. */
async function submit() {
  await page.getByRole('button', { name: '执行' }).dblClick();
  await press('确定');
}

test('a merge keeps one card, with the points and purchases of both', async () => {
  const { backend, members, received } = await open();
  const [kept, gone] = [members[1]!, members[2]!];
  const { name, phone, points } = gone;
  // Counted before the merge, because afterwards the purchases of both belong to the kept card.
  const purchaseCount = [kept, gone].flatMap((member) => purchasesOf(backend.db, member)).length;

  await press('多卡合一');
  await findCard(kept.phone);
  await expectText(`会员名: ${kept.name}`);
  await findCard(kept.phone);
  await expectText(`已添加过手机号为${kept.phone}的会员卡`);
  await press('知道了');
  // The repeated card wasn't added, so the merge still has one card and can't go on.
  await expect.element(page.getByRole('button', { name: '下一步' })).toBeDisabled();
  await findCard(phone);
  await expectText(`会员名: ${name}`);
  await press('下一步');
  // Only the phone is chosen. The card added first stays the one to keep, so the result combines
  // the first card's number with the second card's phone.
  await page.getByRole('radio', { name: phone }).click();
  await press('下一步');
  await press('我已完成POS操作, 下一步');

  // Has to be added up before submitting: the back-end changes `kept` in place, and its points
  // would already be the sum.
  const pointsOfBoth = kept.points + points;
  await page.getByRole('button', { name: '执行' }).dblClick();
  await expectText(`合并为会员号${kept.card_no}，手机号${phone}`);
  await press('确定');
  await expectText('正在等待执行修改...');
  expect(received()).toMatchObject([
    {
      detail: {
        type: 'combine',
        params: {
          members: [{ member_no: String(kept.id) }, { member_no: String(gone.id) }],
          retain: { phone, member_no: kept.card_no },
        },
      },
    },
  ]);
  expect(members).not.toContain(gone);
  expect(kept).toMatchObject({ phone, points: pointsOfBoth });
  expect(purchasesOf(backend.db, kept)).toHaveLength(purchaseCount);
});

test('a change of phone warns of other cards that keep the old phone', async () => {
  const { members } = await open();
  await press('更换手机号');
  const find = async (phone: string) => {
    await fill('请输入会员现在的手机号', phone);
    await press('查询原手机号');
  };
  await find(members[3]!.phone);
  await expectText(`其他会员卡（${SECOND_CARD}）不会一起更换，仍留在原手机号`);
  await find(members[1]!.phone);
  await expectText(`会员名: ${members[1]!.name}`);
  // The name of the second member has appeared before this, so the absence is that of the new
  // result and not of a search still running.
  await expect.element(page.getByText(/仍留在原手机号/)).not.toBeInTheDocument();
});

test('a merge warns of further cards with the same phone until they are added', async () => {
  const { members } = await open();
  await press('多卡合一');
  await findCard(members[3]!.phone);
  // A locator is looked up anew at each check, so the same one serves for the warning's presence
  // and, once the second card is added, its absence.
  const others = page.getByText(`其他会员卡（${SECOND_CARD}）没有添加，不会一起合并`);
  await expect.element(others).toBeVisible();
  await page.getByRole('radio', { name: '按会员号' }).click();
  await fill('请输入会员号', SECOND_CARD);
  await press('查询');
  await expectText(`会员号: ${SECOND_CARD}`);
  await expect.element(others).not.toBeInTheDocument();
});

test('a change to a phone that another member has is a merge, and shows its progress to the end', async () => {
  let status = 'executing';
  const { members, requests, received } = await open({
    // Reads the variable at every request, so assigning `status` later changes the next answer.
    [`GET ${NEXT_CHANGE}`]: () => ({ status }),
  });
  const [own, other] = [members[1]!, members[2]!];
  await press('更换手机号');
  await fill('请输入会员现在的手机号', own.phone);
  await press('查询原手机号');
  await fill('请输入要更换的手机号', other.phone);
  await press('查询新手机号');
  await expectText('新手机号已有的会员卡');
  await press('下一步');
  await press('下一步');
  await press('我已完成POS操作, 下一步');
  // Only intervals are faked, so the timeouts of the page and of the checks run on. It has to
  // happen before submitting, since an interval started earlier would stay a real one.
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] });
  await submit();
  await expectText('正在等待执行修改...');
  const retain = { phone: other.phone, member_no: own.card_no };
  // The request is a merge although the user asked for a change of phone: the own card is kept and
  // takes over the other member's phone.
  expect(received()).toMatchObject([{ detail: { type: 'combine', params: { retain } } }]);

  vi.advanceTimersByTime(3000);
  await expectText('正在执行修改...');
  status = 'finished';
  vi.advanceTimersByTime(3000);
  await expectText(/^已完成$/);
  // Time enough for further requests if the interval were still running. The two expected below
  // are one for each step of 3000 ms before, so the finished change isn't asked for again.
  vi.advanceTimersByTime(9000);
  expect(requests.filter(({ path }) => path === NEXT_CHANGE)).toHaveLength(2);
  await page.getByRole('button', { name: '关闭' }).last().click();
  await expectText(`${own.card_no}, ${other.card_no}`);
});

test('a search of a closed wizard adds no card to the next one', async () => {
  const { backend, members } = await open();
  // Holds the search of the first wizard, so that it is still open when that wizard is closed.
  const answerFirstSearch = holdRequests(backend, /query_cards_by_phone/);
  await press('会员卡升级');
  await findCard(members[3]!.phone);
  await press('取消');
  await press('执意取消');

  // The search of the next wizard is still running when the late answer comes.
  holdRequests(backend, /search_user_info/);
  await press('多卡合一');
  await findCard(members[1]!.phone);
  answerFirstSearch();
  await waitForLateAnswer();
  // Looks at the page once, without retrying, so the late answer must have been dealt with before.
  expect(page.getByText(`会员名: ${members[3]!.name}`).elements()).toEqual([]);
});

test('a double press skips no step of an upgrade', async () => {
  const { backend, received } = await open();
  // This member has several cards, of which the sample back-end marks one to keep.
  const { phone } = backend.db.world.members.find(({ id }) => id % 24 === 4)!;
  await press('会员卡升级');
  await findCard(phone);
  // The second press lands where the next step may already be shown. The title must still say step
  // 2 of 3, not the last one.
  await page.getByRole('button', { name: '下一步' }).dblClick();
  await expectText('修改POS中的会员卡信息(2/3)');
  await press('我已完成POS操作, 下一步');
  await submit();
  await expectText('正在等待执行修改...');
  expect(received()).toMatchObject([{ detail: { type: 'change_member_no' } }]);
});

test('a submission that failed can be sent again at once', async () => {
  const { backend, members, received } = await open();
  const newPhone = '13612345678';
  await press('更换手机号');
  await fill('请输入会员现在的手机号', members[1]!.phone);
  await press('查询原手机号');
  await fill('请输入要更换的手机号', newPhone);
  await press('查询新手机号');
  await expectText('新手机号还没有会员卡，可以直接更换。');
  await press('下一步');
  await press('我已完成POS操作, 下一步');
  for (const [answer, message] of [
    [{ status: 500, body: { message: '该会员正在盘点' } }, /该会员正在盘点/],
    [timedOut, /没有收到结果/],
  ] as const) {
    // Answers a single request, so each round fails once and the submission after the loop reaches
    // the back-end.
    interceptRequests(backend, /^POST/, () => answer, 1);
    await submit();
    await expectText(message);
    await press('确认');
  }
  // The answer may lack the change.
  changeAnswers(backend, /^POST/, (answer) => {
    answer.change = undefined;
  });
  await submit();
  await expectText('正在等待执行修改...');
  // The two failed attempts were intercepted and aren't counted; only the last submission got
  // through.
  expect(received()).toHaveLength(1);
  expect(members[1]!.phone).toBe(newPhone);
});

test('merged cards are no longer recommended for merging', async () => {
  const { received } = await open();
  await page.getByRole('tab', { name: '推荐合并列表' }).click();
  const merge = page.getByRole('button', { name: '合并会员卡' });
  await expect.element(merge.first()).toBeVisible();
  // Keeps the text instead of the locator: once the cards are merged, the first match would be a
  // different card. The text is read at once, which is why the list has to be visible before.
  const firstCard = page
    .getByText(/^会员号: /)
    .first()
    .element().textContent!;
  await merge.first().click();
  await press('下一步');
  await press('下一步');
  await press('我已完成POS操作, 下一步');
  await submit();
  await expectText('正在等待执行修改...');
  await page.getByRole('button', { name: '关闭' }).last().click();
  await expect.element(page.getByText(firstCard)).not.toBeInTheDocument();
  expect(received()).toHaveLength(1);
});

test('cards with the same number can be removed, and the last question shows what a card lacks', async () => {
  // The first two cards share the shown number VIP1 and differ only in `member_no`. The third has
  // neither a name nor a shown number, which the question renders as 无（无）.
  const refer_members = [
    { name: '陈静', phone: '13900000001', member_no: '1', display_no: 'VIP1' },
    { name: '何嘉怡', phone: '13900000001', member_no: '2', display_no: 'VIP1' },
    { phone: '13900000001', member_no: '3' },
  ];
  await open({
    'GET /user_changes/need_merge_users.json': () => ({
      items: [{ id: 1, refer_members }],
      total: 1,
    }),
  });
  await page.getByRole('tab', { name: '推荐合并列表' }).click();
  await press('合并会员卡');
  // Must remove just the first of the two equal numbers; the question at the end still names 何嘉怡
  // with VIP1.
  await press('移除会员卡1');
  await expect.element(page.getByText('会员名: 陈静', { exact: true })).not.toBeInTheDocument();
  await press('下一步');
  await press('下一步');
  await press('我已完成POS操作, 下一步');
  await press('执行');
  await expectText('何嘉怡（VIP1）、无（无）合并为会员号VIP1');
});

test('the history shows changes with missing details', async () => {
  const cards = ['VIP1', 'VIP2', 'VIP3'].map((display_no) => ({ name: '陈静', display_no }));
  const merged = {
    members: [null, { name: '何嘉怡', display_no: 'VIPN506' }],
    retain: { member_no: 'VIPN506' },
  };
  // Item 4 contains an empty card, item 3 has no `retain`, and item 2 has no `detail` at all.
  const items = [
    {
      id: 4,
      change_type: 'combine',
      detail: { type: 'combine', params: merged },
      created_by: '李晓彤',
    },
    { id: 3, change_type: 'combine', detail: { type: 'combine', params: { members: cards } } },
    { id: 2, change_type: 'change_phone', status: 'paused', created_by: '王海燕' },
  ];
  await open({ 'GET /user_changes.json': () => ({ items, total: 3 }) });
  await expectText('VIP1, VIP2, VIP3');
  await expectText('何嘉怡');
  // Found once among the merged cards of item 4 and once as the card it keeps.
  await expect.element(page.getByText('VIPN506', { exact: true })).toHaveLength(2);
  // Missing are the kept phone of both merges, the kept card of one, and both phones of the change of phone.
  await expect.element(page.getByText('-', { exact: true })).toHaveLength(5);
  await expectText('修改人: 无');
  await expectText('修改人: 王海燕');
  // Two items have no status and one has 'paused'; all three are shown as in progress.
  await expect.element(page.getByText('状态: 进行中')).toHaveLength(3);
  await expectText('没有更多了');
});
