import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { miniApp } from '#frame/mini_app.tsx';
import { pressBackKey } from '#host/browser/react_native.ts';
import { expectText, pauseBetweenPresses, playHost, press, pressCovered } from '#host/testing.tsx';
import { useRouter } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import { saves } from '#store/saves.ts';
import { Button } from '../buttons/Button';
import { draw } from '../testing';
import { type Note, NoteForm, type NoteFormProps } from './NoteForm';
import { hasTypedMuch } from './use_confirm_leave';

const field = page.getByRole('textbox');
const submit = page.getByRole('button', { name: '提交' });

/** Opens the form. Its request stays pending until `end()` reports a success, or `end(refusal)` a refusal. */
async function open(props: Partial<NoteFormProps> = {}) {
  playHost();
  let end = (_refusal?: object) => {};
  const send = vi.fn(
    (_: Note) =>
      new Promise<object>((done, fail) => {
        end = (refusal) => (refusal ? fail(refusal) : done({}));
      }),
  );
  const sendNote = saves('sendNote', send);
  const Form = () => <NoteForm title="备注" subject={1} {...props} send={sendNote.send} />;
  const form = scene({ key: 'form', screen: Form, hideNavBar: true });
  function Home() {
    const router = useRouter();
    return <Button text="写备注" onPress={() => router.open(form)} />;
  }
  const App = miniApp({ parts: [sendNote], scenes: [{ key: 'home', screen: Home }] });
  draw(<App />);
  await press('写备注');
  await expect.element(field).toBeVisible();
  return { send, end: (refusal?: object) => end(refusal) };
}

test("a double press sends a note once, the form can't be left meanwhile, and a refused note stays in it", async () => {
  const onMissing = vi.fn();
  const { send, end } = await open({ onMissing });
  await submit.click();
  expect(onMissing).toHaveBeenCalled();
  expect(send).not.toHaveBeenCalled();

  await field.fill('缺两罐奶粉');
  await submit.dblClick();
  await expect.element(submit).toBeDisabled();
  expect(send).toHaveBeenCalledOnce();
  pressBackKey();
  await pressCovered('关闭');
  end({ message: '备注太多了' });
  await expectText('备注太多了');
  await press('确认');
  await expect.element(field).toHaveValue('缺两罐奶粉');

  await submit.click();
  expect(send).toHaveBeenLastCalledWith({ text: '缺两罐奶粉', images: [] });
  end();
  await expect.element(field).not.toBeInTheDocument();
  await expect.element(page.getByRole('button', { name: '写备注' })).toBeVisible();
});

const longText = '宝宝对牛奶过敏，妈妈说以后只要羊奶粉，不要再推荐牛奶粉';

test('a double press of the back key asks once about a long unsaved note, and the user can go on writing', async () => {
  await open();
  await field.fill(longText);
  pressBackKey();
  pressBackKey();
  await press('继续填写');
  await pauseBetweenPresses();
  await expect.element(page.getByRole('alertdialog')).not.toBeInTheDocument();
  await press('关闭');
  await expectText('填写的内容还没有保存，确定离开？');
  await press('离开');
  await expect.element(field).not.toBeInTheDocument();
});

test('leaving asks nothing for a few words or a saved note', async () => {
  const { end } = await open();
  await field.fill('缺两罐奶粉');
  await press('关闭');
  await expect.element(field).not.toBeInTheDocument();
  await press('写备注');
  await field.fill(longText);
  await submit.click();
  await pauseBetweenPresses();
  end();
  await expect.element(field).not.toBeInTheDocument();
});

test.each([
  [false, 'no text', '', undefined],
  [true, 'a long text', longText, undefined],
  [false, 'an unchanged text', longText, longText],
  [false, 'a long text with one new character', `${longText}了`, longText],
  [
    true,
    'a new text in one of two fields',
    { name: '李梅', remark: longText },
    { name: '李玫', remark: null },
  ],
  [
    true,
    'three short texts',
    ['一二三四五六七八', '一二三四五六七八', '一二三四五六七八'],
    undefined,
  ],
  [false, 'a deleted text', { remark: null }, { remark: longText }],
  [false, 'numbers, which are computed and not typed', Array(9).fill(3334), Array(9).fill('5000')],
])('`hasTypedMuch` is %s for %s', (isMuch, _, typed, before) => {
  expect(hasTypedMuch(typed, before)).toBe(isMuch);
});

test('a note that needs a text can be sent with only blanks', async () => {
  const { send } = await open({ onMissing: vi.fn() });
  await field.fill('  ');
  await submit.click();
  expect(send).toHaveBeenCalledWith({ text: '  ', images: [] });
});

test('a refusal closes the form when nothing is left to save', async () => {
  const { end } = await open({ closesAfterError: ({ code }) => code === 'wrong_state' });
  await submit.click();
  end({ message: '已被处理', code: 'wrong_state' });
  await expectText('已被处理');
  await press('确认');
  await expect.element(field).not.toBeInTheDocument();
});

test('a note that is too long is shortened to the limit when it is sent', async () => {
  const { send } = await open({ maxLength: 6 });
  // The field takes more letters than fit, because a keyboard may turn them into fewer characters.
  await field.fill('缺两罐奶粉nainai');
  await submit.click();
  expect(send).toHaveBeenCalledWith({ text: '缺两罐奶粉n', images: [] });
  await expect.element(field).toHaveValue('缺两罐奶粉n');
});
