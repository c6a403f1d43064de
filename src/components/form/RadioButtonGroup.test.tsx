/*
 * The tests press options of a `RadioButtonGroup` and check what it reports, how long a press
 * stays visible without being stored, and how the group lays itself out in a `Field`.
 */
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { draw } from '../testing';
import { Field } from './Field';
import { RadioButtonGroup, type RadioButtonGroupProps } from './RadioButtonGroup';

const options = ['1', '2', '3'].map((value) => ({ label: `选项${value}`, value }));

// Presses build on each other though the test never stores a value: from "1,2", pressing 2 leaves
// ['1'], and pressing 3 then gives ['1', '3']. Pressing the chosen single value reports nothing,
// as 1 and '1' count as the same. Values passed as numbers are reported as numbers.
test.each<[string, Partial<RadioButtonGroupProps>, presses: number[], reported: unknown[]]>([
  ['one value', { value: 1 }, [1, 2], ['2']],
  ['several values', { multi: true, value: '1,2' }, [2, 3], [['1'], ['1', '3']]],
  ['several values, none so far', { multi: true, value: null }, [2], [['2']]],
  ['several values, an empty text so far', { multi: true, value: '' }, [2], [['2']]],
  ['several values, numbers so far', { multi: true, value: [1, 2] }, [1], [[2]]],
])('each change is reported: %s', async (_, props, presses, reported) => {
  const onSelect = vi.fn();
  draw(
    <RadioButtonGroup
      {...(props as RadioButtonGroupProps)}
      options={options}
      onSelect={onSelect}
    />,
  );
  for (const option of presses) await page.getByText(`选项${option}`).click();
  // `flat` removes only the argument list of each call, so a reported list stays a list.
  expect(onSelect.mock.calls.flat()).toEqual(reported);
});

test("a choice that the screen doesn't store is gone at the next render", async () => {
  // Each call makes a new properties object. That is what drops the pressed option, even though
  // `value` is "1" both times.
  const group = () => <RadioButtonGroup title="性别" options={options} value="1" />;
  const { redraw } = draw(group());
  const second = page.getByRole('radio', { name: '选项2' });
  await second.click();
  await expect.element(second).toBeChecked();
  redraw(group());
  await expect.element(second).not.toBeChecked();
});

test("options that don't fit into a form row wrap, and the label stays beside the first line", async () => {
  const many = Array.from({ length: 8 }, (_, value) => ({ label: `选项${value}`, value }));
  draw(<Field label="原因" input={<RadioButtonGroup options={many} />} />);
  await expect.element(page.getByRole('radiogroup', { name: '原因' })).toBeVisible();
  await expect.element(page.getByRole('radio').last()).toBeInViewport({ ratio: 0.9 });
  const [label, first] = ['原因', '选项0'].map((text) =>
    page.getByText(text).element().getBoundingClientRect(),
  );
  // Compares the vertical centres, because the two texts may differ in height.
  expect(first!.top + first!.height / 2).toBeCloseTo(label!.top + label!.height / 2);
});
