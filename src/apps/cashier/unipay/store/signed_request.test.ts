/*
 * Checks the body that `request` hands to `Http.requestJson`, which a spy replaces, so nothing
 * goes over the network. One test pins the filled fields, the nonce and the signature, and the
 * other shows that a missing key stops the request before that call.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { Settings } from '#settings.ts';
import { Http } from '#shell/services/http.ts';
import { request } from './signed_request';

afterEach(() => vi.restoreAllMocks());

test('a request is sent without its empty fields, and signed as the back-end expects', async () => {
  Settings.cashierKey = 'KEY';
  // The buffer comes back as it was created, filled with zeros. So each index into the alphabet is
  // 0, and the nonce is 32 times "A".
  vi.spyOn(crypto, 'getRandomValues').mockImplementation((values) => values);
  const send = vi.spyOn(Http, 'requestJson').mockResolvedValue({});
  const identity = { shop_name: '禾贝文新店', device_name: '何佳敏', device_no: 'N504' };
  // The number 0 also counts as empty. The identity replaces the `device_no` of the body.
  const body = { total_fee: 1250, zero_text: '0', zero: 0, empty: '', none: null, device_no: 'x' };
  await request('/pay.json', 'POST', body, { ...identity, retailer_name: '' });
  expect(send.mock.calls).toEqual([
    [
      '/pay.json',
      'POST',
      {
        ...identity,
        total_fee: 1250,
        zero_text: '0',
        nonce: 'A'.repeat(32),
        // MD5 of "device_name=何佳敏&device_no=N504&nonce=AA…&shop_name=禾贝文新店&total_fee=1250&zero_text=0&key=KEY"
        sign: 'E1384D88540CDEDFA6BDBDB3DD794F4F',
      },
    ],
  ]);
});

test('without a key no request is sent', async () => {
  Settings.cashierKey = '';
  const send = vi.spyOn(Http, 'requestJson').mockResolvedValue({});
  // `request` throws a plain object and not an `Error`, so the message is matched as a field.
  await expect(request('/pay.json', 'POST')).rejects.toMatchObject({
    message: expect.stringMatching(/密钥/),
  });
  expect(send).not.toHaveBeenCalled();
});
