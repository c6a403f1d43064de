/*
 * Runs raw answers through shapes and an endpoint, with the HTTP call mocked. The first table
 * lists answers that can be read and the values that come out, the second those that must reject
 * and the fields of the error. Both go through `ask`, so they cover the reading by the shape as
 * well as what the endpoint makes of an unreadable answer.
 */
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

/**
 * The three ways to treat a missing value: without `id` the whole plan is missing, `left` becomes
 * undefined, and `days` becomes 0. A blank text such as ' ' counts as missing too, so `days` gets
 * its 0 from the default and not from `Number(' ')`.
 */
const plan = record({ id: required(id), left: figure, days: withDefault(figure, 0) });
const bill = record({
  id: required(id),
  title: text,
  isOver: flag,
  plans: rows(plan),
  nextPlan: plan,
});
/**
 * What a bill gets for fields that weren't received. `nextPlan` isn't listed because a missing
 * record becomes undefined, which `toEqual` treats like an absent key.
 */
const empty = { title: '', isOver: false, plans: [] };

/**
 * A shape doesn't throw: its `read` returns undefined for an unreadable answer. Going through the
 * endpoint is what turns this into the rejection that the second table expects.
 */
const ask = (shape: Shape, answer: unknown) => {
  vi.spyOn(Http, 'requestJson').mockResolvedValue(answer);
  return endpoint(null, 'GET /x').answers(shape)({});
};

// Each row has a name, a shape, the answer and the outcome. For the bare list `[{ id: 1 }, {}]`,
// `page` drops the row without an id and lowers the total by the same count, from 2 to 1. A
// replacement given to `allowEmpty` is itself read by the shape, so `{ id: 0 }` also gets `days:
// 0`.
test.each<[string, Shape, unknown, unknown]>([
  ['missing fields get their defaults', bill, { id: 1 }, { id: 1, ...empty }],
  [
    'null counts as missing',
    bill,
    { id: 1, title: null, isOver: null, plans: null, nextPlan: null },
    { id: 1, ...empty, nextPlan: undefined },
  ],
  [
    'texts are read as numbers, and numbers as texts',
    bill,
    { id: '07', title: 5, isOver: 'false', plans: [{ id: 1, left: '12.5', days: ' ' }] },
    { id: '07', title: '5', isOver: false, plans: [{ id: 1, left: 12.5, days: 0 }] },
  ],
  [
    'rows and records without a required field are left out',
    bill,
    { id: 1, plans: [null, {}, 7, { id: 2 }], nextPlan: { left: 5 } },
    { id: 1, ...empty, plans: [{ id: 2, days: 0 }] },
  ],
  [
    'fields that are not described stay unchanged',
    bill,
    { id: 1, more: [null, { a: '1' }] },
    { id: 1, ...empty, more: [null, { a: '1' }] },
  ],
  [
    'a page may have its rows in `items`',
    page(plan),
    { items: [{ id: 1 }], total: '9' },
    { records: [{ id: 1, days: 0 }], total: 9 },
  ],
  [
    'a missing boolean can be told from a false one',
    record({ enough: withDefault(flag, undefined), isOver: required(flag) }),
    { enough: null, isOver: 0 },
    { enough: undefined, isOver: false },
  ],
  [
    'a missing record can be replaced by a blank one',
    record({ shop: blankIfMissing(record({ code: optionalText, name: text })) }),
    { shop: null },
    { shop: { code: undefined, name: '' } },
  ],
  [
    'rows that stay as received can have a required field',
    rows(asReceived<{ id: string; left: number }>({ id: required(id) })),
    [{ id: '7', left: '5', title: null }, { left: 5 }],
    [{ id: '7', left: '5', title: null }],
  ],
  [
    'unreadable numbers are left out of a record of numbers',
    record({ sums: figuresByName }),
    { sums: { day: '12.5', month: null, year: 0 } },
    { sums: { day: 12.5, year: 0 } },
  ],
  [
    'a page may be a bare list',
    page(plan),
    [{ id: 1 }, {}],
    { records: [{ id: 1, days: 0 }], total: 1 },
  ],
  [
    'a page without its list can be allowed',
    pageOrEmpty(plan),
    { total: 0 },
    { records: [], total: 0 },
  ],
  ['null can be allowed for a list', allowEmpty(rows(plan), []), null, []],
  [
    'an empty text can be allowed for a record',
    allowEmpty(plan, { id: 0 }),
    '',
    { id: 0, days: 0 },
  ],
  [
    'an empty list can be allowed for a record',
    allowEmpty(plan, { id: 0 }),
    [],
    { id: 0, days: 0 },
  ],
])('%s', async (_, shape, answer, outcome) => {
  expect(await ask(shape, answer)).toEqual(outcome);
});

/**
 * Expected where the answer doesn't fit its shape and brings no message. Among the cases below,
 * only the explicit refusal with `success: false` has a known outcome.
 */
const unreadable = { message: '', isOutcomeUnknown: true };
/**
 * An object with a message isn't empty, so `allowEmpty` doesn't replace it, and its text has to
 * reach the error.
 */
const noPermission = { message: '没有权限' };

test.each<[string, Shape, unknown, object]>([
  ['a record without a required field', bill, { title: '1' }, unreadable],
  ['a record without a required boolean', record({ isOver: required(flag) }), {}, unreadable],
  ['null in place of a record', bill, null, unreadable],
  ['a list in place of a record', record({}), [], unreadable],
  [
    'a message in place of rows',
    rows(text),
    noPermission,
    { ...noPermission, isOutcomeUnknown: true },
  ],
  [
    'a message in place of a page',
    page(bill),
    noPermission,
    { ...noPermission, isOutcomeUnknown: true },
  ],
  [
    'a message where an empty answer is allowed',
    allowEmpty(rows(text), []),
    noPermission,
    { ...noPermission, isOutcomeUnknown: true },
  ],
  ['a page with a total but no rows', pageOrEmpty(bill), { total: 3 }, unreadable],
  [
    'a refusal',
    record({}),
    { success: false, message: '已停用', code: 7 },
    { message: '已停用', code: 7, isOutcomeUnknown: false },
  ],
])('%s is a failure', async (_, shape, answer, error) => {
  await expect(ask(shape, answer)).rejects.toMatchObject(error);
});
