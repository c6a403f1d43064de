import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { refuse } from '#host/backend/area.ts';
import type { Staff, World } from '#host/backend/world.ts';
import { closeMiniApp } from '#host/browser/play_host.ts';
import {
  answerWith,
  glance,
  loseAnswers,
  loseContact,
  lost,
  openMiniApp,
  playHost,
  press,
  seen,
} from '#host/testing.tsx';
import type { ManagedGuide } from './store/guides';
import { candidatesFor, isReady, mappingOf } from './store/transfer';

const guideOf = (id: number, attention_member?: boolean): ManagedGuide => ({
  id,
  name: `G${id}`,
  user_name: '',
  user_no: '',
  phone: '',
  avatar: '',
  shop_id: 1,
  shop_name: '',
  type_codes: [],
  attention_member,
  new_members: [],
  old_members: [],
});
const members = ['a', 'b', 'c', 'd', 'e'].map((member_no) => ({ member_no }));

test('members are dealt out in turn, to those who look after members', () => {
  const leaving = guideOf(1, true);
  const guides = [leaving, guideOf(2, true), guideOf(3, false), guideOf(4, true), guideOf(5)];
  const candidates = candidatesFor(guides, leaving);
  const dealt = mappingOf(members, { policy: 'average' }, candidates);
  expect(Object.values(dealt).map(({ id }) => id)).toEqual([2, 4, 2, 4, 2]);
  const given = mappingOf(members, { policy: 'manual', receiver: guideOf(4) }, candidates);
  expect(Object.values(given).map(({ id }) => id)).toEqual([4, 4, 4, 4, 4]);
  expect(mappingOf(members, { policy: 'discard' }, candidates)).toEqual({});
  expect(mappingOf([], { policy: 'average' }, candidates)).toEqual({});
  expect(candidatesFor(guides, { ...leaving, id: '1' })).toEqual(candidates);
});

test.each([
  ['nobody to take them over', members, { policy: 'average' } as const, false],
  ['nobody chosen', members, { policy: 'manual' } as const, false],
  ['members who stay', members, { policy: 'discard' } as const, true],
  ['no members', [], { policy: 'average' } as const, true],
])('with %s', (_, list, transfer, ready) => {
  expect(isReady(list, transfer, [])).toBe(ready);
});

test.each(['{', '{}'])('a link that names the shop as %s opens the own shops', async (shop) => {
  playHost();
  await openMiniApp('GuideManageApp', { shop });
  await expect.element(page.getByRole('button', { name: '新增导购' })).toBeVisible();
  await expect.element(page.getByRole('button', { name: /^离职/ }).first()).toBeVisible();
});

test('a guide leaves with members for all colleagues, once, though the answer got lost', async () => {
  const { backend, requests } = playHost();
  const { guides, members } = backend.db.world;
  const ofShop = guides.filter(({ shop_id }) => shop_id === 101);
  const leaving = ofShop[1]!;
  const own = members.filter(({ guide_id }) => guide_id === leaving.id);
  loseAnswers(backend, /^PUT/);
  await openMiniApp('GuideManageApp');
  await press(`离职：${leaving.name}`);
  await press('确认');
  await seen(new RegExp(`${leaving.name}离职\\s*新客转移： 平均分配给门店下所有导购`));
  await page.getByRole('button', { name: '确认', exact: true }).last().click();
  await expect
    .element(page.getByRole('button', { name: `离职：${leaving.name}` }))
    .not.toBeInTheDocument();
  const shares = ofShop
    .filter((guide) => guide !== leaving)
    .map(({ id }) => own.filter(({ guide_id }) => guide_id === id).length);
  expect(shares.reduce((sum, share) => sum + share)).toBe(own.length);
  expect(Math.max(...shares) - Math.min(...shares)).toBeLessThanOrEqual(2);
  expect(requests.filter(({ method }) => method === 'PUT')).toHaveLength(1);
});

test('of two guides with one name the question says who gets the members', async () => {
  const { backend } = playHost();
  const [, leaving, first, second] = backend.db.world.guides.filter(
    ({ shop_id }) => shop_id === 101,
  );
  second!.name = first!.name;
  await openMiniApp('GuideManageApp');
  await press(`离职：${leaving!.name}`);
  for (const [index, kind] of ['经营新客', '经营老客'].entries()) {
    await page.getByRole('radio', { name: '转指定导购' }).nth(index).click();
    await press(`${kind}：选择导购`);
    await page.getByText(`工号 ${second!.no}`, { exact: true }).click();
    await press('确认');
    await glance();
  }
  await press('确认');
  await seen(new RegExp(`老客转移给 ${second!.name}（工号${second!.no}） 经营`));
});

