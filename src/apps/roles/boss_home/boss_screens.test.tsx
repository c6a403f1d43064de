/*
 * Opens the boss apps in a browser against faked back-end answers and checks the to-dos, the tabs
 * and the setup checklist. `openTodos` starts on the to-do tab, and `showTodo` replaces the list
 * with a single to-do so that a test can press its button. The effect of a press is read from the
 * screen or from `calls`, while `requests` holds what was sent to the back-end.
 */
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import type { Todo } from '#features/boss_home/todos.ts';
import { openRoleApp } from '#features/workbench/testing.ts';
import { type Area, refuse } from '#host/backend/area.ts';
import { expectText, holdRequests, press } from '#host/testing.tsx';

type TodoProperties = Partial<Todo['properties']>;

const todos = 'GET /api/rbj/v2/retailers/:org/staffs/:staff/todos';

const openTodos = (answers?: Area) => openRoleApp('SuperBossV3', { answers }, { state: 'AGENCY' });

const showTodo = (catalog: string, properties: TodoProperties) => {
  const todo = { catalog, content: '待处理', created_at: '2024-05-01 08:00', properties };
  return openTodos({ [todos]: () => ({ records: [todo], total: 1 }) });
};

const distributionApp = '/rn.html?app=DistributionManagementApp';

// The type matters as much as the catalogue: the two finance rows lead to different apps. In the
// first row "regular" gives the title 常规铺货, to which `linkOf` adds 详情.
test.each<[catalog: string, properties: TodoProperties, link: string]>([
  [
    'purchase_order',
    { type: 'pay', purchase_order_id: 7, purchase_type: 'regular', amount: 12345 },
    `${distributionApp}&initialScene=distributionDetail&id=7&orgCode=hebei001&title=常规铺货详情`,
  ],
  ['finance', { type: 'credit_account_apply' }, '/rn.html?app=Finance&initialScene=financeManage'],
  ['finance', { type: 'business_contract' }, `${distributionApp}&initialScene=cue`],
  ['system', { type: 'sms_recharge' }, '/rn.html?app=NoteRechargeApp'],
])('the to-do %s %o opens the page where it is done', async (catalog, properties, link) => {
  const { calls } = await showTodo(catalog, properties);
  if (properties.amount) await expectText('商品金额：￥ 123.45');
  await press('去处理');
  // Polled, because the jump may follow the press with a delay, and decoded, so that the Chinese
  // title can be compared as plain text.
  await expect.poll(() => decodeURIComponent(String(calls.at(-1)?.[1]))).toBe(link);
});

test('the signing instructions share the link of the to-do that was pressed', async () => {
  const owner = { name: '周海峰', phone: '13800000002' };
  const url = 'https://velora.sample.test/sign/1';
  const { calls } = await showTodo('finance', {
    type: 'unipay_wxpay_authentication',
    owner,
    url,
  });
  // This kind has no link, so `handle` opens the signing guide popup instead of jumping.
  await press('去处理');
  await expectText(/请指引申请单超级管理\[周海峰\]/);
  await press('分享至微信');
  await expect
    .poll(() => JSON.stringify(calls.at(-1)))
    .toContain(`超级管理员周海峰在微信中点击下面链接进行签约，链接地址：${url}`);
});

test('a notice names the person who signs by text message, and closes back to the to-dos', async () => {
  await showTodo('finance', {
    type: 'unipay_sign',
    owner: { name: '何丽娟', phone: '13800000001' },
  });
  await press('去处理');
  await expectText('请何丽娟注意查收并签约');
  await press('我知道了');
  await expectText('签署短信: 13800000001');
});

test.each<[key: string, tabs: Record<string, (string | RegExp)[]>]>([
  [
    'DezovOdarI2',
    {
      首页: [/剩余.*万元可用$/, '设置门店营业时间', '校验门店信息'],
      待办: [/^当前有 \d+ 项待办需要处理$/, '类型: 短信服务充值'],
      业绩提升: ['1 月经营方案：年货囤够，宝宝过暖年'],
    },
  ],
  ['SuperBossV3', { 首页: ['已激活', /申请金融额度，请审核$/], 待办: ['类型: 短信服务充值'] }],
])('the tabs of %s show at once what was loaded before', async (key, tabs) => {
  // This version has no introduction that covers the tabs.
  const { backend } = await openRoleApp(key, { version: '2.30.2' }, { state: 'MINE' });
  const visitTabs = async () => {
    for (const [name, texts] of Object.entries(tabs)) {
      await page.getByRole('tab', { name }).click();
      for (const text of texts) await expectText(text);
    }
  };
  await visitTabs();
  // The pattern matches any request, so from here on no answer arrives and the second round can
  // show just what the store kept.
  holdRequests(backend, /./);
  await visitTabs();
});

test('the filter for system to-dos is sent under the name that the back-end uses', async () => {
  const { requests } = await openTodos();
  await press(/^全部 \d+$/);
  // The entries of the sheet join label and count without a space, unlike the button pressed
  // before.
  await press(/^系统待办\d+$/);
  await expectText('类型: 短信服务充值');
  expect(requests.at(-1)!.path).toContain('todos?catalog=retailer_preparation&page=1&limit=10');
});

test('counts that failed to load are loaded again when the filter is opened', async () => {
  let isDown = true;
  await openTodos({
    [`${todos}/statistics.json`]: () => (isDown ? refuse(500, '服务繁忙') : { total: 3 }),
  });
  await expectText('类型: 短信服务充值');
  isDown = false;
  await press(/^全部 \d+$/);
  // The answer `{ total: 3 }` becomes 全部3; counts missing from it are taken as 0.
  await press('全部3');
});

test('after a failed check the checklist stays, and the screen can be left', async () => {
  // Just the POST that checks again is refused. The GET that loads the checklist is answered as
  // usual, so there are entries to keep.
  const answers: Area = {
    'POST /api/rbj/velora/:org/businesses/config': () => refuse(500, '检测失败'),
  };
  await openRoleApp('SuperBossV3', { answers }, { state: 'MINE' });
  await page.getByText('智能助手').click();
  await press('重新检测');
  await expectText('加载失败，点击重新加载');
  await expectText('未完成配置');
  await press('返回');
  await expectText('退出登录');
});
