/*
 * Checks how a question and its facts become at most two lines.
 */
import { expect, test } from 'vitest';
import { questionWithDetails } from './question_with_details';

// A null, an undefined or a "-" leaves no stray separator, and a missing line leaves no line
// break.
test.each([
  ['确认吗？', ['禾贝', null, '-', '¥5.00'], '确认吗？\n禾贝，¥5.00'],
  ['确认吗？', [undefined], '确认吗？'],
  ['', ['禾贝', '¥5.00'], '禾贝，¥5.00'],
])('the question "%s" with the facts %j', (question, facts, text) => {
  expect(questionWithDetails(question, ...facts)).toBe(text);
});
