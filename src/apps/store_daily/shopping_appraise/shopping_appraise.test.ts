import AsyncStorage from '@react-native-async-storage/async-storage';
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { closeMiniApp } from '#host/browser/play_host.ts';
import {
  answerWith,
  changeAnswers,
  glance,
  loseAnswers,
  lost,
  openMiniApp,
  playHost,
  press,
  putAway,
  seen,
} from '#host/testing.tsx';
import { createMiniAppStore } from '#store/create_store.ts';
import { appraisalsPart, appraiseReplies } from './store/appraisals';

const fields = page.getByPlaceholder('请输入评价回复...');
const sends = page.getByRole('button', { name: '发送回复' });

test('a reply that fails stays written, and turns its card into an answered one later', async () => {
  const { backend, requests } = playHost({ user: 'keeper' });
  await openMiniApp('ShoppingAppraiseApp');
  await expect.element(fields.first()).toBeVisible();
  let isBroken = true;
  answerWith(backend, /^PUT/, async (ask) => {
    if (!isBroken) {
      const { status, body }: any = await ask();
      return { status, body: { ...body, id: String(body.id) } };
    }
    isBroken = false;
    return lost;
  });

  await sends.first().click();
  await seen('回复内容不能为空');
  await fields.first().fill('谢谢');
  await fields.nth(1).fill('给别人的');
  const quote = (start: RegExp) => page.getByRole('button', { name: start }).first().click();
  // What was typed goes only once the keeper agrees; another ready-made reply goes at once.
  await quote(/^感谢亲/);
  await press('取消');
  await expect.element(fields.first()).toHaveValue('谢谢');
  await quote(/^感谢亲/);
  await press('替换');
  await expect.element(fields.first()).toHaveValue('感谢亲的惠顾与支持,您的满意是我们永恒的追求!');
  await glance();
  await quote(/^感谢支持/);
  await sends.first().click();
  await seen('网络不给力');
  await press('确认');
  await expect.element(fields.first()).toHaveValue('感谢支持，欢迎下次再来哟！~');

  await sends.first().click();
  await seen(`${backend.user.staff.name}回复: 感谢支持，欢迎下次再来哟！~`);
  await expect.element(fields.first()).toHaveValue('给别人的');
  const replies = requests.filter(({ method }) => method === 'PUT').map(({ body }) => body);
  expect(replies).toEqual([{ context: '感谢支持，欢迎下次再来哟！~' }]);
});

test('who moves up on the back-end while the keeper replies isn’t left out of the next page', async () => {
  const { backend } = playHost({ user: 'keeper' });
  await openMiniApp('ShoppingAppraiseApp');
  await fields.first().fill('谢谢');
  await fields.nth(1).fill('给别人的');
  const appraisals = backend.db.table('appraisals', (): any[] => []);
  const waiting = appraisals.filter(({ shop_id, reply }) => shop_id === 101 && !reply);
  waiting[20].member.name = '第二十一位';
  await sends.first().click();
  await seen(`${backend.user.staff.name}回复: 谢谢`);
  await expect
    .poll(() => {
      sends.elements().at(-1)!.scrollIntoView();
      return page.getByText('第二十一位').elements().length;
    })
    .toBe(1);
  // Those before him came with both pages.
  const drafts = fields.elements().filter((field) => (field as HTMLInputElement).value);
  expect(drafts).toHaveLength(1);
});

test('who moves up while a colleague replies isn’t left out of the next page', async () => {
  const { backend } = playHost({ user: 'keeper' });
  await openMiniApp('ShoppingAppraiseApp');
  await expect.element(fields.first()).toBeVisible();
  const appraisals = backend.db.table('appraisals', (): any[] => []);
  const waiting = appraisals.filter(({ shop_id, reply }) => shop_id === 101 && !reply);
  for (const one of waiting.slice(3, 6)) one.reply = { context: '谢谢' };
  waiting[20].member.name = '第二十一位';
  await expect
    .poll(() => {
      sends.elements().at(-1)!.scrollIntoView();
      return page.getByText('第二十一位').elements().length;
    })
    .toBe(1);
  // Nor does who comes back after long begin at the top again.
  waiting[24].member.name = '第二十五位';
  putAway(1);
  await expect.element(page.getByText('第二十五位')).toBeInTheDocument();
});

