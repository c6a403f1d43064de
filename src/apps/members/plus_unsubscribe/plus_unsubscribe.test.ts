import AsyncStorage from '@react-native-async-storage/async-storage';
import dayjs from 'dayjs';
import { afterEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import type { Area, Call } from '#host/backend/area.ts';
import { Refusal, refuse } from '#host/backend/area.ts';
import { plusUnsubscribe } from '#host/backend/areas/plus_unsubscribe.ts';
import { memberNo } from '#host/backend/members.ts';
import {
  openPlus,
  type PlusCard,
  plusCards,
  plusPackages,
  recedePlus,
  unsubscriptions,
} from '#host/backend/plus.ts';
import { closeMiniApp } from '#host/browser/play_host.ts';
import { pressBackKey } from '#host/browser/react_native.ts';
import {
  answerWith,
  glance,
  loseContact,
  offline,
  openMiniApp,
  playHost,
  press,
  seen,
} from '#host/testing.tsx';

const READ = 'GET /plus_member/member_info/:id.json';
const RECEDE = 'PUT /plus_member/member_info/:id/recede_member.json';

afterEach(() => {
  vi.useRealTimers();
});

/** The longest that a back-end works on a request. */
function passTime() {
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 3 * 60 * 1000 });
}

async function open(answers?: Area, user?: string, platform?: 'android' | 'ios') {
  const host = playHost({
    answers,
    user,
    platform,
    screen: { takePicture: async () => 'cGljdHVyZQ==' },
  });
  await openMiniApp('PlusMemberApp');
  const { db } = host.backend;
  const sent = (method: string, part: string) =>
    host.requests.filter((one) => one.method === method && one.path.includes(part));
  return { ...host, db, cards: plusCards(db), sent };
}

const search = async (keywords: string) => {
  await page.getByRole('textbox', { name: '请输入会员号或手机号搜索' }).fill(keywords);
  await press('搜索');
};

/** Opens the refund form of a member, filled in. */
async function fillForm({ member }: PlusCard) {
  await search(member.phone);
  await press('退订会员权益');
  await seen('开通金额：');
  await press('退订会员权益');
  await page.getByLabelText('退款金额').fill('99.50');
}

async function confirm() {
  await press('确定退订');
  await seen('提交退订会员权益?');
  await page.getByRole('button', { name: '确认退订' }).dblClick();
}

const renewed = ({ terms }: PlusCard) => terms.length === 2;

test('one confirmation takes back the term bought last, and no way leads back to the form', async () => {
  const { db, cards, sent } = await open();
  const card = cards.find(renewed)!;
  const [first, last] = card.terms;
  await fillForm(card);
  const amount = page.getByLabelText('退款金额');
  for (const text of ['', '-5', '.', '1.2.3']) {
    await amount.fill(text);
    await expect.element(page.getByRole('button', { name: '确定退订' })).toBeDisabled();
  }
  await amount.fill('0.505');
  await expect.element(amount).toHaveValue('0.50');
  await press('上传小票');
  await press('拍照');
  await expect.element(page.getByRole('button', { name: '上传小票' })).not.toBeInTheDocument();
  await press('确定退订');
  const { member } = card;
  await seen(new RegExp(`^会员号：${memberNo(member)}\\(${member.name}\\)退款金额：¥0.50`));
  await press('取消');
  await confirm();
  await seen('完成退订,跳转到已退详情页面');
  await expect.element(page.getByRole('button', { name: '确定退订' })).toBeDisabled();
  await seen('已退权益订单详情');

  expect(card.terms).toEqual([first]);
  expect(unsubscriptions(db)[0]).toMatchObject({ term: last, refund: { total: '0.50' } });
  expect(sent('PUT', 'recede')).toMatchObject([
    { body: { opts: { id: card.id, end_date: last!.to, recede_image: 'upload-1' } } },
  ]);
  await seen('0.50元');
  pressBackKey();
  await expect.element(page.getByRole('heading', { name: '已退订列表' })).toBeVisible();
  await glance();
  pressBackKey();
  await seen(`${first!.from}至${first!.to}`);
});

/** The back-end does what it is asked for, and its answer is lost. */
const lost = (call: Call) => {
  plusUnsubscribe[RECEDE]!(call);
  refuse(504, '');
};

test('an unsubscription whose answer was lost is found, not sent again', async () => {
  const { cards, sent } = await open({ [RECEDE]: lost });
  const card = cards.find(renewed)!;
  await fillForm(card);
  await confirm();
  await seen('已退权益订单详情');
  await seen('99.50元');
  expect(card.terms).toHaveLength(1);
  expect(sent('PUT', 'recede')).toHaveLength(1);
});

