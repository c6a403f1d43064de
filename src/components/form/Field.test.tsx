/*
 * The tests cover the two forms a `Field` takes: a text input that passes each change through
 * `change`, and a plain text that leaves presses to the row. `Form` stores the reported text, so
 * the input shows what `onChange` delivered.
 */
import { type Ref, useImperativeHandle, useState } from 'react';
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { Regex } from '#shell/common/regex.ts';
import { draw } from '../testing';
import { Field, type FieldProps } from './Field';

const input = page.getByRole('textbox');

function Form(props: FieldProps) {
  const [value, setValue] = useState('');
  return <Field label="号码" {...props} value={value} onChange={setValue} />;
}

test('a phone field closes the keyboard at the 11th digit, but not for a longer text', async () => {
  draw(<Form type="tel" />);
  await userEvent.type(input, '1380013800');
  await expect.element(input).toHaveFocus();
  await userEvent.keyboard('0');
  await expect.element(input).not.toHaveFocus();
  // The 12 characters arrive as one change, so the length is never exactly 11 and the input keeps
  // the focus.
  await userEvent.fill(input, '138001380001');
  await expect.element(input).toHaveFocus();
});

test('a formatter rewrites the text at once, whatever its trigger', async () => {
  draw(<Form formatter={Regex.formatAmount} formatTrigger="onBlur" />);
  await userEvent.type(input, 'a1.2345678');
  await expect.element(input).toHaveValue('1.23');
});

/**
 * Takes the place of a picker: the row reaches `show` through the ref, and `onShow` counts the
 * calls.
 */
function Sheet({ ref, onShow }: { ref?: Ref<{ show(): void }>; onShow: () => void }) {
  useImperativeHandle(ref, () => ({ show: onShow }));
  return null;
}

// The numbers are the expected calls of `onShow` and `onPress`. With a popup, `onPress` isn't
// called, even when the field is disabled and the popup stays shut. The last case passes `popup:
// undefined`, which replaces the sheet because the props are spread last.
test.each<[string, FieldProps, shown: number, pressed: number]>([
  ['opens its popup if it is readonly', { readonly: true }, 1, 0],
  ['opens nothing if it is disabled', { disabled: true }, 0, 0],
  ['reports the press if it has no popup', { readonly: true, popup: undefined }, 0, 1],
])('a pressed field %s', async (_, props, shown, pressed) => {
  const onShow = vi.fn();
  const onPress = vi.fn();
  draw(
    <Field
      label="地区"
      value="浙江省/杭州市"
      popup={<Sheet onShow={onShow} />}
      onPress={onPress}
      {...props}
    />,
  );
  await page.getByText('浙江省/杭州市').click();
  expect([onShow, onPress].map((handler) => handler.mock.calls.length)).toEqual([shown, pressed]);
  expect(input.query()).toBeNull();
});
