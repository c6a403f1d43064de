import type { Area, Call, Db } from '../area.ts';
import { checkShop, Refusal, refuse } from '../area.ts';
import { fileAddress } from '../pictures.ts';

/** Number of shops with smart screens. */
const SMART_SHOPS = 4;

const lessons: [name: string, seconds: number, description: string | null][] = [
  ['新客进店三步接待', 20, '从问候、试用到留下联系方式，三步把第一次进店的妈妈变成会员。'],
  ['奶粉转段怎么讲', 372, '讲清 1 段、2 段、3 段的区别，提醒顾客提前两周开始转段。'],
  ['纸尿裤尺码与试穿', 185, '按体重和腿围选尺码，现场演示怎样贴合不漏尿。'],
  ['会员日活动流程', 754, '活动前一天的陈列、当天的分工和收银台的话术。'],
  ['辅食添加时间表', 428, null],
  ['洗护用品陈列标准', 96, '每层放什么、价签朝哪边，照着做就对了。'],
  ['门店消防与安全', 3725, '每位员工每季度看一遍。'],
];

const videos = lessons.map(([name, duration, description], index) => {
  const id = 8101 + index;
  return {
    id,
    name,
    duration,
    description,
    snapshot_url: fileAddress(`poster-${id}`),
    // For an address with "video" in it, the preview plays a sample video.
    video_url: fileAddress(`video-${id}`),
    md5: String(id).padStart(32, '0'),
  };
});

/** Whether a video was copied to the smart screens. The last two are still being copied. */
const isCopied = (md5?: string) => videos.slice(0, -2).some((video) => video.md5 === md5);

interface SmartScreen {
  id: number;
  shop_id: number;
  guid: string;
  name: string;
  position: string;
  position_name: string;
  local_ip: string;
  control_url: string;
  /** The `md5` of the video that is shown, or an empty text. */
  playing: string;
}

/** The smart screens: three in each shop that has any. */
const screensOf = (db: Db) =>
  db.table('smart_screens', ({ shops }) =>
    shops.slice(0, SMART_SHOPS).flatMap((shop, shopIndex) =>
      ['收银台', '母婴区', '门口'].map((position, index): SmartScreen => {
        const id = 10 * shop.id + index;
        const local_ip = `192.168.${shopIndex + 1}.${21 + index}`;
        return {
          id,
          shop_id: shop.id,
          guid: `HB-TV-${id}`,
          name: `${position}智慧屏`,
          position,
          position_name: position,
          local_ip,
          control_url: `http://${local_ip}:8090/smart_screen/${id}`,
          playing: index === 0 ? videos[shopIndex]!.md5 : '',
        };
      }),
    ),
  );

/** The screens at the door have no network. */
const isOffline = ({ position }: SmartScreen) => position === '门口';

/** The screens of the requested shop. */
const requestedScreens = (call: Call) => {
  const { id } = checkShop(call.query.shop_id, call);
  return screensOf(call.db).filter(({ shop_id }) => shop_id === id);
};

const screenAnswer = ({ playing, shop_id, ...screen }: SmartScreen) => screen;

/** Creates a handler for requests to a smart screen itself, in the network of the shop. */
const screenHandler =
  (run: (screen: SmartScreen, md5: string) => void) =>
  async ({ params, query, db }: Call) => {
    const screen = screensOf(db).find(({ id }) => String(id) === params.screen);
    if (!screen || isOffline(screen)) {
      await new Promise((done) => setTimeout(done, 8000));
      throw new Refusal(0, 'timeout');
    }
    run(screen, query.md5 ?? '');
    return { guid: screen.guid, md5: screen.playing };
  };

/** Training videos and the smart screens that show them. */
export const trainVideos: Area = {
  'GET /smart_shop/shops/all_shops.json': ({ user, db }) =>
    db.world.shops
      .slice(0, SMART_SHOPS)
      .filter(({ id }) => user.role !== 'region_shopowner' || id === user.staff.shop_id)
      .map(({ id, code, nickname }) => ({ id, code, nickname })),
  'GET /stbs/video_materials': (call) => {
    const screens = requestedScreens(call);
    return videos.map((video) => {
      if (!isCopied(video.md5)) return { ...video, status: 'downloading', progress: 40 };
      const isPlaying = screens.some(({ playing }) => playing === video.md5);
      return { ...video, status: isPlaying ? 'playing' : 'finish' };
    });
  },
  'GET /stbs/stb_devices.json': (call) => requestedScreens(call).map(screenAnswer),
  'GET /stbs/material_playable_devices': (call) => {
    const screens = requestedScreens(call);
    return isCopied(call.query.video_md5) ? screens.map(screenAnswer) : [];
  },

  'GET /smart_screen/:screen/getCurrentVideoMaterial': screenHandler(() => {}),
  'GET /smart_screen/:screen/playVideoMaterial': screenHandler((screen, md5) => {
    if (!isCopied(md5)) refuse(404, '没有这个视频');
    screen.playing = md5;
  }),
  'GET /smart_screen/:screen/stopVideoMaterial': screenHandler((screen, md5) => {
    if (screen.playing === md5) screen.playing = '';
  }),
};
