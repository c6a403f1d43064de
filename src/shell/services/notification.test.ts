import { Alert } from 'react-native';
import { expect, test, vi } from 'vitest';
import { Notification } from './notification';

/** Presses the button with this text. */
const press = (button: string) =>
  vi.spyOn(Alert, 'alert').mockImplementation((_title, _message, buttons) => {
    buttons?.find(({ text }) => text === button)?.onPress?.();
  });

test('an alert resolves once it is read', async () => {
  const shown = press('知道了');
  expect(await Notification.alert('保存成功')).toBe(true);
  expect(shown).toHaveBeenLastCalledWith('提示', '保存成功', expect.anything());

  press('好');
  expect(await Notification.alert({ title: '注意', message: '库存不足', okText: '好' })).toBe(true);
  expect(shown).toHaveBeenLastCalledWith('注意', '库存不足', expect.anything());
});

test('a confirmation tells which button was pressed', async () => {
  const shown = press('取消');
  expect(await Notification.confirm('删除吗？')).toBe(false);
  expect(shown.mock.lastCall?.[2]).toMatchObject([
    { text: '取消', style: 'cancel' },
    { text: '确认' },
  ]);
  press('确认');
  expect(await Notification.confirm('删除吗？')).toBe(true);
  press('不删');
  expect(await Notification.confirm({ message: '删除吗？', cancelText: '不删' })).toBe(false);
});
