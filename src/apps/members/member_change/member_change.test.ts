import dayjs from 'dayjs';
import { afterEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import type { Area } from '#host/backend/area.ts';
import type { Backend } from '#host/backend/index.ts';
import { purchasesOf } from '#host/backend/members.ts';
import type { Member } from '#host/backend/world.ts';
import { closeMiniApp } from '#host/browser/play_host.ts';
import {
  answerWith,
  glance,
  loseContact,
  lost,
  offline,
  openMiniApp,
  playHost,
  press,
  seen,
} from '#host/testing.tsx';
import { LONGEST_WORK } from '#store/old_once.ts';

afterEach(() => void vi.useRealTimers());

async function open(answers?: Area, platform?: 'android' | 'ios') {
  const host = playHost({ answers, platform });
  const { world } = host.backend.db;
  await openMiniApp('MemberChangeApp');
  await expect.element(page.getByRole('button', { name: '更换手机号' })).toBeVisible();
  return {
    ...host,
    members: world.members,
    sent: () => host.requests.filter(({ method }) => method === 'POST').map(({ body }) => body),
  };
}

const fill = (label: string, text: string) => page.getByPlaceholder(label).fill(text);

async function findCard(phone: string) {
  await fill('请输入会员的手机号', phone);
  await press('查询');
}

async function confirm() {
  await page.getByRole('button', { name: '执行' }).dblClick();
  await press('确定');
}

/** Confirms what isn't made, or not for certain, and reads why. */
async function confirmInVain(told: string | RegExp) {
  await confirm();
  await press('确认');
  await seen(told);
}

async function giveUp() {
  await press('取消');
  await press('执意取消');
}

test('two cards become one, which has what both had', async () => {
  const { backend, members, sent } = await open();
  const [kept, gone] = [members[1]!, members[2]!];
  const { name, phone, points } = { ...gone };
  const bought = [kept, gone].flatMap((member) => purchasesOf(backend.db, member)).length;

  await press('多卡合一');
  await findCard(kept.phone);
  await seen(`会员名: ${kept.name}`);
  await findCard(kept.phone);
  await seen(`已添加过手机号为${kept.phone}的会员卡`);
  await press('知道了');
  await expect.element(page.getByRole('button', { name: '下一步' })).toBeDisabled();
  await findCard(phone);
  await seen(`会员名: ${name}`);
  await press('下一步');
  await page.getByRole('radio', { name: phone }).click();
  await press('下一步');
  await seen('不再保留');
  await press('我已完成POS操作, 下一步');

  const sum = kept.points + points;
  await page.getByRole('button', { name: '执行' }).dblClick();
  await seen(`合并为会员号${kept.card_no}，手机号${phone}`);
  await press('确定');
  await seen('正在等待执行修改...');
  expect(sent()).toMatchObject([
    {
      detail: {
        type: 'combine',
        params: {
          members: [{ member_no: String(kept.id) }, { member_no: String(gone.id) }],
          retain: { phone, member_no: kept.card_no },
        },
      },
    },
  ]);
  expect(members).not.toContain(gone);
  expect(kept).toMatchObject({ phone, points: sum });
  expect(purchasesOf(backend.db, kept)).toHaveLength(bought);
});

test('who changes the phone of a member with several cards reads which of them stay behind', async () => {
  const { backend, members } = await open();
  // Not every record tells all numbers of a card.
  answerWith(backend, /cards_by_phone/, async (ask) => {
    const { status, body } = await ask();
    return { status, body: (body as object[]).map((card) => ({ ...card, member_no: undefined })) };
  });
  await press('更换手机号');
  const find = async (phone: string) => {
    await fill('请输入会员现在的手机号', phone);
    await press('查询原手机号');
  };
  await find(members[3]!.phone);
  await seen(/其他会员卡（VIP29004）不会一起更换，仍留在原手机号/);
  await find(members[1]!.phone);
  await seen(`会员名: ${members[1]!.name}`);
  await expect.element(page.getByText(/仍留在原手机号/)).not.toBeInTheDocument();
});

test('who merges one of several cards of a phone reads of the others until they are added', async () => {
  const { members } = await open();
  await press('多卡合一');
  await findCard(members[3]!.phone);
  const others = page.getByText(/其他会员卡（VIP29004）没有添加，不会一起合并/);
  await expect.element(others).toBeVisible();
  await page.getByRole('radio', { name: '按会员号' }).click();
  await fill('请输入会员号', 'VIP29004');
  await press('查询');
  await seen('会员号: VIP29004');
  await expect.element(others).not.toBeInTheDocument();
});

test('a phone that somebody has is changed by a merge, which is followed to its end', async () => {
  let status = 'executing';
  const { members, requests, sent } = await open({
    'GET /user_changes/4028.json': () => ({ status }),
  });
  const [own, other] = [members[1]!, { ...members[2]! }];
  await press('更换手机号');
  await fill('请输入会员现在的手机号', own.phone);
  await press('查询原手机号');
  await fill('请输入要更换的手机号', other.phone);
  await press('查询新手机号');
  await seen('新手机号已有的会员卡');
  await press('下一步');
  await press('下一步');
  await press('我已完成POS操作, 下一步');
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] });
  await confirm();
  await seen('正在等待执行修改...');
  const retain = { phone: other.phone, member_no: own.card_no };
  expect(sent()).toMatchObject([{ detail: { type: 'combine', params: { retain } } }]);

  vi.advanceTimersByTime(3000);
  await seen('正在执行修改...');
  status = 'finished';
  vi.advanceTimersByTime(3000);
  await seen(/^已完成$/);
  vi.advanceTimersByTime(9000);
  expect(requests.filter((one) => one.path.endsWith('/4028.json'))).toHaveLength(2);
  await page.getByRole('button', { name: '关闭' }).last().click();
  await seen(`${own.card_no}, ${other.card_no}`);
});

