/*
 * Drives the mini app for change-of-shop applications through its real screens in a browser,
 * against a sample back-end whose answers can be refused, held, lost or replaced. The tests press
 * the buttons by their visible text, then check what is shown and which requests were sent. They
 * cover approval, rejection, the filters of completed applications and an application with missing
 * data. The sample list starts with eight pending applications, so a drop to seven approve buttons
 * shows that the decided one has left.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import {
  clearList,
  expectText,
  holdRequests,
  interceptRequests,
  loseAnswers,
  openMiniApp,
  playHost,
  press,
} from '#host/testing.tsx';
import { Utils } from '#shell/common/utils.ts';

const path = '/order_manage/change_shop_applications';
/**
 * A locator looks the buttons up anew at each use, so this one constant gives the present count
 * throughout the tests.
 */
const approveButtons = page.getByRole('button', { name: '同意', exact: true });

// After a decision the app gives the back-end time to update its lists. The sample back-end needs none.
beforeEach(() => void vi.spyOn(Utils, 'delay').mockResolvedValue());

/** The back-end refuses the first decision. */
function playRefusal() {
  const { backend, requests } = playHost();
  // Holds the bodies of the decisions in the order they were sent, including the refused one.
  const decisions: unknown[] = [];
  interceptRequests(backend, /^POST/, (forward, request) => {
    // The body is recorded before the check, so the length is 1 for the first decision, which gets
    // the 422, and 2 for the next, which is forwarded.
    decisions.push(request.body);
    return decisions.length > 1 ? forward() : { status: 422, body: { message: '库存已锁定' } };
  });
  return { backend, requests, decisions };
}

test('a refused approval shows the reason, and an approved application leaves the list', async () => {
  const { backend, decisions, requests } = playRefusal();
  await openMiniApp('ChangeShopManage');
  await expect.poll(() => approveButtons.all().length).toBe(8);
  await approveButtons.first().click();
  await expectText(/^您确认继续执行该操作吗\?\s订单\S+，.+，¥[\d,.]+$/);
  await press('确认');
  await expectText('库存已锁定');
  await press('知道了');
  // The refused application must still be there, ready for the second attempt below.
  expect(approveButtons.all()).toHaveLength(8);

  // Forgets the first loading of the list, so that the path checked at the end can only come from
  // the reload.
  clearList(requests);
  // With the list requests held back, the drop to seven must come from the app itself and not from
  // a fresh list.
  const loadList = holdRequests(backend, /^GET/);
  await approveButtons.first().click();
  await press('确认');
  await expect.poll(() => approveButtons.all().length).toBe(7);
  loadList();
  // The list is loaded again from its first page.
  await expect.poll(() => requests.at(-1)?.path).toMatch(`${path}.json?page=1`);
  expect(decisions).toHaveLength(2);
});

test('an application that a colleague has already decided leaves the list', async () => {
  const { backend } = playHost();
  // One press reaches the back-end twice. The first decision counts as the colleague's, and the
  // app sees only the answer to the second.
  interceptRequests(backend, /^POST/, async (forward) => {
    // The colleague's decision comes first.
    await forward();
    return forward();
  });
  await openMiniApp('ChangeShopManage');
  await expect.poll(() => approveButtons.all().length).toBe(8);
  await approveButtons.first().click();
  await press('确认');
  await expectText(/该申请已处理/);
  await press('知道了');
  await expect.poll(() => approveButtons.all().length).toBe(7);
});

