/*
 * Plays the preparations of a new retailer through the real screens and checks texts, jumps to web
 * pages and request bodies. Each test calls `playHost` before it opens a mini app, because that
 * sets the answers and hands back the recorded calls and requests. Answers are functions, so
 * several tests change a local variable between `coverMiniApp` and the returned function, and the
 * screen then has to show the new value.
 */
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { refuse } from '#host/backend/area.ts';
import { closeMiniApp } from '#host/browser/play_host.ts';
import {
  coverMiniApp,
  expectText,
  holdRequests,
  openMiniApp,
  playHost,
  press,
} from '#host/testing.tsx';
import { Utils } from '#shell/common/utils.ts';
import { Dudod } from '#shell/services/device.ts';

const button = (name: string) => page.getByRole('button', { name, exact: true });
/**
 * Covered scenes may keep their own back button in the page, so the last match is taken.
 */
const goBack = () => button('返回').last().click();

/**
 * `hideTab` makes `home` the first scene, so these tests start on the progress page. The analytics
 * test needs the tabs and opens the mini app without it.
 */
const openPreparations = () => openMiniApp('HptRetailerPreparationsApp', { hideTab: true });
async function openAllItems() {
  await openPreparations();
  await page.getByRole('tab', { name: '全部事项' }).click();
}

test('a new retailer hands in its documents, signs its contract and has its system built', async () => {
  // The `jump` function turns "business_contract.html#/sign_contract" into
  // "business_contract.html/sign_contract", so that the hash route becomes part of the requested
  // path. `void` drops the promise: the jump doesn't wait for the answer.
  const { backend, calls, requests } = playHost({
    // The retailer has no product bundles yet.
    answers: { 'GET /api/rbj/velora/:org/special_package/show': () => ({ open: [] }) },
    functions: {
      // The sample back-end signs the contract when the contract page is requested.
      jump: (path: string) =>
        void backend.request({ method: 'GET', path: path.replace('#/', '/') }),
    },
  });
  await openAllItems();
  // The bundles can't be chosen before the contract is signed. The same check at the end holds for
  // another reason: the system is built by then.
  await expect.element(button('选择产品包')).not.toBeInTheDocument();
  await press('去填写');
  await press('老板信息');
  await press('确认并下一步');
  expect(calls.at(-1)).toEqual([
    'jump',
    '/h5-vue-redirect/business_contract.html#/sign_contract?code=hebei001&user_id=501&showNavBar=true&banCrossWalk=true&type=retailer',
  ]);
  await goBack();
  await press('选择产品包');
  expect(calls.at(-1)).toEqual(['jump', '/rn.html?app=ProductionBundle']);

  // Pauses made with `Utils.delay` end at once, so the build doesn't slow the test down.
  vi.spyOn(Utils, 'delay').mockResolvedValue();
  await openMiniApp('ProductionBundle');
  await press('确认选择');
  await expectText('请选择3个产品包');
  await press('确定');
  // `nth` counts from 0, so this is the third checkbox. It completes the three bundles that the
  // notice asks for, and the request holds 401, 402 and 403.
  await page.getByRole('checkbox').nth(2).click();
  await press('确认选择');
  await expectText('搭建完成');
  // Takes every build request and not just the first: the comparison with a list of one also fails
  // if the system is built twice.
  const builds = requests.filter(({ path }) =>
    path.endsWith('/retailer_subscribe/service_package'),
  );
  // The sum of the three list prices.
  const total = 3675;
  expect(builds.map(({ body }) => body)).toMatchObject([
    { total, service_package: { special_packages: [{ id: 401 }, { id: 402 }, { id: 403 }] } },
  ]);
  // Closes the bundles, which were opened on top, so that the preparations from the start of the
  // test are in front again.
  closeMiniApp();
  // Back in the preparations, there is nothing left to choose.
  await expect.element(button('选择产品包')).not.toBeInTheDocument();
});

test('a change of tab is reported to the analytics once', async () => {
  playHost();
  await openMiniApp('HptRetailerPreparationsApp');
  // The spy starts after the opening, so only reports from the change of tab count. Comparing the
  // whole list of calls makes a second report fail.
  const report = vi.spyOn(Dudod, 'uploadDudodInfo');
  await page.getByRole('tab', { name: '我的' }).click();
  await expectText('证照管理');
  expect(report.mock.calls).toEqual([['switch_super_boss_tab', { to_tab: '我的' }]]);
});

