import { expect, onTestFinished, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { changeAppState } from '#host/browser/app_state.ts';
import { closeMiniApp } from '#host/browser/play_host.ts';
import {
  answerWith,
  holdRequests,
  loseAnswers,
  openMiniApp,
  playHost,
  press,
  seen,
} from '#host/testing.tsx';

const cells = page.getByRole('button', { name: /销售目标: / });
const field = page.getByLabelText(/销售目标$/);

async function type(text: string) {
  await cells.first().click();
  await field.fill(text);
}
const dismiss = () => page.getByRole('alertdialog').getByRole('button').click();
async function confirm() {
  await press('确认');
  await press('确定');
}

test('what was typed survives a refusal, and a lost answer splits the target once', async () => {
  const { backend, requests } = playHost({ user: 'keeper' });
  answerWith(backend, /^POST/, () => ({ status: 422, body: { message: '本月已封账' } }), 1);
  await openMiniApp('TargetAssignApp');
  await page.getByRole('radio', { name: '自定义' }).click();
  await type('');
  await press('确认');
  await seen('导购目标不能为空!');
  await dismiss();
  await type('1234.5');
  await press('确认');
  // What the guides get, not the 87400 of the shop.
  await seen(/^确定要拆分吗\?\s.+，导购销售目标总计¥66,784.50$/);
  await press('确定');
  await seen('本月已封账');
  await dismiss();
  await expect.element(cells.first()).toHaveTextContent('1234.5');

  loseAnswers(backend, /^POST/, 1);
  await confirm();
  await seen('本月门店目标已拆分到各导购。');
  await expect.element(cells.first()).toHaveTextContent('1234.5');
  await expect.element(page.getByText('拆分成功!')).not.toBeInTheDocument();
  await type('2000');
  await confirm();
  await seen('更新成功!');
  const arrived = requests.filter(({ method }) => method !== 'GET').map(({ method }) => method);
  expect(arrived).toEqual(['POST', 'PUT']);
});

test('the split of a colleague is neither replaced nor taken for one’s own', async () => {
  const { backend, requests } = playHost({ user: 'keeper' });
  const { request } = backend;
  await openMiniApp('TargetAssignApp');
  await page.getByRole('radio', { name: '自定义' }).click();
  await type('1234.5');
  const asked = requests.findLast(({ path }) => path.includes('get_targets_info'))!;
  const split = async (sale_goal: number) => {
    const { id, guide_targets = [] }: any = (await request(asked)).body;
    const guides = guide_targets.map((guide: object) => ({ ...guide, sale_goal }));
    const [, shop_id, year_month] = /shop_id=(\d+)&year_month=(\d+)/.exec(asked.path)!;
    const record = { id, shop_id, year_month, mode: 'custom', guide_targets: guides };
    const path = `/target_assign/shop_targets${id ? `/${id}` : ''}.json`;
    await request({ method: id ? 'PUT' : 'POST', path, body: { record } });
  };
  await split(7000);
  const readOvertaken = async () => {
    await seen(/被他人修改，您填写的还没有保存/);
    await dismiss();
    // He can still take it down.
    await expect.element(cells.first()).toHaveTextContent('1234.5');
  };
  await confirm();
  await readOvertaken();
  // Also where the phone has ended the program meanwhile, until he leaves it.
  closeMiniApp();
  await openMiniApp('TargetAssignApp');
  await readOvertaken();
  await confirm();
  await readOvertaken();
  await press('返回');
  await press('离开');
  closeMiniApp();
  await openMiniApp('TargetAssignApp');
  await expect.element(cells.first()).toHaveTextContent('7000');

  await type('2000');
  await split(8000);
  await confirm();
  await seen(/刚刚被他人修改/);
  await dismiss();
  expect(requests.filter(({ method }) => method !== 'GET')).toHaveLength(2);
});

test('a saved target is not split again before its record is back', async () => {
  const { backend, requests } = playHost({ user: 'keeper' });
  const record = Promise.withResolvers<void>();
  answerWith(backend, /^GET/, async (ask) => {
    if (requests.some(({ method }) => method === 'POST')) await record.promise;
    return ask();
  });
  await openMiniApp('TargetAssignApp');
  await confirm();
  await seen('拆分成功!');
  const button = page.getByRole('button', { name: '确认', exact: true });
  await expect.element(page.getByText('拆分成功!')).not.toBeInTheDocument();
  await expect.element(button).toBeDisabled();
  record.resolve();
  await seen('本月门店目标已拆分到各导购。');
  await expect.element(button).toBeEnabled();
});

test('what was typed stays with its shop, and is replaced or left only by who agrees', async () => {
  const { calls } = playHost({ user: 'boss' });
  await openMiniApp('TargetAssignApp');
  await page.getByRole('radio', { name: '自定义' }).click();
  await type('4321');
  await press('下一家门店');
  await expect.element(cells.first()).not.toHaveTextContent('4321');
  await press('上一家门店');
  await expect.element(cells.first()).toHaveTextContent('4321');
  await page.getByRole('radio', { name: '均拆' }).click();
  await seen('您填写的导购目标将被替换，是否继续？');
  await press('取消');
  await expect.element(cells.first()).toHaveTextContent('4321');

  await press('下一家门店');
  await expect.element(cells.first()).not.toHaveTextContent('4321');
  await press('返回');
  await seen(/店12月的指标还没有保存，确定离开？$/);
  expect(calls).not.toContainEqual(['back']);
  await press('离开');
  await expect.poll(() => calls).toContainEqual(['back']);
});

test('what was typed for two shops outlives the program, until each is saved or left', async () => {
  const { calls } = playHost({ user: 'boss' });
  const open = () => openMiniApp('TargetAssignApp');
  await open();
  for (const figure of ['4321', '765']) {
    await press('下一家门店');
    await page.getByRole('radio', { name: '自定义' }).click();
    await type(figure);
  }
  closeMiniApp();
  await open();
  await seen('这是您上次填写的内容，请核对');
  await expect.element(cells.first()).toHaveTextContent('4321');
  await confirm();
  await seen('更新成功!');
  await press('返回');
  await expect.poll(() => calls).toContainEqual(['back']);
  closeMiniApp();
  await open();
  await expect.element(cells.first()).toHaveTextContent('765');
  await press('返回');
  await press('离开');
  closeMiniApp();
  await open();
  await seen('本月门店目标已分到门店, 请店长拆分到各导购。');
});

test('a split that arrived without an answer is its user’s own, also after a restart', async () => {
  const { backend } = playHost({ user: 'boss' });
  const open = async () => {
    await openMiniApp('TargetAssignApp');
    await seen('拆分到导购');
  };
  await open();
  await press('下一家门店');
  await page.getByRole('radio', { name: '自定义' }).click();
  await type('4321');
  loseAnswers(backend, /^PUT/, 1);
  await confirm();
  await seen(/没有收到结果/);
  await dismiss();
  await type('765');
  closeMiniApp();
  await open();
  await expect.element(cells.first()).toHaveTextContent('765');
  await confirm();
  await seen('更新成功!');
});

test('who left the targets open last month sees those of this one', async () => {
  playHost({ user: 'keeper' });
  await openMiniApp('TargetAssignApp');
  await seen(/^本月门店目标已分到门店/);
  changeAppState('background');
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(2027, 0, 2, 9) });
  onTestFinished(() => void vi.useRealTimers());
  changeAppState('active');
  await seen(/^本月门店目标还未分到该门店/);
});

