/*
 * Measures a drawn `ActionBar` in a real browser, since the shared widths come from layout and
 * can't be read from props.
 */
import { Pressable } from 'react-native';
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { Theme } from '#shell/common/theme.ts';
import { Button } from '../buttons/Button';
import { SvgIcon } from '../icon/SvgIcon';
import { draw } from '../testing';
import { Text } from '../text/Text';
import { ActionBar } from './ActionBar';
import { ActionBarIcon } from './ActionBarIcon';

test('buttons of every kind, also in a fragment, share the width that the icons leave', async () => {
  // Two hard cases at once: the bar has to look inside the fragment to find these buttons, and the
  // `Pressable` has a style function that must be wrapped rather than merged.
  const fragment = (
    <>
      <Button size="large" text="购买" style={{ height: 40 }} />
      <Pressable
        accessibilityRole="button"
        style={({ pressed }) => ({ opacity: pressed ? 0.5 : 1 })}
      >
        <Text>收藏</Text>
      </Pressable>
    </>
  );
  draw(
    <ActionBar>
      <ActionBarIcon text="购物车" icon={<SvgIcon.Cart />} />
      <Button size="large" text="加入购物车" />
      {false}
      {fragment}
    </ActionBar>,
  );
  await expect.element(page.getByText('收藏')).toBeVisible();
  const [icon, ...buttons] = page
    .getByRole('button')
    .elements()
    .map((button) => button.getBoundingClientRect());
  // The widths may differ by the borders.
  for (const { width } of buttons) expect(Math.abs(width - buttons[0]!.width)).toBeLessThan(3);
  // The icon keeps its minimum width and takes no share, and the last button ends exactly at the
  // bar's side padding.
  expect(icon!.width).toBe(48);
  expect(buttons.at(-1)!.right).toBe(innerWidth - Theme.PADDING_MD);
});
