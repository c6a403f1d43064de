/*
 * Runs the appraisal app in a browser against a simulated host and back-end, and checks replies,
 * the shop in requests and the case without a shop. Tests that alter PUT answers do so before
 * pressing send. The locators are evaluated anew at each use, so first() can mean another card
 * after a reply.
 */
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import {
  changeAnswers,
  expectText,
  interceptRequests,
  loseAnswers,
  openMiniApp,
  playHost,
  press,
  timedOut,
} from '#host/testing.tsx';

const replyFields = page.getByPlaceholder('请输入评价回复...');
const sendButtons = page.getByRole('button', { name: '发送回复' });

test('a failed reply stays typed, and the next press sends it', async () => {
  const { backend, requests } = playHost({ user: 'keeper' });
  await openMiniApp('ShoppingAppraiseApp');
  await expect.element(replyFields.first()).toBeVisible();
  // The server may send the id as a text, although it was a number in the list.
  changeAnswers(backend, /^PUT/, (appraisal) => {
    appraisal.id = String(appraisal.id);
  });
  // The limit of 1 lets only the first PUT time out; the second press reaches the back-end.
  interceptRequests(backend, /^PUT/, () => timedOut, 1);

  await sendButtons.first().click();
  await expectText('回复内容不能为空');
  await replyFields.first().fill('谢谢');
  await replyFields.nth(1).fill('给别人的');
  // The ready-made text replaces the typed 谢谢 instead of being added to it.
  await page
    .getByRole('button', { name: /^感谢支持/ })
    .first()
    .click();
  await sendButtons.first().click();
  await expectText('网络不给力');
  await press('确认');
  await expect.element(replyFields.first()).toHaveValue('感谢支持，欢迎下次再来哟！~');

  await sendButtons.first().click();
  await expectText(`${backend.user.staff.name}回复: 感谢支持，欢迎下次再来哟！~`);
  // An answered appraisal has no field, so the next one's field is now the first.
  await expect.element(replyFields.first()).toHaveValue('给别人的');
  // The request that timed out never reached the back-end.
  const replies = requests.filter(({ method }) => method === 'PUT').map(({ body }) => body);
  // One entry proves that the press with an empty field sent nothing either. The body holds only
  // context, because the appraisal's id goes into the path.
  expect(replies).toEqual([{ context: '感谢支持，欢迎下次再来哟！~' }]);
});

test('an appraisal whose reply was saved without an answer is no longer pending', async () => {
  const { backend } = playHost({ user: 'keeper' });
  await openMiniApp('ShoppingAppraiseApp');
  await replyFields.first().fill('谢谢');
  await replyFields.nth(1).fill('给别人的');
  // The reply is saved but its answer is lost, so the outcome is unknown and replyAppraise reloads
  // the pending list. The answered appraisal drops out, and the second draft must survive that
  // reload.
  loseAnswers(backend, /^PUT/);
  await sendButtons.first().click();
  await expectText(/没有收到结果，请核对后再试/);
  await expect.element(replyFields.first()).toHaveValue('给别人的');
});

test('after an empty answer the card shows the reply that was sent', async () => {
  const { backend } = playHost({ user: 'keeper' });
  await openMiniApp('ShoppingAppraiseApp');
  await replyFields.first().fill('谢谢');
  await replyFields.nth(1).fill('给别人的');
  // The request is forwarded first, so the reply is really saved, and only the answer is replaced
  // by {}. The store then finds no result.reply and builds one from the request's context.
  interceptRequests(backend, /^PUT/, (forward) =>
    forward().then(() => ({ status: 200, body: {} })),
  );
  await sendButtons.first().click();
  await expectText('回复: 谢谢');
  await expect.element(replyFields.first()).toHaveValue('给别人的');
  await expect.element(page.getByRole('button', { name: '确认' })).not.toBeInTheDocument();
});

test.each(['android', 'ios'] as const)(
  'on %s all data belongs to the user’s shop',
  async (platform) => {
    // Each platform passes the shop in its own way.
    const { requests, backend } = playHost({ platform, user: 'keeper' });
    await openMiniApp('ShoppingAppraiseApp');
    await expect.element(replyFields.first()).toBeVisible();
    // Opening the statistics adds their request to those checked below, beside the one for the
    // list.
    await press('评价统计');
    await expectText('导购接待评价');
    // A request without shop_id yields undefined and one with an empty value yields "". Either
    // would be a further member of the set and fail the comparison.
    const shops = requests.map(({ path }) => /shop_id=(\d*)/.exec(path)?.[1]);
    expect(new Set(shops)).toEqual(new Set([String(backend.user.staff.shop_id)]));
  },
);

test('without a shop no appraisals are loaded', async () => {
  const { backend, requests } = playHost({ user: 'keeper' });
  // This has to precede openMiniApp, so that the app starts with a user who has no shop.
  backend.user.staff.shop_id = 0;
  await openMiniApp('ShoppingAppraiseApp');
  await expectText(/您没有可管理的门店/);
  await expect.element(page.getByRole('button', { name: '评价统计' })).not.toBeInTheDocument();
  expect(requests).toEqual([]);
});
