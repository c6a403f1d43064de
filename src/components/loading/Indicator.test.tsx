/*
 * Checks in a browser which texts and buttons the two error views and the status block draw. The
 * same failures go through `ErrorIndicator` and `Indicator.Error`, because they share the
 * replacement of technical messages but only the first adds the contact advice. The other tests
 * cover the way back for code 302, the order and busy state of the buttons, and the retry button
 * that depends on its handler.
 */
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { draw, drawScenes } from '../testing';
import { ErrorIndicator } from './ErrorIndicator';
import { Indicator } from './Indicator';

/**
 * Ends with an ASCII full stop. The contact advice is left out only on an exact match, so one
 * other character at the end changes the result.
 */
const generalText = '获取数据失败，请截屏反馈技术支持.';

// Each row holds a name, the failure, the text expected in `ErrorIndicator` and the text expected
// in `Indicator.Error`. The rows with 80 and 81 characters sit on both sides of the length limit.
test.each([
  ['a short message', '网络不给力', '网络不给力，请联系岚拓人员', '网络不给力'],
  [
    'a message of 80 characters',
    '长'.repeat(80),
    `${'长'.repeat(80)}，请联系岚拓人员`,
    '长'.repeat(80),
  ],
  ['a longer message', '长'.repeat(81), '获取数据失败，请联系岚拓人员', '长'.repeat(81)],
  ['a technical message', { message: 'The data JSON could not be read' }, generalText, generalText],
  ['an empty message', { message: '' }, generalText, generalText],
  [
    // Unlike the general text, this message ends with "。", so the advice to contact support is added.
    'the message for an unreadable answer',
    '获取数据失败，请截屏反馈技术支持。',
    '获取数据失败，请截屏反馈技术支持。，请联系岚拓人员',
    '获取数据失败，请截屏反馈技术支持。',
  ],
  ['a missing message', undefined, generalText, generalText],
])('%s is shown in words for users', async (_, message, inErrorIndicator, inIndicator) => {
  const { redraw } = draw(<ErrorIndicator message={message} />);
  // Without `exact` a part of the text would match too, so the plain message would also be found
  // with the advice behind it.
  await expect.element(page.getByText(inErrorIndicator, { exact: true })).toBeVisible();
  redraw(<Indicator.Error message={message} />);
  await expect.element(page.getByText(inIndicator, { exact: true })).toBeVisible();
});

test.each([302, '302'])('an error with code %j offers a way back, but no retry', async (code) => {
  const Failed = () => <ErrorIndicator message={{ message: '网络不给力', code }} />;
  const router = drawScenes([
    { key: 'home', title: '首页', screen: () => null },
    { key: 'failed', title: '详情', screen: Failed },
  ]);
  await expect.element(page.getByRole('heading', { name: '首页' })).toBeVisible();
  router.open('failed');
  await expect.element(page.getByText('系统异常')).toBeVisible();
  await expect.element(page.getByText('网络不给力，请联系岚拓人员')).toBeVisible();
  // `query` looks once and doesn't wait, so this has to come after the checks that wait for the
  // page.
  expect(page.getByText('重新加载').query()).toBeNull();
  await page.getByText('返回上一页').click();
  await expect.element(page.getByText('系统异常')).not.toBeInTheDocument();
});

test('the buttons are OK, cancel and back, and a busy cancel button leaves the others enabled', async () => {
  const pressed = vi.fn();
  draw(
    <Indicator
      onOk={() => pressed('ok')}
      onCancel={() => pressed('cancel')}
      onBack={() => pressed('back')}
      canceling
    />,
  );
  // The buttons are told apart by position, which follows the drawing order: OK, cancel, back.
  const buttons = page.getByRole('button');
  await expect.element(buttons.nth(0)).toHaveTextContent('确认');
  await expect.element(buttons.nth(1)).toBeDisabled();
  await expect.element(buttons.nth(2)).toHaveTextContent('返回');
  await buttons.nth(0).click();
  // `force` skips the wait for an enabled button, which would otherwise end in a timeout. The
  // missing 'cancel' below shows that the press had no effect.
  await buttons.nth(1).click({ force: true });
  await buttons.nth(2).click();
  expect(pressed.mock.calls.flat()).toEqual(['ok', 'back']);
});

test('the retry button exists only with a handler', async () => {
  const { redraw } = draw(<Indicator.Empty message="暂无数据" />);
  await expect.element(page.getByText('暂无数据')).toBeVisible();
  expect(page.getByRole('button').query()).toBeNull();
  redraw(<Indicator.Empty message="暂无数据" onRetry={() => {}} />);
  await expect.element(page.getByRole('button')).toHaveTextContent('重新加载');
  // `okText` wins over the default retry text because the caller's props are spread last.
  redraw(<Indicator.Error onRetry={() => {}} okText="再试一次" />);
  await expect.element(page.getByRole('button')).toHaveTextContent('再试一次');
});
