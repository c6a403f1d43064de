/*
 * Plays contests for different roles: splitting a target, reminding shops and legions, and viewing
 * or sharing rankings. The launch parameters pick the user's role and the first screen, while the
 * host's user decides whose data is answered. Changed answers cover missing names, an empty
 * ranking and lost replies, and the recorded requests show what the app really sent.
 */
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { Role } from '#features/contests/contest_role.ts';
import {
  changeAnswers,
  clearList,
  expectText,
  interceptRequests,
  loseAnswers,
  openMiniApp,
  playHost,
  press,
} from '#host/testing.tsx';

// `splitStatus` chooses the first screen: 0 to 3 open the split of the target, 4 the ranking, 5 the list of contests.

test('a shop manager splits the target over the guides, and a refusal keeps the typed targets', async () => {
  const { backend, requests } = playHost({ user: 'keeper' });
  // Refuses only the first attempt, so the second press sends the same targets without typing them
  // again.
  interceptRequests(
    backend,
    /resplit/,
    () => ({ status: 422, body: { message: '指标已锁定' } }),
    1,
  );
  await openMiniApp('PKMessageCenter', {
    id: 6104,
    role: Role.shopManager,
    splitStatus: 0,
    shopId: 101,
  });
  await expectText('会员升级挑战赛指标拆分');
  await press('排除杨晓彤');
  await page
    .getByRole('button', { name: /目标: / })
    .first()
    .click();
  // Letters and decimals are ignored.
  await page.getByLabelText(/目标$/).fill('3a0.50');
  await press('保存并下发指标');
  await expectText('指标已锁定');
  await press('确认');
  await press('保存并下发指标');
  await expectText('指标已发到导购');
  // A change that is cancelled leaves the sent targets as they are.
  await press('修改');
  await press('取消');
  await expectText('指标已发到导购');
  // Takes the last request, which is the accepted one after the refusal.
  const { body }: any = requests.findLast(({ path }) => path.includes('resplit'));
  const targets = body.mobile_crowd_dtos.map((crowd: any) => crowd.target_num);
  // The excluded guide comes first and is sent with null. The next one has '30', which is left of
  // "3a0.50" once the letter and the decimals are dropped.
  expect(targets.slice(0, 2)).toEqual([null, '30']);
});

test('the split shows the guides also without a shop in the link', async () => {
  const { requests } = playHost({
    user: 'keeper',
    answers: {
      'GET /api/pk-shop/mobileActivity/queryGuides/:role/:id/': () => ({
        activity_name: '会员赛',
        crowd_id: 7,
        target_num: 100,
        crowds: [{ id: 1, name: '王芳', target_num: 100 }],
      }),
    },
  });
  await openMiniApp('PKMessageCenter', { id: 6104, role: Role.shopManager, splitStatus: 0 });
  await expectText('王芳');
  // Without a shop the path ends after the role and the contest, with no "undefined" in it.
  expect(requests.at(-1)!.path).toBe('/api/pk-shop/mobileActivity/queryGuides/1/6104/');
});

test('a shop that was reminded to split its target can still split it', async () => {
  playHost({ user: 'manager' });
  await openMiniApp('PKMessageCenter', { id: 6104, role: Role.districtManager, splitStatus: 1 });
  await press('文新店未拆分,点击提醒');
  await expectText('已提醒');
  await expect.element(page.getByRole('button', { name: '已下发，等待门店拆分' })).toBeDisabled();
  // The app is opened again on the same host, now in the role of the shop, so it sees the state
  // that the reminder left behind.
  await openMiniApp('PKMessageCenter', {
    id: 6104,
    role: Role.shopManager,
    splitStatus: 0,
    shopId: 101,
  });
  await expect.element(page.getByRole('button', { name: '保存并下发指标' })).toBeEnabled();
});