test('who goes on with last month’s split isn’t told that this month’s is done', async () => {
  playHost({ user: 'keeper' });
  await openMiniApp('TargetAssignApp');
  await page.getByRole('radio', { name: '自定义' }).click();
  await type('4321');
  changeAppState('background');
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(2027, 0, 2, 9) });
  onTestFinished(() => void vi.useRealTimers());
  changeAppState('active');
  await press('继续填写');
  await confirm();
  await seen('12月门店目标已拆分到各导购。');
});

test('who splits a target just after midnight on the 1st reads first of which month it is', async () => {
  const { requests } = playHost({ user: 'keeper' });
  await openMiniApp('TargetAssignApp');
  await seen(/^本月门店目标已分到门店/);
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(2027, 0, 1, 0, 1) });
  onTestFinished(() => void vi.useRealTimers());
  await press('确认');
  await seen(/^确定要拆分吗\?\s.+，12月，/);
  await press('确定');
  await seen('12月门店目标已拆分到各导购。');
  const saved = requests.find(({ method }) => method === 'POST');
  expect(saved?.body).toMatchObject({ record: { year_month: '202612' } });
});

test("a shop's targets that come late aren't saved for another", async () => {
  const { backend, requests } = playHost({ user: 'boss' });
  const release = holdRequests(backend, /shop_id=102/);
  await openMiniApp('TargetAssignApp');
  await press('下一家门店');
  await press('下一家门店');
  await seen('本月门店目标已拆分到各导购。');
  release();
  await confirm();
  await seen('更新成功!');
  const saved: any = requests.find(({ method }) => method === 'PUT');
  expect(saved.path).toContain('/7103.json');
  expect(saved.body.record).toMatchObject({ shop_id: 103, id: 7103 });
});

test('a link with a shop is about that shop alone', async () => {
  const { requests } = playHost({ user: 'keeper' });
  await openMiniApp('TargetAssignApp', { shop: { id: 101, name: '禾贝文新店' }, page: 'x' });
  await seen('当月总目标');
  expect(requests.map(({ path }) => path)).toEqual([expect.stringContaining('shop_id=101')]);
});
