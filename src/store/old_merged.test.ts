/*
 * Checks how two changes to one record are brought together: the user's own (`mine`) and those
 * that reached the server meanwhile (`theirs`), both measured against what the form opened with.
 * The tables give the changes as a few fields laid over `shop` and expect a merged record or a
 * refusal marked `isOutdated`. The last tests save through `sendMerged`, with a variable as the
 * server. What was sent is remembered by the identity of `shop`, so those saves build on each
 * other and their order matters.
 */
import { expect, test, vi } from 'vitest';
import { isTakenBack, merged, sendMerged } from './old_merged';

/**
 * The empty values matter: `phone` is null and the notes are '', so a form that gives back '' for
 * them has changed nothing.
 */
const shop = {
  name: '禾贝一店',
  phone: null as string | null,
  manager: { id: 3, name: '何嘉怡' },
  days: [1, 6],
  staffs: [
    { id: 1, present: false, note: '' },
    { id: 2, present: false, note: '' },
  ],
};
type Shop = typeof shop;
const [first, second] = shop.staffs as [Shop['staffs'][0], Shop['staffs'][0]];
const third = { id: 3, present: true, note: '' };

test.each<[string, Partial<Shop>, Partial<Shop>, Partial<Shop>]>([
  ['his field stays, mine is sent', { name: '一店' }, { phone: '1' }, { name: '一店', phone: '1' }],
  [
    'within a record, too',
    { manager: { id: 3, name: '嘉怡' } },
    { manager: { id: 4, name: '何嘉怡' } },
    { manager: { id: 4, name: '嘉怡' } },
  ],
  [
    'row by row, whatever their order',
    { staffs: [{ ...first, present: true }, second] },
    { staffs: [{ ...second, present: true }, first, third] },
    { staffs: [{ ...first, present: true }, { ...second, present: true }, third] },
  ],
  [
    'he adds a row, I take one out',
    { staffs: [second] },
    { staffs: [first, second, third] },
    { staffs: [second, third] },
  ],
  [
    'he takes out a row that I left',
    { staffs: [first, { ...second, note: '晚到' }] },
    { staffs: [second] },
    { staffs: [{ ...second, note: '晚到' }] },
  ],
  ['plain values', { days: [6, 0] }, { days: [1, 2, 6] }, { days: [6, 0, 2] }],
  ['a list emptied', { days: [] }, { days: [1, 6, 0] }, { days: [0] }],
  ['a field left empty by the form is no change', { phone: '' }, { phone: '1' }, { phone: '1' }],
  [
    'nor is a figure as a text',
    { manager: { id: '3' as any, name: '何嘉怡' } },
    { manager: { id: 4, name: '王' } },
    { manager: { id: 4, name: '王' } },
  ],
  ['emptied by me', { name: '' }, { phone: '1' }, { name: '', phone: '1' }],
  [
    'a day that comes back with a time',
    { phone: '2024-05-01' },
    { phone: '2024-05-01 00:00:00' },
    { phone: '2024-05-01' },
  ],
  ['both the same', { name: '一店' }, { name: '一店' }, { name: '一店' }],
  ['the same but for a blank', { name: '一店 ' }, { name: '一店' }, { name: '一店 ' }],
])('%s', (_, mine, theirs, wanted) => {
  expect(merged(shop, { ...shop, ...mine }, { ...shop, ...theirs })).toEqual({
    ...shop,
    ...wanted,
  });
});

test.each<[string, Partial<Shop>, Partial<Shop>, string]>([
  ['a field', { name: '一店' }, { name: '二店' }, '“店名”'],
  ['a field that he has emptied', { name: '一店' }, { name: '' }, '“店名”'],
  [
    'a field in a row',
    { staffs: [{ ...first, note: '早到' }, second] },
    { staffs: [{ ...first, note: '晚到' }, second] },
    '“出勤”',
  ],
  [
    'a row that he has taken out',
    { staffs: [{ ...first, note: '早到' }, second] },
    { staffs: [second] },
    '“出勤”',
  ],
  [
    'a row that I take out',
    { staffs: [second] },
    { staffs: [{ ...first, note: '晚到' }, second] },
    '“出勤”',
  ],
  [
    'rows that nothing tells apart',
    { staffs: [{ note: '早到' } as any] },
    { staffs: [{ note: '晚到' } as any] },
    '“出勤”',
  ],
])('both have changed %s', (_, mine, theirs, field) => {
  // `note` has no name of its own here, so a clash inside a row is reported under the name of its
  // list, “出勤”.
  const merge = () =>
    merged(
      shop,
      { ...shop, ...mine },
      { ...shop, ...theirs },
      { names: { name: '店名', staffs: '出勤' } },
    );
  expect(merge).toThrow(
    expect.objectContaining({ isOutdated: true, message: expect.stringContaining(field) }),
  );
});

