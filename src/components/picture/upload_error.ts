import { errorMessage } from '#shell/services/http.ts';
import { Toast } from '#shell/services/toast.ts';

const TOO_LARGE = '文件过大';

/** Shows why an upload failed. Closing the camera is no failure: the host reports it with another kind of error. */
export function showUploadError(error: unknown): void {
  const message = typeof error === 'string' ? error : (error as { message?: string })?.message;
  if (message?.replaceAll('"', '') === TOO_LARGE) Toast.info(TOO_LARGE, 2);
  else if (typeof error === 'object' && !(error instanceof Error)) {
    Toast.fail(errorMessage(error) || '上传失败');
  }
}
