/*
 * Tests the distributor's code without drawing a screen of its own: the notice about a refused
 * approval, the paths of the account requests, the store parts for the distributor and the
 * captcha, and the action creators of the dashboard. Requests go to the host that `playHost` sets
 * up, so it has to be called before the first dispatch or request. Results that arrive later are
 * polled from the store.
 */
import { expect, test, vi } from 'vitest';
import type { RefusedApproval } from '#features/purchase_orders/actions.ts';
import { refuse } from '#host/backend/area.ts';
import { expectText, playHost, press } from '#host/testing.tsx';
import { createMiniAppStore } from '#store/create_store.ts';
import { checkCaptcha } from './captcha';
import { PartnerDashboardActions } from './dashboard_actions';
import { partnerLookup } from './partner';
import { PartnerAccountApi } from './partner_account';
import { partnerPart } from './partner_part';
import { refusalNotice } from './refusal_notice';

/**
 * Amounts are in fen: 115000 is shown as 1150.00元 and 615000 as 6150.00元. The bank is a parameter
 * because it decides both the wording and the buttons.
 */
const lowDeposit = (funder_code: string) => ({
  enough: false,
  funder_code,
  need_amount: 115_000,
  suggest_amount: 615_000,
});
const enoughFee = { enough: true };
/**
 * The gap of 990 fen is shown as 9.90元.
 */
const lowFee = { enough: false, gap: 990 };

// Each row holds the refused answer, the title, a pattern for the joined texts, and the exact
// buttons in their order. The fourth row keeps the bank code although the deposit is sufficient,
// since the button for the service fee depends on the bank as well. The last row has no check
// results at all, so the message of the back-end is the text.
test.each<[RefusedApproval, string, RegExp, string[]]>([
  [
    { deposit_check_result: lowDeposit('xib'), service_fee_check_result: enoughFee },
    '保证金不足',
    /缺少保证金1150.00元.*充值6150.00元/,
    ['去充值保证金'],
  ],
  [
    { deposit_check_result: lowDeposit('dwm'), service_fee_check_result: enoughFee },
    '保证金不足',
    /澄川银行APP将保证金充值到至少1150.00元/,
    ['我知道了'],
  ],
  [
    { deposit_check_result: lowDeposit('xib'), service_fee_check_result: lowFee },
    '保证金和服务费不足',
    /缺少服务费9.90元/,
    ['去充值保证金', '去充值服务费'],
  ],
  [
    {
      deposit_check_result: { ...lowDeposit('dwm'), enough: true },
      service_fee_check_result: lowFee,
    },
    '服务费不足',
    /缺少服务费9.90元/,
    ['去充值服务费'],
  ],
  [{ message: '订单已被取消' }, '审核失败', /^订单已被取消$/, ['我知道了']],
])(
  'the notice about the refused approval %o has the title "%s"',
  (answer, title, text, buttons) => {
    const notice = refusalNotice(answer);
    expect(notice).toMatchObject({ title, buttons });
    // The texts are joined first, so a pattern may match in whichever of them holds the amount.
    expect(notice.texts.join('')).toMatch(text);
  },
);

test("requests for a distributor's account have the distributor in their paths", async () => {
  const { requests } = playHost();
  const partner = { id: 7, type: 'tp', code: 'TP7', employee_id: 3 } as const;
  // Two requests below are made with and without a state, which alone decides whether series or
  // brands are requested.
  const page = { partner, page: 1, limit: 20 };
  const { brandProtocols, cooperationBrands, todos, comment, unRead } = PartnerAccountApi;
  // `allSettled` lets the test go on even if requests fail. No answers are given to the host, and
  // only what was sent matters here.
  await Promise.allSettled([
    cooperationBrands({ ...page, state: 'in_cooperation' }),
    cooperationBrands(page),
    brandProtocols({ ...page, series_code: '' }),
    todos({ ...page, catalog: '财务' }),
    comment({ partner, id: 'a/b', content: '好' }),
    // Sends nothing, because the back-end notes by itself that a to-do was read.
    unRead({ partner, id: 1 }),
  ]);
  const root = '/cbj/api/commerce_backend';
  const todo = '/cbj/v2/partners/TP7/employees/3/todos';
  // Six calls leave five requests, in the order of the calls. Parameters without a value don't
  // appear in the query, and the slash in the id `a/b` is encoded as `%2F`, so that it can't split
  // the path.
  expect(requests.map(({ method, path }) => `${method} ${path}`)).toEqual([
    `GET ${root}/partner/retailer_product/tp/7/all_series.json?page=1&limit=20`,
    `GET ${root}/partner/retailer_product/tp/7/brand.json?page=1&limit=20`,
    `GET ${root}/partner_account/tp/7/protocol/brand.json?page=1&limit=20`,
    `GET ${todo}.json?catalog=${encodeURIComponent('财务')}&page=1&limit=20`,
    `PUT ${todo}/a%2Fb/comment.json`,
  ]);
});

