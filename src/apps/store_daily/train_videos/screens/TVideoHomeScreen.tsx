/*
 * Shows the training videos of a shop and plays one on a smart screen or on the phone. The first
 * loaded shop counts until the user picks another, and its id drives the video list, the search
 * for screens and the status scene. Tapping a card asks where to play; the way to a smart screen
 * first checks which screens have the video and opens the device scene only if there are some.
 * While a video is marked as playing, a bar below the list can stop it on all screens of the shop.
 */
import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { NavBarButton } from '#components/bars/NavBarButton.tsx';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { useAsyncAction } from '#components/buttons/use_async_action.ts';
import { Glyph } from '#components/icon/Glyph.tsx';
import { LoadMore } from '#components/list/LoadMore.tsx';
import { FlatList } from '#components/list/ScrollView.tsx';
import { ErrorIndicator } from '#components/loading/ErrorIndicator.tsx';
import { LoadEmptyView } from '#components/loading/LoadEmptyView.tsx';
import { LoadedView, pullToRefresh } from '#components/loading/LoadedView.tsx';
import { Text } from '#components/text/Text.tsx';
import { SelectBar, SelectButton } from '#features/shop_data/widgets/select_bars.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useRouter, useSceneBar } from '#shell/router/hooks.tsx';
import { useStillHere } from '#shell/router/use_still_here.ts';
import { failureReason } from '#shell/services/http.ts';
import { Notification } from '#shell/services/notification.ts';
import { playVideo } from '#shell/services/play_video.ts';
import { useLoaded } from '#store/hooks.ts';
import { dispatchAndWait } from '#store/submit.ts';
import type { TrainVideo, TVideoShop } from '../store/records';
import {
  queryPlayableDevices,
  stopOnAllScreens,
  trainVideos,
  videoShops,
} from '../store/train_videos';
import { TrainVideoCard } from './TrainVideoCard';
import { chooseDeviceScene } from './TVideoChooseDeviceScreen';
import { deviceStatusScene } from './TVideoDeviceStatusScreen';
import { shopSelectScene } from './TVideoShopSelectScreen';

/**
 * Returns undefined without waiting for the user to close the notice. `chooseDevice` relies on
 * this: a caught request yields that undefined.
 */
const alert = (message: string) => void Notification.alert({ message, okText: '确定' });

/** The training videos of a shop, to be played on its smart screens or on the phone. */
export function TVideoHomeScreen() {
  const router = useRouter();
  const shops = useLoaded(videoShops, {});
  const [chosenShop, setChosenShop] = useState<TVideoShop>();
  // Derived on each render instead of being stored, so the first shop steps in as soon as the list
  // arrives. A chosen shop outlives a reload of the list.
  const shop = chosenShop ?? shops.result[0];
  // This hook has to stay above the early returns below, because React needs the same hooks in the
  // same order on each render. Without a shop there is no id to open the status scene with, so the
  // button is left out.
  useSceneBar({
    right: shop && (
      <NavBarButton
        accessibilityLabel="设备播放状态"
        onPress={() => router.open(deviceStatusScene, { shopId: shop.id })}
      >
        <Glyph name="cast" />
      </NavBarButton>
    ),
  });
  // The test for a missing shop keeps the page and its videos in place when only a later reload of
  // the shops fails.
  if (shops.error && !shop) {
    return <ErrorIndicator message={shops.error} onRetry={shops.reload} style={styles.fill} />;
  }
  // Before the first answer the list is empty too, so without `loaded` the notice would show while
  // the shops are still loading.
  if (shops.loaded && !shop) return <LoadEmptyView message="门店内未安装智能设备" />;
  return (
    <View style={styles.navBodyStyle}>
      <SelectBar label="门店切换">
        <SelectButton
          icon="Store"
          chosen={shop}
          disabled={shops.loading}
          onPress={() =>
            router.open(shopSelectScene, {
              shops: shops.result,
              current: shop,
              onChoose: setChosenShop,
            })
          }
        />
      </SelectBar>
      <Videos shop={shop} />
    </View>
  );
}

function Videos({ shop }: { shop?: TVideoShop }) {
  const router = useRouter();
  // The shop is undefined while the shops load, and then no query is passed.
  const videos = useLoaded(trainVideos, shop && { shopId: shop.id });
  // If several videos play on different screens, the bar names the first in list order. Stopping
  // it reloads the videos and so refreshes this status.
  const playing = videos.result.find(({ status }) => status === 'playing');
  const ifStillHere = useStillHere(shop?.id);
  // Three outcomes: a failed request gives undefined and ends after its notice, an empty array
  // means that no screen has the video, and a filled one opens the device scene. An empty array is
  // truthy, so `!devices` doesn't catch it.
  const [chooseDevice] = useAsyncAction(async ({ md5 }: TrainVideo) => {
    const query = { shopId: shop!.id, md5 };
    const showFailure = (error: unknown) => alert(failureReason(error) || '操作失败，请重试');
    const devices = await ifStillHere(queryPlayableDevices(query).catch(showFailure));
    // The request has failed, and the user has been told.
    if (!devices) return;
    if (devices.length) router.open(chooseDeviceScene, query);
    else alert('当前视频未下载，请稍后再试！');
  });
  // The answer is compared by its label, so the texts in `choices` and in the two conditions must
  // stay the same. Any other result starts nothing.
  const play = async (video: TrainVideo) => {
    const choices = ['大屏播放', '手机播放'];
    const chosen = await Notification.choose({ message: '是否开启播放该视频?', choices });
    if (chosen === '大屏播放') void chooseDevice(video);
    if (chosen === '手机播放') playVideo(video.video_url);
  };
  return (
    <LoadedView store={videos} isEmpty={!videos.result.length} empty="暂无数据...">
      <FlatList
        data={videos.result}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item }) => <TrainVideoCard video={item} onPlay={() => play(item)} />}
        refreshControl={pullToRefresh(videos)}
        ListFooterComponent={<LoadMore isLoadAll />}
      />
      {playing && <PlayingBar video={playing} shop={shop!} />}
    </LoadedView>
  );
}

function PlayingBar({ video, shop }: { video: TrainVideo; shop: TVideoShop }) {
  const dispatch = useDispatch();
  // The action ends only when every reachable screen has been asked and, where needed, stopped. A
  // silent screen can therefore keep the spinner turning for about 5 seconds.
  const [stopPlaying, isStopping] = useAsyncAction(() =>
    dispatchAndWait(dispatch, stopOnAllScreens.send({ shopId: shop.id, md5: video.md5 })),
  );
  // The question stands outside the async action, so the spinner starts only after the user has
  // agreed.
  const stop = async () => {
    const isSure = await Notification.confirm({ message: '是否停止播放视频？', okText: '确定' });
    if (isSure) await stopPlaying();
  };
  return (
    <View style={local.bar}>
      <Text numberOfLines={1} style={local.playing}>
        {video.name}
      </Text>
      <Touchable accessibilityLabel="停止播放" hitSlop={8} onPress={stop}>
        {isStopping ? (
          <ActivityIndicator color={Theme.WHITE} />
        ) : (
          <Glyph name="stop-circle-outline" size={28} color={Theme.WHITE} />
        )}
      </Touchable>
    </View>
  );
}

const local = StyleSheet.create({
  bar: {
    ...styles.layoutRowStartCenter,
    height: 40,
    gap: Theme.PADDING_MD,
    paddingHorizontal: Theme.PADDING_LG,
    backgroundColor: Theme.GRAY_8,
  },
  playing: { flex: 1, fontSize: Theme.BASE_FONT_SIZE, color: Theme.WHITE },
});
