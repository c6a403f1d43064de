/*
 * Checks the transfer rules directly, and then plays the whole mini app against a simulated host.
 * The first two tests call the functions of the transfer store with small made-up guides. The
 * others follow one pattern: `playHost` sets up the back-end, answers or data are changed before
 * the app needs them, the app is opened and operated by its visible labels, and the outcome is
 * read from the page or from the back-end's own records.
 */
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { refuse } from '#host/backend/area.ts';
import {
  changeAnswers,
  expectText,
  holdRequests,
  interceptRequests,
  openMiniApp,
  pauseBetweenPresses,
  playHost,
  press,
} from '#host/testing.tsx';
import type { ManagedGuide } from './store/guides';
import { assignMembers, candidatesFor, isTransferComplete } from './store/transfer';

/** A guide who looks after members. */
const guideOf = (id: number): ManagedGuide => ({
  id,
  name: `G${id}`,
  user_name: '',
  user_no: '',
  phone: '',
  avatar: '',
  shop_id: 1,
  shop_name: '',
  type_codes: [],
  attention_member: true,
  new_members: [],
  old_members: [],
});
const members = ['a', 'b', 'c', 'd', 'e'].map((member_no) => ({ member_no }));

// Of the guides 1 to 4, guide 1 leaves and guide 3 has `attention_member` false, so the candidates
// are 2 and 4. Five members in turn then give 2, 4, 2, 4, 2.
test('members go in turn to all guides who look after members, or to one guide, or stay', () => {
  const leaving = guideOf(1);
  const withoutMembers = { ...guideOf(3), attention_member: false };
  const guides = [leaving, guideOf(2), withoutMembers, guideOf(4)];
  const candidates = candidatesFor(guides, leaving);
  const inTurn = assignMembers(members, { policy: 'average' }, candidates);
  expect(Object.values(inTurn).map(({ id }) => id)).toEqual([2, 4, 2, 4, 2]);
  const toOneGuide = assignMembers(members, { policy: 'manual', receiver: guideOf(4) }, candidates);
  expect(Object.values(toOneGuide).map(({ id }) => id)).toEqual([4, 4, 4, 4, 4]);
  expect(assignMembers(members, { policy: 'discard' }, candidates)).toEqual({});
  expect(assignMembers([], { policy: 'average' }, candidates)).toEqual({});
  // The back-end may send the same id as a text.
  expect(candidatesFor(guides, { ...leaving, id: '1' })).toEqual(candidates);
});

// Each row names a case, its members, its transfer and the expected answer. Without members
// nothing needs a receiver, so even 'average' is complete.
test.each([
  ['nobody to take the members over', members, { policy: 'average' } as const, false],
  ['nobody chosen', members, { policy: 'manual' } as const, false],
  ['members who stay', members, { policy: 'discard' } as const, true],
  ['no members', [], { policy: 'average' } as const, true],
])('whether a transfer can be confirmed with %s', (_, list, transfer, expected) => {
  // The candidates are empty in each case, so 'average' has nobody to give the members to.
  expect(isTransferComplete(list, transfer, [])).toBe(expected);
});

// The first text isn't valid JSON, and the second is a valid object without an id. Neither may
// keep the home from showing its guides.
test.each(['{', '{}'])(
  'a link with the invalid shop %s opens the shops of the user',
  async (shop) => {
    playHost();
    await openMiniApp('GuideManageApp', { shop });
    await expect.element(page.getByRole('button', { name: '新增导购' })).toBeVisible();
    await expect.element(page.getByRole('button', { name: /^离职/ }).first()).toBeVisible();
  },
);

/**
 * A locator searches anew each time it is used, so this one can be shared by the tests. It matches
 * one button while only the form is open, and also the one in the popup later.
 */
const confirmButtons = page.getByRole('button', { name: '确认', exact: true });

