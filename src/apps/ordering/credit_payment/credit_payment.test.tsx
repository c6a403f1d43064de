/*
 * Runs the payment screens in a browser against a simulated host, which answers requests and
 * records them together with the calls to the host. `pay` opens a deposit, presses the pay button
 * and returns the means to look up page jumps and requests; the tests of obstacles and of the
 * course of a payment build on it. Other tests open a mini app directly, some with the parameters
 * of a link, and one draws the step guide alone.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { drawScenes } from '#components/testing.tsx';
import { refuse } from '#host/backend/area.ts';
import {
  expectText,
  holdTimers,
  loseAnswers,
  openMiniApp,
  playHost,
  press,
} from '#host/testing.tsx';
import { StepGuideMask } from './StepGuideMask';
import { OPENING_TIME } from './use_signing_page';

// A spy left in place by one test would affect the next.
afterEach(() => vi.restoreAllMocks());

const org = '/cbj/v2/api/retailers/:org';
const order = '/cbj/api/commerce_backend/retailers/:org/purchase_orders/:id';
const payments = `${order}/payments`;
/** The signed-in user, who is a legal person. */
const own = { owner_name: '陈国栋', owner_phone: '13805713507' };
/** Another legal person of the same retailer. */
const other = { owner_name: '何丽娟', owner_phone: '13805713591' };

/**
 * `amount` is in fen, so 200_000 appears as 2000.00. The owner's name is also the name on the
 * credit account, so passing `other` makes the whole payment somebody else's.
 */
function payment(state: string, owner = own) {
  return {
    id: 901,
    code: 'FK901',
    user_id: 501,
    partner_code: 'TP701',
    amount: 200_000,
    state,
    ...owner,
    financial_credit_account: {
      id: 501,
      person_name: owner.owner_name,
      funder_name: '澄川银行',
      funder_code: 'dwm',
    },
  };
}

/**
 * What differs from the normal case, in which the user pays 2000.00 of their own, has signed, has
 * no review due and isn't ending the cooperation.
 */
interface Case {
  owner?: typeof own;
  isSigned?: boolean;
  isReviewDue?: boolean;
  isCooperationEnding?: boolean;
  /** The state and the amount of the payment when it is loaded again before paying. */
  state?: string;
  amount?: number;
  /**
   * Spread after the default answers, so an entry for the same route replaces the default.
   */
  answers?: object;
}

/** Opens a deposit with one payment, and presses its button. */
async function pay({
  owner,
  isSigned = true,
  isReviewDue,
  isCooperationEnding,
  state = 'locked',
  amount = 200_000,
  answers,
}: Case = {}) {
  const host = playHost({
    answers: {
      // A deposit is paid without loading its order.
      [`GET ${order}.json`]: () => refuse(500, ''),
      // The list says `locked` whatever `state` is, because otherwise there would be no button to
      // press. Only the single payment, loaded after the press, has the state and the amount of
      // the case.
      [`GET ${payments}.json`]: () => [payment('locked', owner)],
      [`GET ${payments}/:payment.json`]: () => ({ ...payment(state, owner), amount }),
      [`GET ${org}/business_contracts/state.json`]: () => ({ result: isSigned }),
      'GET /cbj/v2/api/velora/:org/advance_settles/state.json': () => ({
        state: isCooperationEnding,
      }),
      'GET /api/finance_account/api/velora/finance/retailer/account': () => ({
        is_annual_verification: isReviewDue ? '1' : '0',
      }),
      ...answers,
    },
  });
  await openMiniApp('EosDepositApp', { id: 77, tp_partner_name: '安朵商贸' });
  await press('立即支付');
  return {
    ...host,
    // Both helpers are functions, so they also see what is recorded after `pay` has returned.
    jumps: () => host.calls.filter(([ability]) => ability === 'jump').map(([, path]) => path),
    requestsTo: (path: string) => host.requests.filter((request) => request.path.includes(path)),
  };
}

