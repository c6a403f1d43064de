/*
 * Draws four steps, the second with a fixed "error" status, and reads the statuses back from the
 * labels of their marks. The cases put the active index inside the list, past its end and before
 * its start.
 */
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { SvgIcon } from '../icon/SvgIcon';
import { draw } from '../testing';
import { Step } from './Step';
import { Steps } from './Steps';

const statuses = () =>
  page
    .getByLabelText(/^(未开始|进行中|已完成|出错)$/)
    .elements()
    .map((mark) => mark.getAttribute('aria-label'));

test.each([
  [{ active: 2 }, ['已完成', '出错', '进行中', '未开始']],
  // `current` is another name for `active`.
  [{ current: 9 }, ['已完成', '出错', '已完成', '已完成']],
  [{ active: -1 }, ['未开始', '出错', '未开始', '未开始']],
])('with %j a step without a status gets one from its position', async (activeStep, expected) => {
  draw(
    <Steps {...activeStep} finishIcon={<SvgIcon.Check />}>
      {expected.map((_, index) => (
        <Step key={index} title={`第${index}步`} status={index === 1 ? 'error' : undefined} />
      ))}
      {/* What a condition leaves out is not counted as a step. */}
      {false}
    </Steps>,
  );
  await expect.element(page.getByText('第3步')).toBeVisible();
  expect(statuses()).toEqual(expected);
  // Only `finishIcon` is given, so the finished steps draw an svg and the others a dot. This shows
  // that `Steps` hands the icon down.
  const finished = expected.filter((status) => status === '已完成');
  expect(document.querySelectorAll('svg')).toHaveLength(finished.length);
});