test('goods that were just paid are no longer shown as unpaid', async () => {
  // The amount is in hundredths: 50,000 shows as 500.00. While it is above 0, the line for payment
  // replaces the line with the number of orders.
  let waiting_payment_amount = 50_000;
  playHost({
    answers: {
      'GET /cbj/api/commerce_backend/retailers/:org/purchase_orders/summary.json': () => ({
        unclosed_purchase_order_num: 1,
        waiting_payment_amount,
      }),
    },
  });
  await openPreparations();
  await expectText('当前有500.00待付款');
  const returnToApp = coverMiniApp();
  waiting_payment_amount = 0;
  returnToApp();
  await expectText('当前有1笔铺货单');
});

test('the task for documents loads again after a failure, and a notice tells if the retailer has no such task', async () => {
  // Each request takes the next answer, so their order is the course of the test: a failure, task
  // 31, then no task.
  const answers = [() => refuse(500, '服务繁忙'), () => ({ id: 31 }), () => null];
  const { calls } = playHost({
    answers: {
      'GET /gbj/api/global_backend/collect/collect_task/retailer/:org': () => answers.shift()!(),
    },
  });
  await openPreparations();
  await press('去管理');
  await expectText(/正在重新加载/);
  // A press during the reload only brings the notice, so the press is repeated until the jump with
  // task 31 is recorded.
  await expect
    .poll(async () => {
      await press('去管理');
      return calls.at(-1);
    })
    .toEqual([
      'jump',
      '/h5-vue-redirect/material_collection.html#/owner-list?task_id=31&keepDefaultUA=true&banCrossWalk=true',
    ]);
  closeMiniApp();
  await openPreparations();
  // Waits until the last answer, null, has been taken. A press before that would meet a task that
  // is still unasked for.
  await expect.poll(() => answers).toEqual([]);
  await press('去管理');
  await expectText('没有相关的资料收集任务，请联系岚拓对接人');
});

const PROCESS = 'GET /retailer_preparation/processes/find_current_process.json';

test('after an incomplete answer an error shows, and the last progress stays', async () => {
  let isBroken = false;
  const task = { finished_step: 0, total_step: 0, steps: [] };
  playHost({
    answers: {
      [PROCESS]: () => ({
        collect_information_task: { ...task, finished_step: 1, total_step: 2 },
        erp_change_task: task,
        erp_open_task: isBroken ? {} : task,
        supply_chain_finance_task: {
          ...task,
          steps: [{ type: 'open_unipay', name: '开通聚合支付', status: '已开通', signed: true }],
        },
        system_check_task: task,
      }),
    },
  });
  await openPreparations();
  // This line shows only if the step "open_unipay" is signed, so it stands for the progress that
  // must outlast the incomplete answer.
  await expectText('绑定门店云音箱');
  isBroken = true;
  const returnToApp = coverMiniApp();
  returnToApp();
  await expectText('请联系后台管理员');
  await press('确认');
  await expectText('绑定门店云音箱');
  await expectText('加载失败，点击重新加载');
});

test('a step without a type still shows, also if other tasks are missing', async () => {
  // The step has neither type nor state. `AllItemsList` calls `type.startsWith` on each step that
  // no earlier case catches, so the type has to arrive there as a text.
  const steps = [{ name: '开业巡检', status: '未开始' }];
  const task = { finished_step: 0, total_step: 1, steps: [] };
  playHost({
    answers: {
      [PROCESS]: () => ({
        erp_open_task: task,
        system_check_task: { ...task, steps },
      }),
    },
  });
  await openAllItems();
  await expectText('开业巡检');
});

/**
 * Matches a name with eleven digits in brackets, such as "陈国栋(13805713507)", so the number of
 * matches is the number of persons shown.
 */
const personRows = () => page.getByText(/^.+\(1\d{10}\)$/);

/** Opens the list of the persons whose credit the bank checks. */
async function openPersons() {
  await openAllItems();
  await press('待授信人员');
  await expectText('陈国栋(13805713507)');
}
async function create(name: string, phone: string) {
  await press('新建法人进行授信');
  await page.getByLabelText('授信人姓名').fill(name);
  await page.getByLabelText('授信人手机号').fill(phone);
  await press('确认创建');
}

