/*
 * These tests open a `NoteForm` as a scene above a home screen and follow a note from pressing
 * submit to its success or refusal. The request is a promise that a test settles by hand through
 * `end`, so it can look at the form while sending is still under way. Closing the form shows as
 * its text field leaving the document.
 */
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { miniApp } from '#frame/mini_app.tsx';
import { pressBackKey } from '#host/browser/react_native.ts';
import { expectText, playHost, press, pressCovered } from '#host/testing.tsx';
import { useRouter } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import { saves } from '#store/saves.ts';
import { Button } from '../buttons/Button';
import { draw } from '../testing';
import { type Note, NoteForm, type NoteFormProps } from './NoteForm';

const field = page.getByRole('textbox');
const submit = page.getByRole('button', { name: '提交' });

/** Opens the form. Its request stays pending until `end()` reports a success, or `end(refusal)` a refusal. */
async function open(props: Partial<NoteFormProps> = {}) {
  playHost();
  // Does nothing until `send` runs. Each call of `send` then puts in the function that settles its
  // own promise.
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
  // The wrapper looks up `end` when it is called. Returning `end` itself would hand out the empty
  // function from before the first request.
  return { send, end: (refusal?: object) => end(refusal) };
}

test("a double press sends a note once, the form can't be left meanwhile, and a refused note stays in it", async () => {
  const onMissing = vi.fn();
  const { send, end } = await open({ onMissing });
  // The draft is still empty and `onMissing` is set, so the form calls that handler and sends
  // nothing.
  await submit.click();
  expect(onMissing).toHaveBeenCalled();
  expect(send).not.toHaveBeenCalled();

  await field.fill('缺两罐奶粉');
  await submit.dblClick();
  await expect.element(submit).toBeDisabled();
  expect(send).toHaveBeenCalledOnce();
  // Both ways out are tried while the request is pending. The later check of the field's text
  // shows that the form stayed open.
  pressBackKey();
  await pressCovered('关闭');
  end({ message: '备注太多了' });
  await expectText('备注太多了');
  await press('确认');
  await expect.element(field).toHaveValue('缺两罐奶粉');

  // A second press starts a new request, so the `end()` below settles this one and not the refused
  // one.
  await submit.click();
  expect(send).toHaveBeenLastCalledWith({ text: '缺两罐奶粉', images: [] });
  end();
  await expect.element(field).not.toBeInTheDocument();
  await expect.element(page.getByRole('button', { name: '写备注' })).toBeVisible();
});

test('a note that needs a text can be sent with only blanks', async () => {
  const { send } = await open({ onMissing: vi.fn() });
  // Only an empty text counts as missing. Two blanks are not trimmed, so `onMissing` doesn't step
  // in.
  await field.fill('  ');
  await submit.click();
  expect(send).toHaveBeenCalledWith({ text: '  ', images: [] });
});

test('a refusal closes the form when nothing is left to save', async () => {
  const { end } = await open({ closesAfterError: ({ code }) => code === 'wrong_state' });
  // Without `onMissing` an empty note goes out, so no text has to be filled in first.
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
  // The five Chinese characters and "n" make up the limit of 6; "ainai" is cut off, in the field
  // as well.
  expect(send).toHaveBeenCalledWith({ text: '缺两罐奶粉n', images: [] });
  await expect.element(field).toHaveValue('缺两罐奶粉n');
});