/** Confirms the form, and then the summary that pops up. */
async function confirmTwice() {
  // The order matters: the first click needs a single match, and `last()` then picks the button of
  // the popup over that of the form.
  await confirmButtons.click();
  await confirmButtons.last().click();
}

test('the members of a guide who leaves are shared among all colleagues', async () => {
  const { backend, requests } = playHost();
  const { guides, members } = backend.db.world;
  // The transfer stays within the shop, so only guides of shop 101 count as colleagues.
  const shopGuides = guides.filter(({ shop_id }) => shop_id === 101);
  const leaving = shopGuides[1]!;
  // Collected before the transfer, while `guide_id` still points to the leaving guide. The same
  // records are counted again afterwards by their new `guide_id`.
  const ownMembers = members.filter(({ guide_id }) => guide_id === leaving.id);
  await openMiniApp('GuideManageApp');
  await press(`离职：${leaving.name}`);
  await confirmButtons.click();
  await expectText(new RegExp(`${leaving.name}离职\\s*新客转移： 平均分配给门店下所有导购`));
  await confirmButtons.last().click();
  await expect
    .element(page.getByRole('button', { name: `离职：${leaving.name}` }))
    .not.toBeInTheDocument();
  const shares = shopGuides
    .filter((guide) => guide !== leaving)
    .map(({ id }) => ownMembers.filter(({ guide_id }) => guide_id === id).length);
  // The sum would be too small if a member had stayed with the leaving guide or gone to another
  // shop.
  expect(shares.reduce((sum, share) => sum + share)).toBe(ownMembers.length);
  // New and old members are shared separately. Each time a guide may get one more than another.
  expect(Math.max(...shares) - Math.min(...shares)).toBeLessThanOrEqual(2);
  // The departure and the transfer of both kinds of members go out in a single request.
  expect(requests.filter(({ method }) => method === 'PUT')).toHaveLength(1);
});

test('the confirmation adds the staff number to a name that two guides have', async () => {
  const { backend } = playHost();
  const [, leaving, first, second] = backend.db.world.guides.filter(
    ({ shop_id }) => shop_id === 101,
  );
  // Changed before the app opens, so that the guides are loaded with the duplicate name.
  second!.name = first!.name;
  await openMiniApp('GuideManageApp');
  await press(`离职：${leaving!.name}`);
  // The form has one set of choices for new members and one for old members. The index picks the
  // radio button of the same set as the label: 0 for new, 1 for old. The receiver is chosen by
  // number, since the name fits two guides.
  for (const [index, kind] of ['经营新客', '经营老客'].entries()) {
    await page.getByRole('radio', { name: '转指定导购' }).nth(index).click();
    await press(`${kind}：选择导购`);
    await page.getByText(`工号 ${second!.no}`, { exact: true }).click();
    await press('确认');
    await pauseBetweenPresses();
  }
  await press('确认');
  await expectText(new RegExp(`老客转移给 ${second!.name}（工号${second!.no}） 经营`));
});

test('a guide changes to the chosen shop, and a refusal keeps the choice', async () => {
  const { backend } = playHost();
  // The last argument limits the refusal to one request: the first PUT gets a 422, and the second
  // attempt reaches the back-end.
  interceptRequests(
    backend,
    /^PUT/,
    () => ({ status: 422, body: { message: '目标门店已满员' } }),
    1,
  );
  const guide = backend.db.world.guides[2]!;
  await openMiniApp('GuideManageApp');
  await press(`换店：${guide.name}`);
  // Nothing can be confirmed before a target shop is chosen.
  await expect.element(confirmButtons).toBeDisabled();
  await press(/转移至/);
  // The guide's present shop is not offered.
  await expect.element(page.getByRole('radio', { name: '禾贝文新店' })).not.toBeInTheDocument();
  await page.getByRole('radio', { name: '禾贝未来店' }).click();
  await confirmTwice();
  await expectText('目标门店已满员');
  // Closes the message. The form must still show the chosen shop, so the second attempt goes ahead
  // without choosing again.
  await press('确认');
  await expectText('未来店');
  await pauseBetweenPresses();
  await confirmTwice();
  await expect
    .element(page.getByRole('button', { name: `换店：${guide.name}` }))
    .not.toBeInTheDocument();
  // `guide` is the back-end's own record, so this proves that the change was stored and not merely
  // shown.
  expect(guide.shop_id).toBe(108);
});