test.each([
  ['his only term', 34900, false],
  ['a term of today', 19900, true],
])(
  'who has lost %s without an answer is looked for among the unsubscribed, and keeps the next one',
  async (_, paid, isOfToday) => {
    const { backend, cards } = await open();
    const card = cards.find(({ terms }) => terms.length === 1)!;
    const plan = plusPackages[0]!.buy_plans.find(({ open_fee }) => open_fee === paid)!;
    const buy = () =>
      openPlus(backend.db, card.member, plan, {
        package: plusPackages[0]!.name,
        paid,
        shop_id: card.member.shop_id,
        referee: '',
      });
    if (isOfToday) {
      card.terms.pop();
      buy();
    }
    await fillForm(card);
    const comeRound = loseContact(backend, /^PUT/);
    await confirm();
    await seen(/没有收到退订结果/);
    await press('确认');
    closeMiniApp();

    comeRound();
    await openMiniApp('PlusMemberApp');
    await search(card.member.phone);
    await seen(/请在“已退订列表”中查看/);

    const next = buy();
    await fillForm(next);
    await press('查询退订结果');
    await seen(/的退订已完成。该会员之后又开通了PLUS，.*还没有退订/);
    await press('确认');
    expect(next.terms).toHaveLength(1);
    await confirm();
    await seen('已退权益订单详情');
    expect(next.terms).toEqual([]);
  },
);

test.each([
  ['the clerk’s own, at the back-end’s time', '99.5', '已退权益订单详情'],
  // His own may arrive after it.
  ['a colleague’s', '30', /刚刚已由.*退订，退款30元，您填写的没有提交/, true],
])(
  'in place of a lost unsubscription there is %s',
  async (_, recede_total, told, isOpen = false) => {
    const { cards, sent } = await open({
      [RECEDE](call) {
        const opts = { ...call.body.opts, recede_total, recede_time: '2024-01-01 08:00:00' };
        return lost({ ...call, body: { opts } });
      },
    });
    const card = cards.find(renewed)!;
    await fillForm(card);
    await confirm();
    if (isOpen) {
      await seen(/没有收到退订结果/);
      await press('确认');
      passTime();
      await press('查询退订结果');
    }
    await seen(told);
    expect([card.terms.length, sent('PUT', 'recede').length]).toEqual([1, 1]);
  },
);

test('until its outcome is known, nobody on this phone can send another one', async () => {
  let isDown = false;
  const first = await open({
    [RECEDE](call) {
      isDown = true;
      lost(call);
    },
    'GET /plus_member/member_unsubscribe.json': (call) =>
      isDown ? refuse(502, '') : plusUnsubscribe['GET /plus_member/member_unsubscribe.json']!(call),
  });
  const { id } = first.cards.find(renewed)!;
  await fillForm(first.cards.find(renewed)!);
  await confirm();
  await seen(/没有收到退订结果/);
  await press('确认');
  await expect.element(page.getByRole('button', { name: '确定退订' })).not.toBeInTheDocument();
  closeMiniApp();

  // A colleague gets a store of his own, as everybody does after a restart.
  const { backend, cards } = await open({}, 'keeper');
  await backend.request(first.sent('PUT', 'recede')[0]!);
  const card = cards.find((one) => one.id === id)!;
  await fillForm(card);
  await press('查询退订结果');
  await seen('已退权益订单详情');
  await seen('99.50元');
  expect(card.terms).toHaveLength(1);
});

test('one that got no answer may still be at work: only later can it be sent again', async () => {
  let isFirst = true;
  let reads = 0;
  const { cards } = await open({
    [READ](call) {
      // The last look at the member before it is sent takes long.
      if (++reads === 2) passTime();
      return plusUnsubscribe[READ]!(call);
    },
    [RECEDE](call) {
      if (!isFirst) return plusUnsubscribe[RECEDE]!(call);
      isFirst = false;
      return refuse(504, '');
    },
  });
  const card = cards.find(renewed)!;
  await fillForm(card);
  await confirm();
  await seen(/没有收到退订结果/);
  await press('确认');
  passTime();
  await press('查询退订结果');
  await seen('该会员的PLUS没有退订，可以重新提交');
  await press('确认');
  await confirm();
  await seen('99.50元');
  expect(card.terms).toHaveLength(1);
});

