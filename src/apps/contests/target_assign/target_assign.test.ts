/*
 * Drives the target screen in a browser against a simulated backend, from typing a guide's target
 * to the request that saves it. `playHost` sets up the user and records the requests, and
 * `openMiniApp` then starts the app. The tests fail or hold back chosen answers to reach the
 * moments between a save and the following reload, where typed figures could get lost or be sent
 * for the wrong shop. Most expectations rest on the visible text, and the recorded requests show
 * what was really sent.
 */
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import {
  expectText,
  holdRequests,
  interceptRequests,
  leavePhoneForHours,
  openMiniApp,
  playHost,
  press,
} from '#host/testing.tsx';

const cells = page.getByRole('button', { name: /销售目标: / });
const field = page.getByLabelText(/销售目标$/);

/**
 * The cell is a button that has to be pressed before the field can be filled. This changes the
 * first guide's target and leaves the others as they are.
 */
async function type(text: string) {
  await cells.first().click();
  await field.fill(text);
}
const dismiss = () => page.getByRole('alertdialog').getByRole('button').click();
/**
 * Saving takes two presses: the first asks for confirmation, the second in the dialog sends the
 * request.
 */
async function confirm() {
  await press('确认');
  await press('确定');
}

test('a refusal keeps the typed targets, and the next press sends them at once', async () => {
  const { backend, requests } = playHost({ user: 'keeper' });
  // The last argument limits the refusal to one POST, so the second attempt below gets through.
  interceptRequests(backend, /^POST/, () => ({ status: 500, body: { message: '服务繁忙' } }), 1);
  await openMiniApp('TargetAssignApp');
  await page.getByRole('radio', { name: '自定义' }).click();
  await type('');
  await press('确认');
  await expectText('导购目标不能为空!');
  await dismiss();
  // The expected total fits four even shares of 87400 / 4 = 21850, the first of them replaced: 3 ×
  // 21850 + 1234.5 = 66784.5.
  await type('1234.5');
  await press('确认');
  // The sum of the guides' targets, not the shop's target of 87400.
  await expectText(/^确定要拆分吗\?\s.+，导购销售目标总计¥66,784.50$/);
  await press('确定');
  await expectText(/服务繁忙/);
  await dismiss();
  await expect.element(cells.first()).toHaveTextContent('1234.5');
  // The count taken here is the index of the next request, so the POST must come first, with no
  // reload before it.
  const before = requests.length;
  await confirm();
  await expectText('拆分成功!');
  expect(requests[before]).toMatchObject({ method: 'POST' });
  await expectText('本月门店目标已拆分到各导购。');
  await type('2000');
  await confirm();
  await expectText('更新成功!');
  // Loads are skipped, because the targets are fetched again after a save. The update is a PUT
  // since the reloaded record has an id.
  expect(requests.findLast(({ method }) => method !== 'GET')).toMatchObject({ method: 'PUT' });
});

test('choosing another split mode or another shop drops the typed targets', async () => {
  playHost({ user: 'boss' });
  await openMiniApp('TargetAssignApp');
  const firstTarget = () => cells.first().element().textContent;
  await page.getByRole('radio', { name: '自定义' }).click();
  // The custom mode starts with the even split, so this is the figure that must come back once the
  // typed 4321 is dropped.
  const evenShare = firstTarget();
  await type('4321');
  await page.getByRole('radio', { name: '均拆' }).click();
  await page.getByRole('radio', { name: '自定义' }).click();
  await expect.poll(firstTarget).toBe(evenShare);
  await type('4321');
  await press('下一家门店');
  await press('上一家门店');
  await page.getByRole('radio', { name: '自定义' }).click();
  await expect.poll(firstTarget).toBe(evenShare);
});

test('a saved split can only be saved again once it is reloaded, even if that fails at first', async () => {
  const { backend } = playHost({ user: 'keeper' });
  await openMiniApp('TargetAssignApp');
  await expectText(/^本月门店目标已分到门店/);
  const refusal = { status: 500, body: { message: '服务繁忙' } };
  // Set up after the first load, so that the GET which fails is the reload that follows the save.
  interceptRequests(backend, /^GET/, () => refusal, 1);
  await confirm();
  await expectText('拆分成功!');
  const button = page.getByRole('button', { name: '确认', exact: true });
  // The button stays disabled even after the toast has gone.
  await expect.element(page.getByText('拆分成功!')).not.toBeInTheDocument();
  await expect.element(button).toBeDisabled();
  await expectText('本月门店目标已拆分到各导购。');
  await press(/重新加载/);
  await expect.element(button).toBeEnabled();
  // Holding the reload keeps the time between save and answer open long enough to see the disabled
  // button.
  const release = holdRequests(backend, /^GET/);
  await confirm();
  await expectText('更新成功!');
  await expect.element(button).toBeDisabled();
  release();
  await expect.element(button).toBeEnabled();
});

test('a screen that was left open last month shows the targets of the new month', async () => {
  playHost({ user: 'keeper' });
  await openMiniApp('TargetAssignApp');
  await expectText(/^本月门店目标已分到门店/);
  // No month is longer than 31 days, so the month has changed whatever day the test starts on.
  leavePhoneForHours(31 * 24);
  await expectText(/^本月门店目标还未分到该门店/);
});

test("a late answer about one shop isn't saved for another shop", async () => {
  const { backend, requests } = playHost({ user: 'boss' });
  // The answer for the second shop is held back until the third one shows, and then arrives last.
  const release = holdRequests(backend, /shop_id=102/);
  await openMiniApp('TargetAssignApp');
  await press('下一家门店');
  await press('下一家门店');
  await expectText('本月门店目标已拆分到各导购。');
  release();
  await confirm();
  await expectText('更新成功!');
  const saved: any = requests.find(({ method }) => method === 'PUT');
  // Both the address and the record must belong to shop 103. An id from one shop with the goals of
  // another would overwrite the wrong split.
  expect(saved.path).toContain('/7103.json');
  expect(saved.body.record).toMatchObject({ shop_id: 103, id: 7103 });
});

test('a link with a shop opens only the targets of that shop', async () => {
  const { requests } = playHost({ user: 'keeper' });
  await openMiniApp('TargetAssignApp', { shop: { id: 101, name: '禾贝文新店' } });
  await expectText('当月总目标');
  // Comparing the whole list also proves that the managed shops aren't requested when the link
  // names the shop.
  expect(requests.map(({ path }) => path)).toEqual([expect.stringContaining('shop_id=101')]);
});
