import { Camera, type FailedUpload } from '#shell/services/camera.ts';
import { errorMessage } from '#shell/services/http.ts';
import { Notification } from '#shell/services/notification.ts';

/** Offers to upload the same picture or video again after a failed upload. */
async function withRetry<Taken>(taking: Promise<Taken>): Promise<Taken> {
  try {
    return await taking;
  } catch (error) {
    const { again } = Object(error) as FailedUpload<Taken>;
    if (!again) throw error;
    const message = `${errorMessage(error) || '上传失败'}\n刚才拍摄或选择的内容还没有上传，是否重试？`;
    if (!(await Notification.confirm({ message, okText: '重试' }))) throw error;
    return withRetry(again());
  }
}

/** The camera for form fields. It offers to repeat a failed upload. */
export const cameraWithRetry: typeof Camera = {
  getPicture: (...values) => withRetry(Camera.getPicture(...values)),
  getVideo: (...values) => withRetry(Camera.getVideo(...values)),
};
