/*
 * Runs the mini app for opening PLUS in a browser against a played back-end, from the search for a
 * customer to the finished opening. The tests check three sides of it: the texts and buttons on
 * the page, the bodies of the requests sent, and the terms stored in the back-end's data. Failures
 * and late answers are made by intercepting, losing or holding requests that match a pattern.
 * Since the app's store outlives closing, each test depends on the reset that runs before it. The
 * last test needs no page and calls `planList` directly.
 */
import { beforeEach, expect, test } from 'vitest';
import { page } from 'vitest/browser';
import type { Area } from '#host/backend/area.ts';
import { platformId } from '#host/backend/members.ts';
import { plusCards } from '#host/backend/plus.ts';
import { closeMiniApp } from '#host/browser/play_host.ts';
import {
  expectText,
  holdRequests,
  interceptRequests,
  loseAnswers,
  openMiniApp,
  playHost,
  press,
  timedOut,
  waitForLateAnswer,
} from '#host/testing.tsx';
import { planList } from './store/plans';

// Phone numbers of sample members: one of the online mall, one of a shop only, and one with PLUS.
const ONLINE = '13907277482';
const OFFLINE = '13944428958';
const PLUS = '13967096135';

/**
 * The dialog for the referrer has a field with the same placeholder. Once it is open,
 * `field.last()` is the one in the dialog.
 */
const field = page.getByPlaceholder('请输入用户完整手机号');
/**
 * The exact name matters: 代开PLUS会员 is also the end of 升级并代开PLUS会员, the button for offline
 * customers.
 */
const button = (name: string) => page.getByRole('button', { name, exact: true });
const plusButton = button('代开PLUS会员');
const plan = (name: string) => page.getByRole('radio', { name });

// The mini app keeps its store until another user opens it. This empties the store before the guide's next test.
beforeEach(async () => {
  playHost({ user: 'keeper' });
  await openMiniApp('PLusMemberOpenApp');
  await expect.element(field).toBeVisible();
  closeMiniApp();
});

/**
 * Opens the app as the guide and waits for the search field, so that a test can type at once. The
 * helpers it returns read the back-end's data anew on each call.
 */
async function open(answers?: Area, platform?: 'android' | 'ios') {
  const host = playHost({ user: 'guide', answers, platform });
  const { backend, requests } = host;
  await openMiniApp('PLusMemberOpenApp');
  await expect.element(field).toBeVisible();
  return {
    ...host,
    // Throws no error here for an unknown phone, as the `!` only quiets the type check. Use the
    // phones of sample members.
    member: (phone: string) => backend.db.world.members.find((one) => one.phone === phone)!,
    terms: (phone: string) =>
      plusCards(backend.db).find(({ member }) => member.phone === phone)?.terms ?? [],
    // Leaves out the GET requests, so the lookups don't appear and what remains are the changes,
    // in the order sent.
    sentBodies: () =>
      requests.filter(({ method }) => method !== 'GET').map(({ body }) => body as any),
  };
}

async function search(phone: string) {
  await field.fill(phone);
  await press('搜索');
}

/** Searches for the customer, and chooses a plan. */
async function choose(phone: string, name = '禾贝PLUS-年卡') {
  await search(phone);
  await plan(name).click();
}

/**
 * Waits for the message before closing the alert, so it also serves as the check that the message
 * was shown.
 */
async function dismiss(message: string | RegExp) {
  const alert = page.getByRole('alertdialog', { name: '提示' });
  await expect.element(alert.getByText(message)).toBeVisible();
  await alert.getByRole('button').click();
}

test('a double press opens PLUS once, with the chosen plan, shop and referrer', async () => {
  const { sentBodies, terms, member, backend } = await open();
  /** How many openings the guide's statistics count today. */
  const countOpenings = async () => {
    const path = '/api/rodoz_areru/statistics_page?date_type=today';
    return ((await backend.request({ method: 'GET', path })).body as { SS_PLUS: number }).SS_PLUS;
  };
  // Taken before the opening, so the test holds whatever number of openings the sample data
  // already has today.
  const before = await countOpenings();
  await search(ONLINE);
  // A customer alone isn't enough: the button stays disabled until a plan is chosen.
  await expect.element(plusButton).toBeDisabled();
  await plan('禾贝PLUS-2年卡').click();
  await expect.element(page.getByText('2年', { exact: true })).toBeVisible();
  // Both clicks go straight to the element, one after the other in the same run of code. The
  // locator's own `click()` is awaited and would give the page time to draw the button disabled or
  // remove it.
  const plusButtonElement = plusButton.element() as HTMLElement;
  plusButtonElement.click();
  plusButtonElement.click();
  await expectText('开通成功');
  await expectText('PLUS套餐名称');
  await expect.element(plusButton).not.toBeInTheDocument();
  const { staff } = backend.user;
  // The list has exactly one entry, which shows that the second click sent nothing. The digits at
  // the end of the order number differ in each run, so only their count is checked.
  expect(sentBodies()).toEqual([
    {
      plus: {
        tl_id: platformId(member(ONLINE)),
        order_no: expect.stringMatching(/^velora_free_open_506_hebei001_\d{13}$/),
        total: 0,
        referee: staff.tl_id,
        shop: staff.shop_id,
        options: { config_id: 31, buy_plan_id: 312 },
      },
    },
  ]);
  expect(terms(ONLINE)).toHaveLength(1);
  expect(await countOpenings()).toBe(before + 1);
});

