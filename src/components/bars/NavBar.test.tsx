/*
 * Draws `NavBar` in a browser and checks its back button, its opacity and the texts at its sides.
 * The tests go through `open`, which puts the scene with the bar on top of a home scene. A press
 * on the back button then has somewhere to go, and the key of the top scene tells whether it went
 * there.
 */
import { createRef } from 'react';
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { drawScenes } from '../testing';
import { Text } from '../text/Text';
import { NavBar, type NavBarProps, type NavBarRef } from './NavBar';

/** Opens a scene with the bar above another scene, to which the back button can go back. */
async function open(props: NavBarProps) {
  const router = drawScenes([
    { key: 'home', screen: () => <Text>首页</Text>, hideNavBar: true },
    { key: 'detail', screen: () => <NavBar {...props} />, hideNavBar: true },
  ]);
  await expect.element(page.getByText('首页')).toBeVisible();
  router.open('detail');
  return { router, back: page.getByRole('button', { name: '返回' }) };
}

test('the back button runs the handler of the screen', async () => {
  const onBack = vi.fn();
  const { router, back } = await open({ title: '详情', onBack });
  await back.click();
  expect(onBack).toHaveBeenCalledOnce();
  // `onBack` takes the place of going back, so the scene with the bar must still be on top.
  expect(router.topScene()!.scene.key).toBe('detail');
});

test('the back button without a handler goes back one scene', async () => {
  const { router, back } = await open({ title: '详情' });
  await back.click();
  await expect.poll(() => router.topScene()!.scene.key).toBe('home');
});

test('an immersive bar is as opaque as its screen wants; its back button and right slot always show', async () => {
  const bar = createRef<NavBarRef>();
  const { back } = await open({ ref: bar, title: '商品', right: '分享', immersive: true });
  /** An element is also faded by the opacity of all its parents. */
  const opacityOf = (text: string) => {
    // Multiplies the opacities from the text's element up to the root: a text at 1 inside a box at
    // 0.5 gives 0.5. Reading the text's own style alone would miss the fade, which `NavBar` puts
    // on the box around the title.
    let opacity = 1;
    let element: Element | null = page.getByText(text).element();
    for (; element; element = element.parentElement) {
      opacity *= Number(getComputedStyle(element).opacity);
    }
    return opacity;
  };
  await expect.element(back).toBeVisible();
  // An immersive bar starts at opacity 0. The right slot lies outside the faded boxes, so it stays
  // at 1.
  await expect.poll(() => [opacityOf('商品'), opacityOf('分享')]).toEqual([0, 1]);
  bar.current!.setOpacity(0.5);
  await expect.poll(() => opacityOf('商品')).toBe(0.5);
});

test('texts at the sides are buttons, and a long title leaves room for them', async () => {
  const onRightPress = vi.fn();
  await open({
    title: '超长标题超长标题超长标题超长标题超长标题',
    backButton: false,
    left: '取消',
    right: '保存',
    onRightPress,
  });
  await page.getByRole('button', { name: '取消' }).click();
  await page.getByRole('button', { name: '保存' }).click();
  expect(onRightPress).toHaveBeenCalledOnce();
  const title = page.getByRole('heading').element().getBoundingClientRect();
  const widestTitle = 200;
  // The title is wider than its `maxWidth`, so it is cut to exactly that width.
  expect(title.width).toBe(widestTitle);
  // The title is centred on the whole bar, not on the space between the side texts. With 0 digits,
  // the two middles may differ by less than half a pixel.
  expect(title.left + title.width / 2).toBeCloseTo(innerWidth / 2, 0);
});
