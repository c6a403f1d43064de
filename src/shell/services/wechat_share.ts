import { Platform } from 'react-native';
import { askPlugin } from './plugin';

/** Where something is shared: in a chat ("session"), or in the feed that all friends see ("timeline"). */
export type ShareScene = 'session' | 'timeline';

export interface SharePayload {
  /** "Link", "Text", "Image", "Video" or "file". */
  type?: string;
  title?: string;
  description?: string;
  /** Base64 data or an address. */
  thumb_image?: string;
  url?: string;
  text?: string;
  video_url?: string;
  /** Passed on as the back-end sends it. */
  isShow?: unknown;
  /** The id of a mini program, and the page to open in it. */
  user_name?: string;
  path?: string;
  fileExtension?: string;
}

export const WeChatShare = {
  share(scene: ShareScene, payload: SharePayload, defaultType = 'Link'): Promise<unknown> {
    const { title, thumb_image, url, text, video_url, isShow, user_name, path } = payload;
    return askWeChat({
      type: payload.type || defaultType,
      title,
      description: payload.description || '',
      thumb_image,
      image: thumb_image,
      scene,
      url,
      text,
      video_url,
      isShow,
      user_name,
      path,
      fileExtension: payload.fileExtension,
    });
  },

  /** Opens WeChat. The host app expects the type "open". */
  openWechat: (type: 'open'): Promise<unknown> => askWeChat({ type }),
};

function askWeChat(args: object) {
  const action = { action: 'WechatShare', args };
  return Platform.OS === 'ios'
    ? askPlugin('ApplicationStack', 'processResultAction', [action])
    : askPlugin('Page', 'processAction', [action]);
}
