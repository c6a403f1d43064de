/*
 * Browser tests of the memo mini app: creating, remarking, finishing, skipping, and starting with
 * or without a shop. Most begin with open(), which plays a host, starts the app and waits until a
 * memo is on screen. The host it returns exposes the recorded requests and the backend, so a test
 * can check what was sent or change data behind the app's back. Questions are answered through
 * confirm().
 */
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { type Area, refuse } from '#host/backend/area.ts';
import {
  clearList,
  expectText,
  holdRequests,
  leavePhoneForHours,
  loseAnswers,
  openMiniApp,
  playHost,
  press,
} from '#host/testing.tsx';

const MEMO = '明早八点把花篮搬进来';
/**
 * Locators search the page only when they are used, so these can be defined before an app is open
 * and shared between tests.
 */
const memoField = page.getByPlaceholder('请输入备忘项内容, 最多100个字...');
const remarkField = page.getByPlaceholder('请输入备注内容, 最多100个字...');
/**
 * An unprocessed row has one such button and a processed row has none, so the number of buttons is
 * the number of unprocessed rows drawn.
 */
const remarkButtons = page.getByRole('button', { name: '添加备注' });
const formTitle = page.getByText('新建备忘项', { exact: true });

/**
 * Waits for a remark button, so it suits only tests whose list has at least one unprocessed memo.
 * The test without a shop plays its host itself.
 */
async function open(answers?: Area, params = {}) {
  const host = playHost({ answers, functions: { takePicture: async () => 'abc' } });
  await openMiniApp('ShopMemorandumApp', params);
  await expect.element(remarkButtons.first()).toBeVisible();
  return host;
}

/**
 * Checks the wording before it presses the button, so that a different question isn't confirmed by
 * mistake.
 */
async function confirm(question: string | RegExp) {
  const alert = page.getByRole('alertdialog', { name: '提示' });
  await expect.element(alert.getByText(question)).toBeVisible();
  await alert.getByRole('button', { name: '确定' }).click();
}

test('a new memo is saved with its pictures', async () => {
  const { requests } = await open();
  await press('新建备忘项');
  await memoField.fill(MEMO);
  await press('添加图片');
  await expect.element(page.getByRole('button', { name: '查看第1张图片' })).toBeVisible();
  await press('提交');
  // Drops the requests made so far, including those for the picture. The first one recorded after
  // the confirmation is then the POST of the memo, which requests[0] relies on below.
  clearList(requests);
  await confirm('确定要创建备忘项吗?');
  await expect.element(formTitle).not.toBeInTheDocument();
  await expectText(MEMO);
  expect(requests[0]).toMatchObject({
    method: 'POST',
    body: { record: { shop_id: 101, text: MEMO, images: ['upload-1'] } },
  });
});

test('a list that was left on screen overnight is loaded again in the morning', async () => {
  const { backend } = await open();
  const record = { shop_id: 101, text: MEMO, images: [] };
  const path = '/normalization/memorandum_records.json';
  // Goes straight to the backend, so the app knows nothing of this memo. It can appear only if the
  // list is loaded again after the 12 hours.
  await backend.request({ method: 'POST', path, body: { record } });
  leavePhoneForHours(12);
  await expectText(MEMO);
});

test('a scrolled list moves up to show the new memo', async () => {
  await open();
  // The list draws a few rows first, and more while it is scrolled.
  const scrollAndCountRows = () => {
    remarkButtons.last().element().scrollIntoView();
    return remarkButtons.elements().length;
  };
  // Each poll scrolls to the last row drawn, which brings in more. Beyond 6 rows the first one
  // should be out of view, and the next line makes sure of it; otherwise the test would pass
  // without any scrolling back.
  await expect.poll(scrollAndCountRows).toBeGreaterThan(6);
  await expect.element(remarkButtons.first()).not.toBeInViewport();
  await press('新建备忘项');
  await memoField.fill(MEMO);
  await press('提交');
  await confirm('确定要创建备忘项吗?');
  await expect.element(formTitle).not.toBeInTheDocument();
  await expect.element(page.getByText(MEMO)).toBeInViewport();
});

test('a memo written from the processed ones neither loads nor moves their list', async () => {
  const { requests } = await open();
  await page.getByRole('tab', { name: '已处理' }).click();
  await expect.element(page.getByText(/选择完成此备忘项$/).first()).toBeVisible();
  await press('新建备忘项');
  await memoField.fill(MEMO);
  await press('提交');
  clearList(requests);
  await confirm('确定要创建备忘项吗?');
  await expect.element(formTitle).not.toBeInTheDocument();
  // The POST stands alone because showNewMemorandum returns early when the list's last query was
  // for the processed tab. The memo is loaded once the other tab is opened.
  expect(requests.map(({ method }) => method)).toEqual(['POST']);
  await page.getByRole('tab', { name: '未处理' }).click();
  await expectText(MEMO);
});

