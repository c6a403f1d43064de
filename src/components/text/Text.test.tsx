import { useState } from 'react';
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { draw } from '../testing';
import { cutText } from './cut_text';
import { TextInput, type TextInputProps } from './Text';

const input = page.getByRole('textbox');

function Name({ onChangeText, ...props }: TextInputProps) {
  const [name, setName] = useState('');
  const change = (text: string) => {
    setName(text);
    onChangeText?.(text);
  };
  return <TextInput maxLength={4} {...props} value={name} onChangeText={change} />;
}

test.each([
  ['whose text its form holds', Name],
  ['that holds its text itself', TextInput],
])(
  'a limited field %s accepts letters that are being composed, and reports the text that it shows',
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
    await userEvent.tab();
    await shows('欧x阳明');
  },
);

test('a field for digits takes no more than its limit', async () => {
  draw(<Name keyboardType="number-pad" />);
  await userEvent.type(input, '123456');
  await expect.element(input).toHaveValue('1234');
});

test('a phone number copied from a contact fits into its field', async () => {
  draw(<Name keyboardType="number-pad" maxLength={11} />);
  await userEvent.fill(input, '+86 138 0571 3507');
  await expect.element(input).toHaveValue('13805713507');
});

test.each([
  ['宝贝', '宝贝'],
  ['宝贝👶', '宝贝'],
  ['宝👶贝', '宝👶'],
  ['👍🏽好', ''],
  ['宝👩‍👧', '宝'],
])('"%s" is cut to 3 without breaking an emoji', (text, cut) => {
  expect(cutText(text, 3)).toBe(cut);
});