test('a rejection that fails keeps its text, and one that succeeds leads back to the list', async () => {
  const { decisions } = playRefusal();
  await openMiniApp('ChangeShopManage');
  await page.getByRole('button', { name: '驳回', exact: true }).first().click();
  // A reason that is pressed twice stands in the text twice.
  await press('门店正在盘点');
  await press('该商品门店暂时缺货');
  await press('门店正在盘点');
  await press('提交');
  await press('确认');
  await expectText('库存已锁定');
  await press('知道了');
  // The pressed reasons follow the fixed opening in the order of the presses, joined by commas.
  const reason =
    '驳回原因：您的订单商品存在以下问题，无法进行换店取货，门店正在盘点，该商品门店暂时缺货，门店正在盘点';
  await expect.element(page.getByLabelText('话术概览')).toHaveValue(reason);

  // Submits again without touching the text, which proves that the failure kept it usable.
  await press('提交');
  await press('确认');
  await expect.element(page.getByText('驳回换店申请成功')).toBeVisible();
  await press('知道了');
  // The text field is gone once the app has left the rejection form.
  await expect.element(page.getByLabelText('话术概览')).not.toBeInTheDocument();
  expect(decisions).toEqual([{ reason }, { reason }]);
});

test('choosing a ready-made reason replaces what was typed', async () => {
  playHost();
  await openMiniApp('ChangeShopManage');
  await page.getByRole('button', { name: '驳回', exact: true }).first().click();
  const reason = page.getByLabelText('话术概览');
  await press('门店正在盘点');
  // `fill` overwrites the whole text. The next press must bring back the first ready-made reason
  // as well, so the chosen reasons have to be remembered apart from the text.
  await reason.fill('您好，奶粉已经拆封');
  await press('该商品门店暂时缺货');
  await expect
    .element(reason)
    .toHaveValue(
      '驳回原因：您的订单商品存在以下问题，无法进行换店取货，门店正在盘点，该商品门店暂时缺货',
    );
});

test('after a lost answer the list is loaded again', async () => {
  const { backend } = playHost();
  // Loses one answer only, so the loading of the list is not affected.
  loseAnswers(backend, /^POST/, 1);
  await openMiniApp('ChangeShopManage');
  await expect.poll(() => approveButtons.all().length).toBe(8);
  await approveButtons.first().click();
  await press('确认');
  await expectText(/没有收到结果，请核对后再试/);
  await press('知道了');
  await expect.poll(() => approveButtons.all().length).toBe(7);
});

test('completed applications load for the chosen tab and state; choosing that state again reloads them', async () => {
  const { requests } = playHost();
  // Reads the filter from the query of the latest request, for example `['manual', 'rejected']`.
  // The polls below call it again until the expected request has been sent.
  const lastFilter = () => {
    const query = new URLSearchParams(requests.at(-1)!.path.split('?')[1]);
    return ['audit_mode', 'states'].map((name) => query.get(name));
  };
  await openMiniApp('ChangeShopManage');
  await press('已完成');
  await press('全部');
  await press('已驳回');
  await expect.poll(lastFilter).toEqual(['manual', 'rejected']);
  // Choosing the same state leaves the filter unchanged, so only the number of requests can show
  // the reload.
  const before = requests.length;
  // The first press opens the choices, the second one picks the same state again.
  await page.getByRole('button', { name: '已驳回', exact: true }).click();
  await page.getByRole('button', { name: '已驳回', exact: true }).last().click();
  await expect.poll(() => requests.length).toBe(before + 1);
  // Another tab starts with all of its own states.
  await page.getByRole('tab', { name: '系统处理' }).click();
  await expect.poll(lastFilter).toEqual(['system', 'canceled,finished']);
  await page.getByRole('tab', { name: '人工处理' }).click();
  await expect.poll(lastFilter).toEqual(['manual', 'canceled,rejected,finished']);
});

test('an application without goods, shops or a phone number still shows', async () => {
  const application = { id: 1, state: 'pending', member_name: '何佳敏' };
  // These fields are null rather than absent, as a back-end may send them.
  const blank = { order_change_shop_order_items: null, source_shop_name: null, member_phone: null };
  playHost({
    answers: {
      'GET /order_manage/change_shop_applications.json': () => ({
        records: [{ ...application, ...blank }],
        total: 1,
      }),
    },
  });
  await openMiniApp('ChangeShopManage');
  await expectText('会员姓名：何佳敏');
  // A missing value that is put into a text unchecked would show up as one of these words.
  await expect.element(page.getByText(/undefined|null/)).not.toBeInTheDocument();
});
