/*
 * Lists the screens of a shop that play one of its training videos and lets the user stop each of
 * them. Two stores meet here: `playingDevices` is loaded for the shop and tells which `md5` a
 * screen plays, while `trainVideos` is only read and supplies the names. Stopping goes through
 * `stopPlay`, whose success takes the device out of `playingDevices`, so the row goes without a
 * reload.
 */
import { View } from 'react-native';
import { useDispatch } from 'react-redux';
import { SheetBar } from '#components/bars/SheetBar.tsx';
import { FlatList } from '#components/list/ScrollView.tsx';
import { LoadedView, pullToRefresh } from '#components/loading/LoadedView.tsx';
import { styles } from '#shell/common/styles.ts';
import { fromBelow, scene } from '#shell/router/router.ts';
import type { Id } from '#store/answer.ts';
import { useLoaded, useSlice } from '#store/hooks.ts';
import { dispatchAndWait } from '#store/submit.ts';
import type { PlayingDevice } from '../store/records';
import { playingDevices, stopPlay, trainVideos } from '../store/train_videos';
import { DeviceRow } from './DeviceRow';

/** The smart screens that play one of the shop's training videos now. */
export function TVideoDeviceStatusScreen({ shopId, title }: { shopId: Id; title?: string }) {
  // Loading asks the screens themselves and gives up on a silent one after 5000 ms, so one such
  // screen delays the whole list by about that long.
  const playing = useLoaded(playingDevices, { shopId });
  // The home screen has loaded the shop's videos.
  const { result: videos } = useSlice(trainVideos);
  // Serves as the filter and as the name lookup. The filter guarantees a video for each row, so
  // '无' only replaces an empty name.
  const videoOn = (device: PlayingDevice) => videos.find(({ md5 }) => md5 === device.md5);
  // The empty notice depends on this filtered list: a shop whose screens play only other content
  // reads as empty.
  const devices = playing.result.filter(videoOn);
  const dispatch = useDispatch();
  // The stop request takes `md5` as its query, and `control_url` is also what the store uses to
  // find the row to remove.
  const stop = ({ control_url, md5 }: PlayingDevice) =>
    dispatchAndWait(dispatch, stopPlay.send({ control_url, md5 }));
  return (
    <View style={styles.fullScreen}>
      <SheetBar title={title} side="right" />
      <LoadedView store={playing} isEmpty={!devices.length} empty="暂无数据...">
        <FlatList
          data={devices}
          keyExtractor={({ id }) => String(id)}
          refreshControl={pullToRefresh(playing)}
          renderItem={({ item }) => (
            <DeviceRow
              lines={[
                ['设备名称', item.name],
                ['设备位置', item.position_name],
                ['IP', item.local_ip],
                ['播放内容', videoOn(item)?.name || '无'],
              ]}
              buttonText="停止播放"
              question="是否停止播放视频？"
              send={() => stop(item)}
            />
          )}
        />
      </LoadedView>
    </View>
  );
}

export const deviceStatusScene = scene({
  key: 'deviceStatus',
  title: '设备播放状态',
  screen: TVideoDeviceStatusScreen,
  ...fromBelow,
});
