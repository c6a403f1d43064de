import { afterEach, expect, test, vi } from 'vitest';
import { GlobalBackendApiPath } from '#shell/common/api_paths.ts';
import { Http } from '#shell/services/http.ts';
import { endpoint } from './endpoint';

afterEach(() => vi.restoreAllMocks());

const task = endpoint<any>(GlobalBackendApiPath, 'PUT /{org.code}/tasks/{id}', {
  query: ['staff'],
  body: ({ state }) => ({ task: { state } }),
});

test('inserts, encodes and sends what the call declares', async () => {
  const sent = vi.spyOn(Http, 'requestJson').mockResolvedValue({});
  await task({ org: { code: 'a/b?c' }, id: 7, staff: '李&王', state: 'completed' });
  expect(sent).toHaveBeenCalledWith(
    `/gbj/api/global_backend/a%2Fb%3Fc/tasks/7?staff=${encodeURIComponent('李&王')}`,
    'PUT',
    { task: { state: 'completed' } },
  );
});

test.each([{ id: 7 }, ...[{}, '', '.', '..'].map((code) => ({ org: { code }, id: 7 }))])(
  'a call without what its path needs is not sent: %o',
  async (params) => {
    const sent = vi.spyOn(Http, 'requestJson').mockResolvedValue({});
    await expect(task(params)).rejects.toMatchObject({ lacks: 'org.code' });
    expect(sent).not.toHaveBeenCalled();
  },
);

test.each([
  ['list', [1, null, 2], [1, 2]],
  ['list', { message: '没有权限' }, '没有权限'],
  [['id'], { id: 0 }, { id: 0 }],
  [['id'], { id: null }, ''],
  [['id'], null, ''],
  [[], {}, {}],
  [[], 'ok', ''],
  [[], { success: false, message: '已停用' }, '已停用'],
  [undefined, null, null],
] as const)(
  'an answer that lacks what is needed (%o: %o) is a failure',
  async (needs, answer, outcome) => {
    vi.spyOn(Http, 'requestJson').mockResolvedValue(answer);
    const given = endpoint(null, 'GET /x', { needs: needs as any })({});
    if (typeof outcome === 'string')
      await expect(given).rejects.toMatchObject({ message: outcome });
    else await expect(given).resolves.toEqual(outcome);
  },
);

test('an answer that says it went wrong is a refusal, with all that it says', async () => {
  const answer = { success: false, message: '工号重复', staff: [{ id: 1 }] };
  vi.spyOn(Http, 'requestJson').mockResolvedValue(answer);
  await expect(endpoint(null, 'PUT /x')({})).rejects.toEqual({ ...answer, isUnknown: false });
});

test('a record loses the empty rows of its lists at any depth, and figures keep their places', async () => {
  const answer = {
    shops: [null, { name: '江南店', guides: [null, { no: 1 }] }],
    sales: [3, null, 5],
  };
  vi.spyOn(Http, 'requestJson').mockResolvedValue(answer);
  await expect(endpoint(null, 'GET /x')({})).resolves.toEqual({
    shops: [{ name: '江南店', guides: [{ no: 1 }] }],
    sales: [3, null, 5],
  });
});