test('cards that a closed wizard looked for don’t come into the next one', async () => {
  const card = { name: '陈静', phone: '13900000001', member_no: '1', display_no: 'VIP1' };
  let answer = () => {};
  await open({
    'GET /user_changes/query_cards_by_phone.json': () =>
      new Promise((done) => {
        answer = () => done([card, { ...card, member_no: '2', display_no: 'VIP2' }]);
      }),
    'GET /user_changes/search_user_info.json': () => new Promise(() => {}),
  });
  await press('会员卡升级');
  await findCard(card.phone);
  await giveUp();
  await press('多卡合一');
  await findCard('13900000007');
  answer();
  await new Promise((done) => setTimeout(done, 100));
  expect(page.getByText('会员名: 陈静').query()).toBeNull();
});

test('an upgrade shows each of its steps, however often a button is pressed', async () => {
  const { backend, sent } = await open();
  const { phone } = backend.db.world.members.find(({ id }) => id % 24 === 4)!;
  await press('会员卡升级');
  await findCard(phone);
  await page.getByRole('button', { name: '下一步' }).dblClick();
  await seen('修改POS中的会员卡信息(2/3)');
  await press('我已完成POS操作, 下一步');
  await confirm();
  await seen('正在等待执行修改...');
  expect(sent()).toMatchObject([{ detail: { type: 'change_member_no' } }]);
});

/** Fills in a change of phone up to its last step. */
async function prepare(from: string, to: string) {
  await press('更换手机号');
  await fill('请输入会员现在的手机号', from);
  await press('查询原手机号');
  await fill('请输入要更换的手机号', to);
  await press('查询新手机号');
  await seen('新手机号还没有会员卡，可以直接更换。');
  await press('下一步');
  await press('我已完成POS操作, 下一步');
}

async function change(from: string, to: string) {
  await prepare(from, to);
  await confirm();
  await seen('正在等待执行修改...');
  await page.getByRole('button', { name: '关闭' }).last().click();
  await expect.element(page.getByText('正在等待执行修改...')).not.toBeInTheDocument();
}