test('one that got no connection can be sent again at once, also after a restart', async () => {
  const first = await open();
  const { id } = first.cards.find(renewed)!;
  await fillForm(first.cards.find(renewed)!);
  let isOffline = false;
  answerWith(first.backend, /^/, (ask, { method }) => {
    isOffline ||= method === 'PUT';
    return isOffline ? offline : ask();
  });
  await confirm();
  await seen(/没有收到退订结果/);
  await press('确认');
  closeMiniApp();

  const { cards } = await open({}, 'keeper');
  const card = cards.find((one) => one.id === id)!;
  await fillForm(card);
  await press('查询退订结果');
  await seen('该会员的PLUS没有退订，可以重新提交');
  await press('确认');
  await confirm();
  await seen('99.50元');
  expect(card.terms).toHaveLength(1);
});

test('one without an answer that the phone can’t read for a moment is still asked after, not sent again', async () => {
  const { cards, sent } = await open({ [RECEDE]: () => refuse(504, '') });
  await fillForm(cards.find(renewed)!);
  await confirm();
  await seen(/没有收到退订结果/);
  await press('确认');
  vi.spyOn(AsyncStorage, 'multiGet').mockRejectedValueOnce(new Error('locked'));
  await press('查询退订结果');
  await seen(/手机存储无法读取/);
  await press('确认');
  await press('查询退订结果');
  await seen(/没有收到退订结果/);
  expect(sent('PUT', 'recede')).toHaveLength(1);
});

/** As many back-ends refuse, with nothing but a message. */
const lock = () => {
  throw new Refusal(422, { message: '财务已锁定' });
};

test.each([
  ['android', lock],
  ['ios', lock],
  ['android', () => ({ success: false, message: '财务已锁定' })],
] as const)(
  'one that was refused can be sent again as it was typed (%s)',
  async (platform, answer) => {
    let isFirst = true;
    const answers: Area = {
      [RECEDE](call) {
        if (!isFirst) return plusUnsubscribe[RECEDE]!(call);
        isFirst = false;
        return answer();
      },
    };
    const { cards } = await open(answers, undefined, platform);
    const card = cards.find(renewed)!;
    await fillForm(card);
    await confirm();
    await seen(/^财务已锁定$/);
    expect(card.terms).toHaveLength(2);
    await press('确认');
    await confirm();
    await seen('99.50元');
    expect(card.terms).toHaveLength(1);
  },
);

test('one that never left, for the member couldn’t be read, can be sent again at once', async () => {
  let reads = 0;
  const { cards, sent } = await open({
    [READ]: (call) => (++reads === 2 ? refuse(504, '') : plusUnsubscribe[READ]!(call)),
  });
  const card = cards.find(renewed)!;
  await fillForm(card);
  await confirm();
  await seen('退订失败');
  expect(sent('PUT', 'recede')).toHaveLength(0);
  await press('确认');
  await confirm();
  await seen('99.50元');
  expect(card.terms).toHaveLength(1);
});

test('a term that a colleague has taken back costs the member the next one only where the clerk agrees, and nothing typed', async () => {
  const { cards, sent } = await open();
  const card = cards.find(renewed)!;
  const [first, last] = card.terms;
  await fillForm(card);
  const note = page.getByLabelText('请输入退款说明');
  await note.fill('顾客搬家，不再到店');
  await press('上传小票');
  await press('拍照');
  await expect.element(page.getByRole('button', { name: '上传小票' })).not.toBeInTheDocument();
  card.terms.pop();
  await confirm();
  await seen('该会员的PLUS权益已有变动，请核对后再退订');
  await press('确认');
  await seen(new RegExp(`到期日刚刚由${last!.to}变为${first!.to}`));
  await expect.element(note).toHaveValue('顾客搬家，不再到店');
  await expect.element(page.getByRole('button', { name: '确定退订' })).not.toBeInTheDocument();
  expect(sent('PUT', 'recede')).toHaveLength(0);
  await press('已核对，退订现在的有效期');
  await confirm();
  await seen('已退权益订单详情');
  const typed = {
    recede_total: '99.50',
    recede_desc: '顾客搬家，不再到店',
    recede_image: 'upload-1',
  };
  expect(sent('PUT', 'recede')).toMatchObject([
    { body: { opts: { ...typed, end_date: first!.to } } },
  ]);
});

test('a year that a colleague has taken back just now costs the member no other one unasked', async () => {
  const { db, cards, sent } = await open();
  const card = cards.find(renewed)!;
  const [first, last] = card.terms;
  const time = dayjs().format('YYYY-MM-DD HH:mm:ss');
  recedePlus(db, card, '何佳敏', { total: '179', type: 'useless', time });
  await fillForm(card);
  await confirm();
  await seen(
    new RegExp(`何佳敏在.*已为该会员退订到${last!.to}为止.*还要退订到${first!.to}为止`, 's'),
  );
  await press('不用了');
  await seen('没有再次退订');
  await press('确认');
  expect(sent('PUT', 'recede')).toHaveLength(0);
  await confirm();
  await press('再次退订');
  await seen('已退权益订单详情');
  expect(sent('PUT', 'recede')).toHaveLength(1);
});

