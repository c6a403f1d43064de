/*
 * Checks how `readProcess` sums up the steps of the ERP connection when they arrive unsorted.
 */
import { expect, test } from 'vitest';
import { type PreparationStep, readProcess } from './process';

/**
 * Only the fields that sorting and summing up read are filled in, hence the cast.
 */
const step = (id: number, finished = false) =>
  ({ id, finished, finish_time: `第${id}天` }) as PreparationStep;
const taskOf = (steps: PreparationStep[]) => ({ finished_step: 0, total_step: 0, steps });

// In the third case the ids 3, 1, 2 are sorted to 1, 2, 3, so the date is that of step 1. When all
// are finished, it is that of step 3.
test.each([
  [[], { status: 'ERP对接未开始' }],
  [[step(2), step(1)], { status: 'ERP对接未开始' }],
  [
    [step(3), step(1, true), step(2)],
    { status: 'ERP对接中', status_change_at: '第1天', state: 'fill_in', txt: '开始对接' },
  ],
  [
    [step(3, true), step(1, true), step(2, true)],
    { status: '已完成ERP对接', status_change_at: '第3天', state: 'success' },
  ],
])(
  'the connection of the ERP system is summed up, whatever the order of its steps: %#',
  (steps, summary) => {
    const { erp_open_task } = readProcess({
      state: '',
      collect_information_task: taskOf([]),
      erp_change_task: taskOf([]),
      erp_open_task: taskOf(steps),
      supply_chain_finance_task: taskOf([]),
      system_check_task: taskOf([]),
    });
    const { finished_arr, unfinished_arr, result } = erp_open_task;
    expect(result).toEqual(summary);
    // No step may get lost or be listed twice when they are split.
    expect([...finished_arr, ...unfinished_arr]).toHaveLength(steps.length);
  },
);
