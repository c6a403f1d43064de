/*
 * Asks a question of 80 lines and checks that its confirming button still fits in the window and
 * can be pressed.
 */
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { glance } from '#host/testing.tsx';
import { draw } from '../testing';
import { Question } from './Prompt';

test('however much a question says, its buttons are on the screen', async () => {
  draw(null);
  await glance();
  const message = Array.from({ length: 80 }, (_, line) => `第${line}笔`).join('\n');
  void Question.ask({ message, okText: '再收一笔', signal: new AbortController().signal });
  const agree = page.getByRole('button', { name: '再收一笔' });
  await expect.element(agree).toBeInTheDocument();
  // Both values count from the top of the viewport, so a button pushed below its lower edge fails
  // here.
  expect(agree.element().getBoundingClientRect().bottom).toBeLessThanOrEqual(innerHeight);
  await agree.click();
});
