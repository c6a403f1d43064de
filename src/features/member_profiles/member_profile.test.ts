/*
 * Opens the member profile in a browser against a played back-end, and judges it by what is on the
 * screen and which requests were sent. A test can replace single answers, or hold or lose them,
 * and this has to be arranged before the step that sends the request. The tests cover the
 * correction form, lists that fail or are long, incomplete answers, and how addresses are built.
 */
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { type Area, refuse } from '#host/backend/area.ts';
import { Pictures } from '#host/browser/pictures.tsx';
import {
  expectText,
  holdRequests,
  loseAnswers,
  openMiniApp,
  pauseBetweenPresses,
  playHost,
  press,
} from '#host/testing.tsx';
import { Settings } from '#settings.ts';

/**
 * A locator looks for its element anew at each use, so it can be made before the form exists and
 * still works after the form is reopened.
 */
const name = page.getByLabelText('会员姓名');
/** The number of a member with many orders. */
const REGULAR_CUSTOMER = '9034';

/** Opens the profile as a link to one member does. */
async function open(answers?: Area, memberNo = '9002') {
  // The host has to play before the app opens, because the profile is requested on opening.
  const host = playHost({ user: 'guide', answers });
  await openMiniApp('MemberContributeApp', { memberNo });
  return host;
}

test('a correction is sent once, and the profile shows it without loading again', async () => {
  const { requests } = await open();
  await press('校正会员信息');
  await name.fill('周小满');
  // The double click tries to send the form twice.
  await page.getByRole('button', { name: '保存' }).dblClick();
  await expectText('保存成功');
  await press('确定');
  await expectText('会员名: 周小满');
  // An array in `toMatchObject` must also match in length, so a second PUT would fail here. The
  // path has the record's id, 49002, not the member number 9002.
  expect(requests.filter(({ method }) => method === 'PUT')).toMatchObject([
    { path: '/members/49002.json', body: { id: 49002, member: { name: '周小满' } } },
  ]);
  // `loadProfile` requests this address once per load, so the number of these requests is the
  // number of loads.
  const profileLoads = requests.filter(({ path }) => path.includes('list_style_config'));
  expect(profileLoads).toHaveLength(1);
});

test('a refused correction stays in the form and can be sent again at once', async () => {
  let refuses = true;
  // `refuses` is read at each request, so changing the variable later makes the same handler
  // accept the correction.
  await open({
    'PUT /members/:id.json': ({ body }) => (refuses ? refuse(422, '会员正在合并') : body.member),
  });
  await press('校正会员信息');
  await name.fill('周小满');
  await press('保存');
  await expectText('会员正在合并');
  await press('确定');
  await expect.element(name).toHaveValue('周小满');
  refuses = false;
  await press('保存');
  await expectText('保存成功');
});

test('after a lost answer the form keeps what was typed, and reopens with what was saved', async () => {
  const { backend } = await open();
  await press('校正会员信息');
  await name.fill('周小满');
  loseAnswers(backend, /^PUT/, 1);
  await press('保存');
  await expectText(/没有收到结果，请核对后再试/);
  await press('确定');
  // The profile shows the new name although the answer to the save never arrived.
  await expect.element(page.getByText('会员名: 周小满')).toBeInTheDocument();
  await expect.element(name).toHaveValue('周小满');
  // The last back button is that of the form, which lies over the profile with a button of its
  // own.
  await page.getByRole('button', { name: '返回' }).last().click();
  await expect.element(name).not.toBeInTheDocument();
  await press('校正会员信息');
  // A reopened form starts from the profile's record, so this name comes from there and not from
  // the earlier typing.
  await expect.element(name).toHaveValue('周小满');
});

test('the form can’t be left while it is being saved', async () => {
  const { backend } = await open();
  // The answer to the PUT is held back until `answer()` is called, which keeps the form in the
  // middle of saving.
  const answer = holdRequests(backend, /^PUT/);
  await press('校正会员信息');
  await name.fill('周小满');
  await press('保存');
  await page.getByRole('button', { name: '返回' }).last().click();
  // A form that did close would need a moment to go. Without the pause the next check could still
  // find it and pass.
  await pauseBetweenPresses();
  await expect.element(name).toHaveValue('周小满');
  answer();
  await expectText('保存成功');
  await press('确定');
  await expectText('会员名: 周小满');
  await expect.element(name).not.toBeInTheDocument();
});

