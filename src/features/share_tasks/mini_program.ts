import { RetailerBackendJavaApiPath } from '#shell/common/api_paths.ts';
import { ERROR_WITHOUT_MESSAGE } from '#shell/failure_text.ts';
import { type Answer, flag, type Id, optionalText, record, required, text } from '#store/answer.ts';
import { endpoint } from '#store/endpoint.ts';
import type { AppletPageType } from './constants';
import type { AppletPageLink, StaffRequest, StaffShareTask } from './records';

/** Whether the organisation has a mini program, and whether the mini program is authorised and released. */
const miniProgramPermission = record({
  /** Empty without a mini program. "retailer" for the organisation's own, which its administrator must authorise. */
  type: text,
  auth_status: flag,
  /** "not_release", "auditing", or empty once the mini program is released. */
  release_status: text,
  /** Whether the administrator has granted all permissions. */
  is_all_permission: flag,
  /** The path, on the main host, of the page that sets up the mini program. The page needs a computer. */
  create_url: text,
  /** The link that asks the administrator for authorisation. */
  share_params: record({ title: text, url: text, image: optionalText }),
});
export type MiniProgramPermission = Answer<typeof miniProgramPermission>;

const staffPath = '/v2/retailers/{staff.retailer.code}/staffs/{staff.id}';

const queryPermission = endpoint<StaffRequest>(
  RetailerBackendJavaApiPath,
  `GET ${staffPath}/mini_programs/check_permission.json`,
).answers(miniProgramPermission);
export const checkPermission = (staff: StaffRequest['staff']) => queryPermission({ staff });

/** Whether staff can share tasks that link to the mini program. */
export const isMiniProgramReady = ({ type, auth_status, release_status }: MiniProgramPermission) =>
  !!type && (type !== 'retailer' || (auth_status && !release_status));

const queryUserName = endpoint<StaffRequest>(
  RetailerBackendJavaApiPath,
  `GET ${staffPath}/mini_programs.json`,
).answers(record({ user_name: required(text) }));
/** Loads the `user_name` by which WeChat opens the mini program. */
export const getMiniProgramUserName = (staff: StaffRequest['staff']) => queryUserName({ staff });

// `c_type` is the number of the page's kind.
const webPage = (url: (id: string) => string, type: number) => (id: string) =>
  `pages/h5/mall/index?url=${url(id)}&c_type=${type}`;
const promotion = (id: string) => `pages/promotion-item/list/index?code=${id}&c_type=12`;
const liveRoom = (id: string) => `pages/live-room/jump-page/index?room_id=${id}&c_type=120`;

const pagePaths: Record<AppletPageType, (id: string) => string> = {
  applet_home: () => 'pages/tab/1/index?c_type=16',
  live_rooms: () => 'pages/live-room/list/index?c_type=120',
  private_live_room: liveRoom,
  platform_live_room: liveRoom,
  page: (id) => `pages/page/index?id=${id}&c_type=28`,
  promotion,
  sales_promotion: promotion,
  buddy_bargain_buy_activity: webPage((id) => `buddy_bargain_buys/${id}`, 43),
  product: (id) => `pages/product/detail/index?sku=${id}&c_type=15`,
  rush_to_get_coupon: (id) => `pages/rush-to-get-coupon/index?code=${id}&c_type=29`,
  prize_event: webPage((id) => `prize_events/${id}/play`, 13),
  vote: webPage((id) => `vote_activities/${id}`, 48),
  sign_up: webPage((id) => `sign_up_activities/${id}/detail`, 55),
};

/**
 * The path of a page in the mini program. With the task's id in the path, visits count for the task. The mini program
 * expects values without encoding, and the channel twice.
 */
export function jointMiniProgramPath(
  link: Partial<AppletPageLink> = {},
  orgCode: string,
  taskId: Id,
): string | undefined {
  const { model_type } = link;
  const page = model_type && pagePaths[model_type];
  if (!page) return undefined;
  const id = link.model_id || (model_type === 'applet_home' ? 'home' : '');
  return `/${page(id)}&channel=12&org_code=${orgCode}&c_code=${id}&channel=12&s_code=${taskId}`;
}

/** Splits a text at the first `mark`. */
export function cutAt(text: string, mark: string): [before: string, after: string] {
  const [before = '', ...after] = text.split(mark);
  return [before, after.join(mark)];
}

const queryLink = endpoint<{ orgCode: string; path: string; query: string }>(
  null,
  'POST /api/pb/{orgCode}/weapp/url_link.json',
  { body: ['path', 'query'] },
).answers(record({ url_link: required(text) }));

/** Loads the web address (`url_link`) that opens the task's page in the mini program. */
export async function getMiniProgramLink(orgCode: string, { id, share_params }: StaffShareTask) {
  const pagePath = jointMiniProgramPath(share_params.activity, orgCode, id);
  if (!pagePath) throw ERROR_WITHOUT_MESSAGE;
  const [path, query] = cutAt(pagePath, '?');
  return queryLink({ orgCode, path, query });
}
