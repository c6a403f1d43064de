/*
 * Plays the bundle chooser in a browser against a made-up back-end, and checks both what the user
 * sees and which requests went out. Most order tests keep the retailer's bundles in a local array:
 * the order handler pushes what was bought and the lookup handler answers with the same array, so
 * a purchase shows up in the next lookup. The number of POST requests then tells whether an order
 * went out twice. The last test calls `subscriptionOf` directly, without a screen.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import type { PackageBundle, ServicePackage } from '#features/product_bundles/product_bundles.ts';
import { refuse } from '#host/backend/area.ts';
import {
  expectText,
  leavePhoneForHours,
  loseAnswers,
  openMiniApp,
  playHost,
  press,
  waitForLateAnswer,
} from '#host/testing.tsx';
import { Utils } from '#shell/common/utils.ts';
import { subscriptionOf } from './build_system';

// Set up anew before each test, so that the wait after an order ends at once and doesn't hold up
// `搭建完成`.
beforeEach(() => {
  // After an order the screen shows for two seconds that the system is being built.
  vi.spyOn(Utils, 'delay').mockResolvedValue();
});

/**
 * A locator looks up its elements at each use, so this one constant serves whichever screen is
 * open at the time.
 */
const boxes = page.getByRole('checkbox');

test('no more bundles can be chosen than the service package includes', async () => {
  playHost();
  await openMiniApp('ProductionBundle');
  await expectText('您已选择 2/3');
  await boxes.first().click();
  await expectText('该产品包为必选产品包，无法取消选择');
  await press('确定');
  await boxes.nth(2).click();
  // Two bundles are ticked at the start, so this one makes 3 of 3 and the next must be refused.
  await expectText('您已选择 3/3');
  await boxes.nth(3).click();
  await expectText('您只能选择3个产品包');
  await press('确定');
  // Unticking the third bundle frees a place (3 - 1 = 2), so the fourth, refused a moment ago, is
  // now accepted.
  await boxes.nth(2).click();
  await boxes.nth(3).click();
  await page.getByRole('tab', { name: '连锁版' }).click();
  await expectText('您已选择 2/5');
  // Each tab has its own choice and limit: the fourth bundle must still be ticked after the visit
  // to the other tab.
  await page.getByRole('tab', { name: '基础版' }).click();
  await expect.element(boxes.nth(3)).toBeChecked();
});

test('chosen bundles stay, and nothing is loaded again, after the phone was put away overnight', async () => {
  const { requests } = playHost();
  await openMiniApp('ProductionBundle');
  await boxes.nth(2).click();
  await expectText('您已选择 3/3');
  // Opening the screen has already sent requests, so only those after this point count as loading
  // again.
  const before = requests.length;
  leavePhoneForHours(20);
  await waitForLateAnswer();
  expect(requests.slice(before)).toEqual([]);
  await expect.element(boxes.nth(2)).toBeChecked();
});

test('the read-only view has no checkboxes', async () => {
  playHost();
  await openMiniApp('ProductionBundle', { disabled: true });
  await expectText('门店收银');
  expect(boxes.elements()).toEqual([]);
  expect(page.getByText('确认选择').elements()).toEqual([]);
});

const BUNDLES = 'GET /api/rbj/velora/:org/special_package/show';
const ORDER = 'POST /api/rbj/velora/:org/retailer_subscribe/service_package';

test('the user is warned before bundles are ordered a second time', async () => {
  const ordered: object[] = [];
  const { requests } = playHost({
    answers: {
      [BUNDLES]: () => ({ open: ordered }),
      [ORDER]: ({ body }) => {
        ordered.push(...body.service_package.special_packages);
        return { id: 9 };
      },
    },
  });
  // A function, because `requests` grows while the test runs and must be filtered at the time of
  // the check.
  const posts = () => requests.filter(({ method }) => method === 'POST');
  await openMiniApp('ProductionBundle');
  await boxes.nth(2).click();
  await press('确认选择');
  await expectText('搭建完成');
  await page.getByRole('button', { name: '返回' }).last().click();
  await press('确认选择');
  await expectText(/您已开通：门店收银、会员营销、导购助手。/);
  await press('取消');
  await expect.element(page.getByText('您已选择 3/3')).toBeVisible();
  expect(posts()).toHaveLength(1);
});

test('a refused order can be sent again', async () => {
  const posts: object[] = [];
  playHost({
    answers: {
      [BUNDLES]: () => ({ open: [] }),
      [ORDER]: ({ body }) => {
        posts.push(body);
        // The body is pushed first, so the length is 1 for the first order, which is refused, and
        // 2 for the repeat, which succeeds.
        return posts.length === 1 ? refuse(422, '系统维护中') : { id: 9 };
      },
    },
  });
  await openMiniApp('ProductionBundle');
  await boxes.nth(2).click();
  await press('确认选择');
  await expectText(/系统维护中/);
  await press('重新加载');
  await expectText('搭建完成');
  expect(posts).toHaveLength(2);
  expect(posts[1]).toEqual(posts[0]);
});

test('an order whose answer was lost is found instead of sent again', async () => {
  const ordered: object[] = [];
  const { backend, requests } = playHost({
    answers: {
      [BUNDLES]: () => ({ open: ordered }),
      [ORDER]: ({ body }) => {
        ordered.push(...body.service_package.special_packages);
        return { id: 9 };
      },
    },
  });
  // The handler still runs and fills `ordered`; only its answer gets lost. That is why the retry
  // can find the bundles.
  loseAnswers(backend, /^POST/, 1);
  await openMiniApp('ProductionBundle');
  await boxes.nth(2).click();
  await press('确认选择');
  await expectText(/没有收到结果，请核对后再试/);
  await press('重新加载');
  await expectText(/所选产品包已开通\s*还要再提交一份吗？/);
  // Declining the second order accepts the one that was found, so the screen finishes as after a
  // normal purchase.
  await press('不用了');
  await expectText('搭建完成');
  expect(requests.filter(({ method }) => method === 'POST')).toHaveLength(1);
});

test('without the list of owned bundles an order is sent, but not again after a lost answer', async () => {
  // The lookup fails throughout. That doesn't stop the first order, but after a lost answer
  // nothing can show whether it arrived, so the retry must not send another.
  const { backend, requests } = playHost({
    answers: { [BUNDLES]: () => refuse(422, '暂时无法查询'), [ORDER]: () => ({ id: 9 }) },
  });
  loseAnswers(backend, /^POST/, 1);
  await openMiniApp('ProductionBundle');
  await boxes.nth(2).click();
  await press('确认选择');
  await press('重新加载');
  await expectText(/暂时无法查询/);
  expect(requests.filter(({ method }) => method === 'POST')).toHaveLength(1);
});

test.each([
  ['the sum of the prices', [100, 200], 300],
  ['unknown if a price is missing', [100, undefined], undefined],
])('the total of an order is %s', (_, prices, total) => {
  // The cast allows bundles with just the fields this test needs; the index serves as id.
  const bundles = prices.map((marked_price, id) => ({ id, marked_price }) as PackageBundle);
  expect(subscriptionOf({ code: 'a' }, { id: 1 } as ServicePackage, bundles).total).toBe(total);
});