test('what belongs together is taken from one of them', () => {
  const merge = (mine: Partial<Shop>, theirs: Partial<Shop>) =>
    merged(shop, { ...shop, ...mine }, { ...shop, ...theirs }, { wholes: ['manager'] });
  const [renamed, other] = [
    { id: 3, name: '嘉怡' },
    { id: 4, name: '何嘉怡' },
  ];
  // Field by field these two would give the id 4 with the name 嘉怡, a manager whom neither side has
  // chosen.
  expect(() => merge({ manager: renamed }, { manager: other })).toThrow(
    expect.objectContaining({ isOutdated: true }),
  );
  expect(merge({ name: '一店' }, { manager: other })).toMatchObject({
    name: '一店',
    manager: other,
  });
});

test('so are several fields that belong together', () => {
  const merge = (mine: Partial<Shop>, theirs: Partial<Shop>) =>
    merged(
      shop,
      { ...shop, ...mine },
      { ...shop, ...theirs },
      { wholes: [['days', 'phone']], names: { days: '营业日', phone: '电话' } },
    );
  expect(() => merge({ phone: '1' }, { days: [0] })).toThrow(/“营业日”/);
  expect(merge({ name: '一店' }, { days: [0] })).toMatchObject({ name: '一店', days: [0] });
  expect(merge({ phone: '1' }, { name: '一店' })).toMatchObject({ name: '一店', phone: '1' });
});

test('rows may have another mark than their id', () => {
  const [guide, keeper] = [
    { code: 'guide', shops: ['a'] },
    { code: 'keeper', shops: ['a'] },
  ];
  // The rows have no `id`. Without `idOf` they could not be matched, and the two changes would be
  // refused.
  const result = merged([guide], [{ ...guide, shops: ['a', 'b'] }], [guide, keeper], {
    idOf: ({ code }) => code,
  });
  expect(result).toEqual([{ ...guide, shops: ['a', 'b'] }, keeper]);
});

test('what nobody could have saved isn’t saved by two changes together', () => {
  const faultOf = ({ days }: Shop) => (days.length ? undefined : '请选择营业日');
  const merge = (mine: Partial<Shop>, theirs: Partial<Shop>) =>
    merged(shop, { ...shop, ...mine }, { ...shop, ...theirs }, { faultOf });
  expect(() => merge({ days: [1] }, { days: [6] })).toThrow(
    expect.objectContaining({ isOutdated: true, message: expect.stringContaining('请选择营业日') }),
  );
  expect(merge({ days: [1] }, { name: '一店' })).toMatchObject({ name: '一店', days: [1] });
  // An old record, which its form lets through.
  expect(merge({ days: [] }, { name: '一店' })).toMatchObject({ name: '一店', days: [] });
});

test('what a form has sent itself is nobody else’s change, whether it arrived or not', async () => {
  const lost = { message: '网络不给力', isUnknown: true };
  let server = { ...shop };
  const save = (mine: Partial<Shop>, answer?: object) =>
    sendMerged({
      before: shop,
      mine: { ...shop, ...mine },
      read: async () => server,
      async send(record) {
        // The record is stored before the error is thrown, so a call that counts as lost here has
        // in fact arrived.
        server = record;
        if (answer) throw answer;
      },
    });
  const refused = { message: '请填写电话' };
  await expect(save({ name: '一店' }, refused)).rejects.toBe(refused);
  // A refusal is a known outcome, so that record no longer counts as sent.
  expect(isTakenBack(shop)).toBe(false);
  server = { ...shop };
  await expect(save({ name: '一店' }, lost)).rejects.toBe(lost);
  expect([isTakenBack(shop, { ...shop, name: '一店' }), isTakenBack(shop)]).toEqual([false, true]);
  server = { ...server, phone: '1' };
  // The server has 一店, which is not what the form opened with. Because the form sent that name
  // itself, 二店 replaces it without a refusal, and the phone from somebody else stays.
  await save({ name: '二店' });
  expect(server).toMatchObject({ name: '二店', phone: '1' });
  // The form shows its opening name again. As other names were sent in between, this is a change
  // too and replaces 二店.
  await save({});
  expect(server).toMatchObject({ name: shop.name, phone: '1' });
  server = { ...server, name: '三店' };
  await expect(save({ name: '四店' })).rejects.toMatchObject({ isOutdated: true });
});

test('what stands there now could not be read: nothing was sent, whatever became of the reading', async () => {
  const read = async () => {
    throw { message: '网络不给力', isUnknown: true };
  };
  const send = vi.fn();
  const saving = sendMerged({ before: shop, mine: shop, read, send });
  // The reading failed with `isUnknown: true`. For the save this has to become false, because
  // nothing was sent that could have arrived.
  await expect(saving).rejects.toMatchObject({ isUnknown: false });
  expect(send).not.toHaveBeenCalled();
});
