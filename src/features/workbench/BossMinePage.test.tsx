/*
 * Draws the personal page against a played host and checks what the user sees and what the host is
 * told. Each test calls `open` with its own back-end answers or none. Links to other apps end up
 * in the host's `calls`, while scenes of this mini app are plain texts that become visible.
 */
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { Text } from '#components/text/Text.tsx';
import { drawMiniApp } from '#frame/testing.tsx';
import { type Area, refuse } from '#host/backend/area.ts';
import { drawPicture } from '#host/backend/pictures.ts';
import { Pictures } from '#host/browser/pictures.tsx';
import { coverMiniApp, playHost } from '#host/testing.tsx';
import { createMiniAppStore } from '#store/create_store.ts';
import { noteAllowance } from '../sms_allowance/sms_allowance';
import { BossMinePage } from './BossMinePage';
import { minePart } from './mine';

const PICTURES = 'GET /staffs/query_member_and_retailer.json';
const ALLOWANCE = 'GET /gbj/api/velora/sms_gateway/retailer_sms/:org.json';

const contentTab = [
  { name: '短信充值', url: '/rn.html?app=NoteRechargeApp', code: 'note-recharge' },
  { name: '筹建清单', url: '/rn.html?app=Prepare', code: 'hqt-retailer-preparations-app' },
  { name: '关注筹建', url: '', code: 'preparations-attention-to-us' },
  { name: '关注我们', url: '', code: 'attention-to-us' },
  { name: '修改密码', url: '', code: 'update-password' },
  { name: '关于', url: '', code: 'about' },
  { name: '我的额度', url: '/rn.html?app=Finance', code: 'my-lines' },
];

/**
 * The scene keys have to match what the page passes to `router.open`: 'attention' is written in
 * the page, while 'productionBundle' comes with the counter's `url`.
 */
function open(answers: Area = {}) {
  const host = playHost({ answers });
  const store = createMiniAppStore({ parts: [minePart, noteAllowance] });
  const screen = (text: string) => () => <Text>{text}</Text>;
  const superRole = { result: [{ role_code: 'region_boss', role_name: '店老板' }] };
  drawMiniApp(store, [
    { key: 'home', screen: BossMinePage, hideNavBar: true, props: { superRole, contentTab } },
    { key: 'attention', screen: screen('筹建公众号') },
    { key: 'productionBundle', screen: screen('我的产品包') },
  ]);
  return host;
}

/**
 * A string matches any part of the accessible name, so '短信充值' still finds its row once the
 * allowance is appended to the label.
 */
const button = (name: string) => page.getByRole('button', { name });

// The note switches at zero: 1 is greater than 0 and shows the remaining number, while 0 and -3
// both show the used-up text.
test.each([
  [1, '剩余：1条'],
  [0, '已用完请尽快充值'],
  [-3, '已用完请尽快充值'],
])('with %i text messages left the menu says %s', async (sms_count, note) => {
  open({ [ALLOWANCE]: () => ({ sms_count }) });
  await expect.element(button('短信充值')).toHaveTextContent(`短信充值${note}`);
});

test('the number of text messages is loaded again when the user comes back to the page', async () => {
  let sms_count = 0;
  // The answer is a function that reads `sms_count` when called, so setting it to 8 before the
  // return changes what the next request gets.
  open({ [ALLOWANCE]: () => ({ sms_count }) });
  await expect.element(button('短信充值')).toHaveTextContent(/已用完/);
  const returnToPage = coverMiniApp();
  sms_count = 8;
  returnToPage();
  await expect.element(button('短信充值')).toHaveTextContent('短信充值剩余：8条');
});

test('the rows of the menu open their pages, except for the one with the version', async () => {
  const { calls } = open();
  const expectRowOpens = async (name: string, link: string) => {
    await button(name).click();
    await expect.poll(() => calls.at(-1)).toEqual(['jump', link]);
  };
  await expectRowOpens('短信充值', '/rn.html?app=NoteRechargeApp');
  // The page itself appends `hideTab=true`; the entry in `contentTab` has the link without it.
  await expectRowOpens('筹建清单', '/rn.html?app=Prepare&hideTab=true');
  await expectRowOpens('修改密码', '/rn.html?app=ChangePasswordApp');
  await expectRowOpens('我的额度', '/rn.html?app=Finance');
  // This row only shows the version.
  await button('关于').click();
  await expect.element(button('关于')).toHaveTextContent('关于版本号2.33.0');
  // The four jumps above are all that was recorded, so the press on the version row added no call.
  expect(calls).toHaveLength(4);
  await button('关注我们').click();
  await button('我知道了').click();
  await expect.element(button('我知道了')).not.toBeInTheDocument();
  await button('关注筹建').click();
  await expect.element(page.getByText('筹建公众号')).toBeVisible();
});

test('the counters and the menu stay when the picture fails to load', async () => {
  open({ [PICTURES]: () => refuse(500, '服务繁忙') });
  await expect.element(button('加载失败，点击重新加载')).toBeVisible();
  await expect.element(button('产品包')).toBeVisible();
  await expect.element(button('修改密码')).toBeVisible();
});

test('the counter of the product bundles opens them', async () => {
  open();
  await button('产品包').click();
  await expect.element(page.getByText('我的产品包')).toBeVisible();
});

// The member's avatar goes before the logo. A bare logo such as 'a/b' is escaped to 'a%2Fb' inside
// a content address, and a logo that is a full address stays as it is.
test.each([
  [{ member: { avatar: 'https://a.test/face' }, retailer: { logo: 'x' } }, 'https://a.test/face'],
  [{ retailer: { logo: 'a/b' } }, 'https://content.sample.test/content_node/contents/a%2Fb/access'],
  [{ retailer: { logo: 'https://a.test/logo' } }, 'https://a.test/logo'],
])('the answer %o shows the picture %s', async (answer, address) => {
  open({ [PICTURES]: () => answer });
  const shown = vi.spyOn(Pictures, 'find').mockReturnValue(drawPicture('face-1'));
  await expect.element(button('产品包')).toBeVisible();
  await expect.poll(() => shown.mock.lastCall?.[0]).toBe(address);
});