test('the caller gets a loaded distributor, and a failure stays in the store', async () => {
  const path = 'GET /cbj/api/commerce_backend/partners/:id.json';
  const record = { id: 701, properties: { disable_purchase: true } };
  // Distributor 701 is found, and any other id is refused with a message.
  playHost({
    answers: { [path]: ({ params }) => (params.id === '701' ? record : refuse(404, '已注销')) },
  });
  const store = createMiniAppStore({ parts: [partnerPart] });
  const callback = vi.fn();
  store.dispatch(partnerLookup.load({ partner: { id: 701 }, callback }));
  // Waits for the first answer before the second load is dispatched, so that the two can't overlap
  // in the same slice of the store.
  await expect.poll(() => store.getState().partner).toMatchObject({ loaded: true, result: record });
  store.dispatch(partnerLookup.load({ partner: { id: 702 }, callback }));
  await expect.poll(() => store.getState().partner.error).toBe('已注销');
  // One call in total: the callback ran for 701 and was not called for the failed 702.
  expect(callback.mock.calls).toEqual([[record]]);
});

/**
 * Short names for the groups of action creators, which the rows below call directly.
 */
const {
  Top5RetailerRanksAction: ranks,
  RetailerDetailSaleAction: sale,
  CooperationRetailersAction: retailers,
  TodosAction: todos,
  HistoryAction: history,
} = PartnerDashboardActions;
/** A field that no action has. */
const unknownField = { extra: 1 };

// Each row pairs a created action with the whole object expected. Where `unknownField` is spread
// into the parameters, `extra` must not reach the action. `showRecordDetail` and
// `loadRetailerDetailSaleFail` take a bare value and put it under a field name.
test.each([
  [
    ranks.loadTop5RetailerRanks({ partner: 1, date_type: 'month', ...unknownField }),
    { type: 'LOAD_TOP5_RETAILER_RANKS', partner: 1, date_type: 'month' },
  ],
  [
    sale.showRecordDetail({ id: 3 }),
    { type: 'SHOW_RETAILER_RECORD_DETAIL_SALE', record: { id: 3 } },
  ],
  [
    sale.loadRetailerDetailSaleFail('断网'),
    { type: 'LOAD_RETAILER_DETAIL_SALE_FAIL', error: '断网' },
  ],
  [
    retailers.loadMoreCooperationRetailersDone({ records: [], total: 0, brandCode: 'B' }),
    { type: 'LOAD_MORE_COOPERATION_RETAILERS_DONE', records: [], total: 0, brandCode: 'B' },
  ],
  [
    todos.loadTodos({ partner: 1, catalog: '财务' }),
    { type: 'LOAD_TODOS', partner: 1, catalog: '财务' },
  ],
  [todos.editDate({ id: 1, ...unknownField }), { type: 'EDIT_DATE', id: 1 }],
  [history.comment({ id: 1, content: '好' }), { type: 'COMMENT', id: 1, content: '好' }],
])(
  'an action of the dashboard has only the fields that are named for it: %o',
  (action, expected) => {
    // `toEqual` ignores fields that are `undefined`, so it catches an extra field with a value,
    // but not one that is merely present and undefined.
    expect(action).toEqual(expected);
  },
);

// The request itself succeeds here. It is the `result: false` in the answer that has to be turned
// into an error.
test('a wrong verification code is shown as an error', async () => {
  playHost({
    answers: {
      'POST /gbj/api/global_backend/auth/tp/app_check_mobile_captcha.json': () => ({
        result: false,
      }),
    },
  });
  const store = createMiniAppStore({ parts: [partnerPart] });
  store.dispatch(checkCaptcha.send({ phone: '13805713507', captcha: '0000' }));
  // The check counts as finished, `checked: true`, even though it failed, so the error has to be
  // read from `checkError`. The same text is also shown to the user, in an alert that the test
  // closes.
  await expect
    .poll(() => store.getState().captcha)
    .toMatchObject({ checking: false, checked: true, checkError: '验证码错误' });
  await expectText('验证码错误');
  await press('知道了');
});
