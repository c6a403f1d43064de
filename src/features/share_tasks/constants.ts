import { Platform } from 'react-native';
import { Settings } from '#settings.ts';
import { Utils } from '#shell/common/utils.ts';
import { contentAddress } from '#shell/services/content.ts';

export interface Option<Value extends string = string> {
  label: string;
  value: Value;
  tip?: string;
}

// Which of the staff are asked to share a task.
export const SHARE_TARGET_TYPE_ALL = 'all';
export const SHARE_TARGET_TYPE_ALL_SHOP_STAFFS = 'all_shop_staffs';
export const SHARE_TARGET_TYPE_SHOP_STAFFS = 'shop_staffs';
/** Not offered for new tasks. */
export const SHARE_TARGET_TYPE_GUIDE = 'guide';
export type TargetType = 'all' | 'all_shop_staffs' | 'shop_staffs' | 'guide';

export const SHARE_TASK_TARGET_TYPES: readonly Option<TargetType>[] = [
  { label: '所有员工', value: SHARE_TARGET_TYPE_ALL },
  { label: '所有前台员工（店长+导购）', value: SHARE_TARGET_TYPE_ALL_SHOP_STAFFS },
  { label: '指定门店前台员工（店长+导购）', value: SHARE_TARGET_TYPE_SHOP_STAFFS },
];

// The kinds of content that a task can share.
export const SHARE_PARAMS_TYPE_IMAGE = 'image';
export const SHARE_PARAMS_TYPE_VIDEO = 'video';
export const SHARE_PARAMS_TYPE_ACTIVITY = 'activity';
export const SHARE_PARAMS_TYPE_MICRO = 'micro';
export type ShareParamsType = 'image' | 'video' | 'activity' | 'micro';
// The share buttons of a task with pictures differ for one picture and for several.
export const SHARE_PARAMS_TYPE_SINGLE_IMAGE = 'single_image';
export const SHARE_PARAMS_TYPE_MANY_IMAGE = 'many_image';

export const SHARE_TASK_PARAMS_TYPES: readonly Option<ShareParamsType>[] = [
  { label: '选择内容，生成图片分享', value: SHARE_PARAMS_TYPE_IMAGE },
  { label: '商城小程序内活动页面分享', value: SHARE_PARAMS_TYPE_ACTIVITY },
  { label: '企业发布的微刊分享', value: SHARE_PARAMS_TYPE_MICRO },
];

/** The kinds of content that the boss can choose from. Older host apps can't pick a video. */
export function offeredParamsTypes(hostVersion?: string): readonly Option<ShareParamsType>[] {
  const firstWithVideos = Platform.OS === 'ios' ? '3.20' : '2.32';
  const { getVersionNumber } = Utils;
  if (getVersionNumber(hostVersion) < getVersionNumber(firstWithVideos)) {
    return SHARE_TASK_PARAMS_TYPES;
  }
  const [image, ...others] = SHARE_TASK_PARAMS_TYPES;
  return [image!, { label: '本机视频分享', value: SHARE_PARAMS_TYPE_VIDEO }, ...others];
}

// The kinds of pictures in a task: a poster with the sharer's code, a product, a poster for a page of the mall, and a
// picture that is shared unchanged.
export const SHARE_IMAGE_TYPE_FILL_IMAGE = 'fill_image';
export const SHARE_PARAMS_TYPE_PRODUCT = 'product';
export const SHARE_PARAMS_TYPE_APPLET = 'applet';
export const SHARE_IMAGE_TYPE_IMAGE = 'image';
export type ImageType = 'fill_image' | 'product' | 'applet' | 'image';

export const SHARE_TASK_IMAGE_TYPES: readonly Option<ImageType>[] = [
  {
    label: '活动海报（自动添加员工二维码）',
    value: SHARE_IMAGE_TYPE_FILL_IMAGE,
    tip: '从本地选择图片分享，系统自动添加商城首页小程序码，码中包含分享员工信息，可统计每个员工分享的访问情况',
  },
  {
    label: '商城商品',
    value: SHARE_PARAMS_TYPE_PRODUCT,
    tip: '根据商品图片自动生成商品分享图，包含访问的小程序码，码中会加入分享员工信息，可统计每个员工分享的访问情况',
  },
  {
    label: '商城活动',
    value: SHARE_PARAMS_TYPE_APPLET,
    tip: '根据选择内容与背景图自动生成分享图，包含访问的小程序码，码中包含分享员工信息，可统计每个员工分享的访问情况',
  },
  {
    label: '活动海报',
    value: SHARE_IMAGE_TYPE_IMAGE,
    tip: '从本地选择图片分享，系统不做任何处理，不能统计每个员工分享的访问情况',
  },
];

