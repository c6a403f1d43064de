/*
 * Checks the theme's colours, the height of the bars and the names of the layout presets. Colours
 * are judged by a contrast ratio that is calculated here from their hexadecimal text. For the
 * bars, a phone is imitated by changing `Platform.OS` and the size of `Screen` before the values
 * are read.
 */
import { Platform } from 'react-native';
import { afterEach, expect, test, vi } from 'vitest';
import { Helper } from './helper';
import { Screen } from './screen';
import { styles } from './styles';
import { Theme } from './theme';

/**
 * Kept before any test overwrites it: `restoreAllMocks` only undoes spies, so the assigned `OS`
 * must be written back separately.
 */
const { OS } = Platform;
afterEach(() => {
  vi.restoreAllMocks();
  Object.assign(Platform, { OS });
});

/** The relative luminance of the WCAG, from 0 for black to 1 for white. */
function luminance(color: string): number {
  // Reads the digit pairs after the "#", so "#ff8000" gives 1, about 0.5 and 0 before the curve is
  // applied. The colour needs six digits: "#fff" would leave the last pair empty and yield NaN.
  const [r = 0, g = 0, b = 0] = [1, 3, 5].map((index) => {
    const channel = Number.parseInt(color.slice(index, index + 2), 16) / 255;
    return channel <= 0.04045 ? channel / 12.92 : ((channel + 0.055) / 1.055) ** 2.4;
  });
  return 0.2126 * r + 0.7152 * g + 0.0722 * b;
}

/** The contrast ratio of the WCAG. */
function contrast(one: string, other: string): number {
  // Sorting makes the order of the two colours irrelevant. Black and white give the highest ratio:
  // 1.05 / 0.05 = 21.
  const [dark = 0, light = 0] = [luminance(one), luminance(other)].sort((a, b) => a - b);
  return (light + 0.05) / (dark + 0.05);
}

test.each([
  'PRIMARY_COLOR',
  'DEPUTY_COLOR',
  'ACCENT_COLOR',
  'CORVAN_PRIMARY_COLOR',
  'CORVAN_DEPUTY_COLOR',
  'DANGER_COLOR',
  'WARNING_COLOR',
  'SUCCESS_COLOR',
  'IMPORTANT_COLOR',
  'PRICE_COLOR',
  'TEXT_COLOR',
  'PARAGRAPH_TEXT_COLOR',
  'CAPTION_TEXT_COLOR',
] as const)('%s has enough contrast to white and to the background of a page', (name) => {
  // 4.5 is the least contrast that level AA of the WCAG accepts for text of normal size.
  expect(contrast(Theme[name], Theme.WHITE)).toBeGreaterThanOrEqual(4.5);
  expect(contrast(Theme[name], Theme.BACKGROUND_COLOR)).toBeGreaterThanOrEqual(4.5);
});

// The turned phone shows that orientation must not matter, and the Android phone, as large as the
// first iPhone, that size alone doesn't make a notch.
test.each([
  { phone: 'notched iPhone', os: 'ios', size: [390, 844], bar: 88, hasNotch: true },
  { phone: 'notched iPhone, turned', os: 'ios', size: [844, 390], bar: 88, hasNotch: true },
  { phone: 'older iPhone', os: 'ios', size: [414, 736], bar: 64, hasNotch: false },
  { phone: 'tall Android phone', os: 'android', size: [390, 844], bar: 54, hasNotch: false },
])('bars fit a $phone', ({ os, size: [width = 0, height = 0], bar, hasNotch }) => {
  Object.assign(Platform, { OS: os });
  vi.spyOn(Screen, 'width', 'get').mockReturnValue(width);
  vi.spyOn(Screen, 'height', 'get').mockReturnValue(height);
  expect(Theme.NAV_BAR_HEIGHT).toBe(bar);
  expect(styles.titleBarStyle.height).toBe(bar);
  expect(Helper.ifIPhoneX({ height: 83 })).toEqual(hasNotch ? { height: 83 } : {});
});

test('layout presets are named after direction, distribution and alignment', () => {
  // The middle part of a name may be two words: "SpaceBetween" is the distribution, "Center" the
  // alignment.
  expect(styles.layoutColumnSpaceBetweenCenter).toEqual({
    flexDirection: 'column',
    justifyContent: 'space-between',
    alignItems: 'center',
  });
  expect(styles.layoutRowEndStretch).toEqual({
    flexDirection: 'row',
    justifyContent: 'flex-end',
    alignItems: 'stretch',
  });
});
