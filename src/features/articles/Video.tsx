import { Touchable } from '#components/buttons/Touchable.tsx';
import { playVideo } from '#shell/services/play_video.ts';
import type { BusinessDocument } from './documents';
import { VideoCover } from './VideoCover';

/** The cover of an article's video. A press plays the video in full screen. */
export const Video = ({ source_url, snapshot_url }: NonNullable<BusinessDocument['video']>) => (
  <Touchable accessibilityLabel="播放视频" onPress={() => playVideo(source_url)}>
    <VideoCover pictureUrl={snapshot_url} />
  </Touchable>
);