test('a memo that was saved although the answer was lost shows in the list behind the form', async () => {
  const { backend } = await open();
  // The backend still saves the memo, and the app only sees a failure. The save's onFailure then
  // loads the list again, which is why the memo is found behind the form at the end.
  loseAnswers(backend, /^POST/);
  await press('新建备忘项');
  await memoField.fill(MEMO);
  await press('提交');
  await confirm('确定要创建备忘项吗?');
  await expectText(/没有收到结果，请核对后再试/);
  await press('确认');
  // The form stays open with its text after a failure, so the user can compare it with the list
  // before sending it again.
  await expect.element(memoField).toHaveValue(MEMO);
  await press('关闭');
  await expect.element(page.getByText(MEMO)).toBeInViewport();
});

test('a refused remark stays typed', async () => {
  await open({
    'POST /normalization/memorandum_record_remarks.json': () => refuse(422, '该备忘项已删除'),
  });
  await remarkButtons.first().click();
  await remarkField.fill('价签已经补好');
  await press('添加');
  await expectText('该备忘项已删除');
  await press('确认');
  await expect.element(remarkField).toHaveValue('价签已经补好');
  // The button must work again after the refusal, or the remark that was kept couldn't be sent a
  // second time.
  await expect.element(page.getByRole('button', { name: '添加', exact: true })).toBeEnabled();
});

test('a remark shows under its memo, and a finished memo moves to the other tab', async () => {
  const { backend } = await open();
  await remarkButtons.first().click();
  await remarkField.fill('价签已经补好');
  await press('添加');
  // A remark written just now has a time of today, so it shows as hours and minutes. The {2}
  // stands for the two spaces after the colon.
  await expectText(/陈国栋\(\d\d:\d\d\): {2}价签已经补好/);

  // Keeps back the answers to loading requests. If the finished memo disappears now, the app
  // removed it by itself and didn't wait for a new list.
  const loadLists = holdRequests(backend, /^GET/);
  await page.getByRole('button', { name: '完成' }).first().click();
  await confirm('确定要完成此备忘项吗?');
  await expect.element(page.getByText('价签已经补好')).not.toBeInTheDocument();
  loadLists();
  await page.getByRole('tab', { name: '已处理' }).click();
  await expectText(/价签已经补好/);
  await expect.element(page.getByText(/^陈国栋在.*选择完成此备忘项$/)).toBeVisible();
});

test('a memo that a colleague has already finished can’t be skipped, and leaves the list', async () => {
  const { backend } = await open();
  // In the sample data only the first memo, 41001, was written at 08:59.
  const firstMemo = page.getByText(/ 08:59$/);
  await expect.element(firstMemo).toBeVisible();
  const path = '/normalization/memorandum_records/41001/confirm.json';
  // Plays the colleague: the memo is finished in the backend while the app still shows it as
  // unprocessed.
  await backend.request({ method: 'PUT', path });
  await page.getByRole('button', { name: '忽略' }).first().click();
  // The question holds the memo's text after a line break, which \s* matches. That the text begins
  // with 二楼货架 shows that the right memo is being asked about.
  await confirm(/确定要忽略此备忘项吗\?\s*二楼货架/);
  await expectText('该备忘项已被处理');
  await press('确认');
  // The refusal too must bring the list up to date, or the memo would stay there and be refused
  // again at each try.
  await expect.element(firstMemo).not.toBeInTheDocument();
});

test('opened for a certain shop, the mini app loads only its memos, and offers no other shop', async () => {
  const shop = { id: 101, code: 'S001', name: '禾贝文新店', nickname: '文新店' };
  const { requests } = await open(undefined, { shop });
  await expect.element(page.getByRole('button', { name: '禾贝文新店' })).toBeDisabled();
  // Exactly one request is expected, the one for the memos of shop 101. A request for the list of
  // shops would make the array longer and fail the test.
  expect(requests.map(({ path }) => path)).toEqual([expect.stringContaining('shop_id=101')]);
});

test('without a shop no memos are loaded', async () => {
  const shopsPath = '/super_data/shops/accessibles.json';
  const { requests } = playHost({ answers: { [`GET ${shopsPath}`]: () => [] } });
  await openMiniApp('ShopMemorandumApp');
  await expectText(/您没有可管理的门店/);
  await expect.element(page.getByRole('button', { name: '新建备忘项' })).not.toBeInTheDocument();
  // Only the shops were asked for. A request for memos with an undefined shop id would show up
  // here as a second path.
  expect(requests.map(({ path }) => path)).toEqual([expect.stringContaining(shopsPath)]);
});
