import { Notification } from '#shell/services/notification.ts';
import { useOnce } from '../buttons/use_once';

/**
 * Puts a ready-made text into a field: at once where that is empty or holds one of them, `isReady`; what somebody has
 * typed there goes only once he agrees.
 */
export function useReadyText(
  present: string | null | undefined,
  isReady: (text: string) => boolean,
  put: (text: string) => void,
) {
  const [take] = useOnce(async (text: string) => {
    const isTyped = !!present?.trim() && !isReady(present);
    const question = { message: '您填写的内容将被替换，是否继续？', okText: '替换' };
    if (!isTyped || (await Notification.confirm(question))) put(text);
  });
  return take;
}