test.each([
  ['arrived all the same', true, 0],
  ['was carried out by the next try', true, 20],
  ['got lost', false, 0],
])('a submission without an answer that %s is made once', async (_, arrives, minutes) => {
  const host = await open();
  const { backend, members, sent } = host;
  await prepare(members[1]!.phone, '13612345678');
  const reconnect = arrives
    ? loseContact(backend, /^POST/)
    : answerWith(backend, /^POST/, () => lost);
  await confirmInVain(/没有收到结果/);
  if (minutes) {
    const [change] = backend.db.table('member_changes', () => [{ created_at: '' }]);
    change!.created_at = dayjs().subtract(minutes, 'minute').format('YYYY-MM-DD HH:mm:ss');
  }
  reconnect();
  if (!arrives) {
    await confirm();
    await press('确认');
    expect(sent()).toHaveLength(0);
    vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + LONGEST_WORK });
  }
  await confirm();
  await seen('正在等待执行修改...');
  expect(sent()).toHaveLength(1);
  expect(members[1]!.phone).toBe('13612345678');
});

test.each([
  ['may be under way', lost, 0],
  ['got no connection', offline, 1],
])(
  'another merge of the same cards waits only while the first may arrive: it %s',
  async (_, answer, count) => {
    const host = await open();
    const [kept, gone] = [host.members[1]!, host.members[2]!];
    await press('多卡合一');
    for (const { phone, name } of [kept, gone]) {
      await findCard(phone);
      await seen(`会员名: ${name}`);
    }
    await press('下一步');
    await press('下一步');
    await press('我已完成POS操作, 下一步');
    const reconnect = answerWith(host.backend, /^POST/, () => answer);
    await confirmInVain(/没有收到结果/);
    reconnect();
    await press('上一步');
    await press('上一步');
    await page.getByRole('radio', { name: gone.card_no }).click();
    await press('下一步');
    await press('我已完成POS操作, 下一步');
    await confirm();
    if (!count) await press('确认');
    await seen(count ? '正在等待执行修改...' : /刚才的修改还没有结果/);
    expect(host.sent()).toHaveLength(count);
  },
);

test('a phone that one member may be getting goes to no other, whose number was corrected', async () => {
  const host = await open();
  const { backend, members, sent } = host;
  const other = '13612345678';
  await prepare(members[1]!.phone, other);
  const reconnect = answerWith(backend, /^POST/, () => lost);
  await confirmInVain(/没有收到结果/);
  reconnect();
  await giveUp();
  await prepare(members[2]!.phone, other);
  await confirmInVain(/手机号刚才的修改还没有结果/);
  expect(sent()).toHaveLength(0);

  // It arrives late, and is still to be carried out.
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + LONGEST_WORK });
  const { name, phone, id, card_no } = members[1]!;
  const member = { name, phone, member_no: String(id), display_no: card_no };
  const detail = { type: 'change_phone', params: { member, old: phone, new: other } };
  const created_at = dayjs().format('YYYY-MM-DD HH:mm:ss');
  const changes = backend.db.table('member_changes', (): object[] => []);
  changes.unshift({ id: 9001, change_type: 'change_phone', detail, created_at, status: 'init' });
  await confirmInVain(/手机号刚才的修改已经提交/);
  await confirmInVain(/这个新手机号的另一项修改还在处理中/);
  expect(sent()).toHaveLength(0);
});

test('cards that a colleague’s merge is still to join aren’t merged the other way round', async () => {
  const host = await open();
  const cards = [host.members[1]!, host.members[2]!];
  await press('多卡合一');
  for (const { phone, name } of cards) {
    await findCard(phone);
    await seen(`会员名: ${name}`);
  }
  await press('下一步');
  await press('下一步');
  await press('我已完成POS操作, 下一步');
  // Found by their numbers, before a name was corrected.
  const members = cards.map(({ id, card_no }) => ({ member_no: String(id), display_no: card_no }));
  const retain = { phone: cards[1]!.phone, member_no: cards[1]!.card_no };
  const detail = { type: 'combine', params: { members, retain } };
  const created_at = dayjs().format('YYYY-MM-DD HH:mm:ss');
  const changes = host.backend.db.table('member_changes', (): object[] => []);
  changes.unshift({ id: 9000, change_type: 'combine', detail, created_at, created_by: '王海燕' });
  await confirmInVain(/另一项修改还在处理中（.*王海燕）/);
  expect(host.sent()).toHaveLength(0);
});

