import { urlAppend } from '../common/url';
import { Page } from './page';

/** Opens the video player. */
export const playVideo = (video_url?: string) =>
  Page.jump(urlAppend('/rn.html?app=PlayerApp', { video_url, orientation: 'landscape' }));