test.each([{}, null])('an answer without an error (%j) is a success', async (body) => {
  const { backend } = await open();
  await choose(ONLINE);
  // The request still reaches the back-end and opens PLUS there; only the body of the answer is
  // replaced. That is why the customer has PLUS when looked up afterwards.
  interceptRequests(backend, /open_or_renew/, async (forward) => ({ ...(await forward()), body }));
  await plusButton.click();
  await expectText('开通成功');
  await expectText('PLUS套餐名称');
});

test.each([
  ['a refusal', { status: 422, body: { message: '该门店暂停开通' } }, '该门店暂停开通'],
  ['a server error', { status: 500, body: { message: '服务繁忙' } }, /服务繁忙/],
  ['a lost request', timedOut, /没有收到结果/],
])('after %s the opening can be sent again at once', async (_, answer, message) => {
  const { backend, terms } = await open();
  await choose(ONLINE);
  // The 1 limits this to the first request. The second press reaches the real back-end, and the
  // single term at the end shows that the first attempt opened nothing.
  interceptRequests(backend, /open_or_renew/, () => answer, 1);
  await plusButton.click();
  await dismiss(message);
  await plusButton.click();
  await expectText('开通成功');
  expect(terms(ONLINE)).toHaveLength(1);
});

test('if only the answer was lost, the customer is looked up again, and has PLUS', async () => {
  const { backend, terms } = await open();
  await choose(ONLINE);
  // Unlike a lost request, this one is carried out. The test presses only once, so the PLUS
  // details can only come from looking the customer up again.
  loseAnswers(backend, /open_or_renew/);
  await plusButton.click();
  await dismiss(/没有收到结果/);
  await expectText('PLUS套餐名称');
  expect(terms(ONLINE)).toHaveLength(1);
});

test('PLUS can only be opened for the phone in the search field', async () => {
  const { backend, member } = await open();
  // Matches requests that contain this phone, so searches for the other customer pass through
  // untouched.
  const plusMemberSearch = new RegExp(PLUS);
  await choose(ONLINE);
  await expect.element(plusButton).toBeEnabled();
  // Typing is enough to remove the button, before any search. Otherwise PLUS could be opened for a
  // customer whose phone is no longer in the field.
  await field.fill(PLUS);
  await expect.element(plusButton).not.toBeInTheDocument();

  const failure = { status: 500, body: { message: '服务繁忙' } };
  interceptRequests(backend, plusMemberSearch, () => failure, 1);
  await press('搜索');
  await expectText(/服务繁忙/);
  await expect.element(plusButton).not.toBeInTheDocument();

  // The answer to this request arrives after the next search.
  const answerLate = holdRequests(backend, plusMemberSearch);
  await press('重新加载');
  await expectText('加载中...');
  await search(ONLINE);
  await expectText(`姓名：${member(ONLINE).name}`);
  // Lets the older answer in after the newer one. The name checked next must still be that of the
  // last search.
  answerLate();
  await waitForLateAnswer();
  await expectText(`姓名：${member(ONLINE).name}`);
});

test('an offline customer is upgraded before PLUS is opened', async () => {
  const { sentBodies, member, terms } = await open({
    // PLUS must be opened for the `tl_id` in this answer. To show that, it is another member's.
    'POST /members/upgrade_member_card.json': ({ db }) => {
      const otherMember = db.world.members.find(({ phone }) => phone === ONLINE)!;
      return { tl_id: platformId(otherMember) };
    },
  });
  await search(OFFLINE);
  // The first press only asks for the baby's sex. `sentBodies` below begins with the completed
  // upgrade, so this press sent no change.
  await press('升级并代开PLUS会员');
  await expectText('请填写宝宝性别');
  await press('修订会员信息');
  await page.getByRole('textbox', { name: '姓名' }).fill('');
  await expect.element(button('确认')).toBeDisabled();
  await page.getByRole('textbox', { name: '姓名' }).fill('小新');
  await page.getByRole('radio', { name: '女宝宝' }).click();
  await press('确认');
  await expectText('姓名：小新');
  await plan('孕期PLUS').click();
  await press('升级并代开PLUS会员');
  await expectText('升级成功');
  await expectText('开通成功');
  // The order is part of the check: the upgrade comes first, because its answer holds the `tl_id`
  // that the opening needs.
  const [{ obj }, { plus }] = sentBodies();
  const { id, phone, baby } = member(OFFLINE);
  // Name and sex are the corrected values, while birthday, phone and number come from the member's
  // record.
  expect(obj).toEqual({
    name: '小新',
    sex: '2',
    birthday: baby.birthday,
    phone,
    member_no: String(id),
  });
  // The opening follows the id in the answer, so the term is stored for the other member and not
  // for the phone that was searched.
  expect(plus.tl_id).toBe(platformId(member(ONLINE)));
  expect(terms(ONLINE)).toHaveLength(1);
});

