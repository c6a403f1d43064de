import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { useRouter } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import { Button } from '../buttons/Button';
import { drawScenes } from '../testing';
import { NoteForm, type NoteFormProps } from './NoteForm';

const field = page.getByRole('textbox');
const submit = page.getByRole('button', { name: '提交' });
const opener = page.getByRole('button', { name: '写备注' });

/** Opens the form; `sent` are the calls of its `onSubmit`. */
async function open(props: Partial<NoteFormProps> = {}) {
  const sent = vi.fn<NoteFormProps['onSubmit']>();
  const Form = () => <NoteForm title="备注" {...props} onSubmit={sent} />;
  const form = scene({ key: 'form', screen: Form, hideNavBar: true });
  function Home() {
    const router = useRouter();
    return <Button text="写备注" onPress={() => router.open(form)} />;
  }
  drawScenes([{ key: 'home', screen: Home }]);
  await opener.click();
  await expect.element(field).toBeVisible();
  return { sent, end: (isSaved: boolean) => sent.mock.lastCall![1](isSaved) };
}

test('what could not be saved stays, and is sent once at a time', async () => {
  const onMissing = vi.fn();
  const { sent, end } = await open({ onMissing });
  await submit.click();
  expect(onMissing).toHaveBeenCalled();
  expect(sent).not.toHaveBeenCalled();

  await field.fill('缺两罐奶粉');
  await submit.dblClick();
  expect(sent).toHaveBeenCalledOnce();
  await expect.element(submit).toBeDisabled();
  end(false);
  await expect.element(submit).toBeEnabled();
  await expect.element(field).toHaveValue('缺两罐奶粉');

  await submit.click();
  expect(sent.mock.lastCall![0]).toEqual({ text: '缺两罐奶粉', images: [] });
  end(true);
  await expect.element(field).not.toBeInTheDocument();
});

test('a save that ends after its form was closed closes nothing else', async () => {
  const { end } = await open();
  await submit.click();
  await page.getByRole('button', { name: '关闭' }).click();
  await opener.click();
  await field.fill('第二条');
  end(true);
  await new Promise((done) => setTimeout(done, 400));
  await expect.element(field).toHaveValue('第二条');
});
