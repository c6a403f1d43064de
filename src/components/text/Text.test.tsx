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
])('a limited field %s has room for the letters that are composed', async (_, Field) => {
  const onChangeText = vi.fn();
  draw(<Field maxLength={4} onChangeText={onChangeText} />);
  await userEvent.type(input, '欧阳小ming');
  await expect.element(input).toHaveValue('欧阳小ming');
  expect(onChangeText).toHaveBeenLastCalledWith('欧阳小m');
  for (const composed of ['欧阳小➏➍➏', '欧阳小明li']) {
    await userEvent.fill(input, composed);
    await expect.element(input).toHaveValue(composed);
  }
  // The keyboard puts the character in place of its letters. What is too long isn't seen as if it were saved.
  await userEvent.fill(input, '欧阳小明明');
  await expect.element(input).toHaveValue('欧阳小明');
  expect(onChangeText).toHaveBeenLastCalledWith('欧阳小明');
  // Nor does what is typed at the beginning push out the end.
  await userEvent.fill(input, '小欧阳小明');
  await expect.element(input).toHaveValue('欧阳小明');
  await userEvent.fill(input, '欧阳明');
  await userEvent.type(input, 'li');
  await userEvent.tab();
  await expect.element(input).toHaveValue('欧阳明l');
});

test('digits are not composed: their field takes no more than its limit', async () => {
  draw(<Name keyboardType="number-pad" />);
  await userEvent.type(input, '123456');
  await expect.element(input).toHaveValue('1234');
});

test('a phone that was copied from a contact fits into its field', async () => {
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
])('"%s" is cut to 3 without half an emoji', (text, cut) => {
  expect(cutText(text, 3)).toBe(cut);
});
