import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { glance } from '#host/testing.tsx';
import { styles } from '#shell/common/styles.ts';
import { Press } from '../buttons/Press';
import { draw } from '../testing';
import { Text } from '../text/Text';
import { Question } from './Prompt';

const pause = (time: number) => new Promise((done) => setTimeout(done, time));
const pressAt = (x: number, y: number) =>
  document.elementFromPoint(x, y)!.dispatchEvent(new MouseEvent('click', { bubbles: true }));

test('who presses once more what a question comes up over agrees to nothing', async () => {
  draw(null);
  await glance();
  const answer = vi.fn();
  const { signal } = new AbortController();
  void Question.ask({ message: '顾客仍可付款', okText: '再收一笔', signal }).then(answer);
  const agree = page.getByRole('button', { name: '再收一笔' });
  await expect.element(agree).toBeInTheDocument();
  await pause(400);
  const { x, y } = agree.element().getBoundingClientRect();
  pressAt(x + 20, y + 20);
  await pause(400);
  expect(answer).not.toHaveBeenCalled();
  await agree.click();
  await expect.poll(() => answer.mock.calls).toEqual([[true]]);
});

test('a press on a question that is taken back presses nothing under it', async () => {
  const type = vi.fn();
  draw(
    <Press style={styles.fill} onPress={type}>
      <Text>键盘</Text>
    </Press>,
  );
  await glance();
  const settled = new AbortController();
  const answer = Question.ask({ message: '再收一笔？', signal: settled.signal });
  await expect.element(page.getByText('再收一笔？')).toBeVisible();
  const pressThere = () => pressAt(innerWidth / 2, innerHeight / 2);
  settled.abort();
  expect(await answer).toBe(false);
  await pause(400);
  pressThere();
  expect(type).not.toHaveBeenCalled();
  await pause(600);
  pressThere();
  expect(type).toHaveBeenCalledTimes(1);
});

test('however much a question says, its buttons are on the screen', async () => {
  draw(null);
  await glance();
  const message = Array.from({ length: 80 }, (_, line) => `第${line}笔`).join('\n');
  void Question.ask({ message, okText: '再收一笔', signal: new AbortController().signal });
  const agree = page.getByRole('button', { name: '再收一笔' });
  await expect.element(agree).toBeInTheDocument();
  expect(agree.element().getBoundingClientRect().bottom).toBeLessThanOrEqual(innerHeight);
  await agree.click();
});
