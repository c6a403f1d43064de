import { reasonOf } from '#shell/services/http.ts';
import { Toast } from '#shell/services/toast.ts';

const TOO_LARGE = '文件过大';

/** Who gave up choosing needs no word; the host tells that as an error of its own. */
export function tellFailedUpload(error: unknown): void {
  const message = typeof error === 'string' ? error : (error as { message?: string })?.message;
  if (message?.replaceAll('"', '') === TOO_LARGE) Toast.info(TOO_LARGE, 2);
  else if (typeof error === 'object' && !(error instanceof Error)) {
    Toast.fail(reasonOf(error) || '上传失败');
  }
}
