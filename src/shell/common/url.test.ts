/*
 * Checks that parameters are added to a URL in encoded form and can be read back as the same
 * texts.
 */
import { expect, test } from 'vitest';
import { urlAppend, urlDecode, urlPageParams } from './url';

// Null and undefined are dropped, while an empty text stays as "z=". In "/a#part?b" the question
// mark belongs to the fragment, so a new query starts before the "#".
test.each([
  ['/a', { x: 1, y: true, z: '' }, '/a?x=1&y=true&z='],
  ['/a', { catalog: null, tab: undefined }, '/a'],
  ['/a', undefined, '/a'],
  ['/a?b=1', { c: 2 }, '/a?b=1&c=2'],
  ['/a?', { c: 2 }, '/a?&c=2'],
  ['/a#part?b', { c: 2 }, '/a?c=2#part?b'],
  ['/a', { 'sort[id]': 'a&b=c#d' }, '/a?sort%5Bid%5D=a%26b%3Dc%23d'],
])('urlAppend(%j, %j)', (url, params, result) => {
  expect(urlAppend(url, params)).toBe(result);
});

test('appended parameters are decoded to the same texts', () => {
  // Unencoded, the "&" would end the value early. The record itself travels as JSON text.
  const shop = { name: '100% 宝贝 & 妈妈', codes: ['1+1', 'a=b'] };
  const url = urlAppend('/rn.html?app=TargetAssignApp', { shop, page: 'home' });
  expect(urlDecode(url.split('?')[1])).toEqual({
    app: 'TargetAssignApp',
    shop: JSON.stringify(shop),
    page: 'home',
  });
});

test("urlDecode reads queries that weren't encoded", () => {
  // "5%" is no valid escape sequence and has to survive as it is, and only the first "=" separates
  // name and value.
  expect(urlDecode('&rate=5%&flag&sum=1=1')).toEqual({ rate: '5%', flag: '', sum: '1=1' });
  expect(urlDecode(undefined)).toEqual({});
});

test('urlPageParams continues or starts a query', () => {
  expect(urlPageParams(2, 20)).toBe('&page=2&limit=20');
  expect(urlPageParams(2, 20, '?')).toBe('?page=2&limit=20');
});
