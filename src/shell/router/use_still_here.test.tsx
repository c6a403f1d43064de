/*
 * Checks when an awaited answer may still act on the screen. `Shop` passes a promise controlled by
 * the test through `useStillHere` and hands the result to `share`, so a test can press a button,
 * change something while the answer is pending, then settle it and look at what happened. `answer`
 * and `share` are shared at module level, so a test that draws `Shop` has to create a new `answer`
 * before it presses 分享.
 */
import { useState } from 'react';
import { Pressable } from 'react-native';
import { expect, onTestFinished, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { useAsyncAction } from '#components/buttons/use_async_action.ts';
import { drawScenes } from '#components/testing.tsx';
import { Text } from '#components/text/Text.tsx';
import { coverMiniApp } from '#host/testing.tsx';
import { useRouter } from './hooks';
import type { SceneStack } from './scene_stack';
import { useStillHere } from './use_still_here';

const share = vi.fn();
let answer: PromiseWithResolvers<string>;

function Shop() {
  const router = useRouter();
  const [shop, setShop] = useState('一店');
  const [note, setNote] = useState('');
  const ifStillHere = useStillHere(shop);
  // A press keeps the `ifStillHere` of the drawing it started from. Its subject therefore stays
  // 一店, even if the scene shows 二店 when the answer arrives.
  const [start, isBusy] = useAsyncAction(async () => share(await ifStillHere(answer.promise)));
  const buttons = {
    分享: start,
    换店: () => setShop('二店'),
    改备注: () => setNote('新'),
    看订单: () => router.open('order'),
  };
  return (
    <>
      <Text>{`${shop}${note}，${isBusy ? '在等' : '空闲'}`}</Text>
      {Object.entries(buttons).map(([name, press]) => (
        <Pressable key={name} accessibilityRole="button" onPress={() => press()}>
          <Text>{name}</Text>
        </Pressable>
      ))}
    </>
  );
}

const press = (name: string) => page.getByRole('button', { name }).click();
const expectText = (text: string) => expect.element(page.getByText(text)).toBeInTheDocument();

test.each([
  ['nothing has changed', async () => {}, true],
  ['the note has changed', () => press('改备注'), true],
  ['another shop was chosen', () => press('换店'), false],
  ['another scene covers it', () => press('看订单'), false],
  ['the scene was left', async (router: SceneStack) => router.replace('order'), false],
  [
    'another mini app covers it',
    async () => {
      // The app has to stay covered while the answer arrives, so it is uncovered only after the
      // test.
      const returnToApp = coverMiniApp();
      onTestFinished(returnToApp);
    },
    false,
  ],
] as const)(
  'an answer opens something only if the scene still shows the same shop: %s',
  async (_, change, opens) => {
    // The mock is shared by the cases. Calls from an earlier case would otherwise appear in the
    // exact list below.
    share.mockClear();
    answer = Promise.withResolvers();
    const router = drawScenes([
      { key: 'shop', screen: Shop },
      { key: 'order', screen: () => <Text>订单</Text> },
    ]);
    // `useStillHere` also asks the stack whether it is in front, so the cases that expect an
    // opening depend on this.
    onTestFinished(router.putInFront());
    await press('分享');
    // Waiting for the busy text ensures that the change falls between the press and the answer.
    await expectText('一店，在等');
    await change(router);
    // The change takes a moment to be drawn.
    await new Promise((done) => setTimeout(done, 100));
    answer.resolve('链接');
    // Nothing signals that `share` was not called, so a fixed wait gives a wrong call time to
    // happen.
    await new Promise((done) => setTimeout(done, 100));
    expect(share.mock.calls).toEqual(opens ? [['链接']] : []);
    // No failure is shown either.
    expect(page.getByText('操作失败').query()).toBeNull();
  },
);

test('after two presses only the last one opens something', async () => {
  // A second press on the same button replaces its entry, so the last `resolve` below settles the
  // new press and not the old one.
  const answers: Record<string, PromiseWithResolvers<void>> = {};
  const opened: string[] = [];
  function AccountButton({ name }: { name: string }) {
    const ifStillHere = useStillHere();
    const [open] = useAsyncAction(async () => {
      answers[name] = Promise.withResolvers();
      await ifStillHere(answers[name].promise);
      opened.push(name);
    });
    return (
      <Pressable accessibilityRole="button" onPress={() => open()}>
        <Text>{name}</Text>
      </Pressable>
    );
  }
  const Account = () => ['充值', '提现'].map((name) => <AccountButton key={name} name={name} />);
  drawScenes([{ key: 'account', screen: Account }]);
  await press('充值');
  await press('提现');
  answers.提现!.resolve();
  await expect.poll(() => opened).toEqual(['提现']);
  // Both buttons are in one scene and so share one entry for the latest press. 充值 finds the press
  // of 提现 there and throws `USER_LEFT`.
  answers.充值!.resolve();
  await new Promise((done) => setTimeout(done, 100));
  expect(opened).toEqual(['提现']);
  // The first button still works.
  await press('充值');
  answers.充值!.resolve();
  await expect.poll(() => opened).toEqual(['提现', '充值']);
});

test('a failure is shown even if the user has chosen another shop', async () => {
  answer = Promise.withResolvers();
  drawScenes([{ key: 'shop', screen: Shop }]);
  await press('分享');
  await press('换店');
  await expectText('二店，在等');
  // A rejection leaves `useStillHere` at its `await`, before it compares the shops. The user
  // therefore sees this message and not the silent `USER_LEFT`.
  answer.reject({ message: '店铺已关闭' });
  await expectText('店铺已关闭');
  await expectText('二店，空闲');
});
