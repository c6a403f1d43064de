import { Platform } from 'react-native';
import { Settings } from '#settings.ts';
import { contentAddress } from './content';
import { asRequestError, Http, type RequestError } from './http';
import { askPlugin, callPluginRaw, readAnswer } from './plugin';
import { withLoadingToast } from './toast';

export interface CameraOptions {
  quality?: number;
  /** 0 returns the picture as data, other values as a file. */
  destinationType?: number;
  /** 1 for the camera, 0 for the photo library. */
  sourceType?: number;
  targetWidth?: number;
  targetHeight?: number;
  encodingType?: number;
  mediaType?: number;
  allowEdit?: boolean;
  correctOrientation?: boolean;
  saveToPhotoAlbum?: boolean;
  popoverOptions?: unknown;
  cameraDirection?: number;
}

export interface VideoOptions {
  sourceType?: number;
  /** The largest size in megabytes. */
  limitSize?: number;
}

export interface UploadedVideo {
  name: string;
  duration: number;
  source_url: string;
  snapshot_url: string;
}

type UploadContent =
  | { type: 'base64'; file: string; fileType: 'jpg' | 'mp4' }
  | { type: 'binary'; file: string; fileType?: undefined };

/** The error of a failed upload. `retry` repeats the upload with the same picture or video. */
export type FailedUpload<Uploaded = unknown> = RequestError & { retry?: () => Promise<Uploaded> };

/** Uploads something, and shows a toast meanwhile. */
const uploadWithToast = <Uploaded>(
  send: () => Promise<Uploaded>,
  text: string,
): Promise<Uploaded> =>
  withLoadingToast(send, text).catch((cause) => {
    const retry = () => uploadWithToast(send, text);
    throw { ...asRequestError(cause), retry } satisfies FailedUpload<Uploaded>;
  });

export const Camera = {
  /** Takes or picks a picture, and uploads it. An error of the camera is passed on as the host sends it. */
  async getPicture(
    contentHost?: string,
    options: CameraOptions = {},
  ): Promise<{ content_id: string }> {
    const answer = await callPluginRaw('Camera', 'takePicture', pictureArguments(options));
    const picture = readAnswer(answer) as string;
    return uploadWithToast(async () => {
      const content: UploadContent = options.destinationType
        ? { type: 'binary', file: localPath(picture) }
        : { type: 'base64', file: picture, fileType: 'jpg' };
      return { content_id: await upload(contentHost || Settings.contentHost, content) };
    }, '上传中....');
  },

  /** Records or picks a video, and uploads it with a snapshot. */
  async getVideo(contentHost?: string, options: VideoOptions = {}): Promise<UploadedVideo> {
    const { imageData, videoData, videoName, duration } = await takeVideo(options);
    return uploadWithToast(async () => {
      const [snapshot, video] = await postFiles(contentHost || Settings.contentHost, [
        { type: 'base64', file: imageData, fileType: 'jpg' },
        { type: 'base64', file: videoData, fileType: 'mp4' },
      ]);
      if (!snapshot || !video) throw { message: '上传失败' };
      return {
        name: videoName,
        duration,
        source_url: video.content_id,
        snapshot_url: snapshot.content_id,
      };
    }, '上传中...');
  },
};

/** Uploads all files at once. Each `content_id` is a full address. The entry of a failed upload is undefined. */
export function postFiles(contentHost: string, contents: UploadContent[]) {
  return Promise.all(
    contents.map(async (content) => {
      try {
        const id = await upload(contentHost, content);
        return { content_id: contentAddress(contentHost, id), fileType: content.fileType };
      } catch {
        return undefined;
      }
    }),
  );
}

/** Uploads one file, and returns its content id. */
async function upload(contentHost: string, content: UploadContent): Promise<string> {
  const address = `${contentHost}/content_node/contents/write.json`;
  const answer = await Http.requestJson<{ urid?: string }>(address, 'POST', { content });
  if (!answer?.urid) throw { message: '上传失败' };
  return answer.urid;
}

interface TakenVideo {
  imageData: string;
  videoData: string;
  videoName: string;
  duration: number;
}

async function takeVideo({ sourceType = 0, limitSize = 20 }: VideoOptions): Promise<TakenVideo> {
  const args = [sourceType, limitSize];
  if (Platform.OS === 'ios') {
    return JSON.parse((await callPluginRaw('Camera', 'getVideo', args)) as string);
  }
  return (await askPlugin('Camera', 'getVideo', args)) as TakenVideo;
}

/** The arguments of the camera plugin, in its order. */
const pictureArguments = (options: CameraOptions) => [
  options.quality || 10,
  options.destinationType || 0,
  options.sourceType ?? 1,
  options.targetWidth || 720,
  options.targetHeight || 960,
  options.encodingType || 0,
  options.mediaType || 0,
  Boolean(options.allowEdit),
  Boolean(options.correctOrientation),
  Boolean(options.saveToPhotoAlbum),
  options.popoverOptions || 0,
  options.cameraDirection || 0,
];

const localPath = (address: string) =>
  address.replace(/^file:\/\/(localhost)?/, '').replace(/\?.*/s, '');