test('what is written stays while the keeper looks elsewhere', async () => {
  playHost({ user: 'keeper' });
  await openMiniApp('ShoppingAppraiseApp');
  await fields.first().fill('谢谢');
  await page.getByRole('tab', { name: '已回复' }).click();
  await expect.element(fields.first()).not.toBeInTheDocument();
  await page.getByRole('tab', { name: '待回复' }).click();
  await expect.element(fields.first()).toHaveValue('谢谢');
});

test('what is written outlives the program until it is sent', async () => {
  playHost({ user: 'keeper' });
  await openMiniApp('ShoppingAppraiseApp');
  await fields.first().fill('谢谢光临');
  const kept = async () =>
    (await AsyncStorage.getAllKeys()).filter((key) => key.startsWith('appraise_reply/'));
  await expect.poll(kept).toHaveLength(1);
  const { dispatch, getState } = createMiniAppStore(appraisalsPart);
  dispatch(appraiseReplies.actions.loadAppraiseReplies({ shopId: 101 }));
  await expect
    .poll(() => Object.values(getState().replyTexts))
    .toEqual([{ text: '谢谢光临', member: expect.any(String), shopId: 101 }]);
  await sends.first().click();
  await expect.poll(kept).toEqual([]);
});

test('a reply whose answer was lost takes its card away, and leaves nothing to copy', async () => {
  const { backend } = playHost({ user: 'keeper' });
  await openMiniApp('ShoppingAppraiseApp');
  await fields.first().fill('谢谢');
  await fields.nth(1).fill('给别人的');
  loseAnswers(backend, /^PUT/);
  await sends.first().click();
  await seen('网络不给力');
  await press('确认');
  await expect.element(fields.first()).toHaveValue('给别人的');
  await glance();
  await expect.element(page.getByText('谢谢', { exact: true })).not.toBeInTheDocument();
});

test('a reply that a colleague has forestalled can still be copied', async () => {
  const { backend } = playHost({ user: 'keeper' });
  await openMiniApp('ShoppingAppraiseApp');
  await fields.first().fill('谢谢您的建议');
  answerWith(backend, /^PUT/, async (ask, wanted) => {
    // The colleague's reply comes first.
    await ask({ ...wanted, body: { context: '同事的回复' } });
    return ask();
  });
  await sends.first().click();
  await seen('该评价已经回复过了');
  await press('确认');
  await seen('谢谢您的建议');
  await press('拷贝回复');
  await press('不需要了');
  await expect.element(page.getByText('谢谢您的建议')).not.toBeInTheDocument();
});

test('an appraisal that stands on a later page isn’t said to be answered', async () => {
  const { backend } = playHost({ user: 'keeper' });
  await openMiniApp('ShoppingAppraiseApp');
  await fields.first().fill('谢谢您的建议');
  changeAnswers(backend, /^/, ({ records }) => records?.shift());
  closeMiniApp();
  await openMiniApp('ShoppingAppraiseApp');
  await seen(/可能在列表后面.*可以拷贝/);
  await seen('谢谢您的建议');
});

test.each(['android', 'ios'] as const)(
  'on %s it works for the signed-in shop',
  async (platform) => {
    const { requests, backend } = playHost({ platform, user: 'keeper' });
    await openMiniApp('ShoppingAppraiseApp');
    await expect.element(fields.first()).toBeVisible();
    await press('评价统计');
    await seen('导购接待评价');
    const shops = requests.map(({ path }) => /shop_id=(\d*)/.exec(path)?.[1]);
    expect(new Set(shops)).toEqual(new Set([String(backend.user.staff.shop_id)]));
  },
);

test('without any shop it asks for nothing', async () => {
  const { backend, requests } = playHost({ user: 'keeper' });
  backend.user.staff.shop_id = 0;
  await openMiniApp('ShoppingAppraiseApp');
  await seen(/您没有可管理的门店/);
  await expect.element(page.getByRole('button', { name: '评价统计' })).not.toBeInTheDocument();
  expect(requests).toEqual([]);
});
