import { expect, inject, test } from 'vitest';
import type { Platform } from '../../scripts/make_bundle.ts';
import { firstScreenFaults, preparePhone } from './first_screen.ts';
import { Phone } from './phone.ts';
import { screens } from './phone_modules.ts';
import { readProgram } from './program.ts';

async function shippedProgram(platform: Platform) {
  const program = await readProgram(inject('programFolder'), platform);
  const phone = new Phone(program);
  const { keys, faults } = phone;
  phone.switchOff();
  return { program, keys, faults };
}

/** Tests what all mini apps of a platform share. */
export async function checkProgram(platform: Platform) {
  const { program, keys, faults } = await shippedProgram(platform);

  test('the program loads', () => {
    expect(faults).toEqual([]);
    expect(keys).not.toEqual([]);
  });
  test('the keyboard covers nothing', async () => {
    const { phone, open } = preparePhone(program, keys[0]!);
    open();
    await phone.settled();
    const keyboardHeight = 300;
    const hasRoom = () => phone.views.some(({ props }) => props.paddingBottom === keyboardHeight);
    expect(hasRoom()).toBe(false);
    phone.emit('keyboardDidShow', {
      endCoordinates: {
        screenY: phone.screen.frame.height - keyboardHeight,
        height: keyboardHeight,
      },
    });
    await phone.settled();
    // On iOS, scrolling views make room for the keyboard themselves.
    expect(hasRoom()).toBe(platform === 'android');
    phone.switchOff();
  });
}

const situations = {
  usual: { title: '%s opens', network: 'ok', widths: { android: 390, ios: 390 } },
  // The platforms differ in their width, so that together they cover more.
  narrow: {
    title: '%s opens on a narrower phone',
    network: 'ok',
    widths: { android: 320, ios: 360 },
  },
  failingBackend: {
    title: '%s shows that the back-end fails',
    network: 'fail',
    widths: { android: 320, ios: 320 },
  },
} as const;

/** Opens every mini app on a platform. Each situation has its own test file, because files run in parallel. */
export async function checkFirstScreens(platform: Platform, situation: keyof typeof situations) {
  const { program, keys } = await shippedProgram(platform);
  const { title, network, widths } = situations[situation];
  const screen = screens.find(({ frame }) => frame.width === widths[platform])!;
  test.concurrent.each(keys)(title, async (key) => {
    expect(await firstScreenFaults(program, key, network, { screen })).toEqual([]);
  });
}
