/*
 * Runs `submitListener` in a real store with simulated requests, and checks which messages,
 * actions and callbacks follow a save, and in which order. `saveOrder` replaces the toasts and the
 * alert with spies that write into one array, to which a reducer adds the actions and the options
 * add the callbacks. The last test builds its own store, because it needs a failing reducer and
 * waits for the outcome through `dispatchAndWait`.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { Notification } from '#shell/services/notification.ts';
import { Toast } from '#shell/services/toast.ts';
import { signInAs } from '#shell/testing.ts';
import { type AnyAction, actionGroup, fields } from './actions';
import { createMiniAppStore } from './create_store';
import { dispatchAndWait, submitListener } from './submit';

const Orders = actionGroup({
  createOrder: fields('order'),
  createOrderDone: fields('result'),
  createOrderFail: fields('error'),
});

// Each `saveOrder` then spies afresh and writes into its own array.
afterEach(() => vi.restoreAllMocks());

/** Saves an order. Returns a list that gets each message, action and callback as it happens. */
function saveOrder(call: () => Promise<unknown>) {
  // Returned while the request is still pending and filled later, which is why the tests poll it.
  const steps: string[] = [];
  vi.spyOn(Toast, 'loading').mockImplementation((text) => void steps.push(`… ${text}`));
  vi.spyOn(Toast, 'hide').mockImplementation(() => void steps.push('hide'));
  // Calls `closed` at once, so that a callback that waits for the toast to close runs without a
  // real delay.
  vi.spyOn(Toast, 'info').mockImplementation((text, _seconds, closed) => {
    steps.push(text);
    closed?.();
  });
  vi.spyOn(Notification, 'alert').mockImplementation(async (options) => {
    steps.push((options as { message: string }).message);
    return true;
  });
  const store = createMiniAppStore({
    reducers: {
      log: (_, action: AnyAction) => {
        // The underscore at the end keeps out `CREATE_ORDER` itself, so only the Done and Fail
        // actions are noted.
        if (action.type.startsWith('CREATE_ORDER_')) steps.push(action.type);
        return null;
      },
    },
    listeners: [
      submitListener({
        on: Orders.createOrder,
        call,
        done: (result) => Orders.createOrderDone({ result }),
        fail: ({ message }) => Orders.createOrderFail({ error: message }),
        isHandled: ({ code }) => code === 'shownByCaller',
        // Gets the whole action: the order `订单` gives `正在添加订单...`.
        running: ({ order }) => `正在添加${order}...`,
        success: '添加成功',
        failure: '添加失败',
        onSuccess: () => void steps.push('onSuccess'),
        onFailure: () => void steps.push('onFailure'),
      }),
    ],
  });
  store.dispatch(Orders.createOrder({ order: '订单' }));
  return steps;
}

test('a save shows that it runs and that it has succeeded, and then runs its callback', async () => {
  const steps = saveOrder(async () => 'ok');
  await expect
    .poll(() => steps)
    .toEqual(['… 正在添加订单...', 'hide', 'CREATE_ORDER_DONE', '添加成功', 'onSuccess']);
});

// An empty message falls back to the `failure` option, and a rejected string is itself the
// message.
test.each([
  [{ message: '库存不足' }, '库存不足'],
  [{ message: '' }, '添加失败'],
  ['取消了', '取消了'],
])('the error %o of a failed save is shown in an alert', async (error, alert) => {
  const steps = saveOrder(() => Promise.reject(error));
  await expect
    .poll(() => steps)
    .toEqual(['… 正在添加订单...', 'hide', 'CREATE_ORDER_FAIL', alert, 'onFailure']);
});

test('an error that the caller shows itself brings no alert', async () => {
  const steps = saveOrder(() => Promise.reject({ message: '保证金不足', code: 'shownByCaller' }));
  // The callback is the last step, so once it has come, the full comparison also proves that no
  // alert came before it.
  await expect.poll(() => steps.at(-1)).toBe('onFailure');
  expect(steps).toEqual(['… 正在添加订单...', 'hide', 'CREATE_ORDER_FAIL', 'onFailure']);
});

test('another user who has signed in meanwhile sees no message', async () => {
  const steps = saveOrder(async () => {
    // The user changes while the request is pending. The loading toast must still go and the Fail
    // action must still be dispatched, but neither the alert nor `onFailure` may follow.
    signInAs('王海燕');
    throw { message: '库存不足' };
  });
  await expect.poll(() => steps).toContain('CREATE_ORDER_FAIL');
  expect(steps).toEqual(['… 正在添加订单...', 'hide', 'CREATE_ORDER_FAIL']);
});

test('a form gets the outcome even if a reducer throws an error', async () => {
  const logged = vi.spyOn(console, 'error').mockImplementation(() => {});
  const store = createMiniAppStore({
    reducers: {
      // Throws at the Done action, after the request has succeeded. The form must still get the
      // answer 7 instead of waiting forever, and the error must reach the console.
      broken(_, action: AnyAction) {
        if (action.type === 'CREATE_ORDER_DONE') throw new Error('broken reducer');
        return null;
      },
    },
    listeners: [
      submitListener({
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