test('a person is created, corrected and removed', async () => {
  const { backend, calls, requests } = playHost();
  await openPersons();
  // Waits for the last row, because a list draws its first rows a moment earlier.
  await expectText('杨文博(13805713647)');
  // Later counts are compared with this one, so the test doesn't depend on how many persons the
  // sample data holds.
  const before = personRows().elements().length;
  // The phone has eleven digits but is refused for its start, 12. The form keeps the name, so only
  // the phone is filled in again below.
  await create('李梅', '12805713507');
  await expectText('手机号格式错误，请重新输入');
  await press('确定');
  await page.getByLabelText('授信人手机号').fill('13600001111');
  await press('确认创建');
  await expectText('创建授信人完成');
  await press('微信分享');
  await expect
    .poll(() => calls.at(-1))
    .toMatchObject(['shareToWeChat', { scene: 'session', title: '禾贝母婴连锁邀请您完成授信' }]);
  await press('返回授信人列表');
  await expectText('李梅(13600001111)');
  expect(personRows().elements()).toHaveLength(before + 1);

  // Changes show before the list is loaded again.
  holdRequests(backend, /^GET/);
  // The new person is in the last row. The first round cancels the change and must leave the name
  // as it was; the second confirms it.
  await button('编辑').last().click();
  await page.getByLabelText('授信人姓名').fill('李玫');
  await press('确认更改');
  await press('取消');
  await expectText('李梅(13600001111)');
  await button('编辑').last().click();
  await page.getByLabelText('授信人姓名').fill('李玫');
  await press('确认更改');
  await press('确定');
  await expectText('李玫(13600001111)');
  expect(requests.find(({ method }) => method === 'PUT')?.body).toEqual({
    name: '李玫',
    phone: '13600001111',
  });

  await button('删除').last().click();
  await expectText(/李玫的信息吗？\n13600001111/);
  await press('确认删除');
  // Requests to read are still held here, so the row has to go without a new list.
  await expect.poll(() => personRows().elements().length).toBe(before);
});

test('a person is created even if the answer has no link to share', async () => {
  playHost({ answers: { 'POST /gbj/velora/collect/owner/:org.json': () => ({}) } });
  await openPersons();
  await create('李梅', '13600001111');
  await expectText('创建授信人完成');
  await press('微信分享');
  await expectText('暂无授信链接');
});

test('the main legal person can’t be removed, and can’t be changed after the identity check', async () => {
  const main = { id: 1, name: '陈国栋', phone: '13805713507', main_corporate: true };
  let credit_status = 'uncredited';
  const { calls } = playHost({
    answers: {
      'GET /gbj/velora/collect/owner/:org.json': () => [
        { ...main, credit_status, funder_code: 'bank', id_card_state: 1, user_id: 7 },
      ],
    },
  });
  await openPersons();
  // The link carries the person's own `user_id`, 7. The contract link in the first test carries
  // 501, the id of the signed-in user.
  await press('我去授信');
  expect(calls.at(-1)).toEqual([
    'jump',
    '/h5-vue-redirect/credit_management.html#/credit?code=hebei001&user_id=7&showNavBar=true&banCrossWalk=true&type=retailer',
  ]);
  await press('删除');
  await expectText('主法人信息不可进行删除操作');
  await press('确定');
  const returnToApp = coverMiniApp();
  // The next load reads this value. With "crediting" the check has begun, and editing is refused
  // from then on.
  credit_status = 'crediting';
  returnToApp();
  await expectText('授信审核中');
  await press('编辑');
  await expectText('当前陈国栋已做实名认证不可编辑信息');
});

test("a boss's name changes only after it is filled in and confirmed", async () => {
  const { requests } = playHost();
  await openAllItems();
  await press('老板信息');
  await press('修改老板信息');
  await page.getByLabelText('老板姓名').fill('陈国梁');
  await press('取消');
  await expectText('陈国栋');
  await press('修改老板信息');
  await page.getByLabelText('老板姓名').fill('');
  await press('确认');
  await expectText('法人姓名未填写');
  await press('确定');
  await page.getByLabelText('老板姓名').fill('陈国梁');
  await press('确认');
  await press('确定');
  await expectText('陈国梁');
  // Neither the cancelled change nor the empty name may send anything, so the first PUT is already
  // the confirmed one. It holds the phone too, though only the name changed.
  expect(requests.find(({ method }) => method === 'PUT')?.body).toEqual({
    retailer: { boss_name: '陈国梁', boss_phone: '13805713507' },
  });
});