// Each row has the obstacle, what differs from the normal case, and the text that has to appear.
test.each<[string, Case, string | RegExp]>([
  ['the cooperation is being ended', { isCooperationEnding: true }, /已发起终止合作/],
  ['somebody else has to sign', { isSigned: false, owner: other }, /何丽娟.*未做业务签约/],
  ['the user has to sign', { isSigned: false }, /尚未签署金融合作协议/],
  [
    'the bank reviews the credit line of somebody else',
    { isReviewDue: true, owner: other },
    /额度年审/,
  ],
  ['the bank reviews the credit line of the user', { isReviewDue: true }, '进行年审'],
  [
    'the payment has no credit account',
    {
      answers: {
        [`GET ${payments}.json`]: () => [{ ...payment('locked'), financial_credit_account: null }],
      },
    },
    '付款单不完整，请刷新后再试',
  ],
])('nothing is paid while %s', async (_, options, text) => {
  const { jumps } = await pay(options);
  await expectText(text);
  // Checked after the text has appeared. Before that, an empty list could just mean that the flow
  // was still under way.
  expect(jumps()).toEqual([]);
});

test('a payment that was already made on another phone is not made again', async () => {
  // The card still offers the payment, but the copy loaded after the press is already `succeed`.
  // The path with `/payments.json` matches only requests for the list: one on opening and one
  // afterwards.
  const { requestsTo } = await pay({ state: 'succeed' });
  // The payments are loaded again.
  await expect.poll(() => requestsTo('/payments.json').length).toBe(2);
  await expect.element(page.getByText(/您确定要缴纳/)).not.toBeInTheDocument();
});

test('the total is unknown if the amount of one payment is missing', async () => {
  playHost({
    answers: {
      // The first amount is a string and still has to appear as ￥2000.00. The second payment has
      // its own id because the cards use the id as their key.
      [`GET ${payments}.json`]: () => [
        { ...payment('locked'), amount: '200000' },
        { ...payment('locked', other), id: 2, amount: null },
      ],
    },
  });
  await openMiniApp('EosDepositApp', { id: 77 });
  await expectText('￥2000.00');
  // The missing amount and the total.
  expect(page.getByText('-', { exact: true }).all()).toHaveLength(2);
});

test('the contract is not checked after a failure to load the name of the user', async () => {
  // The contract would be reported as signed, so the absence of that request shows that the flow
  // stopped earlier.
  const { requestsTo } = await pay({
    answers: {
      'GET /gbj/velora/collect/owner/:org/find_by_phone': () => refuse(500, ''),
    },
  });
  await expectText('获取登录信息失败，请稍后重试');
  expect(requestsTo('business_contracts/state.json')).toEqual([]);
});

test('only the first payment by loan is explained', async () => {
  const { jumps } = await pay();
  await expectText(/^您确定要缴纳2000.00元平台保证金？由安朵商贸代收\s付款人：陈国栋$/);
  await press('确认');
  // One press for each step. The third finishes the guide, and the payment continues.
  for (let step = 0; step < 3; step++) await press('点击继续');
  await expectText('确认支付结果');
  // The payment can be started again at once, now without the explanation.
  await press('取消');
  await press('立即支付');
  await press('确认');
  await expectText('确认支付结果');
  // One jump for each payment: neither the guide nor the cancelled question adds another.
  expect(jumps()).toHaveLength(2);
});

test('the question before a payment names the present amount', async () => {
  // The list shows 200_000 fen, but the payment loaded again has 150_000, so the question has to
  // say 1500.00.
  await pay({ amount: 150_000 });
  await expectText(/您确定要缴纳1500.00元/);
});

test('a deposit without an order sends no requests, and the user can go back', async () => {
  const { requests, calls } = playHost();
  await openMiniApp('EosDepositApp');
  await expectText(/缺少订单信息/);
  // Holds because `SmartPaymentScreen` draws the error in place of the part that loads.
  expect(requests).toEqual([]);
  await press('返回');
  await expect.poll(() => calls.map(([ability]) => ability)).toContain('back');
});

