/*
 * Draws a form in a browser, first with the spinner shown and then without it, and counts the
 * presses that reach its button.
 */
import { View } from 'react-native';
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { Button } from '../buttons/Button';
import { draw } from '../testing';
import { ProgressHUD } from './ProgressHUD';

test('presses are blocked while the spinner is shown', async () => {
  const onPress = vi.fn();
  const form = (isVisible: boolean) => (
    <View style={{ flex: 1, justifyContent: 'center' }}>
      <Button text="提交" onPress={onPress} />
      <ProgressHUD isVisible={isVisible} message="提交中" />
    </View>
  );
  const { redraw } = draw(form(true));
  await expect.element(page.getByText('提交中')).toBeVisible();
  // `force` skips the check that nothing covers the button. Without it the click would wait for
  // the layer to go away.
  await page.getByRole('button', { name: '提交' }).click({ force: true });
  expect(onPress).not.toHaveBeenCalled();
  redraw(form(false));
  await page.getByRole('button', { name: '提交' }).click();
  expect(onPress).toHaveBeenCalledTimes(1);
});
