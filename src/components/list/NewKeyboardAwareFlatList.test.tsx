/*
 * Checks in a browser that `NewKeyboardAwareFlatList` scrolls a focused input above an iOS
 * keyboard. Browsers show no such keyboard, so the test collects the listeners that the list
 * registers and calls one itself with made-up coordinates.
 */
import { Keyboard, TextInput as NativeTextInput, Platform } from 'react-native';
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { draw } from '../testing';
import { TextInput } from '../text/Text';
import { NewKeyboardAwareFlatList } from './NewKeyboardAwareFlatList';

test('on iOS the last input of the list moves above the keyboard', async () => {
  Object.assign(Platform, { OS: 'ios' });
  // Filled when the list mounts, by event name, so that the test can play the keyboard.
  const listeners: Record<string, (event?: any) => void> = {};
  vi.spyOn(Keyboard, 'addListener').mockImplementation((event, listener) => {
    listeners[event] = listener as never;
    return { remove: vi.fn() } as never;
  });
  const state = NativeTextInput.State as any;
  // In browsers React Native knows this function only by its older name.
  state.currentlyFocusedInput = state.currentlyFocusedField;
  draw(
    <NewKeyboardAwareFlatList
      data={Array.from({ length: 14 }, (_, i) => `导购${i}`)}
      keyExtractor={(name) => name}
      renderItem={({ item }) => <TextInput accessibilityLabel={item} style={{ height: 60 }} />}
      extraHeight={20}
    />,
  );
  const last = page.getByLabelText('导购13');
  // The click gives the input the focus; without it the list finds no input to measure.
  await last.click();
  const keyboardTop = innerHeight - 300;
  listeners.keyboardDidShow!({ endCoordinates: { screenY: keyboardTop, height: 300 } });
  // Polls, because the list first draws its padding and then scrolls. The 20 is the `extraHeight`
  // from above.
  await expect
    .poll(() => last.element().getBoundingClientRect().bottom)
    .toBeCloseTo(keyboardTop - 20, 0);
});
