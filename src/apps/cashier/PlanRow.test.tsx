/*
 * Checks in a browser that the second press of a quick double press, which lands on the row behind
 * the page just left, chooses nothing.
 */
import { StyleSheet } from 'react-native';
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { Press } from '#components/buttons/Press.tsx';
import { drawScenes, pressAt } from '#components/testing.tsx';
import { Text } from '#components/text/Text.tsx';
import { useRouter } from '#shell/router/hooks.tsx';
import { PlanRow } from './PlanRow';

test('who presses twice to leave a payment keeps the way to pay that was chosen', async () => {
  const choose = vi.fn();
  const Form = () => <PlanRow title="分3期" note="" isChosen={false} onPress={choose} />;
  const Payment = () => (
    <Press style={StyleSheet.absoluteFill} onPress={useRouter().back}>
      <Text>返回</Text>
    </Press>
  );
  const bare = { hideNavBar: true, still: true };
  const router = drawScenes([
    { key: 'form', screen: Form, ...bare },
    { key: 'payment', screen: Payment, ...bare },
  ]);
  // Waits until the text is what stands at the point, then presses there with a given time. So the
  // gap between presses doesn't depend on the speed of the test.
  const pressAfter = async (text: string, time: number) => {
    await expect.poll(() => document.elementFromPoint(60, 20)?.textContent).toContain(text);
    pressAt(60, 20, 1e7 + time);
  };
  await expect.element(page.getByText('分3期')).toBeVisible();
  router.open('payment');
  await pressAfter('返回', 0);
  // This press comes 500 after the one that went back and is ignored. The one at 1500 counts.
  await pressAfter('分3期', 500);
  expect(choose).not.toHaveBeenCalled();
  await pressAfter('分3期', 1500);
  expect(choose).toHaveBeenCalled();
});
