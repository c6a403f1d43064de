import { afterEach, expect, test, vi } from 'vitest';
import { Http } from '#shell/services/http.ts';
import {
  allowEmpty,
  asReceived,
  blankIfMissing,
  figure,
  figuresByName,
  flag,
  id,
  optionalText,
  page,
  pageOrEmpty,
  record,
  required,
  rows,
  type Shape,
  text,
  withDefault,
} from './answer';
import { endpoint } from './endpoint';

afterEach(() => vi.restoreAllMocks());

const plan = record({ id: required(id), left: figure, days: withDefault(figure, 0) });
const bill = record({
  id: required(id),
  title: text,
  isOver: flag,
  plans: rows(plan),
  payer: plan,
});
const empty = { title: '', isOver: false, plans: [] };

const ask = (described: Shape, answer: unknown) => {
  vi.spyOn(Http, 'requestJson').mockResolvedValue(answer);
  return endpoint(null, 'GET /x').answers(described)({});
};

test.each<[string, Shape, unknown, unknown]>([
  ['what is missing has something in its place', bill, { id: 1 }, { id: 1, ...empty }],
  [
    'an empty field is a missing one',
    bill,
    { id: 1, title: null, isOver: null, plans: null, payer: null },
    { id: 1, ...empty, payer: undefined },
  ],
  [
    'numbers may be texts, and the other way round',
    bill,
    { id: '07', title: 5, isOver: 'false', plans: [{ id: 1, left: '12.5', days: ' ' }] },
    { id: '07', title: '5', isOver: false, plans: [{ id: 1, left: 12.5, days: 0 }] },
  ],
  [
    'rows without what they need are left out, and so is such a record',
    bill,
    { id: 1, plans: [null, {}, 7, { id: 2 }], payer: { left: 5 } },
    { id: 1, ...empty, plans: [{ id: 2, days: 0 }] },
  ],
  [
    'what is not described stays',
    bill,
    { id: 1, more: [null, { a: '1' }] },
    { id: 1, ...empty, more: [null, { a: '1' }] },
  ],
  [
    'rows come under items',
    page(plan),
    { items: [{ id: 1 }], total: '9' },
    { records: 1, total: 9 },
  ],
  [
    'what nobody has denied may be told from what is denied',
    record({ enough: withDefault(flag, undefined), isOver: required(flag) }),
    { enough: null, isOver: 0 },
    { enough: undefined, isOver: false },
  ],
  [
    'a record may be there even where it is missing',
    record({ shop: blankIfMissing(record({ code: optionalText, name: text })) }),
    { shop: null },
    { shop: { code: undefined, name: '' } },
  ],
  [
    'what goes on as it came may need a field',
    rows(asReceived<{ id: string; left: number }>({ id: required(id) })),
    [{ id: '7', left: '5', title: null }, { left: 5 }],
    [{ id: '7', left: '5', title: null }],
  ],
  [
    'figures come by their names',
    record({ sums: figuresByName }),
    { sums: { day: '12.5', month: null, year: 0 } },
    { sums: { day: 12.5, year: 0 } },
  ],
  ['or bare', page(plan), [{ id: 1 }, {}], { records: 1, total: 1 }],
  [
    'or not at all, where there are none',
    pageOrEmpty(plan),
    { total: 0 },
    { records: 0, total: 0 },
  ],
  ['nothing may stand for no rows', allowEmpty(rows(plan), []), null, []],
  ['and so may an empty text', allowEmpty(plan, { id: 0 }), '', { id: 0, days: 0 }],
  ['or an empty list', allowEmpty(plan, { id: 0 }), [], { id: 0, days: 0 }],
])('%s', async (_, described, answer, outcome) => {
  const told: any = await ask(described, answer);
  expect(Array.isArray(told.records) ? { ...told, records: told.records.length } : told).toEqual(
    outcome,
  );
});

test.each<[Shape, unknown, object]>([
  [bill, { title: '1' }, { message: '', isUnknown: true }],
  [bill, null, { message: '', isUnknown: true }],
  [record({ isOver: required(flag) }), {}, { message: '', isUnknown: true }],
  [record({}), [], { message: '', isUnknown: true }],
  [rows(text), { message: '没有权限' }, { message: '没有权限', isUnknown: true }],
  [page(bill), { message: '没有权限' }, { message: '没有权限', isUnknown: true }],
  [pageOrEmpty(bill), { total: 3 }, { message: '', isUnknown: true }],
  [allowEmpty(rows(text), []), { message: '没有权限' }, { message: '没有权限', isUnknown: true }],
  [
    record({}),
    { success: false, message: '已停用', code: 7 },
    { message: '已停用', code: 7, isUnknown: false },
  ],
])('an answer without what it needs is a failure: %#', async (described, answer, error) => {
  await expect(ask(described, answer)).rejects.toMatchObject(error);
});
