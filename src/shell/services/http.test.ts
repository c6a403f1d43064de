/*
 * Checks how `Http` turns the differing failures of the iOS and Android hosts into one kind of
 * error record, and which arguments each host receives. The tests simulate a native module that
 * rejects or answers as its platform does: one `requestJson` on iOS, one method for each HTTP
 * method on Android. Besides the message and code, they follow two flags, which tell whether the
 * result of a request is unknown and whether the phone was offline.
 */
import { expect, test, vi } from 'vitest';
import { Context } from '../context';
import { Http, type RequestError } from './http';
import { simulateModules } from './testing';

const UNREADABLE = '获取数据失败，请截屏反馈技术支持。';
/**
 * `more` adds fields such as `userInfo`, in which iOS carries the server's record.
 */
const failure = (message: string, code?: string | number, more?: object) =>
  Object.assign(new Error(message), { code, ...more });
/**
 * Returns a function, so that the rejected promise is created only when the host is called. A
 * promise made in a table would be rejected before its test could handle it.
 */
const failWith = (error: Error) => () => Promise.reject(error);

// `toEqual` allows no further fields with a value. The redirect therefore also shows that its
// result counts as known. Its code "302" becomes the number 302, while "-1009" stays a text.
test.each([
  [
    'a host that cannot read the answer',
    failure('JSON could not be parsed', 3),
    { message: UNREADABLE, code: 3, isOutcomeUnknown: true },
  ],
  [
    'a redirect (its code becomes a number)',
    failure('请重新登录', '302'),
    { message: '请重新登录', code: 302 },
  ],
  [
    'no connection',
    failure('连接失败', '-1009'),
    { message: '连接失败', code: '-1009', isOutcomeUnknown: true, isOffline: true },
  ],
])('iOS: %s', async (_case, error, expected) => {
  simulateModules('ios', { RNManager: { requestJson: failWith(error) } });
  await expect(Http.requestJson('/a')).rejects.toEqual(expected);
});

test("iOS: the server's error record", async () => {
  const userInfo = { code: 'wrong_state', status: 422 };
  const error = failure('状态已变更', 'EUNSPECIFIED', { userInfo });
  simulateModules('ios', { RNManager: { requestJson: failWith(error) } });
  // The code in `userInfo` replaces the error's own `EUNSPECIFIED`.
  await expect(Http.requestJson('/a')).rejects.toEqual({ message: '状态已变更', ...userInfo });
});

// On Android the server's record is JSON text in the error's message. If the record has its own
// code, the error's code moves to `status`: "E1" stays in `code` and "500" becomes the status. The
// text "502" is valid JSON too, but it is a number and not a record, so it is treated like any
// unreadable text.
test.each([
  [
    'a timeout',
    failure('{"message":"timeout","code":1}'),
    { message: '网络不给力', code: 1, isOutcomeUnknown: true },
  ],
  [
    "the server's error record",
    failure('{"message":"余额不足","code":"E1","left":3}', '500'),
    { message: '余额不足', code: 'E1', left: 3, status: '500', isOutcomeUnknown: true },
  ],
  [
    'a record without a text',
    failure('{"code":"E2"}'),
    { message: '', code: 'E2', isOutcomeUnknown: true },
  ],
  ['a redirect', failure('请重新登录', '302'), { message: '请重新登录', code: '302' }],
  [
    'another text',
    failure('<html>', '500'),
    { message: UNREADABLE, code: '500', isOutcomeUnknown: true },
  ],
  [
    'a text that reads as a number',
    failure('502', '502'),
    { message: UNREADABLE, code: '502', isOutcomeUnknown: true },
  ],
])('Android: %s', async (_case, error, expected) => {
  simulateModules('android', { HttpClient: { get: failWith(error) } });
  await expect(Http.requestJson('/a')).rejects.toEqual(expected);
});

test('Android: an answer that is not JSON is a failure', async () => {
  // The host reports success here, so there is no code. Only reading the answer fails.
  simulateModules('android', { HttpClient: { get: async () => '<html>' } });
  await expect(Http.requestJson('/a')).rejects.toEqual({
    message: UNREADABLE,
    isOutcomeUnknown: true,
  });
});