test('cards that were merged without an answer are recommended for merging no longer', async () => {
  const host = await open();
  await page.getByRole('tab', { name: '推荐合并列表' }).click();
  const merge = page.getByRole('button', { name: '合并会员卡' });
  await expect.element(merge.first()).toBeVisible();
  const numbers = page.getByText(/^会员号: /);
  const first = numbers.first().element().textContent!;
  await merge.first().click();
  await press('下一步');
  await press('下一步');
  await press('我已完成POS操作, 下一步');
  const reconnect = loseContact(host.backend, /^POST/);
  await confirmInVain(/没有收到结果/);
  reconnect();
  await giveUp();
  await expect.element(page.getByText(first)).not.toBeInTheDocument();
  expect(host.sent()).toHaveLength(1);
});

/** The other shops of a chain change more meanwhile than a page shows. */
function changeOthers({ db }: Backend) {
  const changes = db.table('member_changes', (): { id: number }[] => []);
  const ofOthers = { ...changes.at(-1)!, created_at: dayjs().format('YYYY-MM-DD HH:mm:ss') };
  changes.unshift(...Array.from({ length: 25 }, (_, index) => ({ ...ofOthers, id: 9000 + index })));
}

test('a change that the phone has interrupted after the till is told until it is submitted, by whomever', async () => {
  const { backend, members, sent } = await open();
  const { name, phone } = { ...members[1]! };
  const other = '13612345678';
  const question = page.getByText(`${name}的手机号：${phone}改为${other}`);
  const restart = async () => {
    closeMiniApp();
    await openMiniApp('MemberChangeApp');
    await expect.element(page.getByText('修改时间:').first()).toBeVisible();
    await glance();
  };
  await prepare(phone, other);
  // Whoever goes back to correct it, or to cancel it, hasn't made it.
  await press('上一步');
  await press('上一步');
  await restart();
  await expect.element(question).not.toBeInTheDocument();

  await prepare(phone, other);
  await restart();
  await expect.element(question).toBeVisible();
  await press('稍后再说');
  await restart();
  await press('继续');
  await press('我已完成POS操作, 下一步');
  answerWith(backend, /^POST/, () => ({ status: 422, body: { message: '该会员正在盘点' } }), 1);
  await confirm();
  await press('确认');
  await giveUp();
  await restart();
  await press('继续');
  await press('我已完成POS操作, 下一步');
  await confirm();
  await seen('正在等待执行修改...');
  expect(members[1]!.phone).toBe(other);
  const [body] = sent();
  await restart();
  await expect.element(question).not.toBeInTheDocument();

  // A colleague submits the same from another phone.
  members[1]!.phone = phone;
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 20 * 60_000 });
  await prepare(phone, other);
  await backend.request({ method: 'POST', path: '/user_changes.json', body });
  changeOthers(backend);
  await restart();
  await expect.element(question).not.toBeInTheDocument();
});

test('a change that was made without an answer, seen in the history and undone can be made again', async () => {
  const host = await open();
  const { members, sent } = host;
  const { phone } = members[1]!;
  const other = '13612345678';
  await prepare(phone, other);
  const reconnect = loseContact(host.backend, /^POST/);
  await confirmInVain(/没有收到结果/);
  reconnect();
  await giveUp();
  await change(other, phone);
  await change(phone, other);
  expect(sent()).toHaveLength(3);
  expect(members[1]!.phone).toBe(other);
});

