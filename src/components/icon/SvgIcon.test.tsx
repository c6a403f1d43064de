/*
 * Measures icons in a real browser page, since sizes and bounds exist only after layout. The
 * expectations on the drawing poll first, because the svg may not be there right after `draw`.
 */
import { expect, test } from 'vitest';
import { draw } from '../testing';
import { SvgIcon, type SvgIconProps } from './SvgIcon';

const drawn = () => document.querySelector('svg')!;

// Only "rpx" grows with the window: 75 × 390 / 375 = 78. Plain numbers stay as they are, a width
// in `style` works without `size`, and 24 is the default.
test.each<[SvgIconProps, number]>([
  // The test window is 390 wide, the design 375.
  [{ size: '75rpx' }, 78],
  [{ size: 30 }, 30],
  [{ style: { width: 18, height: 40 } }, 18],
  [{}, 24],
])('%j is %d wide', async (props, width) => {
  draw(<SvgIcon.Close {...props} />);
  await expect.poll(() => drawn()?.getBoundingClientRect().width).toBe(width);
});

test('every icon is drawn in the given colour, and fits into its box', async () => {
  const names = Object.keys(SvgIcon.icons) as (keyof typeof SvgIcon.icons)[];
  const { redraw } = draw(null);
  for (const name of names) {
    const Icon = SvgIcon[name];
    redraw(<Icon key={name} color="red" />);
    await expect.poll(() => drawn()?.querySelectorAll('path').length).toBeGreaterThan(0);
    const box = drawn().getBoundingClientRect();
    for (const path of drawn().querySelectorAll('path')) {
      expect(path.getAttribute('fill')).toBe('red');
      const { left, right, top, bottom, width } = path.getBoundingClientRect();
      // A path without width would draw nothing visible. The name is passed as the message, so a
      // failure tells which icon it was.
      expect(width, name).toBeGreaterThan(0);
      expect(left >= box.left && right <= box.right, name).toBe(true);
      expect(top >= box.top && bottom <= box.bottom, name).toBe(true);
    }
  }
});

test('an unknown name leaves an empty space', async () => {
  draw(<SvgIcon name={'Nothing' as any} size={20} />);
  await expect.poll(() => drawn()?.getBoundingClientRect().width).toBe(20);
  // The svg keeps its 20 and only the path is absent, so the layout around it doesn't shift.
  expect(drawn().querySelector('path')).toBeNull();
});
