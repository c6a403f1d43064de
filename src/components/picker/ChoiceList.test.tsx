/*
 * Checks that presses following closely on the one that opened the list choose nothing, while a
 * later one does.
 */
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { notePress } from '#shell/common/press_throttle.ts';
import { draw, pressAt, runAt } from '../testing';
import { ChoiceList } from './ChoiceList';

/** A busy phone hands presses over later than they were made. */
const LATE = 40;

// Times in milliseconds after the press that opened the list.
test.each([
  ['a slow double press', [500 + LATE]],
  ['a press made three times', [350, 700]],
])('%s on what opens the list chooses nothing that comes up under the finger', async (_, times) => {
  // Stands for the opening press, at the same spot as all later ones.
  runAt(1e7, () => notePress({}, { pageX: 50, pageY: 90 }));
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
  await expect.element(page.getByRole('radio', { name: '古墩店' })).toBeVisible();
  // At 90 from the top the finger is on the second row, as rows are 60 high.
  const pressAfter = (time: number) => pressAt(50, 90, 1e7 + time);
  times.forEach(pressAfter);
  expect(choose).not.toHaveBeenCalled();
  // By now 860 or 700 ms have passed since the last ignored press, so this one counts.
  pressAfter(1400);
  expect(choose).toHaveBeenCalledWith(choices[1]);
});