// Pages of the mall's mini program.
export const APPLET_PAGE_TYPE_APPLET_HOME = 'applet_home';
export const APPLET_PAGE_TYPE_PAGE = 'page';
export const APPLET_PAGE_TYPE_PRODUCT = 'product';
export const APPLET_PAGE_TYPE_PROMOTION = 'promotion';
export const APPLET_PAGE_TYPE_SALESPROMOTION = 'sales_promotion';
export const APPLET_PAGE_TYPE_BUDDY_BARGAIN_BUY_ACTIVITY = 'buddy_bargain_buy_activity';
export const APPLET_PAGE_TYPE_SIGN_UP = 'sign_up';
export const APPLET_PAGE_TYPE_VOTE = 'vote';
export const APPLET_PAGE_TYPE_RUSH_TO_GET_COUPON = 'rush_to_get_coupon';
export const APPLET_PAGE_TYPE_PRIZE_EVENT = 'prize_event';
export const APPLET_PAGE_TYPES_LIVE_ROOMS = 'live_rooms';
export const APPLET_PAGE_TYPE_PRIVATE_LIVE_ROOM = 'private_live_room';
export const APPLET_PAGE_TYPE_PLATFORM_LIVE_ROOM = 'platform_live_room';

export const APPLET_PAGE_TYPES = [
  { label: '首页', value: APPLET_PAGE_TYPE_APPLET_HOME },
  { label: '微营销页面', value: APPLET_PAGE_TYPE_PAGE },
  { label: '商品', value: APPLET_PAGE_TYPE_PRODUCT },
  { label: '秒杀', value: APPLET_PAGE_TYPE_PROMOTION },
  { label: '促销', value: APPLET_PAGE_TYPE_SALESPROMOTION },
  { label: '砍价团', value: APPLET_PAGE_TYPE_BUDDY_BARGAIN_BUY_ACTIVITY },
  { label: '报名', value: APPLET_PAGE_TYPE_SIGN_UP },
  { label: '投票', value: APPLET_PAGE_TYPE_VOTE },
  { label: '领券中心', value: APPLET_PAGE_TYPE_RUSH_TO_GET_COUPON },
  { label: '互动游戏', value: APPLET_PAGE_TYPE_PRIZE_EVENT },
  { label: '直播列表', value: APPLET_PAGE_TYPES_LIVE_ROOMS },
  { label: '直播房间', value: APPLET_PAGE_TYPE_PRIVATE_LIVE_ROOM },
  { label: '平台联播房间', value: APPLET_PAGE_TYPE_PLATFORM_LIVE_ROOM },
] as const satisfies readonly Option[];
export type AppletPageType = (typeof APPLET_PAGE_TYPES)[number]['value'];
/** The kinds with several pages, of which the boss chooses one. */
export type MallItemType = Exclude<AppletPageType, 'applet_home' | 'live_rooms'>;

/** The kinds of pages with a default background, in the order of `posterBackgrounds` in settings.json. */
const typesWithBackground: readonly AppletPageType[] = [
  APPLET_PAGE_TYPE_PROMOTION,
  APPLET_PAGE_TYPE_RUSH_TO_GET_COUPON,
  APPLET_PAGE_TYPE_SIGN_UP,
  APPLET_PAGE_TYPE_PRIZE_EVENT,
  APPLET_PAGE_TYPE_SALESPROMOTION,
  APPLET_PAGE_TYPE_BUDDY_BARGAIN_BUY_ACTIVITY,
  APPLET_PAGE_TYPE_APPLET_HOME,
];
/** The address of a picture. Empty if the setting names none. */
const addressOf = (id = '') => id && contentAddress(Settings.contentHost, id.trim());

/** The background of a new poster for a page of the mall, 750 by 1334 pixels. Some kinds of pages have none. */
export function defaultBackground(type: AppletPageType): string | undefined {
  const pictureIds = Settings.posterBackgrounds.split(',');
  return addressOf(pictureIds[typesWithBackground.indexOf(type)]) || undefined;
}

/** The address of the picture for products without a picture. */
export const noProductPicture = (): string => addressOf(Settings.noProductPicture);

/** The label of a value. Empty for an unknown value. */
export const getLabelByValue = (options: readonly Option[], value: unknown): string =>
  options.find((option) => option.value === value)?.label ?? '';

export const getAppletPageLabel = (type: unknown) => getLabelByValue(APPLET_PAGE_TYPES, type);