test('that a colleague let the guide leave, and dealt the members out otherwise, is not told as done', async () => {
  const { backend } = playHost();
  const [receiver, leaving] = backend.db.world.guides.filter(({ shop_id }) => shop_id === 101);
  answerWith(backend, /^PUT/, async (ask, wanted) => {
    const { mappings, new_member_mappings } = wanted.body as Record<string, object>;
    const all = { ...mappings, ...new_member_mappings };
    const his = Object.fromEntries(Object.keys(all).map((no) => [no, { id: receiver!.id }]));
    await ask({ ...wanted, body: { mappings: his } });
    return lost;
  });
  await openMiniApp('GuideManageApp');
  await press(`离职：${leaving!.name}`);
  await press('确认');
  await seen(/新客转移/);
  await page.getByRole('button', { name: '确认', exact: true }).last().click();
  await seen(/已离职，会员的分配与提交的不一致/);
  await press('不是');
  await seen(/没有收到结果/);
  await expect.element(page.getByText('离职成功')).not.toBeInTheDocument();
});

test('a leaving whose answer got lost ends, though who took the members over has left since', async () => {
  const { backend } = playHost();
  const { guides } = backend.db.world;
  const [receiver, leaving] = guides.filter(({ shop_id }) => shop_id === 101);
  answerWith(backend, /^PUT/, async (ask) => {
    await ask();
    guides.splice(guides.indexOf(receiver!), 1);
    return lost;
  });
  await openMiniApp('GuideManageApp');
  await press(`离职：${leaving!.name}`);
  await press('确认');
  await seen(/新客转移/);
  await page.getByRole('button', { name: '确认', exact: true }).last().click();
  await seen(/已离职，会员的分配与提交的不一致/);
  await press('是');
  await expect
    .element(page.getByRole('button', { name: `离职：${leaving!.name}` }))
    .not.toBeInTheDocument();
});

test.each<[string, (world: World, receiver: Staff, leaving: Staff) => void, RegExp]>([
  [
    'a colleague who has left meanwhile',
    ({ guides }, receiver) => guides.splice(guides.indexOf(receiver), 1),
    /接收会员的导购刚刚有变动/,
  ],
  [
    'somebody else than the one who has just got them',
    ({ members }, receiver, leaving) => {
      members.find(({ guide_id }) => guide_id === leaving.id)!.guide_id = receiver.id;
    },
    /经营的会员刚刚有变动/,
  ],
])('members are not given to %s', async (_, change, told) => {
  const { backend, requests } = playHost();
  const { world } = backend.db;
  const [receiver, , , leaving] = world.guides.filter(({ shop_id }) => shop_id === 101);
  await openMiniApp('GuideManageApp');
  await press(`离职：${leaving!.name}`);
  await press('确认');
  await seen(/新客转移/);
  change(world, receiver!, leaving!);
  await page.getByRole('button', { name: '确认', exact: true }).last().click();
  await seen(told);
  expect(requests.filter(({ method }) => method === 'PUT')).toEqual([]);
});

test('a skill that a colleague gives a guide meanwhile stays', async () => {
  const { backend } = playHost();
  const { request } = backend;
  const [guide] = backend.db.world.guides.filter(({ shop_id }) => shop_id === 101);
  const path = `/guides/${guide!.id}`;
  const skills = async () =>
    ((await request({ method: 'GET', path: `${path}.json` } as any)).body as ManagedGuide)
      .type_codes!;
  await openMiniApp('GuideManageApp');
  await press(`详情：${guide!.name}`);
  await press(/技能域/);
  await glance();
  const boxes = page.getByRole('checkbox', { checked: false });
  await boxes.first().click();
  await page.getByRole('button', { name: '确认', exact: true }).last().click();
  const before = await skills();
  await request({
    method: 'PUT',
    path,
    body: { guide: { type_codes: [...before, 'hers'] } },
  } as any);
  await press('确认');
  await expect.poll(async () => (await skills()).length).toBe(before.length + 2);
  expect(await skills()).toContain('hers');
});

