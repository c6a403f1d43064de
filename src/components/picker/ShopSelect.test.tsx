/*
 * Draws the shop bar as the home screen of a mini app, because a press on the shop opens the list
 * as a scene of the router. The table checks which buttons are enabled for different lists and
 * current shops. The other tests go through the arrows and the list, first with a state that
 * follows each choice, then with chains of different lengths.
 */
import { useState } from 'react';
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { drawMiniApp } from '#frame/testing.tsx';
import { playHost } from '#host/testing.tsx';
import { createMiniAppStore } from '#store/create_store.ts';
import { ShopSelect } from './ShopSelect';

/**
 * The ids are 1 to 3, so the shop with id 9 in the table is in no list.
 */
const shops = ['人民路店', '中山路店', '滨江店'].map((name, i) => ({ id: i + 1, name }));
const up = page.getByRole('button', { name: '上一家门店' });
const down = page.getByRole('button', { name: '下一家门店' });

function drawHome(screen: React.ComponentType) {
  playHost();
  drawMiniApp(createMiniAppStore({}), [{ key: 'home', screen }]);
}

// The last column tells which of the buttons `up`, `down` and the shop itself can be pressed.
test.each([
  ['the first of three', shops, shops[0], '人民路店', [false, true, true]],
  ['the last of three', shops, shops[2], '滨江店', [true, false, true]],
  ['not known yet', shops, null, '加载中', [false, false, true]],
  ['no longer in the list', shops, { id: 9, name: '旧店' }, '旧店', [false, true, true]],
  ['the only one', shops.slice(0, 1), shops[0], '人民路店', [false, false, false]],
  ['missing from an empty list', [], null, '暂无门店', [false, false, false]],
])(
  'only useful buttons can be pressed if the current shop is %s',
  async (_, list, shop, name, expected) => {
    drawHome(() => <ShopSelect shops={list} shop={shop} />);
    const field = page.getByRole('button', { name });
    await expect.element(field).toBeVisible();
    const enabled = [up, down, field].map((button) => !button.element().matches(':disabled'));
    // For id 9 the index is -1: the upper arrow gets `shops[-2]`, which is undefined, and the
    // lower one `shops[0]`. Without a current shop the lower arrow has no target either.
    expect(enabled).toEqual(expected);
  },
);

test('the arrows step to another shop, and the list offers all', async () => {
  drawHome(() => {
    const [shop, setShop] = useState(shops[0]!);
    // The bar keeps no choice of its own, so both callbacks have to set the state that comes back
    // as `shop`.
    return <ShopSelect shops={shops} shop={shop} onShopItemTap={setShop} onQuickToggle={setShop} />;
  });
  await down.click();
  const current = page.getByRole('button', { name: '中山路店' });
  await current.click();
  const marked = page.getByRole('radio', { checked: true });
  await expect.element(marked).toHaveTextContent('中山路店');
  await page.getByRole('radio', { name: '滨江店' }).click();
  // The list contains this shop too, so its text shows that the bar has changed only once the
  // scene is gone.
  await expect.element(page.getByText('选择门店')).not.toBeInTheDocument();
  await expect.element(page.getByText('滨江店')).toBeVisible();
});

// The window has space for 13 shops.
test.each([8, 14, 300])('with %d shops the list opens at the current one', async (count) => {
  // The last shop is farthest from the top. For 300 shops it has the id 299, so the list must open
  // far down.
  const chain = Array.from({ length: count }, (_, id) => ({ id, name: `${id}号店` }));
  const last = chain.at(-1)!;
  drawHome(() => <ShopSelect shops={chain} shop={last} />);
  await page.getByRole('button', { name: last.name }).click();
  const marked = page.getByRole('radio', { checked: true });
  await expect.element(marked).toBeInViewport({ ratio: 0.9 });
  // A longer list draws only the rows near the current one.
  if (count < 10) await expect.element(page.getByRole('radio')).toHaveLength(count);
});
