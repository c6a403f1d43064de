import { expect, test } from 'vitest';
import { playHost } from '#host/testing.tsx';
import { Context } from '#shell/context.ts';
import { createMiniAppStore } from '#store/create_store.ts';
import { submitted } from '#store/submit.ts';
import { stepped, typed } from '../quantity/entry';
import type { Consignee, EosProduct } from '../records';
import { addressesPart, saveAddress, toScreen, toWire } from './addresses';
import { withOfferedOptions } from './catalogue';

const person = { id: 1, name: '陈国栋', phone: '13805713507', address: '文新路 18 号' };
const place = { province: '浙江省', city: '杭州市', region: '西湖区' };

test('an address keeps its region on the way to the back-end and back', async () => {
  const shown = await toScreen({ ...person, ...place });
  expect(shown).toEqual({ ...person, area: ['330000', '330100', '330106'] });
  expect(await toWire(shown)).toEqual({ ...person, ...place });
});

test('an address in a district that we do not know stays, and asks for its region when it is saved', async () => {
  const shown = await toScreen({ ...person, ...place, region: '江干区' });
  expect(shown).toEqual({ ...person, area: [] });
  await expect(toWire(shown)).rejects.toEqual({ message: '请重新选择所在地区' });
});

test('an address whose answer got lost is corrected by the next save, not added again', async () => {
  const { backend } = playHost();
  const { org } = backend.db.world;
  Context.updateContext({ _sharedMemo: JSON.stringify({ info: { org } }) });
  const { request } = backend;
  const { dispatch } = createMiniAppStore(addressesPart);
  const { id: _, ...address } = await toScreen({ ...person, ...place });
  const save = (phone: string) =>
    submitted(dispatch, saveAddress.send({ ...address, phone }), 'one form');
  let isSent = false;
  backend.request = async (wanted) => {
    const answer = await request(wanted);
    isSent ||= wanted.method === 'POST';
    return isSent ? { status: 0, body: 'timeout' } : answer;
  };
  expect((await save('13600001111')).error).toMatchObject({ isUnknown: true });
  backend.request = request;
  const { answer } = await save('13600002222');
  expect(answer).toMatchObject({ phone: '13600002222' });
  const there = backend.db.table<Consignee[]>('eos_consignees', () => []);
  expect(there.map(({ phone }) => phone)).toContain('13600002222');
  expect(there.map(({ phone }) => phone)).not.toContain('13600001111');
});

test.each([
  ['mixed', [2, 1]],
  ['unified', [1, 2, 3]],
])('with %s prices the options %o are offered', (price_policy, wanted) => {
  const options = [1, 2, 3].map((id) => ({ id, name: String(id) }));
  const product = {
    price_policy,
    specs: [{ id: 1, name: '规格', options }],
    stocks: [{ option_ids: '2' }, { option_ids: 1 }],
  } as EosProduct;
  expect(withOfferedOptions(product).specs![0]!.options.map(({ id }) => id)).toEqual(wanted);
});

test.each([
  ['123456', '', '12345'],
  ['0', '', ''],
  ['05', '', '5'],
  ['5', '0', '5'],
])('typing %s on "%s" gives "%s"', (digits, entry, wanted) => {
  expect([...digits].reduce(typed, entry)).toBe(wanted);
});

test.each([
  ['', 1, '1'],
  ['1', -1, '1'],
  ['4', -6, '1'],
  ['', 6, '6'],
])('"%s" and %i are %s', (entry, by, wanted) => {
  expect(stepped(entry, by)).toBe(wanted);
});
