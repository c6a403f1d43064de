/*
 * Checks that style sheets resolve lengths, variables and theme colours when a style is read, not
 * when the sheet is created. The tests fake the window's width and set the rem through `build`.
 * Both outlast a single test, so they are reset after each one.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { Helper } from './helper';
import { Screen } from './screen';
import { EStyleSheet } from './style_sheet';
import { Theme } from './theme';
import { ThemeStyle } from './theme_style';

// The variables belong to the module: without the empty `build`, a rem of 10 would leak into the
// next test.
afterEach(() => {
  vi.restoreAllMocks();
  EStyleSheet.build({});
});

test('a rem follows the window until `build` sets its length, and an rpx always follows the window', () => {
  vi.spyOn(Screen, 'width', 'get').mockReturnValue(375);
  const sheet = EStyleSheet.create({
    half: { width: '6rem', height: '75rpx', margin: -4, left: '50%', top: '-1.5rem' },
  });
  // By default a rem is a twelfth of the window's width.
  const { half } = sheet;
  const height = Helper.rpx(75);
  // A rem is 375 / 12 = 31.25 points here, so 6rem gives 187.5 and -1.5rem gives -46.875. The
  // percentage is no such length and passes through.
  expect(half).toEqual({ width: 187.5, height, margin: -4, left: '50%', top: -46.875 });
  // A style is only resolved again after a change of the lengths.
  expect(sheet.half).toBe(half);

  EStyleSheet.build({ $rem: 10 });
  expect(sheet.half).toMatchObject({ width: 60, height });
  vi.spyOn(Screen, 'width', 'get').mockReturnValue(750);
  // The new width discards the kept style, but with a fixed rem only the rpx length doubles.
  expect(sheet.half).toMatchObject({ width: 60, height: 2 * height });
});

test('flatten merges styles and resolves their lengths', () => {
  EStyleSheet.build({ $rem: 10 });
  // Merging comes before resolving: "3rem" replaces the height of 5 and then becomes 30.
  const style = EStyleSheet.flatten([{ width: '2rem', height: 5 }, null, [{ height: '3rem' }]]);
  expect(style).toEqual({ width: 20, height: 30 });
  expect(EStyleSheet.flatten(undefined)).toEqual({});
});

test('each theme has its own colours, and a sheet that reuses themed styles still follows `build`', () => {
  const themed = ThemeStyle.create(['primary', 'danger'], (name) => ({
    [`${name}Tag`]: { backgroundColor: '$THEME_COLOR', color: '$THEME_TEXT_COLOR', width: '2rem' },
  }));
  // Spreading reads the getters, so this sheet receives styles already resolved with the default
  // rem. `create` looks up their originals, which is why the later rem of 10 still gives 2 × 10 =
  // 20.
  const sheet = EStyleSheet.create({ ...themed });
  EStyleSheet.build({ $rem: 10 });
  expect(Object.keys(themed)).toEqual(['primaryTag', 'dangerTag']);
  expect(sheet.primaryTag).toMatchObject({ backgroundColor: Theme.PRIMARY_COLOR, width: 20 });
  expect(sheet.dangerTag).toMatchObject({
    backgroundColor: Theme.DANGER_COLOR,
    color: Theme.WHITE,
  });
});
