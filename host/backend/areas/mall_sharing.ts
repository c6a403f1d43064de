/*
 * Supplies what staff need to share the online mall: lists of goods and pages, suggested texts,
 * links and composed posters. Goods come from the shared data, while the pages are built from
 * fixed names by kind. Requests with an organisation in their path check it before they do
 * anything else. A poster is drawn from the request and the signed-in user, then stored, and the
 * answer carries its address.
 */
import type { Area, Call } from '../area.ts';
import { checkOrg, paged, refuse } from '../area.ts';
import { drawComposedPoster, fileAddress } from '../pictures.ts';
import { findTask } from '../share_tasks.ts';
import { base64Of, pictureOf, putPicture } from './content.ts';

/** The pages of the online mall that can be shared, by kind. */
const pageNames: Record<string, string[]> = {
  pages: ['新人专享', '会员日主会场', '辅食专区', '换季洗护'],
  promotions: ['整点秒杀 10 点场', '奶粉秒杀', '纸尿裤秒杀'],
  sales_promotions: ['满 299 减 50', '第二件半价', '满赠湿巾'],
  buddy_bargain_buys: ['砍价团：婴儿推车', '砍价团：安全座椅'],
  sign_ups: ['周六亲子手工课', '孕妈瑜伽体验'],
  votes: ['萌宝大赛', '最美孕妈'],
  coupon_centres: ['领券中心', '生日券'],
  prize_events: ['幸运大转盘', '刮刮乐'],
  live_rooms: ['会员日直播', '育儿专家在线', '新品首发'],
};

/** The goods or pages of the requested kind. */
function itemsOf({ params: { folder = '' }, query, db }: Call) {
  // Products are the one kind read from the goods. Other kinds must be a key of `pageNames`, or
  // the request ends with a 404.
  if (folder === 'products') {
    return db.world.goods.map(({ code, name, picture }, index) => ({
      code,
      name,
      // The second product has no picture.
      images: index === 1 ? [] : [{ url: fileAddress(picture) }],
    }));
  }
  const names = pageNames[folder] ?? refuse(404, '没有这类页面');
  return names.map((name, index) => {
    // Made of the kind's first letter and the position plus 11, so the votes get V11 and V12.
    // Kinds with the same initial share codes: `pages` and `promotions` both start at P11. A code
    // is therefore only unique within its kind.
    const code = `${folder.slice(0, 1).toUpperCase()}${index + 11}`;
    const picture = `banner-${name}`;
    // Live rooms carry a ready address in `share_img`, whereas the other pages name their picture
    // inside `share_params`.
    if (folder === 'live_rooms') {
      const isPlatform = query.page_type === 'platform_live_room';
      return {
        code,
        name: isPlatform ? `联播：${name}` : name,
        share_img: fileAddress(picture),
      };
    }
    const share_params = { title: `${name}，快来看看`, image: picture, description: '' };
    return { code, name, label: name, share_params };
  });
}

/**
 * Written as pairs of title and content, which the `map` at the end turns into objects.
 */
const suggestedTexts = [
  ['奶粉试用', '新客到店即可领取奶粉试用装，数量有限，先到先得！'],
  ['会员日', '本月会员日全场 8.8 折，妈妈们别错过[爱心]'],
  ['囤货提醒', '纸尿裤买二送一，只到周日。需要哪个尺码，直接回复我～'],
  ['课堂邀请', '周六上午的辅食课堂还有几个名额，带宝宝一起来吧！'],
].map(([title, content]) => ({ title, content }));

export const mallSharing: Area = {
  'GET /api/vireon/:org/share/activities/share_param_configs.json': ({ params, db }) => {
    checkOrg(params.org, db);
    const title = `${db.world.org.short_name}母婴商城`;
    return [{ model_type: 'home', title, image: 'banner-商城首页', desc: '好货不等人' }];
  },
  'GET /api/vireon/:org/share/activities/:folder.json': (call) => {
    checkOrg(call.params.org, call.db);
    // Without keywords, all names match. The filter sees the finished name, so 联播 finds every live
    // room of the platform type.
    const { keywords = '' } = call.query;
    return paged(
      itemsOf(call).filter(({ name }) => name.includes(keywords)),
      call.query,
    );
  },
  'GET /gbj/api/suggest_words': ({ query }) => paged(suggestedTexts, query),

  'POST /api/vireon/api/open/analysis_micro.json': ({ body }) => {
    // A missing address becomes the text "undefined", which doesn't contain the required part and
    // is refused as well.
    if (!String(body?.url).includes('/articles/')) refuse(422, '没有找到这篇微刊');
    return { title: '换季护肤三步走', image: fileAddress('banner-换季护肤') };
  },
  'POST /api/vireon/api/open/transfer_to_base64.json': ({ body, db }) => {
    if (!body?.url) refuse(422, '缺少图片地址');
    return { data: base64Of(body.url, db) };
  },

  'POST /api/pb/:org/weapp/url_link.json': ({ params, body, db }) => {
    checkOrg(params.org, db);
    if (!body?.path || !body.query) refuse(422, '缺少小程序页面');
    return { url_link: `https://wechat.sample.test/mall${body.path}` };
  },
  'POST /api/pb/:org/weapp/deal_image.json': ({ params, body, user, db }) => {
    checkOrg(params.org, db);
    // The empty object lets a request without a body reach the refusal below instead of failing
    // here.
    const { bg_image, avatar_config, qrcode_config, channel_params } = body ?? {};
    if (!bg_image?.url || !channel_params?.path) refuse(422, '缺少海报背景');
    // The name and the text come after the spread, so they replace any values sent in the two
    // configs. The poster thus shows the name of the signed-in user, and its code holds the
    // requested path.
    const poster = drawComposedPoster(
      { ...bg_image, url: pictureOf(bg_image.url, db) },
      { ...avatar_config, name: user.staff.name },
      { ...qrcode_config, text: channel_params.path },
    );
    // `putPicture` stores the poster and returns what `fileAddress` needs to build its address.
    // The thumbnail is the same picture at full size.
    const url = fileAddress(putPicture(poster, db));
    return { url, thumbnail: url };
  },
  'POST /api/vireon/:org/share/staff_tasks/:id/generate_product_share_image.json': (call) => {
    checkOrg(call.params.org, call.db);
    findTask(call); // Refuses an unknown task.
    // An empty address is refused like a missing one. Otherwise the given picture is returned
    // unchanged.
    const url = call.body?.config?.image_url || refuse(422, '缺少商品图片');
    return { url, thumbnail: url };
  },

  'GET /api/rbj/v2/retailers/:org/staffs/:id/mini_programs.json': ({ params, db }) => {
    checkOrg(params.org, db);
    return { user_name: 'gh_sample' };
  },
  'GET /api/rbj/v2/retailers/:org/staffs/:id/mini_programs/check_permission.json': ({
    params,
    db,
  }) => {
    checkOrg(params.org, db);
    return { type: 'platform', auth_status: true, release_status: '', is_all_permission: true };
  },
  'POST /staffs/check_is_guide.json': ({ user }) => ({
    is_guide: user.staff.roles.includes('shopping_consultant'),
  }),
};
