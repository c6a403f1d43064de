import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { drawMiniApp } from '#frame/testing.tsx';
import { type Call, refuse } from '#host/backend/area.ts';
import { playHost } from '#host/testing.tsx';
import { Theme } from '#shell/common/theme.ts';
import { createMiniAppStore } from '#store/create_store.ts';
import { MyBundlesPage } from './MyBundlesPage';
import { productionBundlePart } from './product_bundles';

function open(answer: object | null, isDown = () => false) {
  const unlessDown = <Value,>(value: Value) => (isDown() ? refuse(500, '系统繁忙') : value);
  const root = '/api/rbj/velora/:org';
  playHost({
    answers: {
      [`GET ${root}/special_package/show`]: () => unlessDown(answer),
      [`GET ${root}/retailer_subscribe/special_package/:id`]: ({ params }: Call) =>
        unlessDown({
          name: `产品包 ${params.id}`,
          description:
            '<p>先看<strong>效果</strong></p><p><img src="https://a.test/1"/></p><p>再决定</p>',
        }),
    },
  });
  const scene = { key: 'productionBundle', screen: MyBundlesPage, hideNavBar: true };
  drawMiniApp(createMiniAppStore(productionBundlePart), [scene]);
}

test('a card tells how long the bundle is valid and what it costs', async () => {
  open({
    open: [
      // A bundle that came with a subscription shows no end date.
      { id: 1, name: '收银', from_subscribe_id: 5, end_date: '2030-01-01', price: 1280 },
      { id: 2, name: '营销', end_date: '2030-02-01', marked_price: 900 },
      { id: 3, name: '看板' },
    ],
    unopen: [{ id: 4, name: '配送', end_date: '2030-03-01' }],
  });
  const links = page.getByRole('button', { name: '更多详情' });
  await expect.poll(() => links.elements().length).toBe(4);
  const cards = links.elements().map((link) => link.parentElement!.parentElement!.textContent);
  expect(cards).toEqual([
    '收银永久有效￥1280/年原价￥0更多详情',
    '营销有效期至：2030-02-01￥0/年原价￥900更多详情',
    '看板永久有效￥0/年原价￥0更多详情',
    '配送￥0/年原价￥0更多详情',
  ]);
  // Of the two, only the bundle from the subscription is highlighted.
  const [subscribed, unlimited] = page.getByText('永久有效').all();
  await expect.element(subscribed!).toHaveStyle({ color: Theme.CORVAN_PRIMARY_COLOR });
  await expect.element(unlimited!).toHaveStyle({ color: Theme.TEXT_COLOR });

  await links.nth(1).click();
  await expect.element(page.getByText('产品包 2')).toBeVisible();
  await expect.element(page.getByText('先看效果')).toBeVisible();
  await expect.element(page.getByRole('button', { name: '查看第1张图片' })).toBeInTheDocument();
});

test('a retailer without opened bundles sees only the others', async () => {
  open({ open: [], unopen: [{ id: 4, name: '配送' }] });
  await expect.element(page.getByText('未开通以下产品包')).toBeVisible();
  await expect.element(page.getByText('已开通以下产品包')).not.toBeInTheDocument();
});

test('an empty answer is a failure', async () => {
  open(null);
  await expect.element(page.getByRole('button', { name: '重新加载' })).toBeVisible();
});

test('bundles that failed to load can be loaded again, and a failed introduction can be left', async () => {
  let isDown = true;
  open({ open: [{ id: 1, name: '收银' }] }, () => isDown);
  const retry = page.getByRole('button', { name: '重新加载' });
  await expect.element(page.getByText(/系统繁忙/)).toBeVisible();
  isDown = false;
  await retry.click();
  const link = page.getByRole('button', { name: '更多详情' });
  await expect.element(link).toBeVisible();

  isDown = true;
  await link.click();
  await expect.element(retry).toBeVisible();
  await page.getByRole('button', { name: '返回' }).last().click();
  await expect.element(retry).not.toBeInTheDocument();
  await expect.element(link).toBeVisible();
});
