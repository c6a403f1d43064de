import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { type Area, refuse } from '#host/backend/area.ts';
import { closeMiniApp } from '#host/browser/play_host.ts';
import {
  answerWith,
  loseAnswers,
  loseContact,
  lost,
  openMiniApp,
  playHost,
  press,
  putAway,
  seen,
} from '#host/testing.tsx';
import { journal } from '#store/journal.ts';

const MEMO = '明早八点把花篮搬进来';
const LONG = `${MEMO}，再把门口的地垫换成防滑的，旧的送回仓库`;
const text = page.getByPlaceholder('请输入备忘项内容, 最多100个字...');
const remark = page.getByPlaceholder('请输入备注内容, 最多100个字...');
const memos = page.getByRole('button', { name: '添加备注' });
const form = page.getByText('新建备忘项', { exact: true });

async function open(answers?: Area, params = {}) {
  const host = playHost({ answers, screen: { takePicture: async () => 'abc' } });
  await openMiniApp('ShopMemorandumApp', params);
  await expect.element(memos.first()).toBeVisible();
  const sent = (method: string) => host.requests.filter((one) => one.method === method);
  return { ...host, sent };
}

async function confirm(question: string | RegExp) {
  const alert = page.getByRole('alertdialog', { name: '提示' });
  await expect.element(alert.getByText(question)).toBeVisible();
  await alert.getByRole('button', { name: '确定' }).click();
}

test('a new memo comes with its pictures', async () => {
  const { sent } = await open();
  await press('新建备忘项');
  await text.fill(MEMO);
  await press('添加图片');
  await expect.element(page.getByRole('button', { name: '查看第1张图片' })).toBeVisible();
  await press('提交');
  await confirm('确定要创建备忘项吗?');
  await expect.element(form).not.toBeInTheDocument();
  await seen(MEMO);
  expect(sent('POST').at(-1)).toMatchObject({
    body: { record: { shop_id: 101, text: MEMO, images: ['upload-1'] } },
  });
});

test('a memo that was being written when the phone ended the program stands there again, until it is left', async () => {
  await open();
  await press('新建备忘项');
  await text.fill(LONG);
  await press('添加图片');
  const picture = page.getByRole('button', { name: '查看第1张图片' });
  await expect.element(picture).toBeVisible();
  closeMiniApp();
  await openMiniApp('ShopMemorandumApp');
  await memos.first().click();
  await expect.element(remark).toHaveValue('');
  await press('关闭');
  await press('新建备忘项');
  await expect.element(text).toHaveValue(LONG);
  await expect.element(picture).toBeVisible();
  await press('关闭');
  await press('离开');
  await press('新建备忘项');
  await expect.element(text).toHaveValue('');
});

test('a few words that stand there again aren’t dropped by a slow second press on what has opened them', async () => {
  await open();
  const typed = { text: MEMO, images: [] };
  await journal('typed_note').hold(['新建备忘项', 101], { typed, at: Date.now() });
  await press('新建备忘项');
  await expect.element(text).toHaveValue(MEMO);
  await press('关闭');
  await press('继续填写');
  await expect.element(text).toHaveValue(MEMO);
});

test('the early shift finds what the late one has written, though the memos stood open overnight', async () => {
  const { backend } = await open();
  const record = { shop_id: 101, text: MEMO, images: [] };
  const path = '/normalization/memorandum_records.json';
  await backend.request({ method: 'POST', path, body: { record } });
  putAway(12);
  await seen(MEMO);
});

test('a list that was scrolled shows the new memo', async () => {
  await open();
  const scroll = () => {
    memos.last().element().scrollIntoView();
    return memos.elements().length;
  };
  await expect.poll(scroll).toBeGreaterThan(3);
  await expect.element(memos.first()).not.toBeInViewport();
  await press('新建备忘项');
  await text.fill(MEMO);
  await press('提交');
  await confirm('确定要创建备忘项吗?');
  await expect.element(form).not.toBeInTheDocument();
  await expect.element(page.getByText(MEMO)).toBeInViewport();
});

test.each([
  ['memo', '新建备忘项', text, '提交', 0],
  ['remark', '添加备注', remark, '添加', 0],
  ['remark of the second page', '添加备注', remark, '添加', 25],
] as const)(
  'a %s whose answer was lost is not written twice',
  async (kind, opener, field, submit, place) => {
    const { backend, sent } = await open();
    const wanted = page.getByRole('button', { name: opener }).nth(place);
    const scroll = () => {
      if (place) memos.last().element().scrollIntoView();
      return wanted.elements().length;
    };
    await expect.poll(scroll).toBe(1);
    loseAnswers(backend, /^POST/, 1);
    await wanted.click();
    // Keyboards add a blank, and back-ends take it away.
    await field.fill(`${MEMO} `);
    await press(submit);
    if (kind === 'memo') await confirm('确定要创建备忘项吗?');
    await expect.element(field).not.toBeInTheDocument();
    await expect.poll(() => page.getByText(MEMO).elements()).toHaveLength(1);
    expect(sent('POST')).toHaveLength(1);
  },
);

