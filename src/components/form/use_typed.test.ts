/*
 * Drives forms of several mini apps against a simulated host and checks when typed text comes
 * back. `closeMiniApp` followed by another opening stands for a program that has ended, while the
 * back key and "离开" stand for a user who gives the text up. The host and its back-end are set up
 * once in each test, so what was stored or sent before a restart is still there after it. Other
 * tests cover late pictures, emptied fields, finished saves and saves whose answer was lost.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import type { Backend } from '#host/backend/index.ts';
import { plusCards } from '#host/backend/plus.ts';
import { closeMiniApp } from '#host/browser/play_host.ts';
import { pressBackKey } from '#host/browser/react_native.ts';
import { glance, loseAnswers, openMiniApp, playHost, press, seen } from '#host/testing.tsx';

/**
 * Finds a text box by its accessible name, which may be a label or, as for the memo, its
 * placeholder.
 */
const field = (label: string) => page.getByRole('textbox', { name: label });
/**
 * Has 25 characters, more than the 20 of `LINE_LENGTH`, so `hasTypedMuch` is true for it in an
 * empty field.
 */
const long = '顾客说上周在门店已经登记过，请同事先核对一下再处理';

interface Case {
  app: string;
  params?: object;
  user?: string;
  /** The way from the mini app's first scene to the form. */
  go: (backend: Backend) => Promise<unknown>;
  /**
   * Accessible name of the text box that is filled, and read again after the restart.
   */
  typed: string;
  /** Is typed as well, and must not be kept. */
  money?: string;
}

const cases: Record<string, Case> = {
  'a member’s correction': {
    app: 'MemberContributeApp',
    params: { memberNo: '9002' },
    user: 'guide',
    go: () => press('校正会员信息'),
    typed: '备注信息',
  },
  'a new shop': { app: 'ShopManageApp', go: () => press('新建门店'), typed: '详细地址' },
  'a new member of the staff': {
    app: 'StaffManageApp',
    go: () => press('添加员工'),
    typed: '姓名',
  },
  'a new guide': {
    app: 'GuideManageApp',
    user: 'keeper',
    go: () => press('新增导购'),
    typed: '姓名',
  },
  'the reason of a rejection': {
    app: 'ChangeShopManage',
    go: () => page.getByRole('button', { name: '驳回', exact: true }).first().click(),
    typed: '话术概览',
  },
  'the reason of another price': {
    app: 'OrderManageAdjustmentPriceApp',
    async go() {
      await field('请输入手机号进行查询').fill('13946023715');
      await press('查询');
      await press('去改价');
    },
    typed: '改价原因',
    money: '商品实付',
  },
  'a correction of a share task': {
    app: 'ShareTaskApp',
    async go() {
      await page.getByRole('button', { name: '更多' }).first().click();
      await press('编辑');
    },
    typed: '导购在velora下载',
  },
  'the explanation of a refund': {
    app: 'PlusMemberApp',
    // The phone number comes from the back-end's own data, so the search has a card to find.
    async go({ db }) {
      await field('请输入会员号或手机号搜索').fill(plusCards(db)[0]!.member.phone);
      await press('搜索');
      await press('退订会员权益');
      // The same words are pressed twice. Waiting for the amount keeps the second press from
      // hitting the first button again.
      await seen('开通金额：');
      await press('退订会员权益');
    },
    typed: '请输入退款说明',
    money: '退款金额',
  },
};

test.each(Object.entries(cases))(
  '%s outlives the program, until it is left',
  async (_, { app, params, user, go, typed, money }) => {
    const { backend } = playHost({ user });
    const open = async () => {
      await openMiniApp(app, { ...params });
      await go(backend);
      await expect.element(field(typed)).toBeVisible();
    };
    await open();
    // A form that corrects a record may open with a text in it, so leaving must bring back this
    // value, not necessarily an empty one.
    const empty = (field(typed).element() as HTMLInputElement).value;
    if (money) await field(money).fill('99.5');
    await field(typed).fill(long);
    // Nobody is asked here, unlike at the back key below, so nobody has agreed to lose the text
    // and it must be kept.
    closeMiniApp();
    await open();
    await seen('这是您上次填写的内容，请核对');
    await expect.element(field(typed)).toHaveValue(long);
    if (money) await expect.element(field(money)).toHaveValue('');
    pressBackKey();
    await press('离开');
    // `useTyped` forgets the text when the form unmounts, so the app is closed only after the
    // field has gone.
    await expect.element(field(typed)).not.toBeInTheDocument();
    closeMiniApp();
    await open();
    await glance();
    await expect.element(field(typed)).toHaveValue(empty);
  },
);

