/*
 * Runs the choice of an account in a browser, from the launch with a phone number to the host
 * action that enters the app. The play host records requests and host calls, and `answers`
 * replaces single endpoints to refuse, delay or fill them. The tests cover both kinds of account,
 * searching, paging, failed lists and choices, incomplete rows, and what is left on screen between
 * two launches.
 */
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { type Handler, paged, refuse } from '#host/backend/area.ts';
import { closeMiniApp } from '#host/browser/play_host.ts';
import { expectText, openMiniApp, playHost } from '#host/testing.tsx';

const phone = '13805713507';
/**
 * The key of the list request in `answers`: method and path, without the query.
 */
const FIND_USERS = 'GET /velora_mobile/find_users_by_phone.json';
/**
 * A string matches any part of a button's name, and a row's name is made of its texts. So a name,
 * a code or both together find the row.
 */
const account = (name: string) => page.getByRole('button', { name });

/** The values of a query parameter in all requests. */
const sentValues = (requests: { path: string }[], name: string) =>
  requests.map(({ path }) => new URLSearchParams(path.split('?')[1]).get(name));

test.each([
  [
    undefined,
    '商户',
    '小禾苗母婴生活馆 xhm002',
    { path: '/velora_mobile/choose_retailer.json', body: { user_id: 502 } },
  ],
  [
    'partner',
    '经销商',
    '杭州晨芽供应链有限公司 TP702',
    {
      path: '/gbj/api/global_backend/auth/tp/choose_employee',
      body: { employee_id: 702 },
    },
  ],
])('with realm type %s a chosen account is entered', async (realm, party, name, choice) => {
  const { requests, calls } = playHost();
  // Without a realm type the spread adds nothing, so the first case launches with no `realm_type`
  // at all and checks the default.
  await openMiniApp('PickRetailerApp', { phone, ...(realm && { realm_type: realm }) });
  await expectText(`手机号${phone}关联了多个${party}，`);
  await expectText(`请选择${party}登录`);
  await account(name).click();
  // The host is called only after the choice was answered, so from here on the last request is the
  // choice.
  await expect.poll(() => calls.at(-1)).toMatchObject(['processAction', { action: 'EnterApp' }]);
  expect(requests.at(-1)).toMatchObject({ method: 'POST', ...choice });
});

test('the list is searched while typing, and shows all accounts after a cancel', async () => {
  const { requests } = playHost();
  await openMiniApp('PickRetailerApp', { phone });
  const field = page.getByPlaceholder('请输入商户名称');
  await field.fill('禾苗');
  // 禾贝 doesn't contain 禾苗, so its going shows that the list for the typed word has arrived.
  await expect.element(account('禾贝')).not.toBeInTheDocument();
  await expect.element(account('小禾苗')).toBeVisible();
  // The recorded path is percent-encoded, so the expected word must be too.
  const word = encodeURIComponent('禾苗');
  const all = `/velora_mobile/find_users_by_phone.json?page=1&limit=20&phone=${phone}`;
  expect(requests.at(-1)?.path).toBe(`${all}&retailer_keywords=${word}&keywords=${word}`);

  await field.fill('没有');
  await expectText('暂无数据~');
  await page.getByRole('button', { name: '取消' }).click();
  await expect.element(account('禾贝')).toBeVisible();
  await expect.element(field).toHaveValue('');
  await expect.element(field).not.toHaveFocus();
  // An empty search leaves both keyword parameters out instead of sending them empty.
  expect(requests.at(-1)?.path).toBe(all);
});

/**
 * With pages of 20, 25 accounts make one full page and a second one of 5, which ends the list.
 */
const names = Array.from({ length: 25 }, (_, index) => `门店${index + 1}号`);
const accounts = names.map((name, id) => ({ id, organization: { name, quenta_code: '' } }));
const pageOfAccounts: Handler = ({ query }) => paged(accounts, query);

test('the next page loads near the end of the list', async () => {
  const { requests } = playHost({ answers: { [FIND_USERS]: pageOfAccounts } });
  await openMiniApp('PickRetailerApp', { phone });
  // Nothing is scrolled here. The list's threshold of 2 asks for the next page while the end is
  // still up to two list heights away.
  await expect.element(account('门店25号')).toBeInTheDocument();
  await expectText('没有更多了');
  // Two requests in all: after the short second page no third one is asked for.
  expect(sentValues(requests, 'limit')).toEqual(['20', '20']);
});

