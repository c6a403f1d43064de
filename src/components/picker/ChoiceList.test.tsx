import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { notePress } from '#shell/common/press_throttle.ts';
import { draw } from '../testing';
import { ChoiceList } from './ChoiceList';

/** A busy phone hands presses over later than they were made. */
const LATE = 40;

test.each([
  ['a slow double press', [500 + LATE]],
  ['a press made three times', [350, 700]],
])('%s on what opens the list chooses nothing that comes up under the finger', async (_, times) => {
  const clock = vi.spyOn(performance, 'now').mockReturnValue(1e7);
  notePress({}, { pageX: 50, pageY: 90 });
  clock.mockRestore();
  const choose = vi.fn();
  const choices = ['文新店', '古墩店'].map((name) => ({ code: name, name }));
  draw(
    <ChoiceList
      choices={choices}
      textOf={({ name }) => name}
      isCurrent={() => false}
      onChoose={choose}
    />,
  );
  const row = page.getByRole('radio', { name: '古墩店' });
  await expect.element(row).toBeVisible();
  const pressAfter = (time: number) => {
    const clock = vi.spyOn(performance, 'now').mockReturnValue(1e7 + time);
    row
      .element()
      .dispatchEvent(new MouseEvent('click', { bubbles: true, clientX: 50, clientY: 90 }));
    clock.mockRestore();
  };
  times.forEach(pressAfter);
  expect(choose).not.toHaveBeenCalled();
  pressAfter(1400);
  expect(choose).toHaveBeenCalledWith(choices[1]);
});