test('two people who take one of two skills each don’t leave a guide without any', async () => {
  const { backend, requests } = playHost();
  const { request } = backend;
  const [guide] = backend.db.world.guides.filter(({ shop_id }) => shop_id === 101);
  const path = `/guides/${guide!.id}`;
  const putSkills = (type_codes: string[]) =>
    request({ method: 'PUT', path, body: { guide: { type_codes } } } as any);
  const types = (await request({ method: 'GET', path: '/guides/guide_types.json' } as any)).body;
  const [first, second] = types as { code: string; name: string }[];
  await putSkills([first!.code, second!.code]);
  await openMiniApp('GuideManageApp');
  await press(`详情：${guide!.name}`);
  await press(/技能域/);
  await page.getByRole('checkbox', { name: first!.name }).click();
  await page.getByRole('button', { name: '确认', exact: true }).last().click();
  await glance();
  await putSkills([first!.code]);
  const sent = () => requests.filter(({ method }) => method === 'PUT');
  const before = sent().length;
  await press('确认');
  await seen(/刚刚被他人修改.*请至少选择一个技能域/s);
  expect(sent()).toHaveLength(before);
});

test('a move that was done before is never told as the one to another shop', async () => {
  const { backend } = playHost();
  const comeRound = loseContact(backend, /^PUT/);
  const guide = backend.db.world.guides[2]!;
  const confirm = page.getByRole('button', { name: '确认', exact: true });
  const moveTo = async (shop: string) => {
    await press(/转移至/);
    await page.getByRole('radio', { name: shop }).click();
    await confirm.click();
    await confirm.last().click();
  };
  await openMiniApp('GuideManageApp');
  await press(`换店：${guide.name}`);
  await moveTo('禾贝未来店');
  await seen(/没有收到结果/);
  await confirm.last().click();
  comeRound();
  await moveTo('禾贝翠苑店');
  await seen(/已按上一次提交的安排办理/);
  expect(guide.shop_id).toBe(108);
  await confirm.last().click();
  await expect
    .element(page.getByRole('button', { name: `换店：${guide.name}` }))
    .not.toBeInTheDocument();
});

test.each<[string, boolean, RegExp]>([
  ['is done, though the list was renewed under the form', false, /换店成功/],
  [
    'is asked about, where a colleague dealt out those who were to stay',
    true,
    /会员的分配与提交的不一致/,
  ],
])('a move without an answer, pressed again, %s', async (_, isHers, told) => {
  const { backend } = playHost();
  const [receiver, , guide] = backend.db.world.guides.filter(({ shop_id }) => shop_id === 101);
  const own = backend.db.world.members.filter(({ guide_id }) => guide_id === guide!.id);
  const comeRound = loseContact(backend, /^PUT/);
  const confirm = page.getByRole('button', { name: '确认', exact: true });
  await openMiniApp('GuideManageApp');
  await press(`换店：${guide!.name}`);
  await press(/转移至/);
  await page.getByRole('radio', { name: '禾贝未来店' }).click();
  await glance();
  for (const stay of page.getByRole('radio', { name: '不转' }).all()) await stay.click();
  await confirm.click();
  await confirm.last().click();
  await seen(/没有收到结果/);
  if (isHers) for (const member of own) member.guide_id = receiver!.id;
  comeRound();
  await confirm.last().click();
  await glance();
  await confirm.click();
  await confirm.last().click();
  await seen(told);
  if (!isHers) return;
  await press('稍后再说');
  await seen(/^没有收到结果/);
  await confirm.last().click();
});

test('a guide moves to another shop only once one is chosen, and a refusal keeps the choice', async () => {
  const { backend } = playHost();
  answerWith(backend, /^PUT/, () => ({ status: 422, body: { message: '目标门店已满员' } }), 1);
  const guide = backend.db.world.guides[2]!;
  await openMiniApp('GuideManageApp');
  await press(`换店：${guide.name}`);
  const confirm = page.getByRole('button', { name: '确认', exact: true });
  await expect.element(confirm).toBeDisabled();
  await press(/转移至/);
  await expect.element(page.getByRole('radio', { name: '禾贝文新店' })).not.toBeInTheDocument();
  await page.getByRole('radio', { name: '禾贝未来店' }).click();
  await confirm.click();
  await confirm.last().click();
  await seen('目标门店已满员');
  await confirm.last().click();
  await seen('未来店');
  await glance();
  await confirm.click();
  await confirm.last().click();
  await expect
    .element(page.getByRole('button', { name: `换店：${guide.name}` }))
    .not.toBeInTheDocument();
  expect(guide.shop_id).toBe(108);
});

test('the shops to move to are waited for, and a failure to load them is told', async () => {
  let outcome = () => refuse(503, '');
  const { backend } = playHost({ answers: { 'GET /guides/shops.json': () => outcome() } });
  const guide = backend.db.world.guides[2]!;
  await openMiniApp('GuideManageApp');
  await press(`换店：${guide.name}`);
  await seen('数据加载失败');
  await page.getByRole('button', { name: '确认', exact: true }).last().click();
  outcome = () => [{ id: 108, code: 'S008', nickname: '未来店' }] as never;
  await press(/转移至/);
  await expect.element(page.getByRole('radio', { name: '未来店' })).toBeVisible();
});

