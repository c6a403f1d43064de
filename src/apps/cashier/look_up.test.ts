import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { closeMiniApp } from '#host/browser/play_host.ts';
import { pressBackKey } from '#host/browser/react_native.ts';
import { glance, openMiniApp, playHost, press, seen } from '#host/testing.tsx';

const other = '禾贝古墩店';
const shop = () => page.getByRole('button', { name: /^(?!换回).*店$/ });

/** Opens a history and chooses another shop there. */
async function lookUpOther(history: string) {
  await expect.element(shop()).toBeVisible();
  const [own] = /.*店/.exec(shop().element().textContent)!;
  await press(history);
  await expect.element(page.getByRole('heading', { name: /历史/ })).toBeVisible();
  await shop().click();
  await press(other);
  await expect.element(shop()).toHaveTextContent(other);
  await glance();
  return own;
}

test.each([
  ['UniPayApp', '交易历史'],
  ['CustomerRetainApp', '历史订单'],
])(
  '%s: who has looked up another shop is asked which one he collects for',
  async (key, history) => {
    playHost();
    await openMiniApp(key);
    const own = await lookUpOther(history);
    pressBackKey();
    await seen(`收款门店已从${own}换成${other}`);
    await press('换回原门店');
    await expect.element(shop()).toHaveTextContent(own);

    await lookUpOther(history);
    pressBackKey();
    await press('为新门店收款');
    await expect.element(shop()).toHaveTextContent(other);
    // Nobody is asked about what he has looked at alone, nor about a choice that is made here.
    await press(history);
    await expect.element(page.getByRole('heading', { name: /历史/ })).toBeVisible();
    pressBackKey();
    await shop().click();
    await press(own);
    await glance();
    await expect.element(shop()).toHaveTextContent(own);
    await expect.element(page.getByText(/收款门店已从/)).not.toBeInTheDocument();
  },
);

test('he is asked also after the till was closed meanwhile', async () => {
  playHost();
  await openMiniApp('UniPayApp');
  await lookUpOther('交易历史');
  closeMiniApp();
  await openMiniApp('UniPayApp');
  await seen(/收款门店已从/);
  await press('换回原门店');
});

test('he is asked where another cashier app, or the next run of the program, begins with another shop', async () => {
  playHost({ user: 'manager' });
  await openMiniApp('UniPayApp');
  await expect.element(shop()).toBeVisible();
  const first = /.*店/.exec(shop().element().textContent)![0];
  await shop().click();
  await press(other);
  await expect.element(shop()).toHaveTextContent(other);
  closeMiniApp();

  await openMiniApp('CustomerRetainApp');
  await seen(`收款门店已从${other}换成${first}`);
  await press('换回原门店');
  await expect.element(shop()).toHaveTextContent(other);
});