test('a change that was made without an answer and undone by a colleague is told before it is made again', async () => {
  const host = await open();
  const { backend, members, sent } = host;
  const { phone } = members[1]!;
  const other = '13612345678';
  await prepare(phone, other);
  const reconnect = loseContact(host.backend, /^POST/);
  await confirmInVain(/没有收到结果/);
  reconnect();
  const [made]: any[] = sent();
  const { member } = made.detail.params;
  const params = { member: { ...member, phone: other }, old: other, new: phone };
  const body = { detail: { type: 'change_phone', params } };
  await backend.request({ method: 'POST', path: '/user_changes.json', body });
  expect(members[1]!.phone).toBe(phone);
  changeOthers(backend);

  await confirmInVain(/已经成功，但这些会员卡后来又被修改/);
  expect(members[1]!.phone).toBe(phone);
  await confirm();
  await seen('正在等待执行修改...');
  expect(members[1]!.phone).toBe(other);
});

test.each(['android', 'ios'] as const)(
  'on %s a change that was made, undone and refused the next time isn’t told as done',
  async (platform) => {
    const { backend, members, sent } = await open(undefined, platform);
    const { phone } = members[1]!;
    const other = '13612345678';
    await change(phone, other);
    await change(other, phone);
    await prepare(phone, other);
    answerWith(backend, /^POST/, () => ({ status: 422, body: { message: '该会员正在盘点' } }));
    await confirmInVain('该会员正在盘点');
    await expect.element(page.getByRole('button', { name: '执行' })).toBeVisible();

    // Nor is one that never arrived.
    answerWith(backend, /^POST/, () => lost);
    await confirmInVain(/没有收到结果/);
    expect(sent()).toHaveLength(2);
    expect(members[1]!.phone).toBe(phone);
  },
);

test.each<[string, (card: Member, others: Member[]) => void, RegExp]>([
  ['has another phone', (card) => (card.phone = '13612345670'), /的会员卡与查询时不同/],
  ['was merged away', (card, all) => all.splice(all.indexOf(card), 1), /的会员卡与查询时不同/],
  ['isn’t alone with the new phone', (_, all) => (all[5]!.phone = '13612345678'), /已有会员卡/],
])('a card that %s since it was looked up isn’t changed', async (_, interfere, told) => {
  const { members, sent } = await open();
  const { phone } = members[1]!;
  await prepare(phone, '13612345678');
  interfere(members[1]!, members);
  await confirmInVain(told);
  expect(sent()).toHaveLength(0);
});

test('cards that a colleague has changed since they were recommended aren’t merged', async () => {
  const { backend, members, sent } = await open();
  await page.getByRole('tab', { name: '推荐合并列表' }).click();
  await page.getByRole('button', { name: '合并会员卡' }).first().click();
  await press('下一步');
  await press('下一步');
  await press('我已完成POS操作, 下一步');
  const { phone } = members.find(({ id }) => id % 12 === 4)!;
  const card = members.find((one) => one.phone === phone)!;
  card.phone = '13612345670';
  await confirmInVain(/的会员卡与查询时不同/);
  expect(sent()).toHaveLength(0);
  expect(backend.db.world.members).toContain(card);
});

test('the history tells what each change was, as far as it is known', async () => {
  const cards = ['VIP1', 'VIP2', 'VIP3'].map((display_no) => ({ name: '陈静', display_no }));
  const ofGuide = {
    members: [null, { name: '何嘉怡', member_no: '506', display_no: 'VIPN506' }],
    retain: { member_no: '506' },
  };
  const items = [
    {
      id: 4,
      change_type: 'combine',
      detail: { type: 'combine', params: ofGuide },
      created_by: '李晓彤',
    },
    { id: 3, change_type: 'combine', detail: { type: 'combine', params: { members: cards } } },
    { id: 2, change_type: 'change_phone', status: 'paused', created_by: '王海燕' },
  ];
  await open({ 'GET /user_changes.json': () => ({ items, total: 3 }) });
  await seen('VIP1, VIP2, VIP3');
  await seen('何嘉怡');
  await expect.element(page.getByText('VIPN506', { exact: true })).toHaveLength(2);
  await expect.element(page.getByText('-', { exact: true })).toHaveLength(5);
  await seen('修改人: 无');
  await seen('修改人: 王海燕');
  await expect.element(page.getByText('状态: 进行中')).toHaveLength(3);
  await seen('没有更多了');
});