/** The member's record shows for a while what stood there before. */
function lagging(): Area {
  let first: unknown;
  return {
    [READ]: async (call) => {
      first ??= await plusUnsubscribe[READ]!(call);
      return first as object;
    },
  };
}

test('a record that still shows the term that was taken back doesn’t cost the member the next one', async () => {
  const answers = lagging();
  const first = await open(answers);
  const { id } = first.cards.find(renewed)!;
  await fillForm(first.cards.find(renewed)!);
  await confirm();
  await seen('99.50元');
  closeMiniApp();

  const { cards, sent } = await open(answers, 'keeper');
  await fillForm(cards.find((one) => one.id === id)!);
  await confirm();
  await seen(/这一年PLUS刚刚已退订/);
  expect(sent('PUT', 'recede')).toHaveLength(0);
});

test('a term that was taken back and bought again on the same day can be taken back again', async () => {
  const { cards, sent, db } = await open();
  const card = cards.find(renewed)!;
  const bought = card.terms[1]!;
  await fillForm(card);
  await confirm();
  await seen('99.50元');
  closeMiniApp();
  card.terms.push(bought);

  await openMiniApp('PlusMemberApp');
  await fillForm(card);
  await confirm();
  await seen('99.50元');
  expect(sent('PUT', 'recede')).toHaveLength(2);
  expect(
    unsubscriptions(db)
      .slice(0, 2)
      .map(({ term }) => term),
  ).toEqual([bought, bought]);
});

test('one whose answer was lost is found while the record still shows its term', async () => {
  const { cards, sent } = await open({
    ...lagging(),
    [RECEDE](call) {
      const recede_time = dayjs().subtract(5, 'second').format('YYYY-MM-DD HH:mm:ss');
      return lost({ ...call, body: { opts: { ...call.body.opts, recede_time } } });
    },
  });
  const card = cards.find(renewed)!;
  await fillForm(card);
  await confirm();
  await seen('已退权益订单详情');
  expect([card.terms.length, sent('PUT', 'recede').length]).toEqual([1, 1]);
});

test('nobody loses rewards that the clerk was not told of', async () => {
  let reward = 12.5;
  const { cards, sent } = await open({
    [READ]: async (call) => ({
      ...((await plusUnsubscribe[READ]!(call)) as object),
      plus_group_unused_sum: reward,
    }),
  });
  await fillForm(cards[0]!);
  reward = 88;
  await confirm();
  await seen(/将被收回的权益刚刚有变动/);
  expect(sent('PUT', 'recede')).toHaveLength(0);
  await press('确认');
  await seen(/收回88元没有提现/);
  await expect.element(page.getByLabelText('退款金额')).toHaveValue('99.50');
  await confirm();
  await seen('退订成功');
  expect(sent('PUT', 'recede')).toHaveLength(1);
});

test('rewards of which no sum was told are not named as 0', async () => {
  const { cards } = await open({
    [READ]: async (call) => ({
      ...((await plusUnsubscribe[READ]!(call)) as object),
      ...{ plus_group_unused_sum: null, plus_coupon_unused_count: null },
    }),
  });
  await fillForm(cards[0]!);
  await seen(/并收回没有提现的分销奖励/);
  await seen(/收回没有使用的优惠券和兑换券/);
});

test('what PLUS has saved a member is no 0 where none of its sums was told', async () => {
  const untold = ['plus_bean_sum', 'plus_coupon_sum', 'referee_sum', 'group_sum'];
  const { cards } = await open({
    [READ]: async (call) => ({
      ...((await plusUnsubscribe[READ]!(call)) as object),
      ...Object.fromEntries(untold.map((name) => [name, null])),
    }),
  });
  await search(cards[0]!.member.phone);
  await press('退订会员权益');
  await seen(/^已经累计为该会员节省: ?-/);
});

test('a member in the wrong state leads back to the summary, with the record anew', async () => {
  const { cards, requests } = await open({
    [RECEDE]: () => refuse(422, '该会员正在退订中', 'wrong_state'),
  });
  const card = cards[0]!;
  await fillForm(card);
  await confirm();
  await seen('该会员正在退订中');
  await press('确认');
  await seen('开通金额：');
  expect(requests.at(-1)!.path).toBe(`/plus_member/member_info/${card.id}.json`);
});