test('corrected details stay after a failed upgrade', async () => {
  const { backend } = await open();
  await search(OFFLINE);
  await press('修订会员信息');
  await page.getByRole('radio', { name: '男宝宝' }).click();
  await press('确认');
  await plan('禾贝PLUS-年卡').click();
  // Only the first upgrade is lost. The second press succeeds without the details being entered
  // again, which shows that the correction was kept.
  interceptRequests(backend, /upgrade_member_card/, () => timedOut, 1);
  await press('升级并代开PLUS会员');
  await dismiss(/没有收到结果/);
  await expectText('宝宝性别：男宝宝');
  await press('升级并代开PLUS会员');
  await expectText('开通成功');
});

test('the chosen referrer stays until the user searches for another customer', async () => {
  const { member, backend } = await open();
  // By default the guide is the referrer. Here the guide's record arrives after another referrer was chosen.
  const { staff } = backend.user;
  // Holds the lookup of the guide by phone, so the default referrer is still unknown while another
  // one is chosen.
  const sendGuide = holdRequests(backend, new RegExp(staff.phone));
  await search(ONLINE);
  await press(/^推荐人/);
  await press(/^选择类别/);
  await press('会员');
  // The customer's own phone is refused as a referrer. The next two attempts show that a member
  // without PLUS is refused too, and one with PLUS is accepted.
  await field.last().fill(ONLINE);
  await expectText('不能是自己');
  await field.last().fill(OFFLINE);
  await press('搜索');
  await expectText('该会员不是PLUS');
  await expect.element(button('确认')).toBeDisabled();
  await field.last().fill(PLUS);
  await press('搜索');
  await expectText('PLUS方案：禾贝PLUS');
  await press('确认');
  const referrer = (name: string) => expect.element(button(`推荐人 ${name}`)).toBeVisible();
  await referrer(member(PLUS).name);
  // The guide's record must not replace a choice that was already made. Searching for another
  // customer below does bring the guide back.
  sendGuide();
  await waitForLateAnswer();
  await referrer(member(PLUS).name);
  await search(OFFLINE);
  await referrer(staff.name);
});

test("if the host app passes no shop, the first of the guide's shops is chosen", async () => {
  // Starts the host without `open`, because the shop has to be removed after the host exists but
  // before the app is opened.
  const { backend } = playHost({ user: 'guide' });
  const { staff } = backend.user;
  const { shop_id } = staff;
  // The host app passes no shop.
  staff.shop_id = 0;
  await openMiniApp('PLusMemberOpenApp');
  // The back-end still knows the guide's shop.
  staff.shop_id = shop_id;
  await search(ONLINE);
  await expect.element(button('门店 文新店')).toBeVisible();
});

test('the last customer shows again to the same guide, but not to a colleague', async () => {
  const { member } = await open();
  await choose(ONLINE);
  // The app is closed and opened by the same guide without a new host, so the customer and the
  // chosen plan are still in the store.
  closeMiniApp();
  await openMiniApp('PLusMemberOpenApp');
  await expectText(`姓名：${member(ONLINE).name}`);
  await expect.element(plusButton).toBeEnabled();
  closeMiniApp();
  playHost({ user: 'keeper' });
  await openMiniApp('PLusMemberOpenApp');
  await expect.element(field).toHaveValue('');
  await expect.element(plusButton).not.toBeInTheDocument();
});

test.each([
  [1, '月卡', '1月'],
  [3, '3月卡', '3月'],
  [6, '半年卡', '半年'],
  [12, '年卡', '1年'],
  [18, '18月卡', '18月'],
  [24, '2年卡', '2年'],
])('a plan of %i months is called %s', (deadline, card, term) => {
  const buy_plans = [{ id: 1, deadline, open_fee: 0, original_fee: 0 }];
  // The plan's name is joined from the product's name and the card's, so 18 months give 禾贝-18月卡
  // with the term 18月. Lengths of 6, 12 and 24 months have names of their own, such as 半年卡 and 半年
  // for 6.
  const [namedPlan] = planList([{ id: 7, name: '禾贝', buy_plans }]);
  expect(namedPlan).toMatchObject({ config_id: 7, name: `禾贝-${card}`, deadlineName: term });
});
