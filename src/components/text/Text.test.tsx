import { useState } from 'react';
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { draw } from '../testing';
import { cutText } from './cut_text';
import { TextInput, type TextInputProps } from './Text';

const input = page.getByRole('textbox');

function ControlledInput({ onChangeText, ...props }: TextInputProps) {
  const [value, setValue] = useState('');
  const change = (text: string) => {
    setValue(text);
    onChangeText?.(text);
  };
  return <TextInput {...props} value={value} onChangeText={change} />;
}

test.each([
  ['controlled', ControlledInput],
  ['uncontrolled', TextInput],
])(
  'a limited, %s field accepts letters that are being composed, and reports the text that it shows',
  async (_, Field) => {
    const onChangeText = vi.fn();
    draw(<Field maxLength={4} onChangeText={onChangeText} />);
    const shows = async (text: string) => {
      await expect.element(input).toHaveValue(text);
      expect(onChangeText).toHaveBeenLastCalledWith(text);
    };
    await userEvent.type(input, '欧阳小ming');
    await shows('欧阳小ming');
    for (const [typed, shown] of [
      // An iPhone's nine-key keyboard types these digits until the user picks a character.
      ['欧阳小➏➍➏', '欧阳小➏➍➏'],
      ['欧阳小明li', '欧阳小明li'],
      // The keyboard replaces the letters by characters.
      ['欧阳小明明', '欧阳小明'],
      // Typing at the beginning doesn't push out the end.
      ['小欧阳小明', '欧阳小明'],
      ['欧阳小明 ', '欧阳小明'],
      ['欧阳明', '欧阳明'],
      ['欧xiao阳明', '欧xiao阳明'],
    ] as const) {
      await userEvent.fill(input, typed);
      await shows(shown);
    }
    // Leaving the field ends the composing, so the typed letters are cut to fit.
    await userEvent.tab();
    await shows('欧x阳明');
  },
);

test('a field for digits takes no more than its limit', async () => {
  draw(<ControlledInput keyboardType="number-pad" maxLength={4} />);
  await userEvent.type(input, '123456');
  await expect.element(input).toHaveValue('1234');
});

test('a phone number copied from a contact fits into its field', async () => {
  draw(<ControlledInput keyboardType="number-pad" maxLength={11} />);
  await userEvent.fill(input, '+86 138 0571 3507');
  await expect.element(input).toHaveValue('13805713507');
});

// An emoji counts as two characters or more.
test.each([
  ['宝贝', '宝贝'],
  ['宝贝👶', '宝贝'],
  ['宝👶贝', '宝👶'],
  ['👍🏽好', ''],
  ['宝👩‍👧', '宝'],
])('"%s" is cut to 3 characters without breaking an emoji', (text, cut) => {
  expect(cutText(text, 3)).toBe(cut);
});