test('a link can’t make a user a legal person: the contract counts as unsigned', async () => {
  const { requests } = playHost({
    user: 'keeper',
    answers: { 'GET /gbj/velora/collect/owner/:org/find_by_phone': () => null },
  });
  // The link claims the phone and the name of a legal person twice, in `staff` and as plain
  // parameters, while the backend finds no owner for the signed-in user.
  const staff = { phone: own.owner_phone, nick_name: own.owner_name };
  await openMiniApp('DistributionManagementApp', { initialScene: 'cue', staff, ...staff });
  await expectText(/尚未签署金融合作协议/);
  await expect.element(page.getByRole('button', { name: '去签署' })).toBeVisible();
  // The claimed phone must not get into a request path, or the contract of another person would be
  // looked up.
  expect(requests.filter(({ path }) => path.includes(own.owner_phone))).toEqual([]);
});

test('a link can open the review of the credit line, and the order can be paid afterwards', async () => {
  const { calls } = playHost({
    answers: {
      [`GET ${org}/business_contracts/state.json`]: () => ({ result: true }),
      [`GET ${payments}.json`]: () => [payment('locked')],
    },
  });
  // The question appears only after the opening time, so the test holds the timers and runs them
  // itself instead of waiting.
  const runTimers = holdTimers(OPENING_TIME);
  const link = { initialScene: 'cue', is_annual_verification: '1', id: 77 };
  await openMiniApp('DistributionManagementApp', link);
  await press('进行年审');
  // The jump comes first: the timers may run only once the page has been opened.
  await expect.poll(() => calls.map(([ability]) => ability)).toContain('jump');
  await expectText('已完成', runTimers);
  await press('已完成');
  // The title of the payment scene, to which both answers about the review lead.
  await expectText('岚拓智慧支付');
});

test('a link can open the signing of the contract, and the mini app closes afterwards', async () => {
  // Read anew for each request, so the contract can become signed in the middle of the test.
  let isSigned = false;
  const { calls } = playHost({
    answers: { [`GET ${org}/business_contracts/state.json`]: () => ({ result: isSigned }) },
  });
  const runTimers = holdTimers(OPENING_TIME);
  await openMiniApp('DistributionManagementApp', { initialScene: 'cue', id: 77 });
  await press('去签署');
  await expect.poll(() => calls.map(([ability]) => ability)).toContain('jump');
  // Changed only after the jump, as it would be by signing on the opened page.
  isSigned = true;
  await expectText('我已签署', runTimers);
  await press('我已签署');
  // The link has an order id, but `PaymentCueScreen` withholds it from `ContractCue` when a link
  // opened the scene. The mini app therefore closes instead of showing the payments.
  await expect.poll(() => calls.map(([ability]) => ability)).toContain('back');
});

test('refusing the contract can end the cooperation, with one request even after a lost answer', async () => {
  const { backend, requests, calls } = playHost();
  await openMiniApp('DistributionManagementApp', { initialScene: 'cue' });
  // Only the first POST loses its answer.
  loseAnswers(backend, /POST/, 1);
  await press('拒绝');
  await page.getByRole('button', { name: '确认发起结清' }).dblClick();
  await expectText(/没有收到结果/);
  await press('确认发起结清');
  await expect.poll(() => calls.map(([ability]) => ability)).toContain('back');
  const posts = requests.filter(({ method }) => method === 'POST');
  // One body after three presses: the double click counts once, and the press after the lost
  // answer doesn't send a second POST.
  expect(posts.map(({ body }) => body)).toEqual([own]);
});

test('the last step of the explanation counts once, however often it is pressed', async () => {
  // The mock doesn't take the guide away, so its button can still be pressed after the end.
  const finish = vi.fn();
  drawScenes([
    {
      key: 'guide',
      screen: () => <StepGuideMask helpContentStep2="第二步" finish={finish} />,
    },
  ]);
  const next = page.getByRole('button', { name: '点击继续' });
  await next.click();
  await expectText('第二步');
  // The next three presses lead to step 3, finish the guide, and come once too often.
  await next.click();
  await next.click();
  await next.click();
  expect(finish).toHaveBeenCalledOnce();
});
