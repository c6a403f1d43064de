import { Image } from 'react-native';
import { showUploadError } from '#components/picture/upload_error.ts';
import type { Picture } from '#features/share_tasks/records.ts';
import type { Camera } from '#shell/services/camera.ts';
import { contentAddress } from '#shell/services/content.ts';

export type PictureSource = 'album' | 'camera';

/** Takes or picks a picture and uploads it in full size. Returns undefined if the user cancels or the upload fails. */
export async function uploadPicture(
  camera: typeof Camera,
  contentHost: string,
  source: PictureSource,
): Promise<(Picture & { url: string }) | undefined> {
  try {
    const { content_id } = await camera.getPicture(contentHost, {
      sourceType: source === 'camera' ? 1 : 0,
      quality: 100,
      targetWidth: -1,
      targetHeight: -1,
    });
    return { content_id, url: contentAddress(contentHost, content_id) };
  } catch (error) {
    showUploadError(error);
    return undefined;
  }
}

/** Loads a picture and returns its size in pixels. */
export const measurePicture = (url: string) =>
  new Promise<{ width: number; height: number }>((resolve, reject) =>
    Image.getSize(url, (width, height) => resolve({ width, height }), reject),
  );