test.each([
  ['shop, in the split of its legion', 'manager', Role.districtManager, '文新店'],
  ['shop, in the progress of all legions', 'boss', Role.companyHead, '文新店'],
  ['legion', 'boss', Role.companyHead, '城东军团'],
] as const)('a reminded %s is marked without loading again', async (_, user, role, name) => {
  const { backend, requests } = playHost({ user });
  changeAnswers(backend, /splitInfo/, ({ crowd_dtos }) => {
    // Gives the last entry a known name and marks it as not split, so that there is a legion to
    // remind.
    Object.assign(crowd_dtos.at(-1), { name: '城东军团', split_status: 0 });
  });
  await openMiniApp('PKMessageCenter', { id: 6104, role, splitStatus: 1 });
  const reminder = page.getByRole('button', { name: `${name}未拆分,点击提醒` });
  await expect.element(reminder).toBeVisible();
  // Drops the requests of the first load, so that the check at the end sees only what the press
  // caused.
  clearList(requests);
  await reminder.click();
  await expect.element(reminder).not.toBeInTheDocument();
  await expect.element(page.getByText('已提醒')).toBeVisible();
  // Takes the third part from the end of each path: ".../remindSplit/6104/7" gives "remindSplit".
  // A single entry proves that nothing was loaded again.
  expect(requests.map(({ path }) => path.split('/').at(-3))).toEqual(['remindSplit']);
});

test('a shop that was reminded is marked even if the answer was lost', async () => {
  const { backend } = playHost({ user: 'manager' });
  // The reminder reaches the host and only its answer is lost, so the shop must not be offered for
  // a second reminder.
  loseAnswers(backend, /remindSplit/);
  await openMiniApp('PKMessageCenter', { id: 6104, role: Role.districtManager, splitStatus: 1 });
  await press('文新店未拆分,点击提醒');
  await expectText(/没有收到结果/);
  await press('确认');
  await expectText('已提醒');
});

test('a ranking is saved to the album as a picture', async () => {
  const { calls } = playHost({ user: 'manager' });
  await openMiniApp('PKMessageCenter', { role: Role.districtManager, splitStatus: 5 });
  await page.getByRole('button', { name: '点击查看详情' }).first().click();
  await expectText('奶粉销售 PK 赛排名');
  await press('分享排名图片');
  // The picture must be ready before it can be saved.
  await expect.element(page.getByText('加载中...')).not.toBeInTheDocument();
  await press('保存到相册');
  await expectText('已保存相册');
  expect(JSON.stringify(calls)).toContain('content.sample.test');
});

test('dashes replace the missing names of contests and legions', async () => {
  const path = '/api/pk-shop/mobileActivity' as const;
  const answers = {
    [`POST ${path}/queryOperate/:role/:settled`]: () => ({ settlement: [{ activity_id: 1 }] }),
    [`POST ${path}/pkMobileRanking/:role`]: () => ({ ranking_crowd_dto: [{ crowd_id: 7 }] }),
    [`GET ${path}/findSubordinate/:id/:crowd/:status`]: () => [{ crowd_id: 8 }],
  };
  playHost({ user: 'manager', answers });
  await openMiniApp('PKMessageCenter', { role: Role.districtManager, splitStatus: 5 });
  await expectText('--');
  await press('点击查看详情');
  await expectText('--的门店');
  // Searches the whole page, because a missing name could also end up inside a longer text.
  expect(document.body.textContent).not.toContain('undefined');
});

test('a guide sees their own target even if nobody is ranked yet', async () => {
  const path = '/api/pk-shop/mobileActivity' as const;
  const answers = {
    // A null ranking counts as 0 guides. The target is shown as it was sent, but "-5.50" becomes
    // 5.5, because the word 落后 already expresses the minus.
    [`POST ${path}/pkMobileRanking/:role`]: () => ({
      ranking_crowd_dto: null,
      current_target_num: '500.00',
      behind_current_goals: '-5.50',
    }),
  };
  playHost({ user: 'guide', answers });
  await openMiniApp('PKMessageCenter', { id: 6101, role: Role.guide, splitStatus: 4 });
  await page.getByRole('tab', { name: '导购' }).click();
  await expectText(/共有0名导购参与.*指标为500\.00/);
  await expectText(/^落后当前时间进度目标:5\.5$/);
});

test('the progress of the split shows dashes for a shop without a name', async () => {
  const { backend } = playHost();
  changeAnswers(backend, /splitInfo/, ({ crowd_dtos }) => {
    for (const legion of crowd_dtos) {
      // The status is a text here, while other tests use a number, so the page has to understand
      // both.
      Object.assign(legion, { split_status: '1', crowds: [{ id: 1, name: null, target_num: 7 }] });
    }
  });
  await openMiniApp('PKMessageCenter', { id: 6104, role: Role.companyHead, splitStatus: 2 });
  await expectText('拆分情况');
  await expect.element(page.getByText('--', { exact: true }).first()).toBeVisible();
});
