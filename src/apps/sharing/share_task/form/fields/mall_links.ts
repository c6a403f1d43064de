import { type MallItemType, noProductPicture } from '#features/share_tasks/constants.ts';
import type { AppletPageLink, MallItem, ShareParamConfig } from '#features/share_tasks/records.ts';
import { pictureAddress } from '#shell/services/content.ts';

const addressOf = (contentHost: string, picture?: string) =>
  picture && pictureAddress(picture, contentHost);

/** The link to the mall's first page. Its title and picture in WeChat come from the mall's settings. */
export function homeLink(configs: ShareParamConfig[], contentHost: string): AppletPageLink {
  const home = configs.find(({ model_type }) => model_type === 'home');
  return {
    model_type: 'applet_home',
    model_id: '',
    weapp_url: 'pages/member/home/index',
    title: '小程序首页',
    share_params: {
      title: home?.title ?? '',
      image: addressOf(contentHost, home?.image) ?? '',
      description: home?.desc ?? '',
    },
  };
}

/** The link to the list of live rooms. */
export const liveRoomsLink: AppletPageLink = {
  model_type: 'live_rooms',
  model_id: '',
  weapp_url: 'pages/live-room/list/index',
  title: '直播间列表',
  share_params: { title: '直播好礼，等你来抢，快去看看吧', image: '', description: '' },
};

export const productPicture = ({ images }: MallItem) => images?.[0]?.url ?? noProductPicture();

/** The title and picture of a page or activity. Some have only a picture, in their `config`. */
function cardOf({ name, label, share_params, config }: MallItem, contentHost: string) {
  if (share_params) {
    const { title, share_in_app_image, image, description } = share_params;
    return {
      title: title || label,
      image: addressOf(contentHost, share_in_app_image || image),
      description,
    };
  }
  if (!config?.share_params) return undefined;
  return { title: name, image: addressOf(contentHost, config.share_params.image) };
}

/** The link to a chosen page, product or activity, with the card that WeChat shows for the link. */
export function linkToItem(
  type: MallItemType,
  item: MallItem,
  contentHost: string,
): AppletPageLink {
  const { code, name } = item;
  const link = { model_type: type, model_id: code, title: name };
  if (type === 'private_live_room' || type === 'platform_live_room') {
    // A single live room has the same `weapp_url` as the list.
    const card = { title: name, image: item.share_img, description: '' };
    return { ...link, weapp_url: liveRoomsLink.weapp_url, share_params: card };
  }
  if (type === 'product') {
    const card = { title: name, image: productPicture(item), description: '' };
    return { ...link, weapp_url: 'pages/product/detail/index', share_params: card };
  }
  return { ...link, weapp_url: 'pages/h5/mall/index', share_params: cardOf(item, contentHost) };
}
