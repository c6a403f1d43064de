import { beforeEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import type { PackageBundle, ServicePackage } from '#features/product_bundles/product_bundles.ts';
import { refuse } from '#host/backend/area.ts';
import {
  answerWith,
  changeAnswers,
  glance,
  loseContact,
  lost,
  openMiniApp,
  playHost,
  press,
  putAway,
  seen,
} from '#host/testing.tsx';
import { Utils } from '#shell/common/utils.ts';
import { LONGEST_WORK } from '#store/old_once.ts';
import { subscriptionOf } from './build_system';

beforeEach(() => {
  vi.spyOn(Utils, 'delay').mockResolvedValue();
});

const boxes = page.getByRole('checkbox');

test('exactly as many bundles are chosen as the service package offers', async () => {
  playHost();
  await openMiniApp('ProductionBundle');
  await seen('您已选择 2/3');
  await boxes.first().click();
  await seen('该产品包为必选产品包，无法取消选择');
  await press('确定');
  await boxes.nth(2).click();
  await seen('您已选择 3/3');
  await boxes.nth(3).click();
  await seen('您只能选择3个产品包');
  await press('确定');
  await boxes.nth(2).click();
  await boxes.nth(3).click();
  await page.getByRole('tab', { name: '连锁版' }).click();
  await seen('您已选择 2/5');
  await page.getByRole('tab', { name: '基础版' }).click();
  await expect.element(boxes.nth(3)).toBeChecked();
});

test('the bundles that were chosen stay while the phone is put away overnight', async () => {
  const { calls } = playHost();
  await openMiniApp('ProductionBundle');
  await boxes.nth(2).click();
  await seen('您已选择 3/3');
  const before = calls.length;
  putAway(20);
  await glance();
  expect(calls.slice(before)).toEqual([]);
  await expect.element(boxes.nth(2)).toBeChecked();
});

test('who only looks has nothing to choose', async () => {
  playHost();
  await openMiniApp('ProductionBundle', { disabled: true });
  await seen('门店收银');
  expect(boxes.elements()).toEqual([]);
  expect(page.getByText('确认选择').elements()).toEqual([]);
});

test.each([
  ['at once', true],
  ['late', false],
])('what shows %s as subscribed is named before it is subscribed again', async (_, shows) => {
  const open: object[] = [];
  const { requests } = playHost({
    answers: {
      'GET /api/rbj/velora/:org/special_package/show': () => ({ open }),
      'POST /api/rbj/velora/:org/retailer_subscribe/service_package': ({ body }) => {
        for (const bundle of shows ? body.service_package.special_packages : []) {
          open.push({ ...bundle, from_subscribe_id: 9 });
        }
        return { id: 9 };
      },
    },
  });
  const posts = () => requests.filter(({ method }) => method === 'POST');
  await openMiniApp('ProductionBundle');
  await boxes.nth(2).click();
  await press('确认选择');
  await seen('搭建完成');
  await page.getByRole('button', { name: '返回' }).last().click();
  await press('确认选择');
  await seen(/您已开通：门店收银、会员营销、导购助手。/);
  await press('取消');
  await expect.element(page.getByText('您已选择 3/3')).toBeVisible();
  expect(posts()).toHaveLength(1);
});

test.each([
  [[100, 200], 300],
  [[100, undefined], undefined],
])('bundles of %o yuan come to %s', (prices, total) => {
  const bundles = prices.map((marked_price, id) => ({ id, marked_price }) as PackageBundle);
  expect(subscriptionOf({ code: 'a' }, { id: 1 } as ServicePackage, bundles).total).toBe(total);
});

/** Builds from a third bundle, without an answer, and is asked about again after that. Gives what reached the back-end. */
async function loseBuild(isDone = true) {
  const { backend, requests } = playHost();
  const comeRound = isDone
    ? loseContact(backend, /^POST/)
    : answerWith(backend, /^POST/, () => lost);
  await openMiniApp('ProductionBundle');
  await boxes.nth(2).click();
  await press('确认选择');
  await press('再次订购');
  await seen(/不会重复提交/);
  comeRound();
  return () => requests.filter(({ method }) => method === 'POST');
}

test('a build whose answer was lost is found, not subscribed again', async () => {
  const posts = await loseBuild();
  await press('重新加载');
  await seen('搭建完成');
  expect(posts()).toHaveLength(1);
});

async function chooseOthers() {
  await page.getByRole('button', { name: '返回' }).last().click();
  await boxes.nth(2).click();
  await boxes.nth(3).click();
  await press('确认选择');
}

test('who reads that a build without an answer has arrived may order other bundles', async () => {
  const posts = await loseBuild();
  await chooseOthers();
  await seen(/订购的门店收银、会员营销、导购助手没有收到结果，现在查到已开通。/);
  await press('再次订购');
  await seen('搭建完成');
  expect(posts()).toHaveLength(2);
  await page.getByRole('button', { name: '返回' }).last().click();
  await press('确认选择');
  await seen(/^您已开通/);
});

test('a build that left no trace is sent again only by who reads that it may still arrive', async () => {
  const posts = await loseBuild(false);
  await chooseOthers();
  await seen(/刚才的订购还没有收到结果/);
  vi.setSystemTime(Date.now() + LONGEST_WORK);
  await press('确认选择');
  await seen(/订购的门店收银、会员营销、导购助手没有收到结果，至今没有查到，可能仍会开通。/);
  expect(posts()).toEqual([]);
  await press('再次订购');
  await seen('搭建完成');
  expect(posts()).toHaveLength(1);
});

test('the page of a build that left no trace goes on asking, and sends no other', async () => {
  const posts = await loseBuild(false);
  vi.setSystemTime(Date.now() + LONGEST_WORK);
  await press('重新加载');
  await seen(/请返回重新选择/);
  expect(posts()).toEqual([]);
});

test('what a colleague has subscribed while a refusal stood there is not bought a second time', async () => {
  const open: object[] = [];
  const { requests } = playHost({
    answers: {
      'GET /api/rbj/velora/:org/special_package/show': () => ({ open }),
      'POST /api/rbj/velora/:org/retailer_subscribe/service_package': () =>
        refuse(422, '系统维护中'),
    },
  });
  await openMiniApp('ProductionBundle');
  await boxes.nth(2).click();
  await press('确认选择');
  await seen(/系统维护中/);
  open.push({ id: 99, name: '门店收银', from_subscribe_id: 9 });
  await press('重新加载');
  await seen(/刚刚已有同事开通：门店收银/);
  expect(requests.filter(({ method }) => method === 'POST')).toHaveLength(1);
});

/** All bundles cost more from now on. */
function raisePrices({ backend }: Pick<ReturnType<typeof playHost>, 'backend'>) {
  changeAnswers(backend, /\/service_packages$/, (packages) => {
    for (const { special_packages } of packages) {
      for (const bundle of special_packages) bundle.marked_price += 100;
    }
  });
}

test('a price that has changed while a refusal stood there is told before it is ordered again', async () => {
  const posts: any[] = [];
  const played = playHost({
    answers: {
      'GET /api/rbj/velora/:org/special_package/show': () => ({ open: [] }),
      'POST /api/rbj/velora/:org/retailer_subscribe/service_package': ({ body }) => {
        posts.push(body);
        return posts.length === 1 ? refuse(422, '系统维护中') : { id: 9 };
      },
    },
  });
  await openMiniApp('ProductionBundle');
  await boxes.nth(2).click();
  await press('确认选择');
  await seen(/系统维护中/);
  raisePrices(played);
  await press('重新加载');
  await seen(/价格刚刚有变动，请返回核对/);
  expect(posts).toHaveLength(1);
  await page.getByRole('button', { name: '返回' }).last().click();
  await seen('您已选择 2/3');
  await boxes.nth(2).click();
  await press('确认选择');
  await seen('搭建完成');
  expect(posts[1].total).toBe(posts[0].total + 300);
});

test('bundles whose price has changed while they stood on the screen are told before they are subscribed', async () => {
  const played = playHost();
  await openMiniApp('ProductionBundle');
  await boxes.nth(2).click();
  await seen('您已选择 3/3');
  raisePrices(played);
  await press('确认选择');
  await press('再次订购');
  await seen(/价格刚刚有变动/);
  expect(played.requests.filter(({ method }) => method === 'POST')).toEqual([]);
  // Once when the page was opened, once before the order, and once to show what has changed.
  const offers = played.requests.filter(({ path }) => path.endsWith('/service_packages'));
  expect(offers).toHaveLength(3);
});
