import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { styles } from '#shell/common/styles.ts';
import { Press } from '../buttons/Press';
import { draw } from '../testing';
import { Text } from '../text/Text';
import { Question } from './Prompt';

const pause = (time: number) => new Promise((done) => setTimeout(done, time));

test('a press on a question that is taken back presses nothing under it', async () => {
  const type = vi.fn();
  draw(
    <Press style={styles.fill} onPress={type}>
      <Text>键盘</Text>
    </Press>,
  );
  await expect.element(page.getByText('键盘')).toBeVisible();
  const settled = new AbortController();
  const answer = Question.ask({ message: '再收一笔？', signal: settled.signal });
  await expect.element(page.getByText('再收一笔？')).toBeVisible();
  const pressThere = () =>
    document
      .elementFromPoint(innerWidth / 2, innerHeight / 2)!
      .dispatchEvent(new MouseEvent('click', { bubbles: true }));
  settled.abort();
  expect(await answer).toBe(false);
  await pause(400);
  pressThere();
  expect(type).not.toHaveBeenCalled();
  await pause(600);
  pressThere();
  expect(type).toHaveBeenCalledTimes(1);
});
