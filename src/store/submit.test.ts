import { afterEach, expect, test, vi } from 'vitest';
import { Notification } from '#shell/services/notification.ts';
import { Toast } from '#shell/services/toast.ts';
import { signInAs } from '#shell/testing.ts';
import { type AnyAction, actionGroup, fields } from './actions';
import { createMiniAppStore } from './create_store';
import { dispatchAndWait, submitWorker } from './submit';

const Orders = actionGroup({
  createOrder: fields('order'),
  createOrderDone: fields('result'),
  createOrderFail: fields('error'),
});

afterEach(() => vi.restoreAllMocks());

function submitting(call: () => Promise<unknown>) {
  const told: string[] = [];
  vi.spyOn(Toast, 'loading').mockImplementation((text) => void told.push(`… ${text}`));
  vi.spyOn(Toast, 'hide').mockImplementation(() => void told.push('hide'));
  vi.spyOn(Toast, 'info').mockImplementation((text, _seconds, closed) => {
    told.push(text);
    closed?.();
  });
  vi.spyOn(Notification, 'alert').mockImplementation(async (options) => {
    told.push(`${(options as { message: string }).message}`);
    return true;
  });
  const store = createMiniAppStore({
    reducers: {
      last: (_, action: AnyAction) => {
        if (action.type.startsWith('CREATE_ORDER_')) told.push(action.type);
        return null;
      },
    },
    listeners: [
      submitWorker({
        on: Orders.createOrder,
        call,
        done: (result) => Orders.createOrderDone({ result }),
        fail: ({ message }) => Orders.createOrderFail({ error: message }),
        isHandled: ({ code }) => code === 'known',
        running: ({ order }) => `正在添加${order}...`,
        success: '添加成功',
        failure: '添加失败',
        onSuccess: () => void told.push('after'),
        onFailure: () => void told.push('failed'),
      }),
    ],
  });
  store.dispatch(Orders.createOrder({ order: '订单' }));
  return told;
}

test('a save tells that it runs, that it went well, and goes on', async () => {
  const told = submitting(async () => 'ok');
  await expect
    .poll(() => told)
    .toEqual(['… 正在添加订单...', 'hide', 'CREATE_ORDER_DONE', '添加成功', 'after']);
});

test.each([
  [{ message: '库存不足' }, '库存不足'],
  [{ message: '' }, '添加失败'],
  ['取消了', '取消了'],
])('a failed save %o is told and does not go on', async (error, alert) => {
  const told = submitting(() => Promise.reject(error));
  await expect
    .poll(() => told)
    .toEqual(['… 正在添加订单...', 'hide', 'CREATE_ORDER_FAIL', alert, 'failed']);
});

test('a failure that the caller tells in its own way brings no alert', async () => {
  const told = submitting(() => Promise.reject({ message: '保证金不足', code: 'known' }));
  await expect.poll(() => told.at(-1)).toBe('failed');
  expect(told).toEqual(['… 正在添加订单...', 'hide', 'CREATE_ORDER_FAIL', 'failed']);
});

test('who has signed in meanwhile hears nothing of it', async () => {
  const told = submitting(async () => {
    signInAs('王海燕');
    throw { message: '库存不足' };
  });
  await expect.poll(() => told).toContain('CREATE_ORDER_FAIL');
  expect(told).toEqual(['… 正在添加订单...', 'hide', 'CREATE_ORDER_FAIL']);
});

test('a form hears of its end also when a reducer fails at it', async () => {
  const logged = vi.spyOn(console, 'error').mockImplementation(() => {});
  const store = createMiniAppStore({
    reducers: {
      broken(_, action: AnyAction) {
        if (action.type === 'CREATE_ORDER_DONE') throw new Error('a fault of ours');
        return null;
      },
    },
    listeners: [
      submitWorker({
        on: Orders.createOrder,
        call: async () => 7,
        done: (result) => Orders.createOrderDone({ result }),
        fail: ({ message }) => Orders.createOrderFail({ error: message }),
      }),
    ],
  });
  const outcome = await dispatchAndWait(store.dispatch, Orders.createOrder({ order: '订单' }));
  expect(outcome).toEqual({ answer: 7 });
  expect(logged).toHaveBeenCalled();
});
