import { expect, test, vi } from 'vitest';
import { Context } from '../context';
import { Http } from './http';
import { playModules } from './testing';

const UNREADABLE = '获取数据失败，请截屏反馈技术支持。';
const failure = (message: string, code?: string | number) =>
  Object.assign(new Error(message), { code });

test.each([
  ['a host that cannot read the answer', failure('JSON could not be parsed', 3), UNREADABLE, 3],
  ['a redirect', failure('请重新登录', '302'), '请重新登录', 302],
  ['any other failure', failure('连接失败', '-1009'), '连接失败', '-1009'],
])('iOS: %s', async (_case, error, message, code) => {
  playModules('ios', { RNManager: { requestJson: () => Promise.reject(error) } });
  await expect(Http.requestJson('/a')).rejects.toEqual({ message, code });
});

test("iOS: the server's error record", async () => {
  const userInfo = { code: 'wrong_state', status: 422 };
  const error = Object.assign(failure('状态已变更', 'EUNSPECIFIED'), { userInfo });
  playModules('ios', { RNManager: { requestJson: () => Promise.reject(error) } });
  await expect(Http.requestJson('/a')).rejects.toEqual({ message: '状态已变更', ...userInfo });
});

test.each([
  ['a timeout', failure('{"message":"timeout","code":1}'), { message: '网络不给力', code: 1 }],
  [
    "the server's error record",
    failure('{"message":"余额不足","code":"E1","left":3}', '500'),
    { message: '余额不足', code: 'E1', left: 3 },
  ],
  ['a record without a text', failure('{"code":"E2"}'), { message: '', code: 'E2' }],
  ['a redirect', failure('请重新登录', '302'), { message: '请重新登录', code: '302' }],
  ['another text', failure('<html>', '500'), { message: UNREADABLE, code: '500' }],
  ['a text that reads as a number', failure('502', '502'), { message: UNREADABLE, code: '502' }],
])('Android: %s', async (_case, error, expected) => {
  playModules('android', { HttpClient: { get: () => Promise.reject(error) } });
  await expect(Http.requestJson('/a')).rejects.toEqual(expected);
});

test('Android: an answer that is not JSON is a failure', async () => {
  playModules('android', { HttpClient: { get: async () => '<html>' } });
  await expect(Http.requestJson('/a')).rejects.toEqual({ message: UNREADABLE });
});

test.each(['android', 'ios'] as const)('a host without requests rejects on %s', async (os) => {
  playModules(os, {});
  await expect(Http.requestJson('/a')).rejects.toHaveProperty('message');
});

test('Android gets the body as JSON, and for GET and DELETE the path alone', async () => {
  const answer = async () => '{"ok":true}';
  const client = {
    get: vi.fn(answer),
    delete: vi.fn(answer),
    post: vi.fn(answer),
    put: vi.fn(answer),
  };
  playModules('android', { HttpClient: client });

  expect(await Http.getJson('/a', { id: 1 })).toEqual({ ok: true });
  await Http.deleteJson('/a', { id: 1 }, { b: 2 });
  await Http.postJson('/a', { id: 1 }, { b: 2 });
  await Http.putJson('/a');
  expect(client.get.mock.calls).toEqual([['/a?id=1']]);
  expect(client.delete.mock.calls).toEqual([['/a?id=1']]);
  expect(client.post.mock.calls).toEqual([['/a?id=1', '{"b":2}']]);
  expect(client.put.mock.calls).toEqual([['/a', '{}']]);
});

test('iOS gets everything, with the organisation in the path', async () => {
  const requestJson = vi.fn(async () => ({ ok: true }));
  playModules('ios', { RNManager: { requestJson } });
  Context.updateContext({ _sharedMemo: '{"org":{"code":"R1"}}' });

  expect(await Http.requestJson('/:orgCode/brands.json')).toEqual({ ok: true });
  await Http.requestJson('/a', 'POST', { b: 2 }, { 'Content-type': 'text/plain' });
  expect(requestJson.mock.calls).toEqual([
    ['/R1/brands.json', 'GET', {}, { 'Content-Type': 'application/json' }],
    ['/a', 'POST', { b: 2 }, { 'Content-type': 'text/plain' }],
  ]);
});
