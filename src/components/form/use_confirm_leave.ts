import { diffText } from '#shell/common/diff_text.ts';
import { useLeaveQuestion } from '#shell/router/hooks.tsx';
import { Notification } from '#shell/services/notification.ts';

const ask = () =>
  Notification.confirm({
    message: '填写的内容还没有保存，确定离开？',
    okText: '离开',
    cancelText: '继续填写',
  });

/** Asks the user before they leave a form with unsaved input: `useConfirmLeave(hasTypedMuch(note))`. */
export const useConfirmLeave = (hasUnsavedInput: boolean) =>
  useLeaveQuestion(hasUnsavedInput ? ask : null);

/** Characters in a line of text. */
const LINE_LENGTH = 20;

/**
 * Whether more than a line was typed since `before`. Takes a text, or a list or an object of texts. Leave out values
 * that were picked, such as a colleague or a product: `hasTypedMuch([form.reason, form.remark])`.
 */
export const hasTypedMuch = (typed: unknown, before?: unknown) =>
  countTyped(typed, before) > LINE_LENGTH;

/** Counts the new characters in a text, or in all texts of an object. Skips numbers: they are computed, not typed. */
function countTyped(now: unknown, before: unknown): number {
  if (typeof now === 'string') {
    const [, newPart] = diffText(now, String(before ?? ''));
    return newPart.length;
  }
  if (typeof now !== 'object' || now === null) return 0;
  const textsBefore = (before ?? {}) as Record<string, unknown>;
  let count = 0;
  for (const [name, text] of Object.entries(now)) count += countTyped(text, textsBefore[name]);
  return count;
}