test('accounts stay when the next page fails, but disappear with another search', async () => {
  // While this is true, the second page and searches with a keyword fail, but the first page of
  // the full list still loads.
  let fails = true;
  const { requests } = playHost({
    answers: {
      [FIND_USERS]: (request) =>
        fails && (request.query.page === '2' || request.query.keywords)
          ? refuse(500, '服务器忙')
          : pageOfAccounts(request),
    },
  });
  await openMiniApp('PickRetailerApp', { phone });
  const retry = page.getByRole('button', { name: '加载失败，点击重新加载' });
  await expect.element(retry).toBeInTheDocument();
  await expect.element(account('门店20号')).toBeInTheDocument();
  const field = page.getByPlaceholder('请输入商户名称');
  await field.fill('号');
  await expectText('服务器忙，请联系岚拓人员');
  // A failed second page keeps the rows above it. These rows belong to another search, so they
  // must not stay under its error.
  await expect.element(account('门店20号')).not.toBeInTheDocument();
  // Emptying the field starts the full list again from page 1, and its second page fails once
  // more.
  await field.fill('');
  await expect.element(retry).toBeInTheDocument();
  fails = false;
  await retry.click();
  await expect.element(account('门店25号')).toBeInTheDocument();
  // Both pages of the list, the failed search, both pages again, and the retry of the second page.
  expect(sentValues(requests, 'page')).toEqual(['1', '2', '1', '1', '2', '2']);
});

test.each([
  ['', '选择商户失败'],
  ['账号已停用', '账号已停用'],
])(
  'after a refused choice (%j) a message shows, and another account can be chosen',
  async (message, shown) => {
    const { calls } = playHost({
      answers: { 'POST /velora_mobile/choose_retailer.json': () => refuse(422, message) },
    });
    await openMiniApp('PickRetailerApp', { phone });
    await account('禾贝').click();
    await expectText(shown);
    await expect.element(page.getByText(shown)).not.toBeInTheDocument();
    await expect.element(account('小禾苗')).toBeEnabled();
    // A refused choice must not reach the host, or the app would be entered without an account.
    expect(calls).toEqual([]);
  },
);

test('accounts of an earlier phone number never show for the next one', async () => {
  const { backend } = playHost();
  await openMiniApp('PickRetailerApp', { phone });
  await expect.element(account('禾贝')).toBeVisible();
  closeMiniApp();
  // From here on no list can load, so an account that shows after the second launch can only be
  // left from the first.
  backend.network = 'fail';
  // Old rows could flash up between two polls of `expect`. The observer records the page's text
  // after each batch of changes, so even a short flash is kept.
  const seen: string[] = [];
  const watch = new MutationObserver(() => seen.push(document.body.textContent));
  watch.observe(document.body, { childList: true, subtree: true });
  await openMiniApp('PickRetailerApp', { phone: '13900000000' });
  await expect.element(page.getByRole('button', { name: '重新加载' })).toBeVisible();
  watch.disconnect();
  // Proves that the observer saw the new screen. Without it the next check would also pass on an
  // empty list.
  expect(seen.join()).toContain('13900000000');
  expect(seen.join()).not.toContain('禾贝');
  backend.network = 'ok';
  // The sample back-end has the same accounts for every phone number.
  await page.getByRole('button', { name: '重新加载' }).click();
  await expect.element(account('禾贝')).toBeVisible();
  await page.getByRole('button', { name: '关闭' }).click();
  await expect.element(account('禾贝')).not.toBeInTheDocument();
});

test('rows without an account, an organisation or a name don’t break the list', async () => {
  // The last record has a code but no name, so the code is shown in the name's place. As it comes
  // after the incomplete ones, seeing it shows that they didn't stop the list.
  const records = [
    null,
    { id: 1, organization: null },
    { id: 2, organization: { quenta_code: 'xhm9' } },
  ];
  playHost({ answers: { [FIND_USERS]: () => ({ records }) } });
  await openMiniApp('PickRetailerApp', { phone });
  await expect.element(account('xhm9')).toBeVisible();
});

test('a double press sends one choice, and after a failure the next press sends another', async () => {
  let failures = 1;
  const { requests } = playHost({
    answers: {
      'POST /velora_mobile/choose_retailer.json': async () => {
        // Keeps the first choice pending long enough for the second click of the double press to
        // arrive.
        await new Promise((resolve) => setTimeout(resolve, 300));
        // `failures--` compares the old value: 1 > 0 refuses the first choice, and 0 > 0 lets the
        // next one through.
        return failures-- > 0 ? { success: false, message: '账号已停用' } : { action: 'EnterApp' };
      },
    },
  });
  const choices = () => requests.filter(({ method }) => method === 'POST').length;
  await openMiniApp('PickRetailerApp', { phone });
  await account('xhm002').dblClick();
  await expectText('账号已停用');
  // Counted only after the message, when the second click has had its chance to send a request.
  expect(choices()).toBe(1);
  await account('xhm002').click();
  await expect.poll(choices).toBe(2);
});
