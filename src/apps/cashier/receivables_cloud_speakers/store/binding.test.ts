/*
 * Runs the store part of the wizard against a simulated back-end, without drawing the wizard.
 * Actions go straight to a store, and the tests follow the state of the slice, the request that is
 * sent and the calls of the callback. One table covers the refresh of all three slices, and a last
 * test shows where a first load of a payment code differs.
 */
import { expect, test, vi } from 'vitest';
import { type Area, refuse } from '#host/backend/area.ts';
import { expectText, playHost, press } from '#host/testing.tsx';
import { createMiniAppStore } from '#store/create_store.ts';
import { bindingPart, CaptchaAction, QrcodeAction, SubmitAction } from './binding';

const binding = {
  org_code: 'hebei001',
  device_code: 'YX1',
  captcha: '0001',
  qr_code_token: 'T1',
  payment_num: 'SK1',
  shop_id: 101,
};
const getCaptcha = 'GET /api/unipay_backend/api/velora/device/captcha';
const findCode = 'GET /api/unipay_backend/api/velora/payment';
const bind = 'POST /api/unipay_backend/api/velora/device';

// The last two columns are the query and the body that the back-end should receive. The GET
// requests have no body, hence null.
test.each([
  ['qrcode', QrcodeAction.refreshQrcode, { token: 'T1' }, findCode, '?token=T1', null],
  [
    'captcha',
    CaptchaAction.refreshCaptcha,
    { device_code: 'YX1' },
    getCaptcha,
    '?device_code=YX1',
    null,
  ],
  // The back-end also gets the type of this action.
  ['submit', SubmitAction.refreshSubmit, binding, bind, '', { type: 'REFRESH_SUBMIT', ...binding }],
] as const)(
  '%s: a refresh passes its answer to the callback, unless the back-end refuses it',
  async (name, refresh, request, call, query, body) => {
    // Replaced further down by a refusal. The host calls it through an arrow function, so the new
    // answer applies without setting up another host.
    let answer = (): unknown => ({ number: 'SK1' });
    const answers: Area = { [call]: () => answer() };
    const { requests } = playHost({ answers });
    const store = createMiniAppStore(bindingPart);
    const slice = () => store.getState()[name];
    expect(slice()).toMatchObject({ refreshing: false, refreshed: false, error: null, result: {} });
    const callbackFn = vi.fn();
    const sendRefresh = () => store.dispatch(refresh({ ...request, callbackFn } as any));
    sendRefresh();
    // The state changes during the dispatch itself, so there is nothing to wait for.
    expect(slice()).toMatchObject({ refreshing: true, refreshed: false });
    // The outer list holds the calls and the inner one their arguments, so this expects one call
    // with one argument.
    await expect.poll(() => callbackFn.mock.calls).toMatchObject([[{ number: 'SK1' }]]);
    expect(slice()).toMatchObject({
      refreshing: false,
      refreshed: true,
      result: { number: 'SK1' },
    });
    // Removes the method, so "GET /api/…" becomes "/api/…", and appends the query. The list has
    // one entry, so a second request would fail the test.
    expect(requests).toMatchObject([{ path: call.replace(/^\w+ /, '') + query }]);
    // `toEqual` also fails on additional fields, so the body has to contain just the listed ones.
    expect(requests[0]!.body ?? null).toEqual(body);

    answer = () => refuse(422, '');
    sendRefresh();
    await expect.poll(() => slice().error).not.toBe(null);
    expect(slice()).toMatchObject({ refreshing: false, refreshed: false });
    // The other requests also show an alert.
    if (name !== 'qrcode') {
      await expectText('请联系后台管理人员处理');
      await press('确认');
    }
    // This is still the call from the successful refresh. The refused one has added none.
    expect(callbackFn).toHaveBeenCalledOnce();
  },
);

test('unlike a refresh, loading a payment code also passes an error to the callback', async () => {
  playHost({ answers: { [findCode]: () => refuse(422, '收款码无效') } });
  const store = createMiniAppStore(bindingPart);
  const callbackFn = vi.fn();
  store.dispatch(QrcodeAction.loadQrcode({ token: 'T1', callbackFn }));
  // The error arrives in the same argument as a payment code would, so a callback has to tell the
  // two apart.
  await expect.poll(() => callbackFn.mock.calls).toMatchObject([[{ message: '收款码无效' }]]);
});
