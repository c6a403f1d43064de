import { expect, test } from 'vitest';
import {
  fenToYuanText,
  formatExactYuan,
  formatFen,
  formatMoney,
  formatReward,
  formatYuan,
  yuanToFen,
} from './money';

test.each([
  [123456789, '1,234,567.89', '¥1,234,567.89', '1234567.89'],
  [-100050, '-1,000.50', '-¥1,000.50', '-1000.5'],
  [-12300, '-123.00', '-¥123.00', '-123'],
  ['1', '0.01', '¥0.01', '0.01'],
])('%s fen are written in yuan', (fen, withCommas, withSign, plain) => {
  expect(formatFen(fen)).toBe(withCommas);
  expect(formatMoney(fen)).toBe(withSign);
  expect(fenToYuanText(fen)).toBe(plain);
});

test('a missing amount is written as a dash, not as 0', () => {
  expect([formatFen(null, 1), formatMoney(undefined), formatFen(0, 1)]).toEqual(['-', '-', '0.0']);
  expect([formatYuan(null), formatYuan(0)]).toEqual(['-', '¥0.00']);
});

test('amounts are formatted with options, and a missing amount has no sign', () => {
  expect(formatMoney('123450', { sign: '￥', commas: false })).toBe('￥1234.50');
  expect(formatYuan(1234.56, { digits: 1 })).toBe('¥1,234.6');
  expect(formatMoney(null, { sign: '￥' })).toBe('-');
});

test.each([
  [1250, '1,250'],
  ['12.5', '12.50'],
  [undefined, '-'],
])('a reward of %s yuan is written as %s', (yuan, text) => {
  expect(formatReward(yuan)).toBe(text);
});

test.each([
  ['1234.50', '1234.5', '￥1234.5'],
  [-0.1 - 0.2, '-0.3', '-￥0.3'],
  [undefined, '-', '-'],
])('%s yuan are written without trailing zeros or rounding errors', (yuan, text, signed) => {
  expect([formatExactYuan(yuan), formatExactYuan(yuan, '￥')]).toEqual([text, signed]);
});

test.each([
  ['19.99', 1999],
  ['12.', 1200],
  ['', 0],
  [null, 0],
  [1.005, 101],
  [-0.29, -29],
])('%j yuan are %d fen', (yuan, fen) => {
  expect(yuanToFen(yuan)).toBe(fen);
});

test('amounts sent in yuan are formatted like those in fen', () => {
  expect([formatYuan(1234.5), formatYuan('-0.25')]).toEqual(['¥1,234.50', '-¥0.25']);
});