test('a list of the profile that failed to load can be loaded again', async () => {
  let fails = true;
  await open(
    {
      'GET /members/favorite_products.json': () =>
        fails
          ? refuse(500, '服务器忙')
          : [{ name: '安朵米粉', images: '', order_num: 2, total_quantity: 3 }],
    },
    REGULAR_CUSTOMER,
  );
  const retry = page.getByRole('button', { name: '加载失败，点击重新加载' });
  await expect.element(retry).toBeInTheDocument();
  // Orders appear although the favorites failed, because `loadDetail` turns a failed list into
  // null by itself.
  await expect.element(page.getByText(/^订单号/).first()).toBeInTheDocument();
  fails = false;
  await retry.click();
  await expect.element(page.getByText('安朵米粉')).toBeInTheDocument();
  await expect.element(retry).not.toBeInTheDocument();
});

test('a birthday that came with a time is edited as a day', async () => {
  await open({
    'GET /members/:no.json': () => ({ member_no: '9002', birthday: '2024-05-01 00:00:00' }),
  });
  await press('校正会员信息');
  // The pattern is anchored at both ends, so a time left after the day would fail the test.
  await expect
    .element(page.getByRole('button', { name: '宝宝生日' }))
    .toHaveTextContent(/^2024-05-01$/);
});

test('a long list can be expanded, and stays expanded after a change of tabs', async () => {
  await open({}, REGULAR_CUSTOMER);
  const orders = page.getByText(/^订单号/);
  // Three orders are shown at first. Expanding shows ten, which is as many as `findOrders`
  // requests.
  await expect.poll(() => orders.elements().length).toBe(3);
  await page.getByRole('button', { name: '展开更多' }).first().click();
  await expect.poll(() => orders.elements().length).toBe(10);
  await page.getByRole('tab', { name: '投保记录' }).click();
  await page.getByRole('tab', { name: '购买历史' }).click();
  await expect.poll(() => orders.elements().length).toBe(10);
});

test('a member without a member number has no profile', async () => {
  // The answer has a name but no `member_no`, which is what `loadProfile` goes by when it returns
  // a null record.
  await open({ 'GET /members/:no.json': () => ({ name: '周佳敏' }) });
  const text = page.getByText('当前会员不是全渠道会员，所以相关详情信息无法显示');
  await expect.element(text.first()).toBeVisible();
  // With a null record no lists are requested, so a loading text that stayed would never end.
  expect(page.getByText('加载中...').query()).toBeNull();
});

test('a profile with missing values shows the other values', async () => {
  // The nulls stand inside lists, at both levels of the tags and among the coupons. The favorite
  // product lacks its number of orders and its last purchase.
  await open({
    'GET /members/:no.json': () => ({
      member_no: '9002',
      name: '周佳敏',
      group_tags: [null, { code: 'RFM', name: '会员价值', items: [null, { label: '高价值' }] }],
    }),
    'GET /members/member_with_coupons.json': () => ({ coupons: [null, { name: '满减券' }] }),
    'GET /members/favorite_products.json': () => [{ name: '安朵米粉', total_quantity: 3 }],
  });
  await expectText('会员名: 周佳敏');
  await expectText('高价值');
  await expect.element(page.getByText('满减券')).toBeInTheDocument();
  await expect.element(page.getByText('购买数量：3件')).toBeInTheDocument();
  // Lines for the missing values are left out, not shown empty. This is checked last, when the
  // product is already on the screen, so an unfinished page can't make it pass.
  expect(page.getByText(/共买了|最后购买时间/).elements()).toEqual([]);
});

test('the picture of a member comes from the server in the settings, not from that of the launch', async () => {
  playHost({
    user: 'guide',
    answers: { 'GET /members/:no.json': () => ({ member_no: '9002', avatar: 'a/1' }) },
  });
  // The setting has to change after the host has started and before the app opens, so the `open`
  // helper doesn't fit here.
  Settings.imageSite = 'https://faces.test';
  const shown = vi.spyOn(Pictures, 'find');
  await openMiniApp('MemberContributeApp', { memberNo: '9002' });
  // `flat` puts the arguments of all calls into one list. The slash in the picture's id 'a/1' must
  // arrive as %2F, or it would split the path.
  await expect
    .poll(() => shown.mock.calls.flat())
    .toContain('https://faces.test/content_node/contents/a%2F1/access');
});

test('a member number from a link is encoded, so that it can’t change the address', async () => {
  const { requests } = await open({}, '../shops?x=1&member_no=9002');
  await expectText(/会员不存在/);
  // Slash, question mark, ampersand and equals sign are all escaped, in the path as well as in the
  // query, because `findMember` puts the number in both. Unescaped, the text would lead to another
  // path and add parameters of its own.
  expect(requests.map(({ path }) => path)).toContain(
    '/members/..%2Fshops%3Fx%3D1%26member_no%3D9002.json?member_no=..%2Fshops%3Fx%3D1%26member_no%3D9002',
  );
});
