/*
 * Presses the back button in drawn scenes, twice in quick succession, to check that one double
 * press neither leaves two scenes nor asks a scene's question twice.
 */
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { expectText, press } from '#host/testing.tsx';
import { useLeaveQuestion } from '#shell/router/hooks.tsx';
import { Notification } from '#shell/services/notification.ts';
import { drawScenes } from '../testing';
import { Text } from '../text/Text';
import { BackButton } from './BackButton';

test('a double press goes back only one scene, and the next press another one', async () => {
  const scene = (title: string) => ({
    key: title,
    title,
    screen: () => <Text>{title}的内容</Text>,
  });
  // Three scenes are needed: with only one above the first, going back twice would end at the same
  // place as going back once.
  const router = drawScenes([scene('首页'), scene('订单'), scene('物流')]);
  await expect.element(page.getByText('首页的内容')).toBeVisible();
  router.open('订单');
  router.open('物流');
  await expect.element(page.getByText('物流的内容')).toBeVisible();
  const back = page.getByRole('button', { name: '返回' });
  await back.dblClick();
  await expect.element(page.getByText('订单的内容')).toBeVisible();
  await back.click();
  await expect.element(page.getByText('首页的内容')).toBeVisible();
});

test('a back button asks the question of its scene once, and its `onPress` runs only after the user has agreed', async () => {
  const goHome = vi.fn();
  // The answer comes from a real dialog, so the test can look at the state between the question
  // and the user's consent.
  const ask = vi.fn(() => Notification.confirm({ message: '保存修改？', okText: '离开' }));
  function Form() {
    useLeaveQuestion(ask);
    return null;
  }
  drawScenes([{ key: 'form', screen: Form, left: <BackButton onPress={goHome} /> }]);
  await page.getByRole('button', { name: '返回' }).dblClick();
  await expectText('保存修改？');
  expect(ask).toHaveBeenCalledOnce();
  // The dialog is open here and nothing has been agreed to, so the button's own action must still
  // be waiting.
  expect(goHome).not.toHaveBeenCalled();
  await press('离开');
  // Polled, because the action follows the answer asynchronously.
  await expect.poll(() => goHome.mock.calls).toHaveLength(1);
});
