import { createElement } from 'react';
import { Alert, Platform } from 'react-native';
import { expect, onTestFinished, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { Button } from '#components/buttons/Button.tsx';
import { Key, Keys } from '#components/buttons/Key.tsx';
import { Press } from '#components/buttons/Press.tsx';
import { draw, pressAt, touchAt } from '#components/testing.tsx';
import '#frame/MiniAppFrame.tsx';
import { dismissAlert } from '#host/browser/alert.tsx';
import { changeAppState } from '#host/browser/app_state.ts';
import { glance, press, seen } from '#host/testing.tsx';
import { SURPRISE } from '../common/press_throttle';
import { styles } from '../common/styles';
import { Utils } from '../common/utils';
import { openMiniApps } from '../open_mini_apps';
import { signInAs } from '../testing';
import { Notification } from './notification';

const platforms = ['android', 'ios'] as const;
const dialogs = () =>
  page
    .getByRole('alertdialog')
    .elements()
    .map((dialog) => dialog.querySelector('p')?.textContent);

test('an alert resolves once it is read, a question with what was chosen', async () => {
  const read = Notification.alert({ title: '注意', message: '库存不足', okText: '好' });
  await seen('注意');
  await press('好');
  expect(await read).toBe(true);
  for (const [button, isAgreed] of [
    ['取消', false],
    ['确认', true],
  ] as const) {
    const answer = Notification.confirm('删除吗？');
    await press(button);
    expect(await answer).toBe(isAgreed);
  }
  const choices = ['大屏播放', '手机播放'];
  for (const [button, chosen] of [
    ['手机播放', '手机播放'],
    ['取消', undefined],
  ] as const) {
    const answer = Notification.choose({ message: '播放吗？', choices });
    await press(button);
    expect(await answer).toBe(chosen);
  }
});

test.each(platforms)('on %s each has its turn, also what an answer brings', async (OS) => {
  Object.assign(Platform, { OS });
  const first = Notification.alert('一').then(() => Notification.confirm('三'));
  const second = Notification.confirm('二');
  await expect.poll(dialogs).toEqual(['一']);
  // The second press of a double one is not for the next question.
  await page.getByRole('button', { name: '知道了' }).dblClick();
  await expect.poll(dialogs).toEqual(['二']);
  await press('取消');
  expect(await second).toBe(false);
  await expect.poll(dialogs).toEqual(['三']);
  await press('确认');
  expect(await first).toBe(true);
});

test('presses that were on their way answer no question that comes up under them', async () => {
  Object.assign(Platform, { OS: 'android' });
  const show = Alert.alert;
  const raise = vi.spyOn(Alert, 'alert').mockImplementation((...dialog) => {
    show(...dialog);
    // Who waits for something taps on and on.
    if (raise.mock.calls.length < 4) dialog[2]![1]!.onPress!();
  });
  onTestFinished(() => raise.mockRestore());
  let answer: Promise<boolean> | undefined;
  const ask = async () => {
    // What it asks about was looked up first.
    await Utils.delay(800);
    answer = Notification.confirm('再次退款吗？');
  };
  draw(createElement(Button, { text: '退款', onPress: ask }));
  await press('退款');
  await expect.poll(() => raise.mock.calls.length).toBe(4);
  // Who is in a hurry has seen it by then.
  await Utils.delay(400);
  expect(dialogs()).toEqual(['再次退款吗？']);
  raise.mock.calls[3]![2]![0]!.onPress!();
  expect(await answer).toBe(false);
});

test('the second press of a double one on a dialog presses nothing under it', async () => {
  Object.assign(Platform, { OS: 'android' });
  const choose = vi.fn();
  draw(createElement(Press, { style: styles.fill, onPress: choose }));
  await glance();
  const read = Notification.alert('收款成功');
  await page.getByRole('button', { name: '知道了' }).dblClick();
  expect(await read).toBe(true);
  expect(choose).not.toHaveBeenCalled();
  await page.getByRole('button').click();
  expect(choose).toHaveBeenCalledOnce();
});

/** An iPhone's next dialog, which goes without a trace over what can be pressed. Gives the press on its button. */
async function playDialogOver(onPress: () => void) {
  Object.assign(Platform, { OS: 'ios' });
  draw(createElement(Press, { style: styles.fill, onPress }));
  await glance();
  const raise = vi.spyOn(Alert, 'alert').mockImplementationOnce(() => {});
  onTestFinished(() => raise.mockRestore());
  return async () => {
    await expect.poll(() => raise.mock.calls.length).toBe(1);
    raise.mock.calls[0]![2]![0]!.onPress!();
  };
}

test('what is pressed as soon as an iPhone’s dialog has gone counts', async () => {
  const type = vi.fn();
  const pressDialog = await playDialogOver(type);
  void Notification.alert('收款成功');
  // It answers only once it has gone.
  await Utils.delay(SURPRISE + 400);
  await pressDialog();
  const click = new MouseEvent('click', { bubbles: true, clientX: 50, clientY: 50 });
  page.getByRole('button').element().dispatchEvent(click);
  expect(type).toHaveBeenCalledOnce();
});

test('nothing under an iPhone’s dialog is pressed until it has come again for who pressed it unread', async () => {
  const refund = vi.fn();
  const pressDialog = await playDialogOver(refund);
  const read = Notification.alert('退款失败');
  await pressDialog();
  pressAt(innerWidth * 0.6, innerHeight * 0.7, performance.now() + 200);
  expect(refund).not.toHaveBeenCalled();
  await press('知道了');
  expect(await read).toBe(true);
});

test('a dialog waits until an amount is typed, and the keys wait where it took a digit unread', async () => {
  Object.assign(Platform, { OS: 'android' });
  let typed = 0;
  const type = () => {
    touchAt(50, 50, performance.now());
    return typed;
  };
  draw(
    createElement(Keys, null, createElement(Key, { style: styles.fill, onPress: () => typed++ })),
  );
  await glance();
  const raise = vi.spyOn(Alert, 'alert').mockImplementation(() => {});
  onTestFinished(() => raise.mockRestore());
  const isShown = (times: number) => expect.poll(() => raise.mock.calls.length).toBe(times);
  const pressDialog = () => raise.mock.lastCall![2]![0]!.onPress!();

  expect(type()).toBe(1);
  const read = Notification.alert('退款失败');
  expect(raise).not.toHaveBeenCalled();
  expect(type()).toBe(2);
  await isShown(1);
  pressDialog();
  expect(type()).toBe(2);
  await isShown(2);
  await Utils.delay(SURPRISE);
  pressDialog();
  expect(await read).toBe(true);
  expect(type()).toBe(3);
});

test.each(platforms)('on %s it waits until the user is back', async (OS) => {
  Object.assign(Platform, { OS });
  changeAppState('background');
  const answer = Notification.confirm('付款成功了吗？');
  await glance();
  expect(dialogs()).toEqual([]);
  changeAppState('active');
  await expect.poll(dialogs).toEqual(['付款成功了吗？']);
  changeAppState('background');
  changeAppState('active');
  await glance();
  expect(dialogs()).toEqual(['付款成功了吗？']);
  await press('确认');
  expect(await answer).toBe(true);
});

test('what Android dropped, took away or replaced comes again', async () => {
  Object.assign(Platform, { OS: 'android' });
  const raise = vi.spyOn(Alert, 'alert').mockImplementationOnce(() => {});
  const read = Notification.alert('网络不给力');
  await expect.poll(() => raise.mock.calls.length).toBe(1);
  changeAppState('background');
  changeAppState('active');
  await expect.poll(dialogs).toEqual(['网络不给力']);
  dismissAlert();
  await expect.poll(() => raise.mock.calls.length).toBe(3);
  await expect.poll(dialogs).toEqual(['网络不给力']);
  await press('知道了');
  expect(await read).toBe(true);
});

test('nobody is asked for another user, or for a mini app that has closed', async () => {
  openMiniApps.push({});
  changeAppState('background');
  const ofClosed = Notification.confirm('付款吗？');
  openMiniApps.pop();
  signInAs('李');
  const ofOther = Notification.alert('已付款');
  signInAs('王');
  changeAppState('active');
  expect(await Promise.all([ofClosed, ofOther])).toEqual([false, false]);
  expect(dialogs()).toEqual([]);
});

test('a question that was settled meanwhile is taken back', async () => {
  draw(null);
  await glance();
  const paid = new AbortController();
  const ask = () => Notification.confirm({ message: '取消收款吗？', signal: paid.signal });
  const asked = [ask()];
  await press('确认');
  expect(await asked[0]).toBe(true);
  asked.push(ask());
  await seen('取消收款吗？');
  paid.abort();
  expect(await asked[1]).toBe(false);
  await expect.element(page.getByText('取消收款吗？')).not.toBeInTheDocument();
  expect(await ask()).toBe(false);
});
