import { failureReason } from '#shell/services/http.ts';
import { Toast } from '#shell/services/toast.ts';

const TOO_LARGE = '文件过大';

/** Shows why an upload failed. Nothing is shown when the user has closed the camera. */
export function showUploadError(error: unknown): void {
  const message = typeof error === 'string' ? error : (error as { message?: string })?.message;
  // Failed uploads reject with a plain object, a closed camera with a text or an `Error` of the host.
  const isFailedUpload = typeof error === 'object' && !(error instanceof Error);
  // Some hosts put this message in quotes.
  if (message?.replaceAll('"', '') === TOO_LARGE) Toast.info(TOO_LARGE, 2);
  else if (isFailedUpload) Toast.fail(failureReason(error) || '上传失败');
}
