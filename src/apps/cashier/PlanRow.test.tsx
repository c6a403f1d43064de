import { StyleSheet } from 'react-native';
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { Press } from '#components/buttons/Press.tsx';
import { drawScenes } from '#components/testing.tsx';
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
  const pressAt = async (text: string, time: number) => {
    await expect.poll(() => document.elementFromPoint(60, 20)?.textContent).toContain(text);
    const clock = vi.spyOn(performance, 'now').mockReturnValue(1e7 + time);
    document
      .elementFromPoint(60, 20)!
      .dispatchEvent(new MouseEvent('click', { bubbles: true, clientX: 60, clientY: 20 }));
    clock.mockRestore();
  };
  await expect.element(page.getByText('分3期')).toBeVisible();
  router.open('payment');
  await pressAt('返回', 0);
  await pressAt('分3期', 500);
  expect(choose).not.toHaveBeenCalled();
  await pressAt('分3期', 1500);
  expect(choose).toHaveBeenCalled();
});