test('a press loads the target shops again after a failure', async () => {
  // The handler calls whatever `answer` holds at the time of the request. Assigning another
  // function later therefore turns the failure into a success without a new host.
  let answer = (): unknown => refuse(503, '');
  const { backend } = playHost({ answers: { 'GET /guides/shops.json': () => answer() } });
  const guide = backend.db.world.guides[2]!;
  await openMiniApp('GuideManageApp');
  await press(`换店：${guide.name}`);
  await expectText('数据加载失败');
  await press('确认');
  // Replaced before the next press, because that press sends the request again. It only loads the
  // shops; the press after it opens the picker.
  answer = () => [{ id: 108, code: 'S008', nickname: '未来店' }];
  await press(/转移至/);
  await expectText('请选择目标门店');
  await press(/转移至/);
  await expect.element(page.getByRole('radio', { name: '未来店' })).toBeVisible();
});

test('the form of a new guide stays filled in if the staff number is already in use', async () => {
  const { backend } = playHost({ user: 'keeper' });
  await openMiniApp('GuideManageApp');
  await press('新增导购');
  const field = (label: string) => page.getByLabelText(label, { exact: true });
  await field('姓名').fill('余晓月');
  await field('登录名').fill('yuxy');
  // N505 already belongs to a guide, which makes the first attempt fail.
  await field('工号').fill('N505');
  await field('手机号').fill('13905710001');
  await press('确认');
  await expectText('工号重复，请联系后台人员处理');
  await press('确认');
  await expect.element(field('姓名')).toHaveValue('余晓月');
  // Only the number is entered again; the other fields must have kept their text for the second
  // attempt to succeed.
  await field('工号').fill('N901');
  // The answer may lack the id of the new guide.
  changeAnswers(backend, /^POST/, (guide) => {
    guide.id = undefined;
  });
  await press('确认');
  await expectText('创建成功');
  await expect.element(page.getByRole('button', { name: '详情：余晓月' })).toBeInTheDocument();
  // Exactly one record: the refused attempt must not have left a guide behind.
  expect(backend.db.world.guides.filter(({ name }) => name === '余晓月')).toHaveLength(1);
});

test('the details of a guide show the skills that the home has loaded', async () => {
  const { backend } = playHost();
  await openMiniApp('GuideManageApp');
  const details = page.getByRole('button', { name: /^详情/ }).first();
  await expect.element(details).toBeVisible();
  // Held only after the home has appeared, so the details can't wait for a new answer and must
  // name the skills from what is already loaded.
  holdRequests(backend, /guide_types/);
  await details.click();
  await expectText('综合导购');
  await press(/技能域/);
  await expect.element(page.getByRole('checkbox', { name: '综合导购' })).toBeChecked();
});

// An empty list of shops is a successful answer and gets its own empty view, unlike the refusal in
// the next test.
test('a user without shops sees no guides', async () => {
  playHost({ answers: { 'GET /super_data/shops/accessibles.json': () => [] } });
  await openMiniApp('GuideManageApp');
  await expectText('暂无门店');
  await expectText('暂无导购');
});

// The button needs a shop to add the guide to, so it must stay away along with the shop bar when
// the shops can't be loaded.
test('no guide can be added if the shops fail to load', async () => {
  playHost({
    answers: { 'GET /super_data/shops/accessibles.json': () => refuse(403, '没有权限') },
  });
  await openMiniApp('GuideManageApp');
  await expectText(/没有权限/);
  await expect.element(page.getByRole('button', { name: '新增导购' })).not.toBeInTheDocument();
});
