import { NativeModules, Platform } from 'react-native';
import { Settings } from '#settings.ts';

/** The pictures of a panoramic camera. */
export interface Timeline {
  /** Times of the pictures, in minutes since midnight. */
  times: number[];
  /** Paths of the pictures, by their times. */
  paths: Record<number, string>;
  calibration: unknown;
}

interface CameraAnswer {
  hours: { hour: number | string; resources: (string | { path: string })[] }[];
  calibration: unknown;
}

export const SmartEye = {
  /** Loads the pictures of a camera. Only the native module knows what the three values mean. */
  async getImagecamsData(first: unknown, second: unknown, third: unknown): Promise<Timeline> {
    const native = NativeModules.SmartEye;
    if (!native) throw { message: '当前版本暂不支持全景图像，请升级到最新版本' };
    try {
      await native.initCamsgear(Settings.panoramicCameraKey, second);
      const answer = await native.getImagecamsData(first, third, '', '');
      return toTimeline(Platform.OS === 'android' ? JSON.parse(answer) : answer);
    } catch {
      throw { message: '暂无全景图像' };
    }
  },
};

function toTimeline({ hours, calibration }: CameraAnswer): Timeline {
  const timeline: Timeline = { times: [], paths: {}, calibration };
  for (const { hour, resources } of hours) {
    for (const resource of resources) {
      const path = typeof resource === 'string' ? resource : resource.path;
      // A path ends in the minute and an extension: "…30.jpg".
      const time = 60 * Number.parseInt(`${hour}`, 10) + Number.parseInt(path.slice(-6, -4), 10);
      timeline.times.push(time);
      timeline.paths[time] = path;
    }
  }
  return timeline;
}
