import { useState } from 'react';
import { Pressable, View } from 'react-native';
import { Provider } from 'react-redux';
import { expect, test, vi } from 'vitest';
import { cdp, page } from 'vitest/browser';
import { Overlay } from '#components/overlay/Overlay.tsx';
import { drawScenes } from '#components/testing.tsx';
import { Text, TextInput } from '#components/text/Text.tsx';
import { pressBackKey } from '#host/browser/react_native.ts';
import { expectText, pressCovered } from '#host/testing.tsx';
import { useSceneBar } from '#shell/router/hooks.tsx';
import { Toast } from '#shell/services/toast.ts';
import { createMiniAppStore } from './create_store';
import { saves } from './saves';
import { type SavingOptions, useSaving } from './use_saving';

const post = vi.fn<(remark: { text: string; tag: string }) => Promise<unknown>>();
const saveRemark = saves('saveRemark', post, { success: '保存成功', showError: () => {} });

/** Unlike a `Button`, it can always be pressed, even while its promise is pending. */
const TestButton = ({ name, onPress }: { name: string; onPress: () => void }) => (
  <Pressable accessibilityRole="button" onPress={onPress}>
    <Text>{name}</Text>
  </Pressable>
);

/** A form with a remark and a tag. With `inSheet` the fields are in a sheet above the form. */
function Remark({ inSheet, ...options }: { inSheet?: boolean } & SavingOptions<unknown>) {
  const [text, setText] = useState('');
  const [tag, setTag] = useState('无');
  const [save] = useSaving(saveRemark, options);
  // Changes the tag, so that the tests notice a press that reaches a blocked form.
  const markUrgent = () => setTag('急');
  useSceneBar({ right: <TestButton name="加急" onPress={markUrgent} /> });
  const fields = (
    <View style={{ backgroundColor: 'white' }}>
      <TextInput accessibilityLabel="备注" value={text} onChangeText={setText} />
      <Text>{`标签${tag}，共${text.length}字`}</Text>
      <TestButton name="选急" onPress={markUrgent} />
      <TestButton name="保存" onPress={() => save({ text, tag })} />
    </View>
  );
  return inSheet ? (
    <Overlay visible duration={10} onPressOutside={markUrgent} onBackKey={markUrgent}>
      {fields}
    </Overlay>
  ) : (
    fields
  );
}

/** Opens the form above another scene. The returned `resolve` and `reject` answer its request. */
function openForm(props: object = {}) {
  const answer = Promise.withResolvers<unknown>();
  post.mockReset().mockImplementation(() => answer.promise);
  const store = createMiniAppStore({ parts: [saveRemark] });
  const Form = () => (
    <Provider store={store}>
      <Remark {...props} />
    </Provider>
  );
  const router = drawScenes([
    { key: 'home', screen: () => null },
    { key: 'form', screen: Form },
  ]);
  store.router.attach(router);
  router.open('form');
  return answer;
}

const sentRemarks = () => post.mock.calls.map(([remark]) => remark);
const field = () => page.getByLabelText('备注');
const button = (name: string) => page.getByRole('button', { name });

test.each([false, true])(
  'a form is blocked while it is sent, and open again after a refusal (in a sheet: %s)',
  async (inSheet) => {
    const answer = openForm({ inSheet });
    await field().fill('对牛奶过敏');
    await button('保存').click();
    await expect.poll(sentRemarks).toEqual([{ text: '对牛奶过敏', tag: '无' }]);

    await expect.element(field()).toHaveAttribute('readonly');
    await pressCovered('选急');
    await pressCovered(inSheet ? '关闭弹层' : '加急');
    pressBackKey();
    await expectText('标签无，共5字');

    answer.reject({ message: '没有权限', status: 422 });
    await expect.element(field()).not.toHaveAttribute('readonly');
    await expect.element(field()).toHaveValue('对牛奶过敏');
    await button('选急').click();
    await field().fill('对牛奶过敏，不要推荐');
    await expectText('标签急，共10字');
  },
);

test('a form that stays open can be left while its success message shows', async () => {
  // The toast never calls back, so for the form its message shows for ever.
  vi.spyOn(Toast, 'info').mockImplementationOnce(() => {});
  const answer = openForm({ stay: true });
  await button('保存').click();
  await expect.element(field()).toHaveAttribute('readonly');
  answer.resolve({});
  await expect.element(field()).not.toHaveAttribute('readonly');
  pressBackKey();
  await expect.element(field()).not.toBeInTheDocument();
});

test('the visible text is sent, even if the keyboard is still composing a word', async () => {
  openForm();
  await field().fill('不要');
  await field().click();
  const compose = (text: string) =>
    (cdp() as any).send('Input.imeSetComposition', {
      text,
      selectionStart: text.length,
      selectionEnd: text.length,
    });
  await compose('tuijian');
  await expectText('标签无，共9字');
  // As on a phone, this press leaves the focus in the field, and the word incomplete.
  (button('保存').element() as HTMLElement).click();
  await (cdp() as any).send('Input.insertText', { text: '推荐' });
  await expect.poll(sentRemarks).toEqual([{ text: '不要tuijian', tag: '无' }]);
  await expect.element(field()).toHaveValue('不要tuijian');
});
