import { Camera, type FailedUpload } from '#shell/services/camera.ts';
import { failureReason } from '#shell/services/http.ts';
import { Notification } from '#shell/services/notification.ts';

/** Waits for an upload. If it fails, the user can upload the same picture or video again. */
async function withRetry<Uploaded>(upload: Promise<Uploaded>): Promise<Uploaded> {
  try {
    return await upload;
  } catch (error) {
    const { retry } = Object(error) as FailedUpload<Uploaded>;
    if (!retry) throw error;
    const message = `${failureReason(error) || '上传失败'}\n刚才拍摄或选择的内容还没有上传，是否重试？`;
    if (!(await Notification.confirm({ message, okText: '重试' }))) throw error;
    return withRetry(retry());
  }
}

/** The camera for form fields. After a failed upload it offers to upload the same picture or video again. */
export const cameraWithRetry: typeof Camera = {
  getPicture: (...values) => withRetry(Camera.getPicture(...values)),
  getVideo: (...values) => withRetry(Camera.getVideo(...values)),
};
