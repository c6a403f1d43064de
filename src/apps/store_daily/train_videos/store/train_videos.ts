import { Notification } from '#shell/services/notification.ts';
import { type Id, rows } from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsRecord } from '#store/loads.ts';
import { saves } from '#store/saves.ts';
import { on } from '#store/slices.ts';
import { type PlayingDevice, stbDevice, trainVideo, videoShop } from './records';
import { playOn, queryPlayingDevices, stopOn, stopOnAll } from './smart_screens';

interface ShopQuery {
  shopId: Id;
}

/** The shops with devices of the type 0, the smart screens. */
const queryShops = endpoint<object>(null, 'GET /smart_shop/shops/all_shops.json', {
  query: () => ({ device_type: 0 }),
}).answers(rows(videoShop));
const queryVideos = endpoint<ShopQuery>(null, 'GET /stbs/video_materials', {
  query: ({ shopId }) => ({ shop_id: shopId }),
}).answers(rows(trainVideo));
/** The smart screens that have downloaded the video. */
export const queryPlayableDevices = endpoint<ShopQuery & { md5: string }>(
  null,
  'GET /stbs/material_playable_devices',
  { query: ({ shopId, md5 }) => ({ shop_id: shopId, video_md5: md5 }) },
).answers(rows(stbDevice));

export const videoShops = loadsRecord('Scopes', queryShops, { empty: [] });
export const trainVideos = loadsRecord('TrainVideos', queryVideos, { empty: [] });
export const playableDevices = loadsRecord('PlayableDevices', queryPlayableDevices, { empty: [] });

/** The options of a request that starts or stops a video. The server's own message isn't shown. */
const commandOptions = (success: string, failure: string) => ({
  onSuccess: () => void Notification.alert({ message: success, okText: '确定' }),
  showError: () => void Notification.alert({ message: failure, okText: '确定' }),
  reloads: [trainVideos],
});
const stopOptions = commandOptions('停止播放成功！', '停止播放失败，请稍后再试！');

export const startPlay = saves(
  'startPlay',
  playOn,
  commandOptions('视频播放成功！', '播放失败，请稍后再试！'),
);
export const stopPlay = saves('stopPlay', stopOn, stopOptions);

/** The smart screens that play a video. A screen leaves the list as soon as it is stopped. */
export const playingDevices = loadsRecord('PlayingDevices', queryPlayingDevices, {
  empty: [],
  handlers: [
    on(stopPlay.actions.stopPlayDone, ({ result }: { result: PlayingDevice[] }, { request }) => ({
      result: result.filter(({ control_url }) => control_url !== request.control_url),
    })),
  ],
});

export const stopOnAllScreens = saves('stopOnAllScreens', stopOnAll, stopOptions);

export const trainVideosPart: StorePart = {
  parts: [
    videoShops,
    trainVideos,
    playableDevices,
    playingDevices,
    startPlay,
    stopPlay,
    stopOnAllScreens,
  ],
};