test('a member whose only term a colleague has taken back leads back from the form', async () => {
  const { db, cards, sent } = await open();
  const card = cards.find(({ terms }) => terms.length === 1)!;
  await fillForm(card);
  recedePlus(db, card, '同事', { total: '50', type: 'useless', time: dayjs().format() });
  await confirm();
  await seen(/PLUS刚刚已被他人退订，您填写的没有提交/);
  await press('确认');
  await expect.element(page.getByLabelText('退款金额')).not.toBeInTheDocument();
  expect(sent('PUT', 'recede')).toHaveLength(0);
});

test('a member in the wrong state costs nobody a long explanation unasked', async () => {
  const { cards } = await open({ [RECEDE]: () => refuse(422, '该会员正在退订中', 'wrong_state') });
  await fillForm(cards[0]!);
  const note = page.getByLabelText('请输入退款说明');
  const text = '顾客搬到外地，不再到店，已和店长商量，按剩余的月份退款';
  await note.fill(text);
  await confirm();
  await seen('该会员正在退订中');
  await press('确认');
  await press('继续填写');
  await expect.element(note).toHaveValue(text);
});

test('a new receipt shows once it is recorded', async () => {
  const { db, requests } = await open();
  await press('已退订列表');
  await page.getByRole('button', { name: '查看退订详情' }).first().click();
  await seen('退订金额：');
  await press('更新小票');
  await press('从手机相册选择');
  await seen('上传成功');
  await expect
    .poll(() => requests.slice(-2).map(({ method, path }) => `${method} ${path}`))
    .toEqual([
      `POST /plus_member/member_unsubscribe/upload_img/${unsubscriptions(db)[0]!.id}.json`,
      `GET /plus_member/member_unsubscribe/${unsubscriptions(db)[0]!.id}.json`,
    ]);
  expect(unsubscriptions(db)[0]!.refund.image).toBe('upload-1');
});

test('a receipt that a colleague has uploaded meanwhile is replaced only after a question', async () => {
  const { db, sent } = await open();
  const { refund } = unsubscriptions(db)[0]!;
  await press('已退订列表');
  await page.getByRole('button', { name: '查看退订详情' }).first().click();
  await seen('退订金额：');
  refund.image = 'his';
  const choose = async () => {
    await press('更新小票');
    await press('从手机相册选择');
  };
  await choose();
  await seen('该退订的小票刚刚有更新，要用这张替换吗？');
  await page.getByRole('alertdialog').getByRole('button', { name: '取消' }).click();
  // The record is read anew, and shows his.
  await expect.poll(() => sent('GET', `unsubscribe/${unsubscriptions(db)[0]!.id}`).length).toBe(3);
  await glance();
  expect([refund.image, sent('POST', 'upload_img')]).toEqual(['his', []]);
  await choose();
  await seen('上传成功');
  expect(refund.image).toBe('upload-2');
});

test('the next page belongs to the search, and a new search starts at the first', async () => {
  const { sent } = await open();
  const asked = () =>
    sent('GET', 'member_unsubscribe.json').map(({ path }) => {
      const query = new URLSearchParams(path.split('?')[1]);
      return `${query.get('keywords')} ${query.get('page[index]')}`;
    });
  const scrollTo = (pages: string[]) =>
    expect
      .poll(() => {
        // Once it was asked for, scrolling on would ask for the page after it.
        const isAsked = asked().length >= pages.length;
        if (!isAsked) page.getByText('查看退订详情').elements().at(-1)?.scrollIntoView();
        return asked();
      })
      .toEqual(pages);
  await press('已退订列表');
  await scrollTo([' 1', ' 2']);
  await search('139');
  await scrollTo([' 1', ' 2', '139 1', '139 2']);
});

test('pulling the list of unsubscribed members down shows all of them', async () => {
  const { sent } = await open();
  const asked = () =>
    sent('GET', 'member_unsubscribe.json').map(({ path }) =>
      new URLSearchParams(path.split('?')[1]).get('keywords'),
    );
  await press('已退订列表');
  await search('139');
  await expect.poll(asked).toEqual(['', '139']);
  const pull = new WheelEvent('wheel', { deltaY: -300, bubbles: true });
  const row = page.getByText('查看退订详情').first();
  await expect.element(row).toBeVisible();
  row.element().dispatchEvent(pull);
  await expect.poll(asked).toEqual(['', '139', '']);
  await expect.element(page.getByRole('textbox')).toHaveValue('');
});