// Neither the status nor a single word decides alone. With status 422, "请求超时" leaves the result
// unknown, but "订单已超时关闭" is a clear refusal by the server. With "-1", a broken connection is
// unknown, while a request to sign in again is not.
test.each([
  ['a refusal', false, { message: '财务已锁定' }, '422'],
  ['a refusal from a host that reports no status', false, { message: '财务已锁定' }, '-1'],
  ['a refusal with a code in words', false, { message: '已被处理', code: 'wrong_state' }, '409'],
  ['a time-out of a gateway', true, { message: '请求超时' }, '422'],
  ['a server error that the host reports', true, { message: '服务繁忙' }, '503'],
  ['a server error in the record', true, { message: '服务繁忙', status: 500 }, '-1'],
  ['a broken connection', true, { message: 'Connection reset', code: 1 }, '-1'],
  ['an incomplete answer', true, { message: 'unexpected end of stream on http://a/' }, '-1'],
  ['a lost connection', true, { message: '网络连接已中断。', code: -1005 }, '-1'],
  ['an expired sign-in', false, { message: '登录超时，请重新登录' }, '-1'],
  ['an expired sign-in with its status', false, { message: 'Session timeout' }, '401'],
  ['an expired order', false, { message: '订单已超时关闭' }, '422'],
])(
  '%s on both platforms: whether the result is unknown',
  async (_case, isOutcomeUnknown, record, code) => {
    const { message } = record;
    // Both hosts carry the same record, iOS in `userInfo` and Android as JSON in the message, so
    // one expectation fits both.
    const hosts = {
      ios: { RNManager: { requestJson: failWith(failure(message, code, { userInfo: record })) } },
      android: { HttpClient: { post: failWith(failure(JSON.stringify(record), code)) } },
    };
    for (const os of ['ios', 'android'] as const) {
      simulateModules(os, hosts[os]);
      // The `catch` returns the error as a value, so its fields can be checked separately.
      const error = await Http.postJson<RequestError>('/a').catch((cause) => cause);
      expect(error).toMatchObject(record);
      // The flag may be missing when the result is known, so it is turned into a boolean first.
      expect(!!error.isOutcomeUnknown).toBe(isOutcomeUnknown);
    }
  },
);

// Being offline is narrower than an unknown result: the request can't have reached the server. iOS
// tells this by the code, -1009 but not -1005. On Android the text counts together with the code:
// "Failed to connect to" means offline with "-1", but not with "500", where a server has answered.
test.each<[string, 'android' | 'ios', string, string, boolean]>([
  ['no connection', 'ios', '', '-1009', true],
  ['a connection that broke', 'ios', '', '-1005', false],
  ['no connection', 'android', 'Unable to resolve host "a.test"', '-1', true],
  [
    'no connection in a record',
    'android',
    '{"message":"Failed to connect to /1.2.3.4:443"}',
    '-1',
    true,
  ],
  ['a time-out', 'android', '{"message":"timeout"}', '-1', false],
  // The phone has reached this server, which may have done a part of the work.
  [
    'a server that cannot reach another one',
    'android',
    '{"message":"Failed to connect to /10.0.0.7:80"}',
    '500',
    false,
  ],
])('%s on %s: whether the phone was offline', async (_case, os, message, code, isOffline) => {
  const fail = failWith(failure(message, code));
  simulateModules(
    os,
    os === 'ios' ? { RNManager: { requestJson: fail } } : { HttpClient: { post: fail } },
  );
  const error = await Http.postJson<RequestError>('/a').catch((cause) => cause);
  // An offline failure also carries the flag for an unknown result, so code that treats the two
  // differently has to look at `isOffline` as well.
  expect(error.isOutcomeUnknown).toBe(true);
  expect(!!error.isOffline).toBe(isOffline);
});

test.each(['android', 'ios'] as const)(
  "on %s a request fails if the host can't send it",
  async (os) => {
    simulateModules(os, {});
    // Only the presence of a message is fixed here, not its text.
    await expect(Http.requestJson('/a')).rejects.toHaveProperty('message');
  },
);

test('Android gets the body as JSON, and for GET and DELETE the path alone', async () => {
  // Android answers with JSON text, which `Http` has to parse. The iOS host below returns the
  // object itself.
  const answer = async () => '{"ok":true}';
  const client = {
    get: vi.fn(answer),
    delete: vi.fn(answer),
    post: vi.fn(answer),
    put: vi.fn(answer),
  };
  simulateModules('android', { HttpClient: client });

  expect(await Http.getJson('/a', { id: 1 })).toEqual({ ok: true });
  // The query goes into the path, but the body `{ b: 2 }` doesn't reach the host, because its
  // `delete` gets the path alone.
  await Http.deleteJson('/a', { id: 1 }, { b: 2 });
  await Http.postJson('/a', { id: 1 }, { b: 2 });
  await Http.putJson('/a');
  expect(client.get.mock.calls).toEqual([['/a?id=1']]);
  expect(client.delete.mock.calls).toEqual([['/a?id=1']]);
  expect(client.post.mock.calls).toEqual([['/a?id=1', '{"b":2}']]);
  // Without a body, the host still gets an empty JSON object.
  expect(client.put.mock.calls).toEqual([['/a', '{}']]);
});

test('iOS gets the path with the organisation, the method, the body and the headers', async () => {
  const requestJson = vi.fn(async () => ({ ok: true }));
  simulateModules('ios', { RNManager: { requestJson } });
  // The organisation's code is read from JSON text inside the context and replaces `:orgCode` in
  // the path, which becomes "/R1/brands.json".
  Context.updateContext({ _sharedMemo: '{"org":{"code":"R1"}}' });

  expect(await Http.requestJson('/:orgCode/brands.json')).toEqual({ ok: true });
  // Headers that are passed replace the default ones and are not merged with them, so this call
  // has no `Content-Type`.
  await Http.requestJson('/a', 'POST', { b: 2 }, { Accept: 'text/plain' });
  expect(requestJson.mock.calls).toEqual([
    ['/R1/brands.json', 'GET', {}, { 'Content-Type': 'application/json' }],
    ['/a', 'POST', { b: 2 }, { Accept: 'text/plain' }],
  ]);
});
