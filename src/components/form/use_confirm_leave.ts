import { diffText } from '#shell/common/diff_text.ts';
import { useLeaveQuestion } from '#shell/router/hooks.tsx';
import { Notification } from '#shell/services/notification.ts';

const ask = () =>
  Notification.confirm({
    message: '填写的内容还没有保存，确定离开？',
    okText: '离开',
    cancelText: '继续填写',
  });

/** Asks before a form is left while `isOn`: `useConfirmLeave(hasLongText(note))`. */
export const useConfirmLeave = (isOn: boolean) => useLeaveQuestion(isOn ? ask : null);

const A_LINE = 20;

/**
 * Whether more than a line was typed since `before`. Takes a text, or an object of texts. Leave out values that
 * were picked, such as a colleague or a product: `hasLongText([form.reason, form.remark])`.
 */
export const hasLongText = (typed: unknown, before?: unknown) => typedIn(typed, before) > A_LINE;

function typedIn(now: unknown, before: unknown): number {
  if (Object.is(now, before) || now == null) return 0;
  if (typeof now !== 'object') return diffText(String(now), String(before ?? ''))[1].length;
  const old = Object(before);
  return Object.entries(now).reduce((sum, [name, value]) => sum + typedIn(value, old[name]), 0);
}
