/*
 * Checks how `endpoint` and `endpointAt` build a request and judge its answer. Each test replaces
 * `Http.requestJson` by a spy, so nothing reaches a network, and the arguments of the spy are the
 * address, method and body that would have been sent.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { GlobalBackendApiPath } from '#shell/common/api_paths.ts';
import { Http } from '#shell/services/http.ts';
import { endpoint, endpointAt } from './endpoint';

afterEach(() => vi.restoreAllMocks());

const task = endpoint<any>(GlobalBackendApiPath, 'PUT /{org.code}/tasks/{id}', {
  query: ['staff'],
  // A function can nest the fields, while the list of names above copies `staff` under its own
  // name.
  body: ({ state }) => ({ task: { state } }),
});

test('a call sends its path, query and body, with encoded values', async () => {
  const sent = vi.spyOn(Http, 'requestJson').mockResolvedValue({});
  await task({ org: { code: 'a/b?c' }, id: 7, staff: '李&王', state: 'completed' });
  expect(sent).toHaveBeenCalledWith(
    `/gbj/api/global_backend/a%2Fb%3Fc/tasks/7?staff=${encodeURIComponent('李&王')}`,
    'PUT',
    { task: { state: 'completed' } },
  );
});

test.each([undefined, { code: {} }, { code: '' }, { code: '.' }, { code: '..' }])(
  'a call is not sent if a value of its path is missing or would lead elsewhere: %o',
  async (org) => {
    const sent = vi.spyOn(Http, 'requestJson').mockResolvedValue({});
    // The path is built inside the async `send`, so the error arrives as a rejection. `{}` is
    // refused for its type, the empty string and the dots for their value.
    await expect(task({ org, id: 7 })).rejects.toMatchObject({ missingField: 'org.code' });
    expect(sent).not.toHaveBeenCalled();
  },
);

test.each([undefined, null, ''])(
  'an optional value of the path can be missing: %o',
  async (shopId) => {
    const sent = vi.spyOn(Http, 'requestJson').mockResolvedValue({});
    await endpoint<any>(null, 'GET /contests/{shopId?}')({ shopId });
    expect(sent.mock.lastCall![0]).toBe('/contests/');
  },
);

test('the query is added to an address from elsewhere, which is not encoded again', async () => {
  const sent = vi.spyOn(Http, 'requestJson').mockResolvedValue({});
  const read = endpointAt(({ url }: { url: string; day: string }) => url, { query: ['day'] });
  await read({ url: 'https://a.example/x%2Fy?z={1}', day: '1/5' });
  // The address already has a `?`, so `day` is joined with `&`. Its `%2F` must not become `%252F`.
  expect(sent).toHaveBeenCalledWith('https://a.example/x%2Fy?z={1}&day=1%2F5', 'GET', undefined);
});

test('an answer with `success` false is a refusal, and its fields are kept', async () => {
  const answer = { success: false, message: '工号重复', staff: [{ id: 1 }] };
  vi.spyOn(Http, 'requestJson').mockResolvedValue(answer);
  // `toEqual` compares the whole error, so a dropped field such as `staff` would fail here.
  await expect(endpoint(null, 'PUT /x')({})).rejects.toEqual({
    ...answer,
    isOutcomeUnknown: false,
  });
});