test('a memo that arrived late and was dealt with by a colleague is not written again', async () => {
  const { backend } = await open();
  const { request } = backend;
  const posts: (() => ReturnType<typeof request>)[] = [];
  answerWith(backend, /^POST/, (ask) => {
    posts.push(() => ask());
    return lost;
  });
  await press('新建备忘项');
  await text.fill(MEMO);
  await press('提交');
  await confirm('确定要创建备忘项吗?');
  await seen(/没有收到结果/);
  await press('确认');
  const { body }: any = await posts[0]!();
  const path = `/normalization/memorandum_records/${body.id}/confirm.json`;
  await request({ method: 'PUT', path });
  await press('提交');
  await confirm('确定要创建备忘项吗?');
  await expect.element(form).not.toBeInTheDocument();
  expect(posts).toHaveLength(1);
});

test('a memo that may exist is named before it is written anew with other words', async () => {
  const { backend, sent } = await open();
  const write = async (words: string) => {
    await press('新建备忘项');
    await text.fill(words);
    await press('提交');
    await confirm('确定要创建备忘项吗?');
  };
  const comeRound = loseContact(backend, /^POST/);
  await write(MEMO);
  await seen(/没有收到结果/);
  await press('确认');
  closeMiniApp();
  comeRound();
  await openMiniApp('ShopMemorandumApp');
  await write(`${MEMO}！`);
  await seen(/现在查到：.*这次要提交的是：.*！\n还要再提交一份吗/s);
  await press('不用了');
  await seen(/之前的提交已经成功/);
  expect(sent('POST')).toHaveLength(1);
});

test('the same memo for the next shop is no second one', async () => {
  const { backend, sent } = await open();
  const write = async () => {
    await press('新建备忘项');
    await text.fill(MEMO);
    await press('提交');
    await confirm('确定要创建备忘项吗?');
  };
  const comeRound = loseContact(backend, /^POST/);
  await write();
  await seen(/没有收到结果/);
  await press('确认');
  await press('关闭');
  comeRound();
  await press('禾贝文新店');
  await page.getByText('禾贝古墩店').click();
  await write();
  await expect.element(form).not.toBeInTheDocument();
  expect(sent('POST').at(-1)).toMatchObject({ body: { record: { shop_id: 102, text: MEMO } } });
});

test('an older memo with the same text does not pass for one that never arrived', async () => {
  const { backend } = await open();
  const { request } = backend;
  const path = '/normalization/memorandum_records';
  const record = { shop_id: 101, text: MEMO, images: [] };
  const write = (text: string) =>
    request({ method: 'POST', path: `${path}.json`, body: { record: { ...record, text } } });
  await write(MEMO);
  const others = await Promise.all(Array.from({ length: 20 }, (_, index) => write(`${index}`)));
  answerWith(backend, /^POST/, async (ask) => {
    // Meanwhile a colleague deals with a memo that stands above the old one.
    const { id } = others[0]!.body as { id: number };
    await ask({ method: 'PUT', path: `${path}/${id}/confirm.json` });
    return lost;
  });
  await press('新建备忘项');
  await text.fill(MEMO);
  await press('提交');
  await confirm('确定要创建备忘项吗?');
  await seen(/没有收到结果/);
  await press('确认');
  await expect.element(text).toHaveValue(MEMO);
});

test('a remark that is refused stays written', async () => {
  await open({
    'POST /normalization/memorandum_record_remarks.json': () => refuse(422, '该备忘项已删除'),
  });
  await memos.first().click();
  await remark.fill('价签已经补好');
  await press('添加');
  await seen('该备忘项已删除');
  await press('确认');
  await expect.element(remark).toHaveValue('价签已经补好');
  await expect.element(page.getByRole('button', { name: '添加', exact: true })).toBeEnabled();
});

test('a remark shows under its memo; finished and skipped memos move to the other tab', async () => {
  await open();
  await memos.first().click();
  await remark.fill('价签已经补好');
  await press('添加');
  await seen(/陈国栋\(\d\d:\d\d\): {2}价签已经补好/);

  await page.getByRole('button', { name: '完成' }).first().click();
  await confirm('确定要完成此备忘项吗?');
  await expect.element(page.getByText('价签已经补好')).not.toBeInTheDocument();
  await page.getByRole('tab', { name: '已处理' }).click();
  await seen(/价签已经补好/);
  await expect.element(page.getByText(/^陈国栋在.*选择完成此备忘项$/)).toBeVisible();
});

test('a memo that somebody else finished is told and leaves the list', async () => {
  const { backend } = await open();
  const first = page.getByText(/ 08:59$/);
  await expect.element(first).toBeVisible();
  const path = '/normalization/memorandum_records/41001/confirm.json';
  await backend.request({ method: 'PUT', path });
  await page.getByRole('button', { name: '忽略' }).first().click();
  await confirm(/确定要忽略此备忘项吗\?\s*二楼货架/);
  await seen('该备忘项已被处理');
  await press('确认');
  await expect.element(first).not.toBeInTheDocument();
});

test('opened for a shop it stays with that shop', async () => {
  const shop = { id: 101, code: 'S001', name: '禾贝文新店', nickname: '文新店' };
  const { requests } = await open(undefined, { shop, page: 'ZidezUvaz' });
  await expect.element(page.getByRole('button', { name: '禾贝文新店' })).toBeDisabled();
  expect(requests).toHaveLength(1);
});

test('without a shop nothing is asked for', async () => {
  const { requests } = playHost({
    answers: {
      'GET /super_data/shops/accessibles.json': () => [],
    },
  });
  await openMiniApp('ShopMemorandumApp');
  await seen(/您没有可管理的门店/);
  await expect.element(page.getByRole('button', { name: '新建备忘项' })).not.toBeInTheDocument();
  expect(requests).toHaveLength(1);
});
