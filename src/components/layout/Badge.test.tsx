/*
 * Draws badges in a real page and checks the text that `content` and `max` lead to, then where the
 * layout puts the badge.
 */
import { View } from 'react-native';
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { draw } from '../testing';
import { Badge, type BadgeProps } from './Badge';

test.each<[BadgeProps, string]>([
  [{ content: 20, max: 9 }, '9+'],
  [{ content: 99, max: 99 }, '99'],
  [{ content: 'Hot', max: 9 }, 'Hot'],
  [{ content: 0 }, ''],
  [{}, ''],
])('%j reads "%s"', async (props, text) => {
  draw(
    <View testID="place">
      <Badge {...props}>
        <View style={{ width: 40, height: 40 }} />
      </Badge>
    </View>,
  );
  // The anchors make `^$` fail if a 0 is drawn, and the escape keeps the plus in "9+" literal.
  await expect
    .element(page.getByTestId('place'))
    .toHaveTextContent(new RegExp(`^${RegExp.escape(text)}$`));
});

test('the badge sits on the corner of its element, moved by its offset', async () => {
  const { redraw } = draw(
    <Badge content={5}>
      <View style={{ width: 40, height: 40 }} />
    </Badge>,
  );
  const centre = () => {
    const { left, right, top, bottom } = page
      .getByText('5')
      .element()
      .parentElement!.getBoundingClientRect();
    return [(left + right) / 2, (top + bottom) / 2];
  };
  await expect.element(page.getByText('5')).toBeInTheDocument();
  expect(centre()).toEqual([40, 0]);
  redraw(
    <Badge content={5} offset={{ top: 6, left: -4 }}>
      <View style={{ width: 40, height: 40 }} />
    </Badge>,
  );
  // An offset of `left: -4` becomes `right: 4`, so the centre moves from 40 to 36, and `top: 6`
  // lowers it from 0 to 6.
  await expect.poll(centre).toEqual([36, 6]);
});