test('a picture that comes after its form was left brings nothing back', async () => {
  // Stays pending until the test resolves it, so the camera is still open while the form is left.
  const taken = Promise.withResolvers<string>();
  const { requests } = playHost({ screen: { takePicture: () => taken.promise } });
  const text = page.getByPlaceholder('请输入备忘项内容, 最多100个字...');
  await openMiniApp('ShopMemorandumApp');
  await press('新建备忘项');
  await text.fill('搬花篮');
  await press('添加图片');
  pressBackKey();
  await press('离开');
  await expect.element(text).not.toBeInTheDocument();
  const count = requests.length;
  taken.resolve('abc');
  // The picture leads to a new request. Without this wait the next form could open before the
  // picture has had any effect.
  await expect.poll(() => requests.length).toBeGreaterThan(count);
  await glance();
  await press('新建备忘项');
  await expect.element(text).toHaveValue('');
});

test.each([
  ['a memo', 'ShopMemorandumApp', '新建备忘项', '请输入备忘项内容, 最多100个字...'],
  ['a new guide', 'GuideManageApp', '新增导购', '姓名'],
])(
  '%s whose text was taken back is kept no longer: the app would open at its shop',
  async (_, app, way, label) => {
    playHost();
    const keptForms = async () =>
      (await AsyncStorage.getAllKeys()).filter((key) => key.startsWith('typed_'));
    await openMiniApp(app);
    await press(way);
    // The count goes 1, 0, 1: an emptied form equals `empty` and is forgotten, but `keep` still
    // got a value, so `isOver` stays false and the next text is kept again.
    for (const [text, count] of [
      ['花篮', 1],
      ['', 0],
      ['花篮', 1],
    ] as const) {
      await field(label).fill(text);
      await expect.poll(keptForms).toHaveLength(count);
    }
  },
);

test('what was sent doesn’t stand there again for who closes the app at the notice of it', async () => {
  playHost();
  const text = page.getByPlaceholder('请输入备忘项内容, 最多100个字...');
  await openMiniApp('ShopMemorandumApp');
  await press('新建备忘项');
  await text.fill(long);
  await press('提交');
  await press('确定');
  await seen('创建成功');
  // The notice is still open, so the save itself must have forgotten the text, not a later step of
  // the user.
  closeMiniApp();
  await openMiniApp('ShopMemorandumApp');
  await press('新建备忘项');
  await glance();
  await expect.element(text).toHaveValue('');
});

test.each(['a member’s correction', 'a correction of a share task'])(
  '%s that arrived without an answer can be corrected, also after a restart',
  async (name) => {
    const { app, params, user, go, typed } = cases[name]!;
    const { backend, requests } = playHost({ user });
    const open = async () => {
      await openMiniApp(app, { ...params });
      await go(backend);
    };
    const save = async () => {
      if (name.includes('member')) return press('保存');
      await press('立即执行');
      await press('确定');
    };
    // The first PUT reaches the back-end but its answer is lost, so the app can't know that the
    // record has changed.
    loseAnswers(backend, /^PUT/, 1);
    await open();
    await field(typed).fill(long);
    await save();
    await seen(/没有收到结果/);
    await press(/^确[定认]$/);
    // Differs from what was sent by one character, so the reopened form must show the newest text
    // and not the one in the record.
    const last = `${long}。`;
    await field(typed).fill(last);
    closeMiniApp();
    await open();
    await expect.element(field(typed)).toHaveValue(last);
    await field(typed).fill('已核对');
    await save();
    // The lost PUT and the one after the restart. The change that the first made to the record
    // must not hold up the second.
    await expect.poll(() => requests.filter(({ method }) => method === 'PUT')).toHaveLength(2);
  },
);