test('the shops to move to open over nothing else', async () => {
  const answer = Promise.withResolvers<object[]>();
  const { backend } = playHost({
    answers: { 'GET /guides/shops.json': () => answer.promise as any },
  });
  await openMiniApp('GuideManageApp');
  await press(`换店：${backend.db.world.guides[2]!.name}`);
  await press(/转移至/);
  await page.getByRole('radio', { name: '转指定导购' }).first().click();
  await press('经营新客：选择导购');
  await seen('选择导购');
  await glance();
  answer.resolve([{ id: 108, code: 'S008', nickname: '未来店' }]);
  await glance();
  await expect.element(page.getByRole('radio', { name: '未来店' })).not.toBeInTheDocument();
});

test('a new guide whose number is taken is told so; what was typed stays', async () => {
  const { backend } = playHost({ user: 'keeper' });
  await openMiniApp('GuideManageApp');
  await press('新增导购');
  const field = (label: string) => page.getByLabelText(label, { exact: true });
  await field('姓名').fill('余晓月');
  await field('登录名').fill('yuxy');
  await field('工号').fill('N505');
  await field('手机号').fill('13905710001');
  await press('确认');
  await seen('工号重复，请联系后台人员处理');
  await page.getByRole('button', { name: '确认', exact: true }).last().click();
  await expect.element(field('姓名')).toHaveValue('余晓月');
  await field('工号').fill('N901');
  await press('确认');
  await expect.element(page.getByRole('button', { name: '详情：余晓月' })).toBeInTheDocument();
  expect(backend.db.world.guides.filter(({ name }) => name === '余晓月')).toHaveLength(1);
});

test('a guide whom a colleague added under the same number is not told as created', async () => {
  const { backend } = playHost({ user: 'keeper' });
  answerWith(backend, /^POST/, async (ask, wanted) => {
    const { guide } = wanted.body as { guide: object };
    await ask({ ...wanted, body: { guide: { ...guide, name: '余小月' } } });
    return lost;
  });
  await openMiniApp('GuideManageApp');
  await press('新增导购');
  const texts = { 姓名: '余晓月', 登录名: 'yuxy', 工号: 'N901', 手机号: '13905710001' };
  for (const [label, text] of Object.entries(texts)) {
    await page.getByLabelText(label, { exact: true }).fill(text);
  }
  await press('确认');
  await seen(/导购余小月.*这是之前提交的吗/s);
  await press('不是');
  await seen(/没有收到结果/);
  await expect.element(page.getByText('创建成功')).not.toBeInTheDocument();
});

test.each(['the form', 'another form'])(
  'a guide whose number and phone are corrected in %s after a lost answer isn’t there twice',
  async (place) => {
    const { backend } = playHost({ user: 'keeper' });
    const comeRound = loseContact(backend, /^POST/);
    const fillIn = async (texts: Record<string, string>) => {
      for (const [label, text] of Object.entries(texts)) {
        await page.getByLabelText(label, { exact: true }).fill(text);
      }
      await press('确认');
    };
    await openMiniApp('GuideManageApp');
    await press('新增导购');
    const texts = { 姓名: '余晓月', 登录名: 'yuxy', 工号: 'N901', 手机号: '13905710001' };
    await fillIn(texts);
    await seen(/没有收到结果/);
    await page.getByRole('button', { name: '确认', exact: true }).last().click();
    const corrected = { 工号: 'N902', 手机号: '13905710002' };
    if (place === 'the form') {
      comeRound();
      await fillIn(corrected);
      await seen(/上一次提交时已经创建/);
    } else {
      closeMiniApp();
      comeRound();
      await openMiniApp('GuideManageApp');
      await press('新增导购');
      await fillIn({ ...texts, ...corrected });
      await seen(/工号N901.*这次要提交的是：.*工号N902/s);
      await press('不用了');
      await seen(/之前的提交已经成功/);
    }
    expect(backend.db.world.guides.filter(({ name }) => name === '余晓月')).toHaveLength(1);
  },
);

test('without a shop there is nothing to add a guide to', async () => {
  playHost({
    answers: { 'GET /super_data/shops/accessibles.json': () => refuse(403, '没有权限') },
  });
  await openMiniApp('GuideManageApp');
  await seen(/没有权限/);
  await expect.element(page.getByRole('button', { name: '新增导购' })).not.toBeInTheDocument();
});
